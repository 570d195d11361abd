#include "Implementary/Data/Static/StaticSurroundingTbl.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Static/TableLoader.h"

ETextureId StaticSurrounding::res_id(int index) const {
    return GAME_CHECK(HasIndex(res_ids_, index)) ? res_ids_[index] : 0;
}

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
