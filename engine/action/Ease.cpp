/*
 * Maps the linear share of an action's time to the share of its way, one formula for each curve.
 * The ends are settled before the choice of curve, so a formula only has to be right in between.
 */
#include "engine/action/Ease.h"

#include <cmath>
#include <numbers>

namespace engine {
namespace {

constexpr float kPi = std::numbers::pi_v<float>;
constexpr float kOvershoot = 1.70158f;
constexpr float kPeriod = 0.3f, kShift = kPeriod / 4;  // of the elastic curves

// Four parabolas of equal steepness, joined where they reach 1. The first gets there at 1 / 2.75,
// about 0.364; the second sinks to 0.75 at 1.5 / 2.75, about 0.545, and climbs back.
float Bounce(float t) {
    constexpr float kStrength = 7.5625f, kWidth = 2.75f;
    if (t < 1 / kWidth) return kStrength * t * t;
    const auto hop = [t](float middle, float floor) {
        const float x = t - middle / kWidth;
        return kStrength * x * x + floor;
    };
    if (t < 2 / kWidth) return hop(1.5f, 0.75f);
    if (t < 2.5f / kWidth) return hop(2.25f, 0.9375f);
    return hop(2.625f, 0.984375f);
}

float Wave(float t) {
    return std::sin(2 * kPi * (t - kShift) / kPeriod);
}

}  // namespace

float EaseAt(Ease ease, float t, float rate) {
    // Several formulas miss the ends: the exponential start would give 2^-10, about 0.001, at 0.
    if (t == 0 || t == 1) return t;
    const float back = t - 1;
    switch (ease) {
        case Ease::kLinear:
            return t;
        case Ease::kExponentialIn:
            return std::exp2(10 * back);
        case Ease::kExponentialOut:
            return 1 - std::exp2(-10 * t);
        case Ease::kExponentialInOut:
            return t < 0.5f ? 0.5f * std::exp2(10 * (2 * t - 1)) : 1 - 0.5f * std::exp2(-10 * (2 * t - 1));
        case Ease::kSineIn:
            return 1 - std::cos(kPi * t / 2);
        case Ease::kSineOut:
            return std::sin(kPi * t / 2);
        case Ease::kSineInOut:
            return 0.5f * (1 - std::cos(kPi * t));
        case Ease::kBackIn:
            // Goes below 0 first: at 0.5 it gives about -0.088.
            return t * t * ((kOvershoot + 1) * t - kOvershoot);
        case Ease::kBackOut:
            return back * back * ((kOvershoot + 1) * back + kOvershoot) + 1;
        case Ease::kBounceOut:
            return Bounce(t);
        case Ease::kElasticIn:
            return -std::exp2(10 * back) * Wave(back);
        case Ease::kElasticOut:
            return std::exp2(-10 * t) * Wave(t) + 1;
        case Ease::kQuadraticInOut:
            return t < 0.5f ? 2 * t * t : 1 - 2 * back * back;
        case Ease::kRateIn:
            return std::pow(t, rate);
        case Ease::kRateOut:
            // The inverse of kRateIn: with rate 2, 0.25 gives 0.5 here and 0.5 gives 0.25 there.
            // The rate must not be 0.
            return std::pow(t, 1 / rate);
        case Ease::kRateInOut:
            return t < 0.5f ? 0.5f * std::pow(2 * t, rate) : 1 - 0.5f * std::pow(2 - 2 * t, rate);
    }
    return t;
}

}  // namespace engine
