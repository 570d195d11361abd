/*
 * Ends a dressing in one of two ways. For a customer, EnterResult shows the verdict and then
 * offers the buttons or, without stars, a replay. For a level, EnterScoreProgress starts a count
 * that EffectScoreProgress moves on frame by frame until EndCount, after which a touch leads to
 * the level map. Both ways find the customer, the order and the level through Dressing.
 */
#include "Implementary/Screen/Play/Game/GameResult.h"

#include "engine/scene/Stage.h"
#include "engine/ui/Panel.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/Play/Game/Dressing.h"
#include "Implementary/Screen/Play/TutorView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/FSM/Fsm.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/GameAudioManager.h"

using namespace engine;

namespace {

constexpr EAudioId kSoundCounting = 906;
constexpr EStringId kStringTryAgain = 291;
constexpr float kReplayOfferPause = 3, kRatePause = 0.5f, kScorePause = 2;
constexpr int kStarsForRating = 3;
constexpr int kCensusRegularKind = 1, kCensusSpecialEvent = 7, kCensusReplay = 226;
// The values 0, 1 and 2 go out as the parameter of the kCensusReplay count, so changing their
// order would change what is counted.
enum ReplayAnswer { kReplayedForVideo, kReplayedForStamps, kLeft };

// The mode machine stays as it is: the next screen reads the outcome, and then resets it.
void LoadRoom() {
    ScreenManager::SharedSceneManager()->LoadingAndGoToScreen(kScreenTessaray);
}

void LoadLevelMap() {
    ScreenManager::SharedSceneManager()->LoadingAndGoToScreen(kScreenLevels);
}

void AskForRating() {
    auto* overlay = RequiredView<TutorView>(kViewTutor);
    overlay ? overlay->EnterRate(LoadRoom) : LoadRoom();
}

// A pleased regular customer on level 4 gives CensusLevelFinish(1, 4), a displeased special one
// CensusLevelFaild(7), without a level.
void CountService(const GuestCard& guest, bool pleased) {
    UserInfo* user = UserInfo::SharedUserInfo();
    if (guest.is_special)
        pleased ? user->CensusLevelFinish(kCensusSpecialEvent) : user->CensusLevelFaild(kCensusSpecialEvent);
    else
        pleased ? user->CensusLevelFinish(kCensusRegularKind, guest.level)
                : user->CensusLevelFaild(kCensusRegularKind, guest.level);
}

}  // namespace

void GameResult::InitView(Node* root) {
    GAME_CHECK(root, "GameResult: ui::Layout* null !");
    score_.Init(root);
    detail_.Init(GetChild<Panel>(root, "Panel_detail"));
    verdict_.Init(GetChild<Node>(root, "Node_result"));
}

void GameResult::RefreshData() {
    verdict_.RefreshTexts();
    detail_.RefreshTexts();
    hide_node_score();
    hide_node_progress();
    hide_node_result();
    hide_detail();
    hide_img_shared();
}

void GameResult::Open() {
    const struct {
        GameObject& button;
        void (GameResult::*answer)();
    } buttons[] = {
        {verdict_.btn_result_ok(), &GameResult::HandleOkBtn},
        {verdict_.btn_result_replay(), &GameResult::HandleReplayBtn},
        {verdict_.btn_result_leave(), &GameResult::HandleLeaveBtn},
    };
    // TakeAnswer is asked before a handler runs, so that one result does not get two answers. The
    // handler is copied into the lambda because the table is gone once Open returns.
    for (const auto& row : buttons) {
        const auto answer_once = [this, answer = row.answer] {
            if (verdict_.TakeAnswer()) (this->*answer)();
        };
        AddTouchListener(row.button.widget_node(), answer_once, false, kSoundButton);
    }
    // Touches on the panel count only after EndCount has set the flag. It is cleared first, so
    // that a second touch during the slide does not leave twice.
    const auto go_on = [this] {
        if (!detail_.is_touch_awaited()) return;
        detail_.AwaitTouch(false);
        ExitScoreDetail();
        ExitScoreProgress(LoadLevelMap);
    };
    AddTouchListenerNormal(detail_.widget_node(), go_on, true, kNoSound, 0);
    AddTouchListenerNormal(
        detail_.share_button(), [this] { HandleShareBtn(); }, true, kSoundButton, 0);
}

// The screen may close while the count still runs, and the looping sound must not outlast it.
void GameResult::Close() {
    Common::SharedAudio()->StopLoopEffect(kSoundCounting);
}

// The card is taken before the verdict starts. With stars the buttons follow the verdict; with
// none HandleReplayBtn runs by itself 3 seconds later.
void GameResult::EnterResult() {
    GameGuest* guest = Dressing::guest();
    if (!guest || !GAME_CHECK(guest->current_mission())) return;
    guest->StopAll();
    guest->SetVisible(false);
    guest_ = GuestCard::Of(*guest);
    verdict_.Enter(*guest->current_mission(), guest_, [this] {
        verdict_.stars() > 0 ? RefreshResultBtn()
                             : RunLater(this, kReplayOfferPause, [this] { HandleReplayBtn(); });
    });
}

// Without a box, or when it is closed, the buttons are offered again. The replay callbacks hold
// the view weakly, since the answer may come after it is gone.
void GameResult::HandleReplayBtn() {
    auto* box = RequiredView<MsgBoxView>(kViewMsgBox);
    if (!box) return RefreshResultBtn();
    const auto replay = [self = Weak<GameResult>(this)](ReplayAnswer way) {
        return [self, way] {
            if (self) self->Replay(way);
        };
    };
    box->EnterReplay(
        kStringTryAgain,
        [granted = replay(kReplayedForVideo)] {
            RuntimeInfo::SharedEconomyManager()->GameReplayForFree(granted);
        },
        [granted = replay(kReplayedForStamps)] {
            RuntimeInfo::SharedEconomyManager()->GameReplayForBuy(granted);
        },
        [box, closed = Bind(this, &GameResult::RefreshResultBtn)] { box->ExitReplay(closed); });
}

void GameResult::EnterScoreProgress() {
    if (is_show_node_score()) return;
    score_.Enter([this] {
        EnterScoreDetail();
        Common::SharedAudio()->PlayEffectAutoSaveLoop(kSoundCounting);
        EffectScoreProgress();
    });
}

// Each step is fed with the duration of the frame. Without an order or a level the count ends as
// not passed, which still stops the sound and lets the player leave.
void GameResult::EffectScoreProgress() {
    const GameDressMission* order = Dressing::order();
    const LevelInfo* level = Dressing::level();
    if (!order || !level) return EndCount(false);
    const float seconds = Stage::Get().delta();
    const bool is_last = score_.Step(*order, *level->static_level(), seconds);
    detail_.Step(*order, seconds, is_last);
    if (is_last) return EndCount(order->GetScoreType() > kScoreF);
    count_.Next(current_scene_world(), [this] { EffectScoreProgress(); });
}

// Rating is asked for only with exactly 3 stars, no rating yet and kTutorDecoration passed; 2
// stars lead straight to the room. The service is counted from the card taken in EnterResult.
void GameResult::HandleOkBtn() {
    ExitResult([this] {
        const bool ask = verdict_.stars() == kStarsForRating && !UserInfo::SharedUserInfo()->is_rate() &&
                         IsTutorPassed(kTutorDecoration);
        ask ? RunLater(this, kRatePause, AskForRating) : LoadRoom();
    });
    if (const GameGuest* guest = Dressing::guest(); guest && guest->IsServeSuccess())
        CountService(guest_, true);
}

void GameResult::HandleLeaveBtn() {
    ExitResult(LoadRoom);
    if (Dressing::guest()) CountService(guest_, false);
    UserInfo::SharedUserInfo()->CensusEventTimesParms(kCensusReplay, kLeft);
}

// The box leaves first, then the result, and only then does the mode machine get the replay event.
// The census does not wait for them.
void GameResult::Replay(int census_answer) {
    auto* box = RequiredView<MsgBoxView>(kViewMsgBox);
    if (!box) return;
    box->ExitReplay([self = Weak<GameResult>(this)] {
        if (self)
            self->ExitResult(
                [] { RuntimeInfo::SharedRuntimeInfo()->game_fsm()->HandleEvent(kGameEventReplay); });
    });
    UserInfo::SharedUserInfo()->CensusEventTimesParms(kCensusReplay, census_answer);
}

// The share button lies on the panel and answers only while that is enabled.
void GameResult::EndCount(bool is_passed) {
    if (is_passed) {
        show_effect_progress_light();
        show_img_shared();
    }
    // The panel is enabled at once for the share button, but leaving waits 2 more seconds for
    // AwaitTouch.
    SetEnabled(detail_.widget_node(), true);
    RunLater(this, kScorePause, [this] { detail_.AwaitTouch(true); });
    Common::SharedAudio()->StopLoopEffect(kSoundCounting);
}

// One reward, and it is seen before the screen is left.
void GameResult::HandleShareBtn() {
    // Disabling the panel blocks both a second share and the touch that leaves. It is enabled
    // again only after the button has been hidden.
    SetEnabled(detail_.widget_node(), false);
    RuntimeInfo::SharedEconomyManager()->SharedGetReward([self = Weak<GameResult>(this)] {
        if (!self) return;
        self->hide_img_shared();
        SetEnabled(self->detail_.widget_node(), true);
    });
}
