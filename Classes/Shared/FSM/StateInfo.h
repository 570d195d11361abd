/*
 * Stores whom to call when a state enters, exits, updates or gets an event. The Add methods turn a
 * target and its member function into a record, a KeepAlive beside a std::function that holds a
 * plain pointer, and append it to one of four lists. The pointer is good only while the KeepAlive
 * still gives its target, so that is tested before each call. Duplicates are not looked for: a
 * target added twice is called twice.
 */
#pragma once
#include <functional>
#include <memory>

#include "engine/base/KeepAlive.h"
#include "engine/base/Retained.h"
#include "Shared/FSM/StableList.h"

class BaseState;

// The callbacks of one state. Every record keeps its target alive until it is removed; one that is destroyed
// all the same, as a member by value, is no longer called.
class StateInfo {
public:
    // Owner is separate from T because a method that T inherits has the type of a member of the
    // base. A null target or operation adds nothing.
    template <class T, class Owner>
    void AddOnEnterInfo(T* target, void (Owner::*operation)(BaseState*)) {
        if (target && operation) enter_.Add({Keep(target), Member(target, operation)});
    }
    template <class T, class Owner>
    void AddOnExitInfo(T* target, void (Owner::*operation)(BaseState*)) {
        if (target && operation) exit_.Add({Keep(target), Member(target, operation)});
    }
    template <class T, class Owner>
    void AddUpdateInfo(T* target, void (Owner::*operation)(float, BaseState*)) {
        if (target && operation) update_.Add({Keep(target), Member(target, operation)});
    }
    template <class T, class Owner>
    void AddEventInfo(int event_id, T* target, void (Owner::*operation)(int)) {
        // A null target is dropped by the overload below; making the function from it does no
        // harm, as the pointer is merely stored.
        if (operation) AddEventInfo(event_id, target, Member(target, operation));
    }
    // For any callable; the target then serves as the guard on its life and as the key for
    // removal. The id -1 is refused. The function must not be empty, for it is called without a
    // test.
    void AddEventInfo(int event_id, engine::Ref* target, std::function<void(int)> call) {
        if (event_id != -1 && target) event_.Add({{Keep(target), std::move(call)}, event_id});
    }

    void OnEnterCallback(BaseState* state) const;
    void OnExitCallback(BaseState* state) const;
    void OnUpdateCallback(float dt, BaseState* state) const;
    void OnEventCallback(int event_id) const;

    // Each removes the first record of that target.
    void RemoveEnter(engine::Ref* target);
    void RemoveExit(engine::Ref* target);
    void RemoveUptate(engine::Ref* target);
    void RemoveEvent(engine::Ref* target);
    void RemoveAllTarget(engine::Ref* target);

    // Clearing lets go of the targets as well, so one that nothing else holds may end here.
    void ClearOnEnterInfos() { enter_.Clear(); }
    void ClearOnExitInfos() { exit_.Clear(); }
    void ClearOnUpdateInfos() { update_.Clear(); }
    void ClearEventInfos() { event_.Clear(); }

private:
    template <class... Arguments>
    struct Callback {
        // Shared because StableList copies its records at each change, and all copies must refer
        // to one KeepAlive.
        std::shared_ptr<engine::KeepAlive> target;
        std::function<void(Arguments...)> call;
    };
    using StateActiveCallback = Callback<BaseState*>;
    using StateUpdateCallback = Callback<float, BaseState*>;
    // Events of all ids lie in one list, and each record picks out its own id when the list is
    // walked.
    struct StateEventCallback : Callback<int> {
        int event_id;
        bool Have(int id) const { return event_id == id; }
    };

    static std::shared_ptr<engine::KeepAlive> Keep(engine::Ref* target) {
        return std::make_shared<engine::KeepAlive>(target);
    }
    template <class T, class Owner, class... Arguments>
    static std::function<void(Arguments...)> Member(T* target, void (Owner::*operation)(Arguments...)) {
        // Holds the target by plain pointer; the KeepAlive in the same record looks after its
        // life.
        return [target, operation](Arguments... arguments) { (target->*operation)(arguments...); };
    }

    StableList<StateActiveCallback> enter_, exit_;
    StableList<StateUpdateCallback> update_;
    StableList<StateEventCallback> event_;
};
