/*
 * Drives a dragged tool by turning its touches, states and animation frames into events, which
 * HandleFsmEvent passes on. A pick-up raises the first events, moving looks for a target, and hit
 * or trigger then runs until a drop, a finished target or a behaviour ends it. Hit frames go
 * through FollowHit to CollisionTarget and PropOnHitComplete, whether an animation names them or
 * they are run in one go. Overrides mostly call the base first and stop when it refuses, so the
 * events see the state that the base has left. The flag is_used_ stays set from completion until
 * the next Ready.
 */
#include "Implementary/GameObject/Prop/GameLivelyProp.h"

#include <algorithm>

#include "engine/action/Actions.h"
#include "Implementary/Data/Dynamic/PropInfo.h"
#include "Implementary/GameObject/Monster/GameInvisibilityMonster.h"
#include "Implementary/GameObject/Prop/ToolEvents.h"
#include "Implementary/GameObject/RowLookup.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/ViewManager.h"

namespace {

constexpr float kNeedDelay = 0.5f;

}  // namespace

GameLivelyProp* GameLivelyProp::Create() {
    return engine::MakeAutoreleased<GameLivelyProp>();
}

// Runs the events in list order and does not stop when an early one changes the state, so the
// order within a list matters.
void GameLivelyProp::Raise(std::initializer_list<int> events) {
    for (const int event : events)
        HandleFsmEvent(event);
}

bool GameLivelyProp::HasAny(std::initializer_list<int> events) const {
    return std::ranges::any_of(events, [this](int event) { return ExistFsmEvent(event); });
}

int GameLivelyProp::HandlerParm(int event_id, int index) const {
    return handler_row().GetEventParm(event_id, index);
}

bool GameLivelyProp::IsSelectSkinProp() const {
    return ExistFsmEvent(kChoosesSkin);
}

void GameLivelyProp::GetSkinSelectIds(std::vector<int>& ids) const {
    handler_row().GetEventsParmsFromStart(kChoosesSkin, 1, ids);
}

// Without kServesRoles the tool serves each role. The row counts roles from one, so role 0 is
// looked up as parameter 1.
bool GameLivelyProp::IsUesedByAssignedRole(EGameRoleType role) const {
    return !ExistFsmEvent(kServesRoles) || handler_row().ExistEventParm(kServesRoles, 1, role + 1);
}

// A listed row without a prop is passed over, but a prop without save info counts as unfinished.
// An empty list gives true.
bool GameLivelyProp::IsAwakeItemComplete() const {
    for (const int id : handler_row().GetEventsParm(kPickUpWakesProps, 1)) {
        const GameProp* other = PropOfRow(id);
        if (other && !(other->prop_info() && other->prop_info()->is_used_complete())) return false;
    }
    return true;
}

// The base moves the node first, so both the window and the range check work from the new
// position.
void GameLivelyProp::GoPos(engine::Vec2 position) {
    GameHandlerProp::GoPos(position);
    HandleFsmEvent(kMoveMovesWindow);
    CheckMoveRange();
}

// The range is kept only while the tool has the focus and can be touched at all. The row's
// rectangle is relative to the node: with the node at (100, 50) and a rectangle starting at (-20,
// 10), the area starts at (80, 60).
void GameLivelyProp::CheckMoveRange() {
    if (!is_fcous() || !ExistFsmEvent(kEventTouchBegin)) return;
    const engine::Rect shown = handler_row().display_rect();
    const engine::Vec2 origin = GetWorldPos();
    KeepInMoveRange({origin.x + shown.x, origin.y + shown.y, shown.width, shown.height});
}

void GameLivelyProp::TurnPos(engine::Vec2 position, engine::Action* callback) {
    GameHandlerProp::TurnPos(position, callback);
    if (!ExistFsmEvent(kMoveMovesWindow) || !node() || !node()->parent()) return;
    // The part hangs under another node, so the goal goes from the tool's parent to world space
    // and then into the part's space. The callback stays with the tool's own move, so arrival is
    // reported once.
    if (auto* part = dynamic_cast<GameInvisibilityMonster*>(MonsterOfRow(HandlerParm(kMoveMovesWindow)));
        part && part->node())
        part->stencil_node().TurnPos(part->node()->ToLocal(node()->parent()->ToWorld(position)));
}

void GameLivelyProp::MoveTarget(GameNegativeObject* target, std::function<void()> arrived) {
    if (target && node()) {
        // Aligns the middles of the two areas, not the node's origin. With the target's middle at
        // (300, 200), the tool's at (250, 180) and the node at (240, 100), the way is (50, 20) and
        // the goal (290, 120).
        const engine::Vec2 way = target->GetObjAreaInWorld().center() - GetObjAreaInWorld().center();
        TurnPos(node()->position() + way, engine::CallKeeping(this, std::move(arrived)));
    } else if (arrived) {
        arrived();
    }
}

// Types count from zero and rows from one, so type 4 is found under row 5.
void GameLivelyProp::MoveTarget(EGameMonsterType type, std::function<void()> arrived) {
    MoveTarget(MonsterOfRow(type + 1), std::move(arrived));
}

// Puts the tool home directly instead of letting it glide, and only then releases it.
void GameLivelyProp::JumpHome() {
    GoInitialPos();
    OnRelease();
}

void GameLivelyProp::Ready() {
    GameHandlerProp::Ready();
    is_used_ = false;
}

void GameLivelyProp::Clear() {
    StopShake();  // the machine goes without leaving its state
    GameHandlerProp::Clear();
}

bool GameLivelyProp::UserTouchBegin(int touch_id, engine::Vec2 location) {
    // Tools that act on a mere tap are dealt with ahead of the base call, and the touch is
    // reported as not taken.
    if (ExistFsmEvent(kTapHitsOrEnds)) {
        HandleFsmEvent(kTapHitsOrEnds);
        return false;
    }
    if (!GameHandlerProp::UserTouchBegin(touch_id, location)) return false;
    // The state is asked after the base call: a fresh pick-up is under control by now, while a
    // tool still in its trigger state has been tapped on its target.
    if (IsOnControl()) {
        Raise(
            {kPickUpHitsAll, kPickUpTriggersAll, kPickUpHidesProps, kPickUpWakesProps, kPickUpSlidesPropIn});
    } else if (IsOnTrigger()) {
        HandleFsmEvent(kTapInTriggerHits);
    }
    return true;
}

bool GameLivelyProp::UserTouchMove(int touch_id, engine::Vec2 location) {
    if (!GameHandlerProp::UserTouchMove(touch_id, location)) return false;
    // These tools stay on the target they have reached, so no other target is looked for during
    // the hit or trigger.
    if ((IsOnHit() || IsOnTrigger()) && HasAny({kArrivalShowsProp, kTapInTriggerHits})) return false;
    if (IsOnControl()) {
        HandleCheckTarget();
    } else if (IsOnHit()) {
        // A hitting tool can go straight on to another part without being dropped; that is tried
        // before the event for leaving the target.
        HandleCheckTarget();
        HandleFsmEvent(kLeavingTargetStopsHit);
    } else if (IsOnTrigger()) {
        if (ExistFsmEvent(kDropInTriggerHits) || !ExistFsmEvent(kMoveInTrigger)) return false;
        HandleFsmEvent(kMoveInTrigger);
    }
    return true;
}

bool GameLivelyProp::UserTouchEnd(int touch_id, engine::Vec2 location) {
    if (!GameHandlerProp::UserTouchEnd(touch_id, location)) return false;
    // A drop outside hit and trigger counts as taken. Otherwise the helper for that state decides,
    // and kDropEndsReaction is raised only if it accepts.
    const bool dropped = IsOnTrigger() ? DropInTrigger() : !IsOnHit() || DropInHit();
    if (dropped) HandleFsmEvent(kDropEndsReaction);
    return dropped;
}

// Choosing a skin or showing a prop outlasts the finger, so those tools refuse the drop and stay
// in the trigger state.
bool GameLivelyProp::DropInTrigger() {
    if (ExistFsmEvent(kChoosesSkin)) return false;
    if (ExistFsmEvent(kArrivalShowsProp)) {
        GameObject::StopAll();
        return false;
    }
    if (ExistFsmEvent(kDropInTriggerPausesTarget)) CollisionTargetStop();
    HandleFsmEvent(kDropInTriggerHits);
    return true;
}

// The flight home has begun. Only actions are stopped: the hit's animation goes on.
bool GameLivelyProp::DropInHit() {
    if (HasAny({kTapInTriggerHits, kDropInHitJumpsHome})) GameObject::StopAll();
    if (ExistFsmEvent(kTapInTriggerHits)) {
        UnLock();  // which the end of the flight would have done
        return false;
    }
    if (ExistFsmEvent(kDropInHitJumpsHome)) JumpHome();
    HandleFsmEvent(kDropInHitSlidesPropOut);
    return true;
}

bool GameLivelyProp::OnTouchMoment() {
    if (!GameHandlerProp::OnTouchMoment()) return false;
    ShowPropTips();
    return true;
}

bool GameLivelyProp::OnHitMoment() {
    if (!GameHandlerProp::OnHitMoment()) return false;
    Raise({kHitMovesRole, kHitCarriesTarget});
    if (!ExistFsmEvent(kHitJumpsHome)) return true;
    // No animation is waited for here: the hit frames are run through at once, so the target is
    // struck before the tool jumps home.
    OnHitEvent();
    HandleFsmEvent(kHitJumpsHome);
    return false;
}

// The collision comes before the time check, so a row whose hit ends at the sign frame has struck
// its target by then. The sum relies on the tool's times following kToolStartFrame in the order of
// StepFrame.
void GameLivelyProp::FollowHit(StepFrame frame) {
    if (frame == StepFrame::kSign) CollisionTarget();
    if (frame != StepFrame::kOther) PropOnHitComplete(kToolStartFrame + static_cast<int>(frame));
}

void GameLivelyProp::OnHitEvent(const std::string& event) {
    FollowHit(FrameOf(kToolHitFrames, event));
}

void GameLivelyProp::OnHitEvent() {
    for (const StepFrame frame : kStepFrames)
        FollowHit(frame);
}

void GameLivelyProp::PropOnHitComplete(EGamePropOnHitTimeType time) {
    if (time == HandlerParm(kHitEndTime)) {
        OnHitComplete();
        // Ending the hit may have changed the state, so it is asked again before completion is
        // raised.
        if (IsOnActive()) HandleFsmEvent(kEventComplete);
        if (IsSelectSkinProp()) JumpHome();
    }
    if (time == kToolStartFrame) HandleFsmEvent(kHitFollowsPropsTarget);
    if (time == kToolEndFrame) HandleFsmEvent(kHitEndSendsPropHome);
    if (time == kTargetEndFrame) HandleFsmEvent(kTargetClearSendsPropHome);
}

bool GameLivelyProp::CollisionTarget() {
    if (!GameHandlerProp::CollisionTarget()) {
        HandleFsmEvent(kRefusalMakesPropHit);
        return false;
    }
    if (ExistFsmEvent(kContactUnlocks)) set_is_lock(false);
    // A tool that hits when dropped has done its work on contact and flies home, unless it stays
    // to be tapped.
    if (!ExistFsmEvent(kTapInTriggerHits) && ExistFsmEvent(kDropInTriggerHits)) FlyHome();
    return true;
}

void GameLivelyProp::CollisionTargetComplete(GameNegativeObject* target) {
    GameHandlerProp::CollisionTargetComplete(target);
    // The base has just marked this target, so it is included in the check. When all are clear the
    // drag ends as if the finger had been lifted; rows with kTargetClearSendsPropHome leave
    // through their own event instead.
    if (!ExistFsmEvent(kTargetClearSendsPropHome) && IsTargetsAllClear()) UserTouchEnd(0, {});
    // A tapped tool goes home once the part has had its hits; until then it returns to the trigger
    // state to wait for the next tap.
    if (const auto* part = dynamic_cast<GameMonster*>(target); part && ExistFsmEvent(kTapInTriggerHits))
        part->IsHitDone() ? FlyHome() : GoState(kOnTrigger);
    // Raised after each collision with a target, not just the last, so the behaviours must check
    // the other targets themselves.
    Raise({kAllClearFliesIntoProp, kAllClearSendsPropHome, kAllClearEndsMonster});
}

bool GameLivelyProp::OnTriggerMoment() {
    if (!GameHandlerProp::OnTriggerMoment()) return false;
    HandleFsmEvent(kTriggerJumpsHome);
    // Choosing a skin needs both the menu screen and a model part as the target.
    if (IsSelectSkinProp())
        GAME_CHECK(FindView<ViewLogic>(kViewMenu) && dynamic_cast<GameMonster*>(current_target()));
    return true;
}

void GameLivelyProp::OnTriggerEvent(const std::string& event) {
    if (FrameOf(kToolTriggerFrames, event) != StepFrame::kEnd) return;
    if (ExistFsmEvent(kTriggerEndHidesTarget) && GAME_CHECK(current_target()))
        current_target()->SetVisible(false);
    OnTriggerEvent();
}

void GameLivelyProp::OnTriggerEvent() {
    Raise({kTriggerEndMakesPropHit, kTriggerEndHits});
}

bool GameLivelyProp::OnReleaseMoment() {
    if (!GameHandlerProp::OnReleaseMoment()) return false;
    Raise({kReleaseReleasesProp, kReleaseSlidesPropOut});
    RunLater(this, kNeedDelay, [this] { NeedItemEnd(false); });
    return true;
}

void GameLivelyProp::OnDoneEvent(MovementEvent type) {
    GameHandlerProp::OnDoneEvent(type);
    if (type == MovementEvent::kComplete) HandleFsmEvent(kDoneMakesPropDone);
}

bool GameLivelyProp::register_fsm() {
    if (!GameHandlerProp::register_fsm()) return false;
    BindBehaviours();
    return true;
}

void GameLivelyProp::state_active_enter(BaseState* state) {
    GameHandlerProp::state_active_enter(state);
    HandleFsmEvent(kActiveMovesRole);
}

void GameLivelyProp::state_on_trigger_enter(BaseState* state) {
    GameHandlerProp::state_on_trigger_enter(state);
    const auto arrived = [this] {
        Raise({kShakeHits, kArrivalWearsTarget, kArrivalMovesRole, kArrivalTriggersAgain,
               kArrivalTriggersProp, kArrivalHitsLater, kArrivalHits, kArrivalShowsProp});
    };
    // A tool that hits on being dropped stays under the finger, so its arrival events run at once.
    // Others glide to the target first, and without a target MoveTarget also calls back at once.
    if (handler_row().ExistEventId(kDropInTriggerHits)) return arrived();
    MoveTarget(arrived);
    if (ExistFsmEvent(kDropEndsReaction)) UnLock();
}

void GameLivelyProp::state_on_trigger_exit(BaseState* state) {
    GameHandlerProp::state_on_trigger_exit(state);
    if (!ExistFsmEvent(kShakeHits)) return;
    StopShake();
    if (current_target()) current_target()->SetVisible(false);
}

// Trigger exit, Clear and the destructor all come here, so it can run more than once. The listener
// shows whether this tool turned the accelerometer on; without that test any other tool would
// switch it off for the one still listening.
void GameLivelyProp::StopShake() {
    if (!shake_listener_) return;
    RuntimeInfo::SharedRuntimeInfo()->stop_acc();
    engine::Events::Get().SetAccelerometerEnabled(false);
    engine::Events::Get().Remove(shake_listener_);
    shake_listener_ = nullptr;
}

void GameLivelyProp::event_prop_complete_logic(int event_id) {
    GameHandlerProp::event_prop_complete_logic(event_id);
    // Counted once per round. After that, completion needs all targets clear, a row that always
    // counts as used, or a skin tool whose parts are complete.
    if (is_used_) return;
    is_used_ =
        IsTargetsAllClear() || ExistFsmEvent(kAlwaysUsed) || (IsSelectSkinProp() && IsClearMonsterComplete());
    if (is_used_) NeedItemEnd(true);
}
