#pragma once
#include <functional>

#include "Implementary/GameObject/GameAniEventObject.h"

// Plays a movement of the armature and calls back when it is complete. A movement that is missing doesn't
// hold up what waits for it: the callback runs at once, and the answer is false.
inline bool PlayToEnd(GameAniEventObject& armature, EAniId movement, const std::function<void()>& done) {
    const bool plays = armature.PlayMovementEventAni(movement, [done](engine::Armature::MovementEvent event) {
        if (event == engine::Armature::MovementEvent::kComplete) done();
    });
    if (!plays) done();
    return plays;
}
