/*
 * Puts armatures and particle effects under a parent node by table id and drives their playback.
 * An id is turned into a row, and the row supplies the file, armature and movement names that the
 * name-based overloads work with. Functions that start, pause, resume or read the frame of an
 * armature go through Show, so they also make it visible. Nothing is remembered here between
 * calls: playback state sits in the armature, and a particle effect is found again by its name
 * under the parent.
 */
#include "Implementary/Screen/AnimationTools.h"

#include "engine/anim/Armature.h"
#include "engine/anim/ArmatureCache.h"
#include "engine/base/Check.h"
#include "engine/scene/ParticleSystem.h"
#include "engine/scene/Sprite.h"
#include "engine/ui/Widget.h"
#include "Implementary/Data/Static/AniTbl.h"
#include "Implementary/Data/Static/ParticleTbl.h"
#include "Implementary/Screen/Shared/PlaceAnimation.h"
#include "Shared/Services/Singleton.h"

using namespace engine;

namespace {

const Ani* Row(EAniId id) {
    return AniTbl::SharedAniTbl()->ani(id);
}

// Asking for an animation shows it.
bool Show(Armature* armature) {
    // Null gives false, so callers can test the result in the same condition that guards their use
    // of the armature.
    if (armature) armature->SetVisible(true);
    return armature != nullptr;
}

}  // namespace

AnimationTools* AnimationTools::SharedAnimationTools() {
    return Singleton<AnimationTools>::Shared();
}

void AnimationTools::PurgeAnimationTools() {
    Singleton<AnimationTools>::Purge();
}

// The id is used twice: it picks the row and becomes the tag of the placed armature.
Armature* AnimationTools::AddAnimation(EAniId id, Node* parent, Vec2 position) {
    const Ani* row = Row(id);
    if (!GAME_CHECK(row)) return nullptr;
    return AddAnimation(row->ani_file_path(), row->ani_file_name(), parent, id, position);
}

Armature* AnimationTools::AddAnimation(const std::string& file, const std::string& name, Node* parent,
                                       int tag, Vec2 position) {
    if (!GAME_CHECK(parent)) return nullptr;
    // Comes before Create, which is given only the armature's name and not the file that defines
    // it.
    ArmatureCache::Get().Add(file);
    Armature* armature = Armature::Create(name);
    return GAME_CHECK(armature) ? PlaceAnimation(armature, parent, tag, position) : nullptr;
}

Armature* AnimationTools::AddAnimationAndPlay(EAniId id, Node* parent, Vec2 position) {
    Armature* armature = AddAnimation(id, parent, position);
    // The result of playing is dropped. If the movement fails, the armature is still returned, and
    // Show has already made it visible.
    if (armature) PlayAnimation(armature, id);
    return armature;
}

bool AnimationTools::PlayAnimation(Armature* armature, const std::string& movement) {
    return GAME_CHECK(Show(armature)) && armature->Play(movement);
}

bool AnimationTools::PlayAnimation(Armature* armature, EAniId id) {
    const Ani* row = Row(id);
    // A missing row ends here before Show runs, so the armature's visibility stays as it was.
    return row && PlayAnimation(armature, row->ani_name());
}

bool AnimationTools::GoToLastFramePlayAnimation(Armature* armature, EAniId id) {
    if (!PlayAnimation(armature, id)) return false;
    // Needs the successful play above, because movement() must name the movement whose length is
    // read. Frames count from 0: a length of 30 goes to frame 29.
    armature->GoToAndPlay(armature->data().Find(armature->movement())->length - 1);
    return true;
}

bool AnimationTools::GoToPlayAnimation(Armature* armature, EAniId id, int frame) {
    if (!PlayAnimation(armature, id)) return false;
    armature->GoToAndPlay(frame);
    return true;
}

bool AnimationTools::GoToPauseAnimation(Armature* armature, EAniId id, int frame) {
    if (!PlayAnimation(armature, id)) return false;
    // The movement has to be started first, since the frame number belongs to the movement of this
    // id.
    armature->GoToAndPause(frame);
    return true;
}

void AnimationTools::PauseAnimation(Armature* armature) {
    if (GAME_CHECK(Show(armature))) armature->Pause();
}

void AnimationTools::ResumeAnimation(Armature* armature) {
    if (GAME_CHECK(Show(armature))) armature->Resume();
}

void AnimationTools::StopAnimation(Armature* armature) {
    if (GAME_CHECK(armature)) armature->Stop();
}

int AnimationTools::GetAnimationCurrentIndex(Armature* armature) {
    // 0 is also the answer for a null armature, so it can't be told from the first frame.
    return GAME_CHECK(Show(armature)) ? armature->current_frame() : 0;
}

bool AnimationTools::IsAnimationPlay(Armature* armature) const {
    return GAME_CHECK(armature) && armature->playing();
}

bool AnimationTools::IsAnimationPlay(Armature* armature, EAniId id) const {
    // IsCurrentAnimation is false for null, so the armature can be read after it.
    return IsCurrentAnimation(armature, id) && armature->playing();
}

bool AnimationTools::IsAnimationPause(Armature* armature) const {
    return GAME_CHECK(armature) && armature->paused();
}

bool AnimationTools::IsCurrentAnimation(Armature* armature, EAniId id) const {
    // Id 0 is answered before the checks, so asking about no animation doesn't count as a failed
    // check.
    if (id == 0 || !GAME_CHECK(armature)) return false;
    const Ani* row = Row(id);
    return GAME_CHECK(row) && armature->movement() == row->ani_name();
}

bool AnimationTools::IsCurrentAnimationPause(Armature* armature) const {
    return IsAnimationPause(armature);
}

bool AnimationTools::IsCurrentAnimationPause(Armature* armature, EAniId id) const {
    return IsCurrentAnimation(armature, id) && armature->paused();
}

void AnimationTools::ChangeBoneSkin(Armature* armature, const std::string& name, Sprite* sprite) {
    Bone* bone = GAME_CHECK(armature) ? armature->bone(name) : nullptr;
    if (!armature || !GAME_CHECK(bone) || !GAME_CHECK(sprite)) return;
    // The extra reference lasts through the loop. Without it, removing the bone's displays could
    // free the sprite before SetDisplay receives it.
    const Retained<Sprite> keep = sprite;  // it may be the present display
    while (bone->display_count() > 0)
        bone->RemoveDisplay(0);
    bone->SetDisplay(sprite, 0);
    bone->ShowDisplay(0);
}

void AnimationTools::ChangeBoneSkin(Armature* armature, const std::string& bone, Widget* image) {
    // The bone gets a new sprite made from the picture's frame, so the widget keeps its own
    // picture.
    Sprite* picture = image ? image->picture() : nullptr;
    if (GAME_CHECK(picture)) ChangeBoneSkin(armature, bone, Sprite::Create(picture->frame()));
}

ParticleSystem* AnimationTools::AddParticle(int id, Node* parent, Vec2 position, bool replace) {
    const Particle* row = ParticleTbl::SharedParticalTbl()->particle(id);
    if (!GAME_CHECK(row) || !GAME_CHECK(parent)) return nullptr;
    // Goes before the new effect is added, as both carry the row's name. Without replace, effects
    // of one name can pile up under the parent, and RemoveParticle takes away one per call.
    if (replace) RemoveParticle(id, parent);
    ParticleSystem* particles = ParticleSystem::Create(row->res_file());
    if (!GAME_CHECK(particles)) return nullptr;
    particles->SetName(row->name());
    parent->AddChild(particles);
    particles->SetPosition(position);
    return particles;
}

// Returns the row whether or not an effect was found, so the result doesn't tell if something was
// removed. Null means the id has no row.
const Particle* AnimationTools::RemoveParticle(int id, Node* parent) {
    const Particle* row = ParticleTbl::SharedParticalTbl()->particle(id);
    if (!GAME_CHECK(row) || !GAME_CHECK(parent)) return row;
    if (Node* particles = parent->ChildByName(row->name())) particles->RemoveFromParent();
    return row;
}
