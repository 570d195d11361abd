#pragma once
#include <initializer_list>

#include "engine/base/Weak.h"
#include "Shared/FSM/Fsm.h"

// What an object does when one of its states is entered and left.
template <class T>
struct StateHandlers {
    void (T::*enter)(BaseState*);
    void (T::*exit)(BaseState*);
};

// The state machine of one object, with plain states counted from 0. The scheduler keeps it; it goes with its
// object at the latest. Without a machine there is no state, and requests do nothing.
class ObjectStates {
public:
    ObjectStates() = default;
    ObjectStates(const ObjectStates&) = delete;
    ~ObjectStates() { Remove(); }

    // In state 0, which is entered at the next tick. False when there is a machine already.
    template <class T>
    bool Add(T* object, std::initializer_list<StateHandlers<T>> states) {
        if (fsm() || !AddMachine()) return false;
        int id = 0;
        for (const StateHandlers<T>& handlers : states) {
            StateInfo& info = fsm()->AddNativeState(id++)->state_info();
            info.AddOnEnterInfo(object, handlers.enter);
            info.AddOnExitInfo(object, handlers.exit);
        }
        fsm()->set_current_state_id(0);
        return true;
    }
    void Remove();

    Fsm* fsm() const { return fsm_; }
    bool IsOn(int state) const { return fsm() && fsm()->current_state_id() == state; }
    void Go(int state);
    void Activate();

private:
    bool AddMachine();

    engine::Weak<Fsm> fsm_;
};
