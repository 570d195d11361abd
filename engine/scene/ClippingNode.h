#pragma once
#include "engine/scene/Node.h"

namespace engine {

// Children show where the stencil's alpha is above the threshold; inverted, elsewhere. Without a stencil
// everything shows; a hidden one lets nothing through, inverted everything. Touches are not limited by it.
class ClippingNode : public Node {
public:
    static ClippingNode* Create(Node* stencil = nullptr);
    ClippingNode();
    ~ClippingNode() override;

    // Retained, but no child: it is drawn in this node's space with its own position, scale and rotation,
    // whatever parent it has elsewhere. One without parent is on the stage with this node, so that it can run
    // actions.
    void SetStencil(Node* stencil);
    Node* stencil() const { return stencil_; }
    void SetInverted(bool inverted) { inverted_ = inverted; }
    bool inverted() const { return inverted_; }
    void SetAlphaThreshold(float threshold) { threshold_ = threshold; }

    void OnEnter() override;
    void OnExit() override;
    void Animate(float delta) override;
    void Visit(Renderer& renderer, const DrawState& parent) override;

private:
    void BringStencil();

    Retained<Node> stencil_;
    bool inverted_ = false;
    float threshold_ = 0.5f;
};

}  // namespace engine
