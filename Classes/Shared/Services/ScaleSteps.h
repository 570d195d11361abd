#pragma once
#include <span>
#include <vector>

#include "engine/action/Actions.h"

// One step of a squash-and-stretch effect.
struct ScaleStep {
    float time;  // share of the whole effect
    float x, y;  // shares of the scale at rest
    engine::Ease ease;
    float rate = 1;
};

// Something pops up from nothing.
inline constexpr float kPopTime = 0.56f;
inline constexpr ScaleStep kPopSteps[] = {
    {0.1f, 0.3f, 1.4f, engine::Ease::kElasticIn},     {0.1f, 0.7f, 1.2f, engine::Ease::kRateIn, 1.2f},
    {0.2f, 1.2f, 0.7f, engine::Ease::kRateOut, 1.2f}, {0.15f, 0.9f, 1.1f, engine::Ease::kRateIn},
    {0.15f, 1.1f, 0.9f, engine::Ease::kRateOut},      {0.3f, 1, 1, engine::Ease::kElasticOut},
};

// The steps one after the other; scale_to(seconds, x, y) makes the action that scales.
template <class ScaleTo>
engine::Action* RunScaleSteps(std::span<const ScaleStep> steps, float time, engine::Vec2 rest,
                              ScaleTo scale_to) {
    std::vector<engine::Action*> chain;
    for (const ScaleStep& step : steps)
        chain.push_back(engine::Eased(scale_to(time * step.time, rest.x * step.x, rest.y * step.y), step.ease,
                                      step.rate));
    return engine::Sequence(chain);
}
