#pragma once
#include "Implementary/Screen/Play/GameView.h"

// The pause button of the courses and its panel. Its view is still to come.
class CoursePause : public GameView {
public:
    using GameView::GameView;

    bool CanHandlePauseBtn() const { return false; }
    void HandlePauseBtn() {}
};
