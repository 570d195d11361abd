/*
 * Creates an object's state machine through the shared scheduler and hands it back on removal;
 * requests go through a null check, so they do nothing before AddMachine or after Remove.
 */
#include "Implementary/GameObject/ObjectStates.h"

#include "engine/base/Check.h"
#include "Shared/FSM/FsmScheduler.h"

bool ObjectStates::AddMachine() {
    fsm_ = FsmScheduler::SharedFsmScheduler()->AddFsm();
    return GAME_CHECK(fsm());
}

void ObjectStates::Remove() {
    if (!fsm()) return;
    fsm()->set_active(false);  // the present tick may still hold it
    FsmScheduler::SharedFsmScheduler()->RemoveFsm(fsm());
    fsm_ = nullptr;
}

void ObjectStates::Go(int state) {
    if (fsm()) fsm()->GoState(kRootState, state);
}

void ObjectStates::Activate() {
    if (fsm()) fsm()->set_active(true);
}
