#pragma once
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Screen/Play/Hud/HudBoard.h"

// The four practice courses with the player's grades, and the way into each.
class TrainingPanel : public HudBoard {
public:
    TrainingPanel(PlayerInfoView& hud, const engine::Node* root);

    void Reset();
    void Enter();
    void Refresh();

private:
    engine::Node* RowOf(ECourseGradeType course);
    void RunTutorial();
};
