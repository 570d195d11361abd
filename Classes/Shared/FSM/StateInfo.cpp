#include "Shared/FSM/StateInfo.h"

#include <algorithm>

namespace {

// Walks a copy: callbacks add and remove records, their own included.
template <class Records, class... Arguments>
void CallAll(const Records records, Arguments... arguments) {
    for (const auto& record : records)
        if (record.target->get()) record.call(arguments...);
}

template <class Records>
void RemoveFirst(Records& records, const engine::Ref* target) {
    const auto found = std::find_if(records.begin(), records.end(),
                                    [target](const auto& record) { return record.target->get() == target; });
    if (found == records.end()) return;
    const auto keeps_target = *found;  // until the list is in order again
    records.erase(found);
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
    const auto records = event_;
    for (const StateEventCallback& record : records)
        if (record.Have(event_id) && record.target->get()) record.call(event_id);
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

void StateInfo::RemoveEvent(engine::Ref* target) {
    RemoveFirst(event_, target);
}

void StateInfo::RemoveAllTarget(engine::Ref* target) {
    RemoveEnter(target);
    RemoveExit(target);
    RemoveUptate(target);
    RemoveEvent(target);
}
