/*
 * Drives a part that props hit or trigger, mostly by raising row events at fixed moments and
 * leaving the reactions to the handlers bound in register_fsm. A collision goes to OnTrigger or
 * OnHit; the named animation frames then count it, stop or complete the collision, and the end
 * frame picks the next state. The state_*_enter methods add what must happen on a change of state,
 * such as passing the reaction on to other parts. Nearly every override runs the base version
 * first, and those returning bool give up when it refuses.
 */
#include "Implementary/GameObject/Monster/GameLivelyMonster.h"

#include "engine/ui/Widget.h"
#include "Implementary/Data/Dynamic/MonsterInfo.h"
#include "Implementary/GameObject/Prop/GameProp.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

namespace {

constexpr float kFadeInTime = 0.4f;

}  // namespace

GameLivelyMonster* GameLivelyMonster::Create() {
    return engine::MakeAutoreleased<GameLivelyMonster>();
}

// Triggers are counted only when the row has both events; with just one of them the part falls
// back on the plainer rules in the methods below.
bool GameLivelyMonster::IsCountedTrigger() const {
    return ExistFsmEvent(kEventTriggers) && ExistFsmEvent(kEventTriggeredByProp);
}

// A part without monster info is never done, so its triggers go on being treated as unfinished.
bool GameLivelyMonster::IsTriggerDone() const {
    return monster_info() && monster_info()->IsTriggerDone();
}

// During a hit a further one is taken only while the animation is paused or not playing, so a
// running hit can't be counted twice over.
bool GameLivelyMonster::IsMonsterCanHit() const {
    return IsOnActive() || IsOnAction() || (IsOnHit() && IsStill());
}

// The first event found decides. A part triggered by props may be ready, waiting in a paused
// trigger, or already active if the row allows another trigger; one triggered by parts must have a
// paused animation.
bool GameLivelyMonster::IsMonsterCanTrigger() const {
    if (ExistFsmEvent(kEventTriggeredByProp))
        return IsOnReady() || (IsOnTrigger() && IsStill()) ||
               (IsOnActive() && ExistFsmEvent(kEventTriggeredAgain));
    if (ExistFsmEvent(kEventTriggeredByPart)) return (IsOnReady() || IsOnTrigger()) && IsPauseAni();
    return ExistFsmEvent(kEventAlwaysTriggered);
}

// For counted triggers the prop's type must be listed in the row too, and an active part is
// refused even if it has kEventTriggeredAgain.
bool GameLivelyMonster::IsMonsterCanTrigger(const GameProp* prop) const {
    if (!IsCountedTrigger()) return IsMonsterCanTrigger();
    return IsPropCanTriggerMonster(prop) && (IsOnReady() || (IsOnTrigger() && IsStill()));
}

// The base class turns away everything while the part sleeps or is blocked. After that, one way of
// answering the prop is enough: a trigger, or a hit if the row has kEventHits.
bool GameLivelyMonster::IsMonsterCanCollision(GameProp* prop) {
    return GameMonster::IsMonsterCanCollision(prop) &&
           (IsMonsterCanTrigger(prop) || (ExistFsmEvent(kEventHits) && IsMonsterCanHit()));
}

// For a prop that triggers the part, the work is complete once the part has become active or is in
// action. A part that resets when done is judged by its hit count instead of its state.
bool GameLivelyMonster::IsMonsterStateComplete(GameProp* prop) {
    if (IsPropCanTriggerMonster(prop))
        return ExistFsmEvent(kEventAlwaysComplete) || IsOnActive() || IsOnAction();
    if (!ExistFsmEvent(kEventTriggeredByProp) && ExistFsmEvent(kEventDoneResets)) return IsHitDone();
    return GameMonster::IsMonsterStateComplete(prop);
}

// Triggers settle the matter only for a counted part and a prop listed in its row; any other prop
// is measured by the hit count.
bool GameLivelyMonster::IsMonsterLogicComplete(GameProp* prop) {
    return IsCountedTrigger() && IsPropCanTriggerMonster(prop) ? IsTriggerDone()
                                                               : GameMonster::IsMonsterLogicComplete(prop);
}

// The second parameter of each event says when it is due. With 3 there, the calls for hit (1) and
// trigger (2) pass it by and only the one from state_done_enter raises it. Without a row Parm
// gives -1, which matches none of them.
void GameLivelyMonster::CauseMonsterTrigger(EGameMonsterCauseMonsterTriggerTimeType time) {
    for (const int event : {kEventCallsParts, kEventSendsPartsAway})
        if (Parm(event, 2) == time) HandleFsmEvent(event);
}

// At most one of the three is raised, the first that the row has in the order start, sign, end,
// because the loop returns with it.
void GameLivelyMonster::Active() {
    GameMonster::Active();
    for (const int event : {kEventTriggerStart, kEventTriggerSign, kEventTriggerEnd})
        if (ExistFsmEvent(event)) return HandleFsmEvent(event);
}

// A part that needs triggers is sent to its initial state instead of becoming active.
// OnTriggerAtEndFrame gets round this by calling the base version by name once the triggers are
// done.
void GameLivelyMonster::GoActive() {
    if (!IsOnActive() && ExistFsmEvent(kEventTriggers)) {
        GoInitial();
    } else {
        GameMonster::GoActive();
    }
}

// The base class accepts a touch only if the row has kEventTouchBegin, so kEventTapHits has no
// effect without it.
bool GameLivelyMonster::UserTouchBegin(int touch_id, engine::Vec2 location) {
    if (!GameMonster::UserTouchBegin(touch_id, location)) return false;
    HandleFsmEvent(kEventTapHits);
    return true;
}

// Triggering is tried before hitting, so a part that could do both is triggered. Anything dragged
// that isn't a prop is refused.
bool GameLivelyMonster::OnCollision(GamePositiveObject* dragged) {
    if (!GameMonster::OnCollision(dragged) || !dynamic_cast<GameProp*>(dragged)) return false;
    if (IsMonsterCanTrigger()) return OnTrigger(dragged);
    return IsMonsterCanHit() && OnHit(dragged);
}

void GameLivelyMonster::OnCollisionStop() {
    GameMonster::OnCollisionStop();
    HandleFsmEvent(kEventStopStopsProp);
    // GoActive is this class's own, so a part with kEventTriggers that isn't active goes back to
    // its initial state here.
    if (ExistFsmEvent(kEventStopMakesActive)) {
        EndAni();
        GoActive();
    }
    // Without a current target the rest is skipped, the notice to the props included.
    GamePositiveObject* partner = current_target();
    if (!partner) return;
    if (ExistFsmEvent(kEventTriggeredAgain) && ExistFsmEvent(kEventTriggeredByProp)) {
        // Stopping, not pausing, clears the started flag, so the next StartAni plays from the
        // beginning instead of resuming halfway.
        if (current_ani_type() == kMonsterAniTrigger) {
            OnStopAni();
            GoReady();
        }
    } else if (ExistFsmEvent(kEventAlwaysTriggered)) {
        partner->FlyHome();
        GoActive();
    }
    RuntimeInfo::SharedPropCollection()->NotifyMonsterOnTriggerEnd(this);
}

void GameLivelyMonster::OnCollisionComplete() {
    GameMonster::OnCollisionComplete();
    HandleFsmEvent(kEventCollisionComplete);
}

bool GameLivelyMonster::OnHitMoment() {
    if (!GameMonster::OnHitMoment()) return false;
    HandleFsmEvent(kEventHitMakesPropHit);
    // Puts the last chosen display back on the bones; the index is -1 until one was chosen, and
    // then nothing happens.
    RefreshAniResForEvent(cur_refresh_ani_skin_index());
    return true;
}

void GameLivelyMonster::OnHitEvent(const std::string& event) {
    FollowCountedHit(FrameOf(kMonsterHitFrames, event));
}

// Runs the three frames in order within one call, so without named frames a hit is still counted
// once and the part still moves on to done or idle.
void GameLivelyMonster::OnHitEvent() {
    OnHitAtStartFrame();
    OnHitAtSignFrame();
    OnHitAtEndFrame();
}

bool GameLivelyMonster::OnTriggerMoment() {
    if (!GameMonster::OnTriggerMoment()) return false;
    HandleFsmEvent(kEventTriggerStart);
    return true;
}

void GameLivelyMonster::OnTriggerEvent(const std::string& event) {
    const StepFrame frame = FrameOf(kMonsterTriggerFrames, event);
    if (frame == StepFrame::kStart) OnTriggerAtStartFrame();
    if (frame == StepFrame::kSign) OnTriggerAtSignFrame();
    if (frame == StepFrame::kEnd) OnTriggerAtEndFrame();
}

// Without an animation there are no frames, and nothing is counted.
void GameLivelyMonster::OnTriggerEvent() {
    Common::SharedActionCollection()->FadeInNode(widget_node(), true, kFadeInTime, nullptr, true);
}

void GameLivelyMonster::OnTriggerAtStartFrame() {
    ReportFrameToTool(current_target(), StepFrame::kStart);
}

// The trigger is counted before IsTriggerDone is asked, so the last one needed already sees it
// true. If three are needed, the first two call OnCollisionStop and the third doesn't, while all
// three call OnCollisionComplete. A part with kEventTriggersItself does neither here; its
// completion waits for state_on_trigger_exit.
void GameLivelyMonster::OnTriggerAtSignFrame() {
    const bool goes_on_alone = ExistFsmEvent(kEventTriggersItself);
    if (monster_info()) monster_info()->TriggerOnce();
    if (!goes_on_alone && !IsTriggerDone()) OnCollisionStop();
    HandleFsmEvent(kEventTriggerSign);
    if (!goes_on_alone) OnCollisionComplete();
    ReportFrameToTool(current_target(), StepFrame::kSign);
}

// After the last trigger the part becomes active through the base GoActive, since its own would
// send it back to the initial state. Before that, kEventTriggersItself gets its chance to carry
// on.
void GameLivelyMonster::OnTriggerAtEndFrame() {
    if (IsTriggerDone()) {
        OnIdle();
        GameMonster::GoActive();
    } else {
        HandleFsmEvent(kEventTriggersItself);
    }
    HandleFsmEvent(kEventTriggerEnd);
    ReportFrameToTool(current_target(), StepFrame::kEnd);
}

bool GameLivelyMonster::OnDoneMoment() {
    if (!GameMonster::OnDoneMoment()) return false;
    RefreshAniResForEvent(cur_refresh_ani_skin_index());
    return true;
}

// Only the end of the whole movement counts; a completed loop is ignored.
void GameLivelyMonster::OnDoneEvent(MovementEvent type) {
    if (type == MovementEvent::kComplete) OnDoneEvent();
}

void GameLivelyMonster::OnDoneEvent() {
    GameMonster::OnDoneEvent();
    HandleFsmEvent(kEventDoneResets);
}

bool GameLivelyMonster::register_fsm() {
    if (!GameMonster::register_fsm()) return false;
    BindBehaviours();
    return true;
}

// An alive part doesn't stay active but moves straight on to the action state, which is why
// IsMonsterCanHit accepts that state as well.
void GameLivelyMonster::state_active_enter(BaseState* state) {
    GameMonster::state_active_enter(state);
    HandleFsmEvent(kEventThrowsItself);
    if (ExistFsmEvent(kEventAlive)) GoState(kAction);
}

void GameLivelyMonster::state_action_enter(BaseState* state) {
    GameMonster::state_action_enter(state);
    HandleFsmEvent(kEventAlive);
}

// Only parts triggered by a prop or another part announce themselves to the props and pass the
// trigger on; the events in the loop are raised for every part.
void GameLivelyMonster::state_on_trigger_enter(BaseState* state) {
    GameMonster::state_on_trigger_enter(state);
    if (ExistFsmEvent(kEventTriggeredByProp) || ExistFsmEvent(kEventTriggeredByPart)) {
        RuntimeInfo::SharedPropCollection()->NotifyMonsterAppear(this);
        CauseMonsterTrigger(kCauseOnTrigger);
    }
    for (const int event : {kEventAlwaysTriggered, kEventTriggerPutsToSleep, kEventTriggerWakes})
        HandleFsmEvent(event);
}

// Makes up for the completion that OnTriggerAtSignFrame holds back from a part that triggers
// itself, so it comes once on leaving the state and not at each sign frame.
void GameLivelyMonster::state_on_trigger_exit(BaseState* state) {
    GameMonster::state_on_trigger_exit(state);
    if (ExistFsmEvent(kEventTriggersItself)) OnCollisionComplete();
}

void GameLivelyMonster::state_on_hit_enter(BaseState* state) {
    GameMonster::state_on_hit_enter(state);
    HandleFsmEvent(kEventSuckedIn);
    CauseMonsterTrigger(kCauseOnHit);
}

// Other parts are told first, while this one is still done. With kEventAgain it then leaves the
// state at once, and the props hear that the hit has ended only after the move.
void GameLivelyMonster::state_done_enter(BaseState* state) {
    GameMonster::state_done_enter(state);
    CauseMonsterTrigger(kCauseOnDone);
    if (ExistFsmEvent(kEventAgain)) {
        GoReady();
        GoActive();
        RuntimeInfo::SharedPropCollection()->NotifyMonsterOnHitEnd(this);
    }
    HandleFsmEvent(kEventAlwaysShow);
}
