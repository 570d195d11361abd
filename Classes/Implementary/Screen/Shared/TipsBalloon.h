#pragma once
#include <functional>

#include "Implementary/Screen/Shared/ViewWidgets.h"

class ViewLogic;

// The order in words: the button "Image_tips" of a layout's root, and the balloon that it opens and closes.
class TipsBalloon {
public:
    void Init(const engine::Node* root);
    void Bind(ViewLogic& view);

    void Enter(std::function<void()> grown = {});
    void Exit();  // nothing while it is hidden or shrinks

    engine::Widget* button() const { return button_; }
    engine::Widget* balloon() const { return img_mission_tips_bg_; }
    engine::Text* text() const { return text_; }
    void SetVisible(bool visible);
    bool visible() const;

private:
    // Owned by the layout.
    engine::Widget *button_ = nullptr, *img_mission_tips_bg_ = nullptr;
    engine::Text* text_ = nullptr;
    bool is_shrinking_ = false;
};
