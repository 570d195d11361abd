/*
 * Calls a state's callbacks in the order they were added and removes them by target. A record
 * whose target is gone is skipped, not removed. Callbacks may add or remove records during a walk;
 * the change shows from the next walk on.
 */
#include "Shared/FSM/StateInfo.h"

namespace {

template <class Records, class... Arguments>
void CallAll(const Records& records, Arguments... arguments) {
    records.ForEach([&](const auto& record) {
        // Tested right before each call, since an earlier callback of the same walk may have ended
        // the target.
        if (record.target->get()) record.call(arguments...);
    });
}

template <class Records>
void RemoveFirst(Records& records, const engine::Ref* target) {
    records.RemoveFirst([target](const auto& record) { return record.target->get() == target; });
}

}  // namespace

void StateInfo::OnEnterCallback(BaseState* state) const {
    CallAll(enter_, state);
}

void StateInfo::OnExitCallback(BaseState* state) const {
    CallAll(exit_, state);
}

void StateInfo::OnUpdateCallback(float dt, BaseState* state) const {
    CallAll(update_, dt, state);
}

void StateInfo::OnEventCallback(int event_id) const {
    event_.ForEach([event_id](const StateEventCallback& record) {
        if (record.Have(event_id) && record.target->get()) record.call(event_id);
    });
}

void StateInfo::RemoveEnter(engine::Ref* target) {
    RemoveFirst(enter_, target);
}

void StateInfo::RemoveExit(engine::Ref* target) {
    RemoveFirst(exit_, target);
}

void StateInfo::RemoveUptate(engine::Ref* target) {
    RemoveFirst(update_, target);
}

// Takes the target's earliest event record, whatever its event id.
void StateInfo::RemoveEvent(engine::Ref* target) {
    RemoveFirst(event_, target);
}

// Takes at most one record from each list, so a target added twice for updates still has one
// update record left.
void StateInfo::RemoveAllTarget(engine::Ref* target) {
    RemoveEnter(target);
    RemoveExit(target);
    RemoveUptate(target);
    RemoveEvent(target);
}
