/*
 * Keeps an action's clock: Begin resets it for a new run, Advance turns elapsed seconds into
 * Update's share of the duration.
 */
#include "engine/action/Action.h"

namespace engine {

void Action::Begin(Node* node) {
    node_ = node;
    elapsed_ = 0;
    cancelled_ = false;
    Start(node);
}

double Action::Advance(double delta) {
    elapsed_ += delta;
    const float length = duration();
    if (elapsed_ < length) {
        Update(static_cast<float>(elapsed_ / length));
        return -1;
    }
    Update(1);
    // At 1.25 seconds, an action of 1 second leaves 0.25.
    return elapsed_ - length;
}

}  // namespace engine
