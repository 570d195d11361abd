/*
 * Decides what going back means on the running screen. The key and the on-screen button both look
 * up the current screen in kBackSteps and call the function in their own column, if there is one.
 * The key passes several gates first: a locked UI or a view with its own way out swallows the
 * press, and an open overlay is closed instead. The screen functions then try their panels in a
 * fixed order and leave the screen only when none of them took the press.
 */
#include "Implementary/Screen/BackKey.h"

#include <algorithm>
#include <iterator>

#include "engine/base/Check.h"
#include "engine/base/Log.h"
#include "engine/ui/Widget.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/GameScreen.h"
#include "Implementary/Screen/Menu/FrameMenuView.h"
#include "Implementary/Screen/Play/Course/CoursePass.h"
#include "Implementary/Screen/Play/Course/CoursePause.h"
#include "Implementary/Screen/Play/Game/GameMenu.h"
#include "Implementary/Screen/Play/Game/GameStory.h"
#include "Implementary/Screen/Play/Hud/BackStep.h"
#include "Implementary/Screen/Play/MissionView.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Play/RewardView.h"
#include "Implementary/Screen/Play/Room/GameLevelView.h"
#include "Implementary/Screen/Play/Room/GameTessaray.h"
#include "Implementary/Screen/Play/ShopView.h"
#include "Implementary/Screen/Play/SnapshotView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/PlatformInterface.h"

using namespace engine;

// What the back key and the back button do, screen by screen.
namespace {

// A panel that is already closing counts as closed, so a second press falls through to the next
// test instead of closing it twice.
bool IsOpen(bool shown, const Widget* panel) {  // not while it shrinks away
    return shown && panel && panel->enabled();
}

// These two have no way back but their own.
bool IsRewardOrBoardShown() {
    // Either view may be absent, which counts as not shown. A true result makes the key do nothing
    // at all.
    const auto* reward = FindView<RewardView>(kViewReward);
    const auto* board = FindView<MissionView>(kViewMission);
    return (reward && reward->IsRewardShow()) || (board && board->IsShowMissionMenu());
}

// Closes the topmost of the panels that can lie over every screen.
bool CloseOverlay() {
    auto* photo = FindView<SnapshotView>(kViewSnapshot);
    auto* store = FindView<ShopView>(kViewShop);
    auto* menu = FindView<FrameMenuView>(kViewFrameMenu);
    // One press closes one overlay. With the snapshot and the shop both open, only the snapshot
    // goes, and true tells the caller that the press is used up.
    if (photo && photo->IsShowSnapShot())
        photo->HideSnapshotWithAction();
    else if (store && IsOpen(store->is_show_shop(), store->shop()))
        store->ExitShop();
    else if (menu && menu->is_show_setting())
        menu->ExitSettingMenu();
    else
        return false;
    return true;
}

void LeaveGame() {
    // Leaving is handed over as a callback, so the game exits when ExitAD runs it and not on
    // return from this function.
    PlatformInterface::SharedPlatformInterface()->ExitAD(
        [] { RuntimeInfo::SharedRuntimeInfo()->ExitGame(); });
}

void PressBackButton() {
    if (auto* display = RequiredView<PlayerInfoView>(kViewPlayerInfo)) display->HandleBtnBackLogic();
}

void BackInShopRoom() {
    auto* display = RequiredView<PlayerInfoView>(kViewPlayerInfo);
    auto* room = RequiredView<GameTessaray>(kViewTessaray);
    // Both views are required up front, because the tests below switch between them.
    if (!display || !room) return;

    // The order of these tests is the priority: the first open panel takes the press and the
    // function returns.
    if (IsOpen(display->is_show_complexion(), display->complexion())) return display->ExitComplexion({});
    if (IsOpen(display->is_show_player_detail(), display->player_detail()))
        return display->ExitPlayerDetail({});
    if (display->is_show_achievement()) return display->ExitAchievement();
    if (display->is_show_day_work()) return display->ExitDayWork();
    if (display->is_show_training()) return display->ExitTraining();
    // Until this tutorial is passed, the key doesn't close these two panels, and the press goes on
    // to the tests below.
    if (IsTutorPassed(kTutorDecoration)) {
        if (IsOpen(room->is_show_menu_tessaray_level(), room->menu_tessaray_level()))
            return room->ExitTessarayLevelMenu();
        if (IsOpen(room->is_show_menu_tessaray_info(), room->menu_tessaray_info()))
            return room->ExitTessarayInfoMenu();
    }
    if (IsTutorPassed(kTutorTurnover) && IsOpen(room->is_show_menu_turnover(), room->menu_turnover()))
        return room->ExitTurnoverMenu();
    // Reached only when no panel took the press. A locked room drops it.
    if (!room->IsLockUI()) display->HandleBtnBackLogic();
}

void BackInPlay() {
    // Before this tutorial is passed, the press has no effect on this screen.
    if (!IsTutorPassed(kTutorCustomer)) return;
    auto* menu = RequiredView<GameMenu>(kViewMenu);
    if (menu && menu->is_show_img_back()) menu->HandleBackBtn();
}

void BackInCourse() {
    auto* pass = RequiredView<CoursePass>(kViewCoursePass);
    auto* pause = RequiredView<CoursePause>(kViewCoursePause);
    // Back works as the pause button here, under the same condition as the button, and not while
    // the pass view's background is shown.
    if (pass && pause && !pass->is_show_bg() && pause->CanHandlePauseBtn()) pause->HandlePauseBtn();
}

void BackInLevels() {
    auto* story = RequiredView<GameStory>(kViewStory);
    auto* map = RequiredView<GameLevelView>(kViewLevels);
    // The story or a locked map holds the player on this screen.
    if (story && map && !story->is_show_node_story() && !map->IsLockUI()) PressBackButton();
}

// Key and button are kept apart because a screen may treat them differently: on kScreenTown the
// key runs PressBackButton, while the button runs hud::GoHome.
struct BackStep {
    EGameScreenID screen;
    void (*by_key)();     // null: the key only closes what lies over the screen
    void (*by_button)();  // null: the screen has no heads-up display
};

// Rows are found by screen, so their order is free. A screen without any way back still needs a
// row with two nulls, or the lookup fails its check.
constexpr BackStep kBackSteps[] = {
    {kScreenLogo, nullptr, nullptr},
    {kScreenLoading, nullptr, nullptr},
    {kScreenHomePage, LeaveGame, nullptr},
    {kScreenTown, PressBackButton, hud::GoHome},
    {kScreenTessaray, BackInShopRoom, hud::LeaveShopRoom},
    {kScreenPlay, BackInPlay, nullptr},
    {kScreenCourse01, BackInCourse, nullptr},
    {kScreenCourse02, BackInCourse, nullptr},
    {kScreenCourse03, BackInCourse, nullptr},
    {kScreenCourse04, nullptr, nullptr},
    {kScreenScenario, nullptr, nullptr},
    {kScreenEditorCharacter, nullptr, nullptr},
    {kScreenEditorManagement, nullptr, nullptr},
    {kScreenEditorLevel, nullptr, nullptr},
    {kScreenLevels, BackInLevels, hud::GoToTown},
    {kScreenClothShop, PressBackButton, hud::LeaveClothShop},
    {kScreenMakeover, PressBackButton, hud::LeaveMakeover},
};

// A screen without a row yields an empty step whose functions are both null, so the callers do
// nothing.
BackStep BackStepOf(EGameScreenID screen) {
    const BackStep* step = std::ranges::find(kBackSteps, screen, &BackStep::screen);
    return GAME_CHECK(step != std::end(kBackSteps), "the screen has no row of back steps") ? *step
                                                                                           : BackStep{};
}

}  // namespace

void TakeBackStep() {
    if (const auto go_back = BackStepOf(ScreenManager::SharedSceneManager()->current_scene_id()).by_button)
        go_back();
}

void GameScreen::onKeyReleased(int key) {
    Log::Write(LogLevel::kDebug, "screen", Format("-----c++-----onKeyReleased---keyCode: %d", key));
    if (key != kKeyBack) return;
    const EGameScreenID screen = ScreenManager::SharedSceneManager()->current_scene_id();
    // Stops before the overlay test too, so nothing is closed on these two screens.
    if (screen == kScreenLogo || screen == kScreenLoading) return;
    // CloseOverlay acts as well as answers, so it has to stay last: placed earlier, it would close
    // a panel even while the UI is locked.
    if (IsUiLock() || IsRewardOrBoardShown() || CloseOverlay()) return;
    if (const auto go_back = BackStepOf(screen).by_key) go_back();
}
