/*
 * Follows one rewarded video at a time and settles whether it pays or fails. Start opens it,
 * ReturnToForeground gives the report a short grace, and Tick runs that down to a failure unless
 * Report comes first.
 */
#include "Shared/Services/RewardedVideo.h"

#include <utility>

#include "engine/base/Log.h"
#include "Shared/Services/Activity.h"

namespace {

constexpr float kGrace = 2;

}  // namespace

// Callbacks run last and out of their fields: they may start the next video.

void RewardedVideo::Start(bool plays, Callback watched, Callback failed) {
    state_ = plays ? State::kPlaying : State::kAwaited;
    grace_ = 0;
    watched_ = std::move(watched);
    // Tick and Report empty failed_, so one still set here belongs to a video that was never
    // settled.
    if (const Callback replaced = std::exchange(failed_, std::move(failed))) replaced();
}

void RewardedVideo::ReturnToForeground() {
    if (!is_open()) return;
    state_ = State::kAwaited;
    grace_ = kGrace;
}

void RewardedVideo::Tick(float dt) {
    // The grace shrinks in kAwaited alone. A video that doesn't play starts with 0 left, so even a
    // tick of 0 seconds fails it.
    if (state_ != State::kAwaited || (grace_ -= dt) > 0) return;
    state_ = State::kGivenUp;
    watched_ = nullptr;
    if (const Callback failed = std::exchange(failed_, nullptr)) failed();
}

void RewardedVideo::Report() {
    if (std::exchange(state_, State::kNone) == State::kGivenUp)
        engine::Log::Write(engine::LogLevel::kWarning, "ads",
                           "a video was reported too late: it pays nothing");
    failed_ = nullptr;
    const Callback watched = std::exchange(watched_, nullptr);
    Activity::Log(engine::Format("HandleVideoCompleteFunc Have  = %s", YesNo(watched != nullptr)));
    if (watched) watched();
}
