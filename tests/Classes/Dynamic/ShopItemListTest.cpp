/*
 * Checks what unlocking a shop item costs and what remains of it at the next launch, and which
 * locked item is offered first. The fixture turns one item into the kind that a case needs and
 * gives it a fixed price. The tests then compare the wallet, the lock and the record after Unlock.
 */
#include "Implementary/Data/Dynamic/ShopItemList.h"

#include "tests/support/SavedGame.h"

namespace {

constexpr EShopItemId kItem = 100;
constexpr EGameEconomyId kPrice = 100;

class ShopItemsTest : public testing::Test {
protected:
    void Sell(EShopItemUnlockType unlock, EShopItemLimitType limit) {
        // The list hands out its rows as const. The cast writes into the very row that Unlock
        // reads, and Relock then undoes what an earlier case has unlocked.
        auto* item = const_cast<StaticShopItem*>(items.shopitem_info(kItem)->static_shop_item());
        item->set_unlock_type(unlock);
        item->set_limit_type(limit);
        item->set_economy_id(kPrice);
        items.Relock(kItem);
    }
    void SetPrice() {
        auto* price = const_cast<StaticEconomy*>(wallet.GetEconomyInfo(kPrice)->static_economy());
        price->set_consume_coin(100);
        price->set_consume_gem(10);
    }

    // The game must be declared first, because both references below are taken from it.
    SavedGame game;
    ShopItemList& items = *game.user().GetShopItemList();
    EconomyList& wallet = *game.user().GetEconomyList();
};

}  // namespace

TEST_F(ShopItemsTest, UnlockPaysAsTheKindOfItemSays) {
    // The price is 100 coins and 10 gems. A permanent item takes only the currency of its unlock
    // type, while temporary and consumable ones take both. A video item can't be unlocked this
    // way, and a consumable is paid for but stays locked.
    const struct {
        const char* kind;
        EShopItemUnlockType unlock;
        EShopItemLimitType limit;
        WealthPackage paid;
        bool ok, unlocked, recorded;
    } cases[] = {
        {"for coins", kUnlockCoin, kLimitPermanent, {100, 0}, true, true, true},
        {"for stamps", kUnlockGem, kLimitPermanent, {0, 10}, true, true, true},
        {"by the gift", kUnlockGift, kLimitPermanent, {0, 0}, true, true, true},
        {"by a video", kUnlockVideo, kLimitPermanent, {0, 0}, false, false, false},
        {"for now", kUnlockCoin, kLimitTemporary, {100, 10}, true, true, false},
        {"to use up", kUnlockCoin, kLimitConsumable, {100, 10}, true, false, false},
    };
    SetPrice();
    for (const auto& row : cases) {
        SCOPED_TRACE(row.kind);
        Sell(row.unlock, row.limit);
        wallet.EconomyForceProduce({1000, 100});
        const WealthPackage before = wallet.user_economy();
        EXPECT_EQ(items.Unlock(kItem), row.ok);
        const WealthPackage after{before.coin - row.paid.coin, before.gem - row.paid.gem};
        EXPECT_EQ(wallet.user_economy(), after);
        EXPECT_EQ(items.IsLock(kItem), !row.unlocked);
        EXPECT_EQ(items.shopitem_info(kItem)->is_new(), row.unlocked);
        EXPECT_EQ(items.IsRecordExistId(kItem), row.recorded);
        if (!row.unlocked) continue;
        EXPECT_FALSE(items.Unlock(kItem));  // it is there already
        EXPECT_EQ(wallet.user_economy(), after);
        // Initialize goes back to the record, so a temporary item is locked again, and nothing
        // counts as new any longer.
        items.Initialize();  // the next launch
        EXPECT_EQ(items.IsLock(kItem), !row.recorded);
        EXPECT_FALSE(items.shopitem_info(kItem)->is_new());
    }
}

TEST_F(ShopItemsTest, APoorPlayerPaysNothingAndGetsNothing) {
    SetPrice();
    Sell(kUnlockCoin, kLimitPermanent);
    // Leaves 99 coins, one less than the price.
    ASSERT_TRUE(wallet.EconomyForceConsume({wallet.user_economy().coin - 99, 0}));
    EXPECT_FALSE(items.Unlock(kItem));
    EXPECT_EQ(wallet.user_economy().coin, 99);
    EXPECT_TRUE(items.IsLock(kItem));
}

TEST_F(ShopItemsTest, PicksALockedGarmentWithTheFewestStars) {
    const auto stars = [this](const ShopItemInfo* item) {
        const int cloth = item->static_shop_item()->obj_id();
        return game.user().GetClothList()->cloth(cloth - 1)->static_cloth()->star_type();
    };
    int last = 0;
    // Ends only because ForceUnlock removes the item from the choice. Equal stars may follow each
    // other, and the last items for coins have three.
    while (ShopItemInfo* item = items.GetLockTypeShopItem(kUnlockCoin)) {
        EXPECT_GE(stars(item), last);
        last = stars(item);
        items.ForceUnlock(item->static_shop_item()->id(), false);
    }
    EXPECT_EQ(last, 3);
}
