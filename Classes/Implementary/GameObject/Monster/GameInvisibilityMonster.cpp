/*
 * Shows a part's content through a window, or hides it there when inverted. On activation the
 * row's event takes the size from a prop and the shape from a parameter, and the content moves
 * from the part's node into a clipping node with that stencil. UpdatePos then moves the stencil,
 * while RemoveWindow puts the content back where it was. The part also takes hits from dragged
 * objects and jumps onto the prop that is its target.
 */
#include "Implementary/GameObject/Monster/GameInvisibilityMonster.h"

#include <cmath>
#include <numbers>

#include "engine/action/Actions.h"
#include "engine/scene/ClippingNode.h"
#include "engine/scene/DrawNode.h"
#include "engine/ui/ImageBox.h"
#include "Implementary/GameObject/Prop/GameProp.h"
#include "Implementary/GameObject/RowEvents.h"
#include "Implementary/GameObject/RowLookup.h"
#include "Shared/Services/Utils.h"

using engine::Vec2;

namespace {

constexpr int kEventWindow = 500;  // the prop that sizes it, its shape, whether it is inverted
enum WindowShape { kRectangle = 0, kOval = 1 };

constexpr int kOvalPoints = 200;
constexpr engine::Color4F kStencilColor{1, 1, 0, 1};
constexpr Vec2 kJumpPeak{0, 200}, kSeat{0, 40};  // above the prop
constexpr float kJumpTime = 0.2f;                // each way

// Children of one z stand in the order of their adding, so the others are added anew.
void MakeFirstAgain(const engine::Node& child) {
    engine::Node* parent = child.parent();
    if (!parent) return;
    // A copy, since AddChild changes the parent's list during the loop. For siblings A, B, C of
    // one z, with C as the child, A and B are added again and the order becomes C, A, B.
    const std::vector<engine::Retained<engine::Node>> siblings = parent->children();
    for (engine::Node* sibling : siblings)
        if (sibling != &child && sibling->z() == child.z()) parent->AddChild(sibling);
}

}  // namespace

GameInvisibilityMonster* GameInvisibilityMonster::Create() {
    return engine::MakeAutoreleased<GameInvisibilityMonster>();
}

void GameInvisibilityMonster::InitClippingNodeForRect(engine::Node* content, const engine::Rect& area,
                                                      bool inverted) {
    // The corners lie around the origin, so that the stencil is moved by its centre. An area of 80
    // by 40 gives corners from (-40, -20) to (40, 20).
    const float x = area.width / 2, y = area.height / 2;
    const Vec2 corners[] = {{-x, -y}, {x, -y}, {x, y}, {-x, y}};
    BuildWindow(content, corners, {area.x, area.y}, inverted);
}

void GameInvisibilityMonster::InitClippingNodeForOval(engine::Node* content, const engine::Rect& area,
                                                      int points, bool inverted) {
    std::vector<Vec2> rim;
    for (int i = 0; i < points; ++i) {
        // The angle goes round once in equal steps. With 200 points a step is 1.8 degrees, and
        // point 50 lies at 90 degrees, half the height above the centre.
        const float angle =
            2 * std::numbers::pi_v<float> * static_cast<float>(i) / static_cast<float>(points);
        rim.push_back({area.width / 2 * std::cos(angle), area.height / 2 * std::sin(angle)});
    }
    BuildWindow(content, rim, {area.x, area.y}, inverted);
}

void GameInvisibilityMonster::BuildWindow(engine::Node* content, std::span<const Vec2> shape, Vec2 place,
                                          bool inverted) {
    if (!node() || !content) return;
    // Undoes an earlier window first, so the content is back under its own parent before it is
    // moved again.
    RemoveWindow();
    engine::DrawNode* stencil = engine::DrawNode::Create();
    stencil->AddPolygon(shape, kStencilColor, 0, kStencilColor);
    stencil->SetPosition(place);

    const engine::Size size = content->content_size();
    engine::ClippingNode* window = engine::ClippingNode::Create(stencil);
    window->SetContentSize(size);
    window->SetAnchor({0.5f, 0.5f});
    // Together with the centred anchor this puts the window's corner on the node's origin: a size
    // of 300 by 200 is placed at (150, 100). Points in the node's space are therefore valid for
    // the stencil too, which UpdatePos needs.
    window->SetPosition({size.width / 2, size.height / 2});
    window->SetInverted(inverted);
    // Bound before the move, while the content still hangs on the parent to which SetInitialParent
    // later returns it.
    content_.InitObj(content, true);
    content_.SetParent(window);
    node()->AddChild(window);

    stencil_.InitObj(stencil, true);
    window_ = window;
}

void GameInvisibilityMonster::RemoveWindow() {
    stencil_.Clear();
    // The content must leave the window before the window is removed, or it would go with it.
    content_.SetInitialParent();
    if (window_) window_->RemoveFromParent();
    window_ = nullptr;
    // Coming back placed the content behind its siblings in the adding order, so it is made first
    // again.
    if (content_.node()) MakeFirstAgain(*content_.node());
    // Emptied last, as the steps above still need the node.
    content_.InitObj(nullptr, false);
}

// A widget's own picture is a child too, but not this one.
engine::Node* GameInvisibilityMonster::Content() const {
    // With a window in place, the content is no longer a direct child of the node; the search
    // below could return the window instead.
    if (content_.node() || !node()) return content_.node();
    for (engine::Node* child : node()->children())
        if (!widget_node() || child != widget_node()->picture()) return child;
    return nullptr;
}

void GameInvisibilityMonster::UpdatePos(Vec2 world) {
    if (!node()) return;
    SetStencilVisible(true);
    stencil_.GoPos(node()->ToLocal(world));
}

void GameInvisibilityMonster::RefreshImgRes(ETextureId id) {
    // The picture goes to the content, not to the part's own image.
    LoadPicture(engine::As<engine::ImageBox>(Content()), id);
}

void GameInvisibilityMonster::Active() {
    GameMonster::Active();
    HandleFsmEvent(kEventWindow);
}

void GameInvisibilityMonster::Clear() {
    RemoveWindow();
    GameMonster::Clear();
}

bool GameInvisibilityMonster::OnCollision(GamePositiveObject* dragged) {
    return GameMonster::OnCollision(dragged) && OnHit(dragged);
}

bool GameInvisibilityMonster::OnIdleMoment() {
    GameMonster::OnIdleMoment();
    return false;
}

bool GameInvisibilityMonster::OnActionMoment() {
    GameMonster::OnActionMoment();
    return false;
}

bool GameInvisibilityMonster::OnHitMoment() {
    if (!GameMonster::OnHitMoment()) return false;
    // Without a target or a parent the hit still counts; there is just no jump.
    if (!current_target() || !node() || !node()->parent()) return true;
    const Vec2 prop = current_target()->GetWorldPosAR();
    // First up to 200 above the prop, then down to 40 above it. If the parent's space equals the
    // world's, a part at (100, 100) and a prop at (300, 150) give a move by (200, 250) to (300,
    // 350), then one to (300, 190).
    RunAction(engine::Sequence({engine::MoveBy(kJumpTime, prop - GetWorldPos() + kJumpPeak),
                                engine::MoveTo(kJumpTime, node()->parent()->ToLocal(prop) + kSeat)}));
    return true;
}

void GameInvisibilityMonster::OnHitEvent(const std::string& event) {
    if (current_target()) FollowLastHit(FrameOf(kMonsterHitFrames, event));
}

bool GameInvisibilityMonster::register_fsm() {
    if (!GameMonster::register_fsm()) return false;
    BindRowEvents(this, {{kEventWindow, &GameInvisibilityMonster::event_monster_init_invisibility_stencil}});
    return true;
}

void GameInvisibilityMonster::event_monster_init_invisibility_stencil(int event_id) {
    // An existing stencil ends this early, so a part that becomes active again keeps its window
    // and the stencil's place.
    const GameProp* prop = stencil_.is_node_null() ? PropOfRow(Parm(event_id)) : nullptr;
    if (!prop) return;
    const engine::Rect area = prop->GetObjAreaInWorld();
    const bool inverted = Utils::toBoolFromInt(Parm(event_id, 3));
    // A shape other than these two builds no window.
    if (Parm(event_id, 2) == kRectangle) InitClippingNodeForRect(Content(), area, inverted);
    if (Parm(event_id, 2) == kOval) InitClippingNodeForOval(Content(), area, kOvalPoints, inverted);
}
