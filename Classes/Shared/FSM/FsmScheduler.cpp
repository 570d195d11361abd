/*
 * Keeps the root machines in one list for the whole process and passes each tick on to them.
 */
#include "Shared/FSM/FsmScheduler.h"

FsmScheduler* FsmScheduler::SharedFsmScheduler() {
    static FsmScheduler scheduler;
    return &scheduler;
}

Fsm* FsmScheduler::AddFsm() {
    // Autoreleased, so it is the list's reference that keeps the machine alive.
    Fsm* machine = Fsm::Create(true);
    machines_.Add(machine);
    return machine;
}

bool FsmScheduler::RemoveFsm(Fsm* machine) {
    return machines_.RemoveFirst([machine](const Fsm* other) { return other == machine; });
}

void FsmScheduler::Tick(float dt) {
    machines_.ForEach([dt](Fsm* machine) { machine->Tick(dt); });
}

void FsmScheduler::Clear() {
    machines_.Clear();
}
