/*
 * Holds nine achievements and passes progress and rewards on to them by type, saving after each;
 * Initialize has to run before the others have infos to work on.
 */
#pragma once
#include "Implementary/Data/Dynamic/AchievementInfo.h"
#include "Implementary/Data/Dynamic/FixedList.h"

class AchievementList {
public:
    bool Initialize();
    void Clear() { achievements_.Clear(); }

    AchievementInfo* achievement_info(EAchievementType type) const { return achievements_.Get(type); }
    bool UpdateAchievementProgress(EAchievementType type, int amount);  // true when the step is complete
    int GetAchievementReward(EAchievementType type);

    void ReadAchievementInfo();
    void SaveAchievementInfo();

private:
    FixedList<AchievementInfo, 9> achievements_;
};
