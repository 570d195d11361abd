/*
 * Drives the shop view over the town: rewards that queue for their turn, packs that are bought,
 * and the cards that tell where a garment or makeup comes from. Tests call the store directly,
 * wait out the growing or shrinking of a board, then touch widgets and read their texts. The
 * store's callbacks write into a log or a string, so their order and number can be checked. Boards
 * ignore touches while they grow, hence the waits before most taps.
 */
#include "Implementary/Screen/Play/ShopView.h"

#include "engine/ui/ImageBox.h"
#include "engine/ui/LoadingBar.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "tests/Classes/GameObject/TownWithWallet.h"

namespace {

// A point at the left edge, outside the boards; a tap here closes the one on top.
constexpr engine::Vec2 kBesideBoard{8, 480};

class ShopViewTest : public TownWithWallet {
protected:
    static std::string Read(const std::string& names) { return ScriptedPlayer::Read(kViewShop, names); }
    // The first pack of stamps stands for the whole shop: it is disabled while a purchase runs.
    static bool CanBuy() { return engine::As<engine::Widget>(node(kViewShop, "Image_stamp1"))->enabled(); }
    // A star is lit when it is visible and shows the picture of resource 68; a visible star with
    // another picture does not count.
    static int LitStars(const std::string& parent) {
        int lit = 0;
        for (int star = 1; star <= 5; ++star) {
            auto* image =
                engine::As<engine::ImageBox>(node(kViewShop, parent + "/Image_star" + std::to_string(star)));
            lit += image->visible() &&
                   image->picture_name() == StaticResTbl::SharedStaticResTbl()->static_res(68)->res_file();
        }
        return lit;
    }
};

TEST_F(ShopViewTest, RewardsWaitTheirTurnAndEachCallbackRunsOnceAfterItsOwn) {
    std::string order;
    // The first callback asks for a reward of its own, but that runs only when the first board has
    // shrunk. By then the 25 stamps and the 3 coins are already waiting, so it goes to the back:
    // +1,500, x25, +3, x4, or "abcd".
    store()->EnterCoinRewad(
        1500,
        [&] {
            order += "a";
            store()->EnterStampRewad(
                4, [&] { order += "d"; }, false);
        },
        false);
    store()->EnterStampRewad(
        25, [&] { order += "b"; }, false);
    Touch(kViewPlayerInfo, "Image_purchase");  // while it grows, a touch neither closes it nor gets past it
    Wait(1.2f);
    EXPECT_FALSE(store()->is_show_shop());
    EXPECT_EQ(Read("Panel_get/Text_num"), "+1,500");
    EXPECT_EQ(Read("Panel_get/Text_describe"), TextOf(220));
    EXPECT_EQ(engine::As<engine::ImageBox>(node(kViewShop, "Panel_get/Image_icon"))->picture_name(), "coin");

    Tap(kBesideBoard);
    // The second tap meets a board that is already closing. It must neither run the callback twice
    // nor take the next reward unseen.
    Tap(kBesideBoard);
    store()->EnterCoinRewad(
        3, [&] { order += "c"; }, false);  // while it shrinks
    // The callback waits for the end of the shrinking.
    EXPECT_EQ(order, "");
    Wait(0.5f);
    EXPECT_EQ(order, "a");
    for (const char* amount : {"x25", "+3", "x4"})
        EXPECT_EQ(Take(), amount);
    EXPECT_EQ(order, "abcd");
    EXPECT_FALSE(store()->is_show_get());
    store()->EnterUnlock(60, nullptr, false);
    EXPECT_EQ(Read("Panel_get/Text_describe"), "bag (Beach)");
}

TEST_F(ShopViewTest, RewardsLeftOnOneScreenDoNotBlockTheNext) {
    store()->EnterCoinRewad(1, cancel, false);
    store()->EnterCoinRewad(2, cancel, false);
    // Leaving the town drops both rewards without running their callbacks, since "done " is all
    // that is heard at the end.
    Show(kScreenHomePage);
    Wait(1);
    Show(kScreenTown);
    Wait(1);
    EXPECT_FALSE(store()->is_show_get());
    store()->EnterCoinRewad(3, done, false);
    EXPECT_EQ(Take(), "+3");
    EXPECT_EQ(Heard(), "done ");
}

TEST_F(ShopViewTest, ARewardWithoutItsRowStillCallsBack) {
    ExpectFailedCheck("ShowItem");
    ExpectFailedCheck("SetPicture");
    // No row has this id, so the board has nothing to show. It still has to open and close, or
    // whoever waits for the callback would be stuck.
    store()->EnterUnlock(9999, done, false);
    Take();
    EXPECT_EQ(Heard(), "done ");
}

TEST_F(ShopViewTest, ThePacksRestDuringAPurchaseAndAFullPurseBuysNothing) {
    SetWallet(999999, 40);
    store()->EnterShop();
    Tap(kBesideBoard);  // too early
    Wait(1);
    ASSERT_TRUE(store()->is_show_shop());
    EXPECT_EQ(Read("Text_coin"), "999,999");
    EXPECT_EQ(Read("Image_coin3/Text_get"), "200,000");
    // The coins are full, so a box comes up instead of a purchase.
    Touch(kViewShop, "Image_coin1");
    EXPECT_EQ(BoxText(), TextOf(11));
    Answer("Image_ok");

    // The failure comes first and must free the packs for the next try. The 40 stamps end as 60,
    // so just the success has paid out.
    for (const EPurchaseResultCode result : {kPurchaseFailed, kPurchaseSuccess}) {
        ASSERT_TRUE(CanBuy());
        Touch(kViewShop, "Image_stamp1/Image_get");
        EXPECT_FALSE(CanBuy());
        platform().PurchaseItemCallback(result, Product(4));
        // A failure raises a box and a success a reward; the cast to void gives both branches one
        // type.
        result == kPurchaseFailed ? Answer("Image_ok") : void(Take());
    }
    EXPECT_TRUE(CanBuy());
    EXPECT_EQ(Read("Text_stamp"), "60");
    Touch(kViewShop, "Panel_shop/Image_close");
    Wait(0.5f);
    EXPECT_FALSE(store()->is_show_shop());
}

TEST_F(ShopViewTest, FullStampsStopEveryPackOfStampsWhereverItLies) {
    // The row lives in a table that other tests share, so its id is put back further down. Until
    // then the pack in the place of Image_coin3 counts as stamps and is refused like the others.
    auto& pack = const_cast<StaticShopItem&>(*StaticShopTbl::SharedStaticShopTbl()->static_shop_item(3));
    pack.set_economy_id(4);
    SetWallet(0, 9999);
    store()->EnterShop();
    Wait(1);
    for (const char* name : {"Image_stamp1", "Image_stamp3", "Image_coin3"}) {
        SCOPED_TRACE(name);
        Touch(kViewShop, name);
        EXPECT_TRUE(CanBuy());
        EXPECT_EQ(BoxText(), TextOf(12));
        Answer("Image_ok");
    }
    pack.set_economy_id(3);
    // The open shop was filled with the changed row and has to read it again.
    store()->RefreshShop();
    Touch(kViewShop, "Image_coin3");
    EXPECT_FALSE(CanBuy()) << "coins are still sold";
}

TEST_F(ShopViewTest, TheWayOfAGarmentIsItsLevelOrTheShop) {
    const LevelInfo* level = nullptr;
    // Looks for the first level that gives both a normal and an S reward. The assertion ends the
    // search when the types run out, as the list then returns null.
    for (ELevelType type = 0; !level || !level->GetLevelReward() || !level->GetLevelSReward(); ++type)
        ASSERT_TRUE(level = user.GetLevelList()->level(type));
    const GameStringTbl* texts = GameStringTbl::SharedGameStringTbl();
    const struct {
        const ClothInfo* cloth;
        std::string way, owned;
    } cases[] = {{level->GetLevelReward(), texts->sign_str(432, level->GetLevelNumber()), "Owned: 0"},
                 {level->GetLevelSReward(), texts->sign_str(433, level->GetLevelNumber()), "Owned: 0"},
                 {user.GetClothList()->cloth(0), TextOf(402), "Owned : 1"}};
    for (const auto& row : cases) {
        // Three ways are set one after the other on the same panel. The last must replace the
        // callbacks before it, so the touch below is heard as "done " and not as a cancel.
        store()->RefreshGetWay(row.cloth->GetShopItemInfo(), &row == &cases[2] ? done : cancel);
        EXPECT_EQ(Read("Image_way/Text_name"), row.way);
        EXPECT_EQ(Read("Panel_get_way/Text_num"), row.owned);
        EXPECT_EQ(LitStars("Panel_target"), row.cloth->static_cloth()->star_type());
        EXPECT_EQ(engine::As<engine::ImageBox>(node(kViewShop, "Panel_target/Image_icon"))->picture_name(),
                  row.cloth->GetShopItemInfo()->static_shop_item()->icon_static_res()->res_file());
        // Tags count from 0 and their images from 1, so tag 2 belongs to Image_tag3; a tag of 0
        // hides it.
        EXPECT_EQ(IsShown(kViewShop, "Panel_get_way/Image_tag3"), row.cloth->static_cloth()->tag(2) != 0);
    }
    Wait(0.5f);
    Touch(kViewShop, "Image_way");
    Wait(1.2f);
    EXPECT_FALSE(store()->is_show_menu_get_way());
    EXPECT_EQ(Heard(), "done ");
}

TEST_F(ShopViewTest, AMakeupsCardShowsItsGrowthAndStaysUnderItsWays) {
    MakeoverInfo* makeup = user.GetMakeoverList()->makeover_info(12);
    // The level is set first because the maximum is that of the current level. Half of it has to
    // fill the bar to 50.
    makeup->set_cur_level(2);
    makeup->set_cur_exp(makeup->GetCurLevelExpMax() / 2);
    store()->RefreshItemInfo(makeup->GetShopItemInfo());
    Wait(0.5f);
    EXPECT_EQ(engine::As<engine::LoadingBar>(node(kViewShop, "LoadingBar_bar"))->percent(), 50);
    EXPECT_EQ(LitStars("Panel_item_info"), makeup->static_makeover()->star_type());
    EXPECT_EQ(Read("Panel_item_info/Text_detail"), makeup->GetMakeoverName());
    EXPECT_EQ(Read("Panel_item_info/Text_level"), "2");
    Touch(kViewShop, "Image_getway");
    Wait(1.2f);
    EXPECT_EQ(Read("Panel_get_way/Text_detail"), makeup->GetMakeoverName() + "Clip");
    // The ways lie over the card: the first tap closes them and leaves the card, the second closes
    // the card.
    for (const bool card_stays : {true, false}) {
        Tap(kBesideBoard);
        Wait(0.5f);
        EXPECT_FALSE(store()->is_show_menu_get_way());
        EXPECT_EQ(store()->is_show_menu_item_info(), card_stays);
    }
}

}  // namespace
