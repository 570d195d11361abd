#pragma once
#include "Implementary/Screen/Play/GameView.h"

namespace engine {
class PageView;
class Widget;
}  // namespace engine

// The map of chapters and levels. Its view is still to come.
class GameLevelView : public GameView {
public:
    using GameView::GameView;

    void GoLevel() {}

    // What tutorials point at.
    engine::PageView* page_levels() const { return nullptr; }
    int cur_chapter_level_index() const { return 0; }  // page of the current level
    engine::Widget* img_menu_level_go() const { return nullptr; }
};
