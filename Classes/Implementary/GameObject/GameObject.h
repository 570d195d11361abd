#pragma once
#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"
#include "engine/base/Weak.h"
#include "engine/scene/Node.h"
#include "Implementary/Data/Static/StaticTypes.h"

namespace engine {
class Action;
class BitmapText;
class Button;
class CheckBox;
class ImageBox;
class ListView;
class Panel;
class ScrollView;
class Text;
class Widget;
}  // namespace engine

// Drives one node of the scene and can put it back as it was when the wrapper was bound to it. The node
// belongs to the scene: when it is destroyed the wrapper is as good as unbound. Unbound, everything does
// nothing.
class GameObject : public engine::Ref {
public:
    // With remember the node's present transform becomes the initial one. Null unbinds.
    void InitObj(engine::Node* node, bool remember);
    void Copy2Initial(const GameObject* other);  // from the other one's node; not its opacity, not its parent

    EGameObjectType obj_type() const { return obj_type_; }
    void set_obj_type(EGameObjectType type) { obj_type_ = type; }
    engine::Vec2 initial_pos() const { return initial_pos_; }
    void set_initial_pos(engine::Vec2 position) { initial_pos_ = position; }
    engine::Vec2 initial_scale() const { return initial_scale_; }
    void set_initial_scale(engine::Vec2 scale) { initial_scale_ = scale; }
    void set_initial_opacity(int opacity) { initial_opacity_ = opacity; }
    engine::Vec2 initial_rotate() const { return initial_rotate_; }
    void set_initial_rotate(engine::Vec2 rotate) { initial_rotate_ = rotate; }
    engine::Vec3 initial_rotate3d() const { return initial_rotate3d_; }
    void set_initial_rotate3d(engine::Vec3 rotate) { initial_rotate3d_ = rotate; }
    void set_initial_zorder(int z) { initial_zorder_ = z; }
    void set_initial_parent(engine::Node* parent) { initial_parent_ = parent; }
    bool is_lock() const { return is_lock_; }
    void set_is_lock(bool lock) { is_lock_ = lock; }

    engine::Node* node() const { return node_; }
    bool is_node_null() const { return !node(); }
    bool is_node(const engine::Node* node) const { return this->node() == node; }
    // The node as a widget of one kind, null when it is of another.
    engine::Widget* widget_node() const;
    engine::ImageBox* image_node() const;
    engine::Button* btn_node() const;
    engine::Panel* panel_node() const;
    engine::ScrollView* scroll_node() const;
    engine::ListView* list_node() const;
    engine::BitmapText* bmf_node() const;
    engine::Text* text_node() const;
    engine::CheckBox* check_box_node() const;

    virtual void GoInitial();  // all but the 3D rotation
    virtual void StopAll();
    virtual void RunAction(engine::Action* action);
    virtual bool IsInitialPos() const;
    virtual void GoInitialPos();
    virtual void GoPos(engine::Vec2 position);
    virtual void GoPosForWorld(engine::Vec2 world);
    // Glides there in half a second, locked on the way; the callback comes after the unlock.
    virtual void TurnInitialPos(engine::Action* callback = nullptr);
    virtual void TurnPos(engine::Vec2 position, engine::Action* callback = nullptr);
    virtual void GoInitialScale();
    virtual void GoScale(engine::Vec2 scale);
    virtual void GoInitialRotate();
    virtual void GoRotate(engine::Vec2 rotate);
    virtual void GoInitialRotate3D();
    virtual void GoRotate3D(engine::Vec3 rotate);
    virtual void GoInitialZOrder();
    virtual void GoZOrder(int z);
    virtual void SetVisible(bool visible);
    virtual void SetOpacity(int opacity);
    virtual void GoInitialOpacity();
    // The position keeps its numbers in the new parent's space.
    virtual void SetInitialParent();
    virtual void SetParent(engine::Node* parent);
    virtual void CopyFrom(engine::Ref* other);   // both then drive one node
    virtual engine::Vec2 GetWorldPos() const;    // of the node's origin
    virtual engine::Vec2 GetWorldPosAR() const;  // of its anchor point
    // Only widgets have an area here. Flipped ones lie on the other side of the origin: locally towards plus,
    // in the world towards minus.
    virtual engine::Rect GetObjArea() const;
    virtual engine::Rect GetObjAreaInWorld() const;

    virtual void Ready();   // hidden and locked, until Active
    virtual void Active();  // as it was at first
    virtual void Clear();   // forgets the node, which stays in the scene
    virtual void Lock();
    virtual void UnLock();

private:
    EGameObjectType obj_type_ = kObjectPlain;
    engine::Vec2 initial_pos_, initial_scale_{1, 1};
    int initial_opacity_ = 255;
    engine::Vec2 initial_rotate_;
    engine::Vec3 initial_rotate3d_;
    int initial_zorder_ = 0;
    engine::Weak<engine::Node> initial_parent_;
    bool is_lock_ = false;
    engine::Weak<engine::Node> node_;
};
