#pragma once
#include <string>
#include <vector>

#include "engine/anim/SkeletonData.h"
#include "engine/base/Geometry.h"

namespace engine {

class Skeleton;

struct SkeletonBone {
    const SkeletonData::BoneData* data;
    Skeleton* skeleton;
    // Local; what code writes stays until a key writes it. As in the files, the rotation turns anticlockwise.
    float x, y, rotation, scale_x, scale_y;

    Affine Local() const;  // to the parent's space
    Affine World() const;  // to skeleton space, right for the present local values
    float world_x() const { return World().tx; }
    float world_y() const { return World().ty; }
};

struct SkeletonSlot {
    const SkeletonData::SlotData* data;
    SkeletonBone* bone;
    std::array<float, 4> color;            // 0..1; [3] is the alpha
    SkeletonData::Attachment* attachment;  // shown now, null when none
};

// The pose of one skeleton. Nothing goes back to the setup pose by itself.
class Skeleton {
public:
    explicit Skeleton(SkeletonData* data);
    Skeleton(const Skeleton&) = delete;

    SkeletonData& data() const { return *data_; }
    SkeletonBone* bone(const std::string& name);  // null when missing
    SkeletonSlot* slot(const std::string& name);
    std::vector<SkeletonBone>& bones() { return bones_; }
    std::vector<SkeletonSlot>& slots() { return slots_; }
    const std::vector<SkeletonSlot>& slots() const { return slots_; }
    const std::vector<int>& draw_order() const { return draw_order_; }

    void SetToSetupPose();
    bool SetSkin(const std::string& name);  // the current one; false when unknown
    const std::string& skin() const { return skin_; }
    // In the current, then the default skin.
    SkeletonData::Attachment* Find(const std::string& slot, const std::string& attachment) const;
    // "" shows nothing; false when slot or attachment is missing.
    bool Show(const std::string& slot, const std::string& attachment);

    // The pose at a time, as far as the animation has keys for it. Attachments and drawing order are switched
    // by the keys after the moment `since` alone. A share below 1 goes only that far from the present pose.
    void Apply(const SkeletonData::Animation& animation, float time, float since, float share = 1);

    std::vector<Affine> WorldTransforms() const;  // of all bones, to skeleton space
    // Of the attachment shown; the transforms of the bones lead to the space wanted.
    void Vertices(const SkeletonSlot& slot, const std::vector<Affine>& bones, std::vector<Vec2>& out) const;

private:
    SkeletonData::Attachment* Find(int slot, const std::string& attachment) const;
    void ApplyTrack(const SkeletonData::Track& track, float time, float share);

    Retained<SkeletonData> data_;
    std::vector<SkeletonBone> bones_;
    std::vector<SkeletonSlot> slots_;
    std::vector<int> draw_order_;
    std::string skin_ = "default";
};

}  // namespace engine
