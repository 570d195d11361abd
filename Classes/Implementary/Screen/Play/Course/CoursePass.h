#pragma once
#include "Implementary/Screen/Play/GameView.h"

// The result of a course. Its view is still to come.
class CoursePass : public GameView {
public:
    using GameView::GameView;

    bool is_show_bg() const { return false; }
};
