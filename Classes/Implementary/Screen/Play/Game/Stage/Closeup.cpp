/*
 * Runs a close-up by lending one bone of a playing armature to a clipping node as its stencil.
 * Start builds that node, moves the dark panel into it and takes the bone; End gives the bone and
 * the panel back and drops the node. Open ties the two to the animation, with End before the
 * caller's callback.
 */
#include "Implementary/Screen/Play/Game/Stage/Closeup.h"

#include "engine/graphics/Display.h"
#include "engine/ui/Panel.h"
#include "Implementary/GameObject/NodeFacts.h"
#include "Implementary/Screen/Shared/PlayToEnd.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

using namespace engine;

namespace {

constexpr EAniId kAniCloseup = 223;
// The armature stands so far to the right of what its window shows, and a whole screen above it.
constexpr float kArmatureShift = 50;

void MoveUnder(Node* node, Node* parent) {
    // Removal gives up the old parent's hold on the node, so this one keeps it alive until it is
    // added again.
    const Retained<Node> keeps = node;
    node->RemoveFromParent();
    parent->AddChild(node);
}

}  // namespace

void Closeup::Init(Node* root) {
    root_ = root;
    armature_.InitAniEventObj(ViewLogic::GetChild<Armature>(root, "ani_complete3"), true);
    panel_clip_target_ = ViewLogic::GetChild<Panel>(root, "Panel_clip_target");
    SetShown(panel_clip_target_, false);
}

void Closeup::Open(std::function<void()> done) {
    const auto finish = [this, done] {
        End();
        if (done) done();
    };
    if (!PlayToEnd(armature_, kAniCloseup, finish)) return;
    Start();
    // Only the bone's shape is wanted, not the armature's own picture.
    armature_.SetOpacity(0);
}

void Closeup::Start() {
    if (!panel_clip_target_) return;
    panel_clip_target_->SetVisible(true);
    if (!clip_node_) MakeClipNode();
    Node* window = armature_.GetBone("dress_complete3");
    // With a stencil already set, a second Start would save the shifted place as the bone's own.
    if (!GAME_CHECK(window) || clip_node_->stencil()) return;

    stencil_pos_ = window->position();
    const Vec2 shift{kArmatureShift, Display::Get().design_resolution().height};
    // With a design height of 1000, a middle at (600, 1500) in the world becomes (550, 500) before
    // it is turned into the root's space.
    const Vec2 place = root_->ToLocal(window->ToWorld() + MiddleOf(*window) - shift);
    clip_node_->SetStencil(window);
    window->SetPosition(place);
}

void Closeup::End() {
    if (!clip_node_) return;
    if (Node* window = clip_node_->stencil()) window->SetPosition(stencil_pos_);
    clip_node_->SetStencil(nullptr);
    // The panel has to leave the clipping node before that is dropped, or it would go with it.
    MoveUnder(panel_clip_target_, root_);
    panel_clip_target_->SetVisible(false);
    clip_node_->RemoveFromParent();
    clip_node_ = nullptr;
}

void Closeup::MakeClipNode() {
    clip_node_ = ClippingNode::Create();
    clip_node_->SetContentSize(panel_clip_target_->content_size());
    clip_node_->SetAnchor({0.5f, 0.5f});
    clip_node_->SetPosition(MiddleOf(*panel_clip_target_));
    // Inverted, the node draws the panel everywhere except inside the window.
    clip_node_->SetInverted(true);
    MoveUnder(panel_clip_target_, clip_node_);
    panel_clip_target_->SetPosition(MiddleOf(*panel_clip_target_));
    root_->AddChild(clip_node_);
}
