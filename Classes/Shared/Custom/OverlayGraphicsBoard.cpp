/*
 * Stacks picture boards as children and sends strokes and tool changes to the last one pushed. New
 * boards enter through Push, which adds them to the node and to boards_ together, and clearing
 * takes them out of both. The picture's name is kept beside the stack, so a caller can ask whether
 * it is already the current one.
 */
#include "Shared/Custom/OverlayGraphicsBoard.h"

#include "engine/action/Actions.h"
#include "engine/base/Check.h"

using namespace engine;

namespace {

constexpr Vec2 kCenter{0.5f, 0.5f};
constexpr float kFadeTime = 1.2f, kRemoveTime = 1.3f;

}  // namespace

OverlayGraphicsBoard* OverlayGraphicsBoard::Create(const std::string& picture, const std::string& brush,
                                                   Color4 color) {
    auto* overlay = MakeAutoreleased<OverlayGraphicsBoard>();
    return overlay->Init(picture, brush, color) ? overlay : nullptr;
}

bool OverlayGraphicsBoard::Init(const std::string& picture, const std::string& brush, Color4 color) {
    SetAnchor(kCenter);
    // The result is not tested: when the board can't be made the node stays empty, and strokes on
    // it do nothing.
    ChangeGraphicsBoard(picture, brush, color);
    return true;
}

GraphicsBoard* OverlayGraphicsBoard::ChangeGraphicsBoard(const std::string& picture, const std::string& brush,
                                                         Color4 color) {
    GraphicsBoard* board = GraphicsBoard::Create(picture, brush, kBoardStencil, color);
    if (!GAME_CHECK(board)) return nullptr;
    // Set only once the board exists, so a failed change leaves both the old top board and its
    // name in place.
    cur_native_ = picture;
    return Push(board);
}

GraphicsBoard* OverlayGraphicsBoard::ChangeGraphicsBoardNull() {
    return Push(GraphicsBoard::Create());
}

void OverlayGraphicsBoard::ClearGraphicsBoards() {
    for (GraphicsBoard* board : boards_)
        board->RemoveFromParent();
    boards_.clear();
    cur_native_.clear();
}

void OverlayGraphicsBoard::ClearGraphicsBoardsSlowly() {
    for (GraphicsBoard* board : boards_)
        board->ClearRenderTextureSlowly(kFadeTime);
    // The wait is 0.1 seconds longer than the fade, to let its last frames run before the boards
    // are removed.
    RunAction(Sequence({Delay(kRemoveTime), Call([this] { ClearGraphicsBoards(); })}));
}

void OverlayGraphicsBoard::BrushClick(Vec2 point) {
    // The board counts points from its corner. With the corner at (100, 50), a click at (130, 70)
    // reaches it as (30, 20).
    if (!boards_.empty()) boards_.back()->BrushClick(point - boards_.back()->CornerUnder(*this));
}

void OverlayGraphicsBoard::BrushMove(Vec2 from, Vec2 to) {
    if (boards_.empty()) return;
    const Vec2 corner = boards_.back()->CornerUnder(*this);
    boards_.back()->BrushMove(from - corner, to - corner);
}

void OverlayGraphicsBoard::SetBrush(Sprite* sprite, Color4 color) {
    if (!boards_.empty()) boards_.back()->SetBrush(sprite, color);
}

void OverlayGraphicsBoard::SetEraser(Sprite* sprite, bool clear) {
    if (!boards_.empty()) boards_.back()->SetEraser(sprite, clear);
}

void OverlayGraphicsBoard::CopyFrom(const OverlayGraphicsBoard* other) {
    // Copying from itself would clear the boards before they were read.
    if (!other || other == this) return;
    ClearGraphicsBoards();
    // Goes from the bottom up, so the copies lie in the same order. Each starts as an empty board
    // and takes its picture, mode and painting from the original.
    for (const GraphicsBoard* board : other->boards_)
        ChangeGraphicsBoardNull()->CopyFrom(board);
    // Comes last because clearing emptied the name and ChangeGraphicsBoardNull doesn't set it.
    cur_native_ = other->cur_native_;
}

GraphicsBoard* OverlayGraphicsBoard::Push(GraphicsBoard* board) {
    AddChild(board, 0);
    board->SetAnchor(kCenter);
    boards_.push_back(board);
    return board;
}
