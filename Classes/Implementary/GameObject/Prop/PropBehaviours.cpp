// What every prop does at the events that its row lists.
#include "engine/graphics/Display.h"
#include "engine/ui/Widget.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/GameObject/Monster/GameMonster.h"
#include "Implementary/GameObject/Prop/GameProp.h"
#include "Implementary/GameObject/RowEvents.h"
#include "Implementary/GameObject/RowLookup.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"
#include "Shared/Tools/ShaderCollection.h"

namespace {

constexpr float kWindowSlide = 400, kWindowDelay = 0.5f, kRoomCheckDelay = 0.5f, kHopTime = 1;

}  // namespace

// The base class registers first, and its failure ends this call before anything is bound here.
// kEventComplete goes straight to the state info, while the rest go through BindRowEvents, whose
// handlers answer to what the row lists.
bool GameProp::register_fsm() {
    if (!GamePositiveObject::register_fsm()) return false;
    fsm()->state_info().AddEventInfo(kEventComplete, this, &GameProp::event_prop_complete_logic);
    BindRowEvents(this, {
                            {kEventMenuComplete, &GameProp::event_menu_complete_logic},
                            {kEventRoomComplete, &GameProp::event_room_complete_logic},
                            {kEventCondition, &GameProp::event_condition_prop},
                            {kEventLink, &GameProp::event_link_prop},
                            {kEventTouchBone, &GameProp::event_prop_ani_on_touch},
                            {kEventEnterWindow, &GameProp::event_prop_enter_window},
                            {kEventExitWindow, &GameProp::event_prop_exit_window},
                            {kEventInitialHide, &GameProp::event_prop_initial_hide},
                        });
    return true;
}

// A prop is blocked only by a part that its row names, that is found, awake and says it is in the
// way. A row without the event, or one whose part is missing, leaves the prop free.
bool GameProp::CheckBlocked() const {
    if (!ExistFsmEvent(kEventBlockedBy)) return false;
    const GameMonster* part = MonsterOfRow(Parm(kEventBlockedBy));
    return part && !part->is_sleeping() && part->IsInTheWay();
}

// More than a question: when the prop named by the row still has work to do, this one is locked
// for kHopTime and the other hops to show where to go first. Without a condition, or with its prop
// not found, the answer is true.
bool GameProp::IsConditionPropComplete() {
    GameProp* first = ExistFsmEvent(kEventCondition) ? PropOfRow(Parm(kEventCondition)) : nullptr;
    if (!first || first->IsClearMonsterComplete()) return true;
    // With no node there is nothing to hop, so the answer is still no, but this prop isn't locked.
    if (!first->node()) return false;
    Lock();
    Common::SharedActionCollection()->JeteNode2Angle(first->node(), false, 0, true, nullptr);
    // Timed on its own node: a touch on the other prop may stop the hop.
    Common::SharedActionCollection()->DelayTimeFunc(node(), kHopTime, this, &GameProp::UnLock);
    return false;
}

// Pairs with UnlockProp: both read the same parameter of kEventLocksProp, so they reach the same
// other prop. A row without the event changes nothing.
void GameProp::LockProp() {
    GameProp* other = ExistFsmEvent(kEventLocksProp) ? PropOfRow(Parm(kEventLocksProp)) : nullptr;
    if (!other) return;
    other->Lock();
    Common::SharedShaderCollection()->SetGreyShader(other->widget_node());
}

// Undoes LockProp: the lock is lifted and the sprite shader replaces the grey one, with a hop to
// draw the eye to the prop.
void GameProp::UnlockProp() {
    GameProp* other = ExistFsmEvent(kEventLocksProp) ? PropOfRow(Parm(kEventLocksProp)) : nullptr;
    if (!other) return;
    Common::SharedActionCollection()->JeteNode2Angle(other->widget_node(), false, 0, true, nullptr);
    other->UnLock();
    Common::SharedShaderCollection()->SetSpriteShader(other->widget_node());
}

// Bound for every row: what kinds add to it doesn't depend on the event.
void GameProp::event_prop_complete_logic(int event_id) {
    // Rows that don't list the event get here too and must leave before the room check is started.
    if (!ExistFsmEvent(event_id)) return;
    if (IsClearMonsterComplete()) {
        Common::SharedActionCollection()->DelayTimeFunc(
            node(), kRoomCheckDelay,
            engine::Call([] { RuntimeInfo::SharedRuntimeInfo()->CheckRoomCompleteLogic(); }));
        ShowFulfilSign();
        return;
    }
    // Only the flag is read here, not the two numbers. The menu frame is asked for when some part
    // waits for another prop, since this one can't finish the work alone.
    PropTargetCountInfo count;
    GetTargetCountInfo(count);
    if (count.waits_for_other_prop) RequiredView<ViewLogic>(kViewFrameMenu);
}

void GameProp::event_prop_ani_on_touch(int event_id) {
    if (const std::string bone = TextOf(Parm(event_id)); !bone.empty()) RegisterTouchListener(bone);
}

// Beyond the nearer side of the screen.
engine::Vec2 GameProp::OutsideWindow() const {
    // The test is strict: on a screen 1000 wide, a prop at x 300 is given -400, while one at
    // exactly 500 is given +400.
    const bool left = GetWorldPosAR().x < engine::Display::Get().design_resolution().width / 2;
    return Beside(left ? -kWindowSlide : kWindowSlide);
}

void GameProp::event_prop_enter_window(int) {
    // The prop may have been hidden by event_prop_initial_hide, so it is shown before the slide;
    // otherwise it would come in unseen.
    SetVisible(true);
    Common::SharedActionCollection()->NodeIn(node(), OutsideWindow(), initial_pos(), kWindowDelay, nullptr);
}

void GameProp::event_prop_exit_window(int) {
    Common::SharedActionCollection()->NodeOut(node(), OutsideWindow(), nullptr);
}

void GameProp::event_prop_initial_hide(int) {
    // Hides only on the way out of kReady; a prop that comes back from another state stays as it
    // is.
    if (fsm()->previous_state_id() == kReady) SetVisible(false);
}
