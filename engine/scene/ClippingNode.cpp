/*
 * Draws a node's children through the shape of another node, using the renderer's stencil stack.
 * Visit pushes the stencil, draws the children and pops it again. A stencil without a parent has
 * nobody else to bring it on the stage, so this node passes entering, leaving and animation on to
 * it.
 */
#include "engine/scene/ClippingNode.h"

#include "engine/graphics/Renderer.h"

namespace engine {

ClippingNode* ClippingNode::Create(Node* stencil) {
    auto* node = MakeAutoreleased<ClippingNode>();
    node->SetStencil(stencil);
    return node;
}

ClippingNode::ClippingNode() {
    SetAnimated(true);
}

ClippingNode::~ClippingNode() {
    SetStencil(nullptr);
}

void ClippingNode::SetStencil(Node* stencil) {
    if (stencil == stencil_) return;
    if (stencil_ && !stencil_->parent() && stencil_->on_stage()) stencil_->OnExit();
    stencil_ = stencil;
    if (on_stage()) BringStencil();
}

void ClippingNode::BringStencil() {
    if (stencil_ && !stencil_->parent() && !stencil_->on_stage()) stencil_->OnEnter();
}

void ClippingNode::OnEnter() {
    Node::OnEnter();
    BringStencil();
}

void ClippingNode::OnExit() {
    if (stencil_ && !stencil_->parent() && stencil_->on_stage()) stencil_->OnExit();
    Node::OnExit();
}

void ClippingNode::Animate(float delta) {
    // Held for the whole call, since an action run by AnimateTree may replace stencil_.
    const Retained<Node> stencil = stencil_;
    BringStencil();  // it may have lost its parent meanwhile
    if (stencil && !stencil->parent()) stencil->AnimateTree(delta);
}

void ClippingNode::Visit(Renderer& renderer, const DrawState& parent) {
    if (!visible()) return;
    if (!stencil_ || !stencil_->visible()) {
        if (!stencil_ || inverted_) Node::Visit(renderer, parent);
        return;
    }
    // Only the transform is taken over; a tint from above stays out of the alpha that the
    // threshold is compared with.
    DrawState space;
    space.world = OwnState(parent).world;
    renderer.PushStencil([&] { stencil_->Visit(renderer, space); }, threshold_, inverted_);
    Node::Visit(renderer, parent);
    renderer.PopStencil();
}

}  // namespace engine
