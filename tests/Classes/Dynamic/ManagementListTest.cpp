/*
 * Checks the customers of the shop: their experience, who came while the game was closed, who is
 * present, and the price of summoning more. Changes to the list of those present are written to a
 * record, from which a restart rebuilds it. Waiting time works from a stored moment:
 * ResetManagementTimeInfo sets it and ReadManagementTimeInfo turns the time since then into
 * customers and a remaining wait.
 */
#include "Implementary/Data/Dynamic/ManagementList.h"

#include <gtest/gtest.h>

#include "Implementary/Data/Static/StaticTessarayGradeTbl.h"
#include "tests/support/SavedGame.h"

TEST(ManagementInfo, ServiceMovesOneLevelAtATime) {
    SavedGame game;
    ManagementInfo& guest = *game.user().GetManagermentList()->management_normal(0);
    const struct {
        int level, exp, change;
        int level_after, exp_after;
        // A move carries the rest over but stops after one level: 30 points at level 1 leave 30 -
        // 6 = 24 at level 2, though that is more than 9. The last level stops at its 12.
        // Downwards, 1 - 3 = -2 is taken from the 6 of the level below, giving 4. At level 1 a
        // loss that is too large is ignored, and the 1 stays.
        bool moved;
    } cases[] = {
        // The levels need 6, 9 and 12.
        {1, 0, 5, 1, 5, false},  {1, 3, 3, 2, 0, true},  {1, 0, 30, 2, 24, true}, {3, 11, 3, 3, 12, false},
        {2, 3, -3, 2, 0, false}, {2, 1, -3, 1, 4, true}, {1, 1, -3, 1, 1, false},
    };
    for (const auto& row : cases) {
        guest.set_cur_level(row.level);
        guest.set_cur_exp(row.exp);
        EXPECT_EQ(row.change > 0 ? guest.AddExp(row.change) : guest.RemoveExp(-row.change), row.moved);
        EXPECT_EQ(guest.cur_level(), row.level_after) << row.level << " " << row.change;
        EXPECT_EQ(guest.cur_exp(), row.exp_after) << row.level << " " << row.change;
    }
    game.Restart();
    const ManagementInfo& stored = *game.user().GetManagermentList()->management_normal(0);
    EXPECT_EQ(stored.cur_level(), 1);
    EXPECT_FALSE(stored.is_new());
}

TEST(ManagementList, CustomersWhoCameMeanwhileFillTheRoomThatIsLeft) {
    // At the first shop grade there is room for 3, and one comes every 20 s.
    const struct {
        int present, seconds, added;
        // After 50 s in an empty shop two have come, at 20 and 40, and the third is due in 60 - 50
        // = 10. Once the room is full, the wait starts again at 20. A clock that was set back adds
        // nobody and starts the wait again as well.
        float next;
    } cases[] = {{0, 15, 0, 5},   {0, 50, 2, 10}, {1, 50, 2, 20}, {2, 500, 1, 20},
                 {3, 500, 0, 20}, {3, 15, 0, 5},  {0, -50, 0, 20}};
    SavedGame game;
    ManagementList& shop = *game.user().GetManagermentList();
    for (const auto& row : cases) {
        // Customers of the row before would take up room, so each row starts with an empty shop.
        shop.guests_record_info().clear();
        for (int id = 1; id <= row.present; ++id)
            shop.ComingGuest({kGuestNormal, id, 0, kGuestNowhere});
        // Stores the moment from which the absence is counted, so it has to come before the clock
        // moves.
        shop.ResetManagementTimeInfo();
        engine::Clock::Advance(row.seconds);
        shop.ReadManagementTimeInfo();
        EXPECT_EQ(shop.record_add_guest_num(), row.added) << row.present << " " << row.seconds;
        EXPECT_EQ(shop.coming_time(), row.next) << row.present << " " << row.seconds;
    }
}

TEST(ManagementList, WhoIsInTheShopIsThereAfterARestart) {
    SavedGame game;
    ManagementList& shop = *game.user().GetManagermentList();
    shop.guests_record_info().clear();
    shop.ComingGuest({kGuestNormal, 4, 1, kGuestNowhere});
    shop.ComingGuest({kGuestSpacial, 2, 0, kGuestRight});
    // Replaces the state of a customer who is present: the third field goes from 1 to 0 and the
    // place becomes the middle, stored as 1. For one who isn't there, as in the next call, it must
    // not add an entry.
    shop.UpdateGuest({kGuestNormal, 4, 0, kGuestMiddle});
    shop.UpdateGuest({kGuestNormal, 9, 0, kGuestMiddle});  // isn't there
    shop.ServeGuestFaild(kGuestNormal, 9);
    // Customer 4 is at index 3. The points lift him to his second level, which is why his mission
    // and tips are looked up at index 1 below.
    shop.management_normal(3)->AddExp(6);
    shop.UpdateSpacialMissionComplete(1);
    EXPECT_EQ(game.record(kRecordGuests), "[{0,4,0,1}.{1,2,0,2}]");
    game.ExpectFailedCheck("AddGuestRecordInfo");
    // This one is already present, so the call fails its check and must leave the entry as it was:
    // the last record of this test still has 0 and the right side.
    shop.ComingGuest({kGuestSpacial, 2, 5, kGuestLeft});

    game.Restart();
    EXPECT_TRUE(shop.ExistGuestRecordInfo(kGuestNormal, 4));
    const ManagementInfo& normal = *shop.management_normal(3);
    EXPECT_EQ(normal.pos_type(), kGuestMiddle);
    EXPECT_EQ(normal.GetMissionId(), normal.static_management()->guest_mission_id(1, 0));
    EXPECT_EQ(normal.GetTipsId(), normal.static_management()->guest_mission_tips_id(1, 0));
    const SpacialManagementInfo& special = *shop.management_spacial(1);
    EXPECT_EQ(special.complete_mission_index(), 1);
    EXPECT_EQ(special.GetNextMissionId(), special.spacial_management()->dress_mission_ids()[1]);
    EXPECT_EQ(shop.GetSpacialManagementFromMission(special.GetNextMissionId()), &special);
    EXPECT_EQ(special.GetTipsId(), special.spacial_management()->guest_mission_tips_id(1));
    shop.ServeGuestSuccess(kGuestNormal, 4);
    EXPECT_EQ(game.record(kRecordGuests), "[{1,2,0,2}]");
}

TEST(ManagementList, OddRecordsNeitherStopTheGameNorPointAnywhere) {
    SavedGame game({{kRecordManagement, "[{-3,2}.{50,1}.{x}]"}, {kRecordGuestTime, "2026"}});
    const ManagementList& shop = *game.user().GetManagermentList();
    // Stored levels are brought into range: -3 becomes 1 and 50 becomes the highest level.
    EXPECT_EQ(shop.management_normal(0)->cur_level(), 1);
    EXPECT_EQ(shop.management_normal(1)->cur_level(), shop.management_normal(1)->level_max());
    // A stored time that is cut short must not count as a long absence that fills the shop.
    EXPECT_EQ(shop.record_add_guest_num(), 0);

    // An unknown customer, an entry that is too short, an unknown kind and a state that doesn't
    // exist: each is dropped, so the list ends up empty. The checks they fail are announced before
    // the restart that reads them.
    Common::SharedRecord()->SetRecord(kRecordGuests, "[{0,99,7,1}.{0,1}.{7,1,1,1}.{0,2,55,0}]");
    for (const char* place : {"management_normal", "guest_mission_id", "GetMissionId", "GameObject/Role/"})
        game.ExpectFailedCheck(place);
    game.Restart();
    EXPECT_EQ(shop.guests_record_info().size(), 0u);
}

TEST(ManagementList, PaidSummonsGrowDearerDuringTheDay) {
    SavedGame game;
    const ManagementList& shop = *game.user().GetManagermentList();
    for (const int price : {2, 2, 4}) {
        // The price is asked before the purchase is counted: the first two cost 2, and after them
        // the next costs 4.
        EXPECT_EQ(shop.GetNextSummonConsume(), price);
        EXPECT_TRUE(game.user().GetDayWorkList()->UseSummonGuestForBuy());
    }
}
