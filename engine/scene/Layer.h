#pragma once
#include "engine/scene/Events.h"
#include "engine/scene/Node.h"

namespace engine {

// A node of the design size that can take touches itself.
class Layer : public Node {
public:
    static Layer* Create();
    Layer();

    virtual bool Init() { return true; }  // false: Create gives null

    void SetTouchEnabled(bool enabled);
    bool touch_enabled() const { return listener_.get() != nullptr; }

protected:
    virtual bool OnTouchBegan(const Touch& touch) { return false; }
    virtual void OnTouchMoved(const Touch& touch) {}
    virtual void OnTouchEnded(const Touch& touch) {}
    virtual void OnTouchCancelled(const Touch& touch) {}

private:
    Retained<TouchListener> listener_;
};

}  // namespace engine
