/*
 * Holds the simple kinds of action and the functions that make them, together with the makers for
 * groups. Makers give autoreleased objects, so an action nobody retains goes away by itself.
 * Interval kinds read the node's values in Start and write them in Update, while the instant ones
 * do their work in the single Update that a duration of 0 leaves them. Makers that need a function
 * or an inner action give null without it, and groups drop such nulls.
 */
#include "engine/action/Actions.h"

#include <algorithm>

#include "engine/action/GroupActions.h"
#include "engine/action/IntervalAction.h"
#include "engine/base/Check.h"
#include "engine/base/KeepAlive.h"
#include "engine/scene/Node.h"

namespace engine {
namespace {

class MoveToAction : public IntervalAction {
public:
    MoveToAction(float duration, Vec2 end) : IntervalAction(duration), end_(end) {}
    void Start(Node* node) override { start_ = node->position(); }
    // The end is written as given, since start plus difference can miss it by a rounding error.
    void Update(float t) override { node_->SetPosition(t == 1 ? end_ : start_ + (end_ - start_) * t); }

private:
    Vec2 start_, end_;
};

class MoveByAction : public IntervalAction {
public:
    MoveByAction(float duration, Vec2 way) : IntervalAction(duration), way_(way) {}
    void Start(Node* node) override { start_ = last_ = node->position(); }
    void Update(float t) override {
        // Lets several relative moves share a node. With a way of 100 from 0, half time puts the
        // node at 50; if another action then takes it to 60, the start becomes 10 and the move
        // ends at 110.
        start_ += node_->position() - last_;  // what others have moved since the last step
        last_ = start_ + way_ * t;
        node_->SetPosition(last_);
    }

private:
    Vec2 way_, start_, last_;
};

class RotateAction : public IntervalAction {
public:
    RotateAction(float duration, float degrees, bool relative)
        : IntervalAction(duration), degrees_(degrees), relative_(relative) {}
    void Start(Node* node) override {
        start_ = {node->rotation_x(), node->rotation_y()};
        // From 30 degrees, 90 relative ends at 120, otherwise at 90. Both axes are kept apart, as
        // they may start from different angles.
        end_ = relative_ ? start_ + Vec2{degrees_, degrees_} : Vec2{degrees_, degrees_};
    }
    void Update(float t) override {
        const Vec2 now = t == 1 ? end_ : start_ + (end_ - start_) * t;
        node_->SetRotation(now.x, now.y);
    }

private:
    float degrees_;
    bool relative_;
    Vec2 start_, end_;
};

// Bends the time of another interval action. Only this one is advanced; the inner one is begun and
// updated but never advanced, so its own clock stays at 0.
class EasedAction : public IntervalAction {
public:
    EasedAction(IntervalAction* action, Ease ease, float rate)
        : IntervalAction(action->duration()), action_(action), ease_(ease), rate_(rate) {}
    void Start(Node* node) override { action_->Begin(node); }
    // Some curves leave 0..1, which carries the inner action past its start or end for a while. At
    // 1 the curve gives exactly 1, so the inner end values are still met.
    void Update(float t) override { action_->Update(EaseAt(ease_, t, rate_)); }

private:
    Retained<IntervalAction> action_;
    Ease ease_;
    float rate_;
};

// Keeps the duration of 0, so its first Advance goes straight to Update(1) and calls the function
// once per run.
class InstantAction : public Action {
public:
    explicit InstantAction(std::function<void(Node*)> function) : function_(std::move(function)) {}
    void Update(float t) override { function_(node_); }

private:
    std::function<void(Node*)> function_;
};

class CallKeepingAction : public Action {
public:
    CallKeepingAction(Ref* target, std::function<void()> function)
        : target_(target), function_(std::move(function)) {}
    void Update(float t) override {
        // The function may hold a bare pointer to the target, so it must not be called once the
        // target is gone.
        if (target_.get()) function_();
    }

private:
    KeepAlive target_;
    std::function<void()> function_;
};

// The groups use their members without a null check, so nulls have to be dropped here. A list of
// nothing but nulls makes an empty group, which ends at once.
std::vector<Retained<Action>> WithoutNulls(const std::vector<Action*>& members) {
    std::vector<Retained<Action>> present;
    for (Action* member : members)
        if (member) present.emplace_back(member);
    return present;
}

}  // namespace

Action* Delay(float duration) {
    return MakeAutoreleased<IntervalAction>(duration);
}

Action* MoveTo(float duration, Vec2 position) {
    return MakeAutoreleased<MoveToAction>(duration, position);
}

Action* MoveBy(float duration, Vec2 way) {
    return MakeAutoreleased<MoveByAction>(duration, way);
}

Action* ScaleTo(float duration, float scale) {
    return ScaleTo(duration, scale, scale);
}

Action* ScaleTo(float duration, float x, float y) {
    return MakeAutoreleased<ScaleToAction>(duration, x, y);
}

Action* RotateTo(float duration, float degrees) {
    return MakeAutoreleased<RotateAction>(duration, degrees, false);
}

Action* RotateBy(float duration, float degrees) {
    return MakeAutoreleased<RotateAction>(duration, degrees, true);
}

Action* FadeIn(float duration) {
    return FadeTo(duration, 255);
}

Action* FadeOut(float duration) {
    return FadeTo(duration, 0);
}

Action* FadeTo(float duration, int opacity) {
    // Clamped before the cast, which would wrap: 300 becomes 255 instead of 44, and -5 becomes 0.
    return MakeAutoreleased<FadeAction>(duration, static_cast<uint8_t>(std::clamp(opacity, 0, 255)));
}

Action* Call(std::function<void()> function) {
    // Checked before wrapping, because the lambda below is never empty and would hide a missing
    // function from CallWithNode.
    if (!function) return nullptr;
    return CallWithNode([function = std::move(function)](Node*) { function(); });
}

Action* CallWithNode(std::function<void(Node*)> function) {
    return function ? MakeAutoreleased<InstantAction>(std::move(function)) : nullptr;
}

Action* CallKeeping(Ref* target, std::function<void()> function) {
    return target && function ? MakeAutoreleased<CallKeepingAction>(target, std::move(function)) : nullptr;
}

Action* Place(Vec2 position) {
    return CallWithNode([position](Node* node) { node->SetPosition(position); });
}

Action* SetScaleNow(float x, float y) {
    return CallWithNode([x, y](Node* node) { node->SetScale(x, y); });
}

Action* Show() {
    return CallWithNode([](Node* node) { node->SetVisible(true); });
}

Action* Hide() {
    return CallWithNode([](Node* node) { node->SetVisible(false); });
}

Action* Sequence(const std::vector<Action*>& members) {
    return MakeAutoreleased<SequenceAction>(WithoutNulls(members));
}

Action* Spawn(const std::vector<Action*>& members) {
    return MakeAutoreleased<SpawnAction>(WithoutNulls(members));
}

Action* Repeat(Action* action, int times) {
    // A negative count becomes 0 and runs nothing.
    return action ? MakeAutoreleased<RepeatAction>(action, std::max(times, 0)) : nullptr;
}

Action* RepeatForever(Action* action) {
    return action ? MakeAutoreleased<RepeatAction>(action, RepeatAction::kForever) : nullptr;
}

Action* Eased(Action* action, Ease ease, float rate) {
    auto* interval = dynamic_cast<IntervalAction*>(action);
    // An action that is no interval is reported and given back uneased, so it still runs. Null
    // passes the check and stays null.
    if (!GAME_CHECK(interval || !action, "only single steps can be eased")) return action;
    return interval ? MakeAutoreleased<EasedAction>(interval, ease, rate) : nullptr;
}

}  // namespace engine
