#pragma once
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/GameObject/GameObject.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

class ClothInfo;

// The clothes shop: three shelves to choose from, and on each the garments of a slot, tried on by the player.
// Only buying is saved.
class GameShopView : public ViewLogic {
public:
    using ViewLogic::ViewLogic;

    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;
    void Close() override;

    // The choice of the shelf, and the shelf.
    void EnterShopSelect();
    void ExitShopSelect();
    void RefreshShopSelect();
    void EnterCurShop();
    void ExitCurShop();
    void RefreshCurShop(EClothShoppingType shelf);
    void RefreshShopForCloth(int cloth_id);
    void RefreshPrices();  // of the open shelf, which goes back to the garment on the card
    void ShowShelf(EClothShoppingType shelf, EClothSubType slot, int index);
    void SelectCloth(EClothSubType slot, int index);  // of the open shelf; nothing when it has no such index
    const ClothInfo* SelectedCloth(EClothSubType slot) const;
    void ScrollClothForIndex(int index);

    // From the cells and model parts.
    void SelectSubMenu(EClothSubType slot) {}
    void DressUpCloth(ClothInfo* cloth);
    void MoveToCloth(const ClothInfo* cloth);

    static bool CanBuy(const ClothInfo* cloth);  // it isn't hers yet, and she has its price
    void BuyItem(const ClothInfo* cloth);

    void LockUI();
    void UnlockUI();

    void show_list_shop_select() { SetShown(list_shop_select_, true); }
    void hide_list_shop_select() { SetShown(list_shop_select_, false); }
    void show_node_role() { node_role_.SetVisible(true); }
    void hide_node_role() { node_role_.SetVisible(false); }
    void show_node_shop_menu() { SetShown(node_shop_menu_, true); }
    void hide_node_shop_menu() { SetShown(node_shop_menu_, false); }
    bool is_show_node_shop_menu() const { return IsShown(node_shop_menu_); }
    void show_node_shop() { SetShown(node_shop_, true); }
    void hide_node_shop() { SetShown(node_shop_, false); }

    engine::ScrollView* scroll_shop_submenu() const { return scroll_shop_submenu_; }  // cells tagged by index
    engine::Widget* template_shop_submenu() const { return template_shop_submenu_; }
    EClothShoppingType cur_shop_type() const { return cur_shop_type_; }
    engine::Widget* shop_1() const { return shelves_[0]; }
    engine::Widget* img_cur_shop_item_buy() const { return img_cur_shop_item_buy_; }

private:
    static constexpr int kShelves = 3;

    void RefreshTexts();
    bool ShowPlayer();
    void KeepAppointment();
    void OnBought(const ClothInfo* cloth);

    // Owned by the layout.
    engine::Node* list_shop_select_ = nullptr;
    engine::Widget* shelves_[kShelves] = {};
    GameObject node_role_;
    engine::Node *node_shop_menu_ = nullptr, *node_shop_ = nullptr;
    engine::ScrollView* scroll_shop_submenu_ = nullptr;
    engine::Widget* template_shop_submenu_ = nullptr;
    engine::Node* card_ = nullptr;
    engine::Widget* img_cur_shop_item_buy_ = nullptr;
    EClothShoppingType cur_shop_type_ = 0;
    int card_cloth_id_ = 0;
};
