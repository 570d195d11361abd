/*
 * Finds where the present screen lists the items of a menu cell, and tells that screen which slot
 * was chosen. FindCellMenu picks a view by play mode and returns a fresh CellMenu filled from it.
 * When the view is missing the result is empty, and item and Mark accept its null list.
 */
#include "Implementary/GameObject/Prop/Cells/CellMenu.h"

#include "engine/ui/ListView.h"
#include "Implementary/GameObject/EditorLink.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/Game/GameContent.h"
#include "Implementary/Screen/Play/Game/GameMenu.h"
#include "Implementary/Screen/Play/Room/GameMakeoverView.h"
#include "Implementary/Screen/Play/Room/GameShopView.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewManager.h"

namespace {

constexpr float kDressMenuScrollDelay = 0.2f;

// The shelf is read at the moment of the call, so a kept result would go on naming the old one
// after a change.
CellMenu ShopMenu() {
    auto* shop = RequiredView<GameShopView>(kViewClothShop);
    if (!shop) return {};
    return {.view = shop,
            .list = shop->scroll_shop_submenu(),
            .model = shop->template_shop_submenu(),
            .content = CellMenu::kShelf,
            .shelf = shop->cur_shop_type()};
}

CellMenu MakeoverMenu() {
    auto* view = RequiredView<GameMakeoverView>(kViewMakeover);
    if (!view) return {};
    return {view, view->scroll_makeover_submenu(), view->menu_makeover_cell_template(), CellMenu::kMakeovers};
}

// The enter callback holds the bare menu pointer, so call it while that view is still alive.
CellMenu DressMenu() {
    auto* menu = RequiredView<GameMenu>(kViewMenu);
    if (!menu) return {};
    return {.view = menu,
            .list = menu->scroll_submenu(),
            .model = menu->menu_cell_template(),
            .enter = [menu] { menu->EnterSubMenu(); },
            .scroll_delay = kDressMenuScrollDelay};
}

}  // namespace

engine::Widget* CellMenu::item(int position) const {
    return list ? engine::As<engine::Widget>(list->ChildByTag(position)) : nullptr;
}

// Visits every child, so the former mark goes off as the new one comes on. A position that no item
// carries as its tag clears them all.
void CellMenu::Mark(int position) const {
    if (!list) return;
    for (const engine::Node* item : list->children())
        SetShown(ViewLogic::GetChild<engine::Node>(item, "Image_select"), item->tag() == position);
}

// The argument matters to the editor alone; elsewhere the mode decides.
CellMenu FindCellMenu(bool makeover_cell) {
    switch (RuntimeInfo::SharedRuntimeInfo()->cur_game_play_mode()) {
        case kPlayEditor:
            return EditorCellMenu(makeover_cell);
        case kPlayShopping:
            return ShopMenu();
        case kPlayMakeover:
            return MakeoverMenu();
        default:
            return DressMenu();
    }
}

void ReportCellSelected(EClothSubType slot) {
    const EGamePlayMode mode = RuntimeInfo::SharedRuntimeInfo()->cur_game_play_mode();
    if (mode == kPlayEditor || mode == kPlayMakeover) return;
    if (mode == kPlayShopping) {
        if (auto* shop = RequiredView<GameShopView>(kViewClothShop)) shop->SelectSubMenu(slot);
    } else if (auto* stage = RequiredView<GameContent>(kViewContent)) {
        stage->SelectSubMenu(slot);
    }
}
