#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Color.h"
#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"
#include "engine/base/Retained.h"

namespace engine {

class Action;
class Renderer;

// What a node inherits while it is drawn.
struct DrawState {
    Affine world;       // of the node that draws
    float opacity = 1;  // its own included
    Color3 color;       // tint, its own included

    // The premultiplied colour of one vertex whose straight colour is given.
    Color4 Tint(Color4 straight = {}) const;
};

// One thing in the scene tree. Positions are in the parent's space, degrees turn clockwise.
class Node : public Ref {
public:
    static Node* Create();
    Node();
    ~Node() override;

    virtual void SetPosition(Vec2 position);
    void SetPositionX(float x) { SetPosition({x, position_.y}); }
    void SetPositionY(float y) { SetPosition({position_.x, y}); }
    Vec2 position() const { return position_; }
    virtual void SetScale(float x, float y);
    void SetScale(float scale) { SetScale(scale, scale); }
    void SetScaleX(float x) { SetScale(x, scale_y_); }
    float scale() const { return scale_x_; }
    float scale_x() const { return scale_x_; }
    float scale_y() const { return scale_y_; }
    virtual void SetRotation(float x, float y);
    void SetRotation(float degrees) { SetRotation(degrees, degrees); }
    float rotation() const { return rotation_x_; }
    float rotation_x() const { return rotation_x_; }
    float rotation_y() const { return rotation_y_; }
    void SetRotation3D(Vec3 rotation) { rotation_3d_ = rotation; }  // stored, not drawn
    Vec3 rotation_3d() const { return rotation_3d_; }
    virtual void SetContentSize(Size size);
    Size content_size() const { return content_size_; }
    virtual void SetAnchor(Vec2 anchor);  // shares of the content size; that point stands at the position
    Vec2 anchor() const { return anchor_; }
    Rect bounding_box() const;  // in the parent's space

    virtual void SetOpacity(int opacity);  // 0..255, clamped
    int opacity() const { return opacity_; }
    virtual void SetColor(Color3 color);
    Color3 color() const { return color_; }
    virtual void SetVisible(bool visible);
    bool visible() const { return visible_; }
    bool visible_in_tree() const;  // false under an invisible ancestor
    void SetCascadeOpacity(bool passes_down) { cascade_opacity_ = passes_down; }
    void SetCascadeColor(bool passes_down) { cascade_color_ = passes_down; }
    bool cascade_opacity() const { return cascade_opacity_; }
    bool cascade_color() const { return cascade_color_; }

    void SetZ(int z);  // siblings are sorted at once
    int z() const { return z_; }
    void SetTag(int32_t tag) { tag_ = tag; }
    int32_t tag() const { return tag_; }
    void SetName(std::string name) { name_ = std::move(name); }
    const std::string& name() const { return name_; }

    // On a scroller these speak of the inner container's children.
    void AddChild(Node* child);  // with the child's own z
    void AddChild(Node* child, int z);
    void AddChild(Node* child, int z, int32_t tag);
    void RemoveChild(Node* child, bool clean_up = true);
    void RemoveAllChildren(bool clean_up = true);
    void RemoveFromParent(bool clean_up = true);
    Node* ChildByName(std::string_view name) const;  // direct children only, null when none
    Node* ChildByTag(int32_t tag) const;
    const std::vector<Retained<Node>>& children() const;  // in drawing order
    Node* parent() const { return parent_; }
    // The same without a detour through a scroller's container.
    const std::vector<Retained<Node>>& own_children() const { return children_; }

    // Ends the actions and scheduled calls of the whole subtree; listeners stay.
    void CleanUp();

    Affine LocalTransform() const;        // to the parent's space
    Affine WorldTransform() const;        // to the space of the topmost ancestor
    Vec2 ToWorld(Vec2 point = {}) const;  // of the lower-left corner by default
    Vec2 AnchorToWorld() const;
    Vec2 ToLocal(Vec2 world) const;
    Vec2 ToLocalFromAnchor(Vec2 world) const;

    Action* RunAction(Action* action);  // gives the action; null does nothing
    void StopAction(Action* action);
    void StopAllActions();
    void StopActionByTag(int32_t tag);
    Action* ActionByTag(int32_t tag) const;
    size_t running_actions() const;

    // Every frame or interval, or once after a delay; only while on the stage, ended by clean-up. A name that
    // is pending starts anew.
    void Schedule(const std::string& name, std::function<void(float)> call, float interval = 0);
    void ScheduleOnce(const std::string& name, std::function<void(float)> call, float delay);
    void Unschedule(const std::string& name);
    bool IsScheduled(const std::string& name) const;

    bool on_stage() const { return on_stage_; }
    virtual void OnEnter();  // first the node, then its children
    virtual void OnExit();

    // Nodes that move by themselves switch this on and get Animate once a frame while on the stage.
    void SetAnimated(bool animated) { animated_ = animated; }
    bool animated() const { return animated_; }
    virtual void Animate(float delta) {}
    // Lets this node and everything below it that is animated move on, in tree order.
    void AnimateTree(float delta);

    // Draws the node alone; the state holds its own transform, opacity and colour.
    virtual void Draw(Renderer& renderer, const DrawState& state) {}
    // Draws the node and its children in order; a node that clips wraps it.
    virtual void Visit(Renderer& renderer, const DrawState& parent);
    // The state that a node hands itself and, by its cascade flags, its children.
    DrawState OwnState(const DrawState& parent) const;
    DrawState ChildState(const DrawState& parent, const DrawState& own) const;

protected:
    // Where AddChild and the look-ups of a scroller lead; null for all other nodes.
    virtual Node* container() const { return nullptr; }
    virtual void OnChildrenChanged() {}
    void AddOwnChild(Node* child, int z);  // past the container

private:
    friend class Events;
    friend class Stage;

    void Place(Retained<Node> child);
    void Detach(Node* child, bool clean_up);
    void ChildrenChanged();
    void TellScroller();  // that this is the container of
    void CollectAnimated(std::vector<Retained<Node>>& found);
    void LeaveSilently();  // off the stage without OnExit

    Node* parent_ = nullptr;  // holds one reference to this node
    std::vector<Retained<Node>> children_;
    Vec2 position_, anchor_;
    Size content_size_;
    float scale_x_ = 1, scale_y_ = 1, rotation_x_ = 0, rotation_y_ = 0;
    Vec3 rotation_3d_;
    int opacity_ = 255, z_ = 0;
    int32_t tag_ = -1;
    Color3 color_;
    bool visible_ = true, cascade_opacity_ = true, cascade_color_ = false;
    bool on_stage_ = false, animated_ = false;
    bool has_listeners_ = false;  // kept by Events
    uint64_t arrival_ = 0;        // order of adding, among equal z
    mutable Affine transform_;    // to the parent's space, as last asked for
    mutable bool moved_ = false;  // since then
    std::string name_;
};

// Null for null and for another kind.
template <class T>
T* As(Node* node) {
    return dynamic_cast<T*>(node);
}

}  // namespace engine
