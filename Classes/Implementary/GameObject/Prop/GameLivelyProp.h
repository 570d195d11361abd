#pragma once
#include "Implementary/GameObject/Prop/GameProp.h"

// When a hit of a dragged tool ends. The target tells its times: 4 the start of its reaction, 5 its turning
// point, 6 its end.
using EGamePropOnHitTimeType = int;
enum : EGamePropOnHitTimeType { kTargetStartFrame = 4, kTargetSignFrame, kTargetEndFrame };

class GameLivelyProp : public GameProp {
public:
    virtual void PropOnHitComplete(EGamePropOnHitTimeType time) {}
};
