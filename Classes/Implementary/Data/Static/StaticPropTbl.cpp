#include "Implementary/Data/Static/StaticPropTbl.h"

#include <algorithm>

#include "engine/base/Check.h"
#include "engine/graphics/Display.h"
#include "Implementary/Data/Static/StaticClothTbl.h"
#include "Implementary/Data/Static/TableLoader.h"

EAudioId StaticProp::sound_id(EItemSoundType type) const {
    return GAME_CHECK(type < kItemSoundCount && HasIndex(sound_ids_, type)) ? sound_ids_[type] : -1;
}

void StaticProp::GetTargets(EGameObjectType type, std::vector<int>& ids) const {
    for (const std::vector<int>& target : targets_) {
        if (GAME_CHECK(!target.empty()) && target.front() == type)
            ids.insert(ids.end(), target.begin() + 1, target.end());
    }
}

bool StaticProp::exist_target(EGameObjectType type, int id) const {
    std::vector<int> ids;
    GetTargets(type, ids);
    return std::find(ids.begin(), ids.end(), id) != ids.end();
}

void StaticHandlerProp::set_move_range(const engine::Rect& range) {
    const engine::Size screen = engine::Display::Get().visible_size();
    move_range_ = range;
    if (move_range_.max_x() == 0) move_range_.width = screen.width;
    if (move_range_.max_y() == 0) move_range_.height = screen.height;
}

EAniId StaticHandlerProp::ani_id(EItemAniType type) const {
    return GAME_CHECK(HasIndex(ani_ids_, type)) ? ani_ids_[type] : 0;
}

EShopItemId StaticHandlerProp::skin_item_id(int index) const {
    return GAME_CHECK(HasIndex(skin_item_ids_, index)) ? skin_item_ids_[index] : 0;
}

EShopItemId StaticDressupProp::skin_item_id(int index) const {
    std::vector<const StaticCloth*> clothes;
    StaticClothTbl::SharedStaticClothTbl()->GetTypeCloth(cloth_type_, clothes);
    return GAME_CHECK(HasIndex(clothes, index)) ? clothes[index]->shop_item_id() : 0;
}

StaticPropTbl* StaticPropTbl::SharedStaticPropTbl() {
    static StaticPropTbl table;
    return &table;
}

bool StaticPropTbl::Load(const std::string& prop_path, const std::string& handler_path,
                         const std::string& dressup_path) {
    if (doc()) return false;
    LoadRows(prop_path, "ClassID", static_props_,
             {
                 Key("SubType", &StaticProp::set_sub_type),
                 Key("SubID", &StaticProp::set_sub_type_id),
                 Key("Targets", &StaticProp::set_targets),
                 Key("SoundID", &StaticProp::set_sound_ids),
                 Key("HandleEvents", &StaticProp::set_fsm_events),
                 Key("ShopItemID", &StaticProp::set_shop_item_id),
             });
    LoadRows(handler_path, "ClassID", static_handler_props_,
             {
                 Key("Trigger", &StaticHandlerProp::set_trigger_range),
                 Key("DisplayRect", &StaticHandlerProp::set_display_rect),
                 Key("MoveRange", &StaticHandlerProp::set_move_range),
                 Key("AniID", &StaticHandlerProp::set_ani_ids),
                 Key("HandleEvents", &StaticHandlerProp::set_fsm_events),
                 Key("ShopItemID", &StaticHandlerProp::set_skin_item_ids),
             });
    LoadRows(dressup_path, "ClassID", static_dressup_props_,
             {
                 Key("ClothType", &StaticDressupProp::set_cloth_type),
                 Key("MakeoverType", &StaticDressupProp::set_makeover_type),
                 Key("HandleEvents", &StaticDressupProp::set_fsm_events),
             });
    return true;
}

void StaticPropTbl::Clear() {
    static_props_.Clear();
    static_handler_props_.Clear();
    static_dressup_props_.Clear();
}
