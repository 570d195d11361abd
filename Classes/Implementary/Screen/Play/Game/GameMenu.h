#pragma once
#include "Implementary/GameObject/GameObject.h"
#include "Implementary/Screen/Play/GameView.h"

namespace engine {
class ListView;
class Widget;
}  // namespace engine

// The dressing menu of the play screen. Its view is still to come.
class GameMenu : public GameView {
public:
    using GameView::GameView;

    bool is_show_img_back() const { return false; }
    void HandleBackBtn() {}  // asks, then leaves
    void EnterMissionTips(Callback shown) {}

    // What tutorials point at.
    engine::Widget* img_tips() const { return nullptr; }
    engine::Widget* text_tips() const { return nullptr; }
    engine::Widget* img_theme_select() const { return nullptr; }
    engine::Widget* GetSubThemeBtn(EClothThemeType theme) const { return nullptr; }
    engine::ListView* scroll_submenu() const { return nullptr; }  // items are tagged with their index
    GameObject& img_ok() { return img_ok_; }

private:
    GameObject img_ok_;
};
