#pragma once
#include "engine/base/Retained.h"
#include "engine/scene/Node.h"

// Keeps a node alive on its way from one parent to the next.
class DetachedNode {
public:
    // Out of its parent, which ends its actions. False, and no change, for a node without one.
    bool Take(engine::Node* node) {
        if (!node || !node->parent()) return false;
        node_ = node;
        node->RemoveFromParent();
        return true;
    }
    // False, and no change, when nothing is held. A node that has found a parent meanwhile stays there.
    bool PutInto(engine::Node* parent) {
        if (!node_ || !parent) return false;
        if (!node_->parent()) parent->AddChild(node_);
        Drop();
        return true;
    }
    void Drop() { node_ = nullptr; }

    engine::Node* node() const { return node_; }  // null when nothing is held

private:
    engine::Retained<engine::Node> node_;
};
