/*
 * Loads the shop room's tasks and reads their parameters with a bounds check. Each column goes to
 * one setter, and the parameters arrive as a single list whose meaning depends on position.
 */
#include "Implementary/Data/Static/StaticMissionTbl.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Static/TableLoader.h"

int StaticMission::GetParm(int index) const {
    // An index outside the list fails the check and reads as 0, which callers can't tell from a
    // stored 0.
    return GAME_CHECK(HasIndex(parms_, index)) ? parms_[index] : 0;
}

StaticMissionTbl* StaticMissionTbl::SharedStaticMissionTbl() {
    static StaticMissionTbl table;
    return &table;
}

bool StaticMissionTbl::Load(const std::string& path) {
    // The row's key is the column "ClassID", named apart from the others because it identifies the
    // row.
    return LoadRows(path, "ClassID", static_mission_tbl_,
                    {
                        Key("Name", &StaticMission::set_name),
                        Key("ProcessId", &StaticMission::set_process_id),
                        Key("Parm", &StaticMission::set_parms),
                        Key("CoolDown", &StaticMission::set_cool_down),
                        Key("RandomId", &StaticMission::set_random_id),
                        Key("EconomyId", &StaticMission::set_economy_id),
                        Key("ResId", &StaticMission::set_icon_id),
                    });
}
