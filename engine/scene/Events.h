#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"
#include "engine/base/Retained.h"
#include "engine/base/Weak.h"

namespace engine {

class Node;
class Scene;

enum class TouchPhase { kBegan = 0, kMoved = 1, kEnded = 2, kCancelled = 3 };

struct Touch {
    int id = 0;                      // 0 is the first finger
    Vec2 location, start;            // world space
    Vec2 view_location, view_start;  // points from the top left, y down
};

// Takes touches at one node. A claimed touch that the listener swallows goes no further.
class TouchListener : public Ref {
public:
    static TouchListener* Create() { return MakeAutoreleased<TouchListener>(); }

    std::function<bool(const Touch&)> on_began;  // answers whether it claims the touch
    std::function<void(const Touch&)> on_moved, on_ended, on_cancelled;
    bool swallows = false;

    Node* node() const { return node_; }  // the node it serves; readable in each phase

private:
    friend class Events;
    Weak<Node> node_;
};

class KeyListener : public Ref {
public:
    static KeyListener* Create() { return MakeAutoreleased<KeyListener>(); }

    std::function<void(int key)> on_pressed, on_released;

private:
    friend class Events;
    Weak<Node> node_;
};

inline constexpr int kKeyBack =
    6;  // the phone's back key, Escape on a desktop; other keys have their SDL code

struct Acceleration {
    double x = 0, y = 0, z = 0;  // g
    double time = 0;
};

class AccelerationListener : public Ref {
public:
    static AccelerationListener* Create() { return MakeAutoreleased<AccelerationListener>(); }

    std::function<void(const Acceleration&)> on_sample;

private:
    friend class Events;
    Weak<Node> node_;  // none: always served
};

// Brings input to listeners and widgets: the topmost drawn first, children before their parent. Nodes off the
// stage or invisible are not asked; opacity never matters.
class Events {
public:
    static Events& Get();

    // Tied to the node: its end unregisters, leaving the stage only rests.
    void Add(TouchListener* listener, Node* node);
    void Add(KeyListener* listener, Node* node);
    void Add(AccelerationListener* listener, Node* node);
    void Remove(Ref* listener);
    void RemoveAll(Node* node);
    bool HasTouchListener(const Node* node) const;

    void SetAccelerometerEnabled(bool enabled) { accelerometer_ = enabled; }
    bool accelerometer_enabled() const { return accelerometer_; }

    // Called by the stage for real and injected input alike.
    void Dispatch(TouchPhase phase, int id, Vec2 world, Scene* scene);
    void DispatchKey(int key, bool pressed);
    void Dispatch(const Acceleration& sample);
    void CancelTouches();  // a fade starts, or the system takes the touches

private:
    struct Finger {
        Touch touch;
        Retained<Node> widget;                           // the widget that took it
        std::vector<Retained<TouchListener>> listeners;  // those that claimed it
    };

    std::map<int, Finger> fingers_;
    std::vector<Retained<TouchListener>> touch_listeners_;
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
