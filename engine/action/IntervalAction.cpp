/*
 * Start reads the node's present values and Update writes the value for the share t of the way, so
 * Start must come before Update.
 */
#include "engine/action/IntervalAction.h"

#include <cmath>

#include "engine/scene/Node.h"

namespace engine {

void ScaleToAction::Start(Node* node) {
    start_ = {node->scale_x(), node->scale_y(), 1};
    delta_ = {end_.x - start_.x, end_.y - start_.y, end_.z - start_.z};
}

void ScaleToAction::Update(float t) {
    // Start plus delta can round off the target, so the end is written exactly.
    if (t == 1)
        node_->SetScale(end_.x, end_.y);
    else
        node_->SetScale(start_.x + delta_.x * t, start_.y + delta_.y * t);
}

void FadeAction::Start(Node* node) {
    from_ = static_cast<uint8_t>(node->opacity());
}

void FadeAction::Update(float t) {
    const float way = static_cast<float>(to_) - from_;
    node_->SetOpacity(static_cast<int>(std::lround(from_ + way * t)));
}

}  // namespace engine
