#include "Implementary/Screen/Play/MissionView.h"

#include <gtest/gtest.h>

#include "autoplay/StoreFlow.h"
#include "engine/ui/CheckBox.h"
#include "engine/ui/GlyphText.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Mission/GameMission.h"
#include "Implementary/GameObject/Mission/MissionCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/RewardView.h"
#include "tests/support/LabGame.h"

namespace {

enum : EGameMissionType { kShare, kMoreGames, kRate };

class MissionViewTest : public testing::Test {
protected:
    MissionViewTest() { missions.InitGameMissions(); }

    GameMission& task(EGameMissionType type) { return *missions.game_mission(type); }
    void AcceptThree() {
        for (const EGameMissionType type : {kShare, kMoreGames, kRate}) {
            task(type).Active();
            task(type).Accept();
        }
    }
    void Press(const std::string& names) { player.TouchAt(player.Middle(player.Find(kViewMission, names))); }
    std::string Dots() {
        std::string dots;
        for (int i = 1; auto* dot = engine::As<engine::CheckBox>(
                            player.Find(kViewMission, "CheckBox_dot_" + std::to_string(i)));
             ++i)
            dots += dot->selected() ? 'x' : '.';
        return dots;
    }
    static int coins() { return UserInfo::SharedUserInfo()->GetEconomyList()->user_economy().coin; }

    LabGame game;
    ScriptedPlayer& player = game.player;
    MissionCollection& missions = *RuntimeInfo::SharedMissionCollection();
    MissionView& board = game.Open<MissionView>(kViewMission);
};

TEST_F(MissionViewTest, AnnouncesThreeNewTasksOneAfterTheOther) {
    board.CheckMission(true);
    player.Run(1.5f);
    player.SavePicture("task_come");
    board.RefreshMissionCheck();
    player.PressBack();
    EXPECT_TRUE(board.IsShowMissionCome());
    EXPECT_FALSE(board.IsShowMissionList() || missions.HasMissionAccept());
    player.Run(1.5f);
    EXPECT_TRUE(task(kShare).IsAccept() && task(kMoreGames).CanAccept());
    player.Run(7);
    EXPECT_TRUE(task(kRate).IsAccept());
    EXPECT_FALSE(board.IsShowMissionMenu());
    EXPECT_EQ(player.screen(), kScreenTown);
}

TEST_F(MissionViewTest, TheCarouselTurnsOnceATouchAndOnlyItsMiddleCardIsChosen) {
    AcceptThree();
    board.RefreshMissionCheck();
    player.Run(1.2f);
    player.SavePicture("task_list");
    std::string dots = Dots();
    for (const char* side : {"right", "right", "right", "left"}) {
        for (int touch = 0; touch < 2; ++touch)
            Press(std::string("Image_arrow_") + side + "_shadow/Image_arrow");
        player.Run(0.8f);
        dots += " " + Dots();
    }
    EXPECT_EQ(dots, "x.. .x. ..x x.. ..x");

    player.TouchAt(player.Middle(player.Find(kViewMission, "Image_mission_1/Image_content")) +
                   engine::Vec2{30, 0});
    player.Run(2);
    EXPECT_TRUE(board.IsShowMissionList());
    Press("Image_mission_2/Image_content");
    player.Run(2);
    EXPECT_FALSE(board.IsShowMissionMenu());
    EXPECT_TRUE(task(kRate).IsFulfil() && UserInfo::SharedUserInfo()->is_rate());
    EXPECT_EQ(
        engine::As<engine::BitmapText>(player.Find(kViewMission, "Node_mission_tips/BitmapFontLabel_num"))
            ->text(),
        "1/1");
    player.SavePicture("task_toast");
}

TEST_F(MissionViewTest, ARewardTakesTheListsPlaceIsPaidOnceAndItsTaskThenRests) {
    AcceptThree();
    board.RefreshMissionCheck();
    player.Run(1.2f);
    Press("Image_close");
    task(kShare).Fulfil();
    board.CheckMission(true);
    ASSERT_TRUE(player.WaitUntil([&] { return board.IsShowMissionComplete(); }, 2));
    const int before = coins();
    player.Run(1);
    Press("Image_complete");
    player.Run(1.5f);
    player.SavePicture("task_complete");
    EXPECT_TRUE(task(kShare).IsFulfil() && board.IsShowMissionMenu());
    Press("Image_complete");
    Press("Image_complete");
    ASSERT_TRUE(player.WaitUntil([&] { return coins() != before; }, 3));
    EXPECT_TRUE(task(kShare).IsCoolingDown());
    EXPECT_TRUE(TakeReward(player));
    EXPECT_EQ(coins(), before + 200);

    board.RefreshMissionCheck();
    player.Run(1.2f);
    player.SavePicture("task_rests");
    const std::string time = player.Read(kViewMission, "Image_mission_2/Text_cooldown");
    player.Run(1.1f);
    EXPECT_LT(player.Read(kViewMission, "Image_mission_2/Text_cooldown"), time);
    EXPECT_TRUE(player.IsShown(kViewMission, "Image_mission_2/Image_lock"));
    EXPECT_FALSE(player.IsShown(kViewMission, "Image_mission_2/Image_content"));
}

TEST_F(MissionViewTest, ToastsTakeTurns) {
    AcceptThree();
    board.RefreshMissionTips(&task(kRate + 1));  // not accepted
    for (const EGameMissionType type : {kShare, kMoreGames, kRate})
        board.RefreshMissionTips(&task(type));
    std::string seen;
    for (int toast = 0; toast < 4; ++toast) {
        const engine::Node* tips = player.Find(kViewMission, "Node_mission_tips");
        seen += player.WaitUntil([&] { return tips->visible() && tips->scale() > 0.9f; }, 1.5f) ? 'x' : '.';
        player.Run(1.8f);
        EXPECT_TRUE(player.WaitUntil([&] { return tips->scale() < 0.5f; }, 1.5f));
    }
    EXPECT_EQ(seen, "xxx.");
}

TEST(RewardView, ShowersByTheAmountAndCallsBackAtItsExit) {
    LabGame game;
    RewardView& reward = game.Open<RewardView>(kViewReward);
    const auto* shower = engine::As<engine::Armature>(game.player.Find(kViewReward, "ani_reward"));
    for (const auto& [coins, movement] :
         {std::pair{199, "few"}, {200, "many"}, {399, "many"}, {400, "most"}}) {
        std::string calls;
        EXPECT_FALSE(reward.IsRewardShow());
        reward.EnterReward(coins, [&] { calls += "entered "; });
        game.player.PressBack();
        game.player.Run(0.4f);
        EXPECT_TRUE(shower->visible_in_tree());
        EXPECT_EQ(shower->movement(), movement);
        EXPECT_FALSE(game.player.IsShown(kViewReward, "BitmapFontLabel_coin"));
        reward.ExitReward([&] { calls += "left"; });
        EXPECT_EQ(calls, "entered left");
    }
    EXPECT_EQ(game.player.screen(), kScreenTown);
}

}  // namespace
