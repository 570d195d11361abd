/*
 * Tweens one slot of a skeleton, either its bone's scale or its alpha, and ignores the node that
 * the action runs on. Start reads the slot's present value, so it has to come before Update, which
 * blends from that value to the target as t goes from 0 to 1.
 */
#include "Shared/Tools/SpineAction.h"

#include "engine/base/Check.h"
#include "engine/base/Retained.h"

using namespace engine;

SlotScaleTo* SlotScaleTo::Create(SkeletonSlot* slot, float duration, float scale_x, float scale_y) {
    auto* action = MakeAutoreleased<SlotScaleTo>();
    action->InitWithDuration(slot, duration, scale_x, scale_y);
    return action;
}

bool SlotScaleTo::InitWithDuration(SkeletonSlot* slot, float duration, float scale_x, float scale_y) {
    GAME_CHECK(slot);
    slot_ = slot;
    duration_ = duration;
    end_ = {scale_x, scale_y, 1};
    return true;
}

void SlotScaleTo::Start(Node*) {
    if (!GAME_CHECK(slot_)) return;
    start_ = {slot_->bone->scale_x, slot_->bone->scale_y, 1};
    delta_ = {end_.x - start_.x, end_.y - start_.y, 0};
}

void SlotScaleTo::Update(float t) {
    if (!slot_) return;
    // The last step writes the target itself, since start plus delta can miss it by a rounding
    // error.
    slot_->bone->scale_x = t == 1 ? end_.x : start_.x + delta_.x * t;
    slot_->bone->scale_y = t == 1 ? end_.y : start_.y + delta_.y * t;
}

Action* SlotScaleTo::Clone() const {
    return Create(slot_, duration_, end_.x, end_.y);
}

Action* SlotScaleTo::Reverse() const {
    GAME_CHECK(false, "reverse() not supported in ScaleTo");
    return nullptr;
}

SlotFadeIn* SlotFadeIn::Create(SkeletonSlot* slot, float duration) {
    auto* action = MakeAutoreleased<SlotFadeIn>();
    action->InitWithDuration(slot, duration);
    return action;
}

bool SlotFadeIn::InitWithDuration(SkeletonSlot* slot, float duration) {
    GAME_CHECK(slot);
    slot_ = slot;
    duration_ = duration;
    return true;
}

void SlotFadeIn::Start(Node*) {
    // The fraction is cut off: an alpha of 0.5 is kept as 127.
    if (slot_) from_ = static_cast<uint8_t>(slot_->color[3] * 255);
}

void SlotFadeIn::Update(float t) {
    // From 127 to 255, t = 0.5 gives 191 / 255, about 0.75.
    if (slot_) slot_->color[3] = (static_cast<float>(from_) + static_cast<float>(to_ - from_) * t) / 255;
}

Action* SlotFadeIn::Clone() const {
    return Create(slot_, duration_);
}
