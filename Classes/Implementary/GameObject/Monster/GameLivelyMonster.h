/*
 * Declares a part that reacts to props in two ways, hits and triggers, each following the start,
 * sign and end frames of an animation. Predicates such as IsMonsterCanTrigger decide whether a
 * prop is answered, the collision and frame methods carry the answer out, and the state methods
 * raise the row's events as the part changes state. Behind the events stand the private monster_*
 * handlers, which BindBehaviours ties to them, so a row chooses the behaviour without a new class.
 */
#pragma once
#include "Implementary/GameObject/Monster/GameMonster.h"

// When a part passes its reaction on to others: on entering one of these states.
using EGameMonsterCauseMonsterTriggerTimeType = int;
// The values are compared with the second parameter of kEventCallsParts and kEventSendsPartsAway,
// so renumbering them would change when existing rows fire.
enum : EGameMonsterCauseMonsterTriggerTimeType { kCauseOnHit = 1, kCauseOnTrigger = 2, kCauseOnDone = 3 };

// A part that answers props with animations, whose named frames count its hits and triggers. One that is
// triggered waits, hidden, until it has had enough of them; one that is hit is done after the last.
class GameLivelyMonster : public GameMonster {
public:
    static GameLivelyMonster* Create();

    void set_is_action_running(bool running) { is_action_running_ = running; }

    bool IsMonsterCanHit() const;
    // Looks at the state and the row alone; the overload with a prop also checks its type, but
    // only for counted triggers.
    bool IsMonsterCanTrigger() const;
    bool IsMonsterCanTrigger(const GameProp* prop) const;
    // Raises the row's two events for other parts if they are due at this time, and otherwise does
    // nothing.
    void CauseMonsterTrigger(EGameMonsterCauseMonsterTriggerTimeType time);

    // The hit frames share the base class's counting; the trigger frames below have their own,
    // because their end leads to the active state and not to done.
    void OnHitAtStartFrame() { FollowCountedHit(StepFrame::kStart); }
    void OnHitAtSignFrame() { FollowCountedHit(StepFrame::kSign); }
    void OnHitAtEndFrame() { FollowCountedHit(StepFrame::kEnd); }
    void OnTriggerAtStartFrame();
    void OnTriggerAtSignFrame();
    void OnTriggerAtEndFrame();

    bool IsMonsterCanCollision(GameProp* prop) override;
    bool IsMonsterStateComplete(GameProp* prop) override;
    bool IsMonsterLogicComplete(GameProp* prop) override;

    void Active() override;
    // Such a part gets there only when its last trigger's end frame calls the base version.
    void GoActive() override;  // not of a part that needs triggers
    bool UserTouchBegin(int touch_id, engine::Vec2 location) override;
    bool OnCollision(GamePositiveObject* dragged) override;
    void OnCollisionStop() override;
    void OnCollisionComplete() override;
    bool OnHitMoment() override;
    void OnHitEvent(const std::string& event) override;
    // Stands in for all three named frames at once, and so counts one hit.
    void OnHitEvent() override;
    bool OnTriggerMoment() override;
    void OnTriggerEvent(const std::string& event) override;
    void OnTriggerEvent() override;
    bool OnDoneMoment() override;
    // Passes on to the overload without a type when the movement is complete.
    void OnDoneEvent(MovementEvent type) override;
    void OnDoneEvent() override;

    bool register_fsm() override;
    void state_active_enter(BaseState* state) override;
    void state_action_enter(BaseState* state) override;
    void state_on_trigger_enter(BaseState* state) override;
    void state_on_trigger_exit(BaseState* state) override;
    void state_on_hit_enter(BaseState* state) override;
    void state_done_enter(BaseState* state) override;

private:
    // These ids share one number space with GameMonster::Event, since both are looked up in the
    // same row. The gaps at 107, 115 and 120 are taken there, as are 100, 101, 200 and 201, so a
    // new id must be free in both enums.
    enum LivelyEvent {
        kEventTriggeredByPart = 102,
        kEventSentAwayByPart = 103,
        kEventCallsParts = 104,
        kEventSendsPartsAway = 105,
        kEventAlive = 106,
        kEventDelayedHit = 108,
        kEventStopMakesActive = 109,
        kEventPropHitsIt = 110,
        kEventTriggeredAgain = 111,
        kEventTriggerPutsToSleep = 112,
        kEventTriggerWakes = 113,
        kEventTriggersItself = 114,
        kEventThrowsItself = 116,
        kEventTriggerSign = 117,
        kEventTriggerEnd = 118,
        kEventTapHits = 119,
        kEventHitMakesPropHit = 121,
        kEventStopStopsProp = 122,
        kEventAlwaysComplete = 123,
        kEventTriggerStart = 124,
        kEventDoneResets = 125,
        kEventCollisionComplete = 150,
        kEventSuckedIn = 151,
        kEventAlwaysTriggered = 152
    };

    // True with no animation playing as well as with a paused one, so a part that has no animation
    // never blocks the next hit or trigger.
    bool IsStill() const { return !IsPlayAni() || IsPauseAni(); }
    // Needs both kEventTriggers and kEventTriggeredByProp in the row.
    bool IsCountedTrigger() const;
    bool IsTriggerDone() const;

    // The behaviours, in LivelyBehaviours.cpp.
    void BindBehaviours();
    // The naming event is the one whose row entries say which parts are meant; event_id is what
    // gets raised on them.
    void RaiseOnParts(int naming_event, int event_id, engine::Caller caller = {});
    // This and the next one ignore their own id and raise kEventRefreshOther on this same part.
    void monster_event_item_cause_appear(int event_id) { HandleFsmEvent(kEventRefreshOther); }
    void monster_event_monster_cause_appear(int event_id) { HandleFsmEvent(kEventRefreshOther); }
    // The handler's own id serves as the naming event, so the parts listed under it get
    // kEventTriggeredByPart; the one below works alike with kEventSentAwayByPart.
    void monster_event_cause_monster_appear(int event_id) { RaiseOnParts(event_id, kEventTriggeredByPart); }
    void monster_event_cause_monster_disappear(int event_id) { RaiseOnParts(event_id, kEventSentAwayByPart); }
    void monster_event_on_hit_cause_prop_hit_monster(int event_id);
    void monster_event_onhit_cause_prop_onhit(int event_id);
    void monster_event_onhitstop_cause_prop_onhitstop(int event_id);
    void mosnter_event_ondonecomplete_cause_reset(int event_id);
    void monster_event_sucked(int event_id);
    void monster_ontrigger_cause_monster_sleep(int event_id);
    void monster_onalive_loop_auto_onhit(int event_id);
    void monster_onactive_touch_begin_cause_onhit(int event_id);
    void monster_onactive_cause_onhit_throw_into_prop(int event_id);
    void monster_onactive_cause_onhit_throw_into_prop_callback(GameProp& prop);
    void monster_on_alive_action(int event_id);
    void monster_action_on_tick(float dt, BaseState* state);

    // Rows may list these, but nothing follows from them.
    void monster_action_move_circle() {}
    void monster_action_move_straight() {}
    void monster_delay_on_hit(int event_id) {}
    void monster_event_monster_cause_disappear(int event_id) {}
    void monster_event_on_hit_hide_role_ani_bone(int event_id) {}
    void monster_onhit_sign_cause_role_playani(int event_id) {}
    void monster_ontrigger_cause_monster_awake(int event_id) {}
    void monster_ontrigger_show_ui(int event_id) {}
    void monster_ontrigger_start_cause_role_playani(int event_id) {}
    void monster_ontrigger_sign_cause_role_playani(int event_id) {}
    void monster_ontrigger_end_cause_role_playani(int event_id) {}

    bool is_action_running_ = false;
};
