#include "Implementary/GameObject/Economy/EconomyManager.h"

#include "Implementary/Data/Static/StaticShopTbl.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"
#include "tests/Classes/GameObject/LoadedGame.h"

namespace {

class EconomyManagerTest : public LoadedGame {
protected:
    ShopItemInfo* FirstLocked(EShopItemUnlockType type) const {
        for (const auto& [id, row] : StaticShopTbl::SharedStaticShopTbl()->static_shop_tbl()) {
            ShopItemInfo* item = user.GetShopItemList()->shopitem_info(id);
            if (row->unlock_type() == type && !item->is_unlock()) return item;
        }
        return nullptr;
    }
    bool Ask(const ShopItemInfo* item) {
        told.clear();
        return RuntimeInfo::SharedEconomyManager()->ConsumeEconomyForShop(
            item->static_shop_item()->id(), [this] { told += "done "; }, [this] { told += "cancel "; }, {});
    }
    void SetCoins(int coins) {
        EconomyList* wallet = user.GetEconomyList();
        wallet->EconomyForceConsume(wallet->user_economy());
        wallet->EconomyForceProduce({coins, 0});
    }

    std::string told;
};

TEST_F(EconomyManagerTest, AnItemIsUnlockedOnceItsPriceIsThere) {
    const ShopItemInfo* item = FirstLocked(kUnlockCoin);
    ASSERT_TRUE(item);
    const int price = item->GetEconomyInfo()->GetConsume(kWealthCoin);
    for (const int coins : {price - 1, price}) {
        const bool enough = coins == price;
        SetCoins(coins);
        EXPECT_FALSE(Ask(item));
        Run(1.5f);
        EXPECT_EQ(told, "");
        box()->HandleYesBtn();
        Run(2);
        EXPECT_EQ(told, enough ? "done " : "cancel ");
        EXPECT_EQ(item->is_unlock(), enough);
        EXPECT_EQ(user.GetEconomyList()->user_economy().coin, enough ? 0 : coins);
    }
    EXPECT_TRUE(Ask(item));
    EXPECT_EQ(told, "done ");
}

TEST_F(EconomyManagerTest, OnlyTheStoresOwnReportUnlocksAPack) {
    const ShopItemInfo* pack = user.GetShopItemList()->shopitem_info(1);
    const std::string product = pack->GetEconomyInfo()->static_economy()->GetPurchaseKey();
    const struct {
        EPurchaseResultCode result;
        std::string product;
        const char* told;
    } cases[] = {{kPurchaseSuccess, product, "done "},
                 {kPurchaseSuccess, "another", "cancel "},
                 {kPurchaseFailed, product, "cancel "},
                 {2, product, "cancel "}};
    for (const auto& row : cases) {
        EXPECT_FALSE(Ask(pack));
        Common::SharedPlatform()->PurchaseItemCallback(row.result, row.product);
        Run(1.5f);
        if (told.empty()) box()->HandleYesBtn();
        Run(2);
        EXPECT_EQ(told, row.told) << row.result << " " << row.product;
    }
}

TEST_F(EconomyManagerTest, GiftsAreNotForSale) {
    const ShopItemInfo* gift = FirstLocked(kUnlockGift);
    ASSERT_TRUE(gift);
    EXPECT_FALSE(Ask(gift));
    Run(1.5f);
    EXPECT_TRUE(box()->is_show_btn_ok());
    box()->HandleYesBtn();
    Run(2);
    EXPECT_EQ(told, "");
    EXPECT_FALSE(gift->is_unlock());
}

}  // namespace
