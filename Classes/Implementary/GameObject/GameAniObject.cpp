/*
 * Plays movements on an armature or animations on a skeleton, whichever the object's node is. The
 * PlayAni() calls run through Play(), which sets the movement callback, and ShowAndPlay(), which
 * shows the object, binds the frame events and asks the shared AnimationTools to start; a failed
 * start undoes both bindings. Pausing and stopping unbind the frame events, and resuming binds
 * them again. Skeleton calls pass their listeners on to the shared SpineTools. Bones are looked up
 * in FindBone(), so that a missing armature or bone ends in null, an empty area or no change.
 */
#include "Implementary/GameObject/GameAniObject.h"

#include <algorithm>

#include "engine/base/Bind.h"
#include "engine/base/Check.h"
#include "engine/scene/Sprite.h"
#include "Implementary/Data/Static/AniTbl.h"
#include "Implementary/Data/Static/SpineFormationTbl.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/GameObject/NodeFacts.h"
#include "Implementary/Screen/AnimationTools.h"
#include "Implementary/Screen/SpineTools.h"
#include "Shared/Services/Common.h"

// InitObj() has to come first, because PlayAni() works on the node it sets. Whether the movement
// started isn't reported; ask IsPlayAni() for that.
void GameAniObject::InitAniObj(engine::Armature* armature, EAniId id, bool remember) {
    InitObj(armature, remember);
    PlayAni(id);
}

// The bound method is virtual, so a derived class hears the events by overriding it and needs no
// binding of its own.
void GameAniObject::BindFrameEvents() {
    if (armature())
        armature()->SetFrameHandler(engine::Bind(this, &GameAniObject::AnimationFrameEventListener));
}

void GameAniObject::UnbindFrameEvents() {
    if (armature()) armature()->SetFrameHandler(nullptr);
}

// Shows the object and starts a movement; one that fails leaves no frame events behind.
template <class Start>
bool GameAniObject::ShowAndPlay(Start start) {
    // Comes before the armature test, so an object without an armature is shown too, although the
    // call then answers false.
    ShowAni();
    if (!armature()) return false;
    // Bound before the start, so that an event raised while the movement is starting isn't lost.
    BindFrameEvents();
    const bool plays = start(Common::SharedAnimationTools());
    if (!plays) UnbindFrameEvents();
    return plays;
}

template <class Start>
bool GameAniObject::Play(MovementCallback callback, Start start) {
    // Set before the start for the same reason as the frame events. An empty callback also takes
    // off the one of an earlier movement: a plain PlayAni() after PlayAniOnce() no longer hides
    // the object.
    if (armature()) armature()->SetMovementFunction(std::move(callback));
    const bool plays = ShowAndPlay(start);
    // ShowAndPlay() also answers false when there is no armature, hence the second test.
    if (!plays && armature()) armature()->SetMovementFunction(nullptr);
    return plays;
}

bool GameAniObject::PlayAni(EAniId id, MovementCallback callback) {
    return Play(std::move(callback),
                [&](AnimationTools* tools) { return tools->PlayAnimation(armature(), id); });
}

bool GameAniObject::PlayAni(const std::string& movement, MovementCallback callback) {
    return Play(std::move(callback),
                [&](AnimationTools* tools) { return tools->PlayAnimation(armature(), movement); });
}

bool GameAniObject::PlayAni(EAniId first, EAniId second, MovementCallback callback) {
    return Play(std::move(callback), [&](AnimationTools* tools) {
        // The second is started before the first. If it can't start, && ends the call there and
        // the first isn't tried.
        return tools->PlayAnimation(armature(), second) && tools->PlayAnimation(armature(), first);
    });
}

bool GameAniObject::PlayAniOnce(EAniId id) {
    PlayAni(id);
    if (!armature()) return false;
    // Must follow PlayAni(), which sets an empty movement callback and would wipe this one out.
    // The handler holds a Weak pointer because the armature can outlive this object.
    armature()->SetMovementFunction(
        [self = engine::Weak<GameAniObject>(this)](engine::Armature*, engine::Armature::MovementEvent type,
                                                   const std::string&) {
            // The start event is left out, or the object would vanish as soon as the movement
            // begins. Any other event hides it.
            if (self && type != engine::Armature::MovementEvent::kStart) self->HideAni();
        });
    return true;
}

// The movement still runs forwards; only its starting frame is mirrored. Unlike the PlayAni()
// calls, this neither shows a hidden object nor changes the movement callback.
bool GameAniObject::PlayReverseAni(EAniId id, int step) {
    if (!armature()) return false;
    const Ani* ani = AniTbl::SharedAniTbl()->ani(id);
    // Looked up before anything is played, because the length is needed for the starting frame. An
    // id without a table row and a movement the armature doesn't have both end in the same
    // failure.
    const auto* movement = GAME_CHECK(ani) ? armature()->data().Find(ani->ani_name()) : nullptr;
    if (!movement) {
        UnbindFrameEvents();
        return false;
    }
    BindFrameEvents();
    // A step of 0 would divide by zero below, so anything under 1 counts as 1.
    step = std::max(step, 1);
    // Has to be read before PlayAnimation() changes the current frame. The integer division rounds
    // down to a full step: frame 13 with step 4 gives 12.
    const int passed = armature()->current_frame() / step * step;
    Common::SharedAnimationTools()->PlayAnimation(armature(), ani->ani_name());
    // With a length of 30 and 12 frames passed, play goes on from 30 - 1 - 12 = 17. With a length
    // of 10 the sum is -3, which becomes frame 0.
    armature()->GoToAndPlay(std::max(movement->length - 1 - passed, 0));  // it may be the shorter one
    return true;
}

// Goes straight to ShowAndPlay(), as PlayGoToAniLastFrame() does, so the movement callback set
// earlier stays in place.
bool GameAniObject::PlayAniPauseToStart(EAniId id) {
    return ShowAndPlay([&](AnimationTools* tools) { return tools->GoToPauseAnimation(armature(), id, 0); });
}

bool GameAniObject::PlayGoToAniLastFrame(EAniId id) {
    return ShowAndPlay(
        [&](AnimationTools* tools) { return tools->GoToLastFramePlayAnimation(armature(), id); });
}

// The id is only checked against the table and doesn't choose what is resumed. With nothing paused
// the answer is false and the frame events stay as they were.
bool GameAniObject::ResumeAni(EAniId id) {
    if (!armature()) return false;
    GAME_CHECK(AniTbl::SharedAniTbl()->ani(id));
    if (!IsPauseAni()) return false;
    // PauseAni() took the frame events off, so without this the resumed movement would run
    // unheard.
    BindFrameEvents();
    Common::SharedAnimationTools()->ResumeAnimation(armature());
    return true;
}

// Only the frame events are unbound. The movement callback stays, so the movement can still report
// to it after ResumeAni().
void GameAniObject::PauseAni() {
    if (!armature()) return;
    Common::SharedAnimationTools()->PauseAnimation(armature());
    UnbindFrameEvents();
}

void GameAniObject::StopAni() {
    if (!armature()) return;
    Common::SharedAnimationTools()->StopAnimation(armature());
    UnbindFrameEvents();
}

// Here and in the queries below, the armature is tested first, so the tools are never asked about
// a null one and the answer is then false.
bool GameAniObject::IsPlayAni() const {
    return armature() && Common::SharedAnimationTools()->IsAnimationPlay(armature());
}

bool GameAniObject::IsPlayAni(EAniId id) const {
    return armature() && Common::SharedAnimationTools()->IsAnimationPlay(armature(), id);
}

bool GameAniObject::IsPauseAni() const {
    return armature() && Common::SharedAnimationTools()->IsAnimationPause(armature());
}

bool GameAniObject::IsPauseAni(EAniId id) const {
    return armature() && Common::SharedAnimationTools()->IsCurrentAnimationPause(armature(), id);
}

bool GameAniObject::IsCurrentAni(EAniId id) const {
    return armature() && Common::SharedAnimationTools()->IsCurrentAnimation(armature(), id);
}

// A missing armature gives a quiet null, since the object may hold a skeleton. A missing bone goes
// through the caller's check first, then gives null as well, so users must test the result.
engine::Bone* GameAniObject::FindBone(const std::string& name, engine::Caller caller) const {
    if (!armature()) return nullptr;
    engine::Bone* bone = armature()->bone(name);
    caller.Check(bone);
    return bone;
}

engine::Sprite* GameAniObject::GetBone(const std::string& name) const {
    return ShownSprite(FindBone(name));
}

// The size is the sprite's content size without any scale, with the corner at 0, 0.
// GetBoneAreaInWorld() keeps that size and changes only the corner.
engine::Rect GameAniObject::GetBoneArea(const std::string& name) const {
    const engine::Sprite* sprite = GetBone(name);
    if (!sprite) return {};
    return {0, 0, sprite->content_size().width, sprite->content_size().height};
}

engine::Rect GameAniObject::GetBoneAreaInWorld(const std::string& name) const {
    const engine::Sprite* sprite = GetBone(name);
    if (!sprite) return {};
    const engine::Vec2 origin = sprite->ToWorld();
    return {origin.x, origin.y, sprite->content_size().width, sprite->content_size().height};
}

void GameAniObject::SetAniBoneVisible(const std::string& name, bool visible) {
    const engine::Bone* bone = FindBone(name);
    if (bone && bone->display()) bone->display()->SetVisible(visible);
}

void GameAniObject::RefreshAniRes(const std::string& name, int display_index) {
    if (engine::Bone* bone = FindBone(name)) bone->ShowDisplay(display_index);
}

void GameAniObject::ChangeAniRes(const std::string& name, ETextureId id) {
    // An id without a resource gives null, which the check in the other overload stops.
    ChangeAniRes(name, StaticResTbl::SharedStaticResTbl()->static_res(id));
}

void GameAniObject::ChangeAniRes(const std::string& name, const StaticRes* texture) {
    if (!armature() || !GAME_CHECK(texture)) return;
    engine::Bone* bone = FindBone(name);
    if (!bone) return;
    // Type 0 is loaded as a picture file, any other type as a frame.
    engine::Sprite* sprite =
        engine::Sprite::Create(texture->res_file(), texture->res_type() == 0 ? engine::PictureKind::kFile
                                                                             : engine::PictureKind::kFrame);
    // Leaves before the bone is touched, so a picture that can't be created keeps the old display.
    if (!sprite) return;
    // The new sprite takes display index 0, and that index is then selected, in case the bone was
    // showing another one.
    bone->SetDisplay(sprite, 0);
    bone->ShowDisplay(0);
    // Visible and fully opaque, so a bone emptied by RemoveAniRes() can be seen again.
    sprite->SetVisible(true);
    sprite->SetOpacity(255);
}

// The display stays on the bone and is only hidden and made transparent. SetAniBoneVisible() alone
// won't bring it back, because the opacity remains 0.
void GameAniObject::RemoveAniRes(const std::string& name) {
    const engine::Bone* bone = FindBone(name);
    if (!bone || !bone->display()) return;
    bone->display()->SetVisible(false);
    bone->display()->SetOpacity(0);
}

void GameAniObject::StopSpine() {
    Common::SharedSpineTools()->StopAnimation(spine_ani());
}

bool GameAniObject::PlaySpine(EAniId id, TrackListener start, TrackListener end, CompleteListener complete,
                              EventListener event, bool loop) {
    return Common::SharedSpineTools()->PlayAnimation(spine_ani(), id, std::move(start), std::move(end),
                                                     std::move(complete), std::move(event), loop);
}

bool GameAniObject::PlayMixSpine(EAniId first, EAniId second, bool mix, float delay, bool loop_second,
                                 TrackListener start, TrackListener end, CompleteListener complete,
                                 EventListener event) {
    // The braces fill the listeners by position, so the order start, end, complete, event must be
    // kept.
    return Common::SharedSpineTools()->PlayMixAnimation(
        spine_ani(), first, second, mix, delay, loop_second,
        {std::move(start), std::move(end), std::move(complete), std::move(event)});
}

bool GameAniObject::PlayMix3Spine(EAniId first, EAniId second, EAniId third, bool mix_second, bool mix_third,
                                  float second_delay, float third_delay, TrackListener start,
                                  TrackListener end, CompleteListener complete, EventListener event) {
    return Common::SharedSpineTools()->PlayMix3Animation(
        spine_ani(), first, second, third, mix_second, mix_third, second_delay, third_delay,
        {std::move(start), std::move(end), std::move(complete), std::move(event)});
}

bool GameAniObject::PlayMix3Spine(EAniId first, EAniId second, EAniId third, bool mix_second, bool mix_third,
                                  float second_delay, float third_delay, std::function<void()> start,
                                  std::function<void()> end, std::function<void()> complete) {
    // Lets a callback without arguments stand in for listeners that get a track, or a track and a
    // loop count. The wrapper itself is never empty, so it has to test the callback inside.
    const auto without_arguments = [](std::function<void()> call) {
        return [call = std::move(call)](auto...) {
            if (call) call();
        };
    };
    // The trailing nullptr for the event listener selects the longer overload; without it this
    // would call itself.
    return PlayMix3Spine(first, second, third, mix_second, mix_third, second_delay, third_delay,
                         TrackListener(without_arguments(start)), TrackListener(without_arguments(end)),
                         CompleteListener(without_arguments(complete)), nullptr);
}

bool GameAniObject::PlayMixBackSpine(EAniId first, EAniId second, bool mix, bool mix_back, float delay,
                                     TrackListener start, TrackListener end, CompleteListener complete,
                                     EventListener event) {
    return Common::SharedSpineTools()->PlayMixBackAnimation(
        spine_ani(), first, second, mix, mix_back, delay,
        {std::move(start), std::move(end), std::move(complete), std::move(event)});
}

void GameAniObject::RefreshSpineSlotAttachment(const std::string& slot, const std::string& attachment) {
    Common::SharedSpineTools()->UpdateSlotSkin(spine_ani(), slot, attachment);
}

void GameAniObject::RefreshSpineSkin(int formation_id, ETextureId texture_id) {
    RefreshSpineSkin(spine_ani(), formation_id, texture_id);
}

void GameAniObject::RefreshSpineSkin(engine::SkeletonNode* skeleton, int formation_id,
                                     ETextureId texture_id) {
    // An id of 0 leaves quietly, before the checks. Any other id must have a row in its table.
    if (formation_id == 0 || texture_id == 0) return;
    const auto* formation = SpineFormationTbl::SharedSpineFormationTbl()->static_formation(formation_id);
    const StaticRes* texture = StaticResTbl::SharedStaticResTbl()->static_res(texture_id);
    if (!GAME_CHECK(formation) || !GAME_CHECK(texture)) return;
    Common::SharedSpineTools()->ReplaceSlotAttachmentSkin(skeleton, formation->slot_name(),
                                                          formation->attachment_name(), texture->res_file());
}

// Needs no texture id: the formation's slot and attachment names already tell which replacement to
// release.
void GameAniObject::ReleaseSpineSkin(int formation_id) {
    if (formation_id == 0) return;
    const auto* formation = SpineFormationTbl::SharedSpineFormationTbl()->static_formation(formation_id);
    if (!GAME_CHECK(formation)) return;
    Common::SharedSpineTools()->ReleaseSlotAttachmentSkin(spine_ani(), formation->slot_name(),
                                                          formation->attachment_name());
}

void GameAniObject::StopAll() {
    GameObject::StopAll();
    if (armature()) Common::SharedAnimationTools()->StopAnimation(armature());
    if (spine_ani()) StopSpine();
}

void GameAniObject::CopyFrom(engine::Ref* other) {
    // An object of another kind is ignored as a whole, so not even the GameObject part is copied.
    if (dynamic_cast<GameAniObject*>(other)) GameObject::CopyFrom(other);
}

engine::Rect GameAniObject::GetObjArea() const {
    const engine::Armature* armature = this->armature();
    if (!armature) return GameObject::GetObjArea();
    // Content of 200 by 100 at a scale of 0.5 gives an area of 100 by 50. Only the armature's own
    // scale counts, not that of its parents.
    return {0, 0, armature->content_size().width * armature->scale_x(),
            armature->content_size().height * armature->scale_y()};
}

engine::Rect GameAniObject::GetObjAreaInWorld() const {
    if (!armature()) return GameObject::GetObjAreaInWorld();
    // A virtual call, so a derived class that changes the size changes it here too; only the
    // corner is replaced.
    engine::Rect area = GetObjArea();
    const engine::Vec2 origin = armature()->ToWorld();
    area.x = origin.x, area.y = origin.y;
    return area;
}
