#pragma once
#include "Implementary/Screen/Shared/PopUp.h"

class MakeoverInfo;
class ShopView;
class StaticShopItem;
struct ItemFacts;

// The card of a garment or a make-up. Its button opens the ways to get the item over it.
class ItemInfoPanel {
public:
    ItemInfoPanel(ShopView& view, engine::Node* root);

    void Enter();
    void Show(const StaticShopItem& item);  // an open panel is filled anew
    PopUp& pop_up() { return pop_up_; }
    engine::Node* number() const { return number_; }
    engine::Node* attributes() const { return attributes_; }

private:
    void Fill(const ItemFacts& facts);
    void FillMakeover(const MakeoverInfo* makeover);

    ShopView& view_;
    PopUp pop_up_;
    engine::ImageBox* icon_ = nullptr;  // owned by the layout, as all below
    engine::Text* detail_ = nullptr;
    engine::Widget* way_button_ = nullptr;
    engine::Node *number_ = nullptr, *attributes_ = nullptr;
};
