/*
 * Runs the heads-up display as a front for parts that do the work: two counters, the buttons on
 * the right and the player's panels. InitView builds the parts from the layout and copies their
 * nodes into nodes_, which the show and hide calls of the header use, so it has to run before
 * anything else here. RefreshData resets the parts and fills them, Open binds the touches, and
 * Close stops the countdown of the time gift. Opening a panel goes through its Enter method and
 * then LieOnTop, which keeps this view above the frame menu for as long as a panel shows.
 */
#include "Implementary/Screen/Play/PlayerInfoView.h"

#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/BackKey.h"
#include "Implementary/Screen/Play/Hud/AchievementPanel.h"
#include "Implementary/Screen/Play/Hud/ComplexionPanel.h"
#include "Implementary/Screen/Play/Hud/DayWorkPanel.h"
#include "Implementary/Screen/Play/Hud/HudWidgets.h"
#include "Implementary/Screen/Play/Hud/NamePanel.h"
#include "Implementary/Screen/Play/Hud/PlayerDetailPanel.h"
#include "Implementary/Screen/Play/Hud/RightButtons.h"
#include "Implementary/Screen/Play/Hud/TrainingPanel.h"
#include "Implementary/Screen/Play/Hud/WealthCounter.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/ViewManager.h"

using namespace engine;
using namespace hud;

namespace {

constexpr WealthCounter::Kind kCoins{"Image_coin_bg", "ani_coin", "Text_coin", 207, 208};
constexpr WealthCounter::Kind kStamps{"Image_stamp_bg", "ani_stamp", "Text_stamp", 209, 210};
constexpr EStringId kTextStore = 442;
constexpr Vec2 kStoreMargin{1.4f, 1.3f}, kStoreLabelPlace{0.48f, 0.52f};
constexpr float kBlockTime = 0.5f;

}  // namespace

PlayerInfoView::PlayerInfoView(EViewId id) : ViewLogic(id) {}

PlayerInfoView::~PlayerInfoView() = default;

void PlayerInfoView::InitView(Node* root) {
    GAME_CHECK(root, "PlayerInfoView: ui::Layout* null !");
    nodes_.group = GetChild<Node>(root, "Node_player_info");
    nodes_.icon = GetChild<Widget>(nodes_.group, "Image_player_info");
    nodes_.crown = GetChild<Node>(nodes_.icon, "Image_display");
    nodes_.name_plate = GetChild<Widget>(nodes_.icon, "Image_name");
    nodes_.purchase = GetChild<Widget>(nodes_.group, "Image_purchase");
    nodes_.back = GetChild<Widget>(nodes_.group, "Image_back");

    coins_ = std::make_unique<WealthCounter>(nodes_.group, kCoins);
    stamps_ = std::make_unique<WealthCounter>(nodes_.group, kStamps);
    right_buttons_ = std::make_unique<RightButtons>(root);
    detail_ = std::make_unique<PlayerDetailPanel>(*this, root);
    // Takes the icon of the detail panel, so detail_ has to be built before it.
    complexion_ = std::make_unique<ComplexionPanel>(*this, root, detail_->icon());
    name_ = std::make_unique<NamePanel>(*this, root);
    training_ = std::make_unique<TrainingPanel>(*this, root);
    achievements_ = std::make_unique<AchievementPanel>(*this, root);
    day_work_ = std::make_unique<DayWorkPanel>(*this, root);
    // Reads from every part made above, so it comes last.
    BorrowNodes();
}

// Copies plain pointers once. A part that is built anew later would leave old pointers here, so
// this has to run again after such a change.
void PlayerInfoView::BorrowNodes() {
    nodes_.coins = coins_->plate();
    nodes_.stamps = stamps_->plate();
    nodes_.achievement_button = img_player_achievement().widget_node();
    nodes_.work_button = img_player_work().widget_node();
    nodes_.gift_button = right_buttons_->gift().widget_node();
    nodes_.detail = detail_->panel();
    nodes_.training = training_->panel();
    nodes_.achievement = achievements_->panel();
    nodes_.day_work = day_work_->panel();
    nodes_.complexion = complexion_->panel();
    nodes_.name = name_->panel();
    nodes_.detail_crown = detail_->crowns().worn();
    nodes_.bonus_mark = detail_->bonus_tab().mark;
    nodes_.bonus_page = detail_->bonus_tab().page;
    nodes_.crowns_mark = detail_->crowns_tab().mark;
    nodes_.crowns_page = detail_->crowns_tab().page;
}

// All panels are reset before any of them is filled, and the player's card is left on its bonus
// tab.
void PlayerInfoView::RefreshData() {
    SetTextWith9SpirteParent(GetChild<Text>(nodes_.purchase, "Text_purchase"), TextOf(kTextStore),
                             kStoreMargin, kStoreLabelPlace);
    detail_->Reset();
    complexion_->Reset();
    name_->Reset();
    training_->Reset();
    achievements_->Reset();
    day_work_->Reset();
    right_buttons_->Reset();

    RefreshPlayInfo();
    SelectPlayerDetailFunction();
    RefreshPlayerComplexion();
    RefreshCoins();
    RefreshStamps();
    RefreshOnlineReward();
}

void PlayerInfoView::Open() {
    // A button is enabled again when its block time is over, also when a lock has come meanwhile.
    const auto unless_locked = [this](Callback action) -> Callback {
        // The lock is read at the moment of the tap, not when the listener is bound. The action is
        // captured by copy, as the listener outlives this call.
        return [this, action] {
            if (!is_locked_) action();
        };
    };
    // The counters, the achievements and the day's work have a block time, so they need the check
    // of the lock. The purchase and gift buttons have a block time of 0, so no timer enables them
    // again and the disabling in SetLocked is enough. The icon and the name plate aren't part of
    // the lock and go without the check.
    const struct {
        Widget* widget;
        float block_time;
        Callback action;
    } buttons[] = {
        {nodes_.coins, kBlockTime, unless_locked(OpenStore)},
        {nodes_.stamps, kBlockTime, unless_locked(OpenStore)},
        {nodes_.achievement_button, kBlockTime, unless_locked([this] { EnterAchievement(); })},
        {nodes_.work_button, kBlockTime, unless_locked([this] { EnterDayWork(); })},
        {nodes_.icon, kBlockTime, [this] { EnterPlayerDetail(); }},
        {nodes_.purchase, 0, OpenStore},
        {nodes_.name_plate, 0, [this] { EnterName(); }},
        {nodes_.gift_button, 0,
         [this] {
             if (!UserInfo::SharedUserInfo()->IsOnlineRewardComing()) return;
             // The countdown is refreshed from the callback, once the economy manager reports
             // back, and not right after the request.
             RuntimeInfo::SharedEconomyManager()->GetOnlineReward(
                 Bind(this, &PlayerInfoView::RefreshOnlineReward));
         }},
    };
    for (const auto& [widget, block_time, action] : buttons)
        AddTouchListenerNormal(widget, action, true, kNoSound, block_time);
    AddTouchListener(
        nodes_.back, [this] { HandleBtnBackLogic(); }, true, kSoundButton);

    detail_->BindTouches();
    training_->BindTouches();
    achievements_->BindTouches();
    day_work_->BindTouches();
    // The icon stays dead while the tutorial limit for training holds. SetLocked leaves the icon
    // alone, so UnlockUI doesn't lift this limit by accident.
    SetEnabled(nodes_.icon, !RuntimeInfo::SharedRuntimeInfo()->IsTutorLimit(kTutorTraining));
}

// The next RefreshData sets the countdown going again through RefreshOnlineReward.
void PlayerInfoView::Close() {
    right_buttons_->StopCountdown();
}

void PlayerInfoView::RefreshPlayInfo() {
    const PlayerInfo* player = UserInfo::SharedUserInfo()->GetPlayerInfo();
    detail_->crowns().ShowOn(nodes_.crown, player->cur_player_crown_type());
    // The icon's mark has no condition of its own here: one set through SetPlayerIconMark lasts
    // until the next refresh. The two marks below are worked out afresh each time.
    SetPlayerIconMark(false);
    SetAchievementMark(AchievementPanel::IsRewardWaiting());
    SetDayworkMark(DayWorkPanel::IsRewardWaiting());
    SetText(GetChild<Text>(nodes_.name_plate, "Text_name"), player->player_name());
}

// The new amount is written before the gain is played, so the figure is right with or without the
// animation. A caller that waits for done must pass animated as true.
void PlayerInfoView::RefreshCoins(bool animated, Callback done) {
    coins_->Show(RuntimeInfo::SharedEconomyManager()->ShownWallet().coin);
    if (animated) coins_->PlayGain(std::move(done));
}

void PlayerInfoView::RefreshStamps(bool animated, Callback done) {
    // The wallet keeps the stamps under the name gem.
    stamps_->Show(RuntimeInfo::SharedEconomyManager()->ShownWallet().gem);
    if (animated) stamps_->PlayGain(std::move(done));
}

// Works in two ways at once: the flag stops the buttons that a block time may enable again, and
// SetEnabled stops the touches directly. The icon still opens the player's card during a lock, so
// the way to the training inside that card is shut here as well.
void PlayerInfoView::SetLocked(bool locked) {
    is_locked_ = locked;
    for (Widget* button : {nodes_.achievement_button, nodes_.work_button, nodes_.gift_button, nodes_.back,
                           nodes_.coins, nodes_.stamps, nodes_.purchase})
        SetEnabled(button, !locked);
    detail_->school().set_touchable(!locked);
}

bool PlayerInfoView::IsBoardShown() const {
    return is_show_day_work() || is_show_achievement() || is_show_player_detail() || is_show_training() ||
           is_show_complexion();
}

// The frame menu lies above the display, so that its settings cover the counters. While a panel shows, the
// two change places: else the menu's buttons would stand in the middle of the board.
void PlayerInfoView::LieOnTop() {
    ViewManager* views = ViewManager::SharedLayoutManager();
    // IsBoardShown leaves the name panel out, so it is asked for separately.
    if (IsBoardShown() || IsShown(nodes_.name)) {
        views->SwapZOrder(id(), kViewFrameMenu);
        // The Exit methods don't call LieOnTop, so it calls itself again through the frame chain
        // until it finds no panel shown.
        on_top_.Next(editor_root(), [this] { LieOnTop(); });
    } else {
        // The swap has changed the order of both views, so both are put back.
        views->ResetZOrder(id());
        views->ResetZOrder(kViewFrameMenu);
    }
}

bool PlayerInfoView::QuitUI() {
    // Read before the exits, which may hide the panels and would turn the answer into false.
    const bool was_open = IsBoardShown();
    ExitPlayerDetail(nullptr);
    ExitTraining();
    ExitAchievement();
    ExitDayWork();
    ExitComplexion(nullptr);
    return was_open;
}

// The achievement, work and gift buttons and the back button come with ShowSystemUI, so they
// aren't in this list.
void PlayerInfoView::ShowUI() {
    for (Widget* widget : {nodes_.icon, nodes_.coins, nodes_.stamps, nodes_.purchase})
        SetShown(widget, true);
    ShowSystemUI();
}

void PlayerInfoView::HideUI() {
    for (Widget* widget : {nodes_.icon, nodes_.coins, nodes_.stamps, nodes_.purchase})
        SetShown(widget, false);
    HideSystemUI();
    // An open panel would otherwise stay on a display that is gone. ShowUI doesn't open it again.
    QuitUI();
}

void PlayerInfoView::ShowSystemUI() {
    right_buttons_->Show();
    show_img_player_back();
}

void PlayerInfoView::HideSystemUI() {
    right_buttons_->Hide();
    hide_img_player_back();
}

void PlayerInfoView::RefreshOnlineReward() {
    right_buttons_->RefreshCountdown();
}

void PlayerInfoView::SetPlayerIconMark(bool marked) {
    SetMark(nodes_.icon, marked);
}

void PlayerInfoView::SetAchievementMark(bool marked) {
    SetMark(nodes_.achievement_button, marked);
}

void PlayerInfoView::SetDayworkMark(bool marked) {
    SetMark(nodes_.work_button, marked);
}

void PlayerInfoView::SetOnlineRewardMark(bool marked) {
    SetMark(nodes_.gift_button, marked);
}

void PlayerInfoView::HandleBtnBackLogic() {
    TakeBackStep();
}

void PlayerInfoView::EnterRightBtns(Callback done) {
    right_buttons_->SlideIn(std::move(done));
}

void PlayerInfoView::ExitRightBtns(Callback done) {
    right_buttons_->SlideOut(std::move(done));
}

void PlayerInfoView::EnterPlayerDetail() {
    detail_->Enter();
    // Comes after Enter, because LieOnTop looks at what is shown. Called first with no other panel
    // open, it would restore the usual order and not look again. The same goes for the other Enter
    // methods below.
    LieOnTop();
}

void PlayerInfoView::ExitPlayerDetail(Callback done) {
    detail_->Exit(std::move(done));
}

void PlayerInfoView::RefreshPlayerDetail() {
    detail_->Refresh();
}

// Function in the outer name stands for the bonus tab, and Display in the next method for the
// crowns tab.
void PlayerInfoView::SelectPlayerDetailFunction() {
    detail_->Select(detail_->bonus_tab());
}

void PlayerInfoView::SelectPlayerDetailDisplay() {
    detail_->Select(detail_->crowns_tab());
}

void PlayerInfoView::EnterComplexion(Callback chosen) {
    complexion_->Enter(std::move(chosen));
    LieOnTop();
}

// Closing goes straight to the panel; the order of the views is put right later by the running
// LieOnTop.
void PlayerInfoView::ExitComplexion(Callback done) {
    complexion_->Exit(std::move(done));
}

void PlayerInfoView::SelectPlayerComplexion(EPlayerComplexionType tone) {
    complexion_->Select(tone);
}

void PlayerInfoView::RefreshPlayerComplexion() {
    complexion_->Refresh();
}

void PlayerInfoView::EnterName(Callback renamed, Callback cancelled) {
    name_->Enter(std::move(renamed), std::move(cancelled));
    // When the panel refuses to open, this finds nothing shown and just resets the order.
    LieOnTop();
}

void PlayerInfoView::ExitName(Callback done) {
    name_->Exit(std::move(done));
}

bool PlayerInfoView::CheckFieldPlayerName() const {
    return name_->IsTypedNameValid();
}

void PlayerInfoView::EnterTraining() {
    training_->Enter();
    LieOnTop();
}

void PlayerInfoView::ExitTraining() {
    training_->Exit();
}

void PlayerInfoView::RefreshCourses() {
    training_->Refresh();
}

void PlayerInfoView::EnterAchievement() {
    achievements_->Enter();
    LieOnTop();
}

void PlayerInfoView::ExitAchievement() {
    achievements_->Exit();
}

void PlayerInfoView::RefreshAchievement() {
    achievements_->Refresh();
}

void PlayerInfoView::EnterDayWork() {
    day_work_->Enter();
    LieOnTop();
}

void PlayerInfoView::ExitDayWork() {
    day_work_->Exit();
}

void PlayerInfoView::RefreshDayWork() {
    day_work_->Refresh();
}

void PlayerInfoView::LockDayWorkRewardBtns() {
    day_work_->LockBoxes();
}

void PlayerInfoView::UnockDayWorkRewardBtns() {
    day_work_->UnlockBoxes();
}

bool PlayerInfoView::IsDayWorkBoxOpening() const {
    return day_work_->IsBoxOpening();
}

// The reference points into right_buttons_, so it can be taken only after InitView and is good for
// as long as this view lives. The three getters below follow the same rule with their own parts.
GameObject& PlayerInfoView::img_player_achievement() {
    return right_buttons_->achievement();
}

GameObject& PlayerInfoView::img_player_work() {
    return right_buttons_->work();
}

GameObject& PlayerInfoView::ani_player_detail_training() {
    return detail_->school();
}

// Gives the board of the training, whereas training() in the header gives its panel.
GameObject& PlayerInfoView::node_training() {
    return training_->board();
}
