/*
 * Checks where a step back leads, through the display's back button or the back key. Each test
 * launches a game, brings the player to a screen by the autoplay helpers, opens shelves or panels
 * there, and steps back until the screen changes. GoBack serves the display button and waits out
 * the loading screen, while the key is pressed directly where a test must look at the moment in
 * between.
 */
#include <gtest/gtest.h>

#include "autoplay/ClothShopFlow.h"
#include "autoplay/FrontEndFlow.h"
#include "autoplay/HudFlow.h"
#include "autoplay/RoomFlow.h"
#include "Implementary/Data/Dynamic/GameRecordManager.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Play/Room/GameTessaray.h"
#include "Implementary/Screen/Shared/RunningScreen.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/Common.h"
#include "tests/support/Glances.h"
#include "tests/support/LaunchedGame.h"

namespace {

// The screen on which the player stands after the display's back button.
EGameScreenID GoBack(ScriptedPlayer& player) {
    player.Run(1);
    EXPECT_TRUE(player.Touch(kViewPlayerInfo, "Node_player_info/Image_back"));
    player.Run(1);
    // A step that stays on the same screen, such as closing a shelf, passes here at once; one that
    // leaves must first get through loading.
    player.WaitUntil([] { return ScriptedPlayer::screen() != kScreenLoading; });
    return player.screen();
}

}  // namespace

TEST(BackStep, EachHouseLeadsToTheTownOverItsFirstMenuAndTheTownHome) {
    BlindGame game("walk");
    ASSERT_TRUE(GoToScreen(game.player, kScreenLevels));
    EXPECT_EQ(GoBack(game.player), kScreenTown);
    // With a shelf open the way out takes two steps: the first returns to the shop's own menu, so
    // the screen stays the same, and the second leads to the town.
    ASSERT_TRUE(GoToScreen(game.player, kScreenClothShop) && OpenShelf(game.player, kShelfStar12));
    EXPECT_EQ(GoBack(game.player), kScreenClothShop);
    EXPECT_EQ(GoBack(game.player), kScreenTown);
    ASSERT_TRUE(GoToScreen(game.player, kScreenMakeover) && OpenMakeupHandle(game.player));
    EXPECT_EQ(GoBack(game.player), kScreenMakeover);
    EXPECT_EQ(GoBack(game.player), kScreenTown);
    ASSERT_TRUE(game.player.WaitForScreen(kScreenTown));
    EXPECT_EQ(GoBack(game.player), kScreenHomePage);

    ASSERT_TRUE(GoToScreen(game.player, kScreenTessaray) && WaitForRoom(game.player));
    // The step is written to the record and then read back, so that the running game takes it over
    // without a restart. The same room then leads back to the home page instead of the town.
    Common::SharedRecord()->SetRecord(kRecordTutorStep, 3);
    User().ReadTutorStep();
    EXPECT_EQ(GoBack(game.player), kScreenHomePage) << "she doesn't know the town yet";
}

// Each row gives the appointment she came with, the presses needed, and the appointment and play
// mode she leaves with. In the first row the tag 12 comes back as the object id, with -1 as the
// new tag. In the play rows the cloth id 30 becomes 0 and the type stays.
TEST(BackStep, TheClothesShopGivesThePlayerBackToWhereSheCameFrom) {
    const struct {
        ScreenAppointState came_for;
        int presses;  // from an open shelf
        ScreenAppointState leaves_with;
        EGamePlayMode mode;
    } cases[] = {
        {{kAppointShowCloth, 30, 12}, 1, {kAppointBackToLevels, 12, -1}, kPlayShopping},
        {{kAppointPlayFree, 30, -1}, 2, {kAppointPlayFree, 0, -1}, kPlayFreedom},
        {{kAppointPlayCustomer, 30, -1}, 1, {kAppointPlayCustomer, 0, -1}, kPlayGuest},
        {{kAppointPlayCustomer, 0, -1}, 2, {kAppointPlayCustomer, 0, -1}, kPlayGuest},
        {{kAppointPlayLevel, 30, -1}, 1, {kAppointPlayLevel, 0, -1}, kPlayLevel},
    };
    BlindGame game("walk");
    for (const auto& [came_for, presses, leaves_with, mode] : cases) {
        SCOPED_TRACE(testing::Message() << "type " << came_for.state_type << ", cloth " << came_for.obj_id);
        ASSERT_TRUE(GoToScreen(game.player, kScreenClothShop) && OpenShelf(game.player, kShelfStar12));
        // Set only after the shelf is open, so that the presses alone act on it.
        Screens().SetScreenAppointState(came_for.state_type, came_for.obj_id, came_for.tag);
        for (int press = 0; press < presses; ++press) {
            game.player.Run(1);
            // Checked before each press, so the last press must be the one that leaves. With two
            // presses, the first may only close the shelf.
            ASSERT_EQ(game.player.screen(), kScreenClothShop);
            game.player.PressBack();
        }
        // No time runs after the last press, so the appointment is read while loading is still
        // under way.
        ASSERT_EQ(game.player.screen(), kScreenLoading);
        const ScreenAppointState& now = Screens().screen_appoint_state();
        EXPECT_EQ(std::tie(now.state_type, now.obj_id, now.tag),
                  std::tie(leaves_with.state_type, leaves_with.obj_id, leaves_with.tag));
        EXPECT_EQ(RuntimeInfo::SharedRuntimeInfo()->cur_game_play_mode(), mode);
        Screens().LoadingAndGoToScreen(kScreenTown);  // nobody really waits for her there
    }
}

TEST(BackStep, InTheShopRoomTheKeyClosesOnePanelAtATimeAndThenLeaves) {
    BlindGame game("walk");
    ASSERT_TRUE(GoToScreen(game.player, kScreenTessaray) && WaitForRoom(game.player));
    // Opened in the order turnover, tasks, card, skin. The key has to close them in reverse, the
    // latest first.
    FindView<GameTessaray>(kViewTessaray)->EnterTurnoverMenu(nullptr);
    Hud().EnterDayWork();
    Hud().EnterPlayerDetail();
    Hud().EnterComplexion(nullptr);
    game.player.Run(1);
    // Names the open panels from the latest to the earliest. After the first press skin is gone
    // and the parts join to "card tasks turnover". The first part is made a std::string so that +
    // joins text.
    const auto open = [] {
        return std::string(HudShows("Panel_complexion") ? "skin " : "") +
               (HudShows("Panel_player_detail") ? "card " : "") +
               (HudShows("Panel_daywork") ? "tasks " : "") +
               (ScriptedPlayer::IsShown(kViewTessaray, "Panel_turnover_menu") ? "turnover" : "");
    };
    for (const char* left : {"card tasks turnover", "tasks turnover", "turnover", ""}) {
        game.player.PressBack();
        game.player.Run(0.6f);
        EXPECT_EQ(open(), left);
    }

    Hud().EnterAchievement();
    // QuitUI has to report that it closed something. With the achievements gone, the next press of
    // the key leaves the room.
    ASSERT_TRUE(Screens().current_scene()->QuitUI());
    game.player.Run(0.6f);
    EXPECT_FALSE(HudShows("Panel_achievement"));
    game.player.PressBack();
    EXPECT_TRUE(game.player.WaitForScreen(kScreenTown));
}
