#pragma once
#include <span>
#include <vector>

#include "engine/base/Color.h"
#include "engine/graphics/Blend.h"
#include "engine/graphics/Renderer.h"
#include "engine/scene/Node.h"

namespace engine {

// Shapes made of triangles, in the node's own space.
class DrawNode : public Node {
public:
    static DrawNode* Create();

    // A convex polygon; a border of width 0 is none.
    void AddPolygon(std::span<const Vec2> points, const Color4F& fill, float border_width,
                    const Color4F& border);
    void AddDisc(Vec2 center, float radius, const Color4F& fill);
    void AddLine(Vec2 from, Vec2 to, float width, const Color4F& color);
    void Clear();
    void SetBlend(Blend blend) { blend_ = blend; }

    void Draw(Renderer& renderer, const DrawState& state) override;

private:
    std::vector<Vertex> vertices_;  // own space, straight colours
    std::vector<uint16_t> indices_;
    Blend blend_;
};

}  // namespace engine
