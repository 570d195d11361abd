#pragma once
#include <memory>

#include "Implementary/Screen/ViewLogic.h"

class GetWayPanel;
class ItemInfoPanel;
class RewardPopUp;
class ShopItemInfo;
class StoreBoard;

// The store for coins and stamps, and the panels that show an item or a reward over any screen.
class ShopView : public ViewLogic {
public:
    explicit ShopView(EViewId id);
    ~ShopView() override;

    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;

    // The board with the currency packs
    void EnterShop();
    void ExitShop();
    void RefreshShop();
    void LockShopBoard();
    void UnlockShopBoard();
    void LockPurchaseBtn();
    void UnlockPurchaseBtn();

    // What the player has got. One pop-up stands at a time and the others wait their turn; each done runs
    // once, when the player has closed its pop-up.
    void EnterUnlock(EShopItemId item, Callback done, bool pop_ad);
    void EnterCoinRewad(int amount, Callback done, bool pop_ad);
    void EnterStampRewad(int amount, Callback done, bool pop_ad);
    void RefreshReward(ETextureId icon, Callback done, bool pop_ad);  // the icon alone, over the last texts
    void ExitUnlock(Callback done);  // as a touch does; this done runs after the pop-up's own
    void EnterUnlockComplete(engine::Vec2 world, Callback done, bool sound);  // a burst of sparkles

    // A garment or a make-up: these fill their panel and open it. on_way runs after the way button.
    void RefreshGetWay(const ShopItemInfo* item, Callback on_way);
    void RefreshGetWay(EShopItemId item, Callback on_way);
    void RefreshItemInfo(const ShopItemInfo* item);
    void RefreshItemInfo(EShopItemId item);
    void EnterMenuGetWay();
    void ExitMenuGetWay(Callback done);
    void EnterMenuItemInfo();
    void ExitMenuItemInfo();

    engine::Widget* shop() const;  // the panel of the board
    void show_shop();
    void hide_shop();
    bool is_show_shop() const;
    void show_get();
    void hide_get();
    bool is_show_get() const;
    void show_img_get_sign();
    void hide_img_get_sign();
    void show_node_star();
    void hide_node_star();
    void show_text_num();
    void hide_text_num();
    void show_text_describe();
    void hide_text_describe();
    void show_effect_new();
    void hide_effect_new();
    void show_menu_get_way();
    void hide_menu_get_way();
    bool is_show_menu_get_way() const;
    void show_text_get_way_target_num();
    void hide_text_get_way_target_num();
    void show_menu_item_info();
    void hide_menu_item_info();
    bool is_show_menu_item_info() const;
    void hide_text_item_info_num();
    void show_node_item_info_attribute();
    void hide_node_item_info_attribute();

private:
    std::unique_ptr<StoreBoard> board_;
    std::unique_ptr<RewardPopUp> reward_;
    std::unique_ptr<GetWayPanel> ways_;
    std::unique_ptr<ItemInfoPanel> info_;
    engine::ParticleSystem* effect_new_ = nullptr;  // owned by the layout
};
