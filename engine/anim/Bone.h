#pragma once
#include "engine/anim/ArmatureData.h"
#include "engine/scene/Node.h"

namespace engine {

// A part of an armature: shows one of its displays. Movements write the bone's position and opacity, and
// scale and rotation of the shown display itself; a display's position, opacity and visible flag belong to
// the game.
class Bone : public Node {
public:
    enum class DisplayKind { kSprite = 0, kArmature = 1, kParticle = 2, kNone = 3 };

    explicit Bone(const ArmatureData::Bone& data);

    DisplayKind display_kind() const;
    Node* display() const;  // the one drawn now, null when none
    int display_index() const { return shown_; }
    int display_count() const { return static_cast<int>(displays_.size()); }

    void SetDisplay(Node* node, int index);  // replaces, or appends
    void ShowDisplay(int index);             // forced: movements no longer change it
    void RemoveDisplay(int index);           // later ones move down, the shown one stays

    // For the armature that plays.
    void Show(int index);
    void Pose(const ArmatureData::Pose& pose, const ArmatureData::BoneKeys* keyed);
    const ArmatureData::Pose& own_pose() const { return own_; }

private:
    std::vector<Retained<Node>> displays_;
    int shown_ = -1;
    bool forced_ = false;
    ArmatureData::Pose own_;
};

}  // namespace engine
