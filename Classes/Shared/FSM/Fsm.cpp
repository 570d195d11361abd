/*
 * Makes root machines and switches the current child of a machine or of a nested state below it.
 */
#include "Shared/FSM/Fsm.h"

Fsm* Fsm::Create(bool active) {
    auto* machine = engine::MakeAutoreleased<Fsm>();
    machine->Init();
    // After Init, which sets the flag to true whatever was asked for.
    machine->set_active(active);
    return machine;
}

void Fsm::GoState(int parent_id, int state_id) {
    NestedState* parent = parent_id == kRootState ? this : FindNestedState(parent_id);
    if (parent) parent->set_current_state_id(state_id);
}
