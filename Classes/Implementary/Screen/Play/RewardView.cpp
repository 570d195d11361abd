/*
 * Shows a reward of coins on a panel that fades in, with one of three animations chosen by the
 * amount. EnterReward stores its callback and hands Shower to the fade; ExitReward hides the panel
 * and only then runs the callbacks.
 */
#include "Implementary/Screen/Play/RewardView.h"

#include <utility>

#include "engine/ui/GlyphText.h"
#include "engine/ui/Panel.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

namespace {

constexpr float kFadeTime = 0.2f;
constexpr EAudioId kSoundCoins = 18;
constexpr int kManyCoins = 200, kMostCoins = 400;
constexpr EAniId kAniFew = 516, kAniMany = 517, kAniMost = 519;

}  // namespace

void RewardView::InitView(engine::Node* root) {
    panel_ = GetChild<engine::Panel>(root, "Panel_bg");
    ani_reward_.InitAniEventObj(GetChild<engine::Armature>(panel_, "ani_reward"), true);
    coin_label_ = GetChild<engine::BitmapText>(panel_, "BitmapFontLabel_coin");
}

void RewardView::RefreshData() {
    // A callback still waiting is dropped here without being run.
    HideReward();
    done_ = nullptr;
}

void RewardView::ShowReward() {
    SetShown(panel_, true);
}

void RewardView::HideReward() {
    // Stops a fade that is still running, so that its shower doesn't start on a hidden panel.
    if (panel_) panel_->StopAllActions();
    SetShown(panel_, false);
}

bool RewardView::IsRewardShow() const {
    return IsShown(panel_);
}

void RewardView::EnterReward(int coins, Callback done) {
    done_ = std::move(done);
    ShowReward();
    // Clears away the last shower before the panel fades in.
    ani_reward_.HideAni();
    SetShown(coin_label_, false);
    Common::SharedActionCollection()->FadeInNode(panel_, true, kFadeTime,
                                                 engine::Call([this, coins] { Shower(coins); }), true);
}

void RewardView::Shower(int coins) {
    // 199 coins play the small shower, 200 to 399 the middle one, 400 and more the largest.
    ani_reward_.PlayFrameEventAni(coins < kManyCoins   ? kAniFew
                                  : coins < kMostCoins ? kAniMany
                                                       : kAniMost,
                                  nullptr);
    PlaySound(kSoundCoins);
}

void RewardView::ExitReward(Callback done) {
    HideReward();
    // done_ is emptied before the call, so a callback that enters a new reward keeps the new
    // done_, and a second exit doesn't run the old one again.
    if (const Callback entered = std::exchange(done_, nullptr)) entered();
    if (done) done();
}
