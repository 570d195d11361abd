/*
 * Describes achievements and the table that keeps them by id. An achievement pairs a list of
 * targets with a list of rewards by position, and callers step through them from 0 up to
 * progress_size.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

class StaticRes;

// A ladder of targets with a reward for each step.
class StaticAchievement : public engine::Ref {
public:
    static StaticAchievement* Create(int id = 0) { return CreateRow<StaticAchievement>(id); }

    int cls_id() const { return id_; }
    EStringId describe_id() const { return describe_id_; }
    ETextureId icon_res_id() const { return icon_res_id_; }
    EAchievementRewardType reward_type() const { return reward_type_; }

    const StaticRes* GetIconRes() const;
    // The number of steps comes from the targets alone, so the reward list needs at least as many
    // entries.
    int progress_size() const { return static_cast<int>(progresses_.size()); }
    int progress(int step) const;
    int reward(int step) const;  // an amount or a shop item, as the reward type says

    void set_id(int id) { id_ = id; }
    void set_describe_id(EStringId id) { describe_id_ = id; }
    void set_icon_res_id(ETextureId id) { icon_res_id_ = id; }
    void set_progresses(std::vector<int> progresses) { progresses_ = std::move(progresses); }
    void set_reward_type(EAchievementRewardType type) { reward_type_ = type; }
    void set_reward_vlaues(std::vector<int> reward_values) { reward_values_ = std::move(reward_values); }

private:
    int id_ = 0;
    EStringId describe_id_ = 0;
    ETextureId icon_res_id_ = 0;
    // Entry i here and entry i of the reward values make up one step; keep both in the same order.
    std::vector<int> progresses_;
    // One type holds for all steps, so a single achievement can't mix kinds of reward.
    EAchievementRewardType reward_type_ = 0;
    std::vector<int> reward_values_;
};

class StaticAchievementTbl : public StaticData {
public:
    static StaticAchievementTbl* SharedStaticAchievementTbl();

    bool Load(const std::string& path);
    // Invalidates row pointers that were handed out before, except where the holder has retained
    // the row.
    void Clear() { static_achievements_.Clear(); }

    const StaticAchievement* static_achievement(int id) const { return static_achievements_.Find(id); }
    const RowMap<StaticAchievement>::ById& static_achievements() const {
        return static_achievements_.by_id();
    }

private:
    RowMap<StaticAchievement> static_achievements_;
};
