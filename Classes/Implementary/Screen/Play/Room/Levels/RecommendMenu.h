#pragma once
#include "Implementary/Screen/Shared/PopUp.h"

class ClothInfo;
class GameLevelView;
class LevelInfo;

// The clothes that a level recommends, each owned or with a button that tells where to get it.
class RecommendMenu {
public:
    RecommendMenu(GameLevelView& map, engine::Node* root);

    void Reset();  // closed, with its fixed texts
    void Bind();
    void Fill(const LevelInfo& level);
    PopUp& pop_up() { return pop_up_; }

private:
    void AddCloth(int level_id, ClothInfo* cloth);

    GameLevelView& map_;
    PopUp pop_up_;
    // Owned by the layout.
    engine::Node* body_;
    engine::ListView* list_;
    engine::Widget* template_;
};
