#include "Implementary/Data/Static/StaticShopTbl.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/Data/Static/TableLoader.h"

const StaticRes* StaticShopItem::icon_static_res() const {
    return icon_tex_id_ ? StaticResTbl::SharedStaticResTbl()->static_res(icon_tex_id_) : nullptr;
}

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

bool StaticShopTbl::IsToolsItem(EShopItemId id) const {
    const StaticShopItem* item = static_shop_item(id);
    return GAME_CHECK(item) && (item->obj_type() == kObjectProp || item->obj_type() == kObjectGood);
}

bool StaticShopTbl::IsBuildingItem(EShopItemId id) const {
    const StaticShopItem* item = static_shop_item(id);
    return GAME_CHECK(item) && item->obj_type() == kObjectRoom;
}
