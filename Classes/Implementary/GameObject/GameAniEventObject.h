/*
 * Ties armature playback to two remembered callbacks, one kept with a movement id and one for
 * frame events. The setters replace what is remembered without starting anything, while
 * PlayMovementEventAni() and PlayFrameEventAni() take an id and a callback in one call. Frame
 * events come in through AnimationFrameEventListener(), the hook that GameAniObject binds to the
 * armature whenever it starts a movement.
 */
#pragma once
#include <functional>
#include <string>

#include "Implementary/GameObject/GameControlObject.h"

// Hears the events of one movement.
class AniEventMovementInfo {
public:
    using Callback = std::function<void(engine::Armature::MovementEvent type)>;

    AniEventMovementInfo() = default;
    // In the initializer the inner name is the parameter, which hides the member of the same name,
    // so the argument is moved into the member.
    AniEventMovementInfo(std::string movement_id, Callback callback)
        : callback(std::move(callback)), movement_id_(std::move(movement_id)) {}

    const std::string& movement_id() const { return movement_id_; }  // its name in the armature
    void set_movement_id(std::string name) { movement_id_ = std::move(name); }

    // Empty after default construction. Test it before calling, since an empty std::function
    // throws std::bad_function_call.
    Callback callback;

private:
    std::string movement_id_;
};

struct AniEventFrameInfo {
    std::function<void(const std::string& event)> callback;
};

// Hands the events of its armature on: those of one remembered movement, and every frame event. What is
// remembered stays until it is replaced.
class GameAniEventObject : public GameControlObject {
public:
    using MovementEvent = engine::Armature::MovementEvent;
    using MovementEventCallback = AniEventMovementInfo::Callback;
    using FrameEventCallback = std::function<void(const std::string& event)>;

    // With a bone, the default touch handling on it; with an id, playing.
    void InitAniEventObj(engine::Armature* armature, bool remember) { InitAniObj(armature, remember); }
    void InitAniEventObj(engine::Armature* armature, const std::string& bone, bool remember);
    void InitAniEventObj(engine::Armature* armature, const std::string& bone, EAniId id, bool remember);

    // Declaring PlayAni here hides the base class overloads, so a call on this type can't pass a
    // movement callback unless it names GameAniObject.
    bool PlayAni(EAniId id);
    bool PlayAni(const std::string& movement);
    bool PlayAni(EAniId first, EAniId second);
    // An empty callback leaves the one that was there.
    bool PlayMovementEventAni(EAniId id, MovementEventCallback callback);
    bool PlayFrameEventAni(EAniId id, FrameEventCallback callback);
    bool ResumeFrameEventAni(EAniId id, FrameEventCallback callback);

    void SetEventMovementInfo(const std::string& movement, MovementEventCallback callback);
    void SetEventMovementInfo(const AniEventMovementInfo& info) { event_movement_info_ = info; }
    // Replaces outright: an empty callback clears the remembered one, unlike in
    // PlayMovementEventAni().
    void SetEventFrameInfo(FrameEventCallback callback) { event_frame_info_.callback = std::move(callback); }
    void SetEventFrameInfo(const AniEventFrameInfo& info) { event_frame_info_ = info; }
    const AniEventMovementInfo& event_movement_info() const { return event_movement_info_; }
    void set_event_movement_info(const AniEventMovementInfo& info) { event_movement_info_ = info; }
    const AniEventFrameInfo& event_frame_info() const { return event_frame_info_; }
    void set_event_frame_info(const AniEventFrameInfo& info) { event_frame_info_ = info; }

    void MovementEventHandle(MovementEvent type, const std::string& movement);
    void FrameEventHandle(const std::string& event);

    // Reached only while frame events are bound, so a paused or stopped movement sends nothing
    // here.
    void AnimationFrameEventListener(engine::Bone* bone, const std::string& event, int origin_frame,
                                     int current_frame) override;
    virtual void AnimationMovementEventCallback(engine::Armature* armature, MovementEvent type,
                                                const std::string& movement);

private:
    bool HearMovements(bool plays);

    AniEventMovementInfo event_movement_info_;
    AniEventFrameInfo event_frame_info_;
};
