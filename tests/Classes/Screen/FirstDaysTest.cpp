#include <gtest/gtest.h>

#include <set>
#include <string>

#include "autoplay/CustomerFlow.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "tests/support/LaunchedGame.h"

// The tutorials of the shop, 1 to 7, played by somebody who knows nothing but to follow the hand.
namespace {

constexpr ETutorId kTutorShopping = 8;
constexpr size_t kSteps = 28;
constexpr int kMostMoves = 2500;  // between two hands; she serves up to three customers meanwhile
constexpr float kCoarseFrame = 0.1f;

ETutorId Tutorial() {
    const UserInfo* user = UserInfo::SharedUserInfo();
    return user->is_loaded() ? user->user_tutor_step_id() : 0;
}

// Tells the steps apart. Empty when no hand comes any more.
std::string PlayToNextHand(ScriptedPlayer& player) {
    for (int moves = 0; moves < kMostMoves && Tutorial() < kTutorShopping; ++moves) {
        if (player.WaitUntil(ScriptedPlayer::IsHandShown, 0.3f))
            return ScriptedPlayer::IsShown(kViewTutor, "Image_tips_bg")
                       ? ScriptedPlayer::Read(kViewTutor, "Image_tips_bg/Text_tips")
                       : "yes";
        PlayLikeBeginner(player);
    }
    return "";
}

// Until the step has done its work.
bool Follow(ScriptedPlayer& player) {
    const bool touched = player.FollowHand();
    player.Run(0.7f);
    return touched;
}

}  // namespace

TEST(FirstDays, TheHandLeadsThroughEveryStepOnce) {
    LaunchedGame game("fresh", false, kCoarseFrame);
    std::set<std::string> steps;
    for (std::string step; !(step = PlayToNextHand(game.player)).empty();) {
        ASSERT_TRUE(steps.insert(step).second) << "again: " << step;
        game.player.Run(1);
        game.player.SavePicture("step");
        ASSERT_TRUE(Follow(game.player)) << step;
    }
    game.player.SavePicture("end");
    EXPECT_EQ(Tutorial(), kTutorShopping);
    EXPECT_EQ(steps.size(), kSteps);
}

// What a step stores, it stores when it is done: so the game ends just after each, and at the next hand.
TEST(FirstDays, AGameThatIsEndedAtAnyStepGoesOn) {
    LaunchedGame game("fresh", false, kCoarseFrame);
    std::set<std::string> seen, done;
    int hands = 0;
    for (std::string step; !(step = PlayToNextHand(game.player)).empty();) {
        ASSERT_LT(++hands, 400) << "round and round at: " << step;
        if (seen.insert(step).second) {
            game.Restart();
            continue;
        }
        ASSERT_TRUE(Follow(game.player)) << step;
        if (done.insert(step).second) game.Restart();
    }
    EXPECT_EQ(Tutorial(), kTutorShopping);
    EXPECT_GE(seen.size(), kSteps - 1);
}
