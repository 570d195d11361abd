/*
 * Checks how a decoration goes from locked to paid, collected and shown, and how a full set raises
 * the shop's grade. The fixture binds an image to each of the 20 decorations of the shared
 * collection, then Buy starts a purchase and counts its callback. Payment and collecting are
 * separate steps, so tests can unlock the shop item directly and look at the second step alone.
 */
#include "autoplay/StoreFlow.h"
#include "engine/ui/ImageBox.h"
#include "Implementary/GameObject/Decoration/DecorationCollection.h"
#include "Implementary/Screen/Play/TutorView.h"
#include "tests/Classes/GameObject/LoadedGame.h"

using engine::ImageBox;

namespace {

class DecorationTest : public LoadedGame {
protected:
    DecorationTest() {
        for (EDecorateType type = 0; type < 20; ++type) {
            ImageBox* image = ImageBox::Create();
            screen()->AddChild(image);
            decorations.game_decoration(type)->InitDecoration(type, image, true);
        }
    }

    // Returns true when an item that is already paid gets collected at once, false when a question
    // is asked or nothing is left to collect. The callback may come much later than the return.
    bool Buy(EDecorateType type) {
        return decorations.CollectDecoration(type, [this] { ++bought; });
    }
    bool IsShown(EDecorateType type) { return decorations.game_decoration(type)->node()->visible(); }
    // Empties the wallet before filling it, so the amounts replace the old balance instead of
    // adding to it.
    void SetWallet(WealthPackage amounts) {
        const WealthPackage now = user.GetEconomyList()->user_economy();
        user.GetEconomyList()->EconomyForceConsume(now);
        user.GetEconomyList()->EconomyForceProduce(amounts);
    }

    DecorationCollection& decorations = *RuntimeInfo::SharedDecorationCollection();
    int bought = 0;
};

TEST_F(DecorationTest, ADecorationIsPaidThenCollectedThenShown) {
    const int price = decorations.game_decoration(3)->decoratation_info()->GetCurDecorateEconomyCost();
    ASSERT_GT(price, 0);
    // Just the price, so the wallet has to be empty after the purchase.
    SetWallet({0, price});
    EXPECT_FALSE(IsShown(3));

    EXPECT_FALSE(Buy(3));  // asks first
    Run(1.5f);
    box()->HandleYesBtn();
    ScriptedPlayer player("", 0.1f);
    EXPECT_TRUE(player.WaitUntil(IsRewardShown));
    EXPECT_EQ(user.GetDayWorkList()->day_work_info(3)->progress(), 1) << "booked with the price";
    EXPECT_TRUE(TakeReward(player));
    player.WaitUntil([&] { return bought > 0; }, 4);
    EXPECT_EQ(bought, 1);
    // The callback comes before the decoration is visible; it appears within the next 0.8 s.
    EXPECT_FALSE(IsShown(3));
    Run(0.8f);
    EXPECT_TRUE(IsShown(3) && FindView<TutorView>(kViewTutor)->is_show_img_system_tips());
    EXPECT_EQ(user.GetEconomyList()->user_economy(), WealthPackage{});
    EXPECT_EQ(user.GetDayWorkList()->day_work_info(3)->progress(), 1);

    // Returns false although the callback runs, so the return value alone doesn't tell a refusal
    // from ownership.
    EXPECT_FALSE(Buy(3));  // it is the player's: only the callback
    EXPECT_EQ(bought, 2);

    EXPECT_FALSE(Buy(4));  // no money left
    Run(1.5f);
    Answer(true);
    EXPECT_EQ(bought, 2);
    EXPECT_FALSE(IsShown(4));

    // Types run from 0 to 19, so 20 is the first one outside and has to trip the check.
    stage.ExpectFailedCheck("DecorationCollection");
    EXPECT_FALSE(Buy(20));
}

TEST_F(DecorationTest, WhatWasPaidBeforeTheGameEndedIsCollectedWhenTheRoomIsBuilt) {
    for (const bool paid : {true, false}) {
        const EDecorateType type = paid ? 0 : 1;
        const DecorateInfo* info = user.GetDecorateList()->decorate_info(type);
        user.GetShopItemList()->ForceUnlock(info->GetCurDecorateShopItemID(), paid);
        GameDecoration* decoration = decorations.game_decoration(type);
        // Initializing again stands for building the room anew: a paid item is collected there, an
        // unpaid one is left alone.
        decoration->InitDecoration(type, decoration->node(), true);
        EXPECT_EQ(info->is_collect(), paid);
    }
}

TEST_F(DecorationTest, AllOfThemRaiseTheShopWhichStartsAnew) {
    for (int grade = 1; grade <= 3; ++grade) {
        EXPECT_FALSE(decorations.CheckAllDecorations());
        for (EDecorateType type = 0; type < 20; ++type) {
            DecorateInfo* info = user.GetDecorateList()->decorate_info(type);
            // Unlocking without the wallet skips the question, so Buy collects directly.
            user.GetShopItemList()->ForceUnlock(info->GetCurDecorateShopItemID(), true);
            EXPECT_TRUE(Buy(type));
        }
        // A full set allows a rise at grades 1 and 2. At 3 there is nothing above, so the set also
        // stays on show after CollectDecorationsComplete.
        EXPECT_EQ(decorations.CheckAllDecorations(), grade < 3);
        decorations.RefreshDecoration();
        EXPECT_TRUE(IsShown(19));
        decorations.CollectDecorationsComplete();
        decorations.RefreshDecoration();
        EXPECT_EQ(IsShown(19), grade == 3);
    }
    EXPECT_EQ(user.GetPlayerInfo()->cur_tessaray_level(), 3);
    EXPECT_EQ(user.GetAchievementList()->achievement_info(2)->cur_progress(), 3);  // the grade
}

}  // namespace
