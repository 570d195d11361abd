#include "Implementary/Data/Static/StaticGoodTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

StaticGoodTbl* StaticGoodTbl::SharedStaticGoodTbl() {
    static StaticGoodTbl table;
    return &table;
}

bool StaticGoodTbl::Load(const std::string& path) {
    return LoadRows(path, "ClassID", static_goods_,
                    {
                        Key("Name", &StaticGood::set_name),
                        Key("Trigger", &StaticGood::set_trigger_rect),
                        Key("AniID", &StaticGood::set_ani_ids),
                        Key("EventsParm", &StaticGood::set_fsm_events),
                        Key("SoundID", &StaticGood::set_sound_ids),
                        Key("RandomID", &StaticGood::set_random_id),
                        Key("ShopItemID", &StaticGood::set_shop_item_id),
                        Key("MissionID", &StaticGood::set_mission_id),
                    });
}
