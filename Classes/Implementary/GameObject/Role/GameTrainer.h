#pragma once
#include "Implementary/GameObject/Role/GameRole.h"

// One of the two models between whom the player chooses in a course.
class GameTrainer : public GameRole {
public:
    static GameTrainer* Create() { return engine::MakeAutoreleased<GameTrainer>(); }

    // Undressed and hidden, until UpdateRoleCharacter and OnInitiation.
    void InitLeftTrainer(engine::Node* parent);
    void InitRightTrainer(engine::Node* parent);
    void InitTrainer(engine::SkeletonNode* skeleton) { InitRole(kRoleTypeTrainer, skeleton); }

    bool OnTouch(engine::Vec2 world) const { return SelectBoundingBox(world) == kRoleBoxCollision; }
    void OnInitiation();
    void OnSelect(bool left);                 // steps forward
    void OnUnselect(bool left);               // steps aside
    void OnCheck(bool first, Callback done);  // done when she is back in her place
    void OnResult(bool good, Callback done);  // done after her reaction

private:
    void Build(engine::Node* parent, bool mirrored);
    void Glide(engine::Vec2 way, engine::Vec2 growth, Callback done);
};
