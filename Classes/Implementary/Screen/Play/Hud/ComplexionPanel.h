#pragma once
#include <functional>

#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/GameObject/GameObject.h"

class PlayerInfoView;

// The choice of the player's skin tone, and the two portraits that show it.
class ComplexionPanel {
public:
    using Callback = std::function<void()>;

    ComplexionPanel(PlayerInfoView& hud, const engine::Node* root, engine::Widget* card_portrait);

    void Reset();
    void Enter(Callback chosen);
    void Exit(Callback done);
    void Select(EPlayerComplexionType tone);
    void Refresh();

    engine::Widget* panel() const { return panel_; }

private:
    void SetOpen(bool open);

    PlayerInfoView& hud_;
    engine::Widget* panel_;  // owned by the layout
    GameObject card_portrait_;
    Callback chosen_;  // of whoever opened the panel; empty while it is closed
};
