#pragma once
#include <functional>

#include "engine/base/Color.h"
#include "engine/ui/ListView.h"

class StaticPaintingColor;
class ViewLogic;

// The colours to choose from. The first item stands for a new light colour at every tap.
class ColorBar {
public:
    using ColorCallback = std::function<void(const StaticPaintingColor* color)>;

    void Init(ViewLogic* view, const engine::Node* root, ColorCallback picked);

    void Refresh();
    void Select(const StaticPaintingColor* color);  // null: at random
    engine::Color4 NextColor() const;

    engine::Node* bar() const { return bar_; }
    engine::Node* color_template() const { return color_template_; }
    engine::Node* random_template() const { return random_template_; }

private:
    engine::Widget* AddItem(engine::Widget* model, const StaticPaintingColor* color);
    void MarkChosen(bool chosen) const;

    ViewLogic* view_ = nullptr;  // owns this, and its layout the widgets
    engine::Node* bar_ = nullptr;
    engine::ListView* list_ = nullptr;
    engine::Widget* color_template_ = nullptr;
    engine::Widget* random_template_ = nullptr;
    ColorCallback picked_;
    const StaticPaintingColor* cur_color_ = nullptr;
};
