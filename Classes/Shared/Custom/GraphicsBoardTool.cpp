/*
 * Keeps a stack of layer snapshots for one board: a push reads the layer into a new sprite, a pop
 * hands the newest one back to the board and drops it.
 */
#include "Shared/Custom/GraphicsBoardTool.h"

#include "engine/base/Check.h"

using namespace engine;

GraphicsBoardTool* GraphicsBoardTool::Create(GraphicsBoard* board) {
    auto* tool = MakeAutoreleased<GraphicsBoardTool>();
    return tool->Init(board) ? tool : nullptr;
}

bool GraphicsBoardTool::Init(GraphicsBoard* board) {
    if (!GAME_CHECK(board)) return false;
    render_sprites_.clear();
    board_ = board;
    return true;
}

void GraphicsBoardTool::PushRender() {
    const RenderTexture* layer = board_->render_texture();
    Sprite* snapshot = layer ? Snapshot(*layer) : nullptr;
    if (GAME_CHECK(snapshot)) render_sprites_.push_back(snapshot);
}

void GraphicsBoardTool::PopRender() {
    // With nothing pushed the painting stays as it is, so one pop too many changes nothing.
    if (render_sprites_.empty()) return;
    board_->ReplaceDisplay(render_sprites_.back());
    render_sprites_.pop_back();
}

void GraphicsBoardTool::ClearRenders(bool reset) {
    render_sprites_.clear();
    if (reset) board_->ClearRenderTexture();
}
