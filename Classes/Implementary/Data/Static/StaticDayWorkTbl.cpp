/*
 * Loads the daily tasks into a shared table and finds a task's icon by its stored id at the time
 * of the call.
 */
#include "Implementary/Data/Static/StaticDayWorkTbl.h"

#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/Data/Static/TableLoader.h"

const StaticRes* StaticDayWork::GetIconRes() const {
    return StaticResTbl::SharedStaticResTbl()->static_res(icon_res_id_);
}

StaticDayWorkTbl* StaticDayWorkTbl::SharedStaticDayWorkTbl() {
    static StaticDayWorkTbl table;
    return &table;
}

// The id column is named apart from the others because each row object is obtained by its id
// before its columns are filled in.
bool StaticDayWorkTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_day_works_,
                    {
                        Key("DescribeID", &StaticDayWork::set_describe_id),
                        Key("IconID", &StaticDayWork::set_icon_res_id),
                        Key("Progress", &StaticDayWork::set_progress),
                        Key("RewardCoin", &StaticDayWork::set_reward_coin),
                    });
}
