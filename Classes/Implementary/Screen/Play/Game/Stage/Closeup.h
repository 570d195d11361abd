#pragma once
#include <functional>

#include "engine/base/Retained.h"
#include "engine/scene/ClippingNode.h"
#include "Implementary/GameObject/GameAniEventObject.h"

// Darkens the stage but for a window, which wanders over the character as a bone of an armature does.
class Closeup {
public:
    void Init(engine::Node* root);
    void Open(std::function<void()> done);
    void Start();
    void End();

    GameAniEventObject& armature() { return armature_; }

private:
    void MakeClipNode();

    GameAniEventObject armature_;
    // Owned by the layout.
    engine::Node* root_ = nullptr;
    engine::Panel* panel_clip_target_ = nullptr;
    engine::Retained<engine::ClippingNode> clip_node_;  // while a close-up runs
    engine::Vec2 stencil_pos_;                          // where the window stood in its armature
};
