#pragma once
#include "Shared/FSM/Fsm.h"
#include "Shared/FSM/StableList.h"

// All root machines, ticked once a frame in the order of their creation.
class FsmScheduler {
public:
    static FsmScheduler* SharedFsmScheduler();

    Fsm* AddFsm();
    bool RemoveFsm(Fsm* machine);
    void Tick(float dt);  // machines added meanwhile wait for the next frame
    void Clear();

private:
    StableList<engine::Retained<Fsm>> machines_;
};
