/*
 * Plays through the clothes shop and the makeover room as a player would, and checks what is sold,
 * what is saved and what is held back. Each test starts from a named saved game and moves by the
 * autoplay helpers, then compares the user's data, the stored record and the nodes on the screen.
 * FirstUnowned both picks the item to try on and, read again later, shows whether something was
 * bought. Coins and FirstUnowned ask User() afresh on each call, so they also hold after a
 * restart.
 */
#include <gtest/gtest.h>

#include <algorithm>

#include "autoplay/ClothShopFlow.h"
#include "autoplay/FrontEndFlow.h"
#include "autoplay/StoreFlow.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Shared/Services/Common.h"
#include "tests/support/LaunchedGame.h"

namespace {

int Coins() {
    return User().GetEconomyList()->user_economy().coin;
}

int FirstUnowned(EClothShoppingType shelf, EClothSubType slot) {
    return User().GetClothList()->GetShopUnlockTypeClothIndex(shelf, slot);
}

// The saved text as it stands in the record, or an empty one if there is none. Comparing two
// readings shows whether anything was saved in between.
std::string StoredProfile() {
    return Common::SharedRecord()->GetRecord(kRecordPlayer, "");
}

bool IsForSale() {
    return ScriptedPlayer::IsShown(kViewClothShop, "Image_buy");
}

std::string PictureFile(ETextureId id) {
    return StaticResTbl::SharedStaticResTbl()->static_res(id)->res_file();
}

// The picture of the money, and how much of it.
std::pair<std::string, std::string> PriceTag(int index) {
    // Cells carry their index in the list as tag, so the index given to TryOn also finds the cell
    // here.
    const engine::Node* cell = ScriptedPlayer::Find(kViewClothShop, "ScrollView_submenu")->ChildByTag(index);
    const auto* cost = engine::As<engine::ImageBox>(cell->ChildByName("Image_cost"));
    return {cost->picture_name(), engine::As<engine::Text>(cost->ChildByName("Text_cost"))->text()};
}

}  // namespace

TEST(ClothShop, SellsWhatIsWithinReachAndSavesNoPreview) {
    BlindGame game("free");
    ASSERT_TRUE(GoToScreen(game.player, kScreenClothShop));
    const std::string profile = StoredProfile();
    EXPECT_FALSE(OpenShelf(game.player, 2));
    ASSERT_TRUE(OpenShelf(game.player, 1));
    ASSERT_TRUE(TryOn(game.player, kClothDress, FirstUnowned(1, kClothDress)));
    EXPECT_FALSE(IsForSale()) << "held back until level 3 is passed";

    ASSERT_TRUE(OpenShelf(game.player, 0));
    EXPECT_FALSE(IsForSale()) << "she owns the first top";
    // Both are read before the purchase, to be compared after the restart.
    const int index = FirstUnowned(0, kClothShoes), coins = Coins();
    ASSERT_TRUE(TryOn(game.player, kClothShoes, index));
    ASSERT_TRUE(BuyShown(game.player));
    // After the restart the values come from what was stored, so the purchase must have been
    // saved, while the profile must still be the one from before the fitting.
    game.Restart();
    ASSERT_TRUE(game.player.WaitForScreen(kScreenHomePage));
    EXPECT_LT(Coins(), coins);
    EXPECT_NE(FirstUnowned(0, kClothShoes), index);
    EXPECT_EQ(StoredProfile(), profile);
}

// Level 22 alone decides: levels 1 to 21 get kScoreC in both rounds, and the shelf must stay shut
// when level 22 has kScoreF and open when it has kScoreC.
TEST(ClothShop, TheFiveStarShelfOpensWithTheFirstLevelOfChapterFour) {
    constexpr int kLevel4_1 = 22;
    for (const ELevelScoreType result : {kScoreF, kScoreC}) {
        BlindGame game("free");
        ASSERT_TRUE(game.player.WaitForScreen(kScreenHomePage));
        // Ids count from 1 but level() from 0, so id 22 is level(21).
        for (int id = 1; id <= kLevel4_1; ++id)
            User().GetLevelList()->level(id - 1)->set_cur_score_type(id == kLevel4_1 ? result : kScoreC);
        ASSERT_TRUE(GoToScreen(game.player, kScreenClothShop));
        EXPECT_EQ(OpenShelf(game.player, 2), result == kScoreC);
    }
}

TEST(ClothShop, WhoHasPassedEveryLevelIsHeldBackNowhereAndBuysForStamps) {
    BlindGame game("champion");
    ASSERT_TRUE(GoToScreen(game.player, kScreenClothShop) && OpenShelf(game.player, 2) &&
                OpenShelf(game.player, 1));
    const WealthPackage before = User().GetEconomyList()->user_economy();
    ClothList::Clothes dresses;
    User().GetClothList()->GetTypeShopClothes(1, kClothDress, dresses);
    // The first dress that is still locked and is unlocked by stamps. Its place in the list is the
    // index for TryOn and for the cell.
    const auto dress = std::ranges::find_if(dresses, [](const ClothInfo* cloth) {
        const ShopItemInfo* item = cloth->GetShopItemInfo();
        return !item->is_unlock() && item->static_shop_item()->unlock_type() == kUnlockGem;
    });
    const int index = dress - dresses.begin();
    const int price = (*dress)->GetShopItemInfo()->GetEconomyInfo()->static_economy()->consume_gem();
    // With a price of 0 the check of the stamps below would prove nothing.
    ASSERT_GT(price, 0);
    ASSERT_TRUE(TryOn(game.player, kClothDress, index));
    EXPECT_EQ(PriceTag(index), std::pair(PictureFile(40), std::to_string(price)));
    EXPECT_EQ(ScriptedPlayer::Read(kViewClothShop, "Image_cur_item/Text_detail"),
              (*dress)->static_cloth()->GetThemePartStr());
    ASSERT_TRUE(BuyShown(game.player));
    // The cell is looked up anew after the purchase, and must now show the owned mark in place of
    // the price.
    const engine::Node* cell = ScriptedPlayer::Find(kViewClothShop, "ScrollView_submenu")->ChildByTag(index);
    EXPECT_TRUE(cell->ChildByName("Text_own")->visible() && !cell->ChildByName("Image_cost")->visible());
    EXPECT_EQ(User().GetEconomyList()->user_economy().gem, before.gem - price);
    EXPECT_EQ(Coins(), before.coin);
}

TEST(ClothShop, WithoutTheCoinsTheStoreOpensAndTheShopGoesOn) {
    BlindGame game("poor");
    ASSERT_TRUE(GoToScreen(game.player, kScreenClothShop) && OpenShelf(game.player, 0));
    const int index = FirstUnowned(0, kClothDress);
    ASSERT_TRUE(TryOn(game.player, kClothDress, index));
    // The purchase must fail and open the store instead. Once that is closed, the buy button must
    // still answer, with the 500 coins and the unowned dress as they were.
    EXPECT_FALSE(BuyShown(game.player));
    EXPECT_TRUE(game.player.IsShown(kViewShop, "Panel_shop"));
    EXPECT_TRUE(CloseStorePanel(game.player, "Panel_shop") && game.player.Touch(kViewClothShop, "Image_buy"));
    EXPECT_EQ(Coins(), 500);
    EXPECT_EQ(FirstUnowned(0, kClothDress), index);
    EXPECT_TRUE(GoToScreen(game.player, kScreenTown));
}

// Three runs: with coins, with coins and a restart right after the purchase, and without coins. If
// the first unowned hair is 2, the first two runs must end at 3 and the last at 2. A resumed
// tutorial that sold a second hair would show as 4.
TEST(ClothShop, ItsTutorialEndsByTheHandAloneAndSellsOneHairAtMost) {
    for (const auto& [coins, is_ended] : {std::pair{11000, false}, {11000, true}, {0, false}}) {
        SCOPED_TRACE(std::to_string(coins) + (is_ended ? ", ended after the purchase" : ""));
        BlindGame game("step8");
        Common::SharedRecord()->SetRecord(kRecordCoins, coins);
        ASSERT_TRUE(GoToScreen(game.player, kScreenTown));
        const int hair = FirstUnowned(0, kClothHair);
        // Follows the hand once a second, and takes a reward when there was no hand to follow. It
        // gives up silently after 90 rounds, so the checks after it must tell whether the goal was
        // reached.
        const auto follow_until = [&](const std::function<bool()>& condition) {
            for (int seconds = 0; seconds < 90 && !condition(); ++seconds) {
                if (!game.player.FollowHand() && IsRewardShown()) TakeReward(game.player);
                game.player.Run(1);
            }
        };
        if (is_ended) {
            follow_until([=] { return FirstUnowned(0, kClothHair) != hair; });
            game.Restart();
            ASSERT_TRUE(GoToScreen(game.player, kScreenTown));
        }
        follow_until([] { return User().IsPassTutor(8); });
        EXPECT_TRUE(User().IsPassTutor(8));
        EXPECT_EQ(FirstUnowned(0, kClothHair), coins > 0 ? hair + 1 : hair);
        EXPECT_TRUE(game.player.WaitUntil([] { return ScriptedPlayer::screen() == kScreenTown; }));
    }
}

TEST(ClothShop, ItsTutorialSellsAHairAlsoToWhoWasGivenOneButNotToWhoHasAll) {
    for (const bool has_all : {false, true}) {
        SCOPED_TRACE(has_all);
        BlindGame game("step8");
        ASSERT_TRUE(GoToScreen(game.player, kScreenTown));
        ClothList::Clothes hairs;
        User().GetClothList()->GetTypeShopClothes(0, kClothHair, hairs);
        // The first round unlocks only the gift hairs, so one is still there to buy; the second
        // unlocks them all.
        for (const ClothInfo* hair : hairs) {
            const bool is_gift = hair->GetShopItemInfo()->static_shop_item()->unlock_type() == kUnlockGift;
            if (has_all || is_gift)
                User().GetShopItemList()->ForceUnlock(hair->static_cloth()->shop_item_id(), is_gift);
        }
        // Read after the unlocking, so that a difference at the end comes from the tutorial. The
        // coins must stay the same exactly when she has every hair.
        const int coins = Coins();
        for (int seconds = 0; seconds < 90 && !User().IsPassTutor(8); ++seconds) {
            if (!game.player.FollowHand() && IsRewardShown()) TakeReward(game.player);
            game.player.Run(1);
        }
        EXPECT_TRUE(User().IsPassTutor(8));
        EXPECT_EQ(Coins() == coins, has_all);
    }
}

TEST(Makeover, ResetPutsBackWhatOkHasSaved) {
    BlindGame game("free");
    ScriptedPlayer& player = game.player;
    // Tells whether the button took the touch. The test uses this to see that OK and reset answer
    // only while there is a change to save or undo.
    const auto press = [&](const char* button) {
        const bool pressed = player.Touch(kViewMakeover, button);
        player.Run(1);
        return pressed;
    };
    const auto is_marked = [](int position) {
        const engine::Node* list = ScriptedPlayer::Find(kViewMakeover, "ListView_submenu");
        return list->ChildByTag(position)->ChildByName("Image_select")->visible();
    };
    ASSERT_TRUE(GoToScreen(player, kScreenMakeover));
    EXPECT_EQ(ScriptedPlayer::Read(kViewMakeover, "Panel_menu/Text_value"),
              std::to_string(User().GetMakeoverList()->GetBeautyValue()));
    ASSERT_TRUE(OpenMakeupHandle(player));
    EXPECT_TRUE(is_marked(0)) << "what she wears";
    EXPECT_FALSE(press("Image_ok"));
    const std::string before = StoredProfile();
    // Trying on position 2 must leave the record alone; only OK writes it.
    ASSERT_TRUE(TryMakeup(player, kMakeoverMouth, 2));
    EXPECT_EQ(StoredProfile(), before);
    EXPECT_TRUE(press("Image_ok"));
    const std::string saved = StoredProfile();
    EXPECT_NE(saved, before);

    // Position 2 is saved and 1 is merely tried on, so reset has to move the mark from 1 back to 2
    // and leave the record as OK wrote it.
    ASSERT_TRUE(TryMakeup(player, kMakeoverMouth, 1));
    EXPECT_TRUE(press("Image_reset"));
    EXPECT_TRUE(is_marked(2) && !is_marked(1)) << "the open list shows what she wears";
    EXPECT_TRUE(ScriptedPlayer::IsShown(kViewMakeover, "Image_mouth/Image_select")) << "and whose list it is";
    // Both buttons are really pressed here, as || goes on to reset when OK has refused.
    EXPECT_FALSE(press("Image_ok") || press("Image_reset"));
    EXPECT_EQ(StoredProfile(), saved);

    ASSERT_TRUE(TryMakeup(player, kMakeoverBody, 2) && press("Image_ok"));
    EXPECT_EQ(StoredProfile().substr(0, 3), "{2,") << "her skin tone comes first";
}

TEST(Makeover, WhatSheDoesntOwnCantBePutOn) {
    BlindGame game("free");
    ASSERT_TRUE(GoToScreen(game.player, kScreenMakeover));
    MakeoverList::Makeovers mouths;
    User().GetMakeoverList()->GetTypeMakeover(kMakeoverMouth, mouths);
    // Locks the mouth at position 2 before the list is opened. It can still be tried on, but OK
    // must refuse the touch.
    mouths[2]->GetShopItemInfo()->set_is_unlock(false);
    ASSERT_TRUE(OpenMakeupHandle(game.player) && TryMakeup(game.player, kMakeoverMouth, 2));
    EXPECT_FALSE(game.player.Touch(kViewMakeover, "Image_ok")) << "nothing has changed";
}
