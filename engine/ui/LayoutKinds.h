#pragma once
#include <optional>

#include "engine/base/Color.h"
#include "engine/base/JsonObject.h"
#include "engine/scene/Node.h"

namespace engine {

// A node of the kind that a layout entry asks for, with the values that only this kind has. An unknown kind
// or a missing file is a failed check and gives a plain node, so that the entries below it still load.
Node* MakeLayoutNode(const JsonObject& entry);

// Three or four bytes; nothing when the key is missing or, with a failed check, wrong.
std::optional<Color4> ReadColor(const JsonObject& entry, const char* key);

}  // namespace engine
