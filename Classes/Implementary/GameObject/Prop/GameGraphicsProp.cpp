/*
 * Lets a held brush or eraser draw on the boards named in its handler row. A touch begins,
 * continues and ends a stroke, and ForEachBoard brings each step to every valid board along with
 * its brush flag. Moves draw in the hit state, while in the control state they look for a target.
 * When the touch ends, drawing stops and the targets are reopened for the next stroke.
 */
#include "Implementary/GameObject/Prop/GameGraphicsProp.h"

#include "Implementary/Data/Static/StaticPropTbl.h"
#include "Implementary/GameObject/Monster/GameGraphicsMonster.h"
#include "Implementary/GameObject/RowLookup.h"
#include "Shared/Services/Utils.h"

namespace {

// Each names a board; the first two say whether with the brush, and the second with which picture.
enum BoardEvent { kDrawsOn = 310, kDrawsPictureOn = 317, kClears = 319 };

}  // namespace

GameGraphicsProp* GameGraphicsProp::Create() {
    return engine::MakeAutoreleased<GameGraphicsProp>();
}

// Element 1 of an event is the board's row and element 2 the brush flag, so 12 and 1 give board 12
// with the brush. Events shorter than three elements fail the check and are skipped, as are
// monsters that aren't boards.
void GameGraphicsProp::ForEachBoard(const std::function<void(GameGraphicsMonster&, bool)>& step) const {
    for (const int event_id : {kDrawsOn, kDrawsPictureOn})
        for (const std::vector<int>& event : handler_row().GetEvents(event_id)) {
            auto* board =
                GAME_CHECK(event.size() > 2) ? MonsterOfRow<GameGraphicsMonster>(event[1]) : nullptr;
            if (board && board->IsBoard()) step(*board, Utils::toBoolFromInt(event[2]));
        }
}

// Goes from the finger to the prop's lower left corner, then to the centre of the trigger range.
// With a finger at (300, 200), a 100 by 40 node anchored in its middle and a centre of (20, 10),
// the tip is (270, 190).
engine::Vec2 GameGraphicsProp::Tip(engine::Vec2 finger) const {
    if (!node()) return finger;
    const engine::Size size = node()->content_size();
    const engine::Vec2 anchor{size.width * node()->anchor().x, size.height * node()->anchor().y};
    return finger - anchor + handler_row().trigger_range().center();
}

void GameGraphicsProp::TouchDrawBegin(engine::Vec2 finger) {
    ForEachBoard([&](GameGraphicsMonster& board, bool brush) {
        board.SetBrushOrEraser(brush);
        board.set_is_draw(true);
        // Sets the last position anew, so that a stroke doesn't start from where the former one
        // ended.
        board.set_draw_touch_last_pos(Tip(finger));
    });
}

void GameGraphicsProp::TouchDrawMove(engine::Vec2 finger) {
    ForEachBoard([&](GameGraphicsMonster& board, bool) { board.DrawBoard(Tip(finger)); });
}

void GameGraphicsProp::TouchDrawEnd() {
    ForEachBoard([](GameGraphicsMonster& board, bool) { board.set_is_draw(false); });
}

void GameGraphicsProp::ChangeGraphicsBoard() {
    // Just the picture event has an element 3, hence the longer size asked for here.
    for (const std::vector<int>& event : handler_row().GetEvents(kDrawsPictureOn))
        if (auto* board =
                GAME_CHECK(event.size() > 3) ? MonsterOfRow<GameGraphicsMonster>(event[1]) : nullptr)
            board->ChangeGraphicsBoard(event[3], Utils::toBoolFromInt(event[2]));
}

void GameGraphicsProp::ClearOverlayGraphics() {
    // Without this event the prop isn't locked either.
    if (!handler_row().ExistEventId(kClears)) return;
    for (const int id : handler_row().GetEventsParm(kClears, 1))
        if (auto* board = MonsterOfRow<GameGraphicsMonster>(id)) board->ClearBoardSlowly();
    Lock();
}

// The finger moves the prop after each touch is answered, so this is where the range can hold it.
void GameGraphicsProp::GoPos(engine::Vec2 position) {
    GameHandlerProp::GoPos(position);
    if (is_fcous()) CheckMoveRange();
}

bool GameGraphicsProp::UserTouchBegin(int touch_id, engine::Vec2 location) {
    if (!GameHandlerProp::UserTouchBegin(touch_id, location)) return false;
    TouchDrawBegin(location);
    return true;
}

bool GameGraphicsProp::UserTouchMove(int touch_id, engine::Vec2 location) {
    if (!GameHandlerProp::UserTouchMove(touch_id, location)) return false;
    if (IsOnControl()) {
        HandleCheckTarget();
    } else if (IsOnHit()) {
        TouchDrawMove(location);
    }
    return true;
}

bool GameGraphicsProp::UserTouchEnd(int touch_id, engine::Vec2 location) {
    if (!GameHandlerProp::UserTouchEnd(touch_id, location)) return false;
    TouchDrawEnd();
    ReopenTargets();
    return true;
}

// A board never reports an end of its reaction, and would take no second stroke.
void GameGraphicsProp::ReopenTargets() {
    for (const int id : targets().monster_ids())
        GetTargetInfo(kObjectMonster, id)->set_is_collision(false);
}

bool GameGraphicsProp::OnTouchMoment() {
    if (!GameHandlerProp::OnTouchMoment()) return false;
    ChangeGraphicsBoard();
    return true;
}

// Replaces the base's handling without calling it; of all movement events, the start alone matters
// here.
void GameGraphicsProp::OnTouchEvent(MovementEvent type) {
    if (type == MovementEvent::kStart) ShowPropTips();
}

// The entry counts as cleared once the monster says its hits are done, not at each completed
// collision. The cast needs a target that is a monster.
void GameGraphicsProp::CollisionTargetComplete(GameNegativeObject* target) {
    GameHandlerProp::CollisionTargetComplete(target);
    PropTargetInfo* entry = GetTargetInfo(target);
    if (entry && static_cast<GameMonster*>(target)->IsHitDone()) entry->set_is_clear(true);
}
