/*
 * Runs the receiving side of a drag. Binding a node or armature starts the state machine; a hit or
 * a trigger then keeps the dragged object as the current target and plays its step if the moment
 * method agrees. A completed done step leads to a stopped, hidden object, and entering kDone also
 * forgets the target.
 */
#include "Implementary/GameObject/GameNegativeObject.h"

#include "Implementary/GameObject/GamePositiveObject.h"

void GameNegativeObject::InitNegativeObj(engine::Node* node, bool remember) {
    InitObj(node, remember);
    StartFsm();
}

void GameNegativeObject::InitNegativeObj(engine::Armature* armature, const std::string&, bool remember) {
    InitAniObj(armature, remember);
    StartFsm();
}

void GameNegativeObject::InitNegativeObj(engine::Armature* armature, const std::string&, EAniId id,
                                         bool remember) {
    InitAniObj(armature, id, remember);
    StartFsm();
}

void GameNegativeObject::set_current_target(GamePositiveObject* target) {
    current_target_ = target;
}

bool GameNegativeObject::register_fsm() {
    return AddStates<GameNegativeObject>(
        {&GameNegativeObject::state_action_enter, &GameNegativeObject::state_action_exit});
}

// Gone runs first, so an override of it can still read the target.
void GameNegativeObject::state_done_enter(BaseState*) {
    Gone();
    current_target_ = nullptr;
}

void GameNegativeObject::Gone() {
    StopAll();
    SetVisible(false);
}

// From another state, kDone reaches Gone through state_done_enter; when already there, Gone is
// called directly.
void GameNegativeObject::GoGone() {
    if (IsOnDone()) {
        Gone();
    } else {
        GoState(kDone);
    }
}

void GameNegativeObject::OnAction() {
    if (OnActionMoment())
        PlayMovementStep(on_action_ani_id(), &GameNegativeObject::OnActionEvent,
                         &GameNegativeObject::OnActionEvent);
}

bool GameNegativeObject::OnHit(GamePositiveObject* dragged) {
    // Set before the moment is asked, so that overrides can use it; a refusal leaves it set.
    current_target_ = dragged;
    if (!OnHitMoment()) return false;
    PlayHitStep(Start::kWherePaused);
    return true;
}

bool GameNegativeObject::OnTrigger(GamePositiveObject* dragged) {
    current_target_ = dragged;
    // Comes before the moment, so the object is shown, restored and unlocked even when the trigger
    // is then refused.
    Active();
    if (!OnTriggerMoment()) return false;
    PlayTriggerStep(Start::kWherePaused);
    return true;
}

bool GameNegativeObject::OnActionMoment() {
    GoState(kAction);
    return true;
}

void GameNegativeObject::OnDoneEvent(MovementEvent type) {
    if (type == MovementEvent::kComplete) GoGone();
}

void GameNegativeObject::OnDoneEvent() {
    GoGone();
}

// Paused rather than stopped, so that the next OnHit, which asks for kWherePaused, can go on from
// there.
void GameNegativeObject::OnCollisionStop() {
    PauseAni();
}

void GameNegativeObject::OnCollisionComplete() {
    if (current_target_) current_target_->CollisionTargetComplete(this);
}

void GameNegativeObject::CopyFrom(engine::Ref* other) {
    GameStateObject::CopyFrom(other);
    if (const auto* source = dynamic_cast<GameNegativeObject*>(other))
        current_target_ = source->current_target_;
}

void GameNegativeObject::Ready() {
    GameStateObject::Ready();
    current_target_ = nullptr;
}

void GameNegativeObject::Clear() {
    current_target_ = nullptr;
    GameStateObject::Clear();
}
