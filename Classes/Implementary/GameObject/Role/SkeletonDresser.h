#pragma once
#include "Implementary/Data/Static/StaticTypes.h"

namespace engine {
class SkeletonNode;
}

class StaticCloth;
class StaticMakeover;

// Puts the pictures of garments and make-up on a character's skeleton; it records nothing. Made where it is
// needed: SkeletonDresser(skeleton).Wear(cloth). Without a skeleton it does nothing.
class SkeletonDresser {
public:
    explicit SkeletonDresser(engine::SkeletonNode* skeleton) : skeleton_(skeleton) {}

    void Release(ESpineFormationSubType type) const;
    // Each first releases what is in the item's own slot.
    void Wear(const StaticCloth& cloth) const;
    void Wear(const StaticMakeover& makeover, int tone) const;  // tone: which block of its pictures, from 0

    // Eye shadow and nose have a picture for each skin tone.
    static bool FollowsTone(EMakeoverSubType slot) {
        return slot == kMakeoverEyeShadow || slot == kMakeoverNose;
    }

private:
    engine::SkeletonNode* skeleton_;
};
