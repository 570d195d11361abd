#include "Implementary/Data/Static/StaticRoleTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

StaticRoleTbl* StaticRoleTbl::SharedStaticRoleTbl() {
    static StaticRoleTbl table;
    return &table;
}

bool StaticRoleTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_roles_,
                    {
                        Key("Name", &StaticRole::set_name),
                        Key("EventsParm", &StaticRole::set_fsm_events),
                        Key("Audio", &StaticRole::set_audio),
                        Key("AniRes", &StaticRole::set_ani),
                        Key("RandomID", &StaticRole::set_random_id),
                        Key("ShopItemID", &StaticRole::set_shop_item_id),
                    });
}
