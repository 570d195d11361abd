/*
 * Plays the shop's tutorials on scripted saves until the tutorial step reaches kTutorShopping.
 * PlayToNextHand plays on until a hand shows and names the step by its tip, and Follow touches
 * that hand. The tests differ in how they disturb this: restarts at new states, a random player,
 * or a spoilt step. Loops are bounded, so a game that is stuck ends in a failed check of
 * Tutorial().
 */
#include <gtest/gtest.h>

#include <set>
#include <string>

#include "autoplay/CustomerFlow.h"
#include "autoplay/FrontEndFlow.h"
#include "autoplay/RandomPlayer.h"
#include "autoplay/RoomFlow.h"
#include "autoplay/TutorialFlow.h"
#include "engine/base/Settings.h"
#include "Implementary/Data/Dynamic/GameRecordManager.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Shared/Services/Common.h"
#include "tests/support/Glances.h"
#include "tests/support/LaunchedGame.h"

// The tutorials of the shop, 1 to 7, played by somebody who knows nothing but to follow the hand.
namespace {

constexpr size_t kSteps = 28;
constexpr int kMostMoves = 2500;  // between two hands; she serves up to three customers meanwhile
constexpr float kCoarseFrame = 0.1f;

// Gives 0 while the user isn't loaded, which counts as "not there yet" in the loops that wait for
// kTutorShopping.
ETutorId Tutorial() {
    const UserInfo* user = UserInfo::SharedUserInfo();
    return user->is_loaded() ? user->user_tutor_step_id() : 0;
}

// What the tutorials change in the saved game.
std::string Stored() {
    // The text serves only as a key: two moments with equal text would start again from the same
    // records. A record that is missing adds nothing.
    std::string text = std::to_string(Tutorial());
    for (const ERecordId id :
         {kRecordPlayer, kRecordShopItems, kRecordDecorations, kRecordDayWork, kRecordAchievements})
        text += Common::SharedRecord()->GetRecord(id, "");
    return text;
}

// Tells the steps apart. Empty when no hand comes any more.
std::string PlayToNextHand(ScriptedPlayer& player) {
    // Running out of moves and reaching kTutorShopping both end in an empty text, so callers check
    // Tutorial() afterwards to tell them apart.
    for (int moves = 0; moves < kMostMoves && Tutorial() < kTutorShopping; ++moves) {
        // Looking before moving means that a hand already on screen is reported without another
        // move. A hand without a tip box is called "yes", so that it isn't taken for the end.
        if (ScriptedPlayer::IsHandShown())
            return ScriptedPlayer::IsShown(kViewTutor, "Image_tips_bg")
                       ? ScriptedPlayer::Read(kViewTutor, "Image_tips_bg/Text_tips")
                       : "yes";
        PlayLikeBeginner(player);
    }
    return "";
}

// Until the step has done its work.
bool Follow(ScriptedPlayer& player) {
    // The result says whether the hand could be touched, not whether the step was finished.
    const bool touched = player.FollowHand();
    player.Run(0.7f);
    return touched;
}

}  // namespace

TEST(FirstDays, TheHandLeadsThroughEveryStepOnce) {
    BlindGame game("fresh", false, kCoarseFrame);
    std::set<std::string> steps;
    for (std::string step; !(step = PlayToNextHand(game.player)).empty();) {
        // A tip seen before fails the test, so a tutorial that repeats itself is caught at once,
        // and at most one hand without a tip may come.
        ASSERT_TRUE(steps.insert(step).second) << "again: " << step;
        game.player.Run(1);
        game.player.SavePicture("step");
        ASSERT_TRUE(Follow(game.player)) << step;
    }
    game.player.SavePicture("end");
    EXPECT_EQ(Tutorial(), kTutorShopping);
    EXPECT_EQ(steps.size(), kSteps);
}

// Only what is stored lives on, so the game is ended at each hand and after each step where that is new.
TEST(FirstDays, AGameThatIsEndedAtAnyStepGoesOn) {
    BlindGame game("fresh", false, kCoarseFrame);
    std::set<std::string> moments, saves;
    // Restarts only if both the moment and the stored state are new. A moment is used up even if
    // its state was known, so it is not tried again later. Each entry in saves therefore stands
    // for one restart.
    const auto ends_at = [&](const std::string& moment) {
        if (!moments.insert(moment).second || !saves.insert(Stored()).second) return false;
        game.Restart();
        return true;
    };
    int hands = 0;
    for (std::string step; !(step = PlayToNextHand(game.player)).empty();) {
        // A step that never gets past its restart would bring the same hand for ever; the count
        // stops that.
        ASSERT_LT(++hands, 200) << "round and round at: " << step;
        // After a restart the hand has to come again before it can be followed. The second time
        // "before" is known, so the step is followed and "after" gets its turn.
        if (ends_at("before " + step)) continue;
        ASSERT_TRUE(Follow(game.player)) << step;
        ends_at("after " + step);
    }
    EXPECT_EQ(Tutorial(), kTutorShopping);
    EXPECT_GT(saves.size(), 7u) << "it was ended less than once a tutorial";
}

TEST(FirstDays, NoGuideWaitsForACustomerWhoseStarsWereTheEndOfTheGame) {
    BlindGame game("fresh", false, kCoarseFrame);
    int ended = 0;
    const auto are_stars_shown = [] { return ScriptedPlayer::IsShown(kViewResult, "Node_result"); };
    // Here kMostMoves bounds the whole run, not the way between two hands.
    for (int moves = 0; moves < kMostMoves && Tutorial() < kTutorShopping; ++moves) {
        PlayLikeBeginner(game.player);
        if (!are_stars_shown()) continue;
        game.Restart();
        ++ended;
    }
    game.player.SavePicture("end");
    EXPECT_EQ(Tutorial(), kTutorShopping) << "stuck on screen " << ScriptedPlayer::screen();
    // Without one restart over the stars the test would have proved nothing.
    EXPECT_GT(ended, 0);
}

TEST(FirstDays, AChildWhoTouchesEverythingGetsThroughToo) {
    BlindGame game("fresh", false, kCoarseFrame);
    // Without shuffling the product is 0, so each run plays alike; with it the child gets the seed
    // of that run, and a failure can be repeated from that seed.
    RandomPlayer child(game.player,
                       testing::UnitTest::GetInstance()->random_seed() * GTEST_FLAG_GET(shuffle));
    for (int rounds = 0; rounds < 400 && Tutorial() < kTutorShopping; ++rounds) {
        child.Play(3);
        for (int moves = 0; moves < 12; ++moves)
            PlayLikeBeginner(game.player);
    }
    game.player.SavePicture("end");
    // The child's own touches may carry the game beyond kTutorShopping, so no exact step is asked
    // for.
    EXPECT_GE(Tutorial(), kTutorShopping) << "stuck on screen " << ScriptedPlayer::screen();
}

TEST(FirstDays, APlayerWhoseStepWasLostIsLedThroughAgainWhateverSheOwns) {
    BlindGame game("complete", false, kCoarseFrame);
    engine::Settings::Get().SetText("tutorial_step", "rubbish");
    EXPECT_TRUE(FollowTutorials(game.player))
        << "stuck in tutorial " << Tutorial() << " on screen " << ScriptedPlayer::screen();
    game.player.SavePicture("end");
}

TEST(FirstDays, SchoolAndShopMenusStayClosedUntilTheyAreIntroduced) {
    constexpr int kCustomersBefore = 2;
    BlindGame game("room", false, kCoarseFrame);
    // The records are written first and the restart then loads them, so the game begins in the
    // training tutorial with no customer counted.
    Common::SharedRecord()->SetRecord(kRecordTutorStep, kTutorTraining);
    Common::SharedRecord()->SetRecord(kRecordAchievements, "");  // nobody has been served
    game.Restart();
    ASSERT_TRUE(GoToScreen(game.player, kScreenTessaray));
    for (int served = 0; served < kCustomersBefore; ++served) {
        ASSERT_TRUE(WaitForRoom(game.player));
        EXPECT_FALSE(Hud().img_player_icon()->enabled()) << served;
        EXPECT_FALSE(RoomShows("Image_decoration") || RoomShows("Image_tessaray")) << served;
        ASSERT_TRUE(AcceptCustomer(game.player) && DressAndLeave(game.player) &&
                    game.player.WaitForScreen(kScreenTessaray));
        // In the second round this is the closest check: both customers are dressed, but the menu
        // must wait until the second is seen off.
        EXPECT_FALSE(Hud().img_player_icon()->enabled()) << "before her pay: " << served;
        ASSERT_TRUE(SeeCustomerOff(game.player));
    }
    EXPECT_TRUE(Hud().img_player_icon()->enabled());
}
