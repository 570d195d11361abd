/*
 * Takes touches for a box, shares them with a scroller above, and draws the widget's pictures and
 * children. TouchBegan stores the id of one finger, later calls with another id are ignored, and
 * LetGo clears it for both kinds of ending. A phase may also go up through PropagateTouch; if the
 * scroller takes over during a move, the listener gets kCancelled and then nothing more of that
 * touch. Pictures are sprites held as parts, which ShowFrame creates, Visit draws with the
 * widget's own state, and Clone leaves for the copy to make itself.
 */
#include "engine/ui/Widget.h"

#include <algorithm>
#include <limits>

#include "engine/ui/Panel.h"
#include "engine/ui/ScrollView.h"

namespace engine {
namespace {

constexpr int kPartZ = std::numeric_limits<int>::min();  // below every child

ScrollView* ScrollerAbove(const Widget& widget) {
    for (Node* node = widget.parent(); node; node = node->parent())
        if (auto* scroller = As<ScrollView>(node)) return scroller;
    return nullptr;
}

}  // namespace

void Widget::SetTouchListener(TouchHandler handler) {
    touch_handler_ = std::move(handler);
    touch_enabled_ = true;
}

void Widget::SetEnabled(bool enabled) {
    if (enabled_ == enabled) return;
    enabled_ = enabled;
    OnLookChanged();
}

bool Widget::enabled_in_tree() const {
    // Starts with the widget itself; nodes that aren't widgets are passed over and can't disable
    // anything.
    for (const Node* node = this; node; node = node->parent())
        if (const auto* widget = dynamic_cast<const Widget*>(node); widget && !widget->enabled_) return false;
    return true;
}

void Widget::SetHighlighted(bool highlighted) {
    if (highlighted_ == highlighted) return;
    highlighted_ = highlighted;
    OnLookChanged();
}

bool Widget::HitTest(Vec2 world) const {
    const Affine to_world = WorldTransform();
    // A zero determinant, as from a scale of 0, has no inverse, and the next step needs one.
    if (to_world.a * to_world.d == to_world.b * to_world.c) return false;  // shrunk to nothing
    const Size size = content_size();
    return Rect{0, 0, size.width, size.height}.Contains(to_world.Inverse().Apply(world));
}

bool Widget::ClippingParentsContain(Vec2 world) const {
    // Starts at the parent, so a clipping panel doesn't test itself here.
    for (Node* node = parent(); node; node = node->parent())
        if (const auto* panel = As<Panel>(node); panel && panel->clips() && !panel->HitTest(world))
            return false;
    return true;
}

void Widget::PropagateTouch(TouchPhase phase, const Touch& touch) {
    if (phase == TouchPhase::kBegan) {
        // The scroller is looked up once per touch, since the widget may have moved in the tree
        // since the last one.
        scroller_ = ScrollerAbove(*this);
        taken_over_ = false;
    }
    // A widget that drags keeps its moves to itself, but the scroller still hears the beginning
    // and the end.
    if (!scroller_ || (phase == TouchPhase::kMoved && drags())) return;
    if (!scroller_->FollowChildTouch(phase, touch) || taken_over_) return;
    taken_over_ = true;
    SetHighlighted(false);
}

void Widget::SetFlip(bool x, bool y) {
    flip_x_ = x;
    flip_y_ = y;
    OnLookChanged();
}

Widget* Widget::Clone() const {
    Widget* copy = NewOfKind();
    if (!copy) return nullptr;
    // NewOfKind returns a bare new object; this gives it an owner before the filling starts.
    copy->Autorelease();
    copy->CopyFrom(*this);
    for (const auto& child : children()) {
        const auto* widget = As<Widget>(child.get());
        // CopyFrom makes the copy's own parts, so cloning them as well would double them.
        if (!widget || IsPart(widget)) continue;
        if (Widget* child_copy = widget->Clone()) copy->AddChild(child_copy);
    }
    return copy;
}

bool Widget::TouchBegan(const Touch& touch) {
    if (!touch_enabled_ || !enabled_in_tree()) return false;
    if (!HitTest(touch.location) || !ClippingParentsContain(touch.location)) return false;
    if (finger_ != kNoFinger && finger_ != touch.id) return true;  // a second finger only stops here

    // A listener may remove the widget; this keeps it until the method returns.
    const Retained<Widget> alive(this);
    finger_ = touch.id;
    RememberTouch(touch);
    SetHighlighted(true);
    // Cleared here as well because PropagateTouch may be skipped, and a scroller left from the
    // last touch would then receive this one's moves.
    scroller_ = nullptr;
    taken_over_ = false;
    if (propagates_touches_) PropagateTouch(TouchPhase::kBegan, touch);
    SendTouch(TouchPhase::kBegan);
    return true;
}

void Widget::TouchMoved(const Touch& touch) {
    if (finger_ != touch.id) return;
    const Retained<Widget> alive(this);
    RememberTouch(touch);
    // The listener hears the move before the scroller does. Comparing with this value sends
    // kCancelled once, in the very move that brings the takeover.
    const bool was_taken_over = taken_over_;
    if (!taken_over_) {
        SetHighlighted(HitTest(touch.location));
        SendTouch(TouchPhase::kMoved);
    }
    PropagateTouch(TouchPhase::kMoved, touch);
    if (taken_over_ && !was_taken_over) SendTouch(TouchPhase::kCancelled);
}

bool Widget::LetGo(TouchPhase phase, const Touch& touch) {
    if (finger_ != touch.id) return false;
    finger_ = kNoFinger;
    RememberTouch(touch);
    SetHighlighted(false);
    // Read before the scroller gets the last phase: a takeover that late would otherwise swallow
    // the widget's own ending.
    const bool was_taken_over = taken_over_;
    PropagateTouch(phase, touch);
    return !was_taken_over;
}

void Widget::TouchEnded(const Touch& touch) {
    const Retained<Widget> alive(this);
    if (!LetGo(TouchPhase::kEnded, touch)) return;
    const bool tapped = HitTest(touch.location);
    if (tapped) OnTapped();
    // A finger lifted outside the box counts as cancelled for the listener.
    SendTouch(tapped ? TouchPhase::kEnded : TouchPhase::kCancelled);
}

void Widget::TouchCancelled(const Touch& touch) {
    const Retained<Widget> alive(this);
    if (LetGo(TouchPhase::kCancelled, touch)) SendTouch(TouchPhase::kCancelled);
}

void Widget::OnExit() {
    Node::OnExit();
    // Its touch ends without a call, but a scroller that stays must not wait for the finger.
    if (finger_ != kNoFinger && scroller_ && scroller_->on_stage()) {
        Touch touch;
        touch.id = finger_;
        touch.location = touch_point_;
        touch.start = touch_start_;
        PropagateTouch(TouchPhase::kCancelled, touch);
    }
    finger_ = kNoFinger;
    scroller_ = nullptr;
    SetHighlighted(false);
}

void Widget::Visit(Renderer& renderer, const DrawState& parent) {
    if (!visible()) return;
    const DrawState own = OwnState(parent);
    // Children get this state, which may leave out the widget's colour or opacity, while parts
    // always get the full one.
    const DrawState passed_down = ChildState(parent, own);
    Draw(renderer, own);
    // The list is read anew at each step, and the child retained, because a visit may change the
    // children.
    for (size_t i = 0; i < own_children().size(); ++i) {
        const Retained<Node> child = own_children()[i];
        child->Visit(renderer, IsPart(child) ? own : passed_down);
    }
}

Sprite* Widget::Picture::shown() const {
    return sprite && sprite->frame() ? sprite.get() : nullptr;
}

Size Widget::Picture::size() const {
    return shown() ? sprite->frame()->size() : Size{};
}

void Widget::Picture::SetSlice(const std::array<float, 4>& insets) {
    slice = insets;
    if (sprite && slice != std::array<float, 4>{}) sprite->SetSlice(insets);
}

void Widget::Picture::Fill(Size box) const {
    if (!sprite) return;
    sprite->SetContentSize(box);
    sprite->SetPosition({box.width / 2, box.height / 2});
}

void Widget::CopyFrom(const Widget& other) {
    SetName(other.name());
    // Listeners, parts and the present touch are left out; subclasses add their own fields after
    // calling this.
    SetTag(other.tag());
    SetZ(other.z());
    SetAnchor(other.anchor());
    SetPosition(other.position());
    SetScale(other.scale_x(), other.scale_y());
    SetRotation(other.rotation_x(), other.rotation_y());
    SetRotation3D(other.rotation_3d());
    SetOpacity(other.opacity());
    SetColor(other.color());
    SetVisible(other.visible());
    SetCascadeOpacity(other.cascade_opacity());
    SetCascadeColor(other.cascade_color());
    touch_enabled_ = other.touch_enabled_;
    enabled_ = other.enabled_;
    propagates_touches_ = other.propagates_touches_;
    flip_x_ = other.flip_x_;
    flip_y_ = other.flip_y_;
    // Skips the overrides on purpose: in Text, SetContentSize would turn the measured size into a
    // wrapping area.
    Node::SetContentSize(other.content_size());
}

bool Widget::LoadPicture(Picture& picture, const std::string& name, PictureKind kind) {
    Frame* frame = name.empty() ? nullptr : SheetCache::Get().Picture(name, kind);
    // Returns before anything is written, so name, kind and sprite still describe the old picture.
    if (!frame && !name.empty()) return false;
    picture.name = name;
    picture.kind = kind;
    ShowFrame(picture, frame);
    return true;
}

void Widget::CopyPicture(Picture& picture, const Picture& from) {
    picture.name = from.name;
    picture.kind = from.kind;
    // Must come before ShowFrame, which passes the stored slice to a sprite that it creates.
    picture.SetSlice(from.slice);
    ShowFrame(picture, from.shown() ? from.sprite->frame() : nullptr);  // its sheet may have gone meanwhile
}

void Widget::ShowFrame(Picture& picture, Frame* frame) {
    if (!picture.sprite) {
        // Clearing a picture that never had a sprite needs none made.
        if (!frame) return;
        picture.sprite = Make<Sprite>();
        picture.sprite->SetAnchor({0.5f, 0.5f});
        picture.SetSlice(picture.slice);
        AddPart(picture.sprite);
    }
    // A null frame empties the sprite but keeps it as a part for the next picture.
    picture.sprite->SetFrame(frame);
}

void Widget::AddPart(Node* part) {
    parts_.push_back(part);
    AddOwnChild(part, kPartZ);
}

void Widget::OnChildrenChanged() {
    // parts_ retains the parts, so those that were removed along with the children still exist and
    // can be added back.
    for (const auto& part : parts_)
        if (!part->parent()) AddOwnChild(part, kPartZ);
}

void Widget::SendTouch(TouchPhase phase) {
    // Calls a copy, so a handler that sets a new listener doesn't destroy itself while running.
    if (const TouchHandler handler = touch_handler_) handler(*this, phase);
}

void Widget::RememberTouch(const Touch& touch) {
    touch_start_ = touch.start;
    touch_point_ = touch.location;
}

bool Widget::IsPart(const Node* child) const {
    return std::any_of(parts_.begin(), parts_.end(), [&](const auto& part) { return part.get() == child; });
}

}  // namespace engine
