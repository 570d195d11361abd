/*
 * Loads the outfit orders and searches them, either for a value within one order or for the order
 * that names a given garment.
 */
#include "Implementary/Data/Static/StaticDressMissionTbl.h"

#include <algorithm>

#include "engine/base/Check.h"
#include "Implementary/Data/Static/TableLoader.h"

// A 0 may be a stored value or the answer to a bad index; parm_size() tells them apart.
int StaticDressMission::parm(int index) const {
    return GAME_CHECK(HasIndex(parms_, index)) ? parms_[index] : 0;
}

bool StaticDressMission::exist_parm(int value) const {
    return std::find(parms_.begin(), parms_.end(), value) != parms_.end();
}

StaticDressMissionTbl* StaticDressMissionTbl::SharedStaticDressMissionTbl() {
    static StaticDressMissionTbl table;
    return &table;
}

bool StaticDressMissionTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_dress_missions_,
                    {
                        Key("Name", &StaticDressMission::set_name),
                        Key("Type", &StaticDressMission::set_sub_type),
                        Key("Parms", &StaticDressMission::set_parms),
                        Key("Theme", &StaticDressMission::set_theme),
                    });
}

const StaticDressMission* StaticDressMissionTbl::GetSpecialMission(EClothType cloth) const {
    for (const auto& [id, mission] : static_dress_missions_.by_id()) {
        // The parameters count garments from 1 while the argument counts from 0, so cloth 4
        // matches a stored 5. The kind is tested as well, because in other orders the same number
        // can mean something else.
        if (mission->sub_type() == kDressSpecialClothes && mission->exist_parm(cloth + 1)) return mission;
    }
    return nullptr;
}
