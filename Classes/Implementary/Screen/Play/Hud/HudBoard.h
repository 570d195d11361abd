#pragma once
#include "Implementary/Screen/Shared/PopUp.h"

class PlayerInfoView;

// A board of the heads-up display. It grows out of what opens it; its close button and a touch beside it
// close it.
class HudBoard {
public:
    using Callback = PopUp::Callback;

    virtual ~HudBoard() = default;

    virtual void BindTouches();
    virtual void Exit(Callback done = nullptr) { pop_up_.Exit(std::move(done)); }

    engine::Widget* panel() const { return pop_up_.panel(); }
    GameObject& board() { return pop_up_.dialog(); }

protected:
    HudBoard(PlayerInfoView& hud, const engine::Node* root, const char* panel, const char* board,
             engine::Node* origin);

    PlayerInfoView& hud_;  // owns the board
    PopUp pop_up_;

private:
    engine::Widget* close_;  // owned by the layout
};
