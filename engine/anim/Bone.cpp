/*
 * Shows one of several displays at a time and takes poses from the armature. Position and opacity
 * live on the bone, scale and rotation on the shown display. own_ keeps the bone's own values,
 * which come back when keys end, and last_ keeps scale and rotation for times without a display.
 * The armature asks own_pose for a base, lays keys over it and hands the result to SetPose.
 */
#include "engine/anim/Bone.h"

#include <cmath>

#include "engine/anim/Armature.h"
#include "engine/scene/ParticleSystem.h"
#include "engine/scene/Sprite.h"

namespace engine {
namespace {

Node* CreateDisplay(const ArmatureData::Display& display) {
    switch (display.kind) {
        case ArmatureData::Display::kTexture:
            return Sprite::Create(display.name, PictureKind::kFile);
        case ArmatureData::Display::kFrame:
            return Sprite::Create(display.name, PictureKind::kFrame);
        case ArmatureData::Display::kParticle:
            return ParticleSystem::Create(display.name);
        case ArmatureData::Display::kArmature:
            break;
    }
    Armature* armature = Armature::Create(display.name);
    if (armature) armature->SetAnchor({0.5f, 0.5f});  // displays are centred on the bone
    return armature;
}

}  // namespace

Bone::Bone(const ArmatureData::Bone& data) : own_(data.pose), last_(data.pose) {
    SetName(data.name);
    SetCascadeColor(true);
    // A nested armature that cannot be made is stored as null, so later indices do not shift.
    for (const ArmatureData::Display& display : data.displays)
        displays_.push_back(CreateDisplay(display));
    SetPose(own_, nullptr);
    // From here own_pose reads scale and rotation off the display, so changes made there by the
    // game count as the bone's own.
    scale_keyed_ = rotation_keyed_ = false;
}

Bone::DisplayKind Bone::display_kind() const {
    if (!display()) return DisplayKind::kNone;
    if (As<Armature>(display())) return DisplayKind::kArmature;
    return As<ParticleSystem>(display()) ? DisplayKind::kParticle : DisplayKind::kSprite;
}

Node* Bone::display() const {
    return shown_ < 0 ? nullptr : displays_[shown_].get();
}

void Bone::SetDisplay(Node* node, int index) {
    if (!node || index < 0) return;
    // The parent may hold the last reference.
    const Retained<Node> display(node);
    display->RemoveFromParent(false);
    // No gaps are left: index 9 with two displays appends as 2.
    if (index >= display_count()) {
        displays_.push_back(display);
        return;
    }
    const int shown = shown_;
    // Takes the old node off first; Show(index) would otherwise return early.
    if (shown == index) Show(-1);
    displays_[index] = display;
    if (shown == index) Show(index);
}

void Bone::ShowDisplay(int index) {
    forced_ = true;
    Show(index);
}

void Bone::RemoveDisplay(int index) {
    if (index < 0 || index >= display_count()) return;
    if (index == shown_) Show(-1);
    displays_.erase(displays_.begin() + index);
    // With 3 shown, removing 1 makes it 2.
    if (shown_ > index) --shown_;
}

void Bone::Show(int index) {
    if (index < 0 || index >= display_count()) index = -1;
    if (index == shown_) return;
    // Read before shown_ changes, so the new display takes over scale and rotation from the old
    // one.
    last_ = shown_pose();
    if (Node* old = display(); old && old->parent() == this) RemoveChild(old, false);
    shown_ = index;
    if (!display()) return;
    display()->SetScale(last_.scale.x, last_.scale.y);
    display()->SetRotation(last_.rotation);
    AddChild(display());
    if (auto* particles = As<ParticleSystem>(display())) particles->Restart();
}

void Bone::SetPosition(Vec2 position) {
    own_.position = position;
    // SetPose calls the Node version instead, so keyed positions do not overwrite own_.
    Node::SetPosition(position);
}

void Bone::SetOpacity(int opacity) {
    own_.opacity = static_cast<float>(opacity);
    Node::SetOpacity(opacity);
}

ArmatureData::Pose Bone::own_pose() const {
    ArmatureData::Pose pose = own_;
    const ArmatureData::Pose shown = shown_pose();
    if (!scale_keyed_) pose.scale = shown.scale;
    if (!rotation_keyed_) pose.rotation = shown.rotation;
    return pose;
}

ArmatureData::Pose Bone::shown_pose() const {
    ArmatureData::Pose pose = last_;
    pose.position = position();
    pose.opacity = static_cast<float>(opacity());
    if (const Node* node = display()) {
        pose.scale = {node->scale_x(), node->scale_y()};
        pose.rotation = node->rotation();
    }
    return pose;
}

void Bone::SetPose(const ArmatureData::Pose& pose, const ArmatureData::BoneKeys* keys) {
    const bool scales = !keys || !keys->scale.empty(), rotates = !keys || !keys->rotation.empty();
    // Saves unkeyed scale and rotation while the flags still describe the previous pose; after the
    // writes below they would be lost.
    own_ = own_pose();
    Node::SetPosition(pose.position);
    Node::SetOpacity(static_cast<int>(std::lround(pose.opacity)));
    // Comes before scale and rotation, which go to the display shown now.
    if (!forced_) Show(pose.show);
    // Also when the last keyed pose has just ended: the display then returns to its own values.
    if (scales || scale_keyed_) {
        last_.scale = pose.scale;
        if (display()) display()->SetScale(pose.scale.x, pose.scale.y);
    }
    if (rotates || rotation_keyed_) {
        last_.rotation = pose.rotation;
        if (display()) display()->SetRotation(pose.rotation);
    }
    scale_keyed_ = scales;
    rotation_keyed_ = rotates;
}

}  // namespace engine
