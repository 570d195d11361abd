/*
 * Owns child states by id and runs one of them. set_current_state_id stores the choice; Tick
 * compares it with the id it ticked last and, where they differ, exits the old child and marks the
 * new one to enter. Ticks and events reach this state's own callbacks first, then the current
 * child.
 */
#include "Shared/FSM/NestedState.h"

#include "engine/base/Check.h"
#include "Shared/FSM/Fsm.h"

NestedState* NestedState::Create(int state_id) {
    GAME_CHECK(state_id != kNoState);
    auto* state = engine::MakeAutoreleased<NestedState>(state_id);
    state->Init();
    return state;
}

NativeState* NestedState::AddNativeState(int state_id) {
    NativeState* state = NativeState::Create(state_id);
    AddState(state);
    return state;
}

NestedState* NestedState::AddNestedState(int state_id) {
    NestedState* state = NestedState::Create(state_id);
    AddState(state);
    return state;
}

void NestedState::AddState(NativeState* state) {
    if (!GAME_CHECK(state)) return;
    // Adding a child that is already here would otherwise let RemoveState drop what may be its
    // last reference.
    const engine::Retained<NativeState> keeps = state;
    RemoveState(state->state_id());
    children_[state->state_id()] = keeps;
}

bool NestedState::RemoveState(int state_id) {
    const auto found = children_.find(state_id);
    if (found == children_.end()) return false;
    // So a replacement put in by AddState is not current until it is chosen again.
    if (state_id == current_state_id_) current_state_id_ = kNoState;
    const auto keeps = children_.extract(found);  // its destruction may call back into this state
    return true;
}

void NestedState::ClearNestedState() {
    current_state_id_ = kNoState;
    // The map is already empty when the children are destroyed at the end of the function, so a
    // call back from there finds none of them.
    const auto children = std::exchange(children_, {});
}

NativeState* NestedState::GetState(int state_id) const {
    const auto found = children_.find(state_id);
    return found == children_.end() ? nullptr : found->second.get();
}

// Depth first, in ascending order of id. With children 2 and 5, where 2 has a child 5 of its own,
// a search for 5 gives the one below 2, so ids should be unique in the whole tree.
NativeState* NestedState::FindNativeState(int state_id) const {
    for (const auto& [id, child] : children_) {
        if (id == state_id) return child;
        const auto* nested = dynamic_cast<NestedState*>(child.get());
        if (NativeState* below = nested ? nested->FindNativeState(state_id) : nullptr) return below;
    }
    return nullptr;
}

// Null too when the first match is a plain state.
NestedState* NestedState::FindNestedState(int state_id) const {
    return dynamic_cast<NestedState*>(FindNativeState(state_id));
}

// Changes between two ticks merge. From 1 to 2 to 3 the previous id is 2, yet the next tick exits
// 1 and enters 3; from 1 to 2 and back to 1 nothing exits or enters.
void NestedState::set_current_state_id(int state_id) {
    if (state_id == current_state_id_) return;
    previous_state_id_ = current_state_id_;
    current_state_id_ = state_id;
}

void NestedState::ExitState(NativeState* state) {
    const engine::Retained<NativeState> keeps = state;
    if (const auto* nested = dynamic_cast<NestedState*>(state)) {
        if (NativeState* current = nested->GetCurrentState(); GAME_CHECK(current)) ExitState(current);
    } else {
        state->OnExit();
    }
}

void NestedState::RemoveStateInfoForTarget(engine::Ref* target) {
    // A copy, since releasing a target may end it, and its end may change the children.
    const auto children = children_;
    for (const auto& [id, child] : children) {
        if (auto* nested = dynamic_cast<NestedState*>(child.get()))
            nested->RemoveStateInfoForTarget(target);
        else
            child->state_info().RemoveAllTarget(target);
    }
    state_info().RemoveAllTarget(target);
}

bool NestedState::Tick(float dt) {
    if (!NativeState::Tick(dt)) return false;
    // On the first tick there is no old child to exit.
    if (last_ticked_id_ == kNoState) last_ticked_id_ = current_state_id_;
    if (last_ticked_id_ != current_state_id_) {
        if (NativeState* last = GetState(last_ticked_id_)) ExitState(last);
        // Read after the exit callbacks, as one of them may have chosen yet another child.
        last_ticked_id_ = current_state_id_;
        // ExitState leaves a nested state's own flag set, so without this such a state would not
        // enter again on its return.
        if (NativeState* current = GetCurrentState()) current->set_is_running(false);
    }
    const engine::Retained<NativeState> current = GetCurrentState();
    // False although this state's own update has run.
    if (!current) return false;
    current->Tick(dt);
    return true;
}

void NestedState::HandleEvent(int event_id) {
    const engine::Retained<NestedState> alive = this;  // a callback may drop the machine
    NativeState::HandleEvent(event_id);
    // Read after this state's callbacks: if one of them switches the child, the event goes to the
    // new one.
    const engine::Retained<NativeState> current = GetCurrentState();
    if (current) current->HandleEvent(event_id);
}
