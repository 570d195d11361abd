#pragma once
#include "engine/base/Color.h"
#include "engine/base/Geometry.h"

namespace engine {

class Material;
class Renderer;
class Texture;
struct DrawState;

// A rectangle in a node's own space, filled with a straight colour or with a part of a texture: shares of it,
// y down, negative sizes mirror.
void DrawBox(Renderer& renderer, const DrawState& state, const Rect& box, Color4 color,
             Texture* texture = nullptr, const Rect& part = {0, 0, 1, 1}, const Material* material = nullptr);

}  // namespace engine
