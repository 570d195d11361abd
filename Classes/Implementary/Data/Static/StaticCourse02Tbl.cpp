/*
 * Serves questions that set two outfits side by side. A question number and a side pick a cell
 * from nested id lists, and the cloth id found there leads to the cloth table and, for an icon, on
 * to the shop table. Load fills the shared table, while cloth, shop and string rows are looked up
 * at each call, so those tables must be filled before the getters are used. A missing index or row
 * fails a check and yields 0, null or empty text.
 */
#include "Implementary/Data/Static/StaticCourse02Tbl.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/StaticClothTbl.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/Data/Static/StaticShopTbl.h"
#include "Implementary/Data/Static/TableLoader.h"
#include "Shared/Services/Utils.h"

namespace {

constexpr EStringId kStringQuestion = 398;

EClothStarType StarLevel(int cloth_id, engine::Caller caller = {}) {
    const StaticCloth* cloth = StaticClothTbl::SharedStaticClothTbl()->static_cloth(cloth_id);
    return caller.Check(cloth) ? cloth->star_type() : 0;
}

// Follows cloth to shop item to icon and stops at the first missing link.
const StaticRes* ClothIcon(int cloth_id, engine::Caller caller = {}) {
    const StaticCloth* cloth = StaticClothTbl::SharedStaticClothTbl()->static_cloth(cloth_id);
    if (!caller.Check(cloth)) return nullptr;
    const StaticShopItem* item =
        StaticShopTbl::SharedStaticShopTbl()->static_shop_item(cloth->shop_item_id());
    if (!caller.Check(item)) return nullptr;
    const StaticRes* icon = item->icon_static_res();
    // A null icon is returned as it is after the check, so callers must be ready for null.
    caller.Check(icon);
    return icon;
}

}  // namespace

// The outer index is tested before the inner one. With lists {{11, 12}, {13}}, (0, 1) gives 12 and
// (1, 1) gives 0.
int StaticCourse02::character_id(int question, int side) const {
    return GAME_CHECK(HasIndex(character_ids_, question, side)) ? character_ids_[question][side] : 0;
}

int StaticCourse02::cloth_id(int question, int side) const {
    return GAME_CHECK(HasIndex(cloth_ids_, question, side)) ? cloth_ids_[question][side] : 0;
}

EClothStarType StaticCourse02::GetLeftStarLevel(int question) const {
    return StarLevel(GetLeftClothId(question));
}

EClothStarType StaticCourse02::GetRightStarLevel(int question) const {
    return StarLevel(GetRightClothId(question));
}

const StaticRes* StaticCourse02::GetLeftClothIcon(int question) const {
    return ClothIcon(GetLeftClothId(question));
}

const StaticRes* StaticCourse02::GetRightClothIcon(int question) const {
    return ClothIcon(GetRightClothId(question));
}

std::string StaticCourse02::GetDescribe(int question) const {
    const GameString* describe = GameStringTbl::SharedGameStringTbl()->game_string(kStringQuestion);
    if (!GAME_CHECK(describe)) return "";
    const StaticCloth* cloth = StaticClothTbl::SharedStaticClothTbl()->static_cloth(GetLeftClothId(question));
    if (!GAME_CHECK(cloth)) return "";
    // Working on a copy keeps the shared template intact. Both signs are filled from the left
    // garment; the right one has no say in the wording.
    std::string text = describe->text();
    Utils::replaceSign2String(text, "#", cloth->GetStyleStr(), "^", cloth->GetPartStr());
    return text;
}

StaticCourse02Tbl* StaticCourse02Tbl::SharedStaticCourse02Tbl() {
    static StaticCourse02Tbl table;
    return &table;
}

bool StaticCourse02Tbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_courses_,
                    {
                        Key("CharacterID", &StaticCourse02::set_character_ids),
                        Key("ClothID", &StaticCourse02::set_cloth_ids),
                    });
}
