#include "Implementary/GameObject/GamePositiveObject.h"

#include "engine/action/Actions.h"
#include "Implementary/GameObject/GameNegativeObject.h"
#include "Implementary/GameObject/ObjectSteps.h"
#include "Implementary/Screen/AnimationTools.h"
#include "Shared/Services/Common.h"

void GamePositiveObject::StartFsm() {
    register_fsm();
    states_.Activate();
}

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
    using Self = GamePositiveObject;
    return states_.Add<Self>(this, {{&Self::state_ready_enter, &Self::state_ready_exit},
                                    {&Self::state_active_enter, &Self::state_active_exit},
                                    {&Self::state_control_enter, &Self::state_control_exit},
                                    {&Self::state_on_trigger_enter, &Self::state_on_trigger_exit},
                                    {&Self::state_on_hit_enter, &Self::state_on_hit_exit},
                                    {&Self::state_done_enter, &Self::state_done_exit}});
}

void GamePositiveObject::state_ready_enter(BaseState*) {
    Ready();
}

void GamePositiveObject::state_active_enter(BaseState*) {
    Active();
}

void GamePositiveObject::state_done_enter(BaseState*) {
    OnIdle();
}

void GamePositiveObject::GoReady() {
    if (IsOnReady()) {
        Ready();
    } else {
        states_.Go(kReady);
    }
}

void GamePositiveObject::GoActive() {
    if (IsOnActive()) {
        Active();
    } else {
        states_.Go(kActive);
    }
}

void GamePositiveObject::OnIdle() {
    if (!OnIdleMoment()) return;
    SetVisible(true);
    PlayMovementStep(this, on_idle_ani_id(), &GamePositiveObject::OnIdleEvent,
                     &GamePositiveObject::OnIdleEvent);
}

void GamePositiveObject::OnTouch() {
    if (!OnTouchMoment()) return;
    SetVisible(true);
    PlayMovementStep(this, on_touch_ani_id(), &GamePositiveObject::OnTouchEvent,
                     &GamePositiveObject::OnTouchEvent);
}

void GamePositiveObject::OnHit(GameNegativeObject* target) {
    current_target_ = target;
    if (!OnHitMoment()) {
        current_target_ = nullptr;
        return;
    }
    SetVisible(true);
    PlayFrameStep(this, on_hit_ani_id(), &GamePositiveObject::OnHitEvent, &GamePositiveObject::OnHitEvent);
}

void GamePositiveObject::OnTrigger(GameNegativeObject* target) {
    current_target_ = target;
    if (!OnTriggerMoment()) {
        current_target_ = nullptr;
        return;
    }
    SetVisible(true);
    PlayFrameStep(this, on_trigger_ani_id(), &GamePositiveObject::OnTriggerEvent,
                  &GamePositiveObject::OnTriggerEvent);
}

void GamePositiveObject::OnRelease() {
    if (!OnReleaseMoment()) return;
    SetVisible(true);
    PlayMovementStep(this, on_release_ani_id(), &GamePositiveObject::OnReleaseEvent,
                     &GamePositiveObject::OnReleaseEvent);
}

void GamePositiveObject::OnDone() {
    if (!OnDoneMoment()) return;
    SetVisible(true);
    PlayMovementStep(this, on_done_ani_id(), &GamePositiveObject::OnDoneEvent,
                     &GamePositiveObject::OnDoneEvent);
}

bool GamePositiveObject::OnIdleMoment() {
    GoActive();
    return true;
}

bool GamePositiveObject::OnTouchMoment() {
    states_.Go(kControl);
    return true;
}

bool GamePositiveObject::OnHitMoment() {
    states_.Go(kOnHit);
    is_collision_ = true;
    return true;
}

bool GamePositiveObject::OnTriggerMoment() {
    states_.Go(kOnTrigger);
    return true;
}

bool GamePositiveObject::OnReleaseMoment() {
    current_target_ = nullptr;
    is_collision_ = false;
    Lock();
    return true;
}

void GamePositiveObject::OnReleaseEvent(MovementEvent type) {
    if (type == MovementEvent::kComplete) OnReleaseEvent();
}

void GamePositiveObject::OnReleaseEvent() {
    UnLock();
    OnDone();
}

void GamePositiveObject::OnDoneEvent(MovementEvent type) {
    if (type == MovementEvent::kComplete) OnDoneEvent();
}

void GamePositiveObject::OnDoneEvent() {
    states_.Go(kDone);
}

bool GamePositiveObject::CollisionTarget() {
    return IsOnHit() && is_collision_ && current_target_ && current_target_->OnCollision(this);
}

void GamePositiveObject::CollisionTargetStop() {
    if (current_target_) current_target_->OnCollisionStop();
}

void GamePositiveObject::OnHitStop() {
    StopAni();
    CollisionTargetStop();
    OnHitComplete();
}

void GamePositiveObject::OnHitComplete() {
    const int before = fsm() ? fsm()->previous_state_id() : kNoState;
    const bool was_held = before == kControl || before == kOnHit;
    if (before == kActive) OnIdle();
    if ((was_held || before == kOnTrigger) && armature())
        Common::SharedAnimationTools()->GoToLastFramePlayAnimation(armature(), on_touch_ani_id());
    if (was_held) states_.Go(kControl);
    if (was_held || before == kActive) current_target_ = nullptr;
    if (was_held || before == kActive || before == kOnTrigger) is_collision_ = false;
}

bool GamePositiveObject::UserTouchBegin(int, engine::Vec2) {
    if (is_lock()) return false;
    if (!IsOnActive()) return IsOnTrigger();
    OnTouch();
    return true;
}

bool GamePositiveObject::UserTouchMove(int, engine::Vec2) {
    return !is_lock() && (IsOnControl() || IsOnTrigger() || IsOnHit() || IsOnDone());
}

bool GamePositiveObject::UserTouchEnd(int, engine::Vec2) {
    if (is_lock()) return false;
    if (IsOnTrigger()) return true;
    if (!IsOnControl() && !IsOnHit() && !IsOnDone()) return false;
    TurnInitialPos(engine::Call(this, &GamePositiveObject::OnRelease));
    return true;
}

bool GamePositiveObject::UserTouchCancelled(int touch_id, engine::Vec2 location) {
    return UserTouchEnd(touch_id, location);
}

void GamePositiveObject::CopyFrom(engine::Ref* other) {
    GameAniEventObject::CopyFrom(other);
    if (const auto* source = dynamic_cast<GamePositiveObject*>(other))
        current_target_ = source->current_target_;
}

void GamePositiveObject::Ready() {
    GameAniEventObject::Ready();
    current_target_ = nullptr;
    is_collision_ = false;
}

void GamePositiveObject::Clear() {
    GameAniEventObject::Clear();
    current_target_ = nullptr;
    is_collision_ = false;
    states_.Remove();
}
