/*
 * Checks the clothes, makeovers and achievements that a player collects. The clothes are tested
 * for their scores, their order on the shelves and the split into level rewards and the rest.
 * Makeovers and achievements are tested for counters that stop at their limits and survive a
 * restart. Ownership lies with the shop items, so the tests lock and unlock those to decide what
 * the lists count as owned.
 */
#include <gmock/gmock.h>

#include "engine/base/Log.h"
#include "tests/support/SavedGame.h"

using testing::HasSubstr;
using testing::StartsWith;

TEST(ClothInfo, ScoresByStarsAndByTheStyleOfTheTheme) {
    // The scores follow base * weight percent * 1.3 for each star above the first, with the
    // fraction cut off. The first row gives 100 * 0.80 * 1.69 = 135.2, so 135. A theme that fits
    // neither style counts as 10 percent, as in 100 * 0.10 * 1.69 = 16.9, so 16.
    const struct {
        int base, star, style1, weight1, style2, weight2;
        EClothThemeType theme;
        int score;
    } cases[] = {
        {100, 3, 1, 80, 2, 50, 1, 135},                                  // themes 1 to 3 are style 1
        {100, 3, 1, 80, 2, 50, 4, 84},                                   // 4 is style 2
        {100, 3, 1, 80, 2, 50, 10, 16}, {100, 1, 7, 30, 7, 90, 10, 30},  // the first of equal styles
        {50, 2, 3, 60, 0, 0, 5, 39},    {100, 1, 1, 80, 2, 50, 11, 10},
    };
    SavedGame game;
    std::string rows;
    for (int id = 501; const auto& row : cases) {
        rows += engine::Format(
            R"(%s{"ID":%d,"Name":"","Type":1,"Tag":"{}","ClothBaseScore":%d,"RecommendScore":20,"Star":%d,)"
            R"("Theme":2,"Style1":%d,"Style2":%d,"Weight1":%d,"Weight2":%d,"Source":6,"ShopItemID":1,)"
            R"("SpineFormationIds":"{}","ResIds":"{}"})",
            rows.empty() ? "[" : ",", id++, row.base, row.star, row.style1, row.style2, row.weight1,
            row.weight2);
    }
    // The rows carry the opening bracket already, and only the closing one is missing.
    engine::Files::Get().Write(game.folder() + "rows.json", rows + "]");
    ASSERT_TRUE(StaticClothTbl::SharedStaticClothTbl()->Load("rows.json"));
    for (int id = 501; const auto& row : cases) {
        const ClothInfo* cloth = ClothInfo::Create(id++);
        EXPECT_EQ(cloth->GetScore(row.theme, false), row.score) << "cloth " << id - 1;
        // A recommended garment gets the RecommendScore of its row on top, 20 here.
        EXPECT_EQ(cloth->GetScore(row.theme, true), row.score + 20);
    }
    const StaticCloth& first = *ClothInfo::Create(501)->static_cloth();
    EXPECT_EQ(first.GetStyleStr() + " " + first.GetThemeStr(), "elegant Concert");
}

TEST(ClothList, ShelvesAreSortedByStarsAndLeaveOutLevelRewards) {
    SavedGame game;
    const ClothList& clothes = *game.user().GetClothList();
    for (EClothShoppingType shelf = kShelfStar12; shelf <= kShelfStar5; ++shelf) {
        ClothList::Clothes on_shelf;
        clothes.GetTypeShopClothes(shelf, kClothDress, on_shelf);
        ASSERT_FALSE(on_shelf.empty());
        for (size_t i = 0; i < on_shelf.size(); ++i) {
            const StaticCloth& row = *on_shelf[i]->static_cloth();
            EXPECT_EQ(clothes.StarType2ShoppingType(row.star_type()), shelf);
            EXPECT_NE(row.source_type(), kSourceLevelReward);
            if (i == 0) continue;
            const StaticCloth& before = *on_shelf[i - 1]->static_cloth();
            // Comparing stars and then id with "less than" also rules out that a garment appears
            // twice.
            EXPECT_LT(std::pair(before.star_type(), before.id()), std::pair(row.star_type(), row.id()));
        }
        for (const ClothInfo* cloth : on_shelf) {
            // The index names a garment that is still locked, or is -1 once the shelf is owned. It
            // is asked before each unlock, so it has to move on as the shelf fills.
            const int index = clothes.GetShopUnlockTypeClothIndex(shelf, kClothDress);
            EXPECT_TRUE(index < 0 || !on_shelf[index]->GetShopItemInfo()->is_unlock());
            game.user().GetShopItemList()->ForceUnlock(cloth->static_cloth()->shop_item_id(), false);
        }
        EXPECT_EQ(clothes.GetShopUnlockTypeClothIndex(shelf, kClothDress), -1);
    }
    // Stars run from 1 to 5, and a number outside has no shelf.
    EXPECT_EQ(clothes.StarType2ShoppingType(0), kShelfNone);
    EXPECT_EQ(clothes.StarType2ShoppingType(6), kShelfNone);
}

TEST(ClothList, LevelsSplitASlotIntoRewardsAndTheRest) {
    SavedGame game;
    const ClothList& clothes = *game.user().GetClothList();
    ClothList::Clothes all, drops, others;
    clothes.GetThemeTypeCloth(kClothDress, kThemeAny, all);
    clothes.GetTypeAllDropClothes(kClothDress, kThemeAny, drops);
    clothes.GetTypeAllUnDropClothes(kClothDress, kThemeAny, others);
    EXPECT_FALSE(drops.empty());
    EXPECT_EQ(drops.size() + others.size(), all.size());
    const LevelInfo* level = game.user().GetLevelList()->GetClothRewardLevel(drops[0]);
    EXPECT_TRUE(level->GetLevelReward() == drops[0] || level->GetLevelSReward() == drops[0]);

    // Positions count only what is owned.
    for (const ClothInfo* cloth : all)
        game.user().GetShopItemList()->Relock(cloth->static_cloth()->shop_item_id());
    // The last garment shows the difference best. Counting only what is owned, it moves from -1
    // while locked to 0 as the single owned one. Counting all, it keeps the last position.
    const StaticCloth& last = *all.back()->static_cloth();
    EXPECT_EQ(clothes.GetUnlockClothIndex(kClothDress, last.id(), true), -1);
    game.user().GetShopItemList()->ForceUnlock(last.shop_item_id(), false);
    EXPECT_EQ(clothes.GetUnlockClothIndex(kClothDress, last.id(), true), 0);
    EXPECT_EQ(clothes.GetUnlockClothIndex(kClothDress, last.id(), false), static_cast<int>(all.size()) - 1);
    // One garment of this theme is owned, so position 0 exists and position 1 doesn't.
    EXPECT_EQ(clothes.GetThemeTypeUnlockClothIndex(kClothDress, last.theme_type(), 0), 0);
    EXPECT_EQ(clothes.GetThemeTypeUnlockClothIndex(kClothDress, last.theme_type(), 1), -1);
    EXPECT_THAT(clothes.GetUnlockTypeClothesNumStr(kClothDress), StartsWith("1 / "));
}

TEST(MakeoverList, PiecesAndExpStayWithinTheirBoundsAndAreKept) {
    // Entries are matched by id and not by place: id 3 is makeover 2. Its level 0 and exp -5 are
    // raised to 1 and 0. The unknown id 99 and the entry that is too short are passed over, and
    // the entry behind them is still read.
    SavedGame game({{kRecordMakeovers, "[{3,1,0,-5}.{99,1,1,1}.{1,2}.{2,4,2,1}]"}});
    MakeoverList& makeovers = *game.user().GetMakeoverList();
    MakeoverInfo& item = *makeovers.makeover_info(0);
    EXPECT_EQ(makeovers.makeover_info(1)->cur_level(), 2);
    EXPECT_EQ(makeovers.makeover_info(2)->cur_level(), 1);
    EXPECT_EQ(makeovers.makeover_info(2)->cur_exp(), 0);
    EXPECT_THAT(item.GetMakeoverClipNumStr(), StartsWith("0"));

    const int most = item.static_makeover()->clip_num_max();
    EXPECT_TRUE(makeovers.AddMakeoverClip(0, most - 1));
    // One piece still fits, so the call succeeds and cuts the 5 down to it. At the limit nothing
    // more is taken, and consuming more than there is takes nothing at all.
    EXPECT_TRUE(makeovers.AddMakeoverClip(0, 5));
    EXPECT_FALSE(makeovers.AddMakeoverClip(0, 1));
    EXPECT_FALSE(makeovers.ConsumeMakeoverClip(0, most + 1));
    // One exp short of the need doesn't raise the level, the last one does and leaves 0. At the
    // highest level no more exp is accepted.
    while (!item.IsCurLevelMax()) {
        EXPECT_FALSE(makeovers.AddMakeoverExp(0, item.GetCurLevelExpMax() - 1));
        EXPECT_TRUE(makeovers.AddMakeoverExp(0, 1));
        EXPECT_EQ(item.cur_exp(), 0);
    }
    EXPECT_FALSE(makeovers.AddMakeoverExp(0, 1));
    game.Restart();
    EXPECT_EQ(makeovers.makeover_info(0)->cur_clip_num(), most);
    EXPECT_TRUE(makeovers.makeover_info(0)->IsCurLevelMax());
}

TEST(MakeoverList, BeautyCountsWhatIsOwned) {
    SavedGame game;
    MakeoverList& makeovers = *game.user().GetMakeoverList();
    MakeoverList::Makeovers noses, owned;
    makeovers.GetTypeMakeover(kMakeoverNose, noses);
    for (const MakeoverInfo* nose : noses)
        game.user().GetShopItemList()->Relock(nose->static_makeover()->shop_item_id());
    const int before = makeovers.GetBeautyValue();
    game.user().GetShopItemList()->ForceUnlock(noses[1]->static_makeover()->shop_item_id(), false);
    // The level is set after unlocking but still counts, because the value is worked out when
    // asked: stars plus level, times 10. Two stars would give 50.
    noses[1]->set_cur_level(3);
    EXPECT_EQ(makeovers.GetBeautyValue() - before, (noses[1]->static_makeover()->star_type() + 3) * 10);
    makeovers.GetTypeUnlockMakeover(kMakeoverNose, owned);
    // This call appends to the list, which already holds the one owned nose. It keeps the order of
    // the indexes and leaves out -1 and 99.
    makeovers.GetTypeMakeoverForIndex(kMakeoverNose, {2, -1, 99, 0}, owned);
    EXPECT_THAT(owned, testing::ElementsAre(noses[1], noses[2], noses[0]));
    EXPECT_EQ(noses[2]->GetSubTypeIndex(), 2);
}

TEST(AchievementList, EachStepIsRewardedOnce) {
    SavedGame game;
    AchievementList& achievements = *game.user().GetAchievementList();
    AchievementInfo& coins = *achievements.achievement_info(1);
    const StaticAchievement& row = *coins.static_achievement();
    // The first target is 10,000, so 9,999 isn't enough. With 2,501 more the counter is at 12,500,
    // while the text shows the target with a plus and the percentage stops at 100.
    EXPECT_FALSE(achievements.UpdateAchievementProgress(1, row.progress(0) - 1));
    EXPECT_TRUE(achievements.UpdateAchievementProgress(1, 2501));
    EXPECT_EQ(coins.GetProgressStr(), "10,000+ / 10,000");
    EXPECT_EQ(coins.GetPercent(), 100);
    EXPECT_THAT(coins.GetDescribe(), HasSubstr("10,000"));
    EXPECT_NE(coins.GetRewardIconId(), achievements.achievement_info(0)->GetRewardIconId());

    achievements.UpdateAchievementProgress(1, 5000000);
    achievements.UpdateAchievementProgress(1, 1);  // nothing counts beyond the last target
    EXPECT_EQ(coins.cur_progress(), 5012500);
    // Taking a reward moves on to the next step, whose target is reached as well. The restart in
    // between shows that the step is stored, so no reward comes twice. After the last one the
    // reward is 0 and the index stays where it is.
    for (int step = 0; step < row.progress_size(); ++step) {
        EXPECT_TRUE(achievements.achievement_info(1)->IsCurComplete());
        EXPECT_EQ(achievements.GetAchievementReward(1), row.reward(step));
        game.Restart();
    }
    EXPECT_EQ(achievements.GetAchievementReward(1), 0);
    EXPECT_EQ(achievements.achievement_info(1)->cur_index(), row.progress_size() - 1);
    EXPECT_NE(achievements.achievement_info(1)->GetLevelIconRes(),
              achievements.achievement_info(0)->GetLevelIconRes());
}

TEST(AchievementList, CountersBeginWithWhatIsThereAndStandOddRecords) {
    SavedGame game;
    const AchievementList& achievements = *game.user().GetAchievementList();
    const int owned = game.user().GetShopItemList()->GetUnlockShopItemNum(kObjectCloth);
    EXPECT_GT(owned, 0);
    const int first[] = {0, 0, 1, 1, 1, 1, 1, owned, 0};
    for (EAchievementType type = 0; type < 9; ++type)
        EXPECT_EQ(achievements.achievement_info(type)->cur_progress(), first[type]) << type;

    // Each achievement has three fields, beginning with step and progress. Step 99 doesn't exist
    // and must not count as complete, the second achievement still gets its progress of 3, and the
    // single 5 at the end isn't enough for the third.
    Common::SharedRecord()->SetRecord(kRecordAchievements, "{99,7,1,0,3,1,5}");
    game.Restart();
    EXPECT_FALSE(achievements.achievement_info(0)->IsCurComplete());
    EXPECT_EQ(achievements.achievement_info(1)->cur_progress(), 3);
    EXPECT_EQ(achievements.achievement_info(2)->cur_index(), 0);
}
