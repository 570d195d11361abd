/*
 * Checks the shared mission and needs collections inside a running game. A mission is displayed,
 * accepted, fulfilled by a reported process, committed and cooled down, while a need is started,
 * asked for, paused and ended. Both collections are reached through RuntimeInfo, so a test builds
 * its game object first and then works on the state that object has set up. Game time moves only
 * when the player object runs, waits or goes away, which lets the tests step over long delays.
 */
#include <gtest/gtest.h>

#include <set>

#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Mission/GameMission.h"
#include "Implementary/GameObject/Mission/MissionCollection.h"
#include "Implementary/GameObject/Mission/NeedsCollection.h"
#include "Implementary/GameObject/Prop/GameCellsProp.h"
#include "Implementary/GameObject/Prop/PropCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "tests/support/LabGame.h"
#include "tests/support/SavedGame.h"

namespace {

// kTasks is the number of real types, 4, and serves as loop bound and modulus. kNone lies below
// the first type so that it can never be mistaken for one.
enum : EGameMissionType { kNone = -1, kShare, kMoreGames, kRate, kUseProp, kTasks };

MissionCollection& Missions() {
    return *RuntimeInfo::SharedMissionCollection();
}

NeedsCollection& Needs() {
    return *RuntimeInfo::SharedNeedsCollection();
}

// Finds the current need by offering each type in turn and returning the first that is taken, or
// kNone. The tests call it repeatedly and rely on a probe leaving the need as it was.
EGameMissionType Asked() {
    for (EGameMissionType type = 0; type < kTasks; ++type)
        if (Needs().NeedItemStart(type, true)) return type;
    return kNone;
}

TEST(RoomTasks, TheGameItselfHasNone) {
    SavedGame game;
    game.ExpectFailedCheck("UpdateNeedItem");
    game.ExpectFailedCheck("game_mission");
    Missions().InitGameMissions();
    std::vector<GameMission*> missions;
    Missions().GetDisplayMissions(missions, 3);
    // The list started empty, so the three null entries come from the call: it fills up to the
    // requested count even without missions.
    EXPECT_EQ(missions, std::vector<GameMission*>(3, nullptr));
    EXPECT_FALSE(Missions().game_mission(0));
    EXPECT_FALSE(Needs().NeedStart());
}

TEST(RoomTasks, GoThroughTheirStagesAcrossLaunchesAndTimeAway) {
    LabGame game;
    Missions().InitGameMissions();
    std::vector<GameMission*> missions;
    Missions().GetDisplayMissions(missions, 2);
    ASSERT_EQ(missions, (std::vector{Missions().game_mission(kShare), Missions().game_mission(kMoreGames)}));
    // Reported before the mission is accepted, so it must not count; the mission is still
    // unfulfilled after Accept.
    Missions().HandleMissionProcess(kProcessShare, -1, -1, -1);
    EXPECT_TRUE(missions[0]->Accept());
    EXPECT_FALSE(Missions().game_mission(kRate)->Accept());
    game.player.Run(0.2f);
    EXPECT_FALSE(missions[0]->IsFulfil());

    game.Restart();
    ASSERT_TRUE(game.player.WaitForScreen(kScreenHomePage));
    Missions().InitGameMissions();
    // Fetched again after the restart, because pointers obtained before it belong to the earlier
    // launch.
    GameMission& task = *Missions().game_mission(kShare);
    EXPECT_TRUE(Missions().HasMissionAccept());
    Missions().HandleMissionProcess(kProcessRate, -1, -1, -1);
    EXPECT_FALSE(task.IsFulfil());
    Missions().HandleMissionProcess(kProcessShare, -1, -1, -1);
    EXPECT_TRUE(task.IsFulfil());
    task.Commit();
    task.CoolingDown();
    // Time away counts towards the cooldown: it still holds after 27 seconds and is over once 4
    // more have been played, about 31 in total.
    game.player.GoAway(27);
    EXPECT_TRUE(task.IsCoolingDown());
    game.player.Run(4);
    EXPECT_TRUE(task.IsReady());
}

TEST(Needs, FollowEachOtherAfterAPauseUntilTheyAreEnded) {
    LabGame game("free", 0.25f);
    game.ExpectFailedCheck("NeedsCollection");  // no stage is built on the town map
    ASSERT_TRUE(Needs().NeedStart());
    const EGameMissionType first = Asked();
    // The modulo turns the last type, 3, into 0, so this is a valid type other than the current
    // one. It is refused although its callback would agree.
    EXPECT_FALSE(Needs().NeedItemEnd((first + 1) % kTasks, [] { return true; }, true));
    EXPECT_TRUE(Needs().NeedItemEnd(
        first, [] { return false; }, true));
    EXPECT_EQ(Asked(), first);

    // Tells whether the need appears or disappears about the given number of seconds from now. For
    // 25 it runs 24 seconds, fails if the change came early, then allows 2 more. False therefore
    // also covers a change that never comes.
    const auto changes_after = [&](float seconds) {
        const bool asked = Asked() != kNone;
        game.player.Run(seconds - 1);
        if ((Asked() != kNone) != asked) return false;
        return game.player.WaitUntil([&] { return (Asked() != kNone) != asked; }, 2);
    };
    game.player.Run(3);
    Needs().CheckNeedItem();
    EXPECT_TRUE(changes_after(25));
    Needs().CancelCheckNeedItem();  // it stops no pause
    EXPECT_TRUE(changes_after(8));
    EXPECT_TRUE(Needs().NeedItemEnd(
        Asked(), [] { return true; }, true));
    Needs().CancelCheckNeedItem();
    EXPECT_TRUE(changes_after(5));
    Needs().CancelCheckNeedItem();
    // With the check cancelled, the need no longer lapses after 25 seconds as it did above.
    EXPECT_FALSE(changes_after(25));
    Needs().NeedItemComplete();
    Needs().NeedEnd();
    EXPECT_FALSE(changes_after(5));
}

TEST(Needs, DoNotAskForWhatIsDone) {
    LabGame game;
    game.ExpectFailedCheck("NewNeedItem");
    const auto possible = [] {
        std::set<EGameMissionType> types;
        // Draws often enough for each of the four types to turn up, and stops as soon as no need
        // can be started.
        for (int draw = 0; draw < 40 && Needs().NeedStart(); ++draw)
            types.insert(Asked());
        return types;
    };
    EXPECT_EQ(std::ssize(possible()), kTasks);
    UserInfo::SharedUserInfo()->set_is_rate(true);
    RuntimeInfo::SharedPropCollection()->GetCellPropForCloth(kClothHair)->set_current_icon_index(0);
    // Being rated rules out kRate, and the chosen hair icon rules out kUseProp.
    EXPECT_EQ(possible(), (std::set<EGameMissionType>{kShare, kMoreGames}));
}

}  // namespace
