/*
 * Plays through the player's progress in the courses and the colouring pages without any screen.
 * SavedGame supplies a user with records, Restart makes the game read them again as a new launch
 * would, and the clock is set or moved by hand to let days or seconds pass. The tests follow exp
 * into levels and back, the order of questions, damaged records, and the waiting time and score of
 * the pages.
 */
#include "Implementary/Data/Dynamic/CourseGradeList.h"

#include <gmock/gmock.h>

#include <set>

#include "Implementary/Data/Static/StaticCourse01Tbl.h"
#include "tests/support/SavedGame.h"

namespace {

constexpr int kDay = 86400;

// Looked up anew at each call, so it can be used across a restart. The type must exist, since the
// pointer is not checked.
CourseGradeInfo& Course(ECourseGradeType type) {
    return *SavedGame::user().GetCourseGradeList()->course_grade_info(type);
}

}  // namespace

TEST(CourseGradeList, ARunRaisesAsManyLevelsAsItsExpCovers) {
    SavedGame game;
    CourseGradeInfo& course = *game.user().GetCourseGradeList()->course_grade_info(2);
    const AchievementInfo& grades = *game.user().GetAchievementList()->achievement_info(5);
    const DayWorkInfo& runs = *game.user().GetDayWorkList()->day_work_info(kDayWorkCourse);
    // Levels are counted from 0 here: 8 for the first and 16 for the second make 24. A score of 27
    // therefore goes from level 1 to level 3 with 3 exp left.
    const int needed = course.GetMaxProcess(0) + course.GetMaxProcess(1);
    const int counted = grades.cur_progress();

    course.ResetScore();
    course.AddScore(needed + 3);
    EXPECT_TRUE(course.CountResult());
    EXPECT_EQ(course.cur_course_level(), 3);
    EXPECT_EQ(course.cur_course_exp(), 3);
    // Counted from level 1 with no exp, the whole gain is 27 again, both levels included.
    EXPECT_EQ(course.GetCountResultAddExp(1, 0), needed + 3);
    EXPECT_EQ(course.GetAttribute(), needed + 3);
    // The achievement counts levels, not runs, so one run adds two.
    EXPECT_EQ(grades.cur_progress(), counted + 2);
    EXPECT_EQ(runs.progress(), 1);
    EXPECT_THAT(course.GetNextLevelFunction(), testing::StartsWith("3"));
    EXPECT_NE(course.GetCurLevelIconRes(2), course.GetCurLevelIconRes(1));
    // The score adds up until it is reset; without this the second run would count 36 instead of
    // 9.
    course.ResetScore();
    course.AddScore(9);
    // 3 + 9 = 12 stays below the 24 of level 3, so no level is gained.
    EXPECT_FALSE(course.CountResult());
    EXPECT_EQ(runs.progress(), 1);  // too little for the daily task

    EXPECT_TRUE(course.AddExp(100000));
    EXPECT_TRUE(course.IsLevelMaxExpMax());
    // Exp beyond the last level is cut off at what that level needs.
    EXPECT_EQ(course.cur_course_exp(), course.GetMaxProcess());
    EXPECT_EQ(course.GetNextLevelFunction(), "");
    game.Restart();
    EXPECT_TRUE(game.user().GetCourseGradeList()->IsCourseComplete(2));
    // The best score is still that of the first run; the later 9 has not replaced it.
    EXPECT_EQ(game.user().GetCourseGradeList()->course_grade_info(2)->highest_course_score(), needed + 3);
}

// The levels of a course need 8, 16, 24, 40, 60 and 80; a missed day costs a third.
TEST(CourseGradeList, MissedDaysCostExpAndLevels) {
    // On level 3 a missed day costs 24 / 3 = 8. After a played day, three days on means two missed
    // ones: 20 - 16 = 4. With 8 exp nothing is left, and the course drops to level 2 with its full
    // 16. On level 1 the loss is 8 / 3, cut to 2, and exp stops at 0. A clock that went back two
    // days costs nothing.
    const struct {
        bool played;
        int days, level, exp;
        int level_after, exp_after;
    } cases[] = {
        {true, 0, 3, 20, 3, 20},  {true, 1, 3, 20, 3, 20},   {true, 3, 3, 20, 3, 4},
        {false, 1, 3, 20, 3, 12}, {false, 1, 3, 8, 2, 16},  // exactly a third falls
        {false, 5, 1, 7, 1, 5},  // the lowest level loses once, however long it was
        {false, 1, 1, 1, 1, 0},   {false, -2, 3, 20, 3, 20},
    };
    for (const auto& row : cases) {
        SavedGame game;
        engine::Clock::FreezeLocal(2028, 12, 30, 20);
        // Restarted under the frozen date, so that the days are counted from it.
        game.Restart();
        CourseGradeList& courses = *game.user().GetCourseGradeList();
        for (int type = 0; type < 4; ++type) {
            courses.course_grade_info(type)->set_is_day_played(row.played);
            courses.course_grade_info(type)->set_cur_course_level(row.level);
            courses.course_grade_info(type)->set_cur_course_exp(row.exp);
        }
        courses.SaveCourseGradeInfo();
        courses.SaveCoursePlayedInfo(false);
        engine::Clock::Advance(row.days * kDay);  // over the end of a leap year
        game.Restart();
        game.Restart();  // a second launch of the day costs nothing
        EXPECT_EQ(courses.course_grade_info(2)->cur_course_level(), row.level_after)
            << row.played << " " << row.days;
        EXPECT_EQ(courses.course_grade_info(2)->cur_course_exp(), row.exp_after)
            << row.played << " " << row.days;
    }
}

// A flat battery, or a wrong date in the settings, for as long as one run takes.
TEST(CourseGradeList, ARunUnderAnOldDateMakesNobodyMissTheYearsSince) {
    SavedGame game;
    Course(1).AddExp(Course(1).GetMaxProcess() + 9);
    engine::Clock::FreezeLocal(2001, 1, 1);
    game.Restart();
    // The first gain left level 2 with 9 exp. This one is stored under the old date, and neither
    // the jump back nor the 25 years forward takes anything from the 10.
    Course(1).AddExp(1);
    engine::Clock::FreezeLocal(2026, 6, 15);
    game.Restart();
    EXPECT_EQ(Course(1).cur_course_level(), 2);
    EXPECT_EQ(Course(1).cur_course_exp(), 10);
}

TEST(CourseGradeList, AsksEachQuestionOfTheLevelBeforeAnyAgain) {
    SavedGame game;
    CourseGradeList& courses = *game.user().GetCourseGradeList();
    const int questions = courses.course_grade_info(0)->course_grade()->level_size(0);
    for (int round = 0; round < 3; ++round) {
        std::set<const StaticCourse01*> asked;
        for (int i = 0; i < questions; ++i) {
            courses.CheckNextCourse(0);
            // A question that came twice would leave the set smaller than the number of draws.
            // Three rounds show that the order also starts over properly.
            asked.insert(courses.cur_static_course01());
        }
        // A null would be counted as a question by the size alone.
        EXPECT_EQ(asked.count(nullptr), 0u);
        EXPECT_EQ(static_cast<int>(asked.size()), questions);
    }
}

// The colouring pages could not bring what its levels needed at first.
TEST(CourseGradeList, ExpOfALevelThatNeedsLessNowIsNotLost) {
    // Each course has three numbers, the level first, so the last three put course 3 on level 3. A
    // single exp is enough to move it up, and what was left over goes along to level 4.
    SavedGame game({{kRecordCourseGrades, "{1,0,0,1,0,0,1,0,0,3,15,12}"}});
    EXPECT_TRUE(Course(3).AddExp(1));
    EXPECT_EQ(Course(3).cur_course_level(), 4);
    EXPECT_EQ(Course(3).cur_course_exp(), 7);
}

TEST(CourseGradeList, OddRecordsAreReadAsFarAsTheyGo) {
    // Level 99 is lowered to 6 and level 0 raised to 1. The last group breaks off after its first
    // number, so that course stays on level 1.
    SavedGame game({{kRecordCourseGrades, "{99,5,5,0,1,1,2}"}, {kRecordCoursesPlayed, "[{20261,0}.{x}]"}});
    const CourseGradeList& courses = *game.user().GetCourseGradeList();
    EXPECT_EQ(courses.course_grade_info(0)->cur_course_level(), 6);
    EXPECT_EQ(courses.course_grade_info(1)->cur_course_level(), 1);
    EXPECT_EQ(courses.course_grade_info(2)->cur_course_level(), 1);
    EXPECT_EQ(courses.course_grade_info(4), nullptr);
}

TEST(ColorfyList, PagesOpenOneByOneAfterTheirWait) {
    SavedGame game;
    ColorfyList& pages = *game.user().GetColorfyList();
    ColorfyInfo* first = pages.colorfy_info(0);
    EXPECT_TRUE(pages.IsCurUnlockColorfyNew(first));  // it has no wait
    // The second page is not next in turn, so asking for it opens nothing.
    pages.set_cur_colorfy_info(pages.colorfy_info(1));
    pages.GetNewColorfy();
    EXPECT_FALSE(pages.colorfy_info(1)->is_unlock());
    pages.set_cur_colorfy_info(first);
    pages.GetNewColorfy();
    EXPECT_TRUE(first->is_unlock());
    EXPECT_EQ(pages.GetCurUnlockColorfyCoolingTime(), "00:00:30");
    pages.Tick(10.5f);
    // 30 - 10.5 leaves 19.5, shown without the fraction.
    EXPECT_EQ(pages.GetCurUnlockColorfyCoolingTime(), "00:00:19");
    pages.CompleteColorfy(7);

    engine::Clock::Advance(20);
    game.Restart();
    EXPECT_TRUE(pages.colorfy_info(0)->IsSave());
    // After a restart the wait is worked out from the clock, which moved 20 of the 30 seconds. The
    // ticks before didn't move it and no longer count.
    EXPECT_EQ(pages.GetCurUnlockColorfyCoolingTime(), "00:00:10");
    EXPECT_FALSE(pages.HasNewColorfy());
    engine::Clock::Advance(11);
    pages.ReadUnlockColorfyCoolingTime();
    EXPECT_TRUE(pages.IsCurUnlockColorfyNew(pages.colorfy_info(1)));
    engine::Clock::Advance(-kDay);  // a clock set back doesn't make anybody wait
    pages.ReadUnlockColorfyCoolingTime();
    EXPECT_TRUE(pages.HasNewColorfy());

    game.ExpectFailedCheck("CompleteColorfy");
    pages.CompleteColorfy(1);  // nothing is selected after a restart
}

TEST(ColorfyInfo, ABetterColouringBringsOnlyTheDifference) {
    SavedGame game;
    ColorfyInfo& page = *game.user().GetColorfyList()->colorfy_info(0);
    const int check = page.static_course04()->check();
    // Exactly the check number is not enough.
    EXPECT_FALSE(page.IsOk(check));
    EXPECT_EQ(page.GetScore(check + 5), 5);
    // The 5 points of this result are now taken off later ones: 8 - 5 = 3. A poorer result gives
    // 0, not a negative score.
    page.set_cur_check_num(check + 5);
    EXPECT_EQ(page.GetScore(check + 8), 3);
    EXPECT_EQ(page.GetScore(check + 4), 0);
}
