/*
 * Puts a role back into given clothes, brings cells, model parts and dress menu into line with
 * that, and tells whether an order's garments differ from a given list.
 */
#include "Implementary/GameObject/Role/OutfitReset.h"

#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/Role/GameRole.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/Game/GameMenu.h"
#include "Implementary/Screen/ViewManager.h"

void ResetOutfit(GameRole& role, const std::vector<int>& cloth_ids, bool unlocked_only) {
    RuntimeInfo::SharedPropCollection()->AccPropsGoReady();
    RuntimeInfo::SharedPropCollection()->ClothPropsGoActive();
    // The role must be dressed before the next call, which takes from her what cells and model
    // parts are to show.
    role.WearClothes(cloth_ids);
    ShowOutfitInCells(role, unlocked_only);
}

void ShowOutfitInCells(GameRole& role, bool unlocked_only) {
    RuntimeInfo::SharedRoleCollection()->UpdateRoleClothInfo2Prop(&role, unlocked_only);
    RuntimeInfo::SharedRoleCollection()->UpdateRoleClothInfo2Monster(&role);
}

void ResetDressMenu(engine::Caller caller) {
    auto* menu = RequiredView<GameMenu>(kViewMenu, caller);
    if (!menu) return;
    menu->ExitSubMenu(true);
    menu->RefreshObjective();
    menu->CheckResetBtn();
    menu->CheckOkBtn();
}

bool IsOutfitChanged(const std::vector<int>& cloth_ids, GameDressMission& order) {
    for (EClothSubType slot = 0; slot < kClothSlotCount; ++slot) {
        const int worn = order.GetDressupClothId(slot);
        // A slot beyond the end of cloth_ids counts as empty: with ids {3, 0}, a 7 worn in slot 2
        // is a change, while 0 there is none.
        if (worn != 0 && (slot >= std::ssize(cloth_ids) || worn != cloth_ids[slot])) return true;
    }
    return false;
}
