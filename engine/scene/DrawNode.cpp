/*
 * Collects filled triangles and hands them to the renderer in one call. Discs and lines become
 * polygons first, so AddPolygon is the only place that adds vertices and indices; its borders come
 * back to it through AddLine, with a border width of 0 that ends the recursion. Draw transforms
 * and tints a copy, so the stored shapes stay usable when the node moves.
 */
#include "engine/scene/DrawNode.h"

#include <cmath>
#include <numbers>

namespace engine {
namespace {

constexpr int kDiscCorners = 48;

// Clamped first, so shares outside 0 to 1 can't wrap around; 0.5 becomes 128.
uint8_t ToByte(float share) {
    return static_cast<uint8_t>(std::lround(std::clamp(share, 0.0f, 1.0f) * 255));
}

Color4 ToBytes(const Color4F& color) {
    return {ToByte(color.r), ToByte(color.g), ToByte(color.b), ToByte(color.a)};
}

}  // namespace

DrawNode* DrawNode::Create() {
    return MakeAutoreleased<DrawNode>();
}

void DrawNode::AddPolygon(std::span<const Vec2> points, const Color4F& fill, float border_width,
                          const Color4F& border) {
    // A fill that nobody sees must not cut as a stencil either.
    if (fill.a > 0 && points.size() >= 3) {
        const auto first = static_cast<uint16_t>(vertices_.size());
        for (const Vec2 point : points)
            vertices_.push_back({point, {}, ToBytes(fill)});
        // A fan around the first point, which is why the polygon has to be convex: four points
        // give 0, 1, 2 and 0, 2, 3.
        for (uint16_t i = 2; i < points.size(); ++i)
            for (const int corner : {0, i - 1, +i})
                indices_.push_back(first + corner);
    }
    if (border_width <= 0) return;
    for (size_t i = 0; i < points.size(); ++i)
        AddLine(points[i], points[(i + 1) % points.size()], border_width, border);
}

void DrawNode::AddDisc(Vec2 center, float radius, const Color4F& fill) {
    std::vector<Vec2> rim;
    for (int i = 0; i < kDiscCorners; ++i) {
        const float angle = 2 * std::numbers::pi_v<float> * i / kDiscCorners;
        rim.push_back(center + Vec2{std::cos(angle), std::sin(angle)} * radius);
    }
    AddPolygon(rim, fill, 0, {});
}

void DrawNode::AddLine(Vec2 from, Vec2 to, float width, const Color4F& color) {
    const float length = from.distance(to);
    // Also keeps the next line from dividing by zero.
    if (length <= 0) return;
    const Vec2 along = (to - from) * (width / 2 / length);  // reaches over the ends, so that corners close
    // From (0,0) to (10,0) with width 2, along is (1,0) and across (0,1), so the corners are
    // (-1,-1), (11,-1), (11,1) and (-1,1).
    const Vec2 across{-along.y, along.x};
    const Vec2 corners[] = {from - along - across, to + along - across, to + along + across,
                            from - along + across};
    AddPolygon(corners, color, 0, {});
}

void DrawNode::Clear() {
    vertices_.clear();
    indices_.clear();
}

void DrawNode::Draw(Renderer& renderer, const DrawState& state) {
    std::vector<Vertex> drawn = vertices_;
    for (Vertex& vertex : drawn) {
        vertex.position = state.world.Apply(vertex.position);
        vertex.color = state.Tint(vertex.color);
    }
    renderer.Triangles(nullptr, nullptr, blend_, drawn, indices_);
}

}  // namespace engine
