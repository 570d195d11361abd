#pragma once
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/anim/Skeleton.h"
#include "engine/graphics/Material.h"
#include "engine/graphics/Renderer.h"
#include "engine/scene/Node.h"

namespace engine {

// A skeleton in the scene. It stands at its position and has no size.
class SkeletonNode : public Node {
public:
    // With data of its own: picture swaps show only here. Null when a file is missing.
    static SkeletonNode* Create(const std::string& json_file, const std::string& atlas_file);
    // On shared data: swaps show on all.
    static SkeletonNode* Create(SkeletonData* data);
    explicit SkeletonNode(SkeletonData* data);

    struct Listeners {
        std::function<void(int track)> start, end;
        std::function<void(int track, int loops)> complete;
        std::function<void(int track, const SkeletonData::Event& event)> event;
    };

    // Replaces what the track plays at once. An unknown name gives false, and the former animation goes on.
    bool SetAnimation(int track, const std::string& name, bool loops);
    // Follows the last one so many seconds after that began; 0 is at its end.
    bool AddAnimation(int track, const std::string& name, bool loops, float delay);
    // Hear only the animation that was set or added last; called before the node's own.
    void SetEntryListeners(int track, Listeners listeners);
    void SetMix(const std::string& from, const std::string& to, float seconds);
    void ClearTracks();                                      // the last pose stays
    float AnimationDuration(const std::string& name) const;  // seconds, 0 when missing
    bool HasAnimation(const std::string& name) const;
    std::string current_animation(int track = 0) const;  // "" when none

    // One of each kind; an empty one removes. They may clear the tracks, play, and replace themselves. Start
    // comes with the first step of an animation, end when it is replaced or cleared after that.
    void SetStartListener(std::function<void(int track)> listener) { own_.start = std::move(listener); }
    void SetEndListener(std::function<void(int track)> listener) { own_.end = std::move(listener); }
    void SetCompleteListener(std::function<void(int track, int loops)> listener) {
        own_.complete = std::move(listener);
    }
    void SetEventListener(std::function<void(int track, const SkeletonData::Event& event)> listener) {
        own_.event = std::move(listener);
    }

    Skeleton& skeleton() { return skeleton_; }
    SkeletonBone* bone(const std::string& name) { return skeleton_.bone(name); }
    SkeletonSlot* slot(const std::string& name) { return skeleton_.slot(name); }

    // Puts a whole texture in place of an attachment's picture, keeping its geometry, and shows it; null
    // clears the picture. The attachment holds one reference for each time. False only without the slot.
    bool SwapPicture(const std::string& slot, const std::string& attachment, Texture* texture);
    // Clears a picture that was put in and hands one of its references to the caller, who has to release it.
    // Null, and no change, while the attachment has the atlas's own picture or none.
    Texture* TakePicture(const std::string& slot, const std::string& attachment);
    Texture* PictureOf(const std::string& slot, const std::string& attachment) const;  // null when cleared

    // A point in skeleton space against a bounding box's polygon, which is there only while the slot shows
    // it.
    bool HitTest(const std::string& slot, const std::string& attachment, Vec2 point) const;

    void SetMaterial(Material* material) { material_ = material; }

    void Animate(float delta) override;
    void Draw(Renderer& renderer, const DrawState& state) override;

private:
    struct Entry {
        const SkeletonData::Animation* animation = nullptr;
        bool loops = false;
        float delay = 0;  // seconds after the start of the one before
        bool started = false, finished = false;
        float elapsed = 0, time = 0;    // seconds since the start; within the animation
        float applied = -1, told = -1;  // up to where switches were made and events sent in this pass
        int completed = 0;
        std::shared_ptr<const Listeners> listeners = nullptr;
    };
    struct Track {
        Entry now, before;
        float mix = 0;  // seconds in which the one before fades out
        std::vector<Entry> queue;
    };
    struct Notice {
        const SkeletonData::Event* event;  // null for a completion
        int completed;
    };

    void Begin(int track, const Entry& entry);
    void Step(int track, float delta);
    std::vector<Notice> Advance(Entry& entry, float delta, float share);
    float MixTime(const Entry& from, const Entry& to) const;
    // False when a listener has changed what plays.
    template <class Listener, class... Arguments>
    bool Tell(const Entry& entry, Listener Listeners::*kind, const Arguments&... arguments);

    Skeleton skeleton_;
    std::map<int, Track> tracks_;
    std::map<std::pair<std::string, std::string>, float> mixes_;
    uint32_t changes_ = 0;  // counts what listeners may do to the tracks
    Listeners own_;
    Retained<Material> material_;
    std::vector<Vec2> places_;  // used while drawing
    std::vector<Vertex> vertices_;
};

}  // namespace engine
