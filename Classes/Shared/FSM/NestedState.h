#pragma once
#include <map>

#include "Shared/FSM/NativeState.h"

// A state with children, one of them current. A change of the current child is only recorded; the old one
// exits and the new one enters when this state is next ticked.
class NestedState : public NativeState {
public:
    using NativeState::NativeState;
    static NestedState* Create(int state_id);

    bool Tick(float dt) override;
    void HandleEvent(int event_id) override;

    NativeState* AddNativeState(int state_id);
    NestedState* AddNestedState(int state_id);
    void AddState(NativeState* state);  // replaces a child of the same id
    bool RemoveState(int state_id);
    void ClearNestedState();

    NativeState* GetState(int state_id) const;  // children only; null when there is none
    NativeState* GetCurrentState() const { return GetState(current_state_id_); }
    NativeState* FindNativeState(int state_id) const;  // anywhere below
    NestedState* FindNestedState(int state_id) const;

    int current_state_id() const { return current_state_id_; }
    int previous_state_id() const { return previous_state_id_; }
    void set_current_state_id(int state_id);

    // Only the deepest state of the chain runs its exit callbacks.
    static void ExitState(NativeState* state);
    void RemoveStateInfoForTarget(engine::Ref* target);  // from every state below, then from this one

private:
    std::map<int, engine::Retained<NativeState>> children_;
    int current_state_id_ = -1, last_ticked_id_ = -1, previous_state_id_ = -1;
};
