#pragma once
#include <string>

#include "Implementary/Data/Dynamic/FixedList.h"
#include "Implementary/Data/Dynamic/LevelInfo.h"

class LevelList {
public:
    bool Initialize();
    void Clear() { levels_.Clear(); }
    void Reset();  // the attempts of a new day, not saved

    LevelInfo* level(ELevelType type) const { return levels_.Get(type); }

    LevelInfo* EnterLevel(ELevelType type, int times);  // null when too few attempts are left
    void PassLevel(ELevelType type, ELevelScoreType score_type, int times);
    bool CheckReward(ELevelType type) const;
    bool CheckSReward(ELevelType type) const;
    bool GetReward(ELevelType type);
    bool GetSReward(ELevelType type);

    // The first level, null when there is none.
    LevelInfo* GetClothRewardLevel(const ClothInfo* cloth) const;
    LevelInfo* GetClothRecommendLevel(const ClothInfo* cloth) const;

    // The levels from which on the shop sells garments with 3 and 4 stars.
    int GetShop3StarLimitLevelId() const { return 3; }
    int GetShop4StarLimitLevelId() const { return 14; }
    std::string GetShop3StarLimitLevelIdStr() const { return "1-3"; }
    std::string GetShop4StarLimitLevelIdStr() const { return "2-9"; }
    // The level that the player has yet to pass for garments with so many stars; "" when there is none.
    std::string GetShopLevelToPass(EClothStarType stars) const;

    void ReadLevelInfo();
    void SaveLevelInfo();

private:
    FixedList<LevelInfo, 70> levels_;
};
