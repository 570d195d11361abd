#pragma once
#include <string>

#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"
#include "Implementary/Data/Static/StaticTypes.h"

namespace engine {
class Armature;
class Node;
class ParticleSystem;
class Sprite;
class Widget;
}  // namespace engine

class Ani;
class Particle;

// Armatures and particle effects by their rows of the animation and the particle table. An armature is shown
// by whatever asks for its animation, but for the plain questions and Stop.
class AnimationTools : public engine::Ref {
public:
    static AnimationTools* SharedAnimationTools();
    static void PurgeAnimationTools();

    // Hidden until it plays. Position (0, 0) is the parent's anchor point. Null when something is missing.
    engine::Armature* AddAnimation(EAniId id, engine::Node* parent, engine::Vec2 position = {});
    engine::Armature* AddAnimation(const std::string& file, const std::string& armature, engine::Node* parent,
                                   int tag, engine::Vec2 position);
    engine::Armature* AddAnimationAndPlay(EAniId id, engine::Node* parent, engine::Vec2 position = {});

    // False when the row or its movement is missing; what played before then goes on.
    bool PlayAnimation(engine::Armature* armature, const std::string& movement);
    bool PlayAnimation(engine::Armature* armature, EAniId id);
    bool GoToLastFramePlayAnimation(engine::Armature* armature, EAniId id);
    bool GoToPlayAnimation(engine::Armature* armature, EAniId id, int frame);
    bool GoToPauseAnimation(engine::Armature* armature, EAniId id, int frame);
    void PauseAnimation(engine::Armature* armature);
    void ResumeAnimation(engine::Armature* armature);
    void StopAnimation(engine::Armature* armature);

    int GetAnimationCurrentIndex(engine::Armature* armature);  // frame
    bool IsAnimationPlay(engine::Armature* armature) const;
    bool IsAnimationPlay(engine::Armature* armature, EAniId id) const;
    bool IsAnimationPause(engine::Armature* armature) const;
    bool IsCurrentAnimation(engine::Armature* armature, EAniId id) const;
    bool IsCurrentAnimationPause(engine::Armature* armature) const;
    bool IsCurrentAnimationPause(engine::Armature* armature, EAniId id) const;

    // The bone then has this one display.
    void ChangeBoneSkin(engine::Armature* armature, const std::string& bone, engine::Sprite* sprite);
    void ChangeBoneSkin(engine::Armature* armature, const std::string& bone, engine::Widget* image);

    engine::ParticleSystem* AddParticle(int id, engine::Node* parent, engine::Vec2 position, bool replace);
    const Particle* RemoveParticle(int id, engine::Node* parent);
};
