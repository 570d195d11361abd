#pragma once
#include <array>
#include <functional>
#include <string>
#include <vector>

#include "engine/base/Weak.h"
#include "engine/graphics/SheetCache.h"
#include "engine/scene/Events.h"
#include "engine/scene/Node.h"
#include "engine/scene/Sprite.h"

namespace engine {

class ScrollView;

// A node that has a size, takes touches and can be disabled. It takes a touch when it is visible, enabled,
// has the touch flag, no disabled widget stands above it, and the point lies in its box and in every clipping
// panel above.
class Widget : public Node, public TouchTaker {
public:
    using TouchHandler = std::function<void(Widget&, TouchPhase)>;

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
    // To the scroller above, from the phase "began" on. Once that takes the finger over, the highlight goes
    // off.
    void PropagateTouch(TouchPhase phase, const Touch& touch);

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

    void OnExit() override;
    void Visit(Renderer& renderer, const DrawState& parent) override;

protected:
    // One of the widget's own pictures: what was asked for, and the sprite that shows it.
    struct Picture {
        std::string name;
        PictureKind kind = PictureKind::kFile;
        std::array<float, 4> slice{};
        Retained<Sprite> sprite;  // made by the first picture, then kept with what the game has put on it

        Sprite* shown() const;  // null while there is no picture
        Size size() const;      // of the picture itself
        void SetSlice(const std::array<float, 4>& insets);
        void Fill(Size box) const;  // the sprite stands in the middle and covers the box
    };

    virtual Widget* NewOfKind() const = 0;
    virtual void CopyFrom(const Widget& other);
    virtual void OnLookChanged() {}  // enabled, highlighted or flipped
    virtual void OnTapped() {}       // the finger went up over the widget; before the listener hears it
    virtual bool drags() const { return false; }  // it keeps the finger for itself

    // "" clears; a missing picture is logged, gives false and leaves the old one.
    bool LoadPicture(Picture& picture, const std::string& name, PictureKind kind);
    void CopyPicture(Picture& picture, const Picture& from);

    // Parts belong to the widget itself: they are drawn first, share its colour and opacity whatever it
    // passes down to its children, are not cloned, and stay when the children are removed.
    void AddPart(Node* part);
    void OnChildrenChanged() override;

    void SendTouch(TouchPhase phase);
    void RememberTouch(const Touch& touch);
    // Ends the widget's touch; true when it was still the widget's own, not a scroller's.
    bool LetGo(TouchPhase phase, const Touch& touch);
    bool follows(const Touch& touch) const { return finger_ == touch.id; }
    bool taken_over() const { return taken_over_; }  // by a scroller above

private:
    void ShowFrame(Picture& picture, Frame* frame);
    bool IsPart(const Node* child) const;

    static constexpr int kNoFinger = -1;

    TouchHandler touch_handler_;
    std::vector<Retained<Node>> parts_;
    Weak<ScrollView> scroller_;  // follows the present touch
    Vec2 touch_start_, touch_point_;
    int finger_ = kNoFinger;
    bool touch_enabled_ = false, enabled_ = true, highlighted_ = false, taken_over_ = false;
    bool propagates_touches_ = true, flip_x_ = false, flip_y_ = false;
};

}  // namespace engine
