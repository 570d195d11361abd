#pragma once
#include <functional>
#include <string>

#include "engine/anim/Armature.h"
#include "engine/anim/SkeletonNode.h"
#include "engine/base/Check.h"
#include "Implementary/Data/Static/StaticTypes.h"
#include "Implementary/GameObject/GameObject.h"

namespace engine {
class Sprite;
}

class StaticRes;

// Drives an armature or a skeleton. What asks for the other kind of node does nothing.
class GameAniObject : public GameObject {
public:
    using MovementCallback = engine::Armature::MovementHandler;
    using TrackListener = std::function<void(int track)>;
    using CompleteListener = std::function<void(int track, int loops)>;
    using EventListener = std::function<void(int track, const engine::SkeletonData::Event& event)>;

    void InitAniObj(engine::Armature* armature, bool remember) { InitObj(armature, remember); }
    void InitAniObj(engine::Armature* armature, EAniId id, bool remember);  // and plays
    void InitSpineObj(engine::SkeletonNode* skeleton, bool remember) { InitObj(skeleton, remember); }

    engine::Armature* armature() const { return engine::As<engine::Armature>(node()); }
    engine::SkeletonNode* spine_ani() const { return engine::As<engine::SkeletonNode>(node()); }

    // Movements of the armature. Each answers whether it plays; one that does sends its frame events to this
    // object until it is paused or stopped.
    void ShowAni() { SetVisible(true); }
    void HideAni() { SetVisible(false); }
    bool PlayAni(EAniId id, MovementCallback callback = nullptr);
    bool PlayAni(const std::string& movement, MovementCallback callback = nullptr);
    bool PlayAni(EAniId first, EAniId second, MovementCallback callback);  // the second, at once the first
    bool PlayAniOnce(EAniId id);                                           // then hidden
    bool PlayReverseAni(EAniId id, int step);  // from the mirror of the present frame, down to full steps
    bool PlayAniPauseToStart(EAniId id);
    bool PlayGoToAniLastFrame(EAniId id);
    bool ResumeAni(EAniId id);  // whatever movement is paused
    void PauseAni();
    void StopAni();
    bool IsPlayAni() const;
    bool IsPlayAni(EAniId id) const;
    bool IsPauseAni() const;
    bool IsPauseAni(EAniId id) const;
    bool IsCurrentAni(EAniId id) const;

    // Bones of the armature.
    engine::Sprite* GetBone(const std::string& name) const;  // null unless it shows a sprite
    engine::Rect GetBoneArea(const std::string& name) const;
    engine::Rect GetBoneAreaInWorld(const std::string& name) const;
    void SetAniBoneVisible(const std::string& name, bool visible);
    void RefreshAniRes(const std::string& name, int display_index);
    void ChangeAniRes(const std::string& name, ETextureId id);
    void ChangeAniRes(const std::string& name, const StaticRes* texture);
    void RemoveAniRes(const std::string& name);

    // Animations of the skeleton. A mix lets one go over into the next; the listeners hear the last one
    // alone.
    void StopSpine();
    bool PlaySpine(EAniId id, TrackListener start, TrackListener end, CompleteListener complete,
                   EventListener event, bool loop);
    bool PlayMixSpine(EAniId first, EAniId second, bool mix, float delay, bool loop_second,
                      TrackListener start, TrackListener end, CompleteListener complete, EventListener event);
    bool PlayMix3Spine(EAniId first, EAniId second, EAniId third, bool mix_second, bool mix_third,
                       float second_delay, float third_delay, TrackListener start, TrackListener end,
                       CompleteListener complete, EventListener event);
    bool PlayMix3Spine(EAniId first, EAniId second, EAniId third, bool mix_second, bool mix_third,
                       float second_delay, float third_delay, std::function<void()> start,
                       std::function<void()> end, std::function<void()> complete);
    bool PlayMixBackSpine(EAniId first, EAniId second, bool mix, bool mix_back, float delay,
                          TrackListener start, TrackListener end, CompleteListener complete,
                          EventListener event);
    void RefreshSpineSlotAttachment(const std::string& slot, const std::string& attachment);
    // The picture of a formation's slot; id 0 does nothing.
    void RefreshSpineSkin(int formation_id, ETextureId texture_id);
    static void RefreshSpineSkin(engine::SkeletonNode* skeleton, int formation_id, ETextureId texture_id);
    void ReleaseSpineSkin(int formation_id);

    void StopAll() override;
    void CopyFrom(engine::Ref* other) override;
    engine::Rect GetObjArea() const override;
    engine::Rect GetObjAreaInWorld() const override;

    virtual void AnimationFrameEventListener(engine::Bone* bone, const std::string& event, int origin_frame,
                                             int current_frame) {}

protected:
    void BindFrameEvents();
    void UnbindFrameEvents();

private:
    template <class Start>
    bool Play(MovementCallback callback, Start start);
    template <class Start>
    bool ShowAndPlay(Start start);
    engine::Bone* FindBone(const std::string& name, engine::Caller caller = {}) const;
};
