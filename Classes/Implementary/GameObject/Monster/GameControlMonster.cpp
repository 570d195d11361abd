/*
 * Turns touches on a part into state changes and row events. Depending on the events in its row, a
 * touch drags the part towards a prop, switches it between two states, or draws a trail to another
 * part that is hit when the finger reaches it. A begun touch puts an active part into the trigger
 * state, moves test for the prop or the other part, and the end sends a held part home and stops
 * the wobble and the trail. Hits are then passed on to props and parts named by the row.
 */
#include "Implementary/GameObject/Monster/GameControlMonster.h"

#include "engine/action/Actions.h"
#include "engine/scene/ParticleSystem.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/StaticMonsterTbl.h"
#include "Implementary/GameObject/Monster/Throw.h"
#include "Implementary/GameObject/Prop/GameProp.h"
#include "Implementary/GameObject/RowEvents.h"
#include "Implementary/GameObject/RowLookup.h"

namespace {

enum ControlEvent {
    kThrownIntoProp = 400,
    kRaisedWhileHeld = 401,
    kTapsAlternate = 402,
    kSignMakesPropHit = 403,
    kHitsOtherPart = 404,
    kLocus = 405,
    kSignMakesPropHitAgain = 406,
    kTrail = 407
};

constexpr int kHeldZ = 100000;
constexpr int32_t kWobbleTag = 495748;
constexpr float kWobbleTime = 0.1f;
constexpr int kWobbleOpacity = 200;

bool IsWobbling(const engine::Node* node) {
    return node && node->ActionByTag(kWobbleTag);
}

void StartWobble(engine::Node* node) {
    using namespace engine;
    // The tag doubles as the flag for a running wobble, so a second start does not stack another
    // one on the node.
    if (!node || IsWobbling(node)) return;
    Action* wobble =
        RepeatForever(Spawn({Sequence({FadeTo(kWobbleTime, kWobbleOpacity), FadeIn(kWobbleTime)}),
                             Sequence({RotateTo(kWobbleTime, 1), RotateTo(kWobbleTime, -1)})}));
    wobble->SetTag(kWobbleTag);
    node->RunAction(wobble);
}

void StopWobble(engine::Node* node) {
    if (!node) return;
    node->StopActionByTag(kWobbleTag);
    // The swing may be stopped anywhere between -1 and 1 degrees, so the angle is put back to 0.
    node->SetRotation(0);
}

void HitIfWaiting(GameMonster* part) {
    if (part && (part->IsOnActive() || part->IsOnAction() || part->IsOnTrigger())) part->OnHit();
}

}  // namespace

GameControlMonster* GameControlMonster::Create() {
    return engine::MakeAutoreleased<GameControlMonster>();
}

void GameControlMonster::OnTouchUpdateZOrder() {
    if (ExistFsmEvent(kRaisedWhileHeld)) GoZOrder(kHeldZ);
}

void GameControlMonster::OnReleaseUpdateZOrder() {
    if (ExistFsmEvent(kRaisedWhileHeld)) GoInitialZOrder();
}

bool GameControlMonster::UserTouchBegin(int, engine::Vec2 location) {
    if (!ExistFsmEvent(kEventTouchBegin)) return false;
    PlaySound(kMonsterSoundTrigger);
    // An alternating part is done here: it is not put into the trigger state by the lines below,
    // nor raised.
    if (ExistFsmEvent(kTapsAlternate)) {
        HandleFsmEvent(kTapsAlternate);
        return true;
    }
    if (IsOnActive()) {
        GoState(kOnTrigger);
        OnTouchUpdateZOrder();
    }
    if (!ExistFsmEvent(kLocus)) return true;
    monster_locusmove_cause_blink(location);
    // A locus touch answers false although it was handled, as it does in UserTouchMove and
    // UserTouchCancelled.
    return false;
}

bool GameControlMonster::UserTouchMove(int, engine::Vec2 location) {
    if (!ExistFsmEvent(kEventTouchMove)) return false;
    // The locus comes first, so a row that has it too does not reach the throw from here.
    if (ExistFsmEvent(kLocus)) {
        monster_locusmove_replaceby_touchmove(location);
        return false;
    }
    if (IsOnTrigger()) HandleFsmEvent(kThrownIntoProp);
    return true;
}

bool GameControlMonster::UserTouchEnd(int touch_id, engine::Vec2 location) {
    // The part stays in the trigger state, and raised if its row asks for that, until it is home;
    // ArriveHome then makes it active and restores its z order.
    if (ExistFsmEvent(kEventTouchEnd) && IsOnTrigger())
        TurnInitialPos(engine::Call(this, &GameControlMonster::ArriveHome));
    // The end shares the cancel path, which stops the wobble and hides the trail.
    return UserTouchCancelled(touch_id, location);
}

bool GameControlMonster::UserTouchCancelled(int, engine::Vec2) {
    if (!ExistFsmEvent(kEventTouchEnd)) return false;
    monster_locusmove_cause_blinkstop();
    return !ExistFsmEvent(kLocus);
}

void GameControlMonster::ArriveHome() {
    GoState(kActive);
    OnReleaseUpdateZOrder();
}

bool GameControlMonster::OnCollision(GamePositiveObject* dragged) {
    // The dragged object hits the part only if the base class accepts the collision.
    return GameMonster::OnCollision(dragged) && OnHit(dragged);
}

bool GameControlMonster::OnActionMoment() {
    GameMonster::OnActionMoment();
    return false;
}

bool GameControlMonster::OnHitMoment() {
    if (!GameMonster::OnHitMoment()) return false;
    HandleFsmEvent(kHitsOtherPart);
    PlaySound(kMonsterSoundHit);
    return true;
}

void GameControlMonster::OnHitEvent(const std::string& event) {
    const StepFrame frame = FrameOf(kMonsterHitFrames, event);
    // With a target the frames go to FollowLastHit. Without one, the sign frame fires the two row
    // events that let a prop hit another part, and the end frame finishes the hit, by kEventDone
    // if the row has kEventAgain and by OnDone otherwise.
    if (current_target()) {
        FollowLastHit(frame);
    } else if (frame == StepFrame::kSign) {
        HandleFsmEvent(kSignMakesPropHit);
        HandleFsmEvent(kSignMakesPropHitAgain);
    } else if (frame == StepFrame::kEnd) {
        ExistFsmEvent(kEventAgain) ? HandleFsmEvent(kEventDone) : OnDone();
    }
}

bool GameControlMonster::register_fsm() {
    if (!GameMonster::register_fsm()) return false;
    using Part = GameControlMonster;
    // The handlers are bound after the base class has registered its own machine; if that fails,
    // none is bound.
    BindRowEvents(this, {
                            {kThrownIntoProp, &Part::monster_on_hit_throw_into_prop},
                            {kTapsAlternate, &Part::monster_ontouch_cause_onhit_ontrigger_keep_opposite},
                            {kSignMakesPropHit, &Part::monster_onhit_cause_prop_hit_monster},
                            {kSignMakesPropHitAgain, &Part::monster_onhit_cause_prop_trigger_monster},
                            {kHitsOtherPart, &Part::monster_onhit_cause_monster_onhit},
                        });
    return true;
}

void GameControlMonster::monster_on_hit_throw_into_prop(int event_id) {
    GameProp* prop = PropOfRow(Parm(event_id));
    // The trigger rectangle is relative to the part's world position. With the part at (100, 50)
    // and a rectangle of (-10, 5, 20, 20), the prop's area must meet (90, 55, 20, 20) for the
    // throw to start.
    const engine::Rect area = static_monster()->trigger_rect();
    const engine::Vec2 place = GetWorldPos();
    if (prop &&
        prop->GetObjAreaInWorld().Intersects({place.x + area.x, place.y + area.y, area.width, area.height}))
        ThrowAt(*this, *prop, [this](GameProp& reached) { LandOn(*this, reached); });
}

void GameControlMonster::monster_ontouch_cause_onhit_ontrigger_keep_opposite(int) {
    // A part in the hit state goes to the trigger, one in any other state to the hit. Taps on an
    // active part thus ask for hit, trigger, hit and so on.
    IsOnHit() ? OnTrigger() : OnHit();
}

void GameControlMonster::monster_onhit_cause_prop_hit_monster(int event_id) {
    // The first parameter is the row of the prop that strikes, the second that of the part that is
    // struck. Nothing happens unless both are found.
    GameProp* prop = PropOfRow(Parm(event_id));
    GameMonster* part = MonsterOfRow(Parm(event_id, 2));
    if (prop && part) prop->OnHit(part);
}

void GameControlMonster::monster_onhit_cause_monster_onhit(int) {
    HitIfWaiting(LocusTarget());
}

GameMonster* GameControlMonster::LocusTarget(engine::Caller caller) const {
    return ExistFsmEvent(kHitsOtherPart) ? MonsterOfRow(Parm(kHitsOtherPart), caller) : nullptr;
}

engine::ParticleSystem* GameControlMonster::Trail(engine::Caller caller) const {
    if (!ExistFsmEvent(kTrail) || !node() || !node()->parent()) return nullptr;
    // The particle system is looked up by name among the part's siblings; the row's parameter is
    // the id of a text that holds the name.
    auto* trail = engine::As<engine::ParticleSystem>(node()->parent()->ChildByName(TextOf(Parm(kTrail))));
    caller.Check(trail);
    return trail;
}

void GameControlMonster::monster_locusmove_cause_blink(engine::Vec2 finger) {
    // A touch that begins outside the part starts no wobble, and without the wobble the later
    // moves can't hit the target.
    if (!GetObjAreaInWorld().Contains(finger)) return;
    if (const GameMonster* target = LocusTarget()) {
        StartWobble(node());
        StartWobble(target->node());
    }
    if (engine::ParticleSystem* trail = Trail()) {
        trail->SetVisible(true);
        trail->SetPosition(trail->parent()->ToLocal(finger));
        trail->Restart();
    }
}

void GameControlMonster::monster_locusmove_replaceby_touchmove(engine::Vec2 finger) {
    if (engine::ParticleSystem* trail = Trail()) trail->SetPosition(trail->parent()->ToLocal(finger));
    GameMonster* target = LocusTarget();
    if (!target || !IsWobbling(node()) || !target->GetObjAreaInWorld().Contains(finger)) return;
    // Stopping the wobble before the hit ends the gesture: further moves over the target fail the
    // IsWobbling test above, so one drawn line gives one hit. The trail is hidden here as well.
    monster_locusmove_cause_blinkstop();
    HitIfWaiting(target);
}

void GameControlMonster::monster_locusmove_cause_blinkstop() {
    if (const GameMonster* target = LocusTarget()) {
        StopWobble(node());
        StopWobble(target->node());
    }
    if (engine::ParticleSystem* trail = Trail()) {
        trail->StopEmission();
        trail->SetVisible(false);
    }
}
