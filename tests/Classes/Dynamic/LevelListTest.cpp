/*
 * Checks levels and chapters: attempts, grades, rewards, the way to the next level, and the
 * reading of damaged records. Calls such as PassLevel and GetReward store their result, and a
 * restart must bring it back; set_cur_score_type is the short way to a grade that needn't outlive
 * the restart. Rewards depend on a random draw, which SetLuck decides beforehand.
 */
#include "Implementary/Data/Dynamic/LevelList.h"

#include <gmock/gmock.h>

#include "Implementary/Data/Dynamic/PerStoryInfo.h"
#include "tests/support/SavedGame.h"

using testing::StartsWith;

namespace {

// The next use of the draw brings its prize, or doesn't.
void SetLuck(SavedGame& game, EGameRandomId id, bool lucky) {
    RandomInfo* random = game.user().GetRandomList()->random_info(id);
    // The draw is won with the weight at its row's lower bound and lost at 1000. It has to be set
    // before the pass that makes the draw.
    random->set_dynamic_weight(lucky ? random->game_random()->weight_min() : 1000);
}

void PassChapters(SavedGame& game, int last) {
    // Chapters 0 to last - 1, with the lowest grade that passes. The grades are set directly, so
    // no reward is drawn and no attempt is used.
    for (int type = 0; type < last; ++type) {
        const ChapterInfo* chapter = game.user().GetChapterList()->chapter(type);
        for (int i = 0; i < chapter->GetLevelSize(); ++i)
            chapter->GetLevel(i)->set_cur_score_type(kScoreC);
    }
}

}  // namespace

TEST(LevelList, AttemptsAndTheBestGradeOutliveARestart) {
    SavedGame game;
    LevelList& levels = *game.user().GetLevelList();
    EXPECT_THAT(game.record(kRecordLevels), StartsWith("[{3,-1,1,1,1,1}.{3,-1,1,1,1,1}."));
    // Takes two attempts at once, 3 - 2 = 1. The second call needs two again, gets nullptr and
    // must leave the last one untouched, as the leading 1 in the record shows.
    EXPECT_EQ(levels.EnterLevel(1, 2), levels.level(1));
    EXPECT_EQ(levels.EnterLevel(1, 2), nullptr);
    // Without the reward, the record expected below doesn't hang on chance.
    SetLuck(game, levels.level(1)->static_level()->reward_random_id(), false);
    levels.PassLevel(1, kScoreA, 1);
    // A worse grade later must not replace the better one: the record keeps 3, which is A.
    levels.PassLevel(1, kScoreC, 1);
    EXPECT_THAT(game.record(kRecordLevels), StartsWith("[{3,-1,1,1,1,1}.{1,3,1,1,1,1}."));
    EXPECT_THAT(game.record(kRecordChapters), StartsWith("[{2,1,1,1}."));

    game.Restart();
    EXPECT_EQ(levels.level(1)->GetLevelDayNumStr(), "1/3");
    EXPECT_EQ(levels.level(1)->GetScoreTypeStr(), "A");
    EXPECT_EQ(levels.level(1)->GetLevelCoinStr(), "400");
    EXPECT_EQ(levels.level(1)->GetLevelNumberName(), "1 - 2 The first day of school");
    engine::Clock::Advance(86400);
    game.Restart();
    EXPECT_EQ(levels.level(1)->cur_day_num(), 3);
}

TEST(LevelList, ARewardDropsOnceAndWaitsUntilItIsTaken) {
    SavedGame game;
    constexpr ELevelType kLevel = 5;  // it has both rewards
    LevelList& levels = *game.user().GetLevelList();
    // Read again after the restart, so the static row has to outlive it.
    const StaticLevel& row = *levels.level(kLevel)->static_level();
    SetLuck(game, row.reward_random_id(), true);
    SetLuck(game, row.s_reward_random_id(), true);
    levels.PassLevel(kLevel, kScoreA, 1);
    EXPECT_TRUE(levels.CheckReward(kLevel));
    // Grade A draws for the ordinary reward alone; the other one needs an S.
    EXPECT_FALSE(levels.CheckSReward(kLevel));
    levels.PassLevel(kLevel, kScoreS, 1);
    EXPECT_TRUE(levels.CheckSReward(kLevel));
    game.Restart();
    EXPECT_TRUE(levels.GetReward(kLevel));
    EXPECT_FALSE(levels.GetReward(kLevel));
    // The draw would win again, but a reward that was taken must not drop a second time, neither
    // now nor after another restart.
    SetLuck(game, row.reward_random_id(), true);
    levels.PassLevel(kLevel, kScoreS, 1);
    EXPECT_FALSE(levels.CheckReward(kLevel));
    game.Restart();
    EXPECT_FALSE(levels.CheckReward(kLevel));
    EXPECT_TRUE(levels.GetSReward(kLevel));
}

TEST(LevelList, AScoreThatReachesAThresholdHasItsGrade) {
    SavedGame game;
    const LevelInfo& level = *game.user().GetLevelList()->level(0);
    const std::vector<int>& needed = level.static_level()->objective_score();
    for (ELevelScoreType type = kScoreC; type <= kScoreS; ++type) {
        // Thresholds are stored from index 0 while grades count from 1, hence type - 1. Reaching a
        // threshold exactly earns its grade and one point less earns the grade below, which is 0
        // under C.
        EXPECT_EQ(level.CheckResult(needed[type - 1]), type);
        EXPECT_EQ(level.CheckResult(needed[type - 1] - 1), type - 1);
    }
    EXPECT_THAT(level.GetMissionTips(), StartsWith("Your theme"));
    PerStoryInfo line;
    // The size is one past the last line and is refused; size - 1 is the last that can be read.
    EXPECT_FALSE(level.GetPerStoryInfo(line, level.GetStorySize()));
    EXPECT_TRUE(level.GetPerStoryInfo(line, level.GetStorySize() - 1));
    EXPECT_NE(line.text_id(), 0);
    EXPECT_EQ(line.role_id(), 1);  // the player
}

TEST(LevelList, WhatCanBeReadOfAnOddRecordIsKept) {
    // The first group is too short, the second has an unreadable and an empty field, and the third
    // has a number too large for an int and a grade that doesn't exist. The closing bracket is
    // missing too. The second still gives its grade 4, an S, while the others count as not played.
    SavedGame game({{kRecordLevels, "[{1,2}.{0,4,0,x,,7}.{9999999999,77,1,1,1,1}"},
                    {kRecordChapters, "{}"},
                    {kRecordDayWork, "{2026165}"}});
    const LevelList& levels = *game.user().GetLevelList();
    EXPECT_EQ(levels.level(0)->GetScoreTypeStr(), "");
    EXPECT_EQ(levels.level(1)->GetScoreTypeStr(), "S");
    EXPECT_EQ(levels.level(2)->GetScoreTypeStr(), "");
    EXPECT_EQ(levels.level(2)->GetScoreTypeIcon(), levels.level(3)->GetScoreTypeIcon());  // never played
    // Has to be announced before the call that fails. Levels count from 0, and 70 is one past the
    // last.
    game.ExpectFailedCheck("LevelList function:level line:");
    EXPECT_EQ(levels.level(70), nullptr);
}

TEST(ChapterList, ThePlayerGoesOnWhereTheFirstOpenLevelIs) {
    SavedGame game;
    const ChapterList& chapters = *game.user().GetChapterList();
    const struct {
        int passed, current;  // -1: everything is passed
    } cases[] = {{0, 0}, {2, 2}, {3, 2}, {4, 4}, {10, -1}};
    for (const auto& [passed, current] : cases) {
        PassChapters(game, passed);
        EXPECT_EQ(chapters.GetCurProgressChapter(), current < 0 ? nullptr : chapters.chapter(current))
            << passed;
    }

    // Drops the grades set above, which were not stored, so the first chapter is open again.
    game.Restart();
    const ChapterInfo& first = *chapters.chapter(0);
    first.GetLevel(0)->FaildLevel();
    EXPECT_EQ(first.GetCurLevel(), first.GetLevel(0));
    first.GetLevel(0)->set_cur_score_type(kScoreB);
    EXPECT_EQ(first.GetCurLevelIndex(), 1);
    // The next level is not offered until it has a grade of its own, even though level 0 is
    // passed.
    EXPECT_EQ(first.GetLevel(0)->GetNextLevelInfo(), nullptr);
    first.GetLevel(1)->set_cur_score_type(kScoreC);
    EXPECT_EQ(first.GetLevel(0)->GetNextLevelInfo(), first.GetLevel(1));
}

TEST(ChapterList, EachRewardForSGradesIsTakenOnce) {
    SavedGame game;
    ChapterList& chapters = *game.user().GetChapterList();
    const ChapterInfo& first = *chapters.chapter(0);
    EXPECT_FALSE(chapters.CheckSReward(0, 0));
    // Gives exactly as many S grades as the first reward asks for, so reward 2 below is still out
    // of reach, and index 3 is past the last reward.
    for (int i = 0; i < first.static_chapter()->s_reward_num(0); ++i)
        first.GetLevel(i)->set_cur_score_type(kScoreS);
    EXPECT_TRUE(chapters.CheckSReward(0, 0));
    EXPECT_TRUE(chapters.GetSReward(0, 0));
    EXPECT_FALSE(chapters.GetSReward(0, 0));
    EXPECT_FALSE(chapters.GetSReward(0, 2));
    EXPECT_FALSE(chapters.GetSReward(0, 3));
    game.Restart();
    EXPECT_TRUE(chapters.chapter(0)->IsGetSReward(0));
    EXPECT_FALSE(chapters.chapter(0)->IsGetSReward(1));
    EXPECT_EQ(chapters.chapter(0)->GetChapterSRewardSubProgress(0), "1    S");
    EXPECT_EQ(chapters.chapter(0)->GetChapterSRewardSubProgress(3), "");
}
