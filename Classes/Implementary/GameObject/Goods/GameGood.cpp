/*
 * Takes a toy through touch, release, hit and trigger, with animations, sounds and special
 * behaviour read from its static row. A touch on an active toy runs OnTouch; lifting the finger
 * sends it home, and OnRelease then leads back to the active state. What differs between toys is
 * expressed as row events: touches, states and animation frames raise them by number, and
 * register_fsm ties the numbers to the event methods. A shared collection remembers the toy
 * touched last, so that touching another one can release it. A visible lock stops the touches
 * before any of this.
 */
#include "Implementary/GameObject/Goods/GameGood.h"

#include "engine/action/Actions.h"
#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/GameObject/AreaOutline.h"
#include "Implementary/GameObject/GamePositiveObject.h"
#include "Implementary/GameObject/Goods/GoodCollection.h"
#include "Implementary/GameObject/HitFrames.h"
#include "Implementary/GameObject/Mission/NeedsCollection.h"
#include "Implementary/GameObject/RowEvents.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/GameAudioManager.h"

namespace {

// Events of the table rows.
enum GoodEvent {
    // ExistFsmEvent looks these numbers up in the toy's row, so they have to stay equal to the ids
    // used in the tables.
    kGoodDone = 0,
    kTouchBone = 100,
    kThrownIntoProp = 101,
    kClickTriggers = 102,
    kTriggerMoves = 103,
    kTriggerFromProp = 104,
    kRaisedByTouch = 105,
    kTouchPlaysRole = 106,
    kTriggerHits = 108,
    kTriggerHitsAtRelease = 109,
    kTriggerHitsAtTouch = 110,
    kTriggerHitsAtTurn = 111
};

constexpr int kTouchedZ = 100;
constexpr float kMoveTime = 0.5f;
constexpr engine::Color4F kOutlineColor{1, 1, 0, 0.4f};

GoodCollection& Goods() {
    return *RuntimeInfo::SharedGoodCollection();
}

}  // namespace

GameGood* GameGood::Create() {
    return engine::MakeAutoreleased<GameGood>();
}

void GameGood::InitGood(EGameGoodType type, engine::Armature* armature, engine::Node* lock_node,
                        bool remember) {
    InitNegativeObj(armature, remember);
    good_type_ = type;
    good_info_ = UserInfo::SharedUserInfo()->GetGoodList()->good(type);
    lock_.Bind(lock_node);
    GoodDebug();
}

// Null while there is no record for the toy's type. The getters and sounds test for this and fall
// back to animation 0, silence or the plain area.
const StaticGood* GameGood::static_good() const {
    return good_info_ ? good_info_->static_good() : nullptr;
}

bool GameGood::ExistFsmEvent(int event_id) const {
    return static_good() && static_good()->ExistEventId(event_id);
}

EAniId GameGood::ani_id(EGoodAniType type) const {
    return static_good() ? static_good()->ani_id(type) : 0;
}

void GameGood::PlaySound(EGoodSoundType type, bool remember) const {
    if (static_good()) Common::SharedAudio()->PlayEffect(static_good()->sound_id(type), remember);
}

void GameGood::StopSound(EGoodSoundType type) const {
    if (static_good()) Common::SharedAudio()->StopEffect(static_good()->sound_id(type));
}

engine::Sprite* GameGood::GetBone() const {
    if (!ExistFsmEvent(kTouchBone)) return nullptr;
    // Parameter 1 of the event is not the name itself but the id of a string whose text names the
    // bone.
    const auto* name =
        GameStringTbl::SharedGameStringTbl()->game_string(static_good()->GetEventParm(kTouchBone, 1));
    return GAME_CHECK(name) ? GameNegativeObject::GetBone(name->text()) : nullptr;
}

engine::Rect GameGood::GetObjAreaInWorld() const {
    const engine::Rect area = static_good() ? static_good()->trigger_rect() : engine::Rect{};
    if (area == engine::Rect{}) return GameObject::GetObjAreaInWorld();
    // The row's rectangle is relative to the toy and unscaled. With the place at (100, 200) and a
    // scale of 0.5, a rectangle at (-10, 0) of 40 by 20 becomes one at (95, 200) of 20 by 10. An
    // all-zero rectangle means the row has none, and the base's area is used.
    const engine::Vec2 place = GetWorldPosAR(), scale = initial_scale();
    return {place.x + area.x * scale.x, place.y + area.y * scale.y, area.width * scale.x,
            area.height * scale.y};
}

bool GameGood::IsGoodClear(GameProp*) {
    // With a machine, only the ready and hit states count as clear; an active, triggered or done
    // toy does not.
    return !fsm() || IsOnReady() || IsOnHit();
}

void GameGood::CopyFrom(engine::Ref* other) {
    GameControlObject::CopyFrom(other);
    const auto* source = dynamic_cast<GameGood*>(other);
    // A source of another class leaves the type and the record as they were. The lock is not taken
    // over in either case.
    if (!source) return;
    good_type_ = source->good_type_;
    good_info_ = source->good_info_;
}

void GameGood::Active() {
    GameNegativeObject::Active();
    if (static_good() && !static_good()->ani_ids().empty() && static_good()->ani_ids()[0] != 0)
        PlayAni(static_good()->ani_ids()[0]);
    // The handler registers the touch listener on the bone that the row names.
    HandleFsmEvent(kTouchBone);
    SetLockInfo();
}

void GameGood::Clear() {
    GameNegativeObject::Clear();
    detached_parent_ = nullptr;
    detached_node_ = nullptr;
}

// What lies over a toy that is still to be bought.

void GameGood::SetLockInfo() {
    if (static_good()) lock_.HideIfOwned(static_good()->shop_item_id());
}

bool GameGood::CheckGoodLock() {
    if (!lock_.shown()) return false;
    if (GAME_CHECK(static_good())) lock_.OfferToBuy(static_good()->shop_item_id(), GetWorldPosAR());
    // True means that the touch has been used up by the lock, even if there was no row to make an
    // offer from. Callers must then leave the toy alone.
    return true;
}

void GameGood::RefreshUnlockInfo() {
    if (static_good()) lock_.FadeIfOwned(static_good()->shop_item_id());
}

void GameGood::GoodDebug() {
    AddAreaOutline(*this, kOutlineColor);
}

// Touches

bool GameGood::UserTouchBegin(int touch_id, engine::Vec2 location) {
    if (CheckGoodLock()) return false;
    // OnTouchMoment has put the last touched toy here. If it is another one, its actions are
    // stopped, and it is released if it can still be seen, before this toy reacts. Touching the
    // same toy again skips this.
    GameGood* current = Goods().current_game_good();
    if (current && current != this) {
        current->StopAll();
        if (current->node() && current->node()->visible()) current->OnRelease();
    }
    if (!GameNegativeObject::UserTouchBegin(touch_id, location)) return false;
    if (IsOnActive()) {
        OnTouch();
        return true;
    }
    // A done toy takes a click as a trigger event. In the states that are neither active nor done
    // the touch is reported as not handled.
    if (!IsOnDone()) return false;
    HandleFsmEvent(kClickTriggers);
    return true;
}

bool GameGood::UserTouchMove(int touch_id, engine::Vec2 location) {
    if (lock_.shown() || !GameNegativeObject::UserTouchMove(touch_id, location)) return false;
    // Raised at every accepted move while the toy is active, so it ends by itself once a throw has
    // led to another state.
    if (IsOnActive()) HandleFsmEvent(kThrownIntoProp);
    return true;
}

bool GameGood::UserTouchEnd(int touch_id, engine::Vec2 location) {
    if (lock_.shown() || !GameNegativeObject::UserTouchEnd(touch_id, location)) return false;
    // OnRelease is handed over as the action that follows the way home, so the release step begins
    // there and not under the finger. A toy that has left the active state meanwhile is not sent
    // back.
    if (IsOnActive()) TurnInitialPos(engine::Call(this, &GameGood::OnRelease));
    return true;
}

bool GameGood::UserTouchCancelled(int touch_id, engine::Vec2 location) {
    return !lock_.shown() && GameNegativeObject::UserTouchCancelled(touch_id, location);
}

void GameGood::OnTouch() {
    if (OnTouchMoment())
        PlayMovementStep(on_touch_ani_id(), &GameGood::OnTouchEvent, &GameGood::OnTouchEvent);
}

bool GameGood::OnTouchMoment() {
    OnTouchUpdateZOrder();
    Goods().set_current_game_good(this);
    return true;
}

void GameGood::OnTouchUpdateZOrder() {
    // OnReleaseUpdateZOrder undoes this under the same condition; the two have to be changed
    // together.
    if (ExistFsmEvent(kRaisedByTouch)) GoZOrder(kTouchedZ);
}

void GameGood::OnTouchEvent(MovementEvent type) {
    // Other movement events are ignored. The sound therefore comes when the animation completes,
    // or at once when there is none to play.
    if (type == MovementEvent::kComplete) OnTouchEvent();
}

void GameGood::OnTouchEvent() {
    PlaySound(kGoodSoundTouch);
}

void GameGood::OnRelease() {
    if (OnReleaseMoment())
        PlayMovementStep(on_release_ani_id(), &GameGood::OnReleaseEvent, &GameGood::OnReleaseEvent);
}

bool GameGood::OnReleaseMoment() {
    OnReleaseUpdateZOrder();
    PlaySound(kGoodSoundRelease);
    const auto never = [] { return false; };  // toys don't meet needs
    // The need is numbered one below the row's mission: a mission_id of 3 ends need 2.
    if (static_good())
        RuntimeInfo::SharedNeedsCollection()->NeedItemEnd(static_good()->mission_id() - 1, never, false);
    return true;
}

void GameGood::OnReleaseUpdateZOrder() {
    if (ExistFsmEvent(kRaisedByTouch)) GoInitialZOrder();
}

void GameGood::OnReleaseEvent(MovementEvent type) {
    if (type == MovementEvent::kComplete) OnReleaseEvent();
}

void GameGood::OnReleaseEvent() {
    // Closes the round: the toy can be touched again. For a subclass that was in the hit state,
    // this is also what makes it leave that state.
    GoActive();
}

// Hits and triggers

bool GameGood::OnCollision(GamePositiveObject* dragged) {
    // OnHit is tried only when the base accepts the collision, and the answer is true only if both
    // agree.
    return GameNegativeObject::OnCollision(dragged) && OnHit(dragged);
}

bool GameGood::OnHitMoment() {
    // The base decides first, so a refused hit makes no sound. OnTriggerMoment keeps the same
    // order.
    if (!GameNegativeObject::OnHitMoment()) return false;
    PlaySound(kGoodSoundHit);
    return true;
}

bool GameGood::OnTriggerMoment() {
    if (!GameNegativeObject::OnTriggerMoment()) return false;
    PlaySound(kGoodSoundTrigger, true);
    return true;
}

void GameGood::OnHitEvent(const std::string& event) {
    // Noted before the steps below, so the frame is reported to the object that the hit began
    // with, even if they change the current target.
    const engine::Weak<GamePositiveObject> prop = current_target();
    const StepFrame frame = FrameOf(kGoodHitFrames, event);
    if (frame == StepFrame::kSign) OnCollisionComplete();
    if (frame == StepFrame::kEnd) HandleFsmEvent(kGoodDone);
    ReportFrameToTool(prop, frame);
}

void GameGood::state_on_trigger_enter(BaseState* state) {
    GameNegativeObject::state_on_trigger_enter(state);
    // For rows with this event the handler asks for the hit state, so the trigger leads on to the
    // hit without another touch.
    HandleFsmEvent(kTriggerHits);
}

void GameGood::state_on_hit_enter(BaseState* state) {
    GameNegativeObject::state_on_hit_enter(state);
    HandleFsmEvent(kTouchPlaysRole);
}

bool GameGood::register_fsm() {
    // With a machine there already, the row events are not bound a second time.
    if (!GameNegativeObject::register_fsm()) return false;
    BindRowEvents(this, {
                            {kGoodDone, &GameGood::event_execute_good_done_logic},
                            {kTouchBone, &GameGood::event_ani_ontouch},
                            {kTouchPlaysRole, &GameGood::event_ontouch_cause_play_role_ani},
                            {kThrownIntoProp, &GameGood::event_throw_into_prop_cause_onhit},
                            {kClickTriggers, &GameGood::event_click_cause_ontrigger},
                            {kTriggerMoves, &GameGood::event_ontrigger_moveto_pos},
                            {kTriggerFromProp, &GameGood::event_ontrigger_check_from_prop},
                            {kTriggerHits, &GameGood::event_ontrigger_complete_cause_onhit},
                            {kTriggerHitsAtRelease, &GameGood::event_ontrigger_complete_touchup_cause_onhit},
                            {kTriggerHitsAtTouch, &GameGood::event_ontrigger_complete_ontouch_cause_onhit},
                            {kTriggerHitsAtTurn, &GameGood::event_ontrigger_complete_touchrotate_cause_onhit},
                        });
    return true;
}

void GameGood::event_execute_good_done_logic(int event_id) {
    RuntimeInfo::SharedRuntimeInfo()->CheckRoomCompleteLogic();
}

void GameGood::event_ani_ontouch(int event_id) {
    const auto* bone =
        GameStringTbl::SharedGameStringTbl()->game_string(static_good()->GetEventParm(event_id, 1));
    if (GAME_CHECK(bone)) RegisterTouchListener(bone->text());
}

void GameGood::event_ontrigger_moveto_pos(int event_id) {
    if (!node()) return;
    // MoveBy wants the way and not the goal: from (100, 50) to (160, 20) it is (60, -30). OnDone
    // follows in the sequence, so the toy is done only on arrival.
    const engine::Vec2 way = static_good()->GetEventParmForVec2(event_id) - node()->position();
    RunAction(engine::Sequence({engine::MoveBy(kMoveTime, way), engine::Call(this, &GameGood::OnDone)}));
}

void GameGood::event_ontrigger_check_from_prop(int event_id) {
    if (!node()) return;
    // Noted before the removal, after which the node has no parent to ask. A second run keeps the
    // first parent for the same reason.
    if (!detached_parent_) detached_parent_ = node()->parent();
    if (!GAME_CHECK(detached_parent_)) return;
    detached_node_ = node();
    node()->RemoveFromParent();
}

void GameGood::event_ontrigger_complete_cause_onhit(int event_id) {
    // Asks for the state directly and not through OnHit, so the hit moment and its sound are not
    // run from here.
    GoState(kOnHit);
}
