#pragma once
#include "engine/base/Ref.h"

namespace engine {
class Node;
}

// Effects of drawing for widgets, armature bones and sprites.
class ShaderCollection : public engine::Ref {
public:
    static ShaderCollection* SharedShaderCollection();
    static void PurgeShaderCollection();

    // What is really drawn for the node: the picture of a widget, the display of a bone, else the node
    // itself.
    engine::Node* GetRealShaderNode(engine::Node* node) const;

    void SetGreyShader(engine::Node* node) const;
    void SetBloomShader(engine::Node* node) const;
    void SetSpriteShader(engine::Node* node) const;  // back to the plain look
};
