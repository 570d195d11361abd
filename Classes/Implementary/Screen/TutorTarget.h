#pragma once
#include "Implementary/Screen/ScreenTypes.h"

namespace engine {
class Node;
}

class GameObject;

// What a step of the forced tutorials points at.
struct TutorTarget {
    TutorTarget() = default;
    TutorTarget(const engine::Node* node) : node(node) {}
    TutorTarget(const GameObject* object);
    TutorTarget(const GameObject& object) : TutorTarget(&object) {}

    const engine::Node* node = nullptr;  // null when it, or its view, is missing
    const GameObject* object = nullptr;  // roles and props know their own area
};

TutorTarget FindTutorTarget(ETutorStepIndex step);
