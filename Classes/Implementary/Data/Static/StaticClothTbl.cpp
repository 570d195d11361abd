/*
 * Loads the garments, turns their type numbers into display text and picks garments by type and
 * source. Texts for tags, parts, themes and styles are found by adding the number to a fixed base
 * id, so the string table has to keep each group in the order of its numbers. The longer labels
 * are put together from these shorter texts.
 */
#include "Implementary/Data/Static/StaticClothTbl.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/TableLoader.h"

int StaticCloth::spine_formation_id(int index) const {
    return GAME_CHECK(HasIndex(spine_formation_ids_, index)) ? spine_formation_ids_[index] : 0;
}

ETextureId StaticCloth::res_id(int index) const {
    return GAME_CHECK(HasIndex(res_ids_, index)) ? res_ids_[index] : 0;
}

// A garment may have fewer tags than a caller asks for, so a missing one gives 0 without a failed
// check.
int StaticCloth::tag(int index) const {
    return HasIndex(tags_, index) ? tags_[index] : 0;
}

std::string StaticCloth::tag_str(int index) const {
    // Tag 0 means none and must not reach the string table, where the bare base id would be looked
    // up.
    return tag(index) ? GameStringTbl::SharedGameStringTbl()->str(kStringTag + tag(index)) : "";
}

std::string StaticCloth::GetTagsStr() const {
    std::string tags;
    // Just the first three tags are shown, however many the garment has.
    for (int i = 0; i < 3; ++i) {
        const std::string text = tag_str(i);
        if (!text.empty()) tags += (i > 0 ? "," : "") + text;
    }
    return tags;
}

std::string StaticCloth::GetPartStr() const {
    return TextOf(kStringPart + cloth_type_);
}

std::string StaticCloth::GetThemeStr() const {
    return TextOf(kStringTheme + theme_type_);
}

std::string StaticCloth::GetStyleStr() const {
    // The first style wins a tie. Weights of 40 and 60 choose the second style, 50 and 50 the
    // first.
    const EClothStyleType main_style = style1_weight_ < style2_weight_ ? style2_ : style1_;
    return TextOf(kStringStyle + main_style);
}

std::string StaticCloth::GetThemePartStr() const {
    return GetPartStr() + " (" + GetThemeStr() + ")";
}

std::string StaticCloth::GetStylePartStr() const {
    return GetPartStr() + " (" + GetStyleStr() + ")";
}

// Turns a kind of garment into the kind of skeleton slot that it changes.
ESpineFormationSubType StaticCloth::formation_type(EClothSubType cloth_type) {
    // The garment type is the position in this list: 0 gives hair, 3 gives dress and 11 gives
    // bracelet. The order must follow the numbers of EClothSubType, and a new type needs its entry
    // at the matching place. Type 12 has no entry and gives kFormationNone.
    static const std::vector<ESpineFormationSubType> formations = {
        kFormationHair,     kFormationTop,   kFormationBottom,       kFormationDress,
        kFormationShoes,    kFormationBag,   kFormationHeadOrnament, kFormationEarrings,
        kFormationNecklace, kFormationSocks, kFormationGlasses,      kFormationBracelet,
    };
    return HasIndex(formations, cloth_type) ? formations[cloth_type] : kFormationNone;
}

StaticClothTbl* StaticClothTbl::SharedStaticClothTbl() {
    static StaticClothTbl table;
    return &table;
}

bool StaticClothTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_clothes_,
                    {
                        Key("Name", &StaticCloth::set_name),
                        Key("Type", &StaticCloth::set_cloth_type),
                        Key("Tag", &StaticCloth::set_tags),
                        Key("ClothBaseScore", &StaticCloth::set_cloth_base_score),
                        Key("RecommendScore", &StaticCloth::set_recommend_score),
                        Key("Star", &StaticCloth::set_star_type),
                        Key("Theme", &StaticCloth::set_theme_type),
                        Key("Style1", &StaticCloth::set_style1),
                        Key("Style2", &StaticCloth::set_style2),
                        Key("Weight1", &StaticCloth::set_style1_weight),
                        Key("Weight2", &StaticCloth::set_style2_weight),
                        Key("Source", &StaticCloth::set_source_type),
                        Key("ShopItemID", &StaticCloth::set_shop_item_id),
                        Key("SpineFormationIds", &StaticCloth::set_spine_formation_ids),
                        Key("ResIds", &StaticCloth::set_res_ids),
                    });
}

// Matches are added in the order of their ids, behind what the list already holds, so calls for
// several types can fill one list.
void StaticClothTbl::GetTypeCloth(EClothSubType type, std::vector<const StaticCloth*>& clothes) const {
    for (const auto& [id, cloth] : static_clothes_.by_id()) {
        if (cloth->cloth_type() == type) clothes.push_back(cloth);
    }
}

void StaticClothTbl::GetTypeClothForSource(EClothSubType type, EClothSourceType source,
                                           std::vector<const StaticCloth*>& clothes) const {
    for (const auto& [id, cloth] : static_clothes_.by_id()) {
        // Both type and source have to match. The walk covers the whole table, so the cost grows
        // with the number of garments and not with the number of matches.
        if (cloth->cloth_type() == type && cloth->source_type() == source) clothes.push_back(cloth);
    }
}
