#pragma once
#include <algorithm>
#include <cmath>

namespace engine {

struct Vec2 {
    float x = 0, y = 0;

    bool operator==(const Vec2&) const = default;
    Vec2 operator+(Vec2 o) const { return {x + o.x, y + o.y}; }
    Vec2 operator-(Vec2 o) const { return {x - o.x, y - o.y}; }
    Vec2 operator-() const { return {-x, -y}; }
    Vec2 operator*(float f) const { return {x * f, y * f}; }
    Vec2 operator/(float f) const { return {x / f, y / f}; }
    Vec2& operator+=(Vec2 o) { return *this = *this + o; }
    Vec2& operator-=(Vec2 o) { return *this = *this - o; }
    float length() const { return std::hypot(x, y); }
    float distance(Vec2 o) const { return (*this - o).length(); }
};

struct Vec3 {
    float x = 0, y = 0, z = 0;
    bool operator==(const Vec3&) const = default;
};

struct Size {
    float width = 0, height = 0;
    bool operator==(const Size&) const = default;
    Size operator*(float f) const { return {width * f, height * f}; }
};

struct Rect {
    float x = 0, y = 0, width = 0, height = 0;

    bool operator==(const Rect&) const = default;
    float max_x() const { return x + width; }
    float max_y() const { return y + height; }
    Vec2 center() const { return {x + width / 2, y + height / 2}; }
    bool Contains(Vec2 p) const { return p.x >= x && p.x <= max_x() && p.y >= y && p.y <= max_y(); }
    bool Intersects(const Rect& o) const {  // a shared edge counts
        return x <= o.max_x() && o.x <= max_x() && y <= o.max_y() && o.y <= max_y();
    }
};

// A plane transform: x' = a x + c y + tx, y' = b x + d y + ty.
struct Affine {
    float a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

    Vec2 Apply(Vec2 p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }
    // First the inner one, then this.
    Affine operator*(const Affine& inner) const;
    // Of a transform that flattens (scale 0) the inverse sends everything to the origin.
    Affine Inverse() const;
    // The upright box round a transformed one.
    Rect Apply(const Rect& box) const;
};

}  // namespace engine
