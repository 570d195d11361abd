/*
 * Leads the player out of the level map and takes the result when she is back. Go hands Enter to
 * the day's check as the last step; CheckAttempts runs such a step once the level menu has closed,
 * if need be after a replay is granted. Enter starts the travel and, if a level is then in play,
 * the story. is_setting_out_ bars a second start meanwhile, and each path that is given up unlocks
 * the map. TakeResult later settles the level in play and resets the game state.
 */
#include "Implementary/Screen/Play/Room/Levels/LevelJourney.h"

#include "engine/ui/PageView.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/InPlay.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/Play/Game/GameStory.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Play/Room/GameLevelView.h"
#include "Implementary/Screen/Play/Room/Levels/MapParts.h"
#include "Implementary/Screen/Play/ShopView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/PlayerHolder.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/TutorChain.h"
#include "Implementary/Screen/TutorSteps.h"
#include "Implementary/Screen/ViewManager.h"

using namespace engine;
using namespace MapParts;

namespace {

constexpr EStringId kTextNoAttemptLeft = 292;
constexpr float kMenusCloseTime = 0.5f, kChapterChangeDelay = 0.25f;

constexpr float kMenuOpenTime = 0.8f;

// The garment and the level are left with the screen manager before the change of screen, as the
// appointed state for the shop.
void GoShopping(int level_id, const ClothInfo& cloth) {
    RuntimeInfo::SharedRuntimeInfo()->set_cur_game_play_mode(kPlayShopping);
    ScreenManager* screens = ScreenManager::SharedSceneManager();
    screens->SetScreenAppointState(kAppointShowCloth, cloth.static_cloth()->id(), level_id);
    screens->LoadingAndGoToScreen(kScreenClothShop, false, false);
}

}  // namespace

void LevelJourney::Go(int level_id) {
    // Drops a second press while a start is under way; otherwise one attempt could be entered
    // twice.
    if (is_setting_out_) return;
    // The level menu's go button locks the map before it calls GoLevel, so an unknown level must
    // unlock it again.
    if (LevelInfo* level = LevelOf(level_id))
        map_.CheckDayNumLogic(level, [this, level_id] { Enter(level_id); });
    else
        map_.UnlockUI();
}

void LevelJourney::CheckAttempts(LevelInfo* level, Callback enter) {
    if (level->IsDayNumLimit())
        OfferReplay(level, enter);
    else
        SetOut(std::move(enter));
}

// The free and the bought replay end in the same granted step; only the way the economy manager is
// asked differs.
void LevelJourney::OfferReplay(LevelInfo* level, const Callback& enter) {
    const Weak<MsgBoxView> box = RequiredView<MsgBoxView>(kViewMsgBox);
    if (!box) return map_.UnlockUI();
    // The attempts are stored with their price, so that a game that ends now has lost nothing.
    const Callback granted = WhileMapLives([this, box, level, enter] {
        level->ResetDayNum();
        UserInfo::SharedUserInfo()->GetLevelList()->SaveLevelInfo();
        // Set here already, and not just in SetOut, because the box has yet to close and Go must
        // refuse a start in that time.
        is_setting_out_ = true;
        if (box) box->ExitReplay(WhileMapLives([this, enter] { SetOut(enter); }));
    });
    box->EnterReplay(
        kTextNoAttemptLeft, [granted] { RuntimeInfo::SharedEconomyManager()->GameReplayForFree(granted); },
        [granted] { RuntimeInfo::SharedEconomyManager()->GameReplayForBuy(granted); },
        WhileMapLives([this, box] {
            // On refusal is_setting_out_ is still false, so with the map unlocked the player can
            // try again.
            box->ExitReplay(nullptr);
            map_.UnlockUI();
        }));
}

// The map stays locked while the menu closes: its back button would leave a level that has just begun.
void LevelJourney::SetOut(Callback enter) {
    is_setting_out_ = true;
    map_.ExitMenuLevel(std::move(enter), true);
}

void LevelJourney::Enter(int level_id) {
    GamePlayer* player = RequiredPlayer();
    // Set before the travel begins, and put back to 0 below if no level came into play. In that
    // case is_setting_out_ is cleared too, or Go would refuse every later try.
    RuntimeInfo::SharedRuntimeInfo()->set_cur_enter_level_id(level_id);
    if (player) player->EnterTravel(level_id);
    map_.UnlockUI();
    if (LevelInPlay()) return map_.StartStory();
    RuntimeInfo::SharedRuntimeInfo()->set_cur_enter_level_id(0);
    is_setting_out_ = false;
}

void LevelJourney::StartStory() {
    // Waits half a second only if QuitUI reports that something had to close; otherwise the delay
    // is 0.
    const float delay = map_.QuitUI() ? kMenusCloseTime : 0;
    map_.ShowForeground(false);
    if (auto* hud = RequiredView<PlayerInfoView>(kViewPlayerInfo)) hud->ExitToolsUI();
    RunLater(&map_, delay, [this] {
        ReleasePlayer();
        if (auto* story = RequiredView<GameStory>(kViewStory))
            story->StartStory(WhileMapLives([this] { map_.EndStory(); }));
    });
}

void LevelJourney::EndStory() {
    if (auto* story = RequiredView<GameStory>(kViewStory)) story->EndStory();
    RuntimeInfo::SharedRuntimeInfo()->GoGameState(kGameLevel);
}

// False means that no level was in play and nothing was changed. Otherwise the map turns to the
// level's page, the travel is settled and the game state reset.
bool LevelJourney::TakeResult() {
    const LevelInfo* level = LevelInPlay();
    if (!level) return false;
    const int page = level->static_level()->GetLevelIndexForChapter();
    if (GAME_CHECK(page >= 0) && map_.page_levels()) map_.page_levels()->TurnTo(page);

    GamePlayer* player = RequiredPlayer();
    // A travel that never came to its check counts as cancelled; success or failure is only asked
    // for after one.
    if (!player->is_state_travel_check())
        player->TravelCancel();
    else if (player->IsTravelSuccess())
        player->TravelSuccess();
    else
        player->TravelFaild();
    RuntimeInfo::SharedRuntimeInfo()->GoGameState(kGameReset);
    return true;
}

// The player must give her name: closing that panel starts the tutorial over.
bool LevelJourney::StartTutor() {
    using namespace TutorChain;
    const auto ask_name = [this](Callback named) {
        if (auto* hud = RequiredView<PlayerInfoView>(kViewPlayerInfo))
            hud->EnterName(std::move(named), WhileMapLives([this] { map_.CheckSystemTutor(); }));
    };
    // RefreshLevel may leave the menu shut, so the step reports whether it is really shown.
    const auto open_menu = [this] {
        map_.RefreshLevel(map_.shown_level_id());
        return map_.is_show_menu_level();
    };
    // The menu gets 0.8 seconds to open before the step that points to going, and the tutorial
    // then enters the level by itself.
    return Run(
        &map_, kTutorLevel,
        {Step(kStepName), Unlock(), Await(ask_name), Step(kStepLevel), Try(open_menu), Wait(kMenuOpenTime),
         Step(kStepGo), Do([this] { map_.GoLevel(map_.shown_level_id()); }), Unlock()},
        [this] { map_.UnlockUI(); });
}

void LevelJourney::ShowWays(int level_id, ClothInfo* cloth) {
    auto* store = RequiredView<ShopView>(kViewShop);
    if (!store || !GAME_CHECK(cloth && cloth->has_row())) return;
    // The choice is made when the player takes the way: a garment given as a level's reward leads
    // to that level, any other to the shop. Once she is setting out, neither may begin.
    store->RefreshGetWay(cloth->GetShopItemInfo(), WhileMapLives([this, level_id, cloth] {
                             if (is_setting_out_) return;
                             if (cloth->static_cloth()->source_type() == kSourceLevelReward)
                                 GoToGivingLevel(cloth);
                             else
                                 GoShopping(level_id, *cloth);
                         }));
}

void LevelJourney::GoToGivingLevel(const ClothInfo* cloth) {
    const LevelInfo* level = UserInfo::SharedUserInfo()->GetLevelList()->GetClothRewardLevel(cloth);
    // Returns before the map is locked, so there is nothing to undo.
    if (!GAME_CHECK(level)) return;
    map_.LockUI();
    map_.ExitMenuRecommend(nullptr, false);
    map_.ExitMenuLevel(nullptr, false);
    const int id = level->static_level()->id();
    // Both delays count from now: the map turns to the level after 0.25 seconds, while the menus
    // close, and the level is opened and the map unlocked after 0.5. The other order would open a
    // level before the map has turned to it.
    RunLater(&map_, kChapterChangeDelay, [this, id] { map_.TurnToLevel(id); });
    RunLater(&map_, kMenusCloseTime, [this, id] {
        map_.RefreshLevel(id);
        map_.UnlockUI();
    });
}

// For callbacks that other views keep.
LevelJourney::Callback LevelJourney::WhileMapLives(Callback step) const {
    // The map is looked for when the step runs, not when it is wrapped. The steps capture this and
    // reach map_ through it, so they are dropped once the map is gone.
    return [map = Weak<GameLevelView>(&map_), step = std::move(step)] {
        if (map) step();
    };
}
