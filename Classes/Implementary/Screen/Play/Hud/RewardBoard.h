#pragma once
#include <string>

#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Screen/Play/Hud/HudBoard.h"

class StaticRes;

// A board with a list of goals, each with its progress and a reward to collect.
class RewardBoard : public HudBoard {
public:
    void Enter();
    void Exit(Callback done = nullptr) override;
    void Refresh();

protected:
    struct Kind {
        const char *panel, *board, *list, *row_template;
        int rows;
        ETutorId tutor;  // that brings the board; from then on its opening is a moment for an ad
    };

    RewardBoard(PlayerInfoView& hud, const engine::Node* root, const Kind& kind, engine::Widget* button);

    void Reset(const std::string& title);
    virtual void RefreshRow(int index, engine::Node* row) = 0;
    static void ShowGoal(const engine::Node* row, const StaticRes* icon, const std::string& detail,
                         int percent, const std::string& progress);
    engine::Node* row(int index) const;

private:
    Kind kind_;
    engine::Widget* button_;  // owned by the layout, as the list is
    engine::ListView* list_;
};
