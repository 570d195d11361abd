/*
 * Loads achievements and reads the target and the reward of one step. Steps count from 0, and the
 * same number picks from two separate lists, each with its own range check.
 */
#include "Implementary/Data/Static/StaticAchievementTbl.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/Data/Static/TableLoader.h"

const StaticRes* StaticAchievement::GetIconRes() const {
    return StaticResTbl::SharedStaticResTbl()->static_res(icon_res_id_);
}

// With targets {10, 50, 100}, step 1 gives 50, while step 3 fails the check and gives 0.
int StaticAchievement::progress(int step) const {
    return GAME_CHECK(HasIndex(progresses_, step)) ? progresses_[step] : 0;
}

// Checked against the rewards rather than the targets, so a step that has a target still gives 0
// if the reward list is shorter.
int StaticAchievement::reward(int step) const {
    return GAME_CHECK(HasIndex(reward_values_, step)) ? reward_values_[step] : 0;
}

StaticAchievementTbl* StaticAchievementTbl::SharedStaticAchievementTbl() {
    static StaticAchievementTbl table;
    return &table;
}

bool StaticAchievementTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_achievements_,
                    {
                        Key("DescribeID", &StaticAchievement::set_describe_id),
                        Key("IconID", &StaticAchievement::set_icon_res_id),
                        Key("Progress", &StaticAchievement::set_progresses),
                        Key("RewardType", &StaticAchievement::set_reward_type),
                        Key("RewardValue", &StaticAchievement::set_reward_vlaues),
                    });
}
