#include "Implementary/Data/Static/StaticDressMissionTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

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
