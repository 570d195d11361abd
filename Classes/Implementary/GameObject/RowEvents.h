#pragma once
#include <initializer_list>

#include "Shared/FSM/Fsm.h"

// One behaviour of an object that a table row can switch on by listing the event.
template <class T>
struct RowEvent {
    int id;
    void (T::*handler)(int event_id);
    int state = kRootState;  // the only one in which it answers; the root's answer in all
};

// Binds behaviours to the object's machine. A handler runs only when the object's row has its event.
template <class T>
void BindRowEvents(T* object, std::initializer_list<RowEvent<T>> events) {
    Fsm* machine = object->fsm();
    for (const RowEvent<T>& event : events) {
        NativeState* state = event.state == kRootState ? machine : machine->GetState(event.state);
        state->state_info().AddEventInfo(event.id, object, [object, handler = event.handler](int id) {
            if (object->ExistFsmEvent(id)) (object->*handler)(id);
        });
    }
}
