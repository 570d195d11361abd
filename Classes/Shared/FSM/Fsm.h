#pragma once
#include "Shared/FSM/NestedState.h"

inline constexpr int kNoState = -1;
inline constexpr int kRootState = -2;

// The root of a state machine. Made through FsmScheduler::AddFsm, which ticks it.
class Fsm : public NestedState {
public:
    Fsm() : NestedState(kRootState) {}
    static Fsm* Create(bool active);

    // Makes a child of the named nested state current (kRootState is the machine itself).
    void GoState(int parent_id, int state_id);
};
