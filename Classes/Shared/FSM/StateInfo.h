#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "engine/base/KeepAlive.h"
#include "engine/base/Retained.h"

class BaseState;

// The callbacks of one state. Every record keeps its target alive until it is removed; one that is destroyed
// all the same, as a member by value, is no longer called.
class StateInfo {
public:
    template <class T, class Owner>
    void AddOnEnterInfo(T* target, void (Owner::*operation)(BaseState*)) {
        if (target && operation) enter_.push_back({Keep(target), Member(target, operation)});
    }
    template <class T, class Owner>
    void AddOnExitInfo(T* target, void (Owner::*operation)(BaseState*)) {
        if (target && operation) exit_.push_back({Keep(target), Member(target, operation)});
    }
    template <class T, class Owner>
    void AddUpdateInfo(T* target, void (Owner::*operation)(float, BaseState*)) {
        if (target && operation) update_.push_back({Keep(target), Member(target, operation)});
    }
    template <class T, class Owner>
    void AddEventInfo(int event_id, T* target, void (Owner::*operation)(int)) {
        if (operation) AddEventInfo(event_id, target, Member(target, operation));
    }
    void AddEventInfo(int event_id, engine::Ref* target, std::function<void(int)> call) {
        if (event_id != -1 && target) event_.push_back({{Keep(target), std::move(call)}, event_id});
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

    void ClearOnEnterInfos() { enter_.clear(); }
    void ClearOnExitInfos() { exit_.clear(); }
    void ClearOnUpdateInfos() { update_.clear(); }
    void ClearEventInfos() { event_.clear(); }

private:
    template <class... Arguments>
    struct Callback {
        std::shared_ptr<engine::KeepAlive> target;
        std::function<void(Arguments...)> call;
    };
    using StateActiveCallback = Callback<BaseState*>;
    using StateUpdateCallback = Callback<float, BaseState*>;
    struct StateEventCallback : Callback<int> {
        int event_id;
        bool Have(int id) const { return event_id == id; }
    };

    static std::shared_ptr<engine::KeepAlive> Keep(engine::Ref* target) {
        return std::make_shared<engine::KeepAlive>(target);
    }
    template <class T, class Owner, class... Arguments>
    static std::function<void(Arguments...)> Member(T* target, void (Owner::*operation)(Arguments...)) {
        return [target, operation](Arguments... arguments) { (target->*operation)(arguments...); };
    }

    std::vector<StateActiveCallback> enter_, exit_;
    std::vector<StateUpdateCallback> update_;
    std::vector<StateEventCallback> event_;
};
