/*
 * Puts the states of a chest on top of an armature: each one goes through Rest first, which ends a
 * running opening, and then plays its animation.
 */
#include "Implementary/Screen/Shared/ChestArmature.h"

#include "Implementary/Screen/Shared/PlayToEnd.h"

using namespace engine;

void ChestArmature::Init(Armature* armature, const ChestKind& kind) {
    InitAniEventObj(armature, true);
    kind_ = kind;
}

void ChestArmature::BindTouch(Callback touched) {
    const bool was_touchable = touchable();
    AddBoneTouchListener(kind_.bone, [touched = std::move(touched)](Node*, TouchPhase phase, const Touch&) {
        if (phase == TouchPhase::kBegan) touched();
        return false;
    });
    // Puts back the state read above, so binding a listener can't make a closed chest touchable.
    set_touchable(was_touchable);
}

void ChestArmature::ShowClosed() {
    Rest(false);
    PlayAni(kind_.closed);
}

void ChestArmature::ShowReady() {
    Rest(true);
    PlayAni(kind_.ready);
}

void ChestArmature::ShowOpen() {
    Rest(false);
    PlayGoToAniLastFrame(kind_.opening);
}

void ChestArmature::PlayOpening(Callback opened) {
    Rest(false);
    is_opening_ = PlayToEnd(*this, kind_.opening, [this, opened] {
        // Comes before the callback, so that a state or a new opening started there is not undone.
        Rest(touchable());
        if (opened) opened();
    });
}

// Showing the last frame of the opening completes it once more, so its callback must be gone by then.
void ChestArmature::Rest(bool touchable) {
    is_opening_ = false;
    set_event_movement_info({});
    set_touchable(touchable);
}
