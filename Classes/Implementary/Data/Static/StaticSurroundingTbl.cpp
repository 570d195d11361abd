#include "Implementary/Data/Static/StaticSurroundingTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

StaticSurroundingTbl* StaticSurroundingTbl::SharedStaticSurroundingTbl() {
    static StaticSurroundingTbl table;
    return &table;
}

bool StaticSurroundingTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_surroundings_,
                    {
                        Key("Name", &StaticSurrounding::set_name),
                        Key("ResIds", &StaticSurrounding::set_res_ids),
                    });
}
