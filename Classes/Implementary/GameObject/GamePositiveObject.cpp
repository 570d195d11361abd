/*
 * Runs the dragged side of a drag and drop. A touch takes the object from kActive to kControl; a
 * hit or a trigger then records the target and plays its step. Letting go glides it home, where
 * release and done steps bring it back to idle. The current target and the collision flag are
 * shared by these steps, and a lock refuses touches during the glide and the release.
 */
#include "Implementary/GameObject/GamePositiveObject.h"

#include "engine/action/Actions.h"
#include "Implementary/GameObject/GameNegativeObject.h"
#include "Implementary/Screen/AnimationTools.h"
#include "Shared/Services/Common.h"

void GamePositiveObject::InitPositiveObj(engine::Node* node, bool remember) {
    InitObj(node, remember);
    StartFsm();
}

void GamePositiveObject::InitPositiveObj(engine::Armature* armature, bool remember) {
    InitAniObj(armature, remember);
    StartFsm();
}

void GamePositiveObject::InitPositiveObj(engine::Armature* armature, const std::string& bone, bool remember) {
    InitAniEventObj(armature, bone, remember);
    StartFsm();
}

void GamePositiveObject::InitPositiveObj(engine::Armature* armature, const std::string& bone, EAniId id,
                                         bool remember) {
    InitAniEventObj(armature, bone, id, remember);
    StartFsm();
}

void GamePositiveObject::set_current_target(GameNegativeObject* target) {
    current_target_ = target;
}

bool GamePositiveObject::register_fsm() {
    return AddStates<GamePositiveObject>(
        {&GamePositiveObject::state_control_enter, &GamePositiveObject::state_control_exit});
}

// Unlike the negative object this one does not vanish: kDone is passed through on the way back to
// kActive.
void GamePositiveObject::state_done_enter(BaseState*) {
    OnIdle();
}

void GamePositiveObject::OnTouch() {
    if (OnTouchMoment())
        PlayMovementStep(on_touch_ani_id(), &GamePositiveObject::OnTouchEvent,
                         &GamePositiveObject::OnTouchEvent);
}

void GamePositiveObject::OnHit(GameNegativeObject* target) {
    // Set before the moment is asked, so that overrides can use it, and taken back when the moment
    // refuses.
    current_target_ = target;
    if (OnHitMoment()) {
        PlayHitStep();
    } else {
        current_target_ = nullptr;
    }
}

void GamePositiveObject::OnTrigger(GameNegativeObject* target) {
    current_target_ = target;
    if (OnTriggerMoment()) {
        PlayTriggerStep();
    } else {
        current_target_ = nullptr;
    }
}

void GamePositiveObject::OnRelease() {
    if (OnReleaseMoment())
        PlayMovementStep(on_release_ani_id(), &GamePositiveObject::OnReleaseEvent,
                         &GamePositiveObject::OnReleaseEvent);
}

// The glide holds the lock and drops it on arrival; OnRelease comes next and locks again until
// OnReleaseEvent.
void GamePositiveObject::FlyHome() {
    TurnInitialPos(engine::Call(this, &GamePositiveObject::OnRelease));
}

bool GamePositiveObject::OnTouchMoment() {
    GoState(kControl);
    return true;
}

bool GamePositiveObject::OnHitMoment() {
    // Raised before the state changes, so code run on entering kOnHit already sees it.
    is_collision_ = true;
    return GameStateObject::OnHitMoment();
}

bool GamePositiveObject::OnReleaseMoment() {
    current_target_ = nullptr;
    is_collision_ = false;
    // OnReleaseEvent undoes this, so an override that replaces that method must unlock too, or the
    // object refuses further touches.
    Lock();
    return true;
}

// This class's own form: derived kinds add to both.
void GamePositiveObject::OnReleaseEvent(MovementEvent type) {
    if (type == MovementEvent::kComplete) GamePositiveObject::OnReleaseEvent();
}

void GamePositiveObject::OnReleaseEvent() {
    UnLock();
    OnDone();
}

bool GamePositiveObject::CollisionTarget() {
    // The target is asked last, so its OnCollision runs only while a hit is really in progress.
    return IsOnHit() && is_collision_ && current_target_ && current_target_->OnCollision(this);
}

void GamePositiveObject::CollisionTargetStop() {
    if (current_target_) current_target_->OnCollisionStop();
}

void GamePositiveObject::OnHitStop() {
    StopAni();
    // Must come before OnHitComplete, which may forget the target that has to be paused.
    CollisionTargetStop();
    OnHitComplete();
}

// Chooses the way back by the state before the present one. An object hit while in the hand has
// kControl there: it shows the last frame of its touch movement, returns to kControl and forgets
// its target.
void GamePositiveObject::OnHitComplete() {
    const int before = fsm() ? fsm()->previous_state_id() : kNoState;
    const auto show_touched = [this] {
        if (armature())
            Common::SharedAnimationTools()->GoToLastFramePlayAnimation(armature(), on_touch_ani_id());
    };
    switch (before) {
        case kActive:
            OnIdle();
            // Cleared after OnIdle, so idle overrides can still read the target.
            current_target_ = nullptr;
            break;
        case kControl:
        // A hit that followed another hit also goes back to the hand.
        case kOnHit:
            show_touched();
            GoState(kControl);
            current_target_ = nullptr;
            break;
        // Neither the state nor the target changes here; the picture and the collision flag do.
        case kOnTrigger:
            show_touched();
            break;
        default:
            // Any other earlier state, or no state machine, leaves the collision flag as it was.
            return;
    }
    is_collision_ = false;
}

bool GamePositiveObject::UserTouchBegin(int, engine::Vec2) {
    if (is_lock()) return false;
    // During a trigger the touch is accepted, but OnTouch does not run again and the state stays.
    if (!IsOnActive()) return IsOnTrigger();
    OnTouch();
    return true;
}

bool GamePositiveObject::UserTouchMove(int, engine::Vec2) {
    return !is_lock() && (IsOnControl() || IsOnTrigger() || IsOnHit() || IsOnDone());
}

bool GamePositiveObject::UserTouchEnd(int, engine::Vec2) {
    if (is_lock()) return false;
    // A triggered object takes the end of the touch but does not fly home.
    if (IsOnTrigger()) return true;
    if (!IsOnControl() && !IsOnHit() && !IsOnDone()) return false;
    FlyHome();
    return true;
}

bool GamePositiveObject::UserTouchCancelled(int touch_id, engine::Vec2 location) {
    // A cancelled touch counts as letting go, so the object is not left hanging where the finger
    // lost it.
    return UserTouchEnd(touch_id, location);
}

void GamePositiveObject::CopyFrom(engine::Ref* other) {
    GameStateObject::CopyFrom(other);
    if (const auto* source = dynamic_cast<GamePositiveObject*>(other))
        current_target_ = source->current_target_;
}

void GamePositiveObject::Ready() {
    GameStateObject::Ready();
    current_target_ = nullptr;
    is_collision_ = false;
}

void GamePositiveObject::Clear() {
    current_target_ = nullptr;
    is_collision_ = false;
    GameStateObject::Clear();
}
