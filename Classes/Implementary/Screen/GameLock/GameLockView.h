#pragma once
#include "Implementary/Screen/ViewLogic.h"

namespace engine {
class Panel;
}

// An unseen panel over the whole screen that takes every touch while the game goes on by itself.
class GameLockView : public ViewLogic {
public:
    using ViewLogic::ViewLogic;
    void InitView(engine::Node* root) override;

    void show_game_lock() { SetLocked(true); }
    void hide_game_lock() { SetLocked(false); }
    bool is_show_game_lock() const;

private:
    void SetLocked(bool locked);

    engine::Panel* panel_lock_ = nullptr;  // owned by the layout
};
