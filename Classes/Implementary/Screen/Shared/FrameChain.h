#pragma once
#include <cstdint>
#include <functional>

#include "engine/base/Weak.h"

namespace engine {
class Node;
}

// A step that asks for itself again, frame after frame: a countdown, a count-up. However often it is asked
// for, one step at most is waiting. It waits as an action of a node, so it also ends when that node's actions
// are stopped; it never outlives the chain, so the step may hold the chain's owner.
class FrameChain {
public:
    FrameChain();
    FrameChain(const FrameChain&) = delete;
    ~FrameChain();

    // Runs the step in the next frame, unless one is waiting already. A null node ends the chain.
    void Next(engine::Node* node, std::function<void()> step);
    void Stop();
    bool is_waiting() const;

private:
    int32_t tag_;  // of its actions; no other chain has it
    engine::Weak<engine::Node> node_;
};
