#include "Implementary/GameObject/GameNegativeObject.h"

#include "Implementary/GameObject/GamePositiveObject.h"
#include "Implementary/GameObject/ObjectSteps.h"

void GameNegativeObject::StartFsm() {
    register_fsm();
    states_.Activate();
}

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
    using Self = GameNegativeObject;
    return states_.Add<Self>(this, {{&Self::state_ready_enter, &Self::state_ready_exit},
                                    {&Self::state_active_enter, &Self::state_active_exit},
                                    {&Self::state_action_enter, &Self::state_action_exit},
                                    {&Self::state_on_trigger_enter, &Self::state_on_trigger_exit},
                                    {&Self::state_on_hit_enter, &Self::state_on_hit_exit},
                                    {&Self::state_done_enter, &Self::state_done_exit}});
}

void GameNegativeObject::HandleFsmEvent(int event_id) {
    if (fsm()) fsm()->HandleEvent(event_id);
}

void GameNegativeObject::state_ready_enter(BaseState*) {
    Ready();
}

void GameNegativeObject::state_active_enter(BaseState*) {
    Active();
}

void GameNegativeObject::state_done_enter(BaseState*) {
    Gone();
    current_target_ = nullptr;
}

void GameNegativeObject::Gone() {
    StopAll();
    SetVisible(false);
}

void GameNegativeObject::GoReady() {
    if (IsOnReady()) {
        Ready();
    } else {
        states_.Go(kReady);
    }
}

void GameNegativeObject::GoActive() {
    if (IsOnActive()) {
        Active();
    } else {
        states_.Go(kActive);
    }
}

void GameNegativeObject::GoGone() {
    if (IsOnDone()) {
        Gone();
    } else {
        states_.Go(kDone);
    }
}

void GameNegativeObject::OnIdle() {
    if (!OnIdleMoment()) return;
    SetVisible(true);
    PlayMovementStep(this, on_idle_ani_id(), &GameNegativeObject::OnIdleEvent,
                     &GameNegativeObject::OnIdleEvent);
}

void GameNegativeObject::OnAction() {
    if (!OnActionMoment()) return;
    SetVisible(true);
    PlayMovementStep(this, on_action_ani_id(), &GameNegativeObject::OnActionEvent,
                     &GameNegativeObject::OnActionEvent);
}

bool GameNegativeObject::OnHit(GamePositiveObject* dragged) {
    current_target_ = dragged;
    if (!OnHitMoment()) return false;
    SetVisible(true);
    PlayFrameStep(this, on_hit_ani_id(), &GameNegativeObject::OnHitEvent, &GameNegativeObject::OnHitEvent,
                  true);
    return true;
}

bool GameNegativeObject::OnTrigger(GamePositiveObject* dragged) {
    current_target_ = dragged;
    Active();
    if (!OnTriggerMoment()) return false;
    PlayFrameStep(this, on_trigger_ani_id(), &GameNegativeObject::OnTriggerEvent,
                  &GameNegativeObject::OnTriggerEvent, true);
    return true;
}

void GameNegativeObject::OnDone() {
    if (!OnDoneMoment()) return;
    SetVisible(true);
    PlayMovementStep(this, on_done_ani_id(), &GameNegativeObject::OnDoneEvent,
                     &GameNegativeObject::OnDoneEvent);
}

bool GameNegativeObject::OnIdleMoment() {
    GoActive();
    return true;
}

bool GameNegativeObject::OnActionMoment() {
    states_.Go(kAction);
    return true;
}

bool GameNegativeObject::OnHitMoment() {
    states_.Go(kOnHit);
    return true;
}

bool GameNegativeObject::OnTriggerMoment() {
    states_.Go(kOnTrigger);
    return true;
}

void GameNegativeObject::OnDoneEvent(MovementEvent type) {
    if (type == MovementEvent::kComplete) GoGone();
}

void GameNegativeObject::OnDoneEvent() {
    GoGone();
}

void GameNegativeObject::OnCollisionStop() {
    PauseAni();
}

void GameNegativeObject::OnCollisionComplete() {
    if (current_target_) current_target_->CollisionTargetComplete(this);
}

void GameNegativeObject::CopyFrom(engine::Ref* other) {
    GameAniEventObject::CopyFrom(other);
    if (const auto* source = dynamic_cast<GameNegativeObject*>(other))
        current_target_ = source->current_target_;
}

void GameNegativeObject::Ready() {
    GameAniEventObject::Ready();
    current_target_ = nullptr;
}

void GameNegativeObject::Clear() {
    GameAniEventObject::Clear();
    current_target_ = nullptr;
    states_.Remove();
}
