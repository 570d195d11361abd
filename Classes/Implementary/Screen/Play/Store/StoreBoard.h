#pragma once
#include <array>

#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Screen/Shared/PopUp.h"

class ShopView;

// The board with the wallet and the six currency packs. It grows out of the heads-up display's store button.
class StoreBoard {
public:
    StoreBoard(ShopView& view, engine::Node* root);
    void RefreshData();  // its texts; hidden

    void Enter();
    void Exit();
    void Refresh();  // the wallet and the packs
    void SetPacksEnabled(bool enabled);
    PopUp& pop_up() { return pop_up_; }

private:
    void RefreshPack(engine::Widget* pack);
    void Buy(EShopItemId pack, EGameEconomyId row);
    engine::Vec2 StoreButton() const;  // without it the middle of the screen

    ShopView& view_;
    PopUp pop_up_;
    engine::Node* wallet_ = nullptr;          // owned by the layout, as the packs are
    std::array<engine::Widget*, 6> packs_{};  // each one's tag is its shop item
};
