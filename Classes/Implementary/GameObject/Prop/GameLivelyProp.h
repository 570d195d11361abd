#pragma once
#include "Implementary/GameObject/HitFrames.h"
#include "Implementary/GameObject/Prop/GameProp.h"

class GameLivelyProp : public GameProp {
public:
    static GameLivelyProp* Create() { return engine::MakeAutoreleased<GameLivelyProp>(); }
    void PropOnHitComplete(EGamePropOnHitTimeType time) {}
    bool is_used() const { return false; }
};
