/*
 * Plays ready-made effects on a node: presses, menus, slides, pops, swings and fades. The usual
 * path is to pass over a null node, stop its running actions, set a starting pose and give the
 * node one composed action that ends with the caller's callback or action. A null entry in a list
 * of actions is a step left out, so optional waits and calls need no branches. The methods share
 * no state but the node's own, and an effect stopped halfway does not reach its callback.
 */
#include "Shared/Services/ActionCollection.h"

#include "engine/base/Random.h"
#include "engine/scene/Node.h"
#include "engine/ui/Widget.h"
#include "Shared/Services/ScaleSteps.h"
#include "Shared/Services/Singleton.h"

using namespace engine;

namespace {

// The value of times that makes FadeInOut and FadeFromTo go on without end.
constexpr int kForever = -1;

// In seconds. The first number of each step is a share of it: 0.1 of 0.5 is 0.05 s, and the six
// shares add up to 1.
constexpr float kReleaseTime = 0.5f;
constexpr ScaleStep kReleaseSteps[] = {
    {0.1f, 0.7f, 1.3f, Ease::kElasticIn},       {0.1f, 0.85f, 1.15f, Ease::kRateIn, 1.2f},
    {0.2f, 1.15f, 0.85f, Ease::kRateOut, 1.2f}, {0.15f, 0.94f, 1.06f, Ease::kRateIn},
    {0.15f, 1.06f, 0.94f, Ease::kRateOut},      {0.3f, 1, 1, Ease::kElasticOut},
};

constexpr float kBounceTime = 1;  // its steps are in seconds
// The steps add up to 0.7, so the bounce is over after 0.7 s, not after 1.
constexpr ScaleStep kBounceSteps[] = {
    {0.08f, 0.3f, 1.1f, Ease::kRateInOut, 1.2f},
    {0.08f, 0.8f, 1.1f, Ease::kRateIn, 1.3f},
    {0.14f, 1.1f, 0.6f, Ease::kRateInOut, 1.3f},
    {0.4f, 1, 1, Ease::kElasticOut},
};

constexpr float kVanishTime = 0.4f;
// Four equal steps of 0.1 s each. The last ends at scale 0, which NodeCuteDisAppear then undoes.
constexpr ScaleStep kVanishSteps[] = {
    {0.25f, 1.3f, 0.7f, Ease::kLinear},
    {0.25f, 0.8f, 1.2f, Ease::kLinear},
    {0.25f, 0.3f, 1.1f, Ease::kLinear},
    {0.25f, 0, 0, Ease::kLinear},
};

// Here each step becomes a ScaleTo; the steps' scales are relative to the resting one.
Action* ScaleSteps(std::span<const ScaleStep> steps, float time, Vec2 rest) {
    return RunScaleSteps(steps, time, rest,
                         [](float seconds, float x, float y) { return ScaleTo(seconds, x, y); });
}

// Null, and so no step at all, when there is nothing to wait for.
Action* Wait(float delay) {
    return delay > 0 ? Delay(delay) : nullptr;
}

Action* Times(Action* cycle, int times) {
    return times == kForever ? RepeatForever(cycle) : Repeat(cycle, times);
}

Action* OnceOrForever(Action* cycle, bool repeat) {
    return repeat ? RepeatForever(cycle) : cycle;
}

Vec2 ScaleOf(const Node& node) {
    return {node.scale_x(), node.scale_y()};
}

// A node that is not a widget is left as it is.
void Enable(Node* node, bool enabled) {
    if (auto* widget = As<Widget>(node)) widget->SetEnabled(enabled);
}

// True when it was an enabled widget: whoever disabled it enables it again.
bool Disable(Node* node) {
    auto* widget = As<Widget>(node);
    if (!widget || !widget->enabled()) return false;
    widget->SetEnabled(false);
    return true;
}

// The last step of a button's effect.
Action* Finish(Vec2 rest_scale, bool enable, ActionCollection::Callback callback) {
    // The callback comes last, so that it finds the node at its exact resting scale and enabled,
    // and may itself disable it or start another effect.
    return CallWithNode([rest_scale, enable, callback = std::move(callback)](Node* node) {
        node->SetScale(rest_scale.x, rest_scale.y);
        if (enable) Enable(node, true);
        if (callback) callback();
    });
}

void PlaceAt(Node* node, Vec2 position, Vec2 scale) {
    node->SetPosition(position);
    node->SetScale(scale.x, scale.y);
}

Action* Slide(Vec2 end, Ease ease) {
    return Eased(MoveTo(0.5f, end), ease);
}

// From the start, where the node is shown at once.
void SlideFrom(Node* node, Vec2 start, Vec2 end, float delay, Ease ease,
               ActionCollection::Callback callback) {
    node->SetVisible(true);
    node->SetPosition(start);
    node->RunAction(Sequence({Delay(delay), Slide(end, ease), Call(std::move(callback))}));
}

// A menu on its way out of its button.
Action* Grow(float time, Vec2 to, Vec2 to_scale) {
    // Both run over the same time, but only the scale overshoots its end before it settles.
    return Spawn({Eased(MoveTo(time, to), Ease::kExponentialOut),
                  Eased(ScaleTo(time, to_scale.x, to_scale.y), Ease::kBackOut)});
}

// Without stop_first a fade that is still running goes on beside the new one, and both set the
// opacity.
void PrepareFade(Node* node, bool stop_first, bool from_transparent) {
    if (stop_first) node->StopAllActions();
    if (from_transparent) node->SetOpacity(0);
}

// A whole number from 0 to below the span, 0 for none.
float RandomBelow(float span) {
    // The fraction is cut off: a span of 3.7 gives 0, 1 or 2.
    const int whole = static_cast<int>(span);
    return whole > 0 ? static_cast<float>(Random::Between(0, whole - 1)) : 0;
}

// One flight to a random point, then the next, until the node's actions are stopped. The target
// lies in the other half of the area's height. With center (100, 100) and an area of 200 by 100,
// low is (0, 50): a node at y 80 flies to a y from 100 to 149, one at y 120 to a y from 50 to 99,
// and x is from 0 to 199.
void Flutter(Node* node, Vec2 center, Size area) {
    const Vec2 low = center - Vec2{area.width, area.height} / 2;
    const float half = area.height / 2;
    // 2.5, 3.5, 4.5 or 5.5 seconds, whatever the distance.
    const float time = 2.5f + static_cast<float>(Random::Between(0, 3));
    const Vec2 target{low.x + RandomBelow(area.width),
                      (node->position().y <= center.y ? center.y : low.y) + RandomBelow(half)};
    // Calls itself instead of using RepeatForever, since a repeated action would fly to the same
    // target each time.
    node->RunAction(Sequence({Eased(engine::MoveTo(time, target), Ease::kQuadraticInOut),
                              CallWithNode([center, area](Node* self) { Flutter(self, center, area); })}));
}

}  // namespace

ActionCollection* ActionCollection::SharedActionCollection() {
    return Singleton<ActionCollection>::Shared();
}

void ActionCollection::PurgeActionCollection() {
    Singleton<ActionCollection>::Purge();
}

// Runs beside the node's other actions; if they are stopped before the delay is over, the call is
// lost.
void ActionCollection::DelayTimeFunc(Node* node, float delay, Action* call) {
    if (node) node->RunAction(Sequence({Delay(delay), call}));
}

void ActionCollection::NodeTouchBegin(Node* node, Callback callback) {
    if (!node) return;
    node->StopAllActions();
    // Taken from the present scale, so afterwards the node no longer shows its resting one. That
    // is why NodeTouchEnd and NodeTouchCancel are told the scale to return to.
    const Vec2 pressed = ScaleOf(*node) * 1.1f;
    node->RunAction(Sequence(
        {Eased(ScaleTo(0.2f, pressed.x, pressed.y), Ease::kExponentialOut), Call(std::move(callback))}));
}

void ActionCollection::NodeTouchEnd(Node* node, Callback callback, Vec2 rest_scale) {
    if (!node) return;
    // Keeps a widget from being pressed again during the half second of the effect. Finish enables
    // it only if it was disabled here, so a widget that was disabled before stays so.
    const bool disabled = Disable(node);
    node->StopAllActions();
    node->RunAction(Sequence({ScaleSteps(kReleaseSteps, kReleaseTime, rest_scale),
                              Finish(rest_scale, disabled, std::move(callback))}));
}

void ActionCollection::NodeTouchCancel(Node* node, Callback callback, Vec2 rest_scale) {
    if (!node) return;
    const bool disabled = Disable(node);
    node->StopAllActions();
    // The same lock and ending as in NodeTouchEnd, but with one plain step of 0.2 s instead of the
    // wobble.
    node->RunAction(Sequence({Eased(ScaleTo(0.2f, rest_scale.x, rest_scale.y), Ease::kExponentialIn),
                              Finish(rest_scale, disabled, std::move(callback))}));
}

void ActionCollection::MenuIn(Node* node, Vec2 from_scale, Vec2 from, Vec2 to_scale, Vec2 to, Action* call,
                              float delay) {
    if (!node) return;
    node->StopAllActions();
    node->SetVisible(true);
    // Before the delay, so the node is already seen at its start while it waits.
    PlaceAt(node, from, from_scale);
    node->RunAction(Sequence({Delay(delay), Grow(0.4f, to, to_scale), call}));
}

void ActionCollection::MenuIn(Node* node, Vec2 from_scale, Vec2 from, float from_angle, Vec2 to_scale,
                              Vec2 to, float to_angle, Action* call, float delay) {
    if (!node) return;
    constexpr float kTime = 0.5f;
    node->StopAllActions();
    node->SetVisible(true);
    PlaceAt(node, from, from_scale);
    node->SetRotation(from_angle);
    // With a call to follow, the turn is done after 0.3 s, but the call still waits for the move
    // and the growth, which take 0.5 s.
    Action* turn = RotateTo(call ? 0.3f : kTime, to_angle);
    node->RunAction(Sequence({Delay(delay), Spawn({Grow(kTime, to, to_scale), turn}), call}));
}

void ActionCollection::MenuOut(Node* node, Vec2 from_scale, Vec2 from, Vec2 to_scale, Vec2 to, Action* call,
                               float delay, bool hide, float duration) {
    if (!node) return;
    node->StopAllActions();
    PlaceAt(node, from, from_scale);
    // Inside this class a bare MoveTo is the member function, so the engine's action needs its
    // namespace. Hiding comes after the movement and before the call, which may therefore show the
    // node again.
    node->RunAction(Sequence({Delay(delay),
                              Spawn({Eased(engine::MoveTo(duration, to), Ease::kExponentialIn),
                                     Eased(ScaleTo(duration, to_scale.x, to_scale.y), Ease::kBackIn)}),
                              hide ? Hide() : nullptr, call}));
}

// Unlike MoveTo and MoveTo3 it does not make the node visible; the caller sees to that.
void ActionCollection::NodeIn(Node* node, Vec2 start, Vec2 end, float delay, Callback callback) {
    if (!node) return;
    node->StopAllActions();
    node->SetPosition(start);
    // Back to the start after the wait: something may have moved the node meanwhile.
    node->RunAction(
        Sequence({Wait(delay), Place(start), Slide(end, Ease::kExponentialOut), Call(std::move(callback))}));
}

void ActionCollection::NodeOut(Node* node, Vec2 end, Callback callback) {
    if (!node) return;
    node->StopAllActions();
    // Starts from wherever the node is now and leaves it visible at the end.
    node->RunAction(Sequence({Slide(end, Ease::kExponentialIn), Call(std::move(callback))}));
}

// Draws back a little behind the start before it sets off, where MoveTo3 runs a little past the
// end and returns.
void ActionCollection::MoveTo(Node* node, Vec2 start, Vec2 end, float delay, Callback callback) {
    if (!node) return;
    node->StopAllActions();
    SlideFrom(node, start, end, delay, Ease::kBackIn, std::move(callback));
}

void ActionCollection::MoveTo3(Node* node, Vec2 start, Vec2 end, float delay, bool stop_first,
                               Callback callback) {
    if (!node) return;
    if (stop_first) node->StopAllActions();
    SlideFrom(node, start, end, delay, Ease::kBackOut, std::move(callback));
}

void ActionCollection::NodeCuteAppear(Node* node, Callback callback, float delay, bool keep_scale,
                                      bool enable_widget) {
    if (!node) return;
    node->StopAllActions();
    node->SetVisible(true);
    // At once, not when the node has finished appearing.
    if (enable_widget) Enable(node, true);
    // Must be read before the scale is set to 0, or with keep_scale the node would grow to
    // nothing.
    const Vec2 scale = keep_scale ? ScaleOf(*node) : Vec2{1, 1};
    node->SetScale(0);
    node->RunAction(
        Sequence({Wait(delay), ScaleSteps(kPopSteps, kPopTime, scale), Call(std::move(callback))}));
}

void ActionCollection::NodeCuteDisAppear(Node* node, Callback callback, float delay, bool keep_scale,
                                         bool disable_widget) {
    if (!node) return;
    node->StopAllActions();
    node->SetVisible(true);
    if (disable_widget) Enable(node, false);
    const Vec2 scale = keep_scale ? ScaleOf(*node) : Vec2{1, 1};
    // After the shrinking the scale is put back, so that a later effect with keep_scale reads the
    // real size and not 0. The extra 0.1 s passes only when there is a callback to wait for it.
    node->RunAction(
        Sequence({Wait(delay), ScaleSteps(kVanishSteps, kVanishTime, scale), SetScaleNow(scale.x, scale.y),
                  Hide(), callback ? Delay(0.1f) : nullptr, Call(std::move(callback))}));
}

void ActionCollection::NodeElasticAppear(Node* node, Callback callback, float delay, bool keep_scale) {
    if (!node) return;
    node->StopAllActions();
    node->SetVisible(true);
    const Vec2 scale = keep_scale ? ScaleOf(*node) : Vec2{1, 1};
    // genBounceShowAction sets 0 as well, but only after the wait, during which the node would be
    // seen at full size.
    node->SetScale(0);
    node->RunAction(Sequence({Wait(delay), genBounceShowAction(scale), Call(std::move(callback))}));
}

Action* ActionCollection::genBounceShowAction(Vec2 scale) const {
    return Sequence({SetScaleNow(0, 0), ScaleSteps(kBounceSteps, kBounceTime, scale)});
}

void ActionCollection::NodeCuteQuickly(Node* node, Callback callback) {
    if (!node) return;
    const bool disabled = Disable(node);
    // One number for both axes, so the node should be scaled evenly: it ends with this value in x
    // and y.
    const float scale = node->scale();
    node->StopAllActions();
    // The changes are added, not multiplied: from scale 1 it goes to 1.1 by 0.9, then 0.92 by
    // 1.08, then back to 1, in 0.38 s. A smaller node is thus squeezed more in proportion.
    node->RunAction(Sequence({Eased(ScaleTo(0.16f, scale + 0.1f, scale - 0.1f), Ease::kExponentialOut),
                              Eased(ScaleTo(0.12f, scale - 0.08f, scale + 0.08f), Ease::kExponentialOut),
                              Eased(ScaleTo(0.1f, scale), Ease::kBackOut),
                              CallWithNode([scale, disabled, callback = std::move(callback)](Node* self) {
                                  self->SetScale(scale);
                                  if (callback) callback();
                                  // After the callback, unlike in Finish, so the widget is still
                                  // disabled while the callback runs.
                                  if (disabled) Enable(self, true);
                              })}));
}

void ActionCollection::JeteNode3Scale(Node* node, float base_scale, float peak_scale, float half_time,
                                      bool repeat, float delay, bool stop_first) {
    if (!node) return;
    if (stop_first) node->StopAllActions();
    node->SetScale(base_scale);
    // The delay is part of the cycle and so a pause in each round: a delay of 1 and a half_time of
    // 0.25 make rounds of 1.5 s.
    node->RunAction(
        OnceOrForever(Sequence({Delay(delay), Eased(ScaleTo(half_time, peak_scale), Ease::kExponentialIn),
                                Eased(ScaleTo(half_time, base_scale), Ease::kBounceOut)}),
                      repeat));
}

void ActionCollection::JeteNode2Angle(Node* node, bool repeat, float delay, bool stop_first, Action* call) {
    if (!node) return;
    constexpr float kHeight = 25, kTime = 0.5f, kWobbleTime = 0.1f;
    if (stop_first) node->StopAllActions();
    node->SetRotation(0);
    // Relative moves that cancel out once a round is complete; a jump stopped in the air leaves
    // the node displaced.
    Action* rise = Eased(MoveBy(kTime, {0, kHeight}), Ease::kExponentialIn);
    Action* fall = Eased(MoveBy(kTime, {0, -kHeight}), Ease::kBounceOut);
    if (!repeat) {
        node->RunAction(Sequence({Delay(delay), rise, fall, call}));
        return;
    }
    std::vector<Action*> wobble;
    // Turns to 4, -4, 3, -3, 2, -2, 1, -1 and then 0: nine turns of 0.1 s. These 0.9 s outlast the
    // fall of 0.5 s, so a round takes 1.4 s and the delay.
    for (float angle = 4; angle > 0; --angle) {
        wobble.push_back(RotateTo(kWobbleTime, angle));
        wobble.push_back(RotateTo(kWobbleTime, -angle));
    }
    wobble.push_back(RotateTo(kWobbleTime, 0));
    // Here the call runs at the top of each jump; without repeat it runs once, after the landing.
    node->RunAction(RepeatForever(Sequence({Delay(delay), rise, call, Spawn({fall, Sequence(wobble)})})));
}

void ActionCollection::RockNode(Node* node, float angle, bool repeat, float step_time, bool stop_first) {
    if (!node) return;
    if (stop_first) node->StopAllActions();
    node->SetRotation(0);
    if (repeat) {
        // Swings at the full angle without dying down, and does not come back to 0 by itself.
        node->RunAction(RepeatForever(Sequence({RotateTo(step_time, angle), RotateTo(step_time, -angle)})));
        return;
    }
    std::vector<Action*> swings;
    // Each swing is one degree smaller: an angle of 3 gives 3, -3, 2, -2, 1, -1 and the closing 0,
    // seven turns of step_time. An angle of 0 or less gives the closing turn alone.
    for (; angle > 0; --angle) {
        swings.push_back(RotateTo(step_time, angle));
        swings.push_back(RotateTo(step_time, -angle));
    }
    swings.push_back(RotateTo(step_time, 0));
    node->RunAction(Sequence(swings));
}

void ActionCollection::PulseNode(Node* node, float peak_scale, float rest_scale, float duration, bool repeat,
                                 bool stop_first, Action* call) {
    if (!node) return;
    if (stop_first) node->StopAllActions();
    // Begins at whatever scale the node has, not at rest_scale. A duration of 1 gives 0.4 s up and
    // 0.6 s down, and with repeat the call runs in each round.
    node->RunAction(
        OnceOrForever(Sequence({Eased(ScaleTo(duration * 0.4f, peak_scale), Ease::kExponentialIn),
                                Eased(ScaleTo(duration * 0.6f, rest_scale), Ease::kExponentialOut), call}),
                      repeat));
}

void ActionCollection::BulgeNode(Node* node, Vec2 from_scale, Vec2 to_scale, Action* call) {
    if (!node) return;
    node->StopAllActions();
    node->SetScale(from_scale.x, from_scale.y);
    node->RunAction(Sequence({Eased(ScaleTo(0.5f, to_scale.x, to_scale.y), Ease::kBackOut), call}));
}

// Takes the end scale before the starting one, the other way round from BulgeNode.
void ActionCollection::BulgeNodeReverse(Node* node, float to_scale, float from_scale, Action* call) {
    if (!node) return;
    node->StopAllActions();
    node->SetScale(from_scale);
    node->RunAction(Sequence({Eased(ScaleTo(0.4f, to_scale), Ease::kBackIn), call}));
}

void ActionCollection::NodeArrow(Node* node, Vec2 offset, float start_scale, float end_scale, bool repeat) {
    if (!node) return;
    constexpr float kTime = 0.5f;
    node->StopAllActions();
    node->SetScale(start_scale);
    // The position is read once, here, so each round jumps back to the same place, even if
    // something else has moved the node since.
    node->RunAction(
        OnceOrForever(Spawn({Sequence({MoveBy(kTime, offset), Place(node->position())}),
                             Sequence({ScaleTo(kTime, end_scale), SetScaleNow(start_scale, start_scale)})}),
                      repeat));
}

void ActionCollection::NodeFlutter(Node* node, Vec2 center, Size area, bool stop_first) {
    if (!node) return;
    if (stop_first) node->StopAllActions();
    // The node need not be inside the area; its first flight takes it there.
    Flutter(node, center, area);
}

void ActionCollection::FadeInNode(Node* node, bool from_transparent, float duration, Action* call,
                                  bool stop_first) {
    if (!node) return;
    PrepareFade(node, stop_first, from_transparent);
    node->SetVisible(true);
    node->RunAction(Sequence({FadeIn(duration), call}));
}

void ActionCollection::FadeOutNode(Node* node, float duration, Action* call, bool stop_first) {
    if (!node) return;
    PrepareFade(node, stop_first, false);
    // The node ends transparent but is not hidden; a caller who wants that can pass the hiding as
    // the call.
    node->RunAction(Sequence({FadeOut(duration), call}));
}

void ActionCollection::FadeInOut(Node* node, int times, bool from_transparent, float duration,
                                 bool stop_first) {
    if (!node) return;
    PrepareFade(node, stop_first, from_transparent);
    // Ends transparent. Three times with a duration of 0.5 take 3 s, as each round has two fades.
    node->RunAction(Times(Sequence({FadeIn(duration), FadeOut(duration)}), times));
}

void ActionCollection::FadeFromTo(Node* node, int from_opacity, int to_opacity, bool set_from, int times,
                                  float duration, bool stop_first) {
    if (!node) return;
    PrepareFade(node, stop_first, false);
    // Both must be from 0 to 255; the cast would turn 256 into 0.
    const auto from = static_cast<uint8_t>(from_opacity), to = static_cast<uint8_t>(to_opacity);
    if (set_from) node->SetOpacity(from);
    // Each round ends at from_opacity, not at to_opacity. Without set_from the first round starts
    // from the opacity that the node has.
    node->RunAction(Times(Sequence({FadeTo(duration, to), FadeTo(duration, from)}), times));
}
