#pragma once
#include <cstdint>

#include "engine/base/Ref.h"

namespace engine {

class Node;

// Something that a node does over time or at once. Start values are read at the first step, never when built.
class Action : public Ref {
public:
    virtual float duration() const { return 0; }  // infinite for ever

    // First step: the node is known, its present values can be read.
    virtual void Start(Node* node) {}
    // t from 0 to 1, eased; 1 is the last call and writes the end values exactly.
    virtual void Update(float t) {}

    // Runs on by some seconds. Gives what is left over of them when the action has ended, below 0 while it
    // has not.
    virtual double Advance(double delta);

    // Null unless a kind says how.
    virtual Action* Clone() const { return nullptr; }
    virtual Action* Reverse() const { return nullptr; }

    void SetTag(int32_t tag) { tag_ = tag; }
    int32_t tag() const { return tag_; }
    Node* node() const { return node_; }
    float elapsed() const { return static_cast<float>(elapsed_); }  // seconds since the first step

    // From the start, also one that has run before.
    void Begin(Node* node);
    // Stopped from inside a call: what a group has not done yet is left undone.
    virtual void Cancel() { cancelled_ = true; }

protected:
    bool cancelled() const { return cancelled_; }

    Node* node_ = nullptr;  // alive while the action runs

private:
    double elapsed_ = 0;  // many small steps add up to the frame
    int32_t tag_ = -1;    // compared as a 32-bit pattern
    bool cancelled_ = false;
};

}  // namespace engine
