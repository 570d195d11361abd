#include "Shared/FSM/FsmScheduler.h"

#include <algorithm>
#include <utility>

FsmScheduler* FsmScheduler::SharedFsmScheduler() {
    static FsmScheduler scheduler;
    return &scheduler;
}

Fsm* FsmScheduler::AddFsm() {
    return machines_.emplace_back(Fsm::Create(true));
}

bool FsmScheduler::RemoveFsm(Fsm* machine) {
    const auto found = std::find(machines_.begin(), machines_.end(), machine);
    if (found == machines_.end()) return false;
    const engine::Retained<Fsm> keeps = *found;
    machines_.erase(found);
    return true;
}

void FsmScheduler::Tick(float dt) {
    const std::vector<engine::Retained<Fsm>> present = machines_;
    for (const auto& machine : present)
        machine->Tick(dt);
}

void FsmScheduler::Clear() {
    const auto machines = std::exchange(machines_, {});  // their targets may remove machines as they go
}
