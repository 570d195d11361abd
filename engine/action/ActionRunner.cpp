/*
 * Keeps a track of running actions for each node and advances them once per pass. Actions may run,
 * stop or destroy things while they are being stepped, so nothing is erased during a pass: stopped
 * and ended entries are only set to null, and Sweep removes them afterwards. The list of tracks
 * gives the order of stepping, the map finds a node's track, and both have to change together.
 */
#include "engine/action/ActionRunner.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/scene/Node.h"
#include "engine/scene/Stage.h"

namespace engine {

ActionRunner& ActionRunner::Get() {
    // Never destroyed, so it can still be used while other static objects are torn down at exit.
    static auto& runner = *new ActionRunner;
    return runner;
}

void ActionRunner::Run(Node* node, Action* action) {
    Track*& track = by_node_[node];
    if (!track) {
        // Held by pointer, so the map and a StepTrack under way keep a valid track when the list
        // grows.
        tracks_.push_back(std::make_unique<Track>(Track{node, {}}));
        track = tracks_.back().get();
    }
    track->entries.push_back({action, Stage::Get().frame()});
}

ActionRunner::Track* ActionRunner::Find(const Node* node) const {
    const auto found = by_node_.find(node);
    return found == by_node_.end() ? nullptr : found->second;
}

template <class Condition>
void ActionRunner::StopWhere(const Node* node, Condition condition) {
    Track* track = Find(node);
    if (!track) return;
    // Let go last: what a dropped call holds may run and stop actions in its turn.
    std::vector<Retained<Action>> dropped;
    for (Entry& entry : track->entries) {
        if (!entry.action || !condition(*entry.action)) continue;
        // Cancelled before it is let go: a group that is just running one of its members learns
        // from this that it must not go on.
        entry.action->Cancel();
        dropped.push_back(std::move(entry.action));
        has_ended_ = true;
    }
}

void ActionRunner::Stop(Node* node, Action* action) {
    StopWhere(node, [action](const Action& other) { return &other == action; });
}

void ActionRunner::StopAll(Node* node) {
    StopWhere(node, [](const Action&) { return true; });
}

void ActionRunner::StopByTag(Node* node, int32_t tag) {
    StopWhere(node, [tag](const Action& action) { return action.tag() == tag; });
}

Action* ActionRunner::FindByTag(const Node* node, int32_t tag) const {
    if (const Track* track = Find(node))
        for (const Entry& entry : track->entries)
            if (entry.action && entry.action->tag() == tag) return entry.action;
    return nullptr;
}

size_t ActionRunner::Count(const Node* node) const {
    const Track* track = Find(node);
    if (!track) return 0;
    return std::count_if(track->entries.begin(), track->entries.end(),
                         [](const Entry& entry) { return entry.action.get() != nullptr; });
}

void ActionRunner::Forget(const Node* node) {
    Track* track = Find(node);
    if (!track) return;
    StopWhere(node, [](const Action&) { return true; });
    // The track itself stays until the sweep, as a pass may be inside it. Leaving the map at once
    // gives a later node at the same address a track of its own.
    track->node = nullptr;
    by_node_.erase(node);
    has_ended_ = true;
}

void ActionRunner::Step(float delta) {
    // What is run meanwhile stands behind and waits for the next pass.
    for (size_t i = 0, count = tracks_.size(); i < count; ++i)
        StepTrack(*tracks_[i], delta);
    if (has_ended_) Sweep();
}

void ActionRunner::StepTrack(Track& track, float delta) {
    // Holds the node, and below the action, through calls that may drop their last other
    // reference.
    const Retained<Node> node = track.node;
    const uint64_t frame = Stage::Get().frame();
    // Size and stage are asked anew each time, and entries reached by index, because an action can
    // add entries, which may move the vector, or take the node off the stage.
    for (size_t i = 0; i < track.entries.size() && node && node->on_stage(); ++i) {
        const Retained<Action> action = track.entries[i].action;
        if (!action || track.entries[i].frame >= frame) continue;
        const bool first = !std::exchange(track.entries[i].started, true);
        if (first) action->Begin(node);
        // The first step passes 0 whatever the frame took, so an action of 1 second still has its
        // full second ahead.
        if (action->Advance(first ? 0 : delta) < 0) continue;
        track.entries[i].action = nullptr;
        has_ended_ = true;
    }
}

void ActionRunner::Sweep() {
    has_ended_ = false;
    for (const auto& track : tracks_)
        std::erase_if(track->entries, [](const Entry& entry) { return !entry.action; });
    std::erase_if(tracks_, [this](const auto& track) {
        if (!track->entries.empty()) return false;
        // A forgotten track has already left the map and no longer knows its key.
        if (track->node) by_node_.erase(track->node);
        return true;
    });
}

void ActionRunner::Clear() {
    // Emptied into a local first: whatever the dropped actions set off when they are released, at
    // the end of this function, finds both containers already empty.
    const auto dropped = std::move(tracks_);
    tracks_.clear();
    by_node_.clear();
}

}  // namespace engine
