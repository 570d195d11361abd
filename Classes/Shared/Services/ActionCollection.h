#pragma once
#include <functional>

#include "engine/action/Actions.h"
#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"

namespace engine {
class Node;
}

// Ready-made movements of nodes. Each runs as an action of its node: it waits while the node is off the stage
// and is dropped, its callback with it, when the node's actions are stopped or the node is cleaned up. Many
// presets stop the node's actions first. Null nodes, null calls and empty callbacks are skipped. Seconds,
// degrees, opacities from 0 to 255; times -1 is without end.
class ActionCollection : public engine::Ref {
public:
    using Callback = std::function<void()>;

    static ActionCollection* SharedActionCollection();
    static void PurgeActionCollection();

    // The usual way to do something later; 0 is the next frame.
    void DelayTimeFunc(engine::Node* node, float delay, engine::Action* call);
    template <class T, class Owner>
    void DelayTimeFunc(engine::Node* node, float delay, T* target, void (Owner::*operation)()) {
        DelayTimeFunc(node, delay, engine::Call(target, operation));
    }

    // Buttons. The rest scale is the one that the button had when its touches were bound.
    void NodeTouchBegin(engine::Node* node, Callback callback);
    void NodeTouchEnd(engine::Node* node, Callback callback, engine::Vec2 rest_scale);
    void NodeTouchCancel(engine::Node* node, Callback callback, engine::Vec2 rest_scale);

    // Panels that grow out of a button and shrink back into it.
    void MenuIn(engine::Node* node, engine::Vec2 from_scale, engine::Vec2 from, engine::Vec2 to_scale,
                engine::Vec2 to, engine::Action* call, float delay);
    void MenuIn(engine::Node* node, engine::Vec2 from_scale, engine::Vec2 from, float from_angle,
                engine::Vec2 to_scale, engine::Vec2 to, float to_angle, engine::Action* call, float delay);
    void MenuOut(engine::Node* node, engine::Vec2 from_scale, engine::Vec2 from, engine::Vec2 to_scale,
                 engine::Vec2 to, engine::Action* call, float delay, bool hide, float duration);

    // Panels and cards that slide.
    void NodeIn(engine::Node* node, engine::Vec2 start, engine::Vec2 end, float delay, Callback callback);
    void NodeOut(engine::Node* node, engine::Vec2 end, Callback callback);
    void MoveTo(engine::Node* node, engine::Vec2 start, engine::Vec2 end, float delay, Callback callback);
    void MoveTo3(engine::Node* node, engine::Vec2 start, engine::Vec2 end, float delay, bool stop_first,
                 Callback callback);

    // Dialogs that pop up and vanish. Without keep_scale they end at, or start from, scale 1.
    void NodeCuteAppear(engine::Node* node, Callback callback, float delay, bool keep_scale,
                        bool enable_widget);
    void NodeCuteDisAppear(engine::Node* node, Callback callback, float delay, bool keep_scale,
                           bool disable_widget);
    void NodeElasticAppear(engine::Node* node, Callback callback, float delay, bool keep_scale);
    engine::Action* genBounceShowAction(engine::Vec2 scale) const;
    void NodeCuteQuickly(engine::Node* node, Callback callback);

    // Movements that draw the eye.
    void JeteNode3Scale(engine::Node* node, float base_scale, float peak_scale, float half_time, bool repeat,
                        float delay, bool stop_first);
    void JeteNode2Angle(engine::Node* node, bool repeat, float delay, bool stop_first, engine::Action* call);
    void RockNode(engine::Node* node, float angle, bool repeat, float step_time, bool stop_first);
    void PulseNode(engine::Node* node, float peak_scale, float rest_scale, float duration, bool repeat,
                   bool stop_first, engine::Action* call);
    void BulgeNode(engine::Node* node, engine::Vec2 from_scale, engine::Vec2 to_scale, engine::Action* call);
    void BulgeNodeReverse(engine::Node* node, float to_scale, float from_scale, engine::Action* call);
    void NodeArrow(engine::Node* node, engine::Vec2 offset, float start_scale, float end_scale, bool repeat);
    // Drifts about in an area until the node's actions are stopped.
    void NodeFlutter(engine::Node* node, engine::Vec2 center, engine::Size area, bool stop_first);

    void FadeInNode(engine::Node* node, bool from_transparent, float duration, engine::Action* call,
                    bool stop_first);
    void FadeOutNode(engine::Node* node, float duration, engine::Action* call, bool stop_first);
    void FadeInOut(engine::Node* node, int times, bool from_transparent, float duration, bool stop_first);
    void FadeFromTo(engine::Node* node, int from_opacity, int to_opacity, bool set_from, int times,
                    float duration, bool stop_first);
};
