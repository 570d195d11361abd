/*
 * Ties the state machine to the object's methods and animations. Entering the ready or active
 * state calls Ready or Active, while the On and Play methods change state and start the matching
 * movement. When a frame step has nothing to play, its plain event runs at once, so the flow does
 * not stall. StartFsm has to come before events can be handled.
 */
#include "Implementary/GameObject/GameStateObject.h"

#include <algorithm>

void GameStateObject::StartFsm() {
    // Virtual, so derived kinds add their states before the machine is activated.
    register_fsm();
    states_.Activate();
}

void GameStateObject::HandleFsmEvent(int event_id) {
    // An event still being handled is ignored when raised again, which stops endless recursion.
    // With 5 in hand, a nested 5 returns at once, while a nested 6 is handled and popped before 5.
    if (!fsm() || std::ranges::count(events_in_hand_, event_id) > 0) return;
    // Handling may destroy this object; the weak reference tells, and the list must not be touched
    // then.
    const engine::Weak<GameStateObject> self(this);
    events_in_hand_.push_back(event_id);
    fsm()->HandleEvent(event_id);
    if (self) events_in_hand_.pop_back();
}

void GameStateObject::state_ready_enter(BaseState*) {
    Ready();
}

void GameStateObject::state_active_enter(BaseState*) {
    Active();
}

// Already in kReady, the work of entering is repeated directly; GoActive does the same for
// kActive.
void GameStateObject::GoReady() {
    if (IsOnReady()) {
        Ready();
    } else {
        GoState(kReady);
    }
}

void GameStateObject::GoActive() {
    if (IsOnActive()) {
        Active();
    } else {
        GoState(kActive);
    }
}

void GameStateObject::OnIdle() {
    if (OnIdleMoment())
        PlayMovementStep(on_idle_ani_id(), &GameStateObject::OnIdleEvent, &GameStateObject::OnIdleEvent);
}

void GameStateObject::OnDone() {
    if (OnDoneMoment())
        PlayMovementStep(on_done_ani_id(), &GameStateObject::OnDoneEvent, &GameStateObject::OnDoneEvent);
}

void GameStateObject::PlayHitStep(Start start) {
    PlayFrameStep(on_hit_ani_id(), start, &GameStateObject::OnHitEvent, &GameStateObject::OnHitEvent);
}

void GameStateObject::PlayTriggerStep(Start start) {
    PlayFrameStep(on_trigger_ani_id(), start, &GameStateObject::OnTriggerEvent,
                  &GameStateObject::OnTriggerEvent);
}

void GameStateObject::PlayFrameStep(EAniId id, Start start,
                                    void (GameStateObject::*event)(const std::string&),
                                    void (GameStateObject::*without)()) {
    SetVisible(true);
    const auto callback = engine::Bind(this, event);
    // Resumes only if asked to and if this very animation is the paused one; otherwise it is
    // played anew.
    const bool plays = start == Start::kWherePaused && IsPauseAni(id) ? ResumeFrameEventAni(id, callback)
                                                                      : PlayFrameEventAni(id, callback);
    // The call through the pointer is still virtual, so it reaches a derived override.
    if (!plays) (this->*without)();
}

bool GameStateObject::OnIdleMoment() {
    GoActive();
    return true;
}

bool GameStateObject::OnHitMoment() {
    GoState(kOnHit);
    return true;
}

bool GameStateObject::OnTriggerMoment() {
    GoState(kOnTrigger);
    return true;
}

// Not through the other form: derived kinds add to both.
void GameStateObject::OnDoneEvent(MovementEvent type) {
    if (type == MovementEvent::kComplete) GoState(kDone);
}

void GameStateObject::OnDoneEvent() {
    GoState(kDone);
}

void GameStateObject::Clear() {
    GameAniEventObject::Clear();
    // The states are gone after this, so the object needs StartFsm again, as the Init methods of
    // derived kinds do.
    states_.Remove();
}
