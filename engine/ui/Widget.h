#pragma once
#include <functional>

#include "engine/scene/Events.h"
#include "engine/scene/Node.h"

namespace engine {

class Sprite;

// A node that has a size, takes touches and can be disabled. It takes a touch when it is visible, enabled,
// has the touch flag, no disabled widget stands above it, and the point lies in its box and in every clipping
// panel above.
class Widget : public Node, public TouchTaker {
public:
    using TouchHandler = std::function<void(Widget&, TouchPhase)>;

    Widget();

    // One listener; setting it replaces the old one and turns the touch flag on.
    void SetTouchListener(TouchHandler handler);
    bool has_touch_listener() const { return static_cast<bool>(touch_handler_); }
    void SetTouchEnabled(bool enabled) { touch_enabled_ = enabled; }
    bool touch_enabled() const { return touch_enabled_; }
    Vec2 touch_start() const { return touch_start_; }  // world space
    Vec2 touch_point() const { return touch_point_; }

    virtual void SetEnabled(bool enabled);  // never changes the children's own flags
    bool enabled() const { return enabled_; }
    bool enabled_in_tree() const;
    void SetHighlighted(bool highlighted);
    bool highlighted() const { return highlighted_; }

    bool HitTest(Vec2 world) const;
    bool ClippingParentsContain(Vec2 world) const;
    void SetPropagatesTouches(bool propagates) { propagates_touches_ = propagates; }
    bool propagates_touches() const { return propagates_touches_; }
    void PropagateTouch(TouchPhase phase, const Touch& touch);  // to the scroller above

    void SetFlip(bool x, bool y);
    bool flip_x() const { return flip_x_; }
    bool flip_y() const { return flip_y_; }

    // The one child sprite that holds frame, texture and material; null when the kind has none or shows none.
    virtual Sprite* picture() const { return nullptr; }

    // A deep copy of the widgets below it: no armature, particle or plain node, no listeners. Null on
    // failure.
    Widget* Clone() const;

    bool TouchBegan(const Touch& touch) override;
    void TouchMoved(const Touch& touch) override;
    void TouchEnded(const Touch& touch) override;
    void TouchCancelled(const Touch& touch) override;

protected:
    virtual Widget* NewOfKind() const = 0;
    virtual void CopyFrom(const Widget& other);
    virtual void OnLookChanged() {}  // enabled, highlighted or flipped
    void SendTouch(TouchPhase phase);

private:
    TouchHandler touch_handler_;
    Vec2 touch_start_, touch_point_;
    bool touch_enabled_ = false, enabled_ = true, highlighted_ = false;
    bool propagates_touches_ = true, flip_x_ = false, flip_y_ = false;
};

}  // namespace engine
