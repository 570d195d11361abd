/*
 * Shows the day's turnover in two stages: tips that slide out beside the button, and a menu with a
 * chest for each tier that opens from the reward on them. Both draw their bar with ShowProgress,
 * but the tips also take into account the pay that hasn't been shown yet. A press on a chest runs
 * OpenChest, which plays the opening, asks the economy for the reward, and then refreshes menu and
 * tips. Tiers count from 1 and the chests' array from 0.
 */
#include "Implementary/Screen/Play/Room/Tessaray/Turnover.h"

#include <algorithm>
#include <string>

#include "engine/ui/LoadingBar.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"
#include "Shared/Services/Utils.h"

using namespace engine;

namespace {

constexpr ChestKind kChest{"turnover_box", 204, 205, 206};
constexpr EAudioId kSoundChestReady = 14, kSoundChestOpens = 15;
constexpr EStringId kStringStamps = 221, kStringTitle = 223, kStringEarned = 224;
constexpr int kCensusChest = 221;
constexpr Vec2 kTipsAway{-300, 0};
constexpr float kRockAngle = 4, kRockTime = 0.1f;

// The menu's bar is turned upright, so its head climbs.
void ShowProgress(const Node* parent, int percent, void (Node::*move_head)(float)) {
    auto* bar = ViewLogic::GetChild2<LoadingBar>(parent, "Image_bar_bg", "LoadingBar");
    auto* head = ViewLogic::GetChild2<Node>(parent, "Image_bar_bg", "Particle_effect");
    if (!bar || !head) return;
    bar->SetPercent(static_cast<float>(percent));
    // The head is placed by the percentage read back from the bar, not by the argument, so the two
    // agree: a bar 200 wide at 40 percent puts it at 80. It is hidden at zero.
    head->SetVisible(bar->percent() > 0);
    (head->*move_head)(bar->content_size().width * bar->percent() / 100);
}

// One claimable tier is enough. The unshown pay is passed on to the test of each.
bool IsRewardWaiting(int unshown) {
    for (EDayTurnoverType tier = 1; tier <= kDayTurnoverTiers; ++tier)
        if (Today().IsCanGetTurnoverReward(tier, unshown)) return true;
    return false;
}

}  // namespace

Turnover::Turnover(GameTessaray& room, Node* root)
    : RoomSubject(room),
      button_(Child<Widget>(root, "Image_turnover")),
      glow_(Child<Node>(button_, "Particle_effect")) {
    Widget* clip = Child<Widget>(root, "Panel_turnover_bar");
    Widget* bar = Child<Widget>(clip, "Image_turnover_bar");
    reward_ = Child<Widget>(bar, "Image_reward");
    tips_.Init(clip, bar, {button_});
    tips_.SlideFrom(kTipsAway);
    tips_.Mute();

    Widget* panel = Child<Widget>(root, "Panel_turnover_menu");
    menu_.Init(panel, Child<Widget>(panel, "Image_bg"));
    // The reward must have been found by now, as the menu grows out of it.
    menu_.GrowOutOf(reward_);
    // PlaceOf looks under the menu's dialog, so this has to follow the menu's Init.
    for (EDayTurnoverType tier = 1; tier <= kDayTurnoverTiers; ++tier)
        chests_[tier - 1].Init(Child<Armature>(PlaceOf(tier), "ani_reward"), kChest);
}

void Turnover::Reset() {
    const Node* board = menu_.dialog().node();
    SetText(Child<Text>(board, "Image_title", "Text_title"), kStringTitle);
    SetText(board, "Text_cur_ui", kStringEarned);
    for (EDayTurnoverType tier = 1; tier <= kDayTurnoverTiers; ++tier)
        SetText(PlaceOf(tier), "Text_name", kStringStamps);
    tips_.SetVisible(false);
    menu_.SetVisible(false);
    ShowButtonIfTaught();
}

void Turnover::Bind() {
    OnPress(
        button_, [this] { tips_.visible() ? ExitTips() : EnterTips({}); }, kSoundSwitch, kButtonRest);
    OnPress(
        reward_, [this] { EnterMenu({}); }, kNoSound, kButtonRest);
    OnPress(menu_.panel(), [this] { ExitMenu(); });
    for (EDayTurnoverType tier = 1; tier <= kDayTurnoverTiers; ++tier)
        chests_[tier - 1].BindTouch([this, tier] { OpenChest(tier, {}, {}); });
}

void Turnover::ShowButtonIfTaught() {
    // The step of the turnover tutorial itself already counts, so the button is there for that
    // tutorial to point at.
    SetShown(button_, UserInfo::SharedUserInfo()->user_tutor_step_id() >= kTutorTurnover);
}

void Turnover::EnterTips(Callback done) {
    RefreshTips();
    tips_.Enter(std::move(done));
}

void Turnover::RefreshTips() {
    const int unshown = RuntimeInfo::SharedEconomyManager()->UnshownPay();
    ShowProgress(tips_.dialog().node(), Today().GetDayTurnoverPrecent(unshown), &Node::SetPositionX);
    const bool reward_waits = IsRewardWaiting(unshown);
    SetShown(glow_, reward_waits);
    if (!reward_) return;
    // The old rocking is stopped and the tilt undone first. Otherwise a refresh in mid-swing would
    // leave the reward askew, or start a second rocking on top of the first.
    reward_->StopAllActions();
    reward_->SetRotation(0);
    if (reward_waits) Common::SharedActionCollection()->RockNode(reward_, kRockAngle, true, kRockTime, true);
}

void Turnover::EnterMenu(Callback done) {
    RefreshMenu();
    // Read once and kept for the callback, so that the begin and the end of the ad stay paired
    // even if the tutorial is passed while the menu is opening.
    const bool with_ad = IsTutorPassed(kTutorTurnover);
    if (with_ad) Common::SharedPlatform()->ShowPopADBegin(false, {});
    // The caller's callback comes before the end of the ad, and both wait until the menu has
    // entered.
    menu_.Enter([with_ad, done = std::move(done)] {
        if (done) done();
        if (with_ad) Common::SharedPlatform()->ShowPopADEnd(false);
    });
}

void Turnover::RefreshMenu() {
    const Node* board = menu_.dialog().node();
    SetText(Child<Text>(board, "Text_cur_value"), Utils::toStringFromIntForDigits(Today().day_turnover(), 3));
    ShowProgress(board, Today().GetDayTurnoverPrecent(), &Node::SetPositionY);
    for (EDayTurnoverType tier = 1; tier <= kDayTurnoverTiers; ++tier)
        RefreshChest(tier);
}

void Turnover::RefreshChest(EDayTurnoverType tier) {
    const Node* place = PlaceOf(tier);
    SetText(Child<Text>(place, "Image_turnover", "Text_turnover"), Today().GetDayTurnoverValueStr(tier));
    SetText(Child<Text>(place, "Text_describe"), Today().GetDayTurnoverRewardStr(tier));
    ChestArmature& chest = chests_[tier - 1];
    // A chest already claimed is settled first, then one not yet reached; what is left is ready,
    // and only then is the sound played.
    if (Today().IsGetTurnoverReward(tier)) return chest.ShowOpen();
    if (!Today().IsCanGetTurnoverReward(tier)) return chest.ShowClosed();
    chest.ShowReady();
    PlaySound(kSoundChestReady);
}

void Turnover::OpenChest(EDayTurnoverType tier, Callback opened, Callback paid) {
    // Keeps the index below within the array: tier 0 would give -1.
    if (!GAME_CHECK(tier >= 1 && tier <= kDayTurnoverTiers)) return;
    // Runs when the reward has been paid. Menu and tips are brought up to date before the caller
    // hears of it.
    const Callback refresh = WhileHere([this, paid = std::move(paid)] {
        RefreshMenu();
        RefreshTips();
        if (paid) paid();
    });
    PlaySound(kSoundChestOpens);
    chests_[tier - 1].PlayOpening([tier, opened = std::move(opened), refresh] {
        // The caller is told that the chest is open before the reward is requested, so it can free
        // the screen for what the payment shows.
        if (opened) opened();
        RuntimeInfo::SharedEconomyManager()->ProduceEconomyForTurnoverReward(tier, refresh);
    });
    // Logged when the opening starts, without waiting for the payment; the first tier is logged as
    // 0.
    UserInfo::SharedUserInfo()->CensusEventTimesParms(kCensusChest, tier - 1);
}

bool Turnover::IsChestOpening() const {
    return std::ranges::any_of(chests_, &ChestArmature::is_opening);
}

Node* Turnover::PlaceOf(EDayTurnoverType tier) {
    // The tier is part of the node's name, so tier 1 is found at Image_part1 under the menu's bar.
    return Child<Node>(menu_.dialog().node(), "Image_bar_bg", "Image_part" + std::to_string(tier));
}
