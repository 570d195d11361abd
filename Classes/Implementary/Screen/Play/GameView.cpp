/*
 * Clears the run-time hub when a play view closes, and before Reset refreshes and reopens it.
 */
#include "Implementary/Screen/Play/GameView.h"

#include "Implementary/GameObject/RuntimeInfo.h"

void GameView::InitView(engine::Node* root) {
    GAME_CHECK(root);
}

void GameView::Close() {
    RuntimeInfo::SharedRuntimeInfo()->Reset();
}

void GameView::Reset() {
    RuntimeInfo::SharedRuntimeInfo()->Reset();
    RefreshData();
    Open();
}
