#pragma once
#include "engine/anim/Armature.h"
#include "Implementary/GameObject/GameControlObject.h"

// The bubble beside the player in the shop room. It suggests what to do next, rests, and chooses again.
class PlayerTips {
public:
    void set_node_tips(engine::Node* bubble) { node_tips_ = bubble; }

    void StartTips();
    void EndTips();
    void ResetTips();
    void SetVisible(bool visible);

    // Each fills the bubble; false when it has nothing to show.
    bool SetDressTips();
    bool SetCourseTips();
    bool SetDecorateTips();
    bool SetManagementTips();

private:
    bool Say(EStringId text);
    void Stay(float pause);

    engine::Weak<engine::Node> node_tips_;
    GameControlObject tips_ani_;  // the little school of the course hint
    engine::Weak<engine::Text> text_tips_;
    engine::Weak<engine::Armature> school_;
    EStringId dress_tips_id_ = 0;  // drawn once
};
