/*
 * Checks what belongs to the user as a whole: first values, tutorial, rating, the waits for gift
 * and online reward, notifications, analytics and the guard against storing without tables. The
 * fixture gives each test a fresh game. Time is moved in two ways: the clock is set or advanced
 * for the gift, which also goes on while the game is closed, and Tick drives the online reward.
 */
#include "Implementary/Data/Dynamic/UserInfo.h"

#include <fstream>

#include "engine/platform/Jni.h"
#include "tests/support/LogCapture.h"
#include "tests/support/SavedGame.h"

namespace {

constexpr int kDay = 86400, kGiftPeriod = 14400;  // of the first shop grade

class UserTest : public testing::Test {
protected:
    SavedGame game;
    UserInfo& user = game.user();
};

}  // namespace

TEST_F(UserTest, BeginsWithTheDefaults) {
    EXPECT_EQ(user.GetEconomyList()->user_economy(), (WealthPackage{500, 40}));
    EXPECT_EQ(Common::SharedRecord()->GetRecord(kRecordVersionCode, 0), 10);
    EXPECT_TRUE(user.IsCurTutor(1));
    EXPECT_TRUE(user.IsGiftComing() && user.IsOnlineRewardComing());
    EXPECT_FALSE(user.is_rate() || user.is_remove_ads());
}

TEST_F(UserTest, TutorialsEndAtTheLastStep) {
    // The steps end at 13, so the calls after that change nothing.
    for (int step = 2; step <= 20; ++step) {
        user.TutorStep();
        EXPECT_EQ(user.user_tutor_step_id(), std::min(step, 13));
    }
    EXPECT_TRUE(user.IsPassTutor(12));
    game.Restart();
    EXPECT_TRUE(user.IsCurTutor(13));
}

TEST_F(UserTest, ARatingIsRemembered) {
    user.RateGame();
    game.Restart();
    EXPECT_TRUE(user.is_rate());
}

TEST_F(UserTest, TheGiftComesAgainAfterItsPeriodAlsoWhileTheGameIsClosed) {
    const struct {
        const char* away;
        double seconds;
        const char* left;  // as a text
    } cases[] = {
        {"10 seconds", 10, "03:59:50"},
        {"until just before it", kGiftPeriod - 1, "00:01"},
        {"until it comes", kGiftPeriod, "00:00:00"},
        {"a week", 7 * kDay, "00:00:00"},
        {"the clock was set back", -kDay, "04:00:00"},
    };
    // Setting the clock and calling GiftComing make each row independent of the one before. The
    // wait runs over the turn of the year. A clock set back by a day must give the full four
    // hours, not 28.
    for (const auto& row : cases) {
        SCOPED_TRACE(row.away);
        engine::Clock::FreezeLocal(2028, 12, 31, 23, 59, 58);  // the last day of a leap year
        user.GiftComing();
        EXPECT_TRUE(user.GetGift());
        EXPECT_FALSE(user.GetGift());
        engine::Clock::Advance(row.seconds);
        game.Restart();
        const std::string text = user.GetGiftComingTime(), left = row.left;
        EXPECT_TRUE(text.ends_with(left) || text.find(left) != text.npos) << text;
        // Makes sure that no further group of digits stands before the expected one: a single
        // second shows as 00:01 and not as 00:00:01.
        EXPECT_EQ(text.find(":" + left), text.npos) << text;
        EXPECT_EQ(user.IsGiftComing(), left == "00:00:00");
    }
}

TEST_F(UserTest, AGiftThatAVideoHasBroughtOutlastsABreak) {
    // Takes the gift that waits from the start. Otherwise the check after the first ResumeGame
    // couldn't tell whether a break brings a gift by itself.
    user.GetGift();
    RuntimeInfo::SharedRuntimeInfo()->ResumeGame();
    EXPECT_FALSE(user.IsGiftComing());
    user.GiftComing();
    RuntimeInfo::SharedRuntimeInfo()->ResumeGame();
    EXPECT_TRUE(user.GetGift());
}

TEST_F(UserTest, TheCountdownsRunWithTheGame) {
    EXPECT_TRUE(user.GetOnlineReward());
    EXPECT_EQ(user.GetOnlineRewardComingTime(), "03:00");
    // Leaves half a second of the 180, so the reward isn't there yet; the next tick passes the
    // end.
    user.Tick(179.5f);
    EXPECT_FALSE(user.GetOnlineReward());
    user.Tick(1);
    EXPECT_TRUE(user.GetOnlineReward());
}

TEST_F(UserTest, TheFourthCourseShortensTheWaitForTheGift) {
    user.GetCourseGradeList()->course_grade_info(3)->set_cur_course_level(3);  // 10 percent
    // The period is worked out anew after the level has changed: 14400 seconds less 10 percent are
    // 12960, or 03:36:00.
    user.ResetGiftComingSecond();
    user.GetGift();
    EXPECT_NE(user.GetGiftComingTime().find("03:36:00"), std::string::npos);
}

TEST_F(UserTest, OnlyWhatWillHappenIsAnnouncedWhenThePlayerLeaves) {
    std::map<int, int> seconds;  // by notification
    // Stands in for the Java method and notes the seconds, argument 5, under the notification's
    // id, argument 0.
    engine::Jni::SetStandIns({{"addNoticfy", [&](const std::vector<engine::Jni::Argument>& arguments) {
                                   seconds[arguments[0].value.i] = arguments[5].value.i;
                                   return true;
                               }}});
    const auto guest = std::pair(kNotifyGuest, static_cast<int>(user.GetManagermentList()->coming_time()));
    user.CheckNotificationForOutGame();  // the gift waits already
    EXPECT_THAT(seconds, testing::ElementsAre(guest));
    user.GetGift();
    // GetGift announces the next gift itself, without another check. The map sorts by id, which
    // puts the gift before the guest.
    EXPECT_THAT(seconds, testing::ElementsAre(std::pair(kNotifyGift, kGiftPeriod), guest));
    engine::Jni::SetStandIns({});
}

// The bridge logs each call that it gets.
TEST_F(UserTest, AnalyticsSendOnlyWhatTheTableAllows) {
    constexpr int kCounted = 214, kWithValue = 208, kWithNumber = 201;
    const struct {
        const char* event;
        std::function<void(UserInfo&)> send;
        bool sent;
    } cases[] = {
        {"a customer's level", [](UserInfo& user) { user.CensusLevelStart(1, 3); }, true},
        {"a story level", [](UserInfo& user) { user.CensusLevelFinish(30, 70); }, true},
        {"a course's level", [](UserInfo& user) { user.CensusLevelFaild(8, 3, 4); }, true},
        {"another kind", [](UserInfo& user) { user.CensusLevelStart(2, 3); }, false},
        {"a counted event", [](UserInfo& user) { user.CensusEventTimes(kCounted); }, true},
        {"one that wants a value", [](UserInfo& user) { user.CensusEventTimes(kWithValue); }, false},
        {"with its value", [](UserInfo& user) { user.CensusEventTimesParms(kWithValue, 3); }, true},
        {"with a fifth value", [](UserInfo& user) { user.CensusEventTimesParms(kWithValue, 4); }, false},
        {"with a number", [](UserInfo& user) { user.CensusEventTimesDu(kWithNumber, 0, 7); }, true},
        {"with an empty value", [](UserInfo& user) { user.CensusEventTimesDu(kWithNumber, 3, 7); }, false},
    };
    for (const auto& row : cases) {
        // A new capture for each row keeps the calls of earlier rows out of the search.
        const LogCapture log;
        row.send(user);
        EXPECT_EQ(log.text().find("isHaved") != std::string::npos, row.sent) << row.event;
    }
}

// The lists are empty then: they must not replace what the player has reached.
TEST_F(UserTest, NothingIsStoredWhileTheTablesAreMissing) {
    user.GetEconomyList()->EconomyForceProduce({1000, 0});
    const std::string levels = game.record(kRecordLevels);
    user.Clear();
    std::ofstream(game.folder() + "empty.json") << "[";
    // With the package root moved to a folder without the tables and the search paths cleared,
    // Initialize finds nothing to load.
    engine::Files::Get().SetPackageRoot(game.folder());
    engine::Files::Get().ClearSearchPaths();
    EXPECT_FALSE(user.Initialize());
    EXPECT_FALSE(user.is_loaded());
    user.GetEconomyList()->EconomyForceProduce({1, 0});
    user.GetLevelList()->SaveLevelInfo();
    user.TutorStep();
    // Only the user's lists are held back. The record manager itself still stores a setting, while
    // the coins stay at 500 + 1000 and the tutorial at step 1.
    Common::SharedRecord()->SetRecord(kRecordMusicOn, false);
    EXPECT_FALSE(Common::SharedRecord()->GetRecord(kRecordMusicOn, true));
    EXPECT_EQ(game.record(kRecordLevels), levels);
    EXPECT_EQ(Common::SharedRecord()->GetRecord(kRecordCoins, 0), 1500);
    EXPECT_EQ(Common::SharedRecord()->GetRecord(kRecordTutorStep, 1), 1);
    GameRecordManager::PurgeGameRecordManager();
}
