/*
 * Works out what a make-up item offers at a given level and loads the table of such items. Style
 * boosts are read by position from two lists that belong together, one of styles and one of
 * values, while experience is read by level, counted from 1. Questions that may rightly have no
 * answer, such as a third boost, return 0 or an empty text without GAME_CHECK; a wrong formation
 * or resource index does go through it.
 */
#include "Implementary/Data/Static/StaticMakeoverTbl.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/TableLoader.h"

int StaticMakeover::spine_formation_id(int index) const {
    return GAME_CHECK(HasIndex(spine_formation_ids_, index)) ? spine_formation_ids_[index] : 0;
}

ETextureId StaticMakeover::res_id(int index) const {
    return GAME_CHECK(HasIndex(res_ids_, index)) ? res_ids_[index] : 0;
}

std::string StaticMakeover::makeover_name() const {
    return GameStringTbl::SharedGameStringTbl()->str(name_id_);
}

int StaticMakeover::exp_max(int level) const {
    // With the list 100, 250, level 1 needs 100 and level 2 needs 250; level 3 is past the end and
    // gives 0, so callers must not divide by the result unchecked.
    return HasIndex(level_exp_, level - 1) ? level_exp_[level - 1] : 0;
}

int StaticMakeover::buff_value(int index, int level) const {
    // Growth is linear: a value of 5 gives 15 at level 3. Both lists must reach the index, so a
    // style without a value boosts nothing.
    return HasIndex(style_buffs_, index) && HasIndex(buff_values_, index) ? level * buff_values_[index] : 0;
}

EClothStyleType StaticMakeover::GetStyleBuff(int index) const {
    return HasIndex(style_buffs_, index) ? style_buffs_[index] : 0;
}

std::string StaticMakeover::GetStyleBuffStr(int index) const {
    // Leaves before the lookup, because the 0 that GetStyleBuff gives for a missing boost would
    // otherwise ask for the text at kStringStyle itself.
    if (!HasIndex(style_buffs_, index)) return "";
    return TextOf(kStringStyle + style_buffs_[index]);
}

ESpineFormationSubType StaticMakeover::formation_type(EMakeoverSubType makeover_type) {
    const bool known = makeover_type >= kMakeoverBody && makeover_type < kMakeoverSlotCount;
    // The slot's number is added as it is, so formations must follow the order of the slots,
    // counted from 0.
    return known ? kFormationBody + makeover_type : kFormationNone;
}

StaticMakeoverTbl* StaticMakeoverTbl::SharedStaticMakeoverTbl() {
    static StaticMakeoverTbl table;
    return &table;
}

bool StaticMakeoverTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_makeovers_,
                    {
                        Key("Type", &StaticMakeover::set_makeover_type),
                        Key("NameID", &StaticMakeover::set_name_id),
                        Key("Star", &StaticMakeover::set_star_type),
                        Key("LevelExp", &StaticMakeover::set_level_exp),
                        Key("StyleBuff", &StaticMakeover::set_style_buffs),
                        Key("BuffValue", &StaticMakeover::set_buff_values),
                        Key("ClipNum", &StaticMakeover::set_clip_num),
                        Key("ClipNumMax", &StaticMakeover::set_clip_num_max),
                        Key("ClipExp", &StaticMakeover::set_clip_exp),
                        Key("Source", &StaticMakeover::set_source_type),
                        Key("ShopItemID", &StaticMakeover::set_shop_item_id),
                        Key("SpineFormationIds", &StaticMakeover::set_spine_formation_ids),
                        Key("ResIds", &StaticMakeover::set_res_ids),
                    });
}
