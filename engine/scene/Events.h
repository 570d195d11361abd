#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <unordered_map>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"
#include "engine/base/Retained.h"

namespace engine {

class Node;
class Scene;

enum class TouchPhase { kBegan = 0, kMoved = 1, kEnded = 2, kCancelled = 3 };

struct Touch {
    int id = 0;                      // 0 is the first finger
    Vec2 location, start;            // world space
    Vec2 view_location, view_start;  // points from the top left, y down
};

// Serves one node while it is registered.
class Listener : public Ref {
public:
    Node* node() const { return node_; }  // readable in each call; null for a place without node

private:
    friend class Events;
    Node* node_ = nullptr;  // its end unregisters
    bool registered_ = false;
};

// Takes touches at one node. A claimed touch that the listener swallows goes no further.
class TouchListener : public Listener {
public:
    static TouchListener* Create() { return MakeAutoreleased<TouchListener>(); }

    std::function<bool(const Touch&)> on_began;  // answers whether it claims the touch
    std::function<void(const Touch&)> on_moved, on_ended, on_cancelled;
    bool swallows = false;
};

class KeyListener : public Listener {
public:
    static KeyListener* Create() { return MakeAutoreleased<KeyListener>(); }

    std::function<void(int key)> on_pressed, on_released;
};

// The phone's back key, Escape on a desktop; other keys have their SDL code.
inline constexpr int kKeyBack = 6;

struct Acceleration {
    double x = 0, y = 0, z = 0;  // g
    double time = 0;
};

class AccelerationListener : public Listener {
public:
    static AccelerationListener* Create() { return MakeAutoreleased<AccelerationListener>(); }

    std::function<void(const Acceleration&)> on_sample;
};

// Brings input to listeners and widgets: the topmost drawn first, children before their parent. Nodes off the
// stage or invisible are not asked; opacity never matters.
class Events {
public:
    static Events& Get();

    // Tied to the node: its end unregisters, leaving the stage only rests.
    void Add(TouchListener* listener, Node* node);
    void Add(KeyListener* listener, Node* node);
    void Add(AccelerationListener* listener, Node* node);  // without a node it is always served
    void Remove(Listener* listener);
    void RemoveAll(Node* node);
    bool HasTouchListener(const Node* node) const;

    void SetAccelerometerEnabled(bool enabled) { accelerometer_ = enabled; }
    bool accelerometer_enabled() const { return accelerometer_; }

    // Called by the stage for real and injected input alike.
    void Dispatch(TouchPhase phase, int id, Vec2 world, Scene* scene);
    void DispatchKey(int key, bool pressed);
    void Dispatch(const Acceleration& sample);
    void CancelTouches();  // a fade starts, or the system takes the touches
    void Clear();          // no listener, no finger, nobody is told

private:
    struct Finger {
        Touch touch;
        Retained<Node> widget;                           // the widget that took it
        std::vector<Retained<TouchListener>> listeners;  // those that claimed it
    };

    void Register(Listener* listener, Node* node);
    static bool IsServed(const Listener& listener);
    void CollectTakers(Node* node, std::vector<Retained<Node>>& topmost_first) const;
    bool Offer(Node* node, Finger& finger);  // true when the touch goes no further
    static void Tell(const Finger& finger, TouchPhase phase);

    std::map<int, Finger> fingers_;
    std::unordered_map<const Node*, std::vector<Retained<TouchListener>>> touch_listeners_;
    std::vector<Retained<KeyListener>> key_listeners_;
    std::vector<Retained<AccelerationListener>> acceleration_listeners_;
    bool accelerometer_ = false;
};

// What the dispatcher asks of nodes that take touches by themselves (the widgets). A node that answers true
// in TouchBegan has taken the touch, which then goes no further, and gets its later phases.
class TouchTaker {
public:
    virtual ~TouchTaker() = default;
    virtual bool TouchBegan(const Touch& touch) = 0;
    virtual void TouchMoved(const Touch& touch) = 0;
    virtual void TouchEnded(const Touch& touch) = 0;
    virtual void TouchCancelled(const Touch& touch) = 0;
};

}  // namespace engine
