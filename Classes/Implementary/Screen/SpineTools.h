#pragma once
#include <functional>
#include <string>

#include "engine/anim/SkeletonNode.h"
#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"
#include "Implementary/Data/Static/StaticTypes.h"

class Ani;

// Skeletons by their rows of the animation table: played on track 0 and dressed by changing the pictures of
// their slots.
class SpineTools : public engine::Ref {
public:
    using Callback = std::function<void()>;
    using TrackListener = std::function<void(int track)>;
    using CompleteListener = std::function<void(int track, int loops)>;
    using EventListener = std::function<void(int track, const engine::SkeletonData::Event& event)>;
    using Listeners = engine::SkeletonNode::Listeners;

    static SpineTools* SharedSpineTools();
    static void PurgeSpineTools();

    // Hidden, tagged with the id. Position (0, 0) is the parent's anchor point. Nodes from the cache share
    // their pictures. Null when something is missing or the row is no skeleton.
    engine::SkeletonNode* AddAnimation(EAniId id, engine::Node* parent, engine::Vec2 position,
                                       bool use_cache);
    engine::SkeletonNode* AddAnimation(const std::string& skeleton_file, const std::string& atlas_file,
                                       engine::Node* parent, int tag, engine::Vec2 position, bool use_cache);
    // Shown and looping.
    engine::SkeletonNode* AddAnimationAndPlay(EAniId id, engine::Node* parent, engine::Vec2 position,
                                              bool use_cache);

    // An empty listener leaves the one that was there; StopAnimation removes them all.
    bool PlayAnimation(engine::SkeletonNode* node, const std::string& animation, TrackListener start,
                       TrackListener end, CompleteListener complete, EventListener event, bool loop);
    bool PlayAnimation(engine::SkeletonNode* node, EAniId id, TrackListener start, TrackListener end,
                       CompleteListener complete, EventListener event, bool loop);
    void StopAnimation(engine::SkeletonNode* node);
    // Several in a row on track 0, the first looping until the next one's delay is over; 0 is at its end.
    // With a mix one goes over into the next. The listeners hear the last one alone and come on top of the
    // node's own.
    bool PlayMixAnimation(engine::SkeletonNode* node, EAniId first, EAniId second, bool mix, float delay,
                          bool loop_second, Listeners listeners);
    bool PlayMix3Animation(engine::SkeletonNode* node, EAniId first, EAniId second, EAniId third,
                           bool mix_second, bool mix_third, float second_delay, float third_delay,
                           Listeners listeners);
    bool PlayMixBackAnimation(engine::SkeletonNode* node, EAniId first, EAniId second, bool mix,
                              bool mix_back, float delay, Listeners listeners);
    float GetAnimationDuration(engine::SkeletonNode* node, const std::string& animation) const;
    float GetAnimationDuration(engine::SkeletonNode* node, EAniId id) const;

    bool UpdateSlotSkin(engine::SkeletonNode* node, const std::string& slot, const std::string& attachment);
    bool ReplaceSlotAttachmentSkin(engine::SkeletonNode* node, const std::string& slot,
                                   const std::string& attachment, const std::string& image_file);
    void ReleaseSlotAttachmentSkin(engine::SkeletonNode* node, const std::string& slot,
                                   const std::string& attachment);
    bool IsDisplaySkin(engine::SkeletonNode* node, const std::string& slot) const;
    std::string GetDisplaySkinName(engine::SkeletonNode* node, const std::string& slot) const;  // "" for none
    // These two speak of the attachment that the slot shows, and of the one that it showed at first.
    bool ReplaceSlotSkin(engine::SkeletonNode* node, const std::string& image_file, const std::string& slot);
    void SetSlotDefaultSkin(engine::SkeletonNode* node, const std::string& slot);

    // Entrances of one slot. They stop the node's actions and show it.
    void SlotAppearAction(engine::SkeletonNode* node, const std::string& slot, Callback callback, float delay,
                          bool keep_scale);
    void SlotFadeIn(engine::SkeletonNode* node, const std::string& slot, float duration, Callback callback);
    void SlotScaleIn(engine::SkeletonNode* node, const std::string& slot, float duration, Callback callback);
    void SlotFadeScaleIn(engine::SkeletonNode* node, const std::string& slot, float duration,
                         Callback callback);

    // Null and neutral values when missing.
    engine::SkeletonBone* GetBone(engine::SkeletonNode* node, const std::string& bone) const;
    engine::SkeletonSlot* GetSlot(engine::SkeletonNode* node, const std::string& slot) const;
    engine::Vec2 GetSlotWorldPos(engine::SkeletonNode* node, const std::string& slot) const;
    // The scale is that of the slot's bone and moves everything else on it.
    engine::Vec2 GetSlotScale(const engine::SkeletonSlot* slot) const;
    void SetSlotScale(engine::SkeletonSlot* slot, engine::Vec2 scale) const;
    void SetSlotAlpha(engine::SkeletonSlot* slot, float alpha) const;  // 0 to 1
};
