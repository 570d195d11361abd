#include "Implementary/Data/Static/StaticRoleTbl.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Static/TableLoader.h"

EAniId StaticRole::ani_id(ERoleAniType type) const {
    return GAME_CHECK(type < kRoleAniCount && HasIndex(ani_, type)) ? ani_[type] : 0;
}

EAudioId StaticRole::audio_id(ERoleAudioType type) const {
    return GAME_CHECK(type < kRoleAniCount && HasIndex(audio_, type)) ? audio_[type] : -1;
}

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
