/*
 * Lets the player wind up a toy by circling a finger on a separate widget, then runs it out of its
 * place and back. A touch on the toy triggers it, brings it to the winding place and sets the
 * steps to zero. From then on the widget's listener feeds OnWindUp, which counts quarter turns
 * until CheckOnHit calls for the hit. OnHitMoment plays the run, and ReturnHome ends it with the
 * release.
 */
#include "Implementary/GameObject/Goods/WindUpMouse.h"

#include <cmath>

#include "engine/action/Actions.h"
#include "engine/base/Check.h"
#include "engine/ui/Widget.h"
#include "Implementary/Screen/ViewManager.h"

using engine::TouchPhase;
using engine::Vec2;

namespace {

// The count must exceed this, so it takes 8 quarter steps, which are two full circles.
constexpr int kStepsWound = 7;
constexpr Vec2 kWindUpPlace{420, 320};
constexpr Vec2 kRunsTo{-600, 0}, kComesFrom{300, 0};

bool IsMenuThere() {
    return GAME_CHECK(ViewManager::SharedLayoutManager()->GetLayout(kViewMenu));
}

}  // namespace

void WindUpMouse::AddMouseTouchListener(engine::Widget* widget) {
    wind_up_widget_ = widget;
    if (!widget) return;
    widget->SetEnabled(true);
    // The widget keeps the listener, so the toy is held weakly and may go away first.
    widget->SetTouchListener([self = engine::Weak<WindUpMouse>(this)](engine::Widget&, TouchPhase phase) {
        if (self && IsMenuThere()) self->OnWindUp(phase);
    });
}

void WindUpMouse::OnWindUp(TouchPhase phase) {
    if (phase == TouchPhase::kEnded || phase == TouchPhase::kCancelled) {
        // Only the quarter is forgotten: the steps stay, and a finger put down again goes on
        // winding.
        cur_quad_ = kNoQuad;
        return;
    }
    if (!IsOnTrigger() || !wind_up_widget_) return;
    const Vec2 point =
        phase == TouchPhase::kBegan ? wind_up_widget_->touch_start() : wind_up_widget_->touch_point();
    if (phase == TouchPhase::kBegan || cur_quad_ == kNoQuad) {
        last_point_ = point;
        GetQuad(cur_quad_, point);
    }
    if (phase == TouchPhase::kBegan) return;
    // Asked before the new point is counted, so the hit comes with the touch event that follows
    // the eighth step.
    if (CheckOnHit()) {
        OnHit();
        wind_up_widget_->SetEnabled(false);
    } else {
        CheckQuad(point);
    }
}

void WindUpMouse::GetQuad(EInputQuad& quad, Vec2 world) const {
    if (!wind_up_widget_ || !wind_up_widget_->parent()) return;
    const Vec2 from_center = wind_up_widget_->parent()->ToLocal(world) - wind_up_widget_->position();
    const engine::Size size = wind_up_widget_->content_size();
    // A point exactly on an axis belongs to no quarter. With a width of 200, x counts between -100
    // and 100, except at 0.
    const auto inside = [](float way, float length) { return way != 0 && std::abs(way) < length / 2; };
    if (!inside(from_center.x, size.width) || !inside(from_center.y, size.height)) return;
    if (from_center.x > 0) {
        quad = from_center.y > 0 ? kUpperRight : kLowerRight;
    } else {
        quad = from_center.y > 0 ? kUpperLeft : kLowerLeft;
    }
}

bool WindUpMouse::CheckQuad(Vec2 world) {
    EInputQuad quad = kNoQuad;
    GetQuad(quad, world);
    // The quarters run from 1 to 4, so 1 is followed by 2, and 4 by 4 % 4 + 1 = 1. A step back or
    // across leaves cur_quad_ alone, and the finger must still reach the quarter that was due.
    if (cur_quad_ == kNoQuad || quad != cur_quad_ % kUpperLeft + 1) return false;
    ++wind_steps_;
    cur_quad_ = quad;
    last_point_ = world;
    return true;
}

bool WindUpMouse::CheckOnHit() const {
    return wind_steps_ > kStepsWound;
}

bool WindUpMouse::OnTouchMoment() {
    if (!GameGood::OnTouchMoment()) return false;
    OnTrigger();
    GoPosForWorld(kWindUpPlace);
    wind_steps_ = 0;
    return true;
}

bool WindUpMouse::OnHitMoment() {
    if (!GameGood::OnHitMoment()) return false;
    StopAll();
    if (!node()) return true;
    // The run is relative to this place: from x = 100 it goes to -500, jumps to 400 and comes back
    // to 100.
    const Vec2 start = node()->position();
    RunAction(engine::Sequence({
        engine::Eased(engine::MoveTo(2, start + kRunsTo), engine::Ease::kSineIn),
        engine::Place(start + kComesFrom),
        engine::Eased(engine::MoveTo(1, start), engine::Ease::kSineOut),
        engine::Delay(0.5f),
        engine::Call(this, &WindUpMouse::ReturnHome),
    }));
    return true;
}

void WindUpMouse::ReturnHome() {
    GoInitialPos();
    OnRelease();
}

bool WindUpMouse::UserTouchBegin(int touch_id, Vec2 location) {
    if (CheckGoodLock() || !IsMenuThere()) return false;
    // A touch during the run is ignored, or it would start the winding anew.
    if (!IsOnHit()) GameGood::UserTouchBegin(touch_id, location);
    return false;
}
