/*
 * Plays the town screen headlessly and checks what a player would see: the count of waiting
 * customers, the answers of the buildings, the parallax of the map and a tutorial tap. The fixture
 * shows the screen at construction, and its tests scroll a building to the middle, send touches
 * there and then let game time pass before they look. The last two tests launch a whole game from
 * a save instead, because they watch the way into the town and a running tutorial.
 */
#include "Implementary/Screen/Menu/GameSelectView.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "autoplay/FrontEndFlow.h"
#include "engine/anim/Armature.h"
#include "engine/ui/Text.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "tests/support/LaunchedGame.h"
#include "tests/support/ShownScreen.h"

using namespace engine;

namespace {

constexpr float kMapSettled = 2.2f;

class TownTest : public testing::Test {
protected:
    // The tint of a press is read from this "ani" child, not from the building node that holds it.
    Node* house(const std::string& building) { return ShownScreen::node(kViewTown, building + "/ani"); }
    // Sets the map so that the building's x lands on 320: one at x = 1000 asks for an inner
    // position of -680. The point is measured after the move, so it goes stale with the next
    // scroll.
    Vec2 Scroll(const std::string& building) {
        auto* map = As<ScrollView>(ShownScreen::node(kViewTown, "ScrollView_select"));
        map->SetInnerPosition({320 - ShownScreen::node(kViewTown, building)->position().x, 0});
        return ShownScreen::Middle(ShownScreen::node(kViewTown, building));
    }
    static bool IsBoxOpen() { return ShownScreen::IsShown(kViewMsgBox, "Panel_bg"); }

    ShownScreen stage{kScreenTown};
};

}  // namespace

TEST_F(TownTest, TellsHowManyCustomersWait) {
    auto* town = FindView<GameSelectView>(kViewTown);
    EXPECT_EQ(ShownScreen::IsShown(kViewTown, "Image_tessaray_gift"), stage.user().IsGiftComing());
    ManagementCollection& guests = *RuntimeInfo::SharedRoleCollection()->management_collection();
    // The first pass checks the state of the save as it is, the second adds one customer. With
    // nobody waiting, only the hidden bubble is checked, not its text.
    for (const int more : {0, 1}) {
        for (int i = 0; i < more; ++i)
            guests.GuestComing(false);
        town->RefreshTessarayTips();
        const int waiting = guests.GetGuestNum();
        EXPECT_EQ(ShownScreen::IsShown(kViewTown, "Image_tessaray_tips"), waiting > 0);
        const auto* text = As<Text>(ShownScreen::node(kViewTown, "Image_tessaray_tips/Text_tips"));
        EXPECT_TRUE(!waiting || text->text().find(std::to_string(waiting)) != std::string::npos)
            << text->text();
    }
}

TEST_F(TownTest, BuildingsAnswer) {
    // Two looks tell a message that opens at the release from one that opens up to 0.8 seconds
    // later.
    const struct {
        const char* building;
        bool at_release, later;  // when the message shows
        EGamePlayMode mode;      // of the trip that begins
    } cases[] = {
        {"Image_wish", false, false, kPlayNone},
        {"Image_competition", true, true, kPlayNone},
        {"Image_workshop", true, true, kPlayNone},
        {"Image_makeover", false, true, kPlayNone},  // for newer saves
        {"Image_level", false, false, kPlayLevel},
        {"Image_shopping", false, false, kPlayShopping},
    };
    EXPECT_EQ(ScriptedPlayer::Read(kViewTown, "Image_level/Image_tips/Text_tips"), "Levels");
    RuntimeInfo& runtime = *RuntimeInfo::SharedRuntimeInfo();
    for (const auto& [building, at_release, later, mode] : cases) {
        SCOPED_TRACE(building);
        stage.Show(kScreenTown);
        stage.Wait(kMapSettled);
        // Without this reset, the mode left by an earlier row could pass for the trip of this one.
        runtime.set_cur_game_play_mode(kPlayNone);
        stage.Tap(Scroll(building));
        EXPECT_EQ(IsBoxOpen(), at_release);
        stage.Wait(0.8f);
        EXPECT_EQ(IsBoxOpen(), later);
        stage.Wait(0.6f);
        EXPECT_EQ(runtime.cur_game_play_mode(), mode);
        EXPECT_EQ(house(building)->color(), Color3::kWhite);
        EXPECT_FALSE(ShownScreen::IsUiLocked());
    }
}

TEST_F(TownTest, AFingerThatSlidesOffLeavesTheHouseAlone) {
    stage.Wait(kMapSettled);
    const Vec2 place = Scroll("Image_competition");
    stage.Touch(TouchPhase::kBegan, place);
    // The touch is followed by one frame before the tint is read.
    stage.Step();
    EXPECT_EQ(house("Image_competition")->color(), Color3::kGrey);
    // The finger leaves straight upwards. This building opens its message at the release, so a
    // closed box shows that the tap was dropped.
    stage.Touch(TouchPhase::kMoved, place + Vec2(0, 420));
    stage.Touch(TouchPhase::kEnded, place + Vec2(0, 420));
    stage.Wait(1);
    EXPECT_EQ(house("Image_competition")->color(), Color3::kWhite);
    EXPECT_FALSE(IsBoxOpen());
}

TEST_F(TownTest, FartherLayersMoveLess) {
    stage.Wait(kMapSettled);
    const auto x = [](const char* layer) { return ShownScreen::node(kViewTown, layer)->ToWorld().x; };
    const float near = x("Node_near_bg"), middle = x("Node_middle_bg"), far = x("Node_far_bg");
    As<ScrollView>(ShownScreen::node(kViewTown, "ScrollView_select"))->ScrollToRight(0.2f);
    stage.Wait(0.5f);
    const float moved = x("Node_near_bg") - near;
    // Rules out a map that stood still, for which the two ratios below would hold trivially. If
    // the near layer moves by -800, the middle one moves by -400 and the far one by -100.
    EXPECT_LT(moved, -500);
    EXPECT_NEAR(x("Node_middle_bg") - middle, moved / 2, 1);
    EXPECT_NEAR(x("Node_far_bg") - far, moved / 8, 1);
}

TEST(Town, OnATabletHillsAndCloudsKeepTheirHeight) {
    const ScreenOf size("192x256");
    BlindGame game("free");
    std::vector<float> heights[2];
    // Heights are noted from the first town frame on, so a jump while the screen is still coming
    // in is caught too.
    game.player.set_after_frame([&] {
        if (game.player.screen() != kScreenTown) return;
        for (const int layer : {0, 1})
            if (const Node* found = game.player.Find(kViewTown, layer ? "Node_far_bg" : "Node_middle_bg"))
                heights[layer].push_back(found->ToWorld().y);
    });
    ASSERT_TRUE(GoToScreen(game.player, kScreenTown));
    game.player.Run(kMapSettled);
    for (const auto& layer : heights)
        EXPECT_THAT(layer, testing::Each(layer.front()));
}

TEST(Town, ASwipeDoesNotKeepTheMapFromTheHouseOfATutorial) {
    BlindGame game("step8");
    ASSERT_TRUE(GoToScreen(game.player, kScreenTown));
    // The swipe comes before the tutorial's hand is shown, so the map is already displaced when
    // the game has to point at a house.
    game.player.Drag({100, 500}, {600, 500});
    ASSERT_TRUE(game.player.WaitUntil(ScriptedPlayer::IsHandShown, 5));
    ASSERT_TRUE(game.player.FollowHand());
    EXPECT_TRUE(game.player.WaitUntil([] { return ScriptedPlayer::screen() != kScreenTown; }, 5));
}
