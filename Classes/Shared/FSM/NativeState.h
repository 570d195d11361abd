#pragma once
#include "Shared/FSM/BaseState.h"
#include "Shared/FSM/StateInfo.h"

// A plain state: enters at its first tick, updates at each, exits when its parent has moved on.
class NativeState : public BaseState {
public:
    using BaseState::BaseState;
    static NativeState* Create(int state_id);

    virtual bool Tick(float dt);  // false while inactive
    virtual void HandleEvent(int event_id);

    bool Init();
    void Clear();  // event records stay
    void OnEnter();
    void OnExit();

    bool IsRunning() const { return is_running_; }
    void set_is_running(bool running) { is_running_ = running; }
    StateInfo& state_info() { return state_info_; }

private:
    bool is_running_ = false;
    StateInfo state_info_;
};
