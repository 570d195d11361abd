#pragma once
#include "engine/action/IntervalAction.h"
#include "engine/anim/Skeleton.h"

// Actions that run on a skeleton node but move one of its slots. The slot lives as long as that node.

// Scales the slot's bone.
class SlotScaleTo : public engine::ScaleToAction {
public:
    static SlotScaleTo* Create(engine::SkeletonSlot* slot, float duration, float scale_x, float scale_y);
    SlotScaleTo() : ScaleToAction(0, 1, 1) {}
    bool InitWithDuration(engine::SkeletonSlot* slot, float duration, float scale_x, float scale_y);

    void Start(engine::Node* node) override;
    void Update(float t) override;
    engine::Action* Clone() const override;
    engine::Action* Reverse() const override;  // there is none

private:
    engine::SkeletonSlot* slot_ = nullptr;
};

// From the slot's present alpha to opaque.
class SlotFadeIn : public engine::FadeAction {
public:
    static SlotFadeIn* Create(engine::SkeletonSlot* slot, float duration);
    SlotFadeIn() : FadeAction(0, 255) {}
    bool InitWithDuration(engine::SkeletonSlot* slot, float duration);

    void Start(engine::Node* node) override;
    void Update(float t) override;
    engine::Action* Clone() const override;

private:
    engine::SkeletonSlot* slot_ = nullptr;
};
