#pragma once
#include "engine/anim/Armature.h"
#include "Implementary/GameObject/GameObject.h"

// Soap bubbles that rise from a widget for as long as it runs.
class BubbleMachine : public GameObject {
public:
    void InitBubbleMachine(engine::Widget* widget, bool remember);
    void Start();
    void End();
    void ReStart();

    bool TouchBubble(engine::Vec2 world);  // pops the one there; true for a special one
    void BubbleEffect(engine::Armature* bubble, float delay);
    void AnimationMovementEventListener(engine::Armature* bubble, engine::Armature::MovementEvent type,
                                        const std::string& movement);

private:
    engine::Armature* Bubble(int index) const;

    int bubble_count_ = 5;
};
