/*
 * Colours as bytes with or without alpha, and as floats. Each wider type can be built from the one
 * before it, and only rgb() goes back, by dropping the alpha.
 */
#pragma once
#include <cstdint>

namespace engine {

struct Color3 {
    uint8_t r = 255, g = 255, b = 255;
    bool operator==(const Color3&) const = default;

    // Only declared here: Color3 is incomplete inside its own braces, so the constexpr definitions
    // have to follow the struct.
    static const Color3 kWhite, kBlack, kRed, kGreen, kBlue, kYellow, kGrey, kOrange;
};

struct Color4 {
    uint8_t r = 255, g = 255, b = 255, a = 255;

    Color4() = default;
    constexpr Color4(uint8_t red, uint8_t green, uint8_t blue, uint8_t alpha = 255)
        : r(red), g(green), b(blue), a(alpha) {}
    // Not explicit, so a Color3 can stand where a Color4 is expected; it comes out opaque.
    constexpr Color4(Color3 c, uint8_t alpha = 255) : r(c.r), g(c.g), b(c.b), a(alpha) {}
    bool operator==(const Color4&) const = default;
    constexpr Color3 rgb() const { return {r, g, b}; }
};

// Straight colour in shares of 1.
struct Color4F {
    // Starts as transparent black, while the byte types start as white.
    float r = 0, g = 0, b = 0, a = 0;

    Color4F() = default;
    constexpr Color4F(float red, float green, float blue, float alpha)
        : r(red), g(green), b(blue), a(alpha) {}
    // 255 becomes exactly 1, and 128 about 0.502.
    constexpr Color4F(Color4 c) : r(c.r / 255.0f), g(c.g / 255.0f), b(c.b / 255.0f), a(c.a / 255.0f) {}
    bool operator==(const Color4F&) const = default;
};

inline constexpr Color3 Color3::kWhite{255, 255, 255};
inline constexpr Color3 Color3::kBlack{0, 0, 0};
inline constexpr Color3 Color3::kRed{255, 0, 0};
inline constexpr Color3 Color3::kGreen{0, 255, 0};
inline constexpr Color3 Color3::kBlue{0, 0, 255};
inline constexpr Color3 Color3::kYellow{255, 255, 0};
inline constexpr Color3 Color3::kGrey{166, 166, 166};
inline constexpr Color3 Color3::kOrange{255, 127, 0};

}  // namespace engine
