#pragma once
#include "Implementary/GameObject/Role/GameRole.h"

// The visitor who speaks in a level's story.
class GameTourist : public GameRole {
public:
    static GameTourist* Create() { return engine::MakeAutoreleased<GameTourist>(); }

    void InitTourist(engine::SkeletonNode* skeleton) {
        InitRole(kRoleTypeTourist, skeleton);
        Active();
    }
};
