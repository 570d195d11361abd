#pragma once
#include <string>

#include "engine/base/Geometry.h"

namespace engine {

class Texture;

enum class AlignX { kLeft, kCenter, kRight };
enum class AlignY { kTop, kCenter, kBottom };

struct TextStyle {
    std::string font = "default.ttf";
    float size = 20;
    AlignX align_x = AlignX::kLeft;
    AlignY align_y = AlignY::kTop;
    Size area;  // a side of 0 is free; a width above 0 wraps

    bool operator==(const TextStyle&) const = default;
};

// White text as a picture, in the resolution of the screen; sizes are in points.
class Font {
public:
    static Size Measure(const std::string& text, const TextStyle& style);
    static Texture* Draw(const std::string& text, const TextStyle& style);  // null for an empty text
};

}  // namespace engine
