/*
 * Plays armature animations and passes their movement and frame events on to callbacks. The
 * playing methods store a callback first, start the animation through the base class and then make
 * this object the armature's movement receiver. Events come back through the two listener methods,
 * which hand them to the handlers. One movement callback and one frame callback are held at a
 * time, so a new one replaces the last.
 */
#include "Implementary/GameObject/GameAniEventObject.h"

#include "engine/base/Bind.h"
#include "Implementary/Data/Static/AniTbl.h"

void GameAniEventObject::InitAniEventObj(engine::Armature* armature, const std::string& bone, bool remember) {
    InitAniObj(armature, remember);
    RegisterTouchListener(bone);
}

void GameAniEventObject::InitAniEventObj(engine::Armature* armature, const std::string& bone, EAniId id,
                                         bool remember) {
    InitAniObj(armature, id, remember);
    RegisterTouchListener(bone);
}

// Also when nothing plays: whatever the armature does next is heard here.
bool GameAniEventObject::HearMovements(bool plays) {
    // The receiver is a callback bound to this object, so the object must outlive its use by the
    // armature. The result of the playing is handed through unchanged.
    if (armature())
        armature()->SetMovementReceiver(
            engine::Bind(this, &GameAniEventObject::AnimationMovementEventCallback));
    return plays;
}

bool GameAniEventObject::PlayAni(EAniId id) {
    return HearMovements(GameAniObject::PlayAni(id));
}

bool GameAniEventObject::PlayAni(const std::string& movement) {
    return HearMovements(GameAniObject::PlayAni(movement));
}

bool GameAniEventObject::PlayAni(EAniId first, EAniId second) {
    return HearMovements(GameAniObject::PlayAni(first, second, nullptr));
}

bool GameAniEventObject::PlayMovementEventAni(EAniId id, MovementEventCallback callback) {
    const Ani* ani = AniTbl::SharedAniTbl()->ani(id);
    // Stored before the animation starts, so that its first event already finds the callback. An
    // unknown id or an empty callback leaves the previous pair in place.
    if (ani && callback) event_movement_info_ = {ani->ani_name(), std::move(callback)};
    return PlayAni(id);
}

bool GameAniEventObject::PlayFrameEventAni(EAniId id, FrameEventCallback callback) {
    // An empty callback doesn't clear the old one: events of this animation then still go there.
    if (callback) SetEventFrameInfo(std::move(callback));
    return PlayAni(id);
}

bool GameAniEventObject::ResumeFrameEventAni(EAniId id, FrameEventCallback callback) {
    if (callback) SetEventFrameInfo(std::move(callback));
    // Resumes by way of ResumeAni, so HearMovements isn't called from here as it is in PlayAni.
    return ResumeAni(id);
}

void GameAniEventObject::SetEventMovementInfo(const std::string& movement, MovementEventCallback callback) {
    event_movement_info_ = {movement, std::move(callback)};
}

// Both handlers call copies: the callback may play the next animation and so replace itself.
void GameAniEventObject::MovementEventHandle(MovementEvent type, const std::string& movement) {
    // Events of another movement are dropped: a callback stored for "walk" hears nothing while
    // "sit" plays.
    if (movement != event_movement_info_.movement_id()) return;
    if (const auto callback = event_movement_info_.callback) callback(type);
}

// Unlike movements, frame events aren't filtered by name; the callback gets each one and must tell
// them apart itself.
void GameAniEventObject::FrameEventHandle(const std::string& event) {
    if (const auto callback = event_frame_info_.callback) callback(event);
}

// The bone and the two numbers are dropped, so a callback can go by the event's name alone.
void GameAniEventObject::AnimationFrameEventListener(engine::Bone*, const std::string& event, int, int) {
    FrameEventHandle(event);
}

void GameAniEventObject::AnimationMovementEventCallback(engine::Armature*, MovementEvent type,
                                                        const std::string& movement) {
    MovementEventHandle(type, movement);
}
