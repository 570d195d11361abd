/*
 * Finds what a step of the forced tutorials points at, among the views that exist at the moment.
 * FindTutorTarget puts the step to seven finders through Ask, which looks up the view and gives an
 * empty target when there is none. Each finder is a switch over the steps of its own view and
 * answers the others with an empty target. Nothing is remembered between calls, so a target
 * follows the current view, guest and order. A new step needs its number in the enum and a case in
 * one finder.
 */
#include "Implementary/Screen/TutorTarget.h"

#include "engine/ui/ListView.h"
#include "engine/ui/PageView.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/GameObject/InPlay.h"
#include "Implementary/GameObject/Mission/DressMissionCollection.h"
#include "Implementary/GameObject/Prop/GameCellsProp.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/GameObject/Role/ManagementCollection.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Menu/GameSelectView.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/Play/Game/GameMenu.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Play/Room/GameLevelView.h"
#include "Implementary/Screen/Play/Room/GameShopView.h"
#include "Implementary/Screen/Play/Room/GameTessaray.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/TutorSteps.h"
#include "Implementary/Screen/ViewManager.h"

using namespace engine;

namespace {

constexpr int kFirstDressTag = 2;

// A missing list gives null, which turns into an empty target like a missing item.
const Node* ItemWithTag(const Node* list, int tag) {
    return list ? list->ChildByTag(tag) : nullptr;
}

TutorTarget CellOf(EClothSubType slot) {
    return RuntimeInfo::SharedPropCollection()->GetCellPropForCloth(slot);
}

// The steps that lead to the garment which an order asks for: a customer's, or later the first level's.
TutorTarget InOrder(GameMenu& menu, ETutorStepIndex step) {
    const GameDressMission* order = RuntimeInfo::SharedDressMissionCollection()->current_game_mission();
    // The choice rests on the order of the enum. kStepGuestCell is 8, below kStepLevelHouse at 37,
    // and takes the current guest's mission; kStepLevelCell is 43 and keeps the current game
    // mission. Without a guest the order is null and the target empty.
    if (step < kStepLevelHouse) order = CurrentGuest() ? CurrentGuest()->current_mission() : nullptr;
    const DressMissionInfo* info = order ? order->mission_info() : nullptr;
    if (!info || !info->static_dress_mission()) return {};
    // Slot and theme are read from the same order, so the cell, theme and garment steps agree with
    // each other.
    const EClothSubType slot = order->GetTutor1stClothSubType();
    const EClothThemeType theme = info->static_dress_mission()->theme();
    switch (step) {
        case kStepGuestCell:
        case kStepLevelCell:
            return CellOf(slot);
        case kStepGuestTheme:
        case kStepLevelTheme:
            return menu.GetSubThemeBtn(theme);
        case kStepGuestCloth:
        case kStepLevelCloth:
            // The garment is found by its cloth index, which must therefore be the tag of its item
            // in the submenu.
            return ItemWithTag(menu.scroll_submenu(),
                               AllClothes().GetThemeTypeUnlockClothIndex(slot, theme, 0));
    }
    return {};
}

// The dressing, guest and level stretches of the tutorial use the same menu, so several steps
// share a widget: 3, 12 and 47 all point at img_ok.
TutorTarget InMenu(GameMenu& menu, ETutorStepIndex step) {
    switch (step) {
        case kStepDressCell:
            return CellOf(kClothDress);
        case kStepDress:
            return ItemWithTag(menu.scroll_submenu(), kFirstDressTag);
        case kStepOwnDressOk:
        case kStepGuestOk:
        case kStepLevelOk:
            return menu.img_ok();
        case kStepGuestTips:
        case kStepLevelTips:
            return menu.img_tips();
        case kStepGuestWish:
        case kStepLevelWish:
            return menu.text_tips();
        case kStepGuestThemes:
        case kStepLevelThemes:
            return menu.img_theme_select();
        case kStepGuestCell:
        case kStepGuestTheme:
        case kStepGuestCloth:
        case kStepLevelCell:
        case kStepLevelTheme:
        case kStepLevelCloth:
            // These six depend on what the order asks for, not on the menu alone.
            return InOrder(menu, step);
    }
    return {};
}

// The player and the guest come from outside the room view, yet their steps still need that view,
// because Ask calls this only when it exists.
TutorTarget InRoom(GameTessaray& room, ETutorStepIndex step) {
    switch (step) {
        case kStepPlayer:
            return RuntimeInfo::SharedRoleCollection()->game_player();
        case kStepGuest:
            return CurrentGuest();
        case kStepAccept:
            return OptionalChild(room.img_guest_tips().node(), "Image_accept");
        case kStepDecorations:
            return room.img_decoration();
        case kStepDecoration:
            return room.GetFirstDecoration();
        case kStepShopInfo:
            return room.img_tessaray_info();
        case kStepShopSign:
            return room.img_menu_tessaray_info_icon();
        case kStepTurnover:
            return room.img_turnover();
        case kStepTurnoverBar:
            return room.img_turnover_reward();
        case kStepTurnoverChest:
            return room.GetFirstTurnoverReward();
        case kStepTurnoverMenu:
            return room.img_menu_turnover();
    }
    return {};
}

// The steps that leave the room, the shelf and the shop (28, 35 and 36) all point at the same back
// image.
TutorTarget InDisplay(PlayerInfoView& display, ETutorStepIndex step) {
    switch (step) {
        case kStepPlayerIcon:
            return display.img_player_icon();
        case kStepSchool:
            return display.ani_player_detail_training();
        case kStepCourseBoard:
            return display.node_training();
        case kStepCourseStart:
            return OptionalChild(OptionalChild(display.node_training().node(), "Image_training1"),
                                 "Button_start");
        case kStepDayWork:
            return display.img_player_work();
        case kStepAchievements:
            return display.img_player_achievement();
        case kStepLeaveRoom:
        case kStepLeaveShelf:
        case kStepLeaveShop:
            return display.img_player_back();
        case kStepName:
            return display.img_player_name();
    }
    return {};
}

// Which question the box asks is not looked at: both confirming steps take the yes button of
// whatever box is there.
TutorTarget InMsgBox(MsgBoxView& box, ETutorStepIndex step) {
    switch (step) {
        case kStepDecorationYes:
        case kStepBuyYes:
            return box.btn_yes();
    }
    return {};
}

TutorTarget InTown(GameSelectView& town, ETutorStepIndex step) {
    switch (step) {
        case kStepShopHouse:
            return town.img_game_shopping();
        case kStepLevelHouse:
            return town.img_game_level();
    }
    return {};
}

TutorTarget InClothShop(GameShopView& shop, ETutorStepIndex step) {
    switch (step) {
        case kStepShelf:
            return OptionalChild(shop.shop_1(), "Image_icon");
        case kStepHairCell:
            return CellOf(kClothHair);
        case kStepHair:
            // The index is worked out for the shop type that is current now, so the target changes
            // with the shop.
            return ItemWithTag(shop.scroll_shop_submenu(),
                               AllClothes().GetShopUnlockTypeClothIndex(shop.cur_shop_type(), kClothHair));
        case kStepBuy:
            return shop.img_cur_shop_item_buy();
    }
    return {};
}

TutorTarget InLevels(GameLevelView& map, ETutorStepIndex step) {
    const PageView* pages = map.page_levels();
    switch (step) {
        case kStepLevel:
            // The conditional gives nullptr the pointer type of its other branch. A bare nullptr
            // could not be returned, since it fits both the Node and the GameObject constructor.
            return pages ? OptionalChild(pages->page(map.cur_chapter_level_index()), "Image_icon") : nullptr;
        case kStepGo:
            return map.img_menu_level_go();
    }
    return {};
}

// View is deduced from the finder, so the id has to belong to a view of that same class. The
// finders take references and need no null test of their own.
template <class View>
TutorTarget Ask(EViewId id, TutorTarget (*find)(View&, ETutorStepIndex), ETutorStepIndex step) {
    View* view = FindView<View>(id);
    return view ? find(*view, step) : TutorTarget();
}

}  // namespace

// An object without a node leaves node null while object is set; FindTutorTarget tests node and
// passes over such a target.
TutorTarget::TutorTarget(const GameObject* object)
    : node(object ? object->node() : nullptr), object(object) {}

// Each step is known to one view.
TutorTarget FindTutorTarget(ETutorStepIndex step) {
    // The whole list is built before the loop starts, so all seven views are asked at each call.
    // For kStepBuyYes six answers are empty and the message box gives the seventh. The result
    // holds plain pointers that keep nothing alive, so look it up again instead of storing it.
    for (const TutorTarget& target : {Ask(kViewMenu, InMenu, step), Ask(kViewTessaray, InRoom, step),
                                      Ask(kViewPlayerInfo, InDisplay, step), Ask(kViewMsgBox, InMsgBox, step),
                                      Ask(kViewTown, InTown, step), Ask(kViewClothShop, InClothShop, step),
                                      Ask(kViewLevels, InLevels, step)})
        if (target.node) return target;
    return {};
}
