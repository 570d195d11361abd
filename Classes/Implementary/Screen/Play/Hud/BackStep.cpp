/*
 * Decides where a step back leads from the rooms and shops. An open menu inside a view is closed
 * first, and only when there was none does the screen change. For the cloth shop the way also
 * depends on the appointment that brought the player there.
 */
#include "Implementary/Screen/Play/Hud/BackStep.h"

#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/Hud/HudWidgets.h"
#include "Implementary/Screen/Play/Room/GameMakeoverView.h"
#include "Implementary/Screen/Play/Room/GameShopView.h"
#include "Implementary/Screen/Shared/RunningScreen.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/ViewManager.h"

namespace hud {

namespace {

// Both are false when the menu wasn't open.
bool CloseMakeoverMenu() {
    // A view that can't be had also gives false, so the caller goes on to leave the screen.
    auto* makeover = RequiredView<GameMakeoverView>(kViewMakeover);
    if (!makeover || !makeover->is_show_node_makeover_menu()) return false;
    makeover->ExitMakeoverHandle();
    makeover->EnterMenu();
    return true;
}

bool CloseShopMenu() {
    auto* shop = RequiredView<GameShopView>(kViewClothShop);
    if (!shop || !shop->is_show_node_shop_menu()) return false;
    shop->RefreshShopSelect();
    shop->EnterShopSelect();
    shop->ExitCurShop();
    return true;
}

void ReturnToDressing(EScreenAppointStateType appointment, EGamePlayMode mode) {
    // The appointment and the mode are set before the play screen is loaded, so that they are in
    // place when it starts.
    Screens().SetScreenAppointState(appointment);
    RuntimeInfo::SharedRuntimeInfo()->set_cur_game_play_mode(mode);
    Screens().LoadingAndGoToScreen(kScreenPlay, false, false);
}

}  // namespace

void GoHome() {
    LeaveTo(kScreenHomePage);
}

void GoToTown() {
    Screens().LoadingAndGoToScreen(kScreenTown);
}

void LeaveShopRoom() {
    // Until the turnover tutorial is passed, the way leads home instead of to the town.
    IsTutorPassed(kTutorTurnover) ? GoToTown() : GoHome();
}

// Back to where the player came from. Who came for one garment never saw the choice of shops and doesn't now.
void LeaveClothShop() {
    // A copy, so it keeps the old appointment when a new one is set below.
    const ScreenAppointState came_for = Screens().screen_appoint_state();
    switch (came_for.state_type) {
        case kAppointNone:
            if (!CloseShopMenu()) GoToTown();
            break;
        case kAppointShowCloth:
            Screens().SetScreenAppointState(kAppointBackToLevels, came_for.tag);
            Screens().LoadingAndGoToScreen(kScreenLevels, false, false);
            break;
        case kAppointPlayFree:
            if (!CloseShopMenu()) ReturnToDressing(kAppointPlayFree, kPlayFreedom);
            break;
        case kAppointPlayCustomer:
            // The order of the test matters, as CloseShopMenu acts as well as answers. With an
            // obj_id of 57 the player returns to dressing at once; with 0 and an open shop, the
            // first step back shows the choice of shops and the second returns.
            if (came_for.obj_id != 0 || !CloseShopMenu()) ReturnToDressing(kAppointPlayCustomer, kPlayGuest);
            break;
        case kAppointPlayLevel:
            if (came_for.obj_id != 0 || !CloseShopMenu()) ReturnToDressing(kAppointPlayLevel, kPlayLevel);
            break;
    }
}

void LeaveMakeover() {
    if (!CloseMakeoverMenu()) GoToTown();
}

}  // namespace hud
