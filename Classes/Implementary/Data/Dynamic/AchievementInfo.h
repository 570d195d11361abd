#pragma once
#include <string>

#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Dynamic/RowInfo.h"
#include "Implementary/Data/Static/StaticAchievementTbl.h"

class StaticRes;

// A counter that climbs a ladder of rewarded steps. The achievement list saves it.
class AchievementInfo : public RowInfo<StaticAchievement> {
public:
    static AchievementInfo* Create(int id) { return CreateInfo<AchievementInfo>(id); }
    bool Init(int id);

    const StaticAchievement* static_achievement() const { return row_or_null(); }
    int cur_index() const { return cur_index_; }
    void set_cur_index(int index) { cur_index_ = index; }
    int cur_progress() const { return cur_progress_; }
    void set_cur_progress(int progress) { cur_progress_ = progress; }
    bool is_cur_get_reward() const { return is_cur_get_reward_; }
    void set_is_cur_get_reward(bool taken) { is_cur_get_reward_ = taken; }

    bool UpdateProgress(int amount);  // true when the current step is complete
    bool IsCurComplete() const;
    int GetCurReward();  // takes it and goes on to the next step; 0 when it was taken
    int GetRewardValue() const;

    std::string GetDescribe() const;
    int GetPercent() const;
    std::string GetProgressStr() const;
    ETextureId GetRewardIconId() const;
    const StaticRes* GetLevelIconRes() const;

    template <class Codec>
    bool Stored(Codec& codec) {
        return codec(cur_index_, cur_progress_, is_cur_get_reward_);
    }

private:
    int Target() const;  // of the current step
    std::string NumberText(int number) const;

    int cur_index_ = 0;
    int cur_progress_ = 0;
    bool is_cur_get_reward_ = false;
};
