#include "Implementary/GameObject/Hub/DayChange.h"

#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Screen/GameLock/GameLockView.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/Play/Course/CoursePass.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Play/Room/GameLevelView.h"
#include "Implementary/Screen/Play/Room/GameShopView.h"
#include "Implementary/Screen/Play/Room/GameTessaray.h"
#include "Implementary/Screen/ViewManager.h"

namespace {

// A view of a screen that was left stays as it was then, and is filled anew when it comes back.
template <class T>
T* OnStage(EViewId id) {
    T* view = FindView<T>(id);
    return view && view->editor_root()->on_stage() ? view : nullptr;
}

// A dressing and a course's run are none: they count for the day on which they end.
bool IsChainUnderWay() {
    const auto* lock = OnStage<GameLockView>(kViewLock);
    const auto* box = OnStage<MsgBoxView>(kViewMsgBox);
    const auto* hud = OnStage<PlayerInfoView>(kViewPlayerInfo);
    const auto* room = OnStage<GameTessaray>(kViewTessaray);
    const auto* map = OnStage<GameLevelView>(kViewLevels);
    const auto* pass = OnStage<CoursePass>(kViewCoursePass);
    if (lock && lock->is_show_game_lock()) return true;  // a video, a purchase, a tutorial
    if (box && box->is_show_msg_bg()) return true;       // a price that was named holds
    if (hud && hud->IsDayWorkBoxOpening()) return true;
    if (room && (room->IsLockUI() || room->IsTurnoverChestOpening())) return true;  // a customer's pay too
    if (map && map->IsLockUI() && !(box && box->IsReplayOffered())) return true;    // into a level, or back
    return pass && pass->is_show_bg();
}

void ShowNewDay() {
    if (auto* hud = OnStage<PlayerInfoView>(kViewPlayerInfo)) {
        hud->RefreshPlayInfo();
        if (hud->is_show_day_work()) hud->RefreshDayWork();
        if (hud->is_show_player_detail()) hud->RefreshPlayerDetail();
        if (hud->is_show_training()) hud->RefreshCourses();
    }
    if (auto* room = OnStage<GameTessaray>(kViewTessaray)) {
        room->RefreshTurnoverTips();
        room->RefreshTurnoverMenu();
        room->RefreshSummonMenu();
    }
    if (auto* map = OnStage<GameLevelView>(kViewLevels)) {
        map->RefreshAttempts();
        if (auto* box = OnStage<MsgBoxView>(kViewMsgBox)) box->DeclineReplay();  // the tries are free now
    }
    if (auto* shop = OnStage<GameShopView>(kViewClothShop)) shop->RefreshPrices();  // a course lowers them
}

}  // namespace

void TurnDayWhenDue() {
    if (!Today().IsDayOver() || IsChainUnderWay()) return;
    Today().StartNewDay();
    ShowNewDay();
}
