#pragma once
#include "Implementary/Screen/Play/GameView.h"

namespace engine {
class ListView;
class Widget;
}  // namespace engine

using EClothShoppingType = int;

// The clothes shop. Its view is still to come.
class GameShopView : public GameView {
public:
    using GameView::GameView;

    // What tutorials point at.
    engine::Widget* shop_1() const { return nullptr; }
    engine::Widget* img_cur_shop_item_buy() const { return nullptr; }
    engine::ListView* scroll_shop_submenu() const { return nullptr; }  // items are tagged with their index
    EClothShoppingType cur_shop_type() const { return 0; }
};
