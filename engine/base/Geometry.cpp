/*
 * Joins, inverts and applies plane transforms, which act on column vectors.
 */
#include "engine/base/Geometry.h"

namespace engine {

// The inner shift passes through this matrix: scaling by 2 after moving by 3 gives tx = 2 * 3 + 0
// = 6.
Affine Affine::operator*(const Affine& i) const {
    return {a * i.a + c * i.b, b * i.a + d * i.b,        a * i.c + c * i.d,
            b * i.c + d * i.d, a * i.tx + c * i.ty + tx, b * i.tx + d * i.ty + ty};
}

Affine Affine::Inverse() const {
    const float determinant = a * d - b * c;
    if (determinant == 0 || !std::isfinite(determinant)) return {0, 0, 0, 0, 0, 0};
    const float f = 1 / determinant;
    return {d * f, -b * f, -c * f, a * f, (c * ty - d * tx) * f, (b * tx - a * ty) * f};
}

Rect Affine::Apply(const Rect& box) const {
    // Turning or mirroring can make any corner the outermost: with a = -1, x from 0 to 10 becomes
    // -10 to 0.
    const Vec2 corners[] = {Apply(Vec2{box.x, box.y}), Apply(Vec2{box.max_x(), box.y}),
                            Apply(Vec2{box.x, box.max_y()}), Apply(Vec2{box.max_x(), box.max_y()})};
    Vec2 low = corners[0], high = corners[0];
    for (Vec2 p : corners) {
        low = {std::min(low.x, p.x), std::min(low.y, p.y)};
        high = {std::max(high.x, p.x), std::max(high.y, p.y)};
    }
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

}  // namespace engine
