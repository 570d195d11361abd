/*
 * Turns a rectangle in node space into four tinted vertices, moved by the node's world transform,
 * and hands them to the renderer as one quad.
 */
#include "engine/ui/DrawBox.h"

#include "engine/graphics/Renderer.h"
#include "engine/scene/Node.h"

namespace engine {

void DrawBox(Renderer& renderer, const DrawState& state, const Rect& box, Color4 color, Texture* texture,
             const Rect& part, const Material* material) {
    const Color4 tint = state.Tint(color);
    const auto corner = [&](float x, float y, float u, float v) {
        return Vertex{state.world.Apply(Vec2{x, y}), {u, v}, tint};
    };
    // Node space has y up but the texture part y down, so the bottom corners take part.max_y().
    const Vertex corners[] = {
        corner(box.x, box.y, part.x, part.max_y()),
        corner(box.max_x(), box.y, part.max_x(), part.max_y()),
        corner(box.max_x(), box.max_y(), part.max_x(), part.y),
        corner(box.x, box.max_y(), part.x, part.y),
    };
    renderer.Quad(texture, material, {}, corners);
}

}  // namespace engine
