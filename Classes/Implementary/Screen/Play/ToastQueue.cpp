/*
 * Shows messages one after another on a single card. Enter queues a message and shows it at once
 * if the card is hidden, or else sets a timer for the one that is there. Exit slides the card out,
 * hides it and calls ShowNext, which keeps the chain going until the queue is empty.
 */
#include "Implementary/Screen/Play/ToastQueue.h"

#include "engine/action/Actions.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/GameAudioManager.h"

using namespace engine;

namespace {

constexpr EAudioId kSoundToast = 16;
constexpr float kTimeBeforeNext = 3.0f, kExitTime = 0.4f;
constexpr Vec2 kAbove{0, 400}, kNothing{0, 0}, kWhole{1, 1};

}  // namespace

void ToastQueue::Reset() {
    waiting_.clear();
    card_.StopAll();
    card_.SetVisible(false);
}

// With one message showing and none before it in the queue, the new one has its turn after three
// seconds and the slide out.
void ToastQueue::Enter(Callback prepare, Callback arrived) {
    waiting_.push_back({std::move(prepare), std::move(arrived)});
    if (IsShown(card()))
        ExitAfter(kTimeBeforeNext);
    else
        ShowNext();
}

void ToastQueue::ShowNext() {
    if (waiting_.empty() || IsShown(card())) return;
    const Toast toast = std::move(waiting_.front());
    waiting_.pop_front();
    if (toast.prepare) toast.prepare();
    const Vec2 home = card_.initial_pos();
    Common::SharedActionCollection()->MenuIn(card(), kNothing, home + kAbove, kWhole, home,
                                             toast.arrived ? Call(toast.arrived) : nullptr, 0);
    Common::SharedAudio()->PlayEffect(kSoundToast);
    // Covers those who queued up before this message came on; later ones set the timer in Enter.
    if (!waiting_.empty()) ExitAfter(kTimeBeforeNext);
}

void ToastQueue::Exit(Callback gone) {
    // The card must be hidden before ShowNext, which does nothing while it shows. A message added
    // by gone goes behind those already waiting.
    const auto hidden = [this, gone = std::move(gone)] {
        card_.SetVisible(false);
        if (gone) gone();
        ShowNext();
    };
    // With no card to slide out, the callback still runs, at once, and the queue moves on.
    if (!IsShown(card())) return hidden();
    const Vec2 home = card_.initial_pos();
    Common::SharedActionCollection()->MenuOut(card(), kWhole, home, kNothing, home + kAbove, Call(hidden), 0,
                                              true, kExitTime);
}

// An action of the card, which its next slide stops: no timer outlives its own message.
void ToastQueue::ExitAfter(float seconds) {
    Common::SharedActionCollection()->DelayTimeFunc(card(), seconds, Call([this] { Exit({}); }));
}
