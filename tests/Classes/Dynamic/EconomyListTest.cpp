/*
 * Checks how the wallet charges, credits and caps coins and stamps, and what purchases lead to.
 * The fixture rewrites one price row and the balance in place, so a test sets both before it pays.
 * Amounts taken come back negative, and balances are compared again after a restart where they
 * must have been stored.
 */
#include "Implementary/Data/Dynamic/EconomyList.h"

#include "tests/support/SavedGame.h"

// GoogleTest finds this through the argument's type when a comparison fails, so it has to stand in
// the type's own namespace and not in the unnamed one below.
void PrintTo(const WealthPackage& amounts, std::ostream* stream) {
    *stream << amounts.coin << " coins, " << amounts.gem << " stamps";
}

namespace {

constexpr EGameEconomyId kPrice = 100, kFirstPack = 1;

class WalletTest : public testing::Test {
protected:
    void SetWallet(const WealthPackage& amounts) {
        // Producing adds to what is there, so the old balance is first consumed in full. A failed
        // assertion here leaves this helper, not the test that called it.
        ASSERT_TRUE(wallet.EconomyForceConsume(wallet.user_economy()));
        wallet.EconomyForceProduce(amounts);
    }
    void SetPrice(int coins, int gems) {
        // Changes the row of the loaded table itself, so the price holds for whoever reads that
        // row until it is set or loaded again.
        auto* row = const_cast<StaticEconomy*>(wallet.GetEconomyInfo(kPrice)->static_economy());
        row->set_consume_coin(coins);
        row->set_consume_gem(gems);
    }
    void SetPriceCourse(int level) {
        game.user().GetCourseGradeList()->course_grade_info(1)->set_cur_course_level(level);
    }

    SavedGame game;
    EconomyList& wallet = *game.user().GetEconomyList();
};

}  // namespace

// A price of 100 coins and 10 stamps: a currency that can't cover its part is left alone.
TEST_F(WalletTest, ChargesTheCurrenciesThatCoverTheirPart) {
    const struct {
        WealthPackage wallet;
        bool ok;
        WealthPackage taken;
    } cases[] = {
        {{150, 20}, true, {-100, -10}}, {{100, 10}, true, {-100, -10}}, {{150, 5}, true, {-100, 0}},
        {{50, 20}, true, {0, -10}},     {{99, 9}, false, {0, 0}},
    };
    SetPrice(100, 10);
    for (const auto& row : cases) {
        SetWallet(row.wallet);
        WealthPackage taken;
        EXPECT_EQ(wallet.EconomyConsume(kPrice, taken), row.ok);
        EXPECT_EQ(taken, row.taken);
        // The taken amounts are negative, so adding them gives the rest: 150 coins and 5 stamps
        // become 50 and 5.
        const WealthPackage left{row.wallet.coin + taken.coin, row.wallet.gem + taken.gem};
        EXPECT_EQ(wallet.user_economy(), left);
        game.Restart();
        EXPECT_EQ(wallet.user_economy(), left);
        SetPrice(100, 10);
    }
}

TEST_F(WalletTest, TheSecondCourseLowersCoinPrices) {
    const struct {
        int price, course_level, lowered;
    } cases[] = {{100, 1, 100}, {100, 6, 85}, {97, 6, 82}, {999999, 3, 939999}};
    // Level 6 leaves 85 percent and the fraction is dropped: 97 * 0.85 = 82.45 gives 82. Rounding
    // the discount down instead, 97 - 14, would give 83. Level 3 leaves 94 percent: 939999.06
    // gives 939999. The stamp price stays at 10.
    for (const auto& row : cases) {
        SetPrice(row.price, 10);
        SetPriceCourse(row.course_level);
        EXPECT_EQ(wallet.GetEconomyInfo(kPrice)->GetConsume(kWealthCoin), row.lowered) << row.price;
        EXPECT_EQ(wallet.GetEconomyInfo(kPrice)->GetConsume(kWealthGem), 10);
    }
    SetPrice(100, 0);
    SetPriceCourse(6);
    SetWallet({84, 0});
    WealthPackage taken;
    EXPECT_FALSE(wallet.EconomyConsumeForCoin(kPrice, taken));
    SetWallet({85, 0});
    EXPECT_TRUE(wallet.EconomyConsumeForCoin(kPrice, taken));
    EXPECT_EQ(wallet.user_economy(), WealthPackage{});
}

TEST_F(WalletTest, PaymentsStopAtTheCaps) {
    SetWallet({999990, 9990});
    // The result is what was credited, not what the pack holds: 999999 - 999990 = 9 coins.
    EXPECT_EQ(wallet.EconomyProduce(kFirstPack), (WealthPackage{9, 0}));
    // Added to a balance above zero, these amounts don't fit into an int, so the cap must be
    // applied without forming the plain sum.
    wallet.EconomyForceProduce({2147483647, 2147483647});
    EXPECT_EQ(wallet.user_economy(), (WealthPackage{999999, 9999}));
    EXPECT_TRUE(wallet.IsUserCoinFull() && wallet.IsUserGemFull());
}

TEST_F(WalletTest, EnoughPurchasesRemoveTheAdsForGood) {
    for (int i = 0; i < 9; ++i)
        wallet.AddPurchaseSum(kFirstPack);
    wallet.AddPurchaseSum(7);  // no pack
    game.Restart();
    EXPECT_FALSE(game.user().is_remove_ads());
    wallet.AddPurchaseSum(kFirstPack);
    EXPECT_TRUE(game.user().is_remove_ads());
    // Clearing the flag doesn't bring the ads back: the restart has to set it again from what was
    // stored with the purchases.
    game.user().set_is_remove_ads(false);
    game.Restart();
    EXPECT_TRUE(game.user().is_remove_ads());
}

TEST_F(WalletTest, FindsTheSmallestPackThatCoversANeed) {
    const struct {
        int need;
        EShopItemId pack;
        int coins;
    } cases[] = {{0, 1, 5000}, {5000, 1, 5000}, {5001, 2, 30000}, {200001, 6, 0}};
    // A need equal to a pack's coins is covered by it, and one coin more moves on to the next. For
    // 200001 the result is 0 coins although pack is set to 6, so the coins have to be looked at
    // too.
    for (const auto& row : cases) {
        EShopItemId pack = 0;
        EXPECT_EQ(game.user().GetNeedPurchaseCoin(row.need, pack), row.coins);
        EXPECT_EQ(pack, row.pack) << row.need;
    }
}
