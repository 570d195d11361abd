/*
 * Turns the touch-taking panel on and off through its visibility, which is also the one record of
 * whether the lock is on.
 */
#include "Implementary/Screen/GameLock/GameLockView.h"

#include "engine/ui/Panel.h"
#include "Implementary/Data/Dynamic/UserInfo.h"

using namespace engine;

void GameLockView::InitView(Node* root) {
    if (!GAME_CHECK(root, "GameLockView: ui::Layout* null !")) return;
    panel_lock_ = GetChild<Panel>(root, "Panel_lock");
    if (!panel_lock_) return;
    if (UserInfo::SharedUserInfo()->is_debug()) {  // a veil that testers see
        panel_lock_->SetFillColor({255, 0, 0});
        panel_lock_->SetFillOpacity(60);
    } else {
        panel_lock_->SetFill(Panel::Fill::kNone);
    }
    // Starts unlocked, whatever visibility the layout gives the panel.
    hide_game_lock();
}

// Without a panel the answer is false, just as SetLocked then does nothing.
bool GameLockView::is_show_game_lock() const {
    return panel_lock_ && panel_lock_->visible();
}

void GameLockView::SetLocked(bool locked) {
    if (panel_lock_) panel_lock_->SetVisible(locked);
}
