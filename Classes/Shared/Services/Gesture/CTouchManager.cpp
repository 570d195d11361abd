/*
 * Sorts touches on a layer into clicks, double clicks and finger gestures and reports them to the
 * target. A touch moves a particle trail and collects points, and its duration decides at the end:
 * above 199 ms it is judged by its points, otherwise it waits 0.2 seconds for a second tap. The
 * outcome is left in input_kind_ and end_point_, which must be set before DoSomething passes it
 * on.
 */
#include "Shared/Services/Gesture/CTouchManager.h"

#include "engine/base/Clock.h"
#include "engine/scene/ParticleSystem.h"

using namespace engine;
using namespace FingerRecognizer;

namespace {

constexpr char kTrail[] = "TouchEffect/TouchEffect.plist";
constexpr int kTrailZ = 10;
constexpr int32_t kLongestTap = 199;    // milliseconds
constexpr float kSecondTapWait = 0.2f;  // seconds

}  // namespace

bool CTouchManager::init(Ref* target, ClickCallback click, GestureCallback gesture) {
    if (!Layer::Init()) return false;
    target_ = target;
    click_callback_ = click;
    gesture_callback_ = gesture;
    SetTouchEnabled(true);
    recognizer_.loadTemplates();
    effect_node_ = Node::Create();
    AddChild(effect_node_, kTrailZ);
    return true;
}

bool CTouchManager::onTouchBegan(const Touch& touch) {
    if (ParticleSystem* trail = ParticleSystem::Create(kTrail)) effect_node_->AddChild(trail);
    EffectFollow(touch);
    touch_begin_ms_ = MilliSecondNow();
    return true;
}

void CTouchManager::onTouchMoved(const Touch& touch) {
    EffectFollow(touch);
    FingerRecord(touch);
}

void CTouchManager::onTouchEnded(const Touch& touch) {
    effect_node_->RemoveAllChildren();
    end_point_ = touch.view_location;
    // The 32-bit clock may wrap during a touch. Subtracting in 64 bits and then narrowing still
    // gives the true duration: from 2147483600 to -2147483596 is -4294967196, which narrows to
    // 100.
    const auto lasted = static_cast<int32_t>(int64_t{MilliSecondNow()} - touch_begin_ms_);
    if (lasted > kLongestTap) {
        FingerJudge();
        DoSomething();
    } else if (is_click_pending_) {
        DoubleClick();
        DoSomething();
    } else {
        ScheduleOnce(
            "click", [this](float elapsed) { Click(elapsed); }, kSecondTapWait);
        is_click_pending_ = true;
    }
}

void CTouchManager::onTouchCancelled(const Touch&) {
    is_click_pending_ = false;
    finger_points_.clear();
}

void CTouchManager::Click(float) {
    // A double click or a cancelled touch clears the flag but leaves the timer running. After taps
    // ending at 0 and 0.15 seconds, the timer still fires at 0.2 and must report nothing.
    if (!is_click_pending_) return;
    is_click_pending_ = false;
    input_kind_ = INPUT_CLICK;
    DoSomething();
}

void CTouchManager::DoubleClick() {
    is_click_pending_ = false;
    input_kind_ = INPUT_DOUBLE_CLICK;
}

int32_t CTouchManager::MilliSecondNow() {
    return static_cast<int32_t>(Clock::WallMilliseconds());
}

void CTouchManager::FingerJudge() {
    // A long press without movement has no points and counts as a click, so the recognizer is not
    // given an empty path.
    input_kind_ = finger_points_.empty() ? INPUT_CLICK : recognizer_.recognize(finger_points_).kind;
}

void CTouchManager::FingerRecord(const Touch& touch) {
    finger_points_.push_back({touch.view_location.x, touch.view_location.y});
}

void CTouchManager::EffectFollow(const Touch& touch) {
    effect_node_->SetPosition(touch.location);
}

void CTouchManager::DoSomething() {
    finger_points_.clear();  // first: the owner may end this layer
    Ref* target = target_;
    if (!target) return;
    // The callback is the last step on either branch, so nothing of this layer is used after it
    // returns.
    if (input_kind_ == INPUT_CLICK || input_kind_ == INPUT_DOUBLE_CLICK) {
        if (click_callback_) (target->*click_callback_)(input_kind_, end_point_);
    } else if (gesture_callback_) {
        (target->*gesture_callback_)(input_kind_);
    }
}
