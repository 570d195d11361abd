#pragma once
#include "Implementary/Screen/ViewLogic.h"

namespace engine {
class Widget;
}

// The store for coins and stamps. Its view is still to come.
class ShopView : public ViewLogic {
public:
    using ViewLogic::ViewLogic;

    engine::Widget* shop() const { return nullptr; }  // the board
    bool is_show_shop() const { return false; }
    void ExitShop() {}
};
