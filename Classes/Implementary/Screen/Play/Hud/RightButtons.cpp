/*
 * Slides the three buttons in and out at the edge and keeps the gift's countdown running. Each
 * button is a PopUp without a backdrop, so its visible and closing states tell whether it has to
 * come in. IsOffered decides which may appear; Reset, Show and SlideIn go by it. The countdown is
 * a chain in which one refresh arranges the next until the gift is due.
 */
#include "Implementary/Screen/Play/Hud/RightButtons.h"

#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Screen/Play/Hud/HudWidgets.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

using namespace engine;
using namespace hud;

namespace {

constexpr Vec2 kOffScreen{200, 0};

// One that is on its way out turns round.
bool IsAway(const PopUp& button) {
    return !button.visible() || button.is_closing();
}

}  // namespace

RightButtons::RightButtons(const Node* root) {
    const std::pair<PopUp*, const char*> buttons[] = {
        {&work_, "Image_work"}, {&achievement_, "Image_achievement"}, {&gift_, "Image_time_reward"}};
    for (const auto& [button, name] : buttons) {
        button->Init(nullptr, ViewLogic::GetChild<Widget>(root, name));
        button->SlideFrom(kOffScreen);
        button->Mute();
    }
    clock_ = ViewLogic::GetChild<Node>(gift().node(), "Image_time");
    time_left_ = ViewLogic::GetChild<Text>(clock_, "Text_time");
    sparkle_ = ViewLogic::GetChild<Node>(gift().node(), "Particle_effect");
}

bool RightButtons::IsOffered(const PopUp& button) const {
    // The gift needs no tutorial. Of the other two, the address tells day work from achievements.
    return &button == &gift_ || IsTutorPassed(&button == &work_ ? kTutorDayWork : kTutorAchievement);
}

void RightButtons::Reset() {
    const EGameScreenID screen = ScreenManager::SharedSceneManager()->current_scene_id();
    // On other screens the buttons are hidden and none slides in.
    if (screen != kScreenTown && screen != kScreenTessaray) return Hide();
    for (PopUp* button : {&work_, &achievement_, &gift_})
        button->SetVisible(button->visible() &&
                           IsOffered(*button));  // and at rest, wherever the last screen left it
    // A button that was visible and is still offered stays in place; an offered one that was
    // hidden comes in now.
    SlideIn(nullptr);
}

void RightButtons::Show() {
    for (PopUp* button : {&work_, &achievement_, &gift_})
        if (IsOffered(*button) && !button->visible()) button->SetVisible(true);
}

void RightButtons::Hide() {
    for (PopUp* button : {&work_, &achievement_, &gift_})
        button->SetVisible(false);
}

void RightButtons::SlideIn(Callback done) {
    for (PopUp* button : {&work_, &achievement_})
        if (IsOffered(*button) && IsAway(*button)) button->Enter();
    // The callback goes with the gift alone, the one button that is offered in every case. If the
    // gift is already in place, the callback is not called.
    if (IsAway(gift_)) gift_.Enter(std::move(done));
}

void RightButtons::SlideOut(Callback done) {
    work_.Exit();
    achievement_.Exit();
    // The callback waits for the gift only, not for the other two.
    gift_.Exit(std::move(done));
}

void RightButtons::RefreshCountdown() {
    const UserInfo* user = UserInfo::SharedUserInfo();
    const bool is_due = user->IsOnlineRewardComing();
    SetShown(clock_, !is_due);
    SetShown(sparkle_, is_due);
    SetMark(gift().node(), is_due);
    // Once the gift is due no further step is arranged, so the countdown has to be started again
    // by another call for the next gift.
    if (is_due) return;
    SetText(time_left_, user->GetOnlineRewardComingTime());
    // The next step is hung on the clock and calls this method again, which reads the remaining
    // time anew rather than counting down a value of its own.
    countdown_.Next(clock_, [this] { RefreshCountdown(); });
}
