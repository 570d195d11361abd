/*
 * Checks how the player's profile grows, is changed and comes back from its record. Each test
 * builds a SavedGame, works on the PlayerInfo of its UserInfo and calls Restart to load what was
 * stored. References taken before a restart are used after it too, so Restart has to load into the
 * same objects.
 */
#include "Implementary/Data/Dynamic/PlayerInfo.h"

#include <gmock/gmock.h>

#include "engine/base/Log.h"
#include "tests/support/SavedGame.h"

using testing::HasSubstr;

TEST(PlayerInfo, GainsAtMostOneLevelAtATime) {
    // Level 1 needs 50 exp and level 3 needs 200. A gain of 500 at level 1 gives one level and
    // keeps 500 - 50 = 450. A stored level 0 counts as level 1. At level 40 nothing rises any
    // more: the exp still adds up, but stops at the largest int instead of wrapping.
    const struct {
        int level, exp, more;
        bool up;
        int level_after, exp_after;
    } cases[] = {
        {1, 0, 49, false, 1, 49},       {1, 49, 1, true, 2, 0},
        {1, 0, 500, true, 2, 450},      {3, 0, 199, false, 3, 199},
        {3, 0, 200, true, 4, 0},        {0, 0, 50, true, 2, 0},
        {40, 7, 1000, false, 40, 1007}, {40, 2147483647, 5, false, 40, 2147483647},
    };
    for (const auto& row : cases) {
        const std::string record = engine::Format("{0,-1,%d,%d,1}", row.level, row.exp);
        SavedGame game({{kRecordPlayer, record.c_str()}});
        const PlayerInfo& player = *game.user().GetPlayerInfo();
        EXPECT_EQ(game.user().GetPlayerInfo()->AddPlayerExp(row.more), row.up) << record;
        game.Restart();
        EXPECT_EQ(player.cur_player_level(), row.level_after) << record;
        EXPECT_EQ(player.cur_player_exp(), row.exp_after) << record;
    }
}

TEST(PlayerInfo, ANewPlayerWearsTheFirstOutfitAndKeepsChanges) {
    SavedGame game;
    PlayerInfo& player = *game.user().GetPlayerInfo();
    PlayerInfo::ClothInfos clothes;
    player.GetClothInfos(clothes);
    EXPECT_EQ(clothes.size(), size_t{kClothSlotCount});
    EXPECT_FALSE(player.IsClothInfosChange(clothes));
    EXPECT_FALSE(player.player_name().empty());
    EXPECT_EQ(game.record(kRecordPlayerName), "missing");  // the given name isn't stored

    // Index 200 holds the garment with id 201. A null garment empties its slot, and slot 99, which
    // the player doesn't have, must be dropped.
    ClothInfo* dress = game.user().GetClothList()->cloth(200);
    clothes[kClothDress] = dress;
    clothes[kClothShoes] = nullptr;
    clothes[99] = dress;
    EXPECT_TRUE(player.IsClothInfosChange(clothes));
    player.UpdateClothInfos(clothes);
    player.SavePlayerInfo();
    // These setters run after SavePlayerInfo, so they must store their values themselves to
    // survive the restart. The name holds braces and a comma, which also structure the records,
    // and an empty name must not replace it.
    player.SetPlayerName("Zoé {1,2}");
    player.SetPlayerName("");
    player.SetPlayerCrownType(2);
    game.Restart();
    EXPECT_EQ(player.GetClothInfo(kClothDress)->static_cloth()->id(), 201);
    EXPECT_FALSE(player.GetClothInfo(kClothShoes));
    EXPECT_FALSE(player.GetClothInfo(99));
    EXPECT_EQ(player.player_name(), "Zoé {1,2}");
    EXPECT_EQ(player.cur_player_crown_type(), 2);
}

TEST(PlayerInfo, ABetterShopOffersMoreAndCollectsAnew) {
    SavedGame game;
    UserInfo& user = game.user();
    PlayerInfo& player = *user.GetPlayerInfo();
    user.GetDecorateList()->decorate_info(3)->Collect();
    EXPECT_EQ(player.GetTessarayLevelExpStr(), "1/20");
    EXPECT_EQ(player.GetTessarayLevelExpPrecent(), 5);
    ASSERT_TRUE(user.GetDayWorkList()->UseSummonGuestForFree());

    EXPECT_TRUE(player.TessarayLevelUp());
    // One free summon was used before the step up, so 3 of the new grade's 4 are left.
    EXPECT_EQ(user.GetDayWorkList()->cur_summon_guest_free_num(), 3);
    EXPECT_EQ(user.GetDayWorkList()->cur_summon_guest_buy_num(), 5);
    EXPECT_EQ(user.GetManagermentList()->guest_num_max(), 4);
    EXPECT_EQ(user.GetDecorateList()->GetCollectNum(), 0);
    EXPECT_TRUE(user.GetGift());
    EXPECT_THAT(user.GetGiftComingTime(), HasSubstr("03:00:00"));
    EXPECT_THAT(player.GetTessarayCurSummonFreeNumStr(), HasSubstr("4"));
    EXPECT_THAT(player.GetTessarayNextGuestUpdateDurationStr(), HasSubstr("10"));
    EXPECT_EQ(player.GetTessarrayCurIcon(), player.GetTessarrayIcon(2));
    EXPECT_EQ(player.GetNextTessarrayIconSmall(), player.GetTessarrayIconSmall(3));

    EXPECT_TRUE(player.TessarayLevelUp());
    // Grade 3 is the last one, so there is no next grade, icon or duration either.
    EXPECT_FALSE(player.TessarayLevelUp());
    game.Restart();
    EXPECT_EQ(player.cur_tessaray_level(), 3);
    EXPECT_EQ(user.GetDayWorkList()->cur_summon_guest_buy_num(), 8);
    EXPECT_FALSE(player.next_static_tessaray_grade() || player.GetNextTessarrayIcon());
    EXPECT_EQ(player.GetTessarayNextGiftUpdateDurationStr(), "");
    EXPECT_NE(player.GetTessarayCurGiftUpdateDurationStr().find('2'), std::string::npos);  // hours
}
