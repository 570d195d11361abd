#include "Implementary/Data/Static/StaticRoomTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

StaticRoomTbl* StaticRoomTbl::SharedStaticRoomTbl() {
    static StaticRoomTbl table;
    return &table;
}

bool StaticRoomTbl::Load(const std::string& path) {
    return LoadRows(path, "ClassID", static_rooms_,
                    {
                        Key("Name", &StaticRoom::set_name),
                        Key("ShopItemID", &StaticRoom::set_shop_item_id),
                        Key("TipsStrID", &StaticRoom::set_tips_str_id),
                    });
}
