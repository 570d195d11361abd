/*
 * Plays clips of keyed values on the nodes under a root. Play picks a range of frames and puts
 * Step on the root's timer; Step moves the frame, lets Apply set the nodes and then calls the
 * listeners. RunOn has to come first, as Play fails without a root.
 */
#include "engine/anim/Timeline.h"

#include <algorithm>
#include <cmath>
#include <tuple>
#include <utility>

#include "engine/base/Bind.h"

namespace engine {
namespace {

constexpr char kTimer[] = "timeline";

// An empty path gives the root itself, a missing child null.
Node* Find(Node* root, std::string_view path) {
    while (root && !path.empty()) {
        const size_t slash = std::min(path.find('/'), path.size());
        root = root->ChildByName(path.substr(0, slash));
        path.remove_prefix(std::min(slash + 1, path.size()));
    }
    return root;
}

// Linear between the keys around the frame; one value of it.
float ValueAt(const std::vector<Timeline::Key>& keys, float frame, size_t index) {
    const auto value = [index](const Timeline::Key& key) {
        // An index past the end takes the last value, so a scale key of {2} serves both x and y.
        return key.values.empty() ? 0 : key.values[std::min(index, key.values.size() - 1)];
    };
    // The keys must be sorted by frame and not empty. Between keys 10 and 20 with values 2 and 4,
    // frame 15 has a share of 0.5 and gives 3. The next key is strictly later than the frame, so
    // the two frames differ in the division.
    const auto next =
        std::find_if(keys.begin(), keys.end(), [&](const auto& key) { return key.frame > frame; });
    if (next == keys.begin()) return value(keys.front());
    if (next == keys.end()) return value(keys.back());
    const Timeline::Key& before = *(next - 1);
    const auto from = static_cast<float>(before.frame), to = static_cast<float>(next->frame);
    const float share = (frame - from) / (to - from);
    return value(before) + (value(*next) - value(before)) * share;
}

}  // namespace

void Timeline::RunOn(Node* root) {
    root_ = root;
}

bool Timeline::Play(const std::string& clip, bool loops) {
    const auto found = clips.find(clip);
    if (found == clips.end() || !root_) return false;
    std::tie(first_, last_) = found->second;
    frame_ = static_cast<float>(first_);
    loops_ = loops;
    playing_ = started_ = true;
    root_->Schedule(kTimer, Bind(this, &Timeline::Step));
    return true;
}

void Timeline::Step(float delta) {
    const Retained<Timeline> alive(this);
    if (!playing_) {
        if (root_) root_->Unschedule(kTimer);
        return;
    }
    float from = frame_;
    frame_ = std::min(frame_ + delta * fps, static_cast<float>(last_));
    // In a clip from frame 10, from becomes 9, so an event on 10 passes the test below.
    if (std::exchange(started_, false)) from = static_cast<float>(first_) - 1;  // its own frame counts too
    Apply(frame_);
    // Copies, because a listener may change the timeline's events or callbacks while they are in
    // use.
    const auto due = events;
    const auto send = on_event;
    for (const auto& [frame, name] : due)
        if (playing_ && send && frame > from && frame <= frame_) send(name);
    if (!playing_ || frame_ < static_cast<float>(last_)) return;
    // The state is settled before on_last_frame is called, so a clip that it plays isn't
    // overwritten here.
    playing_ = started_ = loops_;
    frame_ = static_cast<float>(loops_ ? first_ : last_);
    if (const auto last_frame = on_last_frame) last_frame();
}

void Timeline::Apply(float frame) {
    for (const Track& track : tracks) {
        Node* node = Find(root_, track.node);
        if (!node || track.keys.empty()) continue;
        const float x = ValueAt(track.keys, frame, 0), y = ValueAt(track.keys, frame, 1);
        switch (track.kind) {
            case Track::kPosition:
                node->SetPosition({x, y});
                break;
            case Track::kScale:
                node->SetScale(x, y);
                break;
            case Track::kRotation:
                node->SetRotation(x);
                break;
            case Track::kOpacity:
                node->SetOpacity(static_cast<int>(std::lround(x)));
                break;
        }
    }
}

}  // namespace engine
