/*
 * Runs the mission board and the reward view on a bare LabGame, without the screens around them.
 * The fixture loads the layout, builds the view on it and fills the shared mission collection; the
 * tests then move tasks through their states and let frames run until the board reacts. What the
 * board shows is read back from its nodes, and presses go to the middle of a named node. The
 * reward test does the same for a RewardView of its own.
 */
#include "Implementary/Screen/Play/MissionView.h"

#include <gtest/gtest.h>

#include "autoplay/StoreFlow.h"
#include "engine/ui/CheckBox.h"
#include "engine/ui/GlyphText.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Mission/GameMission.h"
#include "Implementary/GameObject/Mission/MissionCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/RewardView.h"
#include "Implementary/Screen/ViewManager.h"
#include "tests/support/LabGame.h"

namespace {

// The values 0 to 2 are handed to game_mission as they stand.
enum : EGameMissionType { kShare, kMoreGames, kRate };

engine::Node* AddLayoutOf(LabGame& game, EViewId id) {
    return game.AddLayout(ViewManager::SharedLayoutManager()->GetLayerFilePath(id));
}

// As the game builds other views; these two it never does.
template <class T>
engine::Retained<T> Build(EViewId id, engine::Node* root) {
    const auto view = engine::Make<T>(id);
    view->Initialize();
    view->InitView(root);
    view->RefreshData();
    return view;
}

class MissionViewTest : public testing::Test {
protected:
    // This body runs after the member initialisers, so the view is already built when the missions
    // are set up.
    MissionViewTest() { missions.InitGameMissions(); }

    GameMission& task(EGameMissionType type) { return *missions.game_mission(type); }
    // Brings the three tasks to the accepted state without the announcements that the board would
    // play.
    void AcceptThree() {
        for (const EGameMissionType type : {kShare, kMoreGames, kRate}) {
            task(type).Active();
            task(type).Accept();
        }
    }
    engine::Node* Find(const std::string& names) { return player.Find(root, names); }
    void Press(const std::string& names) { player.TouchAt(player.Middle(Find(names))); }
    // One character for each dot, x for the selected one, so "x.." means the first of three. The
    // loop ends at the first number that has no check box.
    std::string Dots() {
        std::string dots;
        for (int i = 1; auto* dot = engine::As<engine::CheckBox>(Find("CheckBox_dot_" + std::to_string(i)));
             ++i)
            dots += dot->selected() ? 'x' : '.';
        return dots;
    }
    static int coins() { return UserInfo::SharedUserInfo()->GetEconomyList()->user_economy().coin; }

    // The order of these members matters: player, root and view are each made from the ones above
    // them, and the view is destroyed before the game it lives in.
    LabGame game;
    ScriptedPlayer& player = game.player;
    MissionCollection& missions = *RuntimeInfo::SharedMissionCollection();
    engine::Node* root = AddLayoutOf(game, kViewMission);
    engine::Retained<MissionView> view = Build<MissionView>(kViewMission, root);
    MissionView& board = *view;
};

TEST_F(MissionViewTest, AnnouncesThreeNewTasksOneAfterTheOther) {
    board.CheckMission(true);
    player.Run(1.5f);
    player.SavePicture("task_come");
    // A refresh in the middle of an announcement must neither open the list nor break the
    // announcement off.
    board.RefreshMissionCheck();
    EXPECT_TRUE(board.IsShowMissionCome());
    EXPECT_FALSE(board.IsShowMissionList() || missions.HasMissionAccept());
    player.Run(1.5f);
    // After three seconds the first task is accepted and the second still waits, which shows that
    // they do not come together.
    EXPECT_TRUE(task(kShare).IsAccept() && task(kMoreGames).CanAccept());
    player.Run(7);
    EXPECT_TRUE(task(kRate).IsAccept());
    EXPECT_FALSE(board.IsShowMissionMenu());
}

TEST_F(MissionViewTest, TheCarouselTurnsOnceATouchAndOnlyItsMiddleCardIsChosen) {
    AcceptThree();
    board.RefreshMissionCheck();
    player.Run(1.2f);
    player.SavePicture("task_list");
    std::string dots = Dots();
    for (const char* side : {"right", "right", "right", "left"}) {
        // The second touch lands while the cards still turn and must be ignored, or the dots would
        // move by two.
        for (int touch = 0; touch < 2; ++touch)
            Press(std::string("Image_arrow_") + side + "_shadow/Image_arrow");
        player.Run(0.8f);
        dots += " " + Dots();
    }
    // From the first card: right to the second, right to the third, right again round to the
    // first, and left back round to the third.
    EXPECT_EQ(dots, "x.. .x. ..x x.. ..x");

    // Card 1 lies beside the middle here, so touching it must choose nothing. The touch is moved
    // 30 to the right of its centre.
    player.TouchAt(player.Middle(Find("Image_mission_1/Image_content")) + engine::Vec2{30, 0});
    player.Run(2);
    EXPECT_TRUE(board.IsShowMissionList());
    Press("Image_mission_2/Image_content");
    player.Run(2);
    EXPECT_FALSE(board.IsShowMissionMenu());
    // The third card is in the middle after the last turn, and choosing it fulfils kRate and marks
    // the user as having rated.
    EXPECT_TRUE(task(kRate).IsFulfil() && UserInfo::SharedUserInfo()->is_rate());
    board.RefreshMissionTips(&task(kRate));
    player.Run(1);
    EXPECT_EQ(engine::As<engine::BitmapText>(Find("Node_mission_tips/BitmapFontLabel_num"))->text(), "1/1");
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
    // This press comes too early to count: a second and a half later the task is still merely
    // fulfilled and the menu is still up.
    Press("Image_complete");
    player.Run(1.5f);
    player.SavePicture("task_complete");
    EXPECT_TRUE(task(kShare).IsFulfil() && board.IsShowMissionMenu());
    Press("Image_complete");
    // Pressed twice on purpose; the sum below would show a second payment.
    Press("Image_complete");
    ASSERT_TRUE(player.WaitUntil([&] { return coins() != before; }, 3));
    EXPECT_TRUE(task(kShare).IsCoolingDown());
    EXPECT_TRUE(TakeReward(player));
    // Checked after the reward has been taken, when a double payment would have made it 400.
    EXPECT_EQ(coins(), before + 200);

    board.RefreshMissionCheck();
    player.Run(1.2f);
    player.SavePicture("task_rests");
    // The resting task is kShare, type 0, yet it is looked for on card 2, so a card's number is
    // not the task's type.
    const auto* cooldown = engine::As<engine::Text>(Find("Image_mission_2/Text_cooldown"));
    const std::string time = cooldown->text();
    player.Run(1.1f);
    // The texts are compared as strings, which puts times in the right order while both have the
    // same number of digits.
    EXPECT_LT(cooldown->text(), time);
    EXPECT_TRUE(Find("Image_mission_2/Image_lock")->visible());
    EXPECT_FALSE(Find("Image_mission_2/Image_content")->visible());
}

TEST_F(MissionViewTest, ToastsTakeTurns) {
    AcceptThree();
    // A task that is not accepted must get no toast. If it did, the row below would have a fourth
    // x.
    board.RefreshMissionTips(&task(kRate + 1));  // not accepted
    for (const EGameMissionType type : {kShare, kMoreGames, kRate})
        board.RefreshMissionTips(&task(type));
    std::string seen;
    for (int toast = 0; toast < 4; ++toast) {
        const engine::Node* tips = Find("Node_mission_tips");
        // A toast counts once it is visible and has grown almost to full size; shrinking below
        // half ends it, so two toasts in a row are told apart.
        seen += player.WaitUntil([&] { return tips->visible() && tips->scale() > 0.9f; }, 1.5f) ? 'x' : '.';
        player.Run(1.8f);
        EXPECT_TRUE(player.WaitUntil([&] { return tips->scale() < 0.5f; }, 1.5f));
    }
    EXPECT_EQ(seen, "xxx.");
}

TEST(RewardView, ShowersByTheAmountAndCallsBackAtItsExit) {
    LabGame game;
    engine::Node* root = AddLayoutOf(game, kViewReward);
    const auto reward = Build<RewardView>(kViewReward, root);
    const auto* shower = engine::As<engine::Armature>(game.player.Find(root, "ani_reward"));
    // The amounts lie on both sides of the two borders: 199 is few, 200 and 399 are many, 400 is
    // the most.
    for (const auto& [coins, movement] :
         {std::pair{199, "few"}, {200, "many"}, {399, "many"}, {400, "most"}}) {
        std::string calls;
        EXPECT_FALSE(reward->IsRewardShow());
        reward->EnterReward(coins, [&] { calls += "entered "; });
        game.player.Run(0.4f);
        EXPECT_TRUE(shower->visible_in_tree());
        EXPECT_EQ(shower->movement(), movement);
        EXPECT_FALSE(game.player.Find(root, "BitmapFontLabel_coin")->visible());
        reward->ExitReward([&] { calls += "left"; });
        // No frame runs after ExitReward, so the second callback must have been called within it.
        // Both write to a string of this round and must not come later.
        EXPECT_EQ(calls, "entered left");
    }
}

}  // namespace
