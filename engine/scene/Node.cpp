/*
 * Builds the scene tree and runs stage changes, clean-up, animation and drawing down it. A parent
 * holds its children by reference, sorted by z and then by arrival, while a child has only a bare
 * pointer to its parent, which has to be cleared when they part. The geometry setters just mark
 * the transform as moved, and LocalTransform rebuilds it when next asked. Stage callbacks may
 * rearrange the tree, so the methods that call them walk copies and check the links again.
 */
#include "engine/scene/Node.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/action/Action.h"
#include "engine/action/ActionRunner.h"
#include "engine/base/Check.h"
#include "engine/scene/Events.h"
#include "engine/scene/Scheduler.h"

namespace engine {
namespace {

// Shared by all trees; each adding takes the next number, and SetZ leaves it alone.
uint64_t arrivals = 0;

bool Before(int z, uint64_t arrival, int other_z, uint64_t other_arrival) {
    return z != other_z ? z < other_z : arrival < other_arrival;
}

bool IsInside(const Node* node, const Node* tree) {
    while (node && node != tree)
        node = node->parent();
    return node;
}

uint8_t ToByte(float share) {
    // Adding 0.5 rounds to the nearest: a share of 0.5 gives 127.5 and ends as 128.
    return static_cast<uint8_t>(std::clamp(share, 0.0f, 1.0f) * 255 + 0.5f);
}

Color3 Multiply(Color3 a, Color3 b) {
    if (a == Color3::kWhite) return b;
    if (b == Color3::kWhite) return a;
    // Adding 127 rounds to the nearest: 100 and 150 give 15127 / 255 = 59, where plain division
    // gives 58. White is the neutral factor, so the shortcuts above change no result.
    const auto part = [](int x, int y) { return static_cast<uint8_t>((x * y + 127) / 255); };
    return {part(a.r, b.r), part(a.g, b.g), part(a.b, b.b)};
}

}  // namespace

Color4 DrawState::Tint(Color4 straight) const {
    // The colour channels are scaled by alpha too: opaque red at opacity 0.5 under a white tint
    // becomes red 128, alpha 128.
    const float alpha = opacity * (straight.a / 255.0f);
    const Color3 tinted = Multiply(straight.rgb(), color);
    return {ToByte(tinted.r / 255.0f * alpha), ToByte(tinted.g / 255.0f * alpha),
            ToByte(tinted.b / 255.0f * alpha), ToByte(alpha)};
}

Node* Node::Create() {
    return MakeAutoreleased<Node>();
}

Node::Node() = default;

Node::~Node() {
    EndLife();
    // Moved out so that children_ is empty while the exits run. Children that others hold live on,
    // so their bare parent pointer has to be cleared.
    const std::vector<Retained<Node>> children = std::move(children_);
    for (Node* child : children) {
        child->parent_ = nullptr;
        if (child->on_stage_) child->OnExit();
    }
    ActionRunner::Get().Forget(this);
    if (has_listeners_) Events::Get().RemoveAll(this);
}

void Node::SetPosition(Vec2 position) {
    position_ = position;
    moved_ = true;
}

void Node::SetScale(float x, float y) {
    scale_x_ = x;
    scale_y_ = y;
    moved_ = true;
}

void Node::SetRotation(float x, float y) {
    rotation_x_ = x;
    rotation_y_ = y;
    moved_ = true;
}

void Node::SetContentSize(Size size) {
    if (size == content_size_) return;
    content_size_ = size;
    moved_ = true;
    if (parent_) parent_->TellScroller();
}

void Node::SetAnchor(Vec2 anchor) {
    anchor_ = anchor;
    moved_ = true;
}

Rect Node::bounding_box() const {
    return LocalTransform().Apply(Rect{0, 0, content_size_.width, content_size_.height});
}

void Node::SetOpacity(int opacity) {
    opacity_ = std::clamp(opacity, 0, 255);
}

void Node::SetColor(Color3 color) {
    color_ = color;
}

void Node::SetVisible(bool visible) {
    if (visible == visible_) return;
    visible_ = visible;
    if (parent_) parent_->TellScroller();
}

bool Node::visible_in_tree() const {
    for (const Node* node = this; node; node = node->parent_)
        if (!node->visible_) return false;
    return true;
}

void Node::SetZ(int z) {
    if (z == z_) return;
    // The arrival stays: A, B, C added in that order at z 0 become A, C, B when B goes to z 1, and
    // A, B, C again when it returns.
    z_ = z;
    if (!parent_) return;
    auto& siblings = parent_->children_;
    const auto old = std::find_if(siblings.begin(), siblings.end(),
                                  [this](const Retained<Node>& sibling) { return sibling.get() == this; });
    Retained<Node> self = this;
    siblings.erase(old);
    parent_->Place(std::move(self));
}

void Node::Place(Retained<Node> child) {
    // Finds the first child that sorts after the new one: z 0 with arrival 5 goes between (0, 4)
    // and (2, 1).
    const auto place = std::upper_bound(children_.begin(), children_.end(), child,
                                        [](const Retained<Node>& a, const Retained<Node>& b) {
                                            return Before(a->z_, a->arrival_, b->z_, b->arrival_);
                                        });
    children_.insert(place, std::move(child));
}

void Node::AddChild(Node* child) {
    if (GAME_CHECK(child)) AddChild(child, child->z_);
}

void Node::AddChild(Node* child, int z) {
    Node* inner = container();
    (inner ? inner : this)->AddOwnChild(child, z);
}

void Node::AddChild(Node* child, int z, int32_t tag) {
    if (!GAME_CHECK(child)) return;
    child->tag_ = tag;
    AddChild(child, z);
}

void Node::AddOwnChild(Node* child, int z) {
    if (!GAME_CHECK(child)) return;
    // A loop in the tree would make the walks up through parent_ endless.
    if (!GAME_CHECK(!IsInside(this, child), "a node can't hang below itself")) return;
    const Retained<Node> keep = child, self = this;
    // Without clean-up, actions and scheduled calls survive the move. A child added again to the
    // same parent gets a new arrival and goes last among equal z.
    if (child->parent_) child->parent_->Detach(child, false);
    if (child->on_stage_) child->OnExit();                // a stencil, which is there without a parent
    if (child->parent_ || IsInside(this, child)) return;  // somebody was faster, called from there
    child->z_ = z;
    child->parent_ = this;
    child->arrival_ = ++arrivals;
    Place(keep);
    if (on_stage_) child->OnEnter();
    ChildrenChanged();
}

void Node::RemoveChild(Node* child, bool clean_up) {
    if (!child) return;
    Node* inner = container();
    (inner ? inner : this)->Detach(child, clean_up);
}

void Node::RemoveAllChildren(bool clean_up) {
    if (Node* inner = container()) return inner->RemoveAllChildren(clean_up);
    if (children_.empty()) return;
    const Retained<Node> keep = this;
    // Children that a callback adds are not in this copy; the erase below keeps them, since their
    // parent_ is still this node.
    const std::vector<Retained<Node>> present = children_;
    for (Node* child : present) {
        if (child->parent_ != this) continue;
        if (child->on_stage_) child->OnExit();
        if (clean_up) child->CleanUp();
        if (child->parent_ == this) child->parent_ = nullptr;
    }
    std::erase_if(children_, [this](const Retained<Node>& child) { return child->parent_ != this; });
    ChildrenChanged();
}

void Node::RemoveFromParent(bool clean_up) {
    if (parent_) parent_->Detach(this, clean_up);
}

void Node::Detach(Node* child, bool clean_up) {
    if (child->parent_ != this) return;
    const Retained<Node> keep_child = child, keep = this;
    // Exit and clean-up run while the child is still linked, so parent() works in its OnExit.
    if (child->on_stage_) child->OnExit();
    if (clean_up) child->CleanUp();
    if (child->parent_ != this) return;  // somebody was faster, called from there
    child->parent_ = nullptr;
    std::erase_if(children_, [child](const Retained<Node>& other) { return other.get() == child; });
    ChildrenChanged();
}

void Node::ChildrenChanged() {
    OnChildrenChanged();
    TellScroller();
}

void Node::TellScroller() {
    // A scroller hears of changes only from the child it names as its container; for other nodes
    // this does nothing.
    if (parent_ && parent_->container() == this) parent_->OnChildrenChanged();
}

const std::vector<Retained<Node>>& Node::children() const {
    const Node* inner = container();
    return inner ? inner->children_ : children_;
}

Node* Node::ChildByName(std::string_view name) const {
    for (Node* child : children())
        if (child->name_ == name) return child;
    return nullptr;
}

Node* Node::ChildByTag(int32_t tag) const {
    for (Node* child : children())
        if (child->tag_ == tag) return child;
    return nullptr;
}

void Node::CleanUp() {
    const Retained<Node> keep = this;
    StopAllActions();
    Scheduler::Get().UnscheduleAll(this);
    const std::vector<Retained<Node>> present = children_;
    for (Node* child : present)
        child->CleanUp();
}

Affine Node::LocalTransform() const {
    if (!moved_) return transform_;
    moved_ = false;
    Affine& t = transform_;
    t = {scale_x_, 0, 0, scale_y_, 0, 0};
    if (rotation_x_ != 0 || rotation_y_ != 0) {
        constexpr float kRadians = std::numbers::pi_v<float> / 180;
        const float x = rotation_x_ * kRadians, y = rotation_y_ * kRadians;
        // The y angle turns the first pair and the x angle the second, so unequal angles skew the
        // node.
        t = {std::cos(y) * scale_x_,
             -std::sin(y) * scale_x_,
             std::sin(x) * scale_y_,
             std::cos(x) * scale_y_,
             0,
             0};
    }
    // The translation is still 0, so this is the anchor's offset after scale and rotation. Size
    // 100 x 40, anchor (0.5, 0.5) and scale 2 give (100, 40); at position (300, 200) the
    // translation becomes (200, 160).
    const Vec2 pivot = t.Apply(Vec2{anchor_.x * content_size_.width, anchor_.y * content_size_.height});
    t.tx = position_.x - pivot.x;
    t.ty = position_.y - pivot.y;
    return t;
}

Affine Node::WorldTransform() const {
    Affine world = LocalTransform();
    // Parents are multiplied from the left, nearest first. The product isn't cached, so moving an
    // ancestor needs no mark on its descendants.
    for (const Node* above = parent_; above; above = above->parent_)
        world = above->LocalTransform() * world;
    return world;
}

Vec2 Node::ToWorld(Vec2 point) const {
    return WorldTransform().Apply(point);
}

Vec2 Node::AnchorToWorld() const {
    return ToWorld({anchor_.x * content_size_.width, anchor_.y * content_size_.height});
}

Vec2 Node::ToLocal(Vec2 world) const {
    return WorldTransform().Inverse().Apply(world);
}

Vec2 Node::ToLocalFromAnchor(Vec2 world) const {
    return ToLocal(world) - Vec2{anchor_.x * content_size_.width, anchor_.y * content_size_.height};
}

Action* Node::RunAction(Action* action) {
    if (action) ActionRunner::Get().Run(this, action);
    return action;
}

void Node::StopAction(Action* action) {
    ActionRunner::Get().Stop(this, action);
}

void Node::StopAllActions() {
    ActionRunner::Get().StopAll(this);
}

void Node::StopActionByTag(int32_t tag) {
    ActionRunner::Get().StopByTag(this, tag);
}

Action* Node::ActionByTag(int32_t tag) const {
    return ActionRunner::Get().FindByTag(this, tag);
}

size_t Node::running_actions() const {
    return ActionRunner::Get().Count(this);
}

void Node::Schedule(const std::string& name, std::function<void(float)> call, float interval) {
    Scheduler::Get().Schedule(this, name, std::move(call), {.interval = interval});
}

void Node::ScheduleOnce(const std::string& name, std::function<void(float)> call, float delay) {
    Scheduler::Get().Schedule(this, name, std::move(call), {.repeat = 0, .delay = delay});
}

void Node::Unschedule(const std::string& name) {
    Scheduler::Get().Unschedule(this, name);
}

bool Node::IsScheduled(const std::string& name) const {
    return Scheduler::Get().IsScheduled(const_cast<Node*>(this), name);
}

void Node::OnEnter() {
    // Set first, so a child that a callback adds enters through AddOwnChild, and the check below
    // keeps it from entering twice. Overrides need to call this version, which sets the flag and
    // brings the children in.
    on_stage_ = true;
    const std::vector<Retained<Node>> present = children_;
    for (Node* child : present)
        if (on_stage_ && child->parent_ == this && !child->on_stage_) child->OnEnter();
}

void Node::OnExit() {
    on_stage_ = false;
    const std::vector<Retained<Node>> present = children_;
    for (Node* child : present)
        if (child->on_stage_) child->OnExit();
}

void Node::AnimateTree(float delta) {
    // Gathered before the first Animate, which may change the tree. Nodes that left the stage or
    // were switched off since are skipped; new ones wait for the next call.
    std::vector<Retained<Node>> due;
    CollectAnimated(due);
    for (Node* node : due)
        if (node->on_stage_ && node->animated_) node->Animate(delta);
}

void Node::CollectAnimated(std::vector<Retained<Node>>& found) {
    if (animated_) found.push_back(this);
    for (Node* child : children_)
        child->CollectAnimated(found);
}

void Node::LeaveSilently() {
    // No callback runs here, so the list can be walked without a copy.
    on_stage_ = false;
    for (Node* child : children_)
        child->LeaveSilently();
}

void Node::Visit(Renderer& renderer, const DrawState& parent) {
    if (!visible_) return;
    const DrawState own = OwnState(parent);
    // Drawn before the children whatever their z, so a negative z puts no child behind its parent.
    Draw(renderer, own);
    if (children_.empty()) return;
    const DrawState below = ChildState(parent, own);
    // Goes by index, reads the size anew and holds the child, since a Visit may change children_.
    for (size_t i = 0; i < children_.size(); ++i) {
        const Retained<Node> child = children_[i];
        child->Visit(renderer, below);
    }
}

DrawState Node::OwnState(const DrawState& parent) const {
    return {parent.world * LocalTransform(), parent.opacity * (opacity_ / 255.0f),
            Multiply(parent.color, color_)};
}

DrawState Node::ChildState(const DrawState& parent, const DrawState& own) const {
    // With the cascade off, children skip this node's share but keep that of the ancestors: at
    // parent opacity 0.5 and own opacity 0 they still get 0.5.
    return {own.world, cascade_opacity_ ? own.opacity : parent.opacity,
            cascade_color_ ? own.color : parent.color};
}

}  // namespace engine
