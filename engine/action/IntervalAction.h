#pragma once
#include "engine/action/Action.h"
#include "engine/base/Color.h"
#include "engine/base/Geometry.h"

namespace engine {

// An action with a length in seconds.
class IntervalAction : public Action {
public:
    explicit IntervalAction(float duration) : duration_(duration > 0 ? duration : 0) {}
    float duration() const override { return duration_; }

protected:
    float duration_;
};

// Its base Start writes nothing to the node, so that a derived class can scale something else.
class ScaleToAction : public IntervalAction {
public:
    ScaleToAction(float duration, float x, float y, float z = 1) : IntervalAction(duration), end_{x, y, z} {}
    void Start(Node* node) override;
    void Update(float t) override;

protected:
    Vec3 start_, end_, delta_;
};

class FadeAction : public IntervalAction {
public:
    FadeAction(float duration, uint8_t to) : IntervalAction(duration), to_(to) {}
    void Start(Node* node) override;
    void Update(float t) override;

protected:
    uint8_t from_ = 0, to_;
};

}  // namespace engine
