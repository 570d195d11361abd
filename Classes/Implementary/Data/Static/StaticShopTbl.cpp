#include "Implementary/Data/Static/StaticShopTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

StaticShopTbl* StaticShopTbl::SharedStaticShopTbl() {
    static StaticShopTbl table;
    return &table;
}

bool StaticShopTbl::Load(const std::string& path) {
    return LoadRows(path, "ClassID", static_shop_tbl_,
                    {
                        Key("ObjectType", &StaticShopItem::set_obj_type),
                        Key("ObjectID", &StaticShopItem::set_obj_id),
                        Key("ObjectIndex", &StaticShopItem::set_obj_index),
                        Key("UnlockType", &StaticShopItem::set_unlock_type),
                        Key("LimitType", &StaticShopItem::set_limit_type),
                        Key("EconomyID", &StaticShopItem::set_economy_id),
                        Key("IconTexID", &StaticShopItem::set_icon_tex_id),
                    });
}
