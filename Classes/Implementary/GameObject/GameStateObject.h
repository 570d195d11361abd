#pragma once
#include <string>
#include <vector>

#include "engine/base/Bind.h"
#include "Implementary/GameObject/GameAniEventObject.h"
#include "Implementary/GameObject/ObjectStates.h"

// What dragged and reacting objects share: six states, of which each has a third one of its own, and steps. A
// step has a moment, which decides whether it happens, an animation, and events; the event without an
// argument runs when there is no animation.
class GameStateObject : public GameAniEventObject {
public:
    enum State { kReady, kActive, kOnTrigger = 3, kOnHit, kDone };

    Fsm* fsm() const { return states_.fsm(); }
    void dispose_fsm() { states_.Remove(); }
    bool IsOnReady() const { return states_.IsOn(kReady); }
    bool IsOnActive() const { return states_.IsOn(kActive); }
    bool IsOnTrigger() const { return states_.IsOn(kOnTrigger); }
    bool IsOnHit() const { return states_.IsOn(kOnHit); }
    bool IsOnDone() const { return states_.IsOn(kDone); }

    // At once, the root's handlers first. Rows may name each other: an event that is being handled is not
    // raised again.
    void HandleFsmEvent(int event_id);

    void OnIdle();
    void OnDone();

    void Clear() override;  // the machine goes too

    // At once when the object is in that state already, else at the next tick.
    virtual void GoReady();
    virtual void GoActive();

    virtual EAniId on_idle_ani_id() const { return 0; }
    virtual EAniId on_trigger_ani_id() const { return 0; }
    virtual EAniId on_hit_ani_id() const { return 0; }
    virtual EAniId on_done_ani_id() const { return 0; }

    virtual bool OnIdleMoment();
    virtual void OnIdleEvent(MovementEvent type) {}
    virtual void OnIdleEvent() {}
    virtual bool OnHitMoment();
    virtual void OnHitEvent(const std::string& event) {}
    virtual void OnHitEvent() {}
    virtual bool OnTriggerMoment();
    virtual void OnTriggerEvent(const std::string& event) {}
    virtual void OnTriggerEvent() {}
    virtual bool OnDoneMoment() { return true; }
    virtual void OnDoneEvent(MovementEvent type);
    virtual void OnDoneEvent();

    virtual bool register_fsm() = 0;  // false when there is a machine already
    virtual void state_ready_enter(BaseState* state);
    virtual void state_ready_exit(BaseState* state) {}
    virtual void state_active_enter(BaseState* state);
    virtual void state_active_exit(BaseState* state) {}
    virtual void state_on_trigger_enter(BaseState* state) {}
    virtual void state_on_trigger_exit(BaseState* state) {}
    virtual void state_on_hit_enter(BaseState* state) {}
    virtual void state_on_hit_exit(BaseState* state) {}
    virtual void state_done_enter(BaseState* state) {}
    virtual void state_done_exit(BaseState* state) {}

protected:
    static constexpr int kOwnState = 2;

    void StartFsm();
    bool IsOn(int state) const { return states_.IsOn(state); }
    void GoState(int state) { states_.Go(state); }

    template <class T>
    bool AddStates(StateHandlers<T> own) {
        return states_.Add<T>(static_cast<T*>(this), {{&T::state_ready_enter, &T::state_ready_exit},
                                                      {&T::state_active_enter, &T::state_active_exit},
                                                      own,
                                                      {&T::state_on_trigger_enter, &T::state_on_trigger_exit},
                                                      {&T::state_on_hit_enter, &T::state_on_hit_exit},
                                                      {&T::state_done_enter, &T::state_done_exit}});
    }

    // The animation of a step whose moment has agreed. Its events go to the one operation; when nothing
    // plays, the other runs at once.
    template <class T>
    void PlayMovementStep(EAniId id, void (T::*event)(MovementEvent), void (T::*without)()) {
        SetVisible(true);
        T* self = static_cast<T*>(this);
        if (!PlayMovementEventAni(id, engine::Bind(self, event))) (self->*without)();
    }
    enum class Start { kAnew, kWherePaused };
    void PlayHitStep(Start start = Start::kAnew);
    void PlayTriggerStep(Start start = Start::kAnew);

private:
    void PlayFrameStep(EAniId id, Start start, void (GameStateObject::*event)(const std::string&),
                       void (GameStateObject::*without)());

    ObjectStates states_;
    std::vector<int> events_in_hand_;
};
