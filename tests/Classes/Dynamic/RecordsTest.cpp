/*
 * Checks the saved state from the single record up to the whole game: the type of each record, the
 * order of the fields in a text, and what loading makes of damaged or impossible values. The usual
 * path is to put a text or number into the record manager, call Restart and read the result
 * through the lists of UserInfo. Some tests go the other way, change a list and compare the text
 * that it writes. Expected texts contain the day stamp 2026165, so they depend on the date that
 * SavedGame sets.
 */
#include <gmock/gmock.h>

#include <limits>

#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "Implementary/Data/Dynamic/GameRecordManager.h"
#include "Implementary/Data/Dynamic/RecordCodec.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Data/Static/RecordTbl.h"
#include "tests/support/SavedGame.h"

TEST(GameRecordManager, KeepsToTheTypeOfEachRecord) {
    SavedGame game;
    GameRecordManager& records = *Common::SharedRecord();
    // Coins are kept as a whole number, so a text and a float are both ignored, and reading still
    // yields the caller's default. The same holds for id 99, which no record has.
    records.SetRecord(kRecordCoins, "many");
    records.SetRecord(kRecordCoins, 1.5f);
    records.SetRecord(99, 5);
    EXPECT_EQ(records.GetRecord(kRecordCoins, 500), 500);
    EXPECT_EQ(records.GetRecord(kRecordCoins, "text"), "text");
    EXPECT_EQ(records.GetRecord(99, 7), 7);

    // A sub-name makes an entry of its own: "12" is found neither under "1" nor in the main
    // record.
    records.SetRecordForSubName(kRecordMission, "12", "{1}");
    EXPECT_EQ(records.GetRecordForSubName(kRecordMission, "12", "{}"), "{1}");
    EXPECT_EQ(records.GetRecordForSubName(kRecordMission, "1", "{}"), "{}");
    EXPECT_EQ(records.GetRecord(kRecordMission, "{}"), "{}");
    // The next call of SharedRecord creates a new manager, so the value must come from storage.
    // The reference taken above belongs to the purged manager and can't be used from here on.
    GameRecordManager::PurgeGameRecordManager();
    EXPECT_EQ(Common::SharedRecord()->GetRecordForSubName(kRecordMission, "12", "{}"), "{1}");
}

// Whatever the stored texts are: the game loads, and what it makes of them loads again as the same.
TEST(SaveState, LoadsFromOddTexts) {
    const char* pieces[] = {"{", "}", "[",           "]",       ",", ".", "-1", "0",
                            "1", "7", "99999999999", "2026165", "x", "",  " "};
    SavedGame game;
    game.ExpectFailedCheck("ReadDecorationInfo");  // tells a wrong number of decorations
    GameRecordManager& records = *Common::SharedRecord();
    // Odd rounds cut each text off at a random place, even rounds insert up to 12 pieces at random
    // places. The damage builds on what earlier rounds have saved, because the game is the same
    // throughout.
    for (int round = 0; round < 60; ++round) {
        SCOPED_TRACE(round);
        // The ids begin at 0 but the table is asked for id + 1, and the loop ends at the first row
        // it doesn't find. Records that aren't texts read as "" and ignore the text written back.
        for (ERecordId id = 0; RecordTbl::SharedRecordTbl()->record(id + 1); ++id) {
            std::string text = records.GetRecord(id, "");
            if (round % 2) text = text.substr(0, engine::Random::Between(0, static_cast<int>(text.size())));
            for (int i = engine::Random::Between(0, 12); round % 2 == 0 && i > 0; --i)
                text.insert(engine::Random::Between(0, static_cast<int>(text.size())),
                            pieces[engine::Random::Between(0, std::size(pieces) - 1)]);
            records.SetRecord(id, text);
        }
        game.Restart();
        UserInfo& user = game.user();
        // The first restart may repair the texts in its own way. Saving, restarting and saving
        // again must then change nothing more, which is compared for the profile and the levels.
        // The other records only have to load.
        user.GetPlayerInfo()->SavePlayerInfo();
        user.GetDayWorkList()->SaveDayWordInfo();
        user.GetLevelList()->SaveLevelInfo();
        user.GetChapterList()->SaveChapterInfo();
        const std::string profile = game.record(kRecordPlayer), levels = game.record(kRecordLevels);
        game.Restart();
        user.GetPlayerInfo()->SavePlayerInfo();
        user.GetLevelList()->SaveLevelInfo();
        EXPECT_EQ(game.record(kRecordPlayer), profile);
        EXPECT_EQ(game.record(kRecordLevels), levels);
    }
}

// Reading and writing share their list of fields: only a stated text shows two of them changing places.
TEST(SaveState, WritesEachFieldInItsPlace) {
    SavedGame game;
    UserInfo& user = game.user();
    // The cases share one game and run in this order, so a change stays in force for the later
    // ones. Only the beginning of each text is compared, as far as the changed fields reach.
    const struct {
        ERecordId id;
        std::function<void()> change;
        std::string beginning;
    } cases[] = {
        {kRecordManagement, [&] { user.GetManagermentList()->management_normal(0)->AddExp(2); },
         "[{1,2}.{1,0}."},
        {kRecordPlayer,
         [&] {
             // The profile begins with complexion 2, crown -1, level 1 and exp 7.
             user.GetPlayerInfo()->AddPlayerExp(7);
             user.GetPlayerInfo()->SetPlayerComplexion(2);
         },
         "{2,-1,1,7,1,"},
        {kRecordDayWork,
         [&] {
             // After the stamp come five pairs, the second of them with progress 2. Then follow
             // the turnover of 10500, the reward already taken, and the 2 free and 3 bought
             // summons that are left.
             user.GetDayWorkList()->day_work_info(1)->SetProgress(2);
             user.GetDayWorkList()->AddDayTurnover(10500);
             user.GetDayWorkList()->GetTurnoverReward(1);
             user.GetDayWorkList()->UseSummonGuestForFree();
         },
         "{2026165,0,1,2,1,0,1,0,1,0,1,10500,1,2,3}"},
        {kRecordAchievements,
         [&] {
             user.GetAchievementList()->achievement_info(0)->set_cur_progress(3);
             user.GetAchievementList()->SaveAchievementInfo();
         },
         "{0,3,1,0,0,1,"},
        {kRecordCourseGrades,
         [&] {
             // Each course takes three fields: level, exp and highest score. The second course
             // therefore begins at the fourth field.
             CourseGradeInfo* course = user.GetCourseGradeList()->course_grade_info(1);
             course->set_cur_course_level(2);
             course->set_cur_course_exp(5);
             course->set_highest_course_score(9);
             user.GetCourseGradeList()->SaveCourseGradeInfo();
         },
         "{1,0,0,2,5,9,1,0,0,1,0,0}"},
        {kRecordColorfy,
         [&] {
             user.GetColorfyList()->colorfy_info(1)->set_cur_check_num(4);
             user.GetColorfyList()->SaveColorfyInfo();
         },
         "[{0,1,0}.{0,1,4}.{0,1,0}."},
        {kRecordMakeovers,
         [&] {
             // An entry consists of id, pieces, level and exp.
             MakeoverInfo* makeover = user.GetMakeoverList()->makeover_info(0);
             makeover->set_cur_clip_num(6);
             makeover->set_cur_level(3);
             makeover->set_cur_exp(8);
             user.GetMakeoverList()->SaveMakeovers();
         },
         "[{1,6,3,8}.{2,0,1,0}."},
        {kRecordCoursesPlayed,
         [&] {
             // A 0 after the stamp means played, a 1 not yet played.
             user.GetCourseGradeList()->course_grade_info(0)->set_is_day_played(true);
             user.GetCourseGradeList()->SaveCoursePlayedInfo(false);
         },
         "[{2026165,0}.{2026165,1}.{2026165,1}.{2026165,1}]"},
    };
    for (const auto& row : cases) {
        row.change();
        EXPECT_THAT(game.record(row.id), testing::StartsWith(row.beginning)) << "record " << row.id;
    }
}

TEST(SaveState, OddNumbersAndStampsBlockNothing) {
    // A 0 behind an unreadable stamp must not count as played. The score types 5 and -1 have to
    // end in the same icon, a taken reward of -1 must not block the next one, and exp at the
    // largest int must still lead to a new level instead of wrapping. The ids at the smallest int
    // only have to load.
    SavedGame game({{kRecordCoursesPlayed, "[{x,0}]"},
                    {kRecordLevels, "[{3,5,1,1,1,1}.{3,-1,1,1,1,1}]"},
                    {kRecordDayWork, "{2026165,0,1,0,1,0,1,0,1,0,1,10500,-1,3,3}"},
                    {kRecordManagement, "[{1,2147483647}]"},
                    {kRecordShopItems, "{-2147483648}"},
                    {kRecordMakeovers, "[{-2147483648,0,1,0}]"}});
    UserInfo& user = game.user();
    EXPECT_FALSE(user.GetCourseGradeList()->course_grade_info(0)->is_day_played());
    EXPECT_EQ(user.GetLevelList()->level(0)->GetScoreTypeIcon(),
              user.GetLevelList()->level(1)->GetScoreTypeIcon());
    EXPECT_TRUE(user.GetDayWorkList()->IsCanGetTurnoverReward());
    EXPECT_TRUE(user.GetManagermentList()->management_normal(0)->AddExp(3));
}

// Each of these overflowed in play, or kept her from something for good.
TEST(SaveState, ANumberThatTheGameCannotHaveStoredCountsAsNotStored) {
    constexpr int kLeast = std::numeric_limits<int>::min(), kMost = std::numeric_limits<int>::max();
    const std::vector<int> negative{-1, kLeast}, extreme{kLeast, kMost};
    const auto course_exp = [] {
        return User().GetCourseGradeList()->course_grade_info(0)->cur_course_exp();
    };
    // Each row puts a number into one field and names the getter that shows it. The fields before
    // it hold harmless values, since the position decides the meaning: in the profile the first
    // makeover id is the sixth field and the first garment id the twelfth.
    const struct {
        ERecordId id;
        const char* text;  // with a place for the number
        std::vector<int> numbers;
        std::function<int()> read;
    } cases[] = {
        {kRecordTutorStep, "%d", {0, -1, kLeast}, [] { return User().user_tutor_step_id(); }},
        {kRecordCoins, "%d", negative, [] { return User().GetEconomyList()->user_economy().coin; }},
        {kRecordGems, "%d", negative, [] { return User().GetEconomyList()->user_economy().gem; }},
        {kRecordPurchaseSum, "%d", {kMost}, [] { return User().is_remove_ads(); }},
        {kRecordRandoms, "[{1,%d}]", extreme,
         [] { return User().GetRandomList()->random_info(1)->dynamic_weight(); }},
        {kRecordManagement, "[{1,0}.{1,0}.{1,0}.{1,0}.{1,0}.{1,0}.{1,0}.{1,0}.{1,0}.{%d}]", extreme,
         [] { return GuestRecords().management_spacial(0)->complete_mission_index(); }},
        {kRecordGuests,
         "[{0,%d,0,0}.{1,%d,0,1}]",
         {kLeast},
         [] { return GuestRecords().guests_record_info().size(); }},
        {kRecordPlayer, "{%d}", extreme, [] { return Profile().cur_player_complexion_type(); }},
        {kRecordPlayer, "{0,%d}", extreme, [] { return Profile().cur_player_crown_type(); }},
        {kRecordPlayer, "{0,-1,1,0,1,%d}", negative, [] { return Profile().makeover_ids()[0]; }},
        {kRecordPlayer, "{0,-1,1,0,1,1,0,0,0,0,0,%d}", negative, [] { return Profile().cloth_ids()[0]; }},
        {kRecordDayWork, "{2026165,0,1,0,1,0,1,0,1,0,1,0,0,%d,3}", extreme,
         [] { return Today().cur_summon_guest_free_num(); }},
        {kRecordDayWork, "{2026165,0,1,0,1,0,1,0,1,0,1,0,0,3,%d}", extreme,
         [] { return Today().cur_summon_guest_buy_num(); }},
        {kRecordAchievements, "{0,%d,1}", negative,
         [] { return User().GetAchievementList()->achievement_info(0)->cur_progress(); }},
        {kRecordCourseGrades, "{1,%d,0}", extreme, course_exp},
        {kRecordColorfy, "[{1,0,%d}]", extreme,
         [] { return ColouringPages().colorfy_info(0)->cur_check_num(); }},
        {kRecordMakeovers, "[{1,0,%d,0}]", extreme,
         [] { return User().GetMakeoverList()->makeover_info(0)->cur_level(); }},
        {kRecordMakeovers, "[{1,0,1,%d}]", extreme,
         [] { return User().GetMakeoverList()->makeover_info(0)->cur_exp(); }},
    };
    for (const auto& row : cases) {
        SavedGame game;
        // Read from a fresh game before anything is written, this is the value that each bad
        // number must lead back to.
        const int unstored = row.read();
        for (const int number : row.numbers) {
            // The number is passed twice because the guests' text has two places for it; the other
            // texts use only the first.
            const std::string text = engine::Format(row.text, number, number);
            Common::SharedRecord()->SetRecord(row.id, text);  // the record takes the one of its type
            Common::SharedRecord()->SetRecord(row.id, number);
            game.Restart();
            EXPECT_EQ(row.read(), unstored) << "record " << row.id << ": " << text;
        }
    }
}

TEST(SaveState, ADamagedDayOfTheCoursesIsWrittenAnew) {
    for (const char* text :
         {"[{x,0}.{2026165,1}.{2026165,1}.{2026165,1}]", "[{20261,0}.{x}]", "[{2026165,1}]"}) {
        // Building the game already loads and repairs the record, so no further call is needed. An
        // unreadable stamp, a stamp of another day and a missing entry all lead to four unplayed
        // courses of today, even where some entries were good.
        SavedGame game({{kRecordCoursesPlayed, text}});
        EXPECT_EQ(game.record(kRecordCoursesPlayed), "[{2026165,1}.{2026165,1}.{2026165,1}.{2026165,1}]")
            << text;
    }
}
