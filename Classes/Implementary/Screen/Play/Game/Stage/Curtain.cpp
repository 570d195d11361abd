/*
 * Plays a curtain over the role in two halves, closing and opening, with a pause between them.
 * Trigger starts the first half and Part the second; timers set from the lengths of the animations
 * switch the role off and on while it is covered.
 */
#include "Implementary/Screen/Play/Game/Stage/Curtain.h"

#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/SpineTools.h"

using namespace engine;

namespace {

constexpr EAniId kAniClose = 23, kAniOpen = 24;
constexpr EAudioId kSoundCurtainClose = 512, kSoundCurtainOpen = 513;
constexpr float kClosedTime = 0.6f;
// Shares of the two animations after which the role can't be seen, and can again.
constexpr float kHiddenAt = 0.5f, kShownAt = 0.25f;

}  // namespace

void Curtain::Init(Node* holder, Node* role) {
    role_ = role;
    if (holder) InitSpineObj(SpineTools::SharedSpineTools()->AddAnimation(kAniClose, holder, {}, true), true);
}

void Curtain::Trigger(Callback opening) {
    SetVisible(true);
    // If closing and opening take 2 seconds each, the role goes at 1.0, the curtain parts at 2.6
    // and the role is back at 3.1, half a second into the opening.
    RunLater(this, DurationOf(kAniClose) * kHiddenAt, [this] { SetShown(role_, false); });
    PlaySound(kSoundCurtainClose);
    PlayOnce(kAniClose, [this, opening] { RunLater(this, kClosedTime, [this, opening] { Part(opening); }); });
}

void Curtain::Part(const Callback& opening) {
    StopSpine();
    PlaySound(kSoundCurtainOpen);
    PlayOnce(kAniOpen, [this] { SetVisible(false); });
    RunLater(this, DurationOf(kAniOpen) * kShownAt, [this, opening] {
        // The role is shown first, so the callback finds it visible.
        SetShown(role_, true);
        if (opening) opening();
    });
}

// Without its animation the dressing must end all the same.
void Curtain::PlayOnce(EAniId animation, const Callback& played) {
    if (!PlaySpine(
            animation, nullptr, nullptr, [played](int, int) { played(); }, nullptr, false))
        played();
}

float Curtain::DurationOf(EAniId animation) const {
    return SpineTools::SharedSpineTools()->GetAnimationDuration(spine_ani(), animation);
}
