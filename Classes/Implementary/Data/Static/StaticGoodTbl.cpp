/*
 * Loads the toys of the shop room and picks an animation or sound of a toy by its type, which
 * serves as the index into the row's list.
 */
#include "Implementary/Data/Static/StaticGoodTbl.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Static/TableLoader.h"

EAniId StaticGood::ani_id(EGoodAniType type) const {
    // The type must lie below the fixed count and also within this row's list, which may be
    // shorter.
    return GAME_CHECK(type < kGoodAniCount && HasIndex(ani_ids_, type)) ? ani_ids_[type] : 0;
}

EAudioId StaticGood::sound_id(EGoodSoundType type) const {
    // A missing sound gives -1, unlike the 0 of a missing animation, so the two results need
    // different tests.
    return GAME_CHECK(type < kGoodSoundCount && HasIndex(sound_ids_, type)) ? sound_ids_[type] : -1;
}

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
