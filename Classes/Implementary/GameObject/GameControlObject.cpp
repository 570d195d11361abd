/*
 * Lets the object take touches and be dragged by them. Listen() puts a listener on the widget, a
 * bone or the skeleton, and onTouchBegan() decides whether the touch hits; Grab() then sets the
 * state of the drag. Later phases pass through GoOn() to Tell(), where a handler that answers true
 * lets OnTouchEvent() move the object. is_fcous_ lets later phases in and follows_ allows the
 * moving, while LetGo() ends both. Code that runs after a handler looks at a Weak pointer before
 * it uses a member.
 */
#include "Implementary/GameObject/GameControlObject.h"

#include "engine/base/Check.h"
#include "engine/scene/Sprite.h"
#include "engine/ui/Widget.h"
#include "Implementary/GameObject/NodeFacts.h"

using engine::TouchPhase;

// The listeners are registered with the shared Events, so they are taken out here rather than left
// behind on nodes that may live longer.
GameControlObject::~GameControlObject() {
    LetGo();
    ClearWidgetTouchInfo();
    ClearBonesTouchInfo();
}

void GameControlObject::set_touchable(bool touchable) {
    touchable_ = touchable;
    if (!touchable) LetGo();
}

// The rest of the touch is not heard, so the highlight goes off here.
void GameControlObject::LetGo() {
    // Only a focused object resets the highlight, so one that holds no touch leaves its widget's
    // look alone.
    if (is_fcous_ && widget_node()) widget_node()->SetHighlighted(false);
    // Clearing follows_ matters inside a handler: if it locks the object or turns touch off,
    // Tell() no longer moves the object afterwards.
    is_fcous_ = follows_ = false;
}

engine::TouchListener* GameControlObject::Listen(engine::Node* node) {
    auto* listener = engine::TouchListener::Create();
    listener->swallows = true;
    // The listener is alive while it calls, and so is its node.
    const auto bind = [this, listener](auto step) {
        // Once the object is gone, the result is a default value: false for the began step, so the
        // touch isn't taken, and nothing for the void steps.
        return [self = engine::Weak<GameControlObject>(this), listener, step](const engine::Touch& touch) {
            using Result = decltype((self.get()->*step)(nullptr, touch));
            return self ? (self.get()->*step)(listener->node(), touch) : Result();
        };
    };
    listener->on_began = bind(&GameControlObject::onTouchBegan);
    listener->on_moved = bind(&GameControlObject::onTouchMoved);
    listener->on_ended = bind(&GameControlObject::onTouchEnded);
    listener->on_cancelled = bind(&GameControlObject::onTouchCancelled);
    engine::Events::Get().Add(listener, node);
    // Registering any listener turns touch on, even after an earlier set_touchable(false).
    set_touchable(true);
    return listener;
}

void GameControlObject::Drop(AniObjTouchListenerInfo& info) {
    engine::Events::Get().Remove(info.listener);
    info = {};
}

void GameControlObject::AddWidgetTouchListener(TouchHandler handler) {
    if (!widget_node()) return;
    // Done before the new listener is stored, since overwriting widget_touch_ would leave the old
    // one registered.
    ClearWidgetTouchInfo();
    widget_touch_ = {Listen(node()), std::move(handler)};
}

void GameControlObject::AddBoneTouchListener(const std::string& name, TouchHandler handler) {
    if (!armature()) return;
    engine::Bone* bone = armature()->bone(name);
    if (!GAME_CHECK(bone)) return;
    using Kind = engine::Bone::DisplayKind;
    // A bone showing nothing yet is accepted because its display may change later; TakeBone() asks
    // for the shown sprite at each touch. Other kinds of display get no listener.
    if (bone->display_kind() == Kind::kSprite || bone->display_kind() == Kind::kNone)
        AddSkinTouchListener(name, bone, std::move(handler));
}

void GameControlObject::AddSlotTouchListener(const std::string& slot, TouchHandler handler) {
    if (spine_ani()) AddSkinTouchListener(slot, spine_ani(), std::move(handler));
}

// Bones and slots share one map, keyed by name. A bone's handler is found again by bone->name(),
// and a slot's by the name that TakeSlot() hits.
void GameControlObject::AddSkinTouchListener(const std::string& name, engine::Node* node,
                                             TouchHandler handler) {
    RemoveBoneSkinTouchInfo(name);
    AddBoneSkinTouchInfo(name, {Listen(node), std::move(handler)});
}

bool GameControlObject::AskUser(TouchPhase phase, int touch_id, engine::Vec2 location) {
    switch (phase) {
        case TouchPhase::kBegan:
            return UserTouchBegin(touch_id, location);
        case TouchPhase::kMoved:
            return UserTouchMove(touch_id, location);
        case TouchPhase::kEnded:
            return UserTouchEnd(touch_id, location);
        case TouchPhase::kCancelled:
            return UserTouchCancelled(touch_id, location);
    }
    return false;
}

GameControlObject::TouchHandler GameControlObject::DefaultHandler() {
    // Holds a Weak pointer, so a handler copied elsewhere answers false once the object is gone.
    return [self = engine::Weak<GameControlObject>(this)](engine::Node*, TouchPhase phase,
                                                          const engine::Touch& touch) {
        return self && self->AskUser(phase, touch.id, touch.location);
    };
}

void GameControlObject::RegisterTouchListener() {
    AddWidgetTouchListener(DefaultHandler());
}

void GameControlObject::RegisterTouchListener(const std::string& bone) {
    AddBoneTouchListener(bone, DefaultHandler());
}

void GameControlObject::RegisterSpineTouchListener() {
    if (!spine_ani()) return;
    engine::Events::Get().RemoveAll(spine_ani());
    Drop(spine_touch_);  // may be that of an earlier skeleton
    // One listener serves the whole skeleton. It needs no handler, because TakeSlot() looks for
    // the slot that was hit and uses the handler stored in skin_touches_.
    spine_touch_ = {Listen(spine_ani()), nullptr};
}

void GameControlObject::ClearWidgetTouchInfo() {
    Drop(widget_touch_);
}

void GameControlObject::ClearBonesTouchInfo() {
    // The map is emptied first and the loop runs over its old content, so nothing done during
    // removal can disturb the loop.
    for (auto& [name, info] : std::exchange(skin_touches_, {}))
        engine::Events::Get().Remove(info.listener);
    Drop(spine_touch_);
}

void GameControlObject::AddBoneSkinTouchInfo(const std::string& name, const AniObjTouchListenerInfo& info) {
    skin_touches_[name] = info;
}

AniObjTouchListenerInfo& GameControlObject::GetBoneSkinTouchInfo(const std::string& name) {
    // An unknown name gets an empty entry. It does no harm: TakeSlot() skips entries without a
    // listener, and Tell() skips those without a handler.
    return skin_touches_[name];
}

void GameControlObject::RemoveBoneSkinTouchInfo(const std::string& name) {
    // Only the content is reset and the key stays, so the map may hold entries without a listener.
    if (const auto found = skin_touches_.find(name); found != skin_touches_.end()) Drop(found->second);
}

bool GameControlObject::IsConsist(engine::Vec2 world, const engine::Bone*,
                                  const engine::Sprite* sprite) const {
    // These two types are hit anywhere in their whole area, not just on the bone's sprite.
    if (obj_type() == kObjectMonster || obj_type() == kObjectGood) return GetObjAreaInWorld().Contains(world);
    const engine::Vec2 center = sprite->AnchorToWorld();
    const float width = sprite->content_size().width * sprite->scale_x();
    const float height = sprite->content_size().height * sprite->scale_y();
    // The rectangle is centred on the anchor. A 100 by 40 sprite at scale 0.5 with its anchor at
    // 200, 100 gives 50 by 20 with its corner at 175, 90.
    return engine::Rect{center.x - width / 2, center.y - height / 2, width, height}.Contains(world);
}

bool GameControlObject::IsSlotConsit(engine::Vec2 world, const std::string& slot) const {
    const engine::SkeletonNode* skeleton = spine_ani();
    return skeleton && skeleton->HitTest(slot, slot, skeleton->ToLocal(world));
}

// Looks only at the nodes above, so the caller must test the node itself. A null node or one
// without a parent counts as visible.
bool GameControlObject::IsAncestorsVisible(const engine::Node* node) {
    for (const engine::Node* above = node ? node->parent() : nullptr; above; above = above->parent())
        if (!above->visible()) return false;
    return true;
}

void GameControlObject::OnTouchEvent(const engine::Touch& touch, TouchPhase) {
    // Taking off the grab offset keeps the object from jumping to the touch point. With an offset
    // of 10, 10 and a touch at 150, 80 in the parent's space, it goes to 140, 70.
    if (node() && node()->parent()) GoPos(node()->parent()->ToLocal(touch.location) - grab_offset_);
}

void GameControlObject::Tell(const std::string& skin, engine::Node* node, TouchPhase phase,
                             const engine::Touch& touch) {
    if (const auto found = skin_touches_.find(skin); found != skin_touches_.end())
        Tell(found->second.handler, node, phase, touch);
}

// The handler is a copy: it may clear this object, or end it.
void GameControlObject::Tell(TouchHandler handler, engine::Node* node, TouchPhase phase,
                             const engine::Touch& touch) {
    const engine::Weak<GameControlObject> self(this);
    // The order counts: self is tested before follows_, which can't be read if the handler ended
    // the object. A false answer means the handler doesn't want the object moved.
    if (handler && handler(node, phase, touch) && self && follows_) OnTouchEvent(touch, phase);
}

bool GameControlObject::TakesTouch(const engine::Touch& touch) const {
    // Touches with another id are ignored in every phase, so they can neither start a drag nor end
    // a running one.
    return touch.id == 0 && !is_lock() && touchable_;
}

void GameControlObject::Grab(const engine::Touch& touch, engine::Vec2 place) {
    is_fcous_ = follows_ = true;
    // A touch at 110, 60 on an object at 100, 50 is remembered as 10, 10.
    grab_offset_ = touch.location - place;
}

bool GameControlObject::TakeWidget(engine::Widget* widget, const engine::Touch& touch) {
    if (!widget || !widget->HitTest(touch.location) || !widget->ClippingParentsContain(touch.location))
        return false;
    // Grab and highlight come before the handler, so that it can undo both through LetGo().
    Grab(touch, widget->AnchorToWorld());
    widget->SetHighlighted(true);
    if (widget->propagates_touches()) widget->PropagateTouch(TouchPhase::kBegan, touch);
    Tell(widget_touch_.handler, widget, TouchPhase::kBegan, touch);
    return true;
}

bool GameControlObject::TakeBone(engine::Bone* bone, const engine::Touch& touch) {
    engine::Sprite* sprite = ShownSprite(bone);
    if (!sprite || !IsConsist(touch.location, bone, sprite)) return false;
    Grab(touch, GetWorldPos());
    Tell(bone->name(), sprite, TouchPhase::kBegan, touch);
    return true;
}

bool GameControlObject::TakeSlot(const engine::Touch& touch) {
    // Forgets the slot of the last touch, so a miss leaves none for GoOn() to use.
    touched_slot_.clear();
    for (const auto& [slot, info] : skin_touches_) {
        if (!info.listener || !IsSlotConsit(touch.location, slot)) continue;
        touched_slot_ = slot;
        Grab(touch, GetWorldPos());
        // The handler may change the map that is being walked, so the loop is left right after it.
        // The first slot hit takes the touch, even where others overlap it.
        Tell(info.handler, spine_ani(), TouchPhase::kBegan, touch);
        return true;
    }
    return false;
}

bool GameControlObject::onTouchBegan(engine::Node* target, const engine::Touch& touch) {
    // Checked only when a touch begins: hiding the object during a drag doesn't end the drag.
    if (!TakesTouch(touch) || !node() || !node()->visible() || !IsAncestorsVisible(node())) return false;
    // A skeleton never falls through to the widget and bone tests.
    if (spine_ani()) return TakeSlot(touch);
    return TakeWidget(engine::As<engine::Widget>(target), touch) ||
           TakeBone(engine::As<engine::Bone>(target), touch);
}

void GameControlObject::onTouchMoved(engine::Node* target, const engine::Touch& touch) {
    if (TakesTouch(touch) && is_fcous_) GoOn(target, TouchPhase::kMoved, touch);
}

void GameControlObject::onTouchEnded(engine::Node* target, const engine::Touch& touch) {
    if (!TakesTouch(touch) || !is_fcous_) return;
    const engine::Weak<GameControlObject> self(this);
    GoOn(target, TouchPhase::kEnded, touch);
    // follows_ is left set until the next Grab() or LetGo(); with is_fcous_ off, no further phase
    // gets in to use it.
    if (self) is_fcous_ = false;
}

void GameControlObject::onTouchCancelled(engine::Node* target, const engine::Touch& touch) {
    if (!TakesTouch(touch) || !is_fcous_) return;
    const engine::Weak<GameControlObject> self(this);
    GoOn(target, TouchPhase::kCancelled, touch);
    if (self) is_fcous_ = false;
}

// An end away from the bone or the slot is a cancelled touch.
void GameControlObject::GoOn(engine::Node* target, TouchPhase phase, const engine::Touch& touch) {
    const bool moves = phase == TouchPhase::kMoved;
    if (auto* widget = engine::As<engine::Widget>(target)) {
        // Focus goes off before the handler runs, but follows_ stays on, so the last phase can
        // still move the object.
        if (!moves) is_fcous_ = false;
        if (widget->propagates_touches()) widget->PropagateTouch(phase, touch);
        // Read after the touch is propagated and before the highlight is cleared. An end reaches
        // the handler only if the widget was still highlighted; a cancel is told either way.
        const bool highlighted = widget->highlighted();
        if (!moves) widget->SetHighlighted(false);
        if (highlighted || phase != TouchPhase::kEnded) Tell(widget_touch_.handler, widget, phase, touch);
    } else if (auto* bone = engine::As<engine::Bone>(target)) {
        engine::Sprite* sprite = ShownSprite(bone);
        // A bone that stopped showing a sprite during the touch gets no phase, but the callers
        // still clear the focus on an end or a cancel.
        if (!sprite) return;
        if (phase == TouchPhase::kEnded && !IsConsist(touch.location, bone, sprite))
            phase = TouchPhase::kCancelled;
        Tell(bone->name(), sprite, phase, touch);
    } else if (spine_ani() && !touched_slot_.empty()) {
        if (phase == TouchPhase::kEnded && !IsSlotConsit(touch.location, touched_slot_))
            phase = TouchPhase::kCancelled;
        Tell(touched_slot_, spine_ani(), phase, touch);
    }
}

void GameControlObject::CopyFrom(engine::Ref* other) {
    GameAniObject::CopyFrom(other);
    const auto* source = dynamic_cast<GameControlObject*>(other);
    if (!source) return;
    touchable_ = source->touchable_;
    skin_touches_ = source->skin_touches_;
}

void GameControlObject::Clear() {
    // Runs before the base class clears, while the widget whose highlight must go off can still be
    // reached.
    LetGo();
    GameAniObject::Clear();
    ClearWidgetTouchInfo();
    ClearBonesTouchInfo();
}

void GameControlObject::Lock() {
    GameAniObject::Lock();
    // Also lets go of a touch in progress, so a drag stops at once and its later phases are
    // ignored.
    set_touchable(false);
}

void GameControlObject::UnLock() {
    GameAniObject::UnLock();
    // Turns touch on whatever it was before Lock(), as the earlier state isn't kept.
    set_touchable(true);
}
