/*
 * Checks each way in which money, clothes and gifts change hands: purchases, videos, ratings,
 * store packs, level and daily rewards, and favours. A test sets the wallet, asks the manager,
 * answers the box or plays the platform's part, closes the reward rows with Take, and reads with
 * Heard which callbacks ran since the last reading. The wallet changes at once while "done" mostly
 * waits until the rewards are taken, so the order of these steps matters. A refusal for lack of
 * money opens the shop.
 */
#include "Implementary/GameObject/Economy/EconomyManager.h"

#include <gtest/gtest.h>

#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/ShopView.h"
#include "Shared/Services/PlatformInterface.h"
#include "Shared/Services/Utils.h"
#include "tests/Classes/GameObject/TownWithWallet.h"

namespace {

using EconomyManagerTest = TownWithWallet;

// For kinds of item that the sample doesn't sell. Each test loads the tables anew.
void SetLimit(const ShopItemInfo* item, EShopItemLimitType limit) {
    // Writes into the shared table row, so every user of the item sees the new limit.
    const_cast<StaticShopItem*>(item->static_shop_item())->set_limit_type(limit);
}

TEST_F(EconomyManagerTest, AnItemIsChargedOnlyWhenItsPriceIsStillThereAtYes) {
    const ShopItemInfo* item = FirstLocked(kUnlockCoin);
    const int price = item->GetEconomyInfo()->GetConsume(kWealthCoin);
    // False means that a question is open and the callbacks will follow; true means that the
    // matter is settled.
    const auto ask = [&] { return economy.ConsumeEconomyForShop(IdOf(item), done, cancel, {100, 100}); };
    SetWallet(price, 0);
    EXPECT_FALSE(ask());
    Answer("Image_no");
    EXPECT_EQ(Heard(), "cancel ");

    ask();
    // The wallet shrinks while the box is open. The price is checked again at yes, so nothing is
    // charged and the shop opens instead.
    SetWallet(price - 1, 0);
    Answer("Image_yes");
    EXPECT_EQ(Heard(), "cancel ");
    EXPECT_TRUE(store()->is_show_shop());
    EXPECT_FALSE(item->is_unlock());
    EXPECT_EQ(coins(), price - 1);

    SetWallet(price, 0);
    // The garment counts as soon as it is paid, before the reward is taken.
    const AchievementInfo* clothes = user.GetAchievementList()->achievement_info(7);
    const int bought = clothes->cur_progress();
    ask();
    Answer("Image_yes");
    EXPECT_TRUE(item->is_unlock());
    EXPECT_EQ(coins(), 0);
    EXPECT_EQ(Counter("Text_coin"), "0");
    EXPECT_EQ(clothes->cur_progress(), bought + 1);
    // "done" waits for the reward row to be closed.
    EXPECT_EQ(Heard(), "");
    Take();
    EXPECT_EQ(Heard(), "done ");
    EXPECT_TRUE(node(kViewShop, "Particle_new")->visible());

    // The item is already hers, so there is no question and "done" comes at once.
    EXPECT_TRUE(ask());
    EXPECT_EQ(Heard(), "done ");
}

TEST_F(EconomyManagerTest, TheClothesShopSellsWithoutAQuestion) {
    const ShopItemInfo* item = FirstLocked(kUnlockGem);
    const int price = item->GetEconomyInfo()->GetConsume(kWealthGem);
    // The shortage goes first because the item has to be still locked for the second round. One
    // stamp above the price has to leave 1.
    for (const int owned : {price - 1, price + 1}) {
        const bool enough = owned > price;
        SetWallet(7, owned);
        // True in both rounds, as no question is open afterwards; the callback tells success from
        // refusal.
        EXPECT_TRUE(economy.ConsumeEconomyForStamp(IdOf(item), done, cancel, {}));
        EXPECT_EQ(item->is_unlock(), enough);
        EXPECT_EQ(stamps(), enough ? 1 : owned);
        EXPECT_EQ(coins(), 7);
        if (enough) Take();
        EXPECT_EQ(Counter("Text_stamp"), std::to_string(stamps()));
        EXPECT_EQ(Heard(), enough ? "done " : "cancel ");
    }
}

TEST_F(EconomyManagerTest, AGiftIsNotForSaleAndAGivenItemCostsNothing) {
    const ShopItemInfo* gift = FirstLocked(kUnlockGift);
    EXPECT_FALSE(economy.ConsumeEconomyForShop(IdOf(gift), done, cancel, {}));
    EXPECT_EQ(BoxText(), TextOf(17));
    Answer("Image_ok");
    // Neither callback runs: an item that can't be bought is not a cancelled purchase.
    EXPECT_EQ(Heard(), "");
    EXPECT_FALSE(gift->is_unlock());

    // Enough for any price, so a charge by mistake would show in the sum of 500500 at the end.
    SetWallet(500000, 500);
    for (const EShopItemUnlockType type : {kUnlockGift, kUnlockCoin, kUnlockGem}) {
        ShopItemInfo* item = FirstLocked(type);
        EXPECT_TRUE(economy.ProduceEconomyForShopItem(item, done));
        EXPECT_TRUE(user.GetShopItemList()->IsRecordExistId(IdOf(item))) << type;
    }
    EXPECT_EQ(coins() + stamps(), 500500);
}

// The count and the number of owned clothes have to rise together by one, whichever way the
// garment came.
TEST_F(EconomyManagerTest, EachGarmentThatBecomesHersForGoodCountsOnce) {
    SetWallet(500000, 500);
    // The regular gift has to be due, or its entry in the table would go another way.
    user.GiftComing();
    const AchievementInfo& clothes = *user.GetAchievementList()->achievement_info(kAchievementClothes);
    const struct {
        const char* name;
        std::function<void()> get;
    } ways[] = {
        {"asked about, then bought",
         [&] {
             economy.ConsumeEconomyForShop(IdOf(FirstLocked(kUnlockCoin)), done, cancel, {});
             Answer("Image_yes");
         }},
        {"for coins",
         [&] { economy.ConsumeEconomyForCoin(IdOf(FirstLocked(kUnlockCoin)), done, cancel, {}); }},
        {"for stamps",
         [&] { economy.ConsumeEconomyForStamp(IdOf(FirstLocked(kUnlockGem)), done, cancel, {}); }},
        {"the regular gift", [&] { economy.GetRegularGift(done); }},
        {"given twice",
         [&, item = FirstLocked(kUnlockGift)] {
             // The item was looked up once for both calls, so the second one gives a garment she
             // already has and must not count again.
             economy.ProduceEconomyForShopItem(item, done);
             Take();
             economy.ProduceEconomyForShopItem(item, done);
         }},
    };
    for (const auto& way : ways) {
        SCOPED_TRACE(way.name);
        const int counted = clothes.cur_progress(),
                  owned = user.GetShopItemList()->GetUnlockShopItemNum(kObjectCloth);
        way.get();
        Take();
        EXPECT_EQ(clothes.cur_progress(), counted + 1);
        EXPECT_EQ(user.GetShopItemList()->GetUnlockShopItemNum(kObjectCloth), owned + 1);
    }
}

// Crosses three endings with four wishes. The texts in heard stand in the order of End, so the
// ending is their index. A gift or a summon reports "done" even without a video, while a replay
// then stays silent.
TEST_F(EconomyManagerTest, EveryEndOfAVideoGivesTheScreenBack) {
    enum End { kWatched, kClosedEarly, kNoVideo };
    const ShopItemInfo* item = FirstLocked(kUnlockVideo);
    user.set_is_rate(true);
    const struct {
        const char* name;
        std::function<void()> ask;
        const char* heard[3];
    } wishes[] = {
        {"item",
         [&] { economy.ConsumeEconomyForShop(IdOf(item), done, cancel, {}); },
         {"done ", "cancel ", "cancel "}},
        {"gift", [&] { economy.GetRegularGift(done); }, {"done ", "done ", "done "}},
        {"summon", [&] { economy.SummonGuestsForFree(done); }, {"done ", "done ", "done "}},
        {"replay", [&] { economy.GameReplayForFree(done); }, {"done ", "", ""}},
    };
    // Uses up a gift that may be waiting, so that a later one can come from the watched video
    // alone.
    user.GetGift();
    const int free_summons = user.GetDayWorkList()->cur_summon_guest_free_num();
    // The watched video comes last: it unlocks the item, and the other two rounds need it locked.
    for (const End end : {kNoVideo, kClosedEarly, kWatched}) {
        SetActivity(end != kNoVideo);
        for (const auto& wish : wishes) {
            SCOPED_TRACE(wish.name + std::to_string(end));
            wish.ask();
            if (end != kNoVideo) {
                Answer("Image_unlock_video");
                EXPECT_TRUE(IsUiLocked());
                platform().ReturnToForeground();
                // Both players come back to the game, but one gets the completion call. The other
                // just lets three seconds pass, after which the video counts as closed early.
                end == kWatched ? platform().HandleVideoCompleteFunc() : platform().Tick(3);
                Wait(0.2f);
            }
            // A lock left behind after any ending would freeze the screen.
            EXPECT_FALSE(IsUiLocked());
            // The endings show different things, so whatever is up gets closed before the
            // callbacks are read.
            if (IsShown(kViewMsgBox, "Panel_bg")) Answer("Image_ok");
            if (store()->is_show_get()) Take();
            EXPECT_EQ(Heard(), wish.heard[end]);
        }
        EXPECT_EQ(item->is_unlock(), end == kWatched);
        EXPECT_EQ(user.IsGiftComing(), end == kWatched);
        // The comparison is 1 for a watched video and 0 otherwise, so a free summon is used up
        // just there.
        EXPECT_EQ(user.GetDayWorkList()->cur_summon_guest_free_num(), free_summons - (end == kWatched));
    }
}

TEST_F(EconomyManagerTest, AVideoUnlocksALastingItemForGood) {
    const ShopItemInfo* item = FirstLocked(kUnlockVideo);
    // A permanent item must also get a lasting record, besides being unlocked.
    SetLimit(item, kLimitPermanent);
    economy.ConsumeEconomyForShop(IdOf(item), done, cancel, {});
    Answer("Image_unlock_video");
    platform().HandleVideoCompleteFunc();
    Take();
    EXPECT_EQ(Heard(), "done ");
    EXPECT_TRUE(item->is_unlock() && user.GetShopItemList()->IsRecordExistId(IdOf(item)));
}

// Nobody has looked at the wallet on this way.
TEST_F(EconomyManagerTest, ARatingUnlocksOnlyWhatCanBePaid) {
    const ShopItemInfo* item = FirstLocked(kUnlockCoin);
    SetLimit(item, kLimitTemporary);
    // Such an item is refused only when both currencies fall short.
    const_cast<StaticEconomy*>(item->GetEconomyInfo()->static_economy())->set_consume_gem(1);
    // The poor round goes first, as it leaves the item locked for the second.
    for (const bool enough : {false, true}) {
        SetWallet(enough ? 500000 : 0, 0);
        // Closed here so that the check below sees a shop opened in this round.
        store()->hide_shop();
        user.set_is_rate(false);
        // Each call moves IsNeedRate along. The loop stops right after a yes and the next four
        // calls have to say no, so that the fifth, made during the purchase, offers the rating.
        while (!RuntimeInfo::SharedRuntimeInfo()->IsNeedRate()) {
        }
        for (int asked = 0; asked < 4; ++asked)
            ASSERT_FALSE(RuntimeInfo::SharedRuntimeInfo()->IsNeedRate());
        economy.ConsumeEconomyForShop(IdOf(item), done, cancel, {});
        Answer("Image_unlock_rate");
        EXPECT_TRUE(user.is_rate());
        // The rating itself is recorded in both rounds, but the price still has to be covered.
        EXPECT_EQ(item->is_unlock(), enough);
        EXPECT_EQ(store()->is_show_shop(), !enough);
        ASSERT_EQ(store()->is_show_get(), enough);
        if (enough) Take();
        EXPECT_EQ(Heard(), enough ? "done " : "cancel ");
    }
}

// A success for an unknown product is treated as a failure, like the codes for failure. Each has
// its own text and ends in "cancel" with no coins paid.
TEST_F(EconomyManagerTest, OnlyTheStoresSuccessPaysAPackAndOnlyOnce) {
    SetWallet(0, 0);
    const struct {
        EPurchaseResultCode result;
        std::string product;
        EStringId text;
    } failures[] = {
        {kPurchaseSuccess, "another", 24}, {kPurchaseFailed, Product(1), 22}, {2, Product(1), 23}};
    for (const auto& failure : failures) {
        economy.PurchaseForShopItem(1, done, cancel);
        platform().PurchaseItemCallback(failure.result, failure.product);
        EXPECT_EQ(BoxText(), TextOf(failure.text));
        Answer("Image_ok");
        EXPECT_EQ(Heard(), "cancel ");
        EXPECT_EQ(coins(), 0);
    }

    economy.PurchaseForShopItem(1, done, cancel);
    // A second request must not displace the first: both products are still paid when their
    // results come in.
    economy.PurchaseForShopItem(5, done, cancel);  // while the first is pending
    // Pack 5 is reported twice. The repeat brings no coins, stamps, row or callback, so two rows
    // and two "done" remain.
    for (const EShopItemId pack : {1, 5, 5})
        platform().PurchaseItemCallback(kPurchaseSuccess, Product(pack));
    EXPECT_EQ(coins(), 5000);
    EXPECT_EQ(stamps(), 120);
    EXPECT_TRUE(user.is_remove_ads());
    EXPECT_EQ(Take(), "+5,000");
    EXPECT_EQ(Take(), "x120");
    EXPECT_EQ(Heard(), "done done ");
}

// The caps are 999999 coins and 9999 stamps. With 999998 coins just 1 of the 1,000 fits, and the
// row says "+1". With coins full it shows the stamps instead, and with both full there is no row,
// yet "done" still runs.
TEST_F(EconomyManagerTest, ARowShowsOneCurrencyAndWhatTheCapLetIn) {
    const struct {
        int coins, stamps;
        const char* shown;
    } cases[] = {{0, 0, "+1,000"}, {999998, 0, "+1"}, {999999, 0, "x5"}, {999999, 9999, ""}};
    for (const auto& row : cases) {
        SetWallet(row.coins, row.stamps);
        economy.ProduceEconomy(11, done, false);  // 1,000 coins and 5 stamps
        // The stamps are credited in every case, even where the row shows coins alone.
        EXPECT_EQ(stamps(), std::min(row.stamps + 5, 9999));
        EXPECT_EQ(store()->is_show_get() ? Take() : "", row.shown);
        EXPECT_EQ(Heard(), "done ");
    }
}

TEST_F(EconomyManagerTest, ASecondClaimPaysNothing) {
    DayWorkList* day = user.GetDayWorkList();
    day->AddDayTurnover(10001);
    // In 32 bits 10001 + 2147483647 would wrap to -2147473648, below any goal, and the claim would
    // pay nothing.
    day->AddDayTurnover(2147483647);  // the sum must not wrap round
    // Lifts the progress to the first goal, without which there would be no reward to claim.
    user.GetAchievementList()->UpdateAchievementProgress(
        1, user.GetAchievementList()->achievement_info(1)->static_achievement()->progress(0));
    const std::function<void()> claims[] = {[&] { economy.GetDayWorkGift(0, done); },
                                            [&] { economy.ProduceEconomyForTurnoverReward(1, done); },
                                            [&] { economy.GetAchievementReward(1, done); }};
    for (const auto& claim : claims) {
        SetWallet(0, 0);
        claim();
        const int paid = coins() + stamps();
        EXPECT_GT(paid, 0);
        // The second claim comes while the first reward is still on show, so it must be marked as
        // claimed when it is paid and not when it is taken. After one Take no further row may
        // wait.
        claim();
        EXPECT_EQ(coins() + stamps(), paid);
        Take();
        EXPECT_FALSE(store()->is_show_get());
    }
}

TEST_F(EconomyManagerTest, ALevelPaysItsCoinsAndOneGarmentThatIsClaimedAsItIsGiven) {
    LevelInfo* level = nullptr;
    // Searches for the first level with both an ordinary and an S reward. The null test comes
    // first because no level is set in the first round; the ASSERT ends the search at the end of
    // the list.
    for (ELevelType type = 0; !level || !level->GetLevelReward() || !level->GetLevelSReward(); ++type)
        ASSERT_TRUE(level = user.GetLevelList()->level(type));
    level->set_cur_score_type(kScoreS);
    // Both rewards are open, but one call gives just one garment, and the ordinary one goes first.
    level->set_can_get_reward(true);
    level->set_can_get_s_reward(true);
    SetWallet(0, 0);
    // The 3 multiplies the coins. They are shown in the first row and the garment in the second,
    // so "done" needs two Takes.
    economy.ProduceEconomyForCurLevel(level->static_level()->id(), 3, done);
    EXPECT_EQ(coins(), 3 * level->GetLevelCoin());
    Take();
    EXPECT_EQ(Counter("Text_coin"), Utils::toStringFromIntForDigits(coins(), 3));
    EXPECT_TRUE(level->GetRewardShopItem()->is_unlock() && level->is_get_reward());
    EXPECT_EQ(Heard(), "");
    Take();
    EXPECT_EQ(Heard(), "done ");
    EXPECT_FALSE(level->GetSRewardShopItem()->is_unlock());

    // The S garment is already hers, so the second call has a coin row alone. It still has to mark
    // the reward as claimed, or it would stay open for good.
    user.GetShopItemList()->ForceUnlock(IdOf(level->GetSRewardShopItem()), true);
    economy.ProduceEconomyForCurLevel(level->static_level()->id(), 1, done);
    Take();
    EXPECT_TRUE(level->is_get_s_reward());
    EXPECT_EQ(Heard(), "done ");
}

TEST_F(EconomyManagerTest, AChaptersRewardShowsTheStampsThatTheCapLetIn) {
    const auto row = [&](int id) {
        return user.GetEconomyList()->GetEconomyInfo(id)->GetProduce(kWealthGem);
    };
    // Rewards 0, 1 and 2 pay by economy rows 8, 9 and 10. With the stamps full nothing fits, and
    // the row shows "x0" rather than staying away.
    const struct {
        int reward, stamps, paid;
    } cases[] = {{0, 0, row(8)}, {1, 0, row(9)}, {2, 0, row(10)}, {2, 9999, 0}};
    for (const auto& [reward, owned, paid] : cases) {
        SetWallet(0, owned);
        economy.ProduceEconomyForChapterSReward(reward, done);
        EXPECT_EQ(stamps(), owned + paid) << reward;
        EXPECT_EQ(Take(), "x" + std::to_string(paid));
        EXPECT_EQ(Heard(), "done ");
    }
}

TEST_F(EconomyManagerTest, TheOnlineRewardWaitsWhileThePurseIsFullAndPaysOnce) {
    // An hour of play makes the reward due.
    user.Tick(3600);
    SetWallet(999999, 0);
    economy.GetOnlineReward(done);
    EXPECT_EQ(BoxText(), TextOf(11));
    Answer("Image_ok");
    // With a full purse the reward would be lost, so it is kept and can be fetched once there is
    // room.
    EXPECT_TRUE(user.IsOnlineRewardComing());

    SetWallet(0, 0);
    economy.GetOnlineReward(done);
    // The second call finds nothing due: no more coins, no second "done".
    economy.GetOnlineReward(done);
    EXPECT_EQ(coins(), user.GetEconomyList()->GetEconomyInfo(7)->GetProduce(kWealthCoin));
    Take();
    EXPECT_EQ(Heard(), "done ");
}

TEST_F(EconomyManagerTest, ACustomersPayCountsForTurnoverAndEarningsBeforeItIsShown) {
    ManagementCollection* queue = RuntimeInfo::SharedRoleCollection()->management_collection();
    queue->SummonGuests(nullptr);
    queue->GuestServe(queue->guest(0));
    // The order's objective is what the customer pays.
    queue->current_guest()->current_mission()->set_cur_mission_objective(1234);
    SetWallet(0, 0);
    economy.ProduceEconomyForCurGuest(done);
    EXPECT_EQ(coins(), 1234);
    // Coins, turnover and achievement are all booked before the row is taken, so closing the game
    // at the row loses nothing.
    EXPECT_EQ(user.GetDayWorkList()->day_turnover(), 1234);
    EXPECT_EQ(user.GetAchievementList()->achievement_info(1)->cur_progress(), 1234);
    EXPECT_EQ(Take(), "+1,234");
    EXPECT_EQ(Heard(), "done ");
}

TEST_F(EconomyManagerTest, ALevelWhoseDropHasNoGarmentGoesOn) {
    LevelInfo* level = user.GetLevelList()->level(0);
    // Without an S garment one Take for the coins has to be enough. A wait for a second row would
    // never end.
    ASSERT_FALSE(level->GetLevelSReward());
    level->set_cur_score_type(kScoreS);
    level->set_can_get_s_reward(true);
    economy.ProduceEconomyForCurLevel(1, 1, done);
    Take();
    EXPECT_EQ(Heard(), "done ");
}

TEST_F(EconomyManagerTest, TheRegularGiftIsAGarmentWhileOneIsLeft) {
    ShopItemList* items = user.GetShopItemList();
    const int owned = items->GetUnlockShopItemNum(kObjectCloth);
    user.GiftComing();
    economy.GetRegularGift(done);
    EXPECT_EQ(items->GetUnlockShopItemNum(kObjectCloth), owned + 1);
    Take();
    EXPECT_EQ(Heard(), "done ");

    // Uses up the remaining gift garments, so that the next gift has to fall back on coins.
    while (const ShopItemInfo* left = items->GetLockTypeShopItem(kUnlockGift))
        items->ForceUnlock(IdOf(left), false);
    user.GiftComing();
    economy.GetRegularGift(done);
    EXPECT_EQ(Take(), "+1,000");
    EXPECT_EQ(Heard(), "done ");
}

TEST_F(EconomyManagerTest, OffersAndSharingShowWhatTheyPay) {
    SetWallet(5, 0);
    economy.CheckOfferReward(done);
    // An offer that paid nothing still answers, without a row.
    platform().HandleOfferComplete(0);
    EXPECT_EQ(Heard(), "done ");
    EXPECT_TRUE(economy.GetOfferReward(done));
    // The coins stop at the cap, but this row shows the full amount of the offer, unlike the rows
    // of ProduceEconomy.
    platform().HandleOfferComplete(2147483647);
    EXPECT_EQ(coins(), 999999);
    EXPECT_EQ(Take(), "+2,147,483,647");
    economy.SharedGetReward(done);
    // The row for sharing comes after a delay, so it isn't there right after the call.
    Wait(0.7f);
    EXPECT_EQ(Take(), "x2");
    EXPECT_EQ(stamps(), 2);
    EXPECT_EQ(Heard(), "done done ");
}

// A favour takes exactly its price or nothing. One stamp short, the shop opens; the summon then
// still says "done", while the other two stay silent.
TEST_F(EconomyManagerTest, FavoursCostTheirStampsOrLeadToTheStore) {
    const ManagementCollection* queue = RuntimeInfo::SharedRoleCollection()->management_collection();
    ASSERT_FALSE(queue->IsGuestNumMax());
    // The price of a summon is read once, while the table is built, and serves both rounds.
    const struct {
        std::function<void()> ask;
        int price;
        const char* heard_when_short;
    } favours[] = {
        {[&] { economy.GameReplayForBuy(done); }, 2, ""},
        {[&] { economy.ChangePlayerNameForStamp(done), Answer("Image_yes"); }, 20, ""},
        {[&] { economy.SummonGuestsForBuy(done); }, user.GetManagermentList()->GetNextSummonConsume(),
         "done "},
    };
    for (const auto& favour : favours)
        for (const bool enough : {false, true}) {
            SCOPED_TRACE(favour.price);
            // When there isn't enough, !enough is 1 and the wallet is one stamp short: 20 becomes
            // 19.
            SetWallet(0, favour.price - !enough);
            store()->hide_shop();
            favour.ask();
            EXPECT_EQ(stamps(), enough ? 0 : favour.price - 1);
            if (enough) {
                EXPECT_EQ(Counter("Text_stamp"), "0");
            }
            EXPECT_EQ(store()->is_show_shop(), !enough);
            EXPECT_EQ(Heard(), enough ? "done " : favour.heard_when_short);
            EXPECT_FALSE(IsUiLocked());
        }

    // The paid summon has filled the queue. Another one must cost nothing and still say "done".
    EXPECT_TRUE(queue->IsGuestNumMax());
    EXPECT_TRUE(IsShown(kViewTown, "Image_tessaray_tips"));
    SetWallet(0, 100);
    economy.SummonGuestsForBuy(done);
    EXPECT_EQ(stamps(), 100);
    EXPECT_EQ(Heard(), "done ");
}

}  // namespace
