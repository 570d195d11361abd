#pragma once

namespace engine {

enum class BlendFactor { kZero, kOne, kSourceAlpha, kDestinationAlpha, kOneMinusSourceAlpha };

// For all four channels; colours are premultiplied.
struct Blend {
    BlendFactor source = BlendFactor::kOne;
    BlendFactor destination = BlendFactor::kOneMinusSourceAlpha;
    bool operator==(const Blend&) const = default;
};

}  // namespace engine
