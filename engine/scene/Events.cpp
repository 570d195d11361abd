/*
 * Keeps the registered listeners and carries touches, keys and acceleration samples to those whose
 * node is on the stage. A starting touch searches the scene and is offered to the candidates in
 * turn; those that claim it are stored under the finger's id, and later phases go to them without
 * a new search. Callbacks may change the lists and the tree, so dispatching works on copies and
 * asks IsServed before each listener call.
 */
#include "engine/scene/Events.h"

#include <algorithm>
#include <utility>

#include "engine/base/Check.h"
#include "engine/graphics/Display.h"
#include "engine/scene/Node.h"
#include "engine/scene/Scene.h"

namespace engine {
namespace {

// Mirrors y and leaves x: with a design height of 640, world y 100 becomes 540.
Vec2 ToView(Vec2 world) {
    return {world.x, Display::Get().design_resolution().height - world.y};
}

}  // namespace

Events& Events::Get() {
    // Never deleted, so a node that dies while the program exits can still unregister here.
    static auto& events = *new Events;
    return events;
}

void Events::Register(Listener* listener, Node* node) {
    // A listener has one registration at a time, so adding it again moves it. Remove can drop the
    // last other reference, which is why each Add takes its own first.
    Remove(listener);
    listener->node_ = node;
    listener->registered_ = true;
    if (node) node->has_listeners_ = true;
}

void Events::Add(TouchListener* listener, Node* node) {
    if (!GAME_CHECK(listener && node)) return;
    const Retained<TouchListener> keep = listener;
    Register(listener, node);
    touch_listeners_[node].push_back(keep);
}

void Events::Add(KeyListener* listener, Node* node) {
    if (!GAME_CHECK(listener && node)) return;
    const Retained<KeyListener> keep = listener;
    Register(listener, node);
    key_listeners_.push_back(keep);
}

void Events::Add(AccelerationListener* listener, Node* node) {
    if (!GAME_CHECK(listener)) return;
    const Retained<AccelerationListener> keep = listener;
    Register(listener, node);
    acceleration_listeners_.push_back(keep);
}

void Events::Remove(Listener* listener) {
    if (!listener || !listener->registered_) return;
    const Retained<Listener> keep = listener;
    const auto is_it = [listener](const auto& other) { return other.get() == listener; };
    if (const auto found = touch_listeners_.find(listener->node_); found != touch_listeners_.end()) {
        std::erase_if(found->second, is_it);
        // HasTouchListener only tests for the key, so an emptied list has to go with it.
        if (found->second.empty()) touch_listeners_.erase(found);
    }
    std::erase_if(key_listeners_, is_it);
    std::erase_if(acceleration_listeners_, is_it);
    listener->registered_ = false;
    listener->node_ = nullptr;
}

void Events::RemoveAll(Node* node) {
    if (!node || !node->has_listeners_) return;
    node->has_listeners_ = false;
    // Remove changes the lists being walked, so the listeners are gathered first.
    std::vector<Retained<Listener>> dropped;
    const auto collect = [&](const auto& listeners) {
        for (Listener* listener : listeners)
            if (listener->node_ == node) dropped.push_back(listener);
    };
    if (const auto found = touch_listeners_.find(node); found != touch_listeners_.end())
        collect(found->second);
    collect(key_listeners_);
    collect(acceleration_listeners_);
    for (Listener* listener : dropped)
        Remove(listener);
}

bool Events::HasTouchListener(const Node* node) const {
    return touch_listeners_.contains(node);
}

bool Events::IsServed(const Listener& listener) {
    return listener.registered_ && (!listener.node_ || listener.node_->on_stage());
}

void Events::Dispatch(TouchPhase phase, int id, Vec2 world, Scene* scene) {
    if (phase == TouchPhase::kBegan) {
        if (!scene) return;
        Dispatch(TouchPhase::kCancelled, id, world, scene);  // one whose end got lost
        Finger finger;
        finger.touch = {id, world, world, ToView(world), ToView(world)};
        std::vector<Retained<Node>> takers;
        CollectTakers(scene, takers);
        for (Node* node : takers)
            if (node->on_stage() && node->visible_in_tree() && Offer(node, finger)) break;
        // Stored even when nobody claimed it; later phases then reach no one. The start points
        // stay as set here, while the location follows the finger.
        fingers_[id] = std::move(finger);
        return;
    }
    const auto found = fingers_.find(id);
    if (found == fingers_.end()) return;
    found->second.touch.location = world;
    found->second.touch.view_location = ToView(world);
    // The copy keeps the claimers alive through Tell. At an end the entry goes before the
    // callbacks run, so a CancelTouches from one of them can't report this touch a second time.
    const Finger finger = found->second;
    if (phase != TouchPhase::kMoved) fingers_.erase(found);
    Tell(finger, phase);
}

// Walks the children backwards and adds the node after them. With A at z 0 and B at z 1 under a
// root, and C under B, all of them takers, the order is C, B, A, root.
void Events::CollectTakers(Node* node, std::vector<Retained<Node>>& topmost_first) const {
    if (!node->visible()) return;
    const auto& children = node->own_children();
    for (auto child = children.rbegin(); child != children.rend(); ++child)
        CollectTakers(*child, topmost_first);
    if ((node->has_listeners_ && HasTouchListener(node)) || As<TouchTaker>(node))
        topmost_first.push_back(node);
}

bool Events::Offer(Node* node, Finger& finger) {
    if (const auto found = touch_listeners_.find(node); found != touch_listeners_.end()) {
        const std::vector<Retained<TouchListener>> listeners = found->second;
        for (TouchListener* listener : listeners) {
            const auto began = listener->on_began;  // may be replaced while it runs
            // An earlier callback may have unregistered this listener or taken its node off the
            // stage. A claim without swallowing lets the search go on, so one finger can gather
            // several listeners.
            if (!IsServed(*listener) || !began || !began(finger.touch)) continue;
            finger.listeners.push_back(listener);
            if (listener->swallows) return true;
        }
    }
    auto* widget = As<TouchTaker>(node);
    if (!widget || !widget->TouchBegan(finger.touch)) return false;
    finger.widget = node;
    return true;
}

void Events::Tell(const Finger& finger, TouchPhase phase) {
    for (TouchListener* listener : finger.listeners) {
        // A listener off the stage misses this phase but stays in the finger, and hears later ones
        // if its node returns.
        if (!IsServed(*listener)) continue;
        const Retained<Node> node = listener->node_;
        const auto call = phase == TouchPhase::kMoved   ? listener->on_moved
                          : phase == TouchPhase::kEnded ? listener->on_ended
                                                        : listener->on_cancelled;
        if (call) call(finger.touch);
    }
    auto* widget = As<TouchTaker>(finger.widget);
    if (!widget || !finger.widget->on_stage()) return;
    if (phase == TouchPhase::kMoved) widget->TouchMoved(finger.touch);
    if (phase == TouchPhase::kEnded) widget->TouchEnded(finger.touch);
    if (phase == TouchPhase::kCancelled) widget->TouchCancelled(finger.touch);
}

void Events::CancelTouches() {
    // Emptied before anyone is told, so a touch that a callback begins lands in the fresh map and
    // isn't cancelled here.
    const std::map<int, Finger> fingers = std::exchange(fingers_, {});
    for (const auto& [id, finger] : fingers)
        Tell(finger, TouchPhase::kCancelled);
}

void Events::DispatchKey(int key, bool pressed) {
    // Listeners added by a callback wait for the next key; removed ones are still in the copy but
    // fail IsServed.
    const auto present = key_listeners_;
    for (KeyListener* listener : present) {
        if (!IsServed(*listener)) continue;
        const Retained<Node> node = listener->node_;
        const auto call = pressed ? listener->on_pressed : listener->on_released;
        if (call) call(key);
    }
}

void Events::Dispatch(const Acceleration& sample) {
    if (!accelerometer_) return;
    const auto present = acceleration_listeners_;
    for (AccelerationListener* listener : present) {
        if (!IsServed(*listener)) continue;
        const Retained<Node> node = listener->node_;
        const auto call = listener->on_sample;
        if (call) call(sample);
    }
}

void Events::Clear() {
    fingers_.clear();
    accelerometer_ = false;
    std::vector<Retained<Listener>> all(key_listeners_.begin(), key_listeners_.end());
    all.insert(all.end(), acceleration_listeners_.begin(), acceleration_listeners_.end());
    for (const auto& [node, listeners] : touch_listeners_)
        all.insert(all.end(), listeners.begin(), listeners.end());
    for (Listener* listener : all)
        Remove(listener);
}

}  // namespace engine
