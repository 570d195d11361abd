/*
 * Runs the sheet behind both course panels: Init finds its widgets, Bind gives the two buttons
 * their steps, and Enter and Exit show and hide it. The layout has two states, and the offer of a
 * native ad decides between them: head and buttons at their own places with a picture, or moved
 * around the ad. Enter starts from the first state and tries for an ad only after the buttons have
 * popped up.
 */
#include "Implementary/Screen/Play/Course/CourseDialog.h"

#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "Implementary/Screen/Shared/AdPanel.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"

using namespace engine;

namespace {

constexpr float kExitTime = 0.4f;

}  // namespace

void CourseDialog::Init(Widget* sheet, const char* head, const char* go_on_button) {
    sheet_ = sheet;
    panel_ad_ = ViewLogic::GetChild<Panel>(sheet, "Panel_ad");
    no_ad_picture_ = OptionalChild(sheet, "Node_no_ad");
    head_.InitObj(ViewLogic::GetChild<Node>(sheet, head), true);
    btn_go_on_.InitObj(ViewLogic::GetChild<Button>(sheet, go_on_button), true);
    btn_exit_.InitObj(ViewLogic::GetChild<Button>(sheet, "Button_exit"), true);
    SetShown(panel_ad_, false);
}

void CourseDialog::Bind(ViewLogic& view, Callback go_on, Callback leave) {
    const auto bind = [&](Widget* button, Callback step) {
        const auto choose = [this, step = std::move(step)] {
            if (!is_choosable_) return;  // a finger that lay here when the other button was chosen
            // Locked before the step runs, so that a second tap cannot start another step; the
            // next Enter unlocks.
            SetChoosable(false);
            step();
        };
        view.AddTouchListenerNormal(button, choose, false, kSoundButton, 0);
    };
    bind(go_on_button(), std::move(go_on));
    bind(exit_button(), std::move(leave));
}

void CourseDialog::Enter(Callback ready) {
    SetShown(sheet_, true);
    RefreshLayoutForNative();
    SetChoosable(false);
    Common::SharedPlatform()->ShowPopADBegin(false, {});
    const auto appeared = [this, ready = std::move(ready)] {
        SetChoosable(true);
        if (ready) ready();
        HandleNativeAd();
        Common::SharedPlatform()->ShowPopADEnd(false);
    };
    ActionCollection* actions = Common::SharedActionCollection();
    actions->NodeCuteAppear(go_on_button(), {}, 0, true, false);
    // Both buttons start together, but only this one carries the callback, so ready runs once.
    actions->NodeCuteAppear(exit_button(), appeared, 0, true, false);
}

void CourseDialog::Exit(Ref* owner, Callback gone) {
    DropAd();
    SetChoosable(false);
    PlaySound(kSoundPanelClose);
    // The sheet is hidden before gone runs. CoursePause::Resume depends on that order, as it
    // refuses while the sheet shows.
    RunLater(owner, kExitTime, [this, gone = std::move(gone)] {
        SetShown(sheet_, false);
        if (gone) gone();
    });
}

// The ad goes together with the layout made for it. The panels also call this themselves when they
// leave the course, because that way does not pass through Exit.
void CourseDialog::DropAd() {
    Common::SharedPlatform()->HideNativeAd();
    RefreshLayoutForNative();
}

void CourseDialog::HandleNativeAd() {
    OfferNativeAdOn(panel_ad_) ? RefreshLayoutForAd() : RefreshLayoutForNative();
}

void CourseDialog::RefreshLayoutForAd() {
    SetShown(no_ad_picture_, false);
    PlaceAboveAd(head(), panel_ad_);
    PlaceBelowAd(go_on_button(), panel_ad_);
    PlaceBelowAd(exit_button(), panel_ad_);
}

void CourseDialog::RefreshLayoutForNative() {
    SetShown(no_ad_picture_, true);
    for (GameObject* item : {&head_, &btn_go_on_, &btn_exit_})
        item->GoInitialPos();
}

void CourseDialog::SetChoosable(bool choosable) {
    is_choosable_ = choosable;
    SetEnabled(go_on_button(), choosable);
    SetEnabled(exit_button(), choosable);
}
