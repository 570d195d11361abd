#pragma once
#include <cmath>
#include <optional>

#include "engine/scene/Events.h"

// Tells a shake from how far the device's y has moved since the first sample.
class ShakeSensor {
public:
    void Use(const engine::Acceleration& sample) {
        if (!first_y_) first_y_ = sample.y;
    }
    bool IsShake(const engine::Acceleration& sample) const {
        return first_y_ && static_cast<float>(std::abs(*first_y_ - sample.y)) > kShake;
    }
    void Stop() { first_y_.reset(); }

private:
    static constexpr float kShake = 0.9f;  // g

    std::optional<double> first_y_;
};
