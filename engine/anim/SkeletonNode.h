#pragma once
#include <functional>
#include <memory>
#include <string>

#include "engine/anim/Skeleton.h"
#include "engine/graphics/Blend.h"
#include "engine/graphics/Material.h"
#include "engine/scene/Node.h"

namespace engine {

// A skeleton in the scene. It stands at its position and has no size.
class SkeletonNode : public Node {
public:
    // With data of its own: picture swaps show only here. Null when a file is missing.
    static SkeletonNode* Create(const std::string& json_file, const std::string& atlas_file);
    // On shared data: swaps show on all.
    static SkeletonNode* Create(SkeletonData* data);

    // Replaces what the track plays at once. An unknown name gives false and leaves the node sound.
    bool SetAnimation(int track, const std::string& name, bool loops);
    bool AddAnimation(int track, const std::string& name, bool loops, float delay);  // after the present one
    void SetMix(const std::string& from, const std::string& to, float seconds);
    void ClearTracks();                                      // the last pose stays
    float AnimationDuration(const std::string& name) const;  // seconds, 0 when missing
    bool HasAnimation(const std::string& name) const;
    std::string current_animation(int track = 0) const;  // "" when none

    // One of each kind; an empty one removes. They may clear the tracks, play, and replace themselves.
    void SetStartListener(std::function<void(int track)> listener) { on_start_ = std::move(listener); }
    void SetEndListener(std::function<void(int track)> listener) { on_end_ = std::move(listener); }
    void SetCompleteListener(std::function<void(int track, int loops)> listener) {
        on_complete_ = std::move(listener);
    }
    void SetEventListener(std::function<void(int track, const SkeletonData::Event& event)> listener) {
        on_event_ = std::move(listener);
    }

    Skeleton& skeleton() { return *skeleton_; }
    SkeletonBone* bone(const std::string& name) { return skeleton_->bone(name); }
    SkeletonSlot* slot(const std::string& name) { return skeleton_->slot(name); }

    // Puts a whole texture in place of an attachment's picture, keeping its geometry, and shows it; null
    // clears the picture. False only without the slot.
    bool SwapPicture(const std::string& slot, const std::string& attachment, Texture* texture);
    Texture* PictureOf(const std::string& slot,
                       const std::string& attachment) const;  // what was put in, or the atlas's

    // In skeleton space: first the box, then the polygon; only while the slot shows that attachment.
    bool HitTest(const std::string& slot, const std::string& attachment, Vec2 point) const;
    Rect Bounds() const { return skeleton_->Bounds(); }

    void SetTimeScale(float scale) { time_scale_ = scale; }
    void SetMaterial(Material* material) { material_ = material; }

    void Animate(float delta) override;
    void Draw(Renderer& renderer, const DrawState& state) override;

private:
    struct Entry {
        const SkeletonData::Animation* animation = nullptr;
        bool loops = false, started = false;
        float time = 0, delay = 0;
        int completed = 0;
    };

    std::unique_ptr<Skeleton> skeleton_;
    std::map<int, std::vector<Entry>> tracks_;  // the first entry plays
    std::map<std::pair<std::string, std::string>, float> mixes_;
    std::function<void(int)> on_start_, on_end_;
    std::function<void(int, int)> on_complete_;
    std::function<void(int, const SkeletonData::Event&)> on_event_;
    Retained<Material> material_;
    float time_scale_ = 1;
};

}  // namespace engine
