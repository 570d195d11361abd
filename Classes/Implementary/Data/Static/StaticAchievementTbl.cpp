#include "Implementary/Data/Static/StaticAchievementTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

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
