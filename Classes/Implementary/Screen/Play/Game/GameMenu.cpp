/*
 * Runs the menu of the play screen and moves a dressing from one phase to the next. RefreshData
 * clears what was left and branches into an arrival for each play mode: a new guest passes through
 * the story phase first, while a level or a return from the shop goes on to the start phase, where
 * EnterUI brings the menu in. The ways out go through ExitUI, which runs its callback when the
 * slide is over; only shopping leaves without it. is_away_ turns taps away in the meantime, and
 * locks taken for slides are released by callbacks made with Unlocking.
 */
#include "Implementary/Screen/Play/Game/GameMenu.h"

#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/GameObject/Prop/GameCellsProp.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/Play/Game/Dressing.h"
#include "Implementary/Screen/Play/Game/GameContent.h"
#include "Implementary/Screen/Play/Game/GameStory.h"
#include "Implementary/Screen/Play/Game/Menu/MenuTutor.h"
#include "Implementary/Screen/Play/Game/Menu/Outfit.h"
#include "Implementary/Screen/Play/Game/Menu/Slides.h"
#include "Implementary/Screen/Play/Game/Menu/WaysOut.h"
#include "Implementary/Screen/Play/SnapshotView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/DressSlots.h"
#include "Implementary/Screen/Shared/GuestCard.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/FSM/Fsm.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

using namespace engine;

namespace {

constexpr EAudioId kSoundStart = 508;
constexpr int kCensusPhoto = 211, kPhotoOfDressing = 1;
// How far to the right of its place in the layout the menu rests while its list is closed.
constexpr float kClosedOffset = 150;
// Where things wait outside the screen, from their places in the layout.
constexpr Vec2 kMenuWing{240, 0}, kTitleWing{0, 150};
constexpr float kTipsFadeTime = 0.2f, kLevelPause = 0.5f, kTutorPause = 1;
constexpr EGamePropType kNoCell = -1;

void GoPhase(EGameState phase) {
    RuntimeInfo::SharedRuntimeInfo()->GoGameState(phase);
}

void OnStage(void (GameContent::*operation)()) {
    if (auto* stage = RequiredView<GameContent>(kViewContent)) (stage->*operation)();
}

void TellStageNoList() {
    if (auto* stage = RequiredView<GameContent>(kViewContent)) stage->SelectSubMenu(kClothNone);
}

void TakePhoto() {
    if (auto* photo = RequiredView<SnapshotView>(kViewSnapshot)) photo->ShowSnapshotWithAction();
    UserInfo::SharedUserInfo()->CensusEventTimesParms(kCensusPhoto, kPhotoOfDressing);
}

// The n of SelectClothMenu and SelectAccMenu: the order's choice, or else the column's first slot.
int ListToOpen(EClothSubType (GameDressMission::*of_order)() const, EClothSubType first) {
    // The menus count slots from 1, so slot 3 is passed on as 4. has_order is asked first, because
    // in free dressing order() would fail its check.
    const GameDressMission* order = Dressing::has_order() ? Dressing::order() : nullptr;
    return (order ? (order->*of_order)() : first) + 1;
}

}  // namespace

void GameMenu::InitView(Node* root) {
    GameView::InitView(root);
    node_title_.Init(GetChild<Node>(root, "Node_title"));
    tips_.Init(root);
    Node* menu = GetChild<Node>(root, "Node_menu");
    panel_.Init(*this, menu, {.closed_offset = kClosedOffset, .close_list = [this] { ExitSubMenu(true); }});
    if (panel_.list()) panel_.list()->SetScrollBarColor({255, 255, 255});
    // Takes the list from the panel, so panel_ must have been set up before.
    detail_.Init(GetChild<ImageBox>(menu, "Image_tips"), panel_.list());
    buttons_.Init(root);
    img_ok_.Init(root);
    regist_fsm();
}

void GameMenu::RefreshData() {
    node_title_.RefreshTexts();
    img_ok_.RefreshTexts();
    buttons_.RefreshTexts();
    panel_.Refresh();
    // Must come before ExitSubMenu, which closes no list while the menu is away: one left open by
    // the last dressing would stay open.
    SetAway(false);
    ExitSubMenu(false);
    hide_node_title();
    hide_img_tips();
    hide_img_mission_tips_bg();
    hide_img_reset();
    hide_img_shopping();
    hide_img_skin_tips();
    switch (PlayMode()) {
        case kPlayFreedom:
            return ArriveAlone();
        case kPlayGuest:
            return ArriveWithGuest();
        case kPlayLevel:
            return ArriveInLevel();
    }
}

void GameMenu::Open() {
    // A finger may have gone down on a button before another one sent the menu away.
    const auto unless_away = [this](Callback action) -> Callback {
        // The flag is read when the tap arrives and not when the listener is made. The action is
        // moved into the listener because the table below lives only as long as this call.
        return [this, action = std::move(action)] {
            if (!is_away_) action();
        };
    };
    const struct {
        GameObject& button;
        Callback action;
    } buttons[] = {
        {buttons_.img_back, [this] { HandleBackBtn(); }},         {buttons_.img_camera, TakePhoto},
        {buttons_.img_reset, [this] { HandleResetBtn(); }},       {img_ok_, [this] { HandleOkBtn(); }},
        {buttons_.img_shopping, [this] { HandleShoppingBtn(); }},
    };
    for (const auto& [button, action] : buttons)
        AddTouchListener(button.widget_node(), unless_away(action), true, kSoundButton);
    panel_.Bind(unless_away([this] { HandleAccBtn(); }), unless_away([this] { HandleMenuBackBtn(); }));
    tips_.Bind(*this);
}

void GameMenu::Close() {
    GameView::Close();
    ReleaseCells();
}

void GameMenu::EnterUI(Callback done) {
    SetAway(false);
    LockUI();
    node_title_.StopAll();  // its way out ends by hiding everything
    // The flag is true only outside free dressing and once the shopping tutorial has been passed.
    buttons_.Enter(PlayMode() != kPlayFreedom && IsTutorPassed(kTutorShopping));
    // Slides from 240 to 150 right of the layout's place, which is the closed position. OpenList
    // covers the rest.
    SlideOnScreen(panel_.menu(), kMenuWing, {kClosedOffset, 0});

    // The last step of the entrance: when the button has faded in, the lock is released and `done`
    // runs.
    const auto show_tips = [this, done] {
        Common::SharedActionCollection()->FadeInNode(tips_.button(), true, kTipsFadeTime,
                                                     Call(Unlocking(done)), true);
    };
    // A guest's title comes in first and the tips follow it. A level has no title, so its tips
    // start at once.
    if (PlayMode() == kPlayGuest) SlideOnScreen(node_title_, kTitleWing, {}, show_tips);
    if (PlayMode() == kPlayLevel) show_tips();
}

void GameMenu::ExitUI(Callback done) {
    // Set before the slides begin, so that a tap or a late check of the buttons can't bring
    // anything back on the way out.
    SetAway(true);
    LockUI();
    ExitMissionTips();
    ExitSkinTips();
    buttons_.Exit();
    img_ok_.Hide();
    SlideOffScreen(panel_.menu(), kMenuWing);
    Common::SharedActionCollection()->FadeOutNode(tips_.button(), kTipsFadeTime, nullptr, true);
    // This slide carries the end of the whole exit and therefore runs in modes without a title
    // too. The parts are hidden before `done`, because that may already start the next phase or
    // leave the screen.
    SlideOffScreen(node_title_, kTitleWing, [this, done = Unlocking(std::move(done))] {
        hide_node_title();
        hide_node_menu();
        hide_img_tips();
        buttons_.Hide();
        done();
    });
    TellStageNoList();
}

void GameMenu::EnterSubMenu() {
    if (is_away_) return;
    const auto step_aside = [] { OnStage(&GameContent::RoleOnLeft); };
    // OpenList tells whether a slide has begun. If so, the UI is locked and she steps aside at its
    // end; if not, no callback would come, so she steps aside now and no lock is taken.
    panel_.OpenList(Unlocking(step_aside)) ? LockUI() : step_aside();
}

// Also used to put things in order when no list is open: she then only goes back to the centre,
// without a lock. After a real slide the touched cell is deselected too.
void GameMenu::ExitSubMenu(bool with_sound) {
    const auto closed = [] {
        OnStage(&GameContent::RoleOnCentre);
        if (GameCellsProp* cell = TouchedCell()) cell->SetSelect(false);
        TellStageNoList();
    };
    if (is_away_ || !panel_.CloseList(with_sound, Unlocking(closed)))
        return OnStage(&GameContent::RoleOnCentre);
    LockUI();
    ExitSkinTips();
}

void GameMenu::HandleMenuBackBtn() {
    SelectClothMenu(ListToOpen(&GameDressMission::GetClothDefaultSubType, kClothHair));
}

void GameMenu::RefreshMission() {
    const GameDressMission* order = Dressing::order();
    if (!order) return;
    if (order->mission_mode_type() == kDressModeGuest) {
        if (GameGuest* guest = Dressing::guest()) SetText(tips_.text(), GuestCard::Of(*guest).tips);
    } else if (const LevelInfo* level = Dressing::level()) {
        SetText(tips_.text(), GuestCard::Of(*level).tips);
    }
    // Done for guests and levels alike, after the tips have been set.
    GreyForbiddenCells(*order);
}

void GameMenu::RefreshObjective() {
    // Hidden first, so that without an order, or in another mode, no title from an earlier guest
    // remains.
    hide_node_title();
    const GameDressMission* order = PlayMode() == kPlayGuest ? Dressing::order() : nullptr;
    if (order) node_title_.Show(*order);
}

void GameMenu::CheckResetBtn() {
    // While the menu is away this would put a lone button back on the screen.
    if (is_away_) return;
    buttons_.img_reset.SetVisible(Outfit::IsChanged());
    buttons_.img_reset.GoInitialPos();
}

void GameMenu::CheckOkBtn() {
    if (!is_away_) img_ok_.Show(Outfit::MayBeHandedIn(), Outfit::MissingText());
}

void GameMenu::EnterSkinTips(EGamePropType cell) {
    // The detail belongs to a cell in the list, so with the list closed a request to show it takes
    // it away instead.
    panel_.is_list_open() ? detail_.Show(cell) : ExitSkinTips();
}

void GameMenu::ClickOkBtnForPlayer() {
    ExitUI([this] { WaysOut::KeepOwnOutfit(this); });
}

// Tests the outfit itself, so a caller that hasn't done so gets false and no exit begins.
bool GameMenu::ClickOkBtnForMission() {
    if (!Outfit::MayBeHandedIn()) return false;
    ExitUI(WaysOut::HandInOrder);
    return true;
}

void GameMenu::HandleBackBtn() {
    const Widget* button = buttons_.img_back.widget_node();
    auto* box = RequiredView<MsgBoxView>(kViewMsgBox);
    if (is_away_ || !button || !button->enabled() || !box) return;
    // Nothing is given up yet: GiveUp runs only as the answer to the question.
    box->ShowMsgWithYN(WaysOut::GiveUpQuestion(), Bind(this, &GameMenu::GiveUp), {}, true, true);
}

void GameMenu::game_replay_event(int) {
    // A return from the clothes shop is over: it would cut the story short and put the old outfit back.
    ScreenManager::SharedSceneManager()->ResetScreenAppointState();
    Outfit::Reset();
    RefreshData();
    GoPhase(kGameStory);
}

void GameMenu::game_story_enter(BaseState*) {
    if (auto* story = RequiredView<GameStory>(kViewStory)) story->StartStory(Bind(this, &GameMenu::EndStory));
}

void GameMenu::game_start_enter(BaseState*) {
    // Comes before the two button checks at the end, which do nothing as long as is_away_ is set.
    EnterUI({});
    PlaySound(kSoundStart);
    if (const GameDressMission* order = Dressing::has_order() ? Dressing::order() : nullptr) {
        const EClothSubType first = order->GetTutor1stClothSubType();
        // The order's first tutorial slot picks the column: from kClothHair to kClothBag, both
        // included, the clothes open, and otherwise the accessories.
        const bool is_clothing = first >= kClothHair && first <= kClothBag;
        is_clothing ? SelectClothMenu(0) : SelectAccMenu(0);
    }
    CheckResetBtn();
    CheckOkBtn();
    MenuTutor::StartFirstLevel(*this);
}

void GameMenu::ArriveAlone() {
    CheckResetBtn();
    CheckOkBtn();
    // The tutorial waits until the change of scene is over, so that it doesn't point at things
    // still moving.
    RunLater(this, ScreenManager::SharedSceneManager()->scene_translate_duration(),
             [this] { MenuTutor::StartOwnDress(*this); });
}

void GameMenu::ArriveWithGuest() {
    // Takes the menu off at once, so that the story has the screen to itself. game_start_enter
    // brings it back.
    ExitUI({});
    RunLater(this, ScreenManager::SharedSceneManager()->scene_translate_duration(), [this] {
        RefreshMission();
        RefreshObjective();
        // A new guest has her story told, while one whose player comes back from the shop goes
        // straight to the dressing. Other appointments start neither.
        if (Dressing::appointment() == kAppointNone) GoPhase(kGameStory);
        if (Dressing::appointment() == kAppointPlayCustomer) StartDressing();
    });
}

void GameMenu::ArriveInLevel() {
    RefreshMission();
    // Only a fresh start sends the menu out first; after the shop it stays where it is.
    if (Dressing::appointment() == kAppointNone) ExitUI({});
    RunLater(this, kLevelPause, [this] {
        UnlockScreen();
        StartDressing();
    });
}

void GameMenu::EndStory() {
    if (auto* story = RequiredView<GameStory>(kViewStory)) story->EndStory();
    // Booked before the phase changes but due a second later, so the menu has begun to come in
    // when the tutorial starts.
    RunLater(this, kTutorPause, [this] { MenuTutor::StartFirstCustomer(*this); });
    GoPhase(kGameStart);
}

// The machine stays in the start phase during a trip to the clothes shop.
void GameMenu::StartDressing() {
    // With the machine already in that phase, the handler is called by hand. It gets null for the
    // state, which it doesn't read.
    RuntimeInfo::SharedRuntimeInfo()->game_fsm()->current_state_id() == kGameStart ? game_start_enter(nullptr)
                                                                                   : GoPhase(kGameStart);
}

void GameMenu::HandleOkBtn() {
    // If the outfit doesn't qualify, the tap only brings the button and its text up to date, and
    // the menu stays.
    if (!Outfit::MayBeHandedIn()) return CheckOkBtn();
    const bool alone = PlayMode() == kPlayFreedom;
    if (alone)
        ClickOkBtnForPlayer();
    else
        ClickOkBtnForMission();
    RuntimeInfo::SharedRuntimeInfo()->FulfilTutor(alone ? kTutorOwnDress : kTutorCustomer);
    OnStage(&GameContent::RoleOnCentre);
}

void GameMenu::HandleResetBtn() {
    Outfit::Reset();  // brings the clothing cells back
    // The clothing cells are back, so the buttons must match: the one to the accessories is shown
    // and the one back to the clothes is hidden.
    show_img_menu_acc();
    hide_img_menu_back();
    CheckResetBtn();
    CheckOkBtn();
}

void GameMenu::HandleAccBtn() {
    SelectAccMenu(ListToOpen(&GameDressMission::GetAccDefaultSubType, kClothHeadOrnament));
}

void GameMenu::HandleShoppingBtn() {
    // There is no slide out here, so the flag alone keeps further taps from acting while the
    // player leaves for the shop.
    SetAway(true);
    WaysOut::GoShopping();
}

void GameMenu::GiveUp() {
    // Asked again because the menu may have left in another way while the question was open.
    if (is_away_) return;
    ExitUI([] {
        OnStage(&GameContent::RoleOnCentre);
        WaysOut::GiveUp();
    });
}

// Unlocks before it runs `then`, so that `then` can take a new lock without losing it here. An
// empty callback is allowed and only unlocks.
ViewLogic::Callback GameMenu::Unlocking(Callback then) {
    return [this, then = std::move(then)] {
        UnlockUI();
        if (then) then();
    };
}

void GameMenu::SetAway(bool away) {
    is_away_ = away;
    // The cells don't go through the check that Open puts round the buttons, so the list has to be
    // disabled as well.
    SetEnabled(panel_.list(), !away);
}

// Leaves is_away_ alone: the controls stay where they are and only stop or resume taking touches,
// the cells through their own lock.
void GameMenu::SetControlsEnabled(bool enabled) {
    buttons_.SetEnabled(enabled);
    SetEnabled(tips_.button(), enabled);
    panel_.SetButtonsEnabled(enabled);
    PropCollection* cells = RuntimeInfo::SharedPropCollection();
    enabled ? cells->UnLockProps() : cells->LockProps(kNoCell);
}
