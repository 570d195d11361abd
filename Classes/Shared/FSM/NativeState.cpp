/*
 * Runs a state's callbacks as its two flags allow. The first tick enters and updates at once,
 * later ticks update, and events get through only while the state is active and running. An
 * inactive state does none of this.
 */
#include "Shared/FSM/NativeState.h"

#include "engine/base/Check.h"
#include "Shared/FSM/Fsm.h"

NativeState* NativeState::Create(int state_id) {
    GAME_CHECK(state_id != kNoState && state_id != kRootState);
    auto* state = engine::MakeAutoreleased<NativeState>(state_id);
    state->Init();
    return state;
}

bool NativeState::Init() {
    set_active(true);
    is_running_ = false;
    return true;
}

void NativeState::Clear() {
    state_info_.ClearOnUpdateInfos();
    state_info_.ClearOnEnterInfos();
    state_info_.ClearOnExitInfos();
    is_running_ = false;
    set_active(false);
}

void NativeState::OnEnter() {
    if (!is_active()) return;
    // Set before the callbacks, so that an event which one of them sends to this state is already
    // delivered; OnExit clears it after its callbacks for the same reason.
    is_running_ = true;
    state_info_.OnEnterCallback(this);
}

void NativeState::OnExit() {
    if (!is_active()) return;
    state_info_.OnExitCallback(this);
    is_running_ = false;
}

bool NativeState::Tick(float dt) {
    if (!is_active()) return false;
    if (!is_running_) OnEnter();
    state_info_.OnUpdateCallback(dt, this);
    return true;
}

void NativeState::HandleEvent(int event_id) {
    if (is_active() && is_running_) state_info_.OnEventCallback(event_id);
}
