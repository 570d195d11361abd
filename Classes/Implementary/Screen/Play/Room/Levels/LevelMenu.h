#pragma once
#include "Implementary/Screen/Shared/PopUp.h"

class ClothInfo;
class GameLevelView;
class LevelInfo;

// What a level pays and how well it was played, with the button that starts it.
class LevelMenu {
public:
    LevelMenu(GameLevelView& map, engine::Node* root);

    void Reset();  // closed, with its fixed texts
    void Bind();
    void Fill(const LevelInfo& level);
    void RefreshFacts();  // of the level that it was filled with
    PopUp& pop_up() { return pop_up_; }
    engine::Widget* go() const { return go_; }

private:
    void ShowReward(engine::Widget* panel, const ClothInfo* cloth);

    GameLevelView& map_;
    const LevelInfo* level_ = nullptr;  // of the save state
    PopUp pop_up_;
    // Owned by the layout.
    engine::Node *body_, *score_board_;
    engine::ImageBox* score_;
    engine::Widget *recommend_, *reward_, *s_reward_, *go_;
};
