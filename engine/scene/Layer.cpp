/*
 * Sets up a node of the design size and, when touch is enabled, registers one listener that passes
 * each phase on to the layer's virtual handlers.
 */
#include "engine/scene/Layer.h"

#include "engine/graphics/Display.h"

namespace engine {

Layer* Layer::Create() {
    Layer* layer = MakeAutoreleased<Layer>();
    return layer->Init() ? layer : nullptr;
}

Layer::Layer() {
    SetContentSize(Display::Get().design_resolution());
}

void Layer::SetTouchEnabled(bool enabled) {
    if (enabled == touch_enabled()) return;
    if (!enabled) {
        Events::Get().Remove(listener_);
        listener_ = nullptr;
        return;
    }
    listener_ = Make<TouchListener>();
    // The lambdas hold a bare this, so the listener doesn't keep its layer alive; the node's
    // destructor unregisters it.
    listener_->on_began = [this](const Touch& touch) { return OnTouchBegan(touch); };
    listener_->on_moved = [this](const Touch& touch) { OnTouchMoved(touch); };
    listener_->on_ended = [this](const Touch& touch) { OnTouchEnded(touch); };
    listener_->on_cancelled = [this](const Touch& touch) { OnTouchCancelled(touch); };
    Events::Get().Add(listener_, this);
}

}  // namespace engine
