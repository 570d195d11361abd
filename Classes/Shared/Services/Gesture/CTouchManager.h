#pragma once
#include "engine/base/Weak.h"
#include "engine/scene/Layer.h"
#include "Shared/Services/Gesture/GeometricRecognizer.h"

// Watches touches without taking them from anybody, draws a trail under the finger, and tells its owner what
// each touch was: a click, a double click or a drawn shape.
class CTouchManager : public engine::Layer {
public:
    // Kinds are E_INPUT_KIND; the point is the view's, from the top left.
    using ClickCallback = void (engine::Ref::*)(int kind, engine::Vec2 point);
    using GestureCallback = void (engine::Ref::*)(int kind);

    // Not autoreleased. The target is not kept, and hears nothing once it is gone.
    template <class Owner>
    static engine::Retained<CTouchManager> create(Owner* target, void (Owner::*click)(int, engine::Vec2),
                                                  void (Owner::*gesture)(int)) {
        auto layer = engine::Make<CTouchManager>();
        if (!layer->init(target, static_cast<ClickCallback>(click), static_cast<GestureCallback>(gesture)))
            return nullptr;
        return layer;
    }
    bool init(engine::Ref* target, ClickCallback click, GestureCallback gesture);

    bool onTouchBegan(const engine::Touch& touch);
    void onTouchMoved(const engine::Touch& touch);
    void onTouchEnded(const engine::Touch& touch);
    void onTouchCancelled(const engine::Touch& touch);

private:
    bool OnTouchBegan(const engine::Touch& touch) override { return onTouchBegan(touch); }
    void OnTouchMoved(const engine::Touch& touch) override { onTouchMoved(touch); }
    void OnTouchEnded(const engine::Touch& touch) override { onTouchEnded(touch); }
    void OnTouchCancelled(const engine::Touch& touch) override { onTouchCancelled(touch); }

    void Click(float elapsed);
    void DoubleClick();
    static int32_t MilliSecondNow();  // wraps
    void FingerJudge();
    void FingerRecord(const engine::Touch& touch);
    void EffectFollow(const engine::Touch& touch);
    void DoSomething();  // reports

    engine::Vec2 end_point_;
    int input_kind_ = FingerRecognizer::INPUT_CLICK;
    int32_t touch_begin_ms_ = 0;
    bool is_click_pending_ = false;  // a tap waits for a second one
    FingerRecognizer::GeometricRecognizer recognizer_;
    engine::Node* effect_node_ = nullptr;  // a child
    FingerRecognizer::Path2D finger_points_;
    engine::Weak<engine::Ref> target_;
    ClickCallback click_callback_ = nullptr;
    GestureCallback gesture_callback_ = nullptr;
};
