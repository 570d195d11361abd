// What an animated model part does at the events that its row lists.
#include "Implementary/Data/Dynamic/MonsterInfo.h"
#include "Implementary/GameObject/Monster/GameLivelyMonster.h"
#include "Implementary/GameObject/Monster/Throw.h"
#include "Implementary/GameObject/Prop/GameLivelyProp.h"
#include "Implementary/GameObject/RowEvents.h"
#include "Implementary/GameObject/RowLookup.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

namespace {

enum AliveMovement { kCircle = 1, kStraight = 2 };

constexpr float kLandingRetry = 0.1f, kSuckTime = 0.25f;
constexpr int32_t kSuckTag = 10000;

// The wait is an action on the object's node, and the object goes to CallKeeping along with the
// step.
void Later(GameObject& object, float seconds, std::function<void()> step) {
    Common::SharedActionCollection()->DelayTimeFunc(object.node(), seconds,
                                                    engine::CallKeeping(&object, std::move(step)));
}

}  // namespace

// Pairs event numbers with handlers. A handler is given the number back and can read its own
// parameters from the row with it, which lets one handler serve without knowing its number. The
// alive and sucked-in entries also name a state.
void GameLivelyMonster::BindBehaviours() {
    using Part = GameLivelyMonster;
    BindRowEvents(this, {
                            {kEventTriggeredByProp, &Part::monster_event_item_cause_appear},
                            {kEventTriggeredByPart, &Part::monster_event_monster_cause_appear},
                            {kEventSentAwayByPart, &Part::monster_event_monster_cause_disappear},
                            {kEventCallsParts, &Part::monster_event_cause_monster_appear},
                            {kEventSendsPartsAway, &Part::monster_event_cause_monster_disappear},
                            {kEventAlive, &Part::monster_on_alive_action, kAction},
                            {kEventDelayedHit, &Part::monster_delay_on_hit},
                            {kEventPropHitsIt, &Part::monster_event_on_hit_cause_prop_hit_monster},
                            {kEventTriggerPutsToSleep, &Part::monster_ontrigger_cause_monster_sleep},
                            {kEventTriggerWakes, &Part::monster_ontrigger_cause_monster_awake},
                            {kEventTriggersItself, &Part::monster_onalive_loop_auto_onhit},
                            {kEventThrowsItself, &Part::monster_onactive_cause_onhit_throw_into_prop},
                            {kEventTriggerSign, &Part::monster_ontrigger_sign_cause_role_playani},
                            {kEventTriggerEnd, &Part::monster_ontrigger_end_cause_role_playani},
                            {kEventTapHits, &Part::monster_onactive_touch_begin_cause_onhit},
                            {kEventHitSign, &Part::monster_onhit_sign_cause_role_playani},
                            {kEventHitMakesPropHit, &Part::monster_event_onhit_cause_prop_onhit},
                            {kEventStopStopsProp, &Part::monster_event_onhitstop_cause_prop_onhitstop},
                            {kEventTriggerStart, &Part::monster_ontrigger_start_cause_role_playani},
                            {kEventDoneResets, &Part::mosnter_event_ondonecomplete_cause_reset},
                            {kEventCollisionComplete, &Part::monster_event_on_hit_hide_role_ani_bone},
                            {kEventSuckedIn, &Part::monster_event_sucked, kOnHit},
                            {kEventAlwaysTriggered, &Part::monster_ontrigger_show_ui},
                        });
    // The tick is attached to the action state, so the machine must already have that state when
    // this runs.
    fsm()->GetState(kAction)->state_info().AddUpdateInfo(this, &Part::monster_action_on_tick);
}

// The parameters of naming_event are the rows of other parts, and event_id is what those parts are
// sent. If the parameters are 3 and 7, the parts of rows 3 and 7 each handle event_id. Rows for
// which no part is found are skipped.
void GameLivelyMonster::RaiseOnParts(int naming_event, int event_id, engine::Caller caller) {
    for (const int id : EveryParm(naming_event))
        if (GameMonster* other = MonsterOfRow(id, caller)) other->HandleFsmEvent(event_id);
}

void GameLivelyMonster::monster_event_on_hit_cause_prop_hit_monster(int event_id) {
    if (auto* tool = PropOfRow<GameLivelyProp>(Parm(event_id))) tool->OnHit(this);
}

void GameLivelyMonster::monster_event_onhit_cause_prop_onhit(int event_id) {
    if (GameProp* prop = PropOfRow(Parm(event_id))) prop->OnHit();
}

// Outside the hit state the prop is not even looked up, so its animation is left alone.
void GameLivelyMonster::monster_event_onhitstop_cause_prop_onhitstop(int event_id) {
    if (GameProp* prop = IsOnHit() ? PropOfRow(Parm(event_id)) : nullptr) prop->StopAni();
}

// Puts a finished part back to its start. If the row names a prop, its target is reset first; the
// part itself goes idle and its stored info is reset with or without a prop.
void GameLivelyMonster::mosnter_event_ondonecomplete_cause_reset(int event_id) {
    if (!IsOnDone()) return;
    if (GameProp* prop = PropOfRow(Parm(event_id))) {
        // Rows count from 1 and types from 0, so a part of type 4 is named here as row 5.
        prop->ResetTargetInfo(kObjectMonster, monster_type() + 1);
        prop->HideFuulfilSign();
    }
    OnIdle();
    monster_info()->Reset();
}

// Shrinks the part to nothing while it moves, both over 0.25 s. The parent is required because
// MoveTo works in the parent's coordinates, while the goal is computed in world ones.
void GameLivelyMonster::monster_event_sucked(int) {
    if (!current_target() || !node() || !node()->parent()) return;
    const engine::Rect area = current_target()->GetObjAreaInWorld();
    const engine::Vec2 goal = GetWorldPos() + engine::Vec2{area.max_x(), area.center().y};
    engine::Action* suck =
        engine::Spawn({engine::MoveTo(kSuckTime, node()->parent()->ToLocalFromAnchor(goal)),
                       engine::ScaleTo(kSuckTime, 0)});
    suck->SetTag(kSuckTag);
    RunAction(suck);
}

void GameLivelyMonster::monster_ontrigger_cause_monster_sleep(int event_id) {
    for (const int id : EveryParm(event_id))
        if (GameMonster* other = MonsterOfRow(id)) other->Sleep();
}

// Triggers the part again after a wait, provided it is in the trigger state and its count is above
// zero. The wait is a whole number of seconds from the row, so 2 means two seconds.
void GameLivelyMonster::monster_onalive_loop_auto_onhit(int event_id) {
    if (!IsOnTrigger() || monster_info()->current_reverse_trigger_num() <= 0) return;
    Later(*this, static_cast<float>(Parm(event_id)), [this] {
        StopAni();
        OnTrigger();
    });
}

void GameLivelyMonster::monster_onactive_touch_begin_cause_onhit(int) {
    if (IsOnActive()) OnHit();
}

// Only starts the throw. The landing is left to the callback, which ThrowAt receives bound to this
// part.
void GameLivelyMonster::monster_onactive_cause_onhit_throw_into_prop(int event_id) {
    if (GameProp* prop = PropOfRow(Parm(event_id)))
        ThrowAt(
            *this, *prop,
            engine::Bind(this, &GameLivelyMonster::monster_onactive_cause_onhit_throw_into_prop_callback));
}

// It hovers for as long as the prop is busy.
void GameLivelyMonster::monster_onactive_cause_onhit_throw_into_prop_callback(GameProp& prop) {
    // A prop that is being hit or already has a target cannot take the part yet, so the landing is
    // tried again after 0.1 s, as often as needed. The prop is held weakly during the wait, and if
    // it has gone by then the retries end without a landing.
    if (prop.IsOnHit() || prop.current_target()) {
        Later(*this, kLandingRetry, [this, prop = engine::Weak<GameProp>(&prop)] {
            if (prop) monster_onactive_cause_onhit_throw_into_prop_callback(*prop);
        });
        return;
    }
    LandOn(*this, prop);
    // Raised by hand so that whatever the row lists for the end of a trigger also follows a
    // landing.
    HandleFsmEvent(kEventTriggerEnd);
}

void GameLivelyMonster::monster_on_alive_action(int event_id) {
    // The flag is what lets monster_action_on_tick act. It is raised before the optional
    // animation, where an id of 0 means that none is played.
    is_action_running_ = true;
    if (on_action_ani_id() != 0) PlayAni(on_action_ani_id());
    if (Parm(event_id) == kCircle) monster_action_move_circle();
    if (Parm(event_id) == kStraight) monster_action_move_straight();
}

void GameLivelyMonster::monster_action_on_tick(float, BaseState*) {
    if (is_action_running_) monster_action_move_circle();
}
