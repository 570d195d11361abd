#pragma once
#include "Implementary/Screen/Play/GameView.h"

// The talk before a dressing. Its view is still to come.
class GameStory : public GameView {
public:
    using GameView::GameView;

    bool is_show_node_story() const { return false; }
};
