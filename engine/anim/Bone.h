#pragma once
#include <vector>

#include "engine/anim/ArmatureData.h"
#include "engine/scene/Node.h"

namespace engine {

// A part of an armature: shows one of its displays. Movements write the bone's position and opacity, and
// scale and rotation of the shown display itself; a display's position, opacity and visible flag belong to
// the game. What a movement has no keys for keeps the data file's value, or what code has set since.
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

    void SetPosition(Vec2 position) override;
    void SetOpacity(int opacity) override;

    // For the armature that plays: the pose that holds without keys, the one shown, and the one to show. Null
    // keys write every value.
    ArmatureData::Pose own_pose() const;
    ArmatureData::Pose shown_pose() const;
    void SetPose(const ArmatureData::Pose& pose, const ArmatureData::BoneKeys* keys);

private:
    void Show(int index);

    std::vector<Retained<Node>> displays_;  // the shown one is the child; null where a picture is missing
    int shown_ = -1;
    bool forced_ = false;
    ArmatureData::Pose own_, last_;                      // last_: scale and rotation while nothing is shown
    bool scale_keyed_ = false, rotation_keyed_ = false;  // the display has them from a movement
};

}  // namespace engine
