/*
 * Checks smaller lists of the game: decorations, paintings, missions, rooms, tools and the parts
 * that count hits. They share the same pattern, in which a change is made through the list and
 * then looked up in its record or after a restart. Where a test needs a row with known numbers, it
 * writes a small JSON file into the game's folder and loads it into the static table before it
 * creates the object.
 */
#include <gtest/gtest.h>

#include <filesystem>

#include "tests/support/SavedGame.h"

TEST(DecorateList, ANewShopGradeStartsWithAnEmptyRoom) {
    SavedGame game;
    DecorateList& decorations = *game.user().GetDecorateList();
    const EShopItemId item = decorations.decorate_info(2)->GetCurDecorateShopItemID();
    // Collecting needs the item to be unlocked. In the record a collected decoration is 0 and the
    // others are 1.
    game.user().GetShopItemList()->ForceUnlock(item, true);
    EXPECT_TRUE(decorations.decorate_info(2)->Collect());
    EXPECT_FALSE(decorations.decorate_info(2)->Collect());
    EXPECT_EQ(game.record(kRecordDecorations), "{1,1,0,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1}");
    game.Restart();
    EXPECT_EQ(decorations.GetCollectNum(), 1);

    decorations.Reset();
    EXPECT_EQ(decorations.GetCollectNum(), 0);
    // A reset also locks the items again, so that the new room has to be bought anew.
    EXPECT_TRUE(game.user().GetShopItemList()->IsLock(item));
    EXPECT_GT(decorations.decorate_info(2)->GetCurDecorateEconomyCost(), 0);

    game.ExpectFailedCheck("ReadDecorationInfo");
    // Too short for the list, which fails a check, but the values that are there still count: two
    // zeros, two collected.
    Common::SharedRecord()->SetRecord(kRecordDecorations, "{0,1,0}");
    decorations.ReadDecorationInfo();
    EXPECT_EQ(decorations.GetCollectNum(), 2);
}

TEST(PaintingList, DeletesOnlyFilesOfItsFolder) {
    SavedGame game;
    const engine::Files& files = engine::Files::Get();
    const std::string outside = game.folder() + "outside.txt";
    // Moves the writable folder one level down, so that outside.txt lies next to it and not in it.
    // The folder must exist before the files are written.
    engine::Files::Get().SetWritablePath(game.folder() + "inner/");
    std::filesystem::create_directory(game.folder() + "inner");
    ASSERT_TRUE(files.Write(outside, "x") && files.Write(files.writable_path() + "a.jpg", "x"));
    PaintingList& paintings = *game.user().GetPaintingList();
    paintings.AddPaintingRecord("../outside.txt");
    paintings.AddPaintingRecord("a.jpg");
    // Two paintings are listed, so index 2 is past the end and the record must stay as it is.
    paintings.DeletePaintingRecord(2);
    EXPECT_EQ(game.record(kRecordPaintings), "{../outside.txt,a.jpg}");
    paintings.DeletePaintingRecord(0);
    // Index 0 again, because a.jpg moved up when the first entry went. The entry that leads out of
    // the folder disappears from the list, but its file has to stay.
    paintings.DeletePaintingRecord(0);
    EXPECT_TRUE(files.Exists(outside));
    EXPECT_FALSE(files.Exists(files.writable_path() + "a.jpg"));
    EXPECT_EQ(game.record(kRecordPaintings), "{}");
}

TEST(MissionInfo, CountsMatchingEventsAndCoolsDownWhileTheGameIsClosed) {
    SavedGame game;
    engine::Files::Get().Write(game.folder() + "rows.json", R"([
        {"ClassID":1,"Name":"","ProcessId":1,"Parm":"{4,5,6,2}","CoolDown":600,"RandomId":1,"EconomyId":1,
         "ResId":1}])");
    ASSERT_TRUE(StaticMissionTbl::SharedStaticMissionTbl()->Load("rows.json"));
    MissionInfo* mission = MissionInfo::Create(1);
    mission->Active();
    EXPECT_FALSE(mission->Handle(1, 4, 5, 6));  // not accepted yet
    mission->Accept();
    // Refused for another process, then for a different value, then for a missing one. None of
    // them may count, so the one match that follows gives 1/2.
    EXPECT_FALSE(mission->Handle(2, 4, 5, 6));
    EXPECT_FALSE(mission->Handle(1, 4, 9, 6));
    EXPECT_FALSE(mission->Handle(1, 4, 5));
    EXPECT_TRUE(mission->Handle(1, 4, 5, 6));

    // A new object knows nothing of the old one, so what it shows after reading must come from the
    // record.
    mission = MissionInfo::Create(1);
    mission->ReadMissionInfo();
    EXPECT_TRUE(mission->IsAccept());
    EXPECT_EQ(mission->process_info().GetProcessInfo(), "1/2");
    EXPECT_TRUE(mission->Handle(1, 4, 5, 6));
    EXPECT_TRUE(mission->IsHandleFulfil());

    mission->CoolingDown();
    engine::Clock::Advance(100);
    for (int launch = 0; launch < 2; ++launch) {  // saved again, it still knows when it began
        mission = MissionInfo::Create(1);
        mission->ReadMissionInfo();
        // 600 - 100 = 500 seconds, which is 8 minutes and 20 seconds. Saving the remaining time as
        // if the wait began now would change the second launch.
        EXPECT_EQ(mission->cooling_down_info().GetCoolingDown(), "00:08:20");
        mission->SaveMissionInfo();
    }
    engine::Clock::Advance(600);
    mission->ReadMissionInfo();
    EXPECT_FALSE(mission->IsCoolingDown());
}

TEST(RoomList, OnlyALockedRoomThatThePlayerCanPayIsOffered) {
    SavedGame game;
    RoomList& rooms = *game.user().GetRoomList();
    rooms.RoomPass(4);
    rooms.RoomPass(2);
    // Room 2 comes first although room 4 was passed before it; completing 2 brings up 4.
    EXPECT_EQ(rooms.GetPassRoom(), 2);
    rooms.RoomPassComplate(2);
    EXPECT_EQ(rooms.GetPassRoom(), 4);
    EXPECT_EQ(rooms.room(5)->static_room()->cls_id(), 6);

    for (EGameRoomType type = 0; type < 6; ++type) {
        const EShopItemId item = rooms.room(type)->static_room()->shop_item_id();
        // A room whose item is already unlocked must not be offered, so the item is locked again
        // before the purchase is tried.
        game.user().GetShopItemList()->ForceUnlock(item, false);
        EXPECT_FALSE(rooms.IsRoomCanUnlock(type));
        game.user().GetShopItemList()->Relock(item);
        const WealthPackage price = rooms.room(type)->GetRoomConsume();
        // A price of nothing in both currencies doesn't mean a gift: such a room is refused.
        const bool is_free = price == WealthPackage{};
        EXPECT_EQ(rooms.UnlockRoom(type), !is_free && rooms.IsRoomCanUnlock(type)) << type;
    }
}

TEST(ObjectLists, AllToolsAreOpenAndPartsCountTheirHits) {
    SavedGame game;
    EXPECT_EQ(game.user().GetItemList()->UnlockOneItem(), nullptr);
    EXPECT_NE(game.user().GetItemList()->item(17)->static_dressup_prop(), nullptr);
    EXPECT_EQ(game.user().GetItemList()->item(17)->static_handler_prop(), nullptr);
    EXPECT_EQ(game.user().GetDressMissionList()->mission(211)->static_dress_mission()->id(), 212);

    engine::Files::Get().Write(game.folder() + "rows.json", R"([
        {"ClassID":50,"SubType":6,"Name":"","Trigger":"{}","AniID":"{}","EventsParm":"[{107,2}.{115,1}]",
         "SoundID":"{}"}])");
    ASSERT_TRUE(StaticMonsterTbl::SharedStaticMonsterTbl()->Load("rows.json"));
    MonsterInfo& part = *MonsterInfo::Create(50);
    EXPECT_FALSE(part.IsHitDone());
    // Three rounds are more than the 2 and the 1 in EventsParm, so being done must still hold once
    // a count is exceeded.
    for (int i = 0; i < 3; ++i) {
        part.HitOnce();
        part.TriggerOnce();
    }
    EXPECT_TRUE(part.IsHitDone());
    EXPECT_TRUE(part.IsTriggerDone());
    EXPECT_EQ(part.current_reverse_trigger_num(), 0);

    game.ExpectFailedCheck("good");
    game.ExpectFailedCheck("role");
    EXPECT_EQ(game.user().GetGoodList()->good(0), nullptr);
    EXPECT_EQ(game.user().GetRoleList()->role(-1), nullptr);
}
