/*
 * Checks which daily values survive a restart on the same day and which start afresh once the date
 * differs. The tests change the day list, move the frozen engine clock and compare. Moving the
 * clock alone resets nothing: the new day takes effect at game.Restart() or StartNewDay(), so that
 * call has to come between the two.
 */
#include "Implementary/Data/Dynamic/DayWorkList.h"

#include <gmock/gmock.h>

#include "tests/support/SavedGame.h"

using testing::HasSubstr;

namespace {

constexpr int kDay = 86400;
constexpr EDayWorkType kThreeSteps = 1;

class DayTest : public testing::Test {
protected:
    int attempts() { return game.user().GetLevelList()->level(0)->cur_day_num(); }
    int attempts_a_day() {
        return game.user().GetChapterList()->chapter(0)->static_chapter()->challenge_limit_num();
    }

    SavedGame game;
    // Bound into game's user, so game has to be declared first. It is still used after Restart(),
    // which therefore must reload this same list in place.
    DayWorkList& day = *game.user().GetDayWorkList();
};

}  // namespace

TEST_F(DayTest, TasksSummonsAndTurnoverLastUntilTheDayEnds) {
    const struct {
        const char* when;
        int seconds;
        bool same_day;
    } cases[] = {
        {"just before midnight", 12 * 3600 - 1, true},
        {"just after it", 12 * 3600, false},
        {"a week later", 7 * kDay, false},
        {"a year later", 365 * kDay, false},
        {"the clock was set back", -kDay, false},
    };
    for (const auto& row : cases) {
        SCOPED_TRACE(row.when);
        // Noon on 31 December: 12 * 3600 - 1 seconds later it is 23:59:59, and one more second is
        // the next year. 365 days later is 30 December 2028, which is day 365 of its leap year
        // just as the start is day 365 of 2027, so comparing the day without the year would miss
        // the change.
        engine::Clock::FreezeLocal(2027, 12, 31, 12);
        game.Restart();
        day.Reset();
        day.AddDayTurnover(15000);
        EXPECT_FALSE(day.UpdateDayWorkInfo(kThreeSteps));
        EXPECT_TRUE(day.UseSummonGuestForFree());
        EXPECT_TRUE(day.GetTurnoverReward(1));
        EXPECT_TRUE(game.user().GetLevelList()->EnterLevel(0, 1));

        engine::Clock::Advance(row.seconds);
        game.Restart();
        EXPECT_EQ(day.day_turnover(), row.same_day ? 15000 : 0);
        EXPECT_EQ(day.IsGetTurnoverReward(1), row.same_day);
        EXPECT_EQ(day.day_work_info(kThreeSteps)->progress(), row.same_day ? 1 : 0);
        EXPECT_THAT(day.GetSummonGuestFreeStr(), HasSubstr(row.same_day ? "2/3" : "3/3"));
        EXPECT_EQ(attempts(), attempts_a_day() - (row.same_day ? 1 : 0));
    }
}

TEST_F(DayTest, AChangeAfterMidnightCountsForTheOldDayUntilTheNewOneIsStarted) {
    game.user().GetLevelList()->EnterLevel(0, 1);
    day.AddDayTurnover(500);
    engine::Clock::Advance(kDay);
    day.AddDayTurnover(100);
    EXPECT_EQ(day.day_turnover(), 600);
    game.Restart();
    EXPECT_EQ(day.day_turnover(), 0);

    game.user().GetLevelList()->EnterLevel(0, 1);
    engine::Clock::Advance(kDay);
    // Has to store the refilled attempts along with the new date. With the date alone, the restart
    // would find today's date, reset nothing and leave one attempt used.
    day.StartNewDay();
    day.AddDayTurnover(100);
    game.Restart();  // the levels were not saved by anybody else
    EXPECT_EQ(day.day_turnover(), 100);
    EXPECT_EQ(attempts(), attempts_a_day());
}

TEST_F(DayTest, ATaskIsCompleteAtItsTarget) {
    const DayWorkInfo& task = *day.day_work_info(kThreeSteps);
    EXPECT_FALSE(day.UpdateDayWorkInfo(kThreeSteps));
    EXPECT_EQ(task.GetPercent(), 33);
    EXPECT_THAT(task.GetDescribe(), HasSubstr("3"));
    EXPECT_FALSE(day.UpdateDayWorkInfo(kThreeSteps));
    EXPECT_TRUE(day.UpdateDayWorkInfo(kThreeSteps));
    // A step past the target still reports a complete task, and the progress stays at 3 instead of
    // growing to 4.
    EXPECT_TRUE(day.UpdateDayWorkInfo(kThreeSteps));
    EXPECT_EQ(task.GetProgressStr(), "3 / 3");
    day.GetDayWorkGift(kThreeSteps);
    game.Restart();
    EXPECT_TRUE(day.day_work_info(kThreeSteps)->is_complete());
    EXPECT_TRUE(day.day_work_info(kThreeSteps)->is_get_gift());
}

TEST_F(DayTest, TurnoverTiersAreTakenInOrder) {
    const struct {
        int coins, percent;
        EDayTurnoverType last;  // the highest tier that can be taken
    } cases[] = {{0, 0, 0},      {10000, 25, 0},   {10001, 25, 1},   {15000, 37, 1},
                 {60000, 80, 3}, {100000, 100, 3}, {100001, 100, 4}, {2000000, 100, 4}};
    for (const auto& row : cases) {
        SCOPED_TRACE(row.coins);
        day.Reset();
        day.AddDayTurnover(row.coins);
        EXPECT_EQ(day.GetDayTurnoverPrecent(), row.percent);
        for (EDayTurnoverType tier = 1; tier <= 5; ++tier) {
            // The tier above is asked for while this one is still untaken, and must be refused.
            // With 15000 coins tier 1 is paid and tier 2 isn't; tier 5 is refused even at 2000000.
            EXPECT_FALSE(day.GetTurnoverReward(tier + 1));
            EXPECT_EQ(day.IsCanGetTurnoverReward(), tier <= row.last);
            EXPECT_EQ(day.GetTurnoverReward(tier), tier <= row.last);
        }
    }
    EXPECT_THAT(day.GetDayTurnoverRewardStr(4), HasSubstr("40"));
}
