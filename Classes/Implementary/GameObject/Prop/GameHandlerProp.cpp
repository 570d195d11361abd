/*
 * Gives a prop the data of a handler row: a trigger range, a move range, animations and further
 * events. The row is looked up through prop_info at each call and may be absent. Most readers then
 * get an empty row from handler_row, while those that must tell the difference ask FindHandlerRow.
 * Both forms of InitProp also add a debug outline to the node.
 */
#include "Implementary/GameObject/Prop/GameHandlerProp.h"

#include "Implementary/Data/Dynamic/PropInfo.h"
#include "Implementary/GameObject/AreaOutline.h"
#include "Implementary/Screen/ViewManager.h"

namespace {

constexpr int32_t kOutlineTag = 4325435;
constexpr engine::Color4F kOutlineColor{0, 0, 1, 0.4f};

// On one axis. What is too large for the range keeps to its low end.
float WayInto(float low, float high, float range_low, float range_high) {
    // Returns the signed shift. For a range of 100 to 400, a span of 80 to 130 gives 20, one of
    // 380 to 430 gives -30, and one inside gives 0.
    if (low < range_low) return range_low - low;
    return high > range_high ? range_high - high : 0;
}

}  // namespace

void GameHandlerProp::InitProp(EGamePropType type, engine::Widget* widget, engine::Node* lock_node,
                               bool remember) {
    GameProp::InitProp(type, widget, lock_node, remember);
    HandlerPropDebug();
}

void GameHandlerProp::InitProp(EGamePropType type, engine::Armature* armature, engine::Node* lock_node,
                               bool remember) {
    GameProp::InitProp(type, armature, lock_node, remember);
    HandlerPropDebug();
}

const StaticHandlerProp* GameHandlerProp::FindHandlerRow() const {
    return prop_info() ? prop_info()->static_handler_prop() : nullptr;
}

const StaticHandlerProp& GameHandlerProp::handler_row() const {
    static const StaticHandlerProp none;
    const StaticHandlerProp* row = FindHandlerRow();
    return row ? *row : none;
}

EAniId GameHandlerProp::ani_id(EItemAniType type) const {
    const StaticHandlerProp* row = FindHandlerRow();
    return row ? row->ani_id(type) : 0;
}

void GameHandlerProp::ShowPropTips() {
    RequiredView<ViewLogic>(kViewFrameMenu);
}

void GameHandlerProp::HidePropTips() {
    RequiredView<ViewLogic>(kViewFrameMenu);
}

void GameHandlerProp::HandlerPropDebug() {
    // The tag keeps a repeated InitProp on the same node from adding a second outline.
    if (!node() || node()->ChildByTag(kOutlineTag)) return;
    if (engine::Node* outline = AddAreaOutline(*this, kOutlineColor)) outline->SetTag(kOutlineTag);
}

void GameHandlerProp::SetDebugShown(bool shown) {
    if (engine::Node* outline = node() ? node()->ChildByTag(kOutlineTag) : nullptr)
        outline->SetVisible(shown);
}

bool GameHandlerProp::ExistFsmEvent(int event_id) const {
    return GameProp::ExistFsmEvent(event_id) || handler_row().ExistEventId(event_id);
}

engine::Rect GameHandlerProp::GetObjAreaInWorld() const {
    const engine::Rect area = handler_row().trigger_range();
    // An empty trigger range means none was set, so the base's area serves. Otherwise the range is
    // an offset from the prop's place: (-10, 5) at (200, 100) starts at (190, 105).
    if (area == engine::Rect{}) return GameProp::GetObjAreaInWorld();
    const engine::Vec2 place = GetWorldPosAR();
    return {place.x + area.x, place.y + area.y, area.width, area.height};
}

bool GameHandlerProp::OnTouchMoment() {
    if (!GameProp::OnTouchMoment()) return false;
    set_is_lock(false);
    ShowDebug();
    return true;
}

void GameHandlerProp::OnReleaseEvent(MovementEvent type) {
    GameProp::OnReleaseEvent(type);
    if (type == MovementEvent::kComplete) HidePropTips();
}

void GameHandlerProp::KeepInMoveRange(const engine::Rect& area) {
    // Tests for the row itself, since the range of the empty one would be taken for a real limit.
    if (!FindHandlerRow()) return;
    const engine::Rect range = handler_row().move_range();
    const engine::Vec2 way{WayInto(area.x, area.max_x(), range.x, range.max_x()),
                           WayInto(area.y, area.max_y(), range.y, range.max_y())};
    if (way != engine::Vec2{}) GoPosForWorld(GetWorldPosAR() + way);
}
