// What a dragged tool does at the events that its rows list.
#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/StaticPropTbl.h"
#include "Implementary/GameObject/Monster/GameInvisibilityMonster.h"
#include "Implementary/GameObject/Prop/GameLivelyProp.h"
#include "Implementary/GameObject/Prop/ToolEvents.h"
#include "Implementary/GameObject/RowEvents.h"
#include "Implementary/GameObject/RowLookup.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/AnimationTools.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

using engine::Vec2;

namespace {

constexpr float kRockAngle = 7, kRockStepTime = 0.1f;
constexpr float kSlideWay = 500, kDropDepth = 300, kFlyTime = 0.4f;
constexpr Vec2 kSmall{0.2f, 0.2f}, kFullSize{1, 1};
constexpr int kCarriedZ = 1000;
constexpr int32_t kCopyTag = 70002;

ActionCollection& Presets() {
    return *Common::SharedActionCollection();
}

// What flies out of one prop and into another.
engine::Node* FlyingPicture(const GameProp& prop) {
    // Null when the prop has no node or the node lacks this child; callers must then give up the
    // flight.
    engine::Node* picture = prop.node() ? prop.node()->ChildByName("Image_bg") : nullptr;
    GAME_CHECK(picture);
    return picture;
}

void SlideIn(GameProp& prop, float from) {
    // The jump aside comes first, since TurnInitialPos starts from wherever the prop stands.
    prop.GoPos(prop.Beside(from));
    prop.TurnInitialPos();
}

void FlyIn(GameProp& prop, Vec2 world) {
    prop.PlaySound(kItemSoundTouch);
    engine::Node* picture = FlyingPicture(prop);
    if (!picture) return;
    // The picture is a child of the prop's node, so the start is turned into that node's space and
    // the end is the middle of its content: (100, 50) for a size of 200 by 100.
    const engine::Size size = prop.node()->content_size();
    prop.SetVisible(true);
    Presets().MenuIn(picture, kSmall, prop.node()->ToLocal(world), kFullSize,
                     {size.width / 2, size.height / 2}, nullptr, 0);
}

}  // namespace

void GameLivelyProp::BindBehaviours() {
    using Tool = GameLivelyProp;
    // Ties the row's events to their handlers. prop_ontrigger_touchend_cause_reset_monster and
    // prop_ontrigger_delay_cause_onhit aren't in this table and so test for their events
    // themselves.
    BindRowEvents(
        this, {
                  {kPickUpHitsAll, &Tool::prop_onidle_touchbegin_direct_hit},
                  {kPickUpTriggersAll, &Tool::prop_onidle_touchbegin_direct_trigger},
                  {kPickUpHidesProps, &Tool::prop_onidle_touchbegin_cause_prop_sleep},
                  {kPickUpWakesProps, &Tool::prop_onidle_touchbegin_cause_prop_awake},
                  {kLeaveCopy, &Tool::prop_clone_one_keep_in_situ},
                  {kActiveMovesRole, &Tool::prop_onactive_refresh_role_ani},
                  {kArrivalTriggersAgain, &Tool::prop_ontrigger_cause_monster_trigger},
                  {kArrivalMovesRole, &Tool::prop_ontrigger_refresh_role_ani},
                  {kTriggerJumpsHome, &Tool::prop_ontrigger_disappear_self},
                  {kTapInTriggerHits, &Tool::prop_ontrigger_touchbegin_cause_hit},
                  {kMoveInTrigger, &Tool::prop_ontrigger_touchmove_cause_hit},
                  {kDropInTriggerHits, &Tool::prop_ontrigger_touchend_cause_hit},
                  {kShakeHits, &Tool::prop_ontrigger_shake_device_cause_hit},
                  {kArrivalWearsTarget, &Tool::prop_ontrigger_refresh_ani_bone},
                  {kHitMovesRole, &Tool::prop_onhit_refresh_role_ani},
                  {kHitJumpsHome, &Tool::prop_onhit_disappear_self},
                  {kSlidePropIn, &Tool::prop_onhitcomplete_cause_prop_in},
                  {kSlidePropOut, &Tool::prop_onhitcomplete_cause_prop_out},
                  {kHitCarriesTarget, &Tool::prop_onhitmoment_add_target},
                  {kPickUpSlidesPropIn, &Tool::prop_touchbegin_cause_nodein},
                  {kDropInHitSlidesPropOut, &Tool::prop_touchend_cause_nodeout},
                  {kRefusalMakesPropHit, &Tool::prop_onhit_cause_prop_onhit},
                  {kDoneMakesPropDone, &Tool::prop_ondone_cause_prop_ondone},
                  {kTapHitsOrEnds, &Tool::prop_touch_begin_cause_onhit_or_ondone},
                  {kArrivalTriggersProp, &Tool::prop_ontrigger_cause_prop_ontrigger},
                  {kLeavingTargetStopsHit, &Tool::prop_onhit_moveover_target_range},
                  {kDropEndsReaction, &Tool::prop_ontrigger_touchend_cause_onrelease},
                  {kTriggerEndMakesPropHit, &Tool::prop_ontrigger_cause_prop_onhit},
                  {kHitEndSendsPropHome, &Tool::prop_onhitcomplete_cause_prop_onrelease},
                  {kReleaseReleasesProp, &Tool::prop_onrelease_cause_prop_onrelease},
                  {kHitFollowsPropsTarget, &Tool::prop_onhitani_refreshfrom_prop_onhitmonsterani},
                  {kMoveMovesWindow, &Tool::prop_touchmove_update_monster_clipping_pos},
                  {kArrivalHits, &Tool::prop_ontriggercomplete_cause_onhit},
                  {kArrivalShowsProp, &Tool::prop_ontrigger_cause_prop_show},
                  {kAllClearFliesIntoProp, &Tool::prop_oncollision_complete_checkall_cause_prop_hide},
                  {kAllClearSendsPropHome, &Tool::prop_oncollision_complete_checkall_cause_prop_onrelease},
                  {kAllClearEndsMonster, &Tool::prop_oncollision_complete_cause_monster_ondone},
                  {kTargetClearSendsPropHome, &Tool::prop_oncollision_complete_cause_prop_onrelease},
                  {kTriggerEndHits, &Tool::prop_ontriggercomplete_cause_prop_onhit},
                  {kReleaseSlidesPropOut, &Tool::prop_oncollision_complete_cause_nodeout},
              });
}

// Shaking comes through here, so that a hit without a target fails a check instead of starting.
void GameLivelyProp::HitTarget() {
    if (GAME_CHECK(current_target())) OnHit();
}

// Touches

void GameLivelyProp::prop_onidle_touchbegin_direct_hit(int event_id) {
    // The rocking is all that sets this apart from the direct trigger, which does the actual work
    // on the targets.
    Presets().RockNode(widget_node(), kRockAngle, false, kRockStepTime, true);
    prop_onidle_touchbegin_direct_trigger(event_id);
}

void GameLivelyProp::prop_onidle_touchbegin_direct_trigger(int) {
    // The loop runs over a copy, because handling a target may add or remove entries and would
    // then upset the iteration. The pointer passed on leads into this copy and is good only for
    // the length of the call.
    const std::vector<PropTargetInfo> entries = targets().entries();
    for (const PropTargetInfo& entry : entries)
        HandleCheckTarget(&entry);
}

void GameLivelyProp::prop_onidle_touchbegin_cause_prop_sleep(int event_id) {
    // The first parameter holds a list of prop ids here, not a single one; ids without a prop are
    // skipped.
    for (const int id : handler_row().GetEventsParm(event_id, 1))
        if (GameProp* other = PropOfRow(id)) other->Sleep();
}

void GameLivelyProp::prop_onidle_touchbegin_cause_prop_awake(int event_id) {
    for (const int id : handler_row().GetEventsParm(event_id, 1))
        if (GameProp* other = PropOfRow(id)) other->Awake();
}

void GameLivelyProp::prop_touchbegin_cause_nodein(int event_id) {
    GameProp* other = PropOfRow(HandlerParm(event_id));
    // Once all targets are clear the other prop isn't needed any more and stays where it is.
    if (!other || IsTargetsAllClear()) return;
    other->SetVisible(true);
    // The second parameter is a distance and is negated: 300 makes the prop start at -300 beside
    // its place and slide home from there.
    SlideIn(*other, static_cast<float>(-HandlerParm(event_id, 2)));
}

void GameLivelyProp::prop_touch_begin_cause_onhit_or_ondone(int) {
    // The touch works as a switch: a tool that came from kOnHit is done, and one from another
    // state starts a hit without a target.
    fsm()->previous_state_id() == kOnHit ? OnDone() : OnHit(nullptr);
}

void GameLivelyProp::prop_touchmove_update_monster_clipping_pos(int event_id) {
    // The cast gives null both for a missing part and for one of another class, and the move is
    // then ignored.
    if (auto* part = dynamic_cast<GameInvisibilityMonster*>(MonsterOfRow(HandlerParm(event_id))))
        part->UpdatePos(GetWorldPosAR());
}

void GameLivelyProp::prop_touchend_cause_nodeout(int event_id) {
    GameProp* other = PropOfRow(HandlerParm(event_id));
    // Only a visible prop is sent off, and it is hidden when it arrives. The distance keeps its
    // sign, so 300 leads to the side opposite to the one that prop_touchbegin_cause_nodein starts
    // from with the same number.
    if (other && other->node() && other->node()->visible())
        other->TurnPos(other->Beside(static_cast<float>(HandlerParm(event_id, 2))), engine::Hide());
}

void GameLivelyProp::prop_clone_one_keep_in_situ(int) {
    const engine::Widget* widget = widget_node();
    if (!widget || !widget->parent()) return;
    // The tag finds the copy made at an earlier touch, so one parent gets a single copy under this
    // tag, which is later just shown again.
    engine::Node* copy = widget->parent()->ChildByTag(kCopyTag);
    if (!copy) {
        copy = widget->Clone();
        if (!GAME_CHECK(copy)) return;
        // One step below the original, so the tool is drawn over its copy. Place and opacity are
        // set afterwards because the clone is taken from a widget that may already have been moved
        // or faded.
        widget->parent()->AddChild(copy, widget->z() - 1, kCopyTag);
        copy->SetPosition(initial_pos());
        copy->SetOpacity(255);
    }
    copy->SetVisible(true);
}

// Triggers

void GameLivelyProp::prop_ontrigger_shake_device_cause_hit(int) {
    // An earlier listener is ended before the state is looked at, so a repeated arrival doesn't
    // leave two of them hitting for the same shake.
    StopShake();
    if (!IsOnTrigger()) return;  // it was left on the way, and only leaving it ends the listening
    shake_listener_ = engine::AccelerationListener::Create();
    shake_listener_->on_sample = [this](const engine::Acceleration& sample) {
        RuntimeInfo& hub = *RuntimeInfo::SharedRuntimeInfo();
        // Each sample is handed on before is_shake judges it, also while the tool is off its
        // trigger.
        hub.use_acc(sample);
        // The state is asked again at each sample, since the tool may have left the trigger while
        // the listener is still there; a shake then does nothing.
        if (IsOnTrigger() && hub.is_shake(sample)) HitTarget();
    };
    engine::Events::Get().SetAccelerometerEnabled(true);
    engine::Events::Get().Add(shake_listener_.get(), node());
}

void GameLivelyProp::prop_ontrigger_refresh_ani_bone(int event_id) {
    // The picture comes from the part being worked on, so without a current target there is no
    // skin to change and the check fails.
    engine::Widget* image = current_target() ? current_target()->image_node() : nullptr;
    if (GAME_CHECK(image))
        Common::SharedAnimationTools()->ChangeBoneSkin(armature(), TextOf(HandlerParm(event_id)), image);
}

void GameLivelyProp::prop_ontrigger_cause_monster_trigger(int) {
    if (GAME_CHECK(current_target())) OnTrigger();
}

void GameLivelyProp::prop_ontrigger_cause_prop_ontrigger(int event_id) {
    if (GameProp* other = PropOfRow(HandlerParm(event_id))) other->OnTrigger(nullptr);
}

void GameLivelyProp::prop_ontrigger_cause_prop_show(int event_id) {
    GameProp* other = PropOfRow(HandlerParm(event_id));
    if (!other) return;
    // The tool is held weakly: if it is gone when the delay ends, the other prop just doesn't
    // appear. Its place is read at that moment too, so the picture flies from where the tool is
    // then, not from where it was at the arrival.
    const auto show = [self = engine::Weak<GameProp>(this), other] {
        if (self) FlyIn(*other, self->GetWorldPos());
    };
    Presets().DelayTimeFunc(other->node(), static_cast<float>(HandlerParm(event_id, 2)),
                            engine::CallKeeping(other, show));
}

void GameLivelyProp::prop_ontrigger_cause_prop_onhit(int event_id) {
    GameProp* other = PropOfRow(HandlerParm(event_id));
    // The other prop must itself have kEventTriggers and be in its trigger at this moment;
    // otherwise the end of this trigger passes it by.
    if (other && other->ExistFsmEvent(kEventTriggers) && other->IsOnTrigger()) other->OnHit();
}

void GameLivelyProp::prop_ontrigger_touchend_cause_hit(int) {
    if (!node()) return;
    // Falls straight down: x stays, and y ends kDropDepth below the initial place, for instance at
    // 200 for an initial 500. What follows is left to the callback at the end of the fall.
    TurnPos({node()->position().x, initial_pos().y - kDropDepth},
            engine::Call(this, &GameLivelyProp::prop_ontrigger_touchend_cause_hit_complete));
}

void GameLivelyProp::prop_ontrigger_touchend_cause_onrelease(int) {
    if (!current_target()) return;
    // The target is completed first, and as that may move the tool to another state, IsOnTrigger
    // is asked only afterwards. The hit is stopped whether or not the tool flies home.
    GameProp::CollisionTargetComplete(current_target());
    if (IsOnTrigger()) FlyHome();
    OnHitStop();
}

void GameLivelyProp::prop_ontrigger_touchend_cause_reset_monster(int) {
    if (ExistFsmEvent(kDropInTriggerShowsTarget) && current_target()) current_target()->SetVisible(true);
}

void GameLivelyProp::prop_ontriggercomplete_cause_onhit(int) {
    if (IsOnTrigger()) OnHit();
}

void GameLivelyProp::prop_ontrigger_delay_cause_onhit(int event_id) {
    if (!ExistFsmEvent(kArrivalHitsLater)) return;
    // The delay is read from kArrivalHitsLater, whatever event_id was passed in. When it ends,
    // prop_ontriggercomplete_cause_onhit looks at the state again, so a tool that has left its
    // trigger in the meantime doesn't hit.
    Presets().DelayTimeFunc(
        node(), static_cast<float>(HandlerParm(kArrivalHitsLater)),
        engine::CallKeeping(this, [this, event_id] { prop_ontriggercomplete_cause_onhit(event_id); }));
}

// Hits

void GameLivelyProp::prop_onhit_disappear_self(int) {
    GameObject::StopAll();  // a flight home that the hit has begun would release it a second time
    // Touch is switched off before the jump is scheduled, so the tool can't be picked up again in
    // between.
    set_touchable(false);
    Presets().DelayTimeFunc(node(), 0, this, &GameLivelyProp::JumpHome);
}

// A part that has thrown itself at the tool hangs in the air, at its place in the world.
void GameLivelyProp::prop_onhitmoment_add_target(int) {
    GameNegativeObject* target = current_target();
    // A node can have only one parent, so a target that still hangs somewhere is left there.
    if (!node() || !target || !target->node() || target->node()->parent()) return;
    // The world place must be read before the node is added, because its position then counts from
    // the tool. With an unscaled tool whose origin is at (300, 200), a target at (350, 220) is put
    // at (50, 20).
    const Vec2 world = target->GetWorldPosAR();
    node()->AddChild(target->node());
    target->GoPos(node()->ToLocal(world));
    target->GoZOrder(kCarriedZ);
}

void GameLivelyProp::prop_onhit_cause_prop_onhit(int event_id) {
    GameProp* other = PropOfRow(HandlerParm(event_id));
    // A prop that is already hitting isn't started anew, so repeated refusals don't restart its
    // hit.
    if (other && !other->IsOnHit()) other->OnHit(nullptr);
}

void GameLivelyProp::prop_onhit_moveover_target_range(int) {
    GameNegativeObject* target = current_target();
    // As long as the two areas still overlap, the hit goes on untouched.
    if (!target || GetObjAreaInWorld().Intersects(target->GetObjAreaInWorld())) return;
    GameProp::CollisionTargetComplete(target);
    OnHitStop();
    // The entry is looked up only after the completion above, which may have changed its clear
    // flag. The target is passed from the local variable, as the current one may have been
    // replaced by then.
    const PropTargetInfo* entry = GetTargetInfo(target);
    if (!entry || !entry->is_clear() || !ExistFsmEvent(kPickUpSlidesPropIn)) return;
    // The id comes from kPickUpSlidesPropIn and not from this event: the prop that slid in at the
    // pick-up is the one sent to idle.
    if (GameProp* other = PropOfRow(HandlerParm(kPickUpSlidesPropIn))) other->OnIdle();
}

void GameLivelyProp::prop_onhitani_refreshfrom_prop_onhitmonsterani(int event_id) {
    const GameProp* other = PropOfRow(HandlerParm(event_id));
    const GameNegativeObject* target = other ? other->current_target() : nullptr;
    if (!armature() || !target || !target->IsOnHit() || !target->armature()) return;
    AnimationTools& tools = *Common::SharedAnimationTools();
    // Lines the tool's hit animation up with the target's: with the target at frame 12, the tool
    // goes on from 12. At frame 0 there is nothing to catch up with, and the tool's animation is
    // left alone.
    if (const int frame = tools.GetAnimationCurrentIndex(target->armature()); frame > 0)
        tools.GoToPlayAnimation(armature(), on_hit_ani_id(), frame);
}

void GameLivelyProp::prop_onhitcomplete_cause_prop_in(int event_id) {
    if (GameProp* other = PropOfRow(HandlerParm(event_id))) SlideIn(*other, kSlideWay);
}

void GameLivelyProp::prop_onhitcomplete_cause_prop_out(int event_id) {
    GameProp* other = PropOfRow(HandlerParm(event_id));
    if (!other) return;
    // Set back to its initial place first, so the way out starts there even if the prop was
    // elsewhere. It isn't hidden at the end, unlike in prop_touchend_cause_nodeout.
    other->GoInitialPos();
    other->TurnPos(other->Beside(kSlideWay));
}

void GameLivelyProp::prop_onhitcomplete_cause_prop_onrelease(int event_id) {
    GameProp* other = PropOfRow(HandlerParm(event_id));
    if (!other) return;
    // A tool in the middle of a hit has to finish it, with the reason given, before it flies;
    // otherwise it would set off with the hit still open. Other kinds of props are simply sent
    // home.
    if (auto* tool = dynamic_cast<GameLivelyProp*>(other); tool && tool->IsOnHit())
        tool->PropOnHitComplete(kReleasedByOtherTool);
    other->FlyHome();
}

// Endings

void GameLivelyProp::prop_oncollision_complete_checkall_cause_prop_hide(int event_id) {
    const GameProp* other = IsTargetsAllClear() ? PropOfRow(HandlerParm(event_id)) : nullptr;
    if (!other) return;
    PlaySound(kItemSoundRelease);
    engine::Node* picture = FlyingPicture(*this);
    if (!picture) return;
    // The reverse of FlyIn: the picture shrinks towards the other prop, whose world place is
    // turned into this node's space. Sleep is the callback at the end, so this tool goes to sleep
    // only after the flight, and the other prop isn't changed.
    Presets().MenuOut(picture, kFullSize, picture->position(), kSmall, node()->ToLocal(other->GetWorldPos()),
                      engine::Call(this, &GameProp::Sleep), 0, true, kFlyTime);
}

void GameLivelyProp::prop_oncollision_complete_checkall_cause_prop_onrelease(int event_id) {
    if (GameProp* other = IsTargetsAllClear() ? PropOfRow(HandlerParm(event_id)) : nullptr) other->FlyHome();
}

void GameLivelyProp::prop_oncollision_complete_cause_monster_ondone(int event_id) {
    // The part is looked up only when all targets are clear, so while work remains, reaching one
    // target doesn't end it.
    if (GameMonster* part = IsTargetsAllClear() ? MonsterOfRow(HandlerParm(event_id)) : nullptr)
        part->OnDone();
}

void GameLivelyProp::prop_oncollision_complete_cause_prop_onrelease(int event_id) {
    const PropTargetInfo* entry = GetTargetInfo(current_target());
    // Here the current target alone decides, so the other prop is sent home after each finished
    // part and not just after the last one.
    GameProp* other = entry && entry->is_clear() ? PropOfRow(HandlerParm(event_id)) : nullptr;
    if (!other) return;
    // The hit ends while the other prop still has its target, so that the ending can use it; only
    // then is the target dropped, before the flight begins.
    other->OnHitComplete();
    other->set_current_target(nullptr);
    other->FlyHome();
}

void GameLivelyProp::prop_onrelease_cause_prop_onrelease(int event_id) {
    GameProp* other = PropOfRow(HandlerParm(event_id));
    // Only a prop that is at work, hitting or in its trigger, is released along with this one; an
    // idle one isn't released a second time.
    if (!other || !(other->IsOnHit() || other->IsOnTrigger())) return;
    // Running actions are stopped before the release, or an old movement could go on alongside
    // what the release starts.
    other->StopAll();
    other->OnRelease();
}

void GameLivelyProp::prop_ondone_cause_prop_ondone(int event_id) {
    // The other prop's state isn't asked, so it is ended whatever it is doing.
    if (GameProp* other = PropOfRow(HandlerParm(event_id))) other->OnDone();
}
