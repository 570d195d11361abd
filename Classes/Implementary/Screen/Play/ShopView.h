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
    void EnterShop() {}
    void ExitShop() {}

    // Panels that show what the player has got; done runs when they are closed again.
    void EnterUnlock(EShopItemId item, Callback done, bool pop_ad) { Finish(done); }
    void EnterCoinRewad(int amount, Callback done, bool pop_ad) { Finish(done); }
    void EnterStampRewad(int amount, Callback done, bool pop_ad) { Finish(done); }
    void EnterUnlockComplete(engine::Vec2 world, Callback done, bool sound) { Finish(done); }

private:
    static void Finish(const Callback& done) {
        if (done) done();
    }
};
