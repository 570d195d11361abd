/*
 * Holds what is the player's own in a level: the attempts left, the best grade and two flags for
 * each of the two rewards. A reward goes from not drawn to waiting to taken, and its can_ and is_
 * flags together tell which. The level list asks for the changes and afterwards saves the fields
 * listed in Stored.
 */
#pragma once
#include <string>

#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Dynamic/RowInfo.h"
#include "Implementary/Data/Static/StaticLevelTbl.h"

// Only pointers and references to these classes appear here, so their full headers are needed just
// in the source file.
class ChapterInfo;
class ClothInfo;
class PerStoryInfo;
class ShopItemInfo;
class StaticRes;

// What the player has reached in a level. The level list saves it.
class LevelInfo : public RowInfo<StaticLevel> {
public:
    static LevelInfo* Create(int id) { return CreateInfo<LevelInfo>(id); }
    bool Init(int id);
    // A new day gives back the attempts and nothing else: the grade and the rewards stay.
    void Reset() { ResetDayNum(); }
    int ResetDayNum();  // gives the attempts of a day

    const StaticLevel* static_level() const { return row_or_null(); }
    int cur_day_num() const { return cur_day_num_; }
    // This and the other setters store the value as it is, without a range test and without
    // saving.
    void set_cur_day_num(int number) { cur_day_num_ = number; }
    ELevelScoreType cur_score_type() const { return cur_score_type_; }
    void set_cur_score_type(ELevelScoreType type) { cur_score_type_ = type; }
    bool is_get_reward() const { return is_get_reward_; }
    void set_is_get_reward(bool taken) { is_get_reward_ = taken; }
    bool is_get_s_reward() const { return is_get_s_reward_; }
    void set_is_get_s_reward(bool taken) { is_get_s_reward_ = taken; }
    bool can_get_reward() const { return can_get_reward_; }
    void set_can_get_reward(bool dropped) { can_get_reward_ = dropped; }
    bool can_get_s_reward() const { return can_get_s_reward_; }
    void set_can_get_s_reward(bool dropped) { can_get_s_reward_ = dropped; }

    ChapterInfo* GetChapterInfo() const;
    LevelInfo* GetNextLevelInfo();

    // Playing it
    bool EnterLevel(int times);
    // Changes nothing; the grade is kept only once it is handed to PassLevel.
    ELevelScoreType CheckResult(int score) const;
    void PassLevel(ELevelScoreType score_type, int times);  // draws the rewards
    void FaildLevel();
    bool IsPassLevel(int chapter, int level) const;  // whether it comes after that one
    bool IsDayNumLimit() const { return cur_day_num_ <= 0; }
    // An F doesn't count as a score, so this needs a C or better. It is false both for a failed
    // level and for one never played; IsFaildScore tells the two apart.
    bool IsHasScore() const { return cur_score_type_ > kScoreF; }
    bool IsFaildScore() const { return cur_score_type_ == kScoreF; }
    bool IsSScore() const { return cur_score_type_ == kScoreS; }
    bool IsRecommend(int cloth_id) const;

    // Rewards
    bool CheckReward() const;
    bool CheckSReward() const;
    // True only when a reward was waiting, so a second call for the same one gives false. It just
    // moves the flags; handing over the garment is up to the caller.
    bool GetReward();
    bool GetSReward();
    int GetLevelExp() const;
    std::string GetLevelExpStr() const;
    int GetLevelCoin() const;
    std::string GetLevelCoinStr() const;
    ShopItemInfo* GetRewardShopItem() const;
    ShopItemInfo* GetSRewardShopItem() const;
    ClothInfo* GetLevelReward() const;  // null when the reward is no garment
    ClothInfo* GetLevelSReward() const;
    const StaticRes* GetLevelRewardIcon() const;
    const StaticRes* GetLevelSRewardIcon() const;

    // Texts and pictures
    std::string GetLevelDayNumStr() const;
    std::string GetLevelNumber() const;
    std::string GetLevelNumberInfo() const;
    std::string GetLevelName() const;
    std::string GetLevelNumberName() const;
    std::string GetScoreTypeStr() const;
    const StaticRes* GetScoreTypeIcon() const;
    const StaticRes* GetLevelIcon() const;
    int GetStorySize() const;
    bool GetPerStoryInfo(PerStoryInfo& line, int index) const;
    std::string GetTouristName() const;
    std::string GetMissionTips() const;

    template <class Codec>
    bool Stored(Codec& codec) {
        // The fields carry no names, only their order, so moving one or putting a new one in
        // between would change the meaning of values already saved.
        return codec(cur_day_num_, cur_score_type_, is_get_reward_, is_get_s_reward_, can_get_reward_,
                     can_get_s_reward_);
    }

private:
    int cur_day_num_ = 0;  // attempts left today
    // The best grade so far; kScoreNone until the level is passed or failed for the first time.
    ELevelScoreType cur_score_type_ = kScoreNone;
    // Set when the reward is taken; from then on PassLevel leaves this reward alone.
    bool is_get_reward_ = false;
    bool is_get_s_reward_ = false;
    bool can_get_reward_ = false;  // it has dropped and waits
    bool can_get_s_reward_ = false;
};
