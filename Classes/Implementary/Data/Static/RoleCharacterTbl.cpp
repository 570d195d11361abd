/*
 * Keeps the clothes and makeup of the role characters, as lists of ids with one place per slot,
 * and brings makeover ids of an older numbering up to date. Load() reads the rows and then
 * converts them; CopyFrom() writes an edited character back into its row.
 */
#include "Implementary/Data/Static/RoleCharacterTbl.h"

#include <algorithm>

#include "engine/base/Check.h"
#include "Implementary/Data/Static/TableLoader.h"
#include "Shared/Services/Utils.h"

int RoleCharacter::cloth_id(EClothSubType slot) const {
    return GAME_CHECK(HasIndex(cloth_ids_, slot)) ? cloth_ids_[slot] : 0;
}

int RoleCharacter::makeover_id(EMakeoverSubType slot) const {
    return GAME_CHECK(HasIndex(makeover_ids_, slot)) ? makeover_ids_[slot] : 0;
}

// The ids are joined in slot order, so the position in the text is the slot number.
std::string RoleCharacter::cloth_ids_str() const {
    return Utils::IntToSplitString(cloth_ids_, ",");
}

std::string RoleCharacter::makeover_ids_str() const {
    return Utils::IntToSplitString(makeover_ids_, ",");
}

// Replaces an id in an existing slot only; a slot beyond the list is reported and the list doesn't
// grow.
void RoleCharacter::UpdateCloth(EClothSubType slot, int cloth_id) {
    if (GAME_CHECK(HasIndex(cloth_ids_, slot))) cloth_ids_[slot] = cloth_id;
}

void RoleCharacter::UpdateMakeover(EMakeoverSubType slot, int makeover_id) {
    if (GAME_CHECK(HasIndex(makeover_ids_, slot))) makeover_ids_[slot] = makeover_id;
}

// Today's ids: nose 4 to 8, eye shadow 9 to 18, brow, eyeball and mouth 19 to 48. The older numbering had
// five noses and ten eye shadows for each body, and everything behind them stood 30 higher.
void RoleCharacter::Get20MakeoverIds(std::vector<int>& makeover_ids) {
    // The slots below are indexed without a check, so a shorter list is left as it is.
    if (makeover_ids.size() < kMakeoverSlotCount) return;
    constexpr EMakeoverSubType kMoved[] = {kMakeoverBrow, kMakeoverEyeball, kMakeoverMouth};
    int& eye_shadow = makeover_ids[kMakeoverEyeShadow];
    int& nose = makeover_ids[kMakeoverNose];

    const bool eye_shadow_is_old = eye_shadow >= 19 && eye_shadow <= 49;
    const bool eye_shadow_is_new = eye_shadow >= 9 && eye_shadow <= 18;
    // Today's ids end at 48, so a higher one in these slots proves the older numbering.
    const bool others_are_old = std::any_of(std::begin(kMoved), std::end(kMoved),
                                            [&](EMakeoverSubType slot) { return makeover_ids[slot] > 48; });
    // An eye shadow from 9 to 18 settles it, as those numbers were noses before. The nose can't
    // decide, because 4 to 8 occur in both numberings. This test also keeps a converted list from
    // being converted again.
    if (eye_shadow_is_new || (!eye_shadow_is_old && !others_are_old)) return;

    // Drops the body and keeps the place among its five noses: 12 becomes 4 + 8 % 5 = 7.
    if (nose >= 4 && nose <= 19) nose = 4 + (nose - 4) % 5;
    // The same with ten for each body: 27 becomes 9 + 18 % 10 = 17.
    if (eye_shadow_is_old) eye_shadow = 9 + (eye_shadow - 9) % 10;
    for (const EMakeoverSubType slot : kMoved) {
        // A 55 becomes 25, while a 0 stays 0 instead of turning negative.
        if (makeover_ids[slot] > 30) makeover_ids[slot] -= 30;
    }
}

RoleCharacterTbl* RoleCharacterTbl::SharedRoleCharacterTbl() {
    static RoleCharacterTbl table;
    return &table;
}

bool RoleCharacterTbl::Load(const std::string& path) {
    if (!LoadRows(path, "ID", static_roles_character_,
                  {
                      Key("Name", &RoleCharacter::set_name),
                      Key("RoleID", &RoleCharacter::set_role_id),
                      Key("ClothTypeIds", &RoleCharacter::set_cloth_ids),
                      Key("MakeoverTypeIds", &RoleCharacter::set_makeover_ids),
                  }))
        return false;
    // The conversion needs the complete rows, so it follows a successful load.
    for (const auto& [id, row] : static_roles_character_.by_id())
        static_roles_character_.Edit(id)->Get20MakeoverIds();
    return true;
}

// Overwrites the row with the same cls_id() in place. An id without a row changes nothing, and the
// makeover ids are taken over unconverted, so they must already be in today's numbering.
void RoleCharacterTbl::CopyFrom(const RoleCharacter* edited) {
    if (!GAME_CHECK(edited)) return;
    RoleCharacter* row = static_roles_character_.Edit(edited->cls_id());
    if (!row) return;
    row->set_name(edited->name());
    row->set_role_id(edited->role_id());
    row->set_cloth_ids(edited->cloth_ids());
    row->set_makeover_ids(edited->makeover_ids());
}
