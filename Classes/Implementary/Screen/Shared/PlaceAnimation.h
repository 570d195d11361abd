#pragma once
#include <cmath>
#include <limits>

#include "engine/scene/Node.h"

// Puts a new animation under its parent, in the parent's own layer, and hides it until it plays. Position
// (0, 0) is the parent's anchor point.
template <class T>
T* PlaceAnimation(T* node, engine::Node* parent, int tag, engine::Vec2 position) {
    constexpr float kZero = std::numeric_limits<float>::epsilon();
    if (std::abs(position.x) < kZero && std::abs(position.y) < kZero)
        position = {parent->content_size().width * parent->anchor().x,
                    parent->content_size().height * parent->anchor().y};
    node->SetTag(tag);
    parent->AddChild(node, parent->z());
    node->SetPosition(position);
    node->SetVisible(false);
    return node;
}
