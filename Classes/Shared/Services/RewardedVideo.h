#pragma once
#include <functional>

// The life of one rewarded video. The activity reports only a video that was watched: one that was closed
// early is known by the silence after the return to the game. Of its two callbacks one runs, once.
class RewardedVideo {
public:
    using Callback = std::function<void()>;

    // One that doesn't play fails at the next tick. A video that was still open fails now.
    void Start(bool plays, Callback watched, Callback failed);
    void ReturnToForeground();
    void Tick(float dt);
    void Report();  // it was watched

private:
    enum class State {
        kNone,
        kPlaying,  // for as long as it likes
        kAwaited,  // the game is back; the report may still come
        kGivenUp   // it has failed; a report now is too late
    };

    bool is_open() const { return state_ == State::kPlaying || state_ == State::kAwaited; }

    State state_ = State::kNone;
    float grace_ = 0;  // seconds of play that an awaited report has left
    Callback watched_, failed_;
};
