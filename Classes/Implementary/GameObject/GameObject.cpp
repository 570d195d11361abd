/*
 * Wraps a scene node behind null-checked calls and keeps a snapshot of its transform, opacity and
 * parent. InitObj binds the node and may take the snapshot; the GoInitial family writes it back,
 * at once or, through TurnInitialPos, as a glide. Ready and Active form a pair that hides and
 * locks the object, then shows, restores and unlocks it. The lock is a flag that also switches a
 * widget's own input on and off.
 */
#include "Implementary/GameObject/GameObject.h"

#include <cmath>
#include <limits>

#include "engine/action/Actions.h"
#include "engine/ui/Button.h"
#include "engine/ui/CheckBox.h"
#include "engine/ui/GlyphText.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/ListView.h"
#include "engine/ui/Text.h"

using engine::As;

namespace {

constexpr float kTurnTime = 0.5f;

// The tolerance is absolute, about 1.2e-7. From 2 upwards neighbouring floats lie at least 2.4e-7
// apart, so for such coordinates this amounts to exact equality.
bool Same(float a, float b) {
    return std::abs(a - b) <= std::numeric_limits<float>::epsilon();
}

// Counts the node's own scale, not that of its parents: 100 by 50 at scale 0.5 gives 50 by 25.
engine::Size ScaledSize(const engine::Node& node) {
    return {node.content_size().width * node.scale_x(), node.content_size().height * node.scale_y()};
}

void Move(engine::Node* node, engine::Node* parent) {
    // The old parent may hold the last reference, so without this the node could be destroyed
    // between removal and adding.
    const engine::Retained<engine::Node> keeps = node;
    node->RemoveFromParent();
    parent->AddChild(node);
}

}  // namespace

void GameObject::InitObj(engine::Node* node, bool remember) {
    // Bound before the snapshot, because Copy2Initial reads it back through node(). Without
    // remember the earlier initial values stay in force.
    node_ = node;
    if (!node || !remember) return;
    Copy2Initial(this);
    initial_opacity_ = node->opacity();
    initial_parent_ = node->parent();
}

// Reads the other node's present transform, not the other wrapper's initial values. Without a node
// nothing changes.
void GameObject::Copy2Initial(const GameObject* other) {
    const engine::Node* node = other ? other->node() : nullptr;
    if (!node) return;
    initial_pos_ = node->position();
    initial_scale_ = {node->scale_x(), node->scale_y()};
    initial_rotate_ = {node->rotation_x(), node->rotation_y()};
    initial_rotate3d_ = node->rotation_3d();
    initial_zorder_ = node->z();
}

engine::Widget* GameObject::widget_node() const {
    return As<engine::Widget>(node());
}

engine::ImageBox* GameObject::image_node() const {
    return As<engine::ImageBox>(node());
}

engine::Button* GameObject::btn_node() const {
    return As<engine::Button>(node());
}

engine::Panel* GameObject::panel_node() const {
    return As<engine::Panel>(node());
}

engine::ScrollView* GameObject::scroll_node() const {
    return As<engine::ScrollView>(node());
}

engine::ListView* GameObject::list_node() const {
    return As<engine::ListView>(node());
}

engine::BitmapText* GameObject::bmf_node() const {
    return As<engine::BitmapText>(node());
}

engine::Text* GameObject::text_node() const {
    return As<engine::Text>(node());
}

engine::CheckBox* GameObject::check_box_node() const {
    return As<engine::CheckBox>(node());
}

void GameObject::GoInitial() {
    // The parent comes first, since the remembered position is in that parent's space.
    SetInitialParent();
    GoInitialPos();
    GoInitialOpacity();
    GoInitialRotate();
    GoInitialScale();
    GoInitialZOrder();
}

void GameObject::StopAll() {
    if (node()) node()->StopAllActions();
}

void GameObject::RunAction(engine::Action* action) {
    if (node()) node()->RunAction(action);
}

bool GameObject::IsInitialPos() const {
    return node() && Same(node()->position().x, initial_pos_.x) && Same(node()->position().y, initial_pos_.y);
}

void GameObject::GoInitialPos() {
    GoPos(initial_pos_);
}

void GameObject::GoPos(engine::Vec2 position) {
    if (node()) node()->SetPosition(position);
}

void GameObject::GoPosForWorld(engine::Vec2 world) {
    // SetPosition takes coordinates in the parent's space, hence the conversion; a node without a
    // parent stays put.
    if (node() && node()->parent()) node()->SetPosition(node()->parent()->ToLocal(world));
}

void GameObject::TurnInitialPos(engine::Action* callback) {
    TurnPos(initial_pos_, callback);
}

void GameObject::TurnPos(engine::Vec2 position, engine::Action* callback) {
    if (!node()) return;
    Lock();
    // Ends an earlier glide, which would otherwise go on pulling the node to its own goal.
    node()->StopAllActions();
    node()->RunAction(engine::Sequence({
        engine::Eased(engine::MoveTo(kTurnTime, position), engine::Ease::kExponentialOut),
        engine::Call(this, &GameObject::UnLock),
        callback,
    }));
}

void GameObject::GoInitialScale() {
    GoScale(initial_scale_);
}

void GameObject::GoScale(engine::Vec2 scale) {
    if (node()) node()->SetScale(scale.x, scale.y);
}

void GameObject::GoInitialRotate() {
    GoRotate(initial_rotate_);
}

void GameObject::GoRotate(engine::Vec2 rotate) {
    if (node()) node()->SetRotation(rotate.x, rotate.y);
}

void GameObject::GoInitialRotate3D() {
    GoRotate3D(initial_rotate3d_);
}

void GameObject::GoRotate3D(engine::Vec3 rotate) {
    if (node()) node()->SetRotation3D(rotate);
}

void GameObject::GoInitialZOrder() {
    GoZOrder(initial_zorder_);
}

void GameObject::GoZOrder(int z) {
    if (node()) node()->SetZ(z);
}

void GameObject::SetVisible(bool visible) {
    if (node()) node()->SetVisible(visible);
}

void GameObject::SetOpacity(int opacity) {
    if (node()) node()->SetOpacity(opacity);
}

void GameObject::GoInitialOpacity() {
    SetOpacity(initial_opacity_);
}

void GameObject::SetInitialParent() {
    // A node already in place is left alone; SetParent has no such check and takes the node out
    // and adds it again. A destroyed initial parent reads as null, and the node then stays where
    // it is.
    if (node() && initial_parent_ && node()->parent() != initial_parent_) Move(node(), initial_parent_);
}

void GameObject::SetParent(engine::Node* parent) {
    if (node() && parent) Move(node(), parent);
}

void GameObject::CopyFrom(engine::Ref* other) {
    const auto* source = dynamic_cast<GameObject*>(other);
    if (!source) return;
    obj_type_ = source->obj_type_;
    // Must precede widget_node(), which looks at this object's node.
    node_ = source->node_;
    if (const engine::Widget* widget = widget_node()) {
        SetVisible(widget->visible());
        SetOpacity(widget->opacity());
    }
    initial_pos_ = source->initial_pos_;
    initial_scale_ = source->initial_scale_;
    initial_rotate_ = source->initial_rotate_;
    initial_rotate3d_ = source->initial_rotate3d_;
    // Copied without Lock or UnLock, so the shared widget's enabled state is not touched.
    is_lock_ = source->is_lock_;
}

engine::Vec2 GameObject::GetWorldPos() const {
    return node() ? node()->ToWorld() : engine::Vec2{};
}

engine::Vec2 GameObject::GetWorldPosAR() const {
    return node() ? node()->AnchorToWorld() : engine::Vec2{};
}

engine::Rect GameObject::GetObjArea() const {
    const engine::Widget* widget = widget_node();
    if (!widget) return {};
    const engine::Size size = ScaledSize(*widget);
    return {widget->flip_x() ? size.width : 0, widget->flip_y() ? size.height : 0, size.width, size.height};
}

// A widget 100 wide at scale 0.5, flipped in x, with its origin at 300 gives x = 300 - 50 = 250
// and width 50, so it covers 250 to 300.
engine::Rect GameObject::GetObjAreaInWorld() const {
    const engine::Widget* widget = widget_node();
    if (!widget) return {};
    const engine::Size size = ScaledSize(*widget);
    const engine::Vec2 origin = widget->ToWorld();
    return {origin.x - (widget->flip_x() ? size.width : 0), origin.y - (widget->flip_y() ? size.height : 0),
            size.width, size.height};
}

void GameObject::Ready() {
    StopAll();
    SetVisible(false);
    SetOpacity(0);
    Lock();
}

void GameObject::Active() {
    SetVisible(true);
    // GoInitial then replaces this with the remembered opacity.
    SetOpacity(255);
    GoInitial();
    UnLock();
}

void GameObject::Clear() {
    // Stopped while the node is still known: a running glide holds a call back into this object.
    if (node()) node()->StopAllActions();
    node_ = nullptr;
    initial_pos_ = {};
    initial_scale_ = {1, 1};
    initial_rotate_ = {};
    initial_rotate3d_ = {};
    initial_zorder_ = 0;
    is_lock_ = false;
}

// A node that is no widget gets the flag alone, so touch code has to ask is_lock().
void GameObject::Lock() {
    is_lock_ = true;
    if (engine::Widget* widget = widget_node()) widget->SetEnabled(false);
}

void GameObject::UnLock() {
    is_lock_ = false;
    if (engine::Widget* widget = widget_node()) widget->SetEnabled(true);
}
