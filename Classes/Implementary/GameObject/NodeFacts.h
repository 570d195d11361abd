#pragma once
#include "engine/anim/Bone.h"
#include "engine/scene/Sprite.h"

// In the node's own space.
inline engine::Vec2 MiddleOf(const engine::Node& node) {
    return {node.content_size().width / 2, node.content_size().height / 2};
}

// Null when there is no bone, or it shows no sprite.
inline engine::Sprite* ShownSprite(const engine::Bone* bone) {
    return bone ? engine::As<engine::Sprite>(bone->display()) : nullptr;
}
