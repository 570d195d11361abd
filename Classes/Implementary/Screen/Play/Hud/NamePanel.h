#pragma once
#include <string>

#include "Implementary/Screen/Shared/PopUp.h"

namespace engine {
class TextField;
}

class PlayerInfoView;

// Where the player types her name. It is free until the tutorials are over; then it costs stamps.
class NamePanel {
public:
    using Callback = PopUp::Callback;

    NamePanel(PlayerInfoView& hud, const engine::Node* root);

    void Reset();
    void Enter(Callback renamed, Callback cancelled);
    void Exit(Callback done);
    bool IsTypedNameValid() const;  // 3 to 6 characters, no space

    engine::Widget* panel() const { return pop_up_.panel(); }

private:
    void Confirm(const Callback& renamed);
    void Rename(const std::string& name, Callback renamed);

    PlayerInfoView& hud_;
    PopUp pop_up_;
    engine::TextField* field_;  // owned by the layout, as the button is
    engine::Widget* ok_;
};
