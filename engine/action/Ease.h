#pragma once

namespace engine {

enum class Ease {
    kLinear,
    kExponentialIn,
    kExponentialOut,
    kExponentialInOut,
    kSineIn,
    kSineOut,
    kSineInOut,
    kBackIn,
    kBackOut,
    kBounceOut,
    kElasticIn,
    kElasticOut,
    kQuadraticInOut,
    kRateIn,  // these three take a rate
    kRateOut,
    kRateInOut,
};

// The curve at t, exactly 0 at 0 and 1 at 1. Back and elastic leave 0..1 between.
float EaseAt(Ease ease, float t, float rate = 1);

}  // namespace engine
