/*
 * Runs other actions in a row, side by side or over and over. Time is passed on exactly: what a
 * finished member leaves of a step goes to the next one or back to the caller, and a value below 0
 * says that the group has not ended. Each group asks after every member's step whether it was
 * cancelled by it.
 */
#include "engine/action/GroupActions.h"

#include <algorithm>
#include <limits>

namespace engine {
namespace {

// A for-ever cycle below this length would take a frame for itself: it runs once a frame.
constexpr float kShortestCycle = 1e-5f;

}  // namespace

float SequenceAction::duration() const {
    float sum = 0;
    for (Action* member : members_)
        sum += member->duration();
    return sum;
}

void SequenceAction::Start(Node* node) {
    current_ = 0;
    begun_ = false;
}

double SequenceAction::Advance(double delta) {
    while (current_ < members_.size()) {
        Action* member = members_[current_];
        // Begun only when its turn comes, so it reads the values that the members before it have
        // left.
        if (!begun_) member->Begin(node_);
        begun_ = true;
        // With members of 0.3 and 0.5 seconds, a step of 0.4 ends the first and takes the second
        // 0.1 in.
        delta = member->Advance(delta);
        if (cancelled() || delta < 0) return -1;
        ++current_;
        begun_ = false;
    }
    return delta;
}

// Passed down to the members, so that nested groups stop as well.
void SequenceAction::Cancel() {
    Action::Cancel();
    for (Action* member : members_)
        member->Cancel();
}

float SpawnAction::duration() const {
    float longest = 0;
    for (Action* member : members_)
        longest = std::max(longest, member->duration());
    return longest;
}

void SpawnAction::Start(Node* node) {
    ended_.assign(members_.size(), false);
    for (Action* member : members_)
        member->Begin(node);
}

double SpawnAction::Advance(double delta) {
    double left = delta;
    bool running = false;
    for (size_t i = 0; i < members_.size(); ++i) {
        if (ended_[i]) continue;
        const double rest = members_[i]->Advance(delta);
        if (cancelled()) return -1;
        ended_[i] = rest >= 0;
        running |= rest < 0;
        // The longest member leaves the least: 0.2 and 0.5 seconds in a step of 0.6 leave 0.4 and
        // 0.1, so 0.1 is given back.
        left = std::min(left, rest);
    }
    return running ? -1 : left;
}

void SpawnAction::Cancel() {
    Action::Cancel();
    for (Action* member : members_)
        member->Cancel();
}

float RepeatAction::duration() const {
    if (times_ == kForever) return std::numeric_limits<float>::infinity();
    // Zero times is settled apart, as 0 times an infinite duration would not be a number.
    return times_ > 0 ? times_ * action_->duration() : 0;
}

void RepeatAction::Start(Node* node) {
    done_ = 0;
    begun_ = false;
}

double RepeatAction::Advance(double delta) {
    while (times_ == kForever || done_ < times_) {
        if (!begun_) action_->Begin(node_);
        begun_ = true;
        delta = action_->Advance(delta);
        if (cancelled() || delta < 0) return -1;
        begun_ = false;
        if (times_ != kForever)
            ++done_;
        else if (action_->duration() < kShortestCycle)
            return -1;
    }
    return delta;
}

void RepeatAction::Cancel() {
    Action::Cancel();
    action_->Cancel();
}

}  // namespace engine
