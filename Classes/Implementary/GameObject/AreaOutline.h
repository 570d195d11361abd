#pragma once
#include "engine/base/Color.h"

namespace engine {
class Node;
}

class GameObject;

// Shows where an object collides, as a child of its node. Null, with nothing added, unless the game draws for
// debugging.
engine::Node* AddAreaOutline(const GameObject& object, const engine::Color4F& fill);
