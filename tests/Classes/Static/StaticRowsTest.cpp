/*
 * Checks what single rows and small tables do with their data after loading: renumbering saved
 * make-up, copying an edit into a level, drawing questions, choosing the texts of a language,
 * writing objectives. Rows are built by hand or read from small files written for the test.
 * Queries that miss answer with 0, null or an empty text, and several also log a failed check,
 * which LogCapture counts. The text tables are singletons, so their test clears the old texts
 * first.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <set>

#include "engine/platform/Application.h"
#include "Implementary/Data/Static/CourseGradeTbl.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/LanguesTbl.h"
#include "Implementary/Data/Static/RoleCharacterTbl.h"
#include "Implementary/Data/Static/StaticClothTbl.h"
#include "Implementary/Data/Static/StaticLevelTbl.h"
#include "Implementary/Data/Static/StaticManagementTbl.h"
#include "tests/support/LogCapture.h"
#include "tests/support/TestFiles.h"

TEST(RoleCharacter, MakeupOfTheOlderNumberingIsRenumberedOnce) {
    using Ids = std::vector<int>;
    // The first number stays in every row, the others lose an offset that depends on their place:
    // in the second row 40, 41 and 50 lose 30, while 22 and 14 lose 10. The first two rows share
    // 40, 41 and 50, so only the fourth and fifth numbers tell an older set from today's. A list
    // that is too short is left alone.
    const struct {
        Ids saved, today;
    } cases[] = {
        {{1, 40, 41, 12, 6, 50}, {1, 40, 41, 12, 6, 50}},
        {{1, 40, 41, 22, 14, 50}, {1, 10, 11, 12, 4, 20}},
        {{2, 31, 32, 49, 19, 33}, {2, 1, 2, 9, 4, 3}},
        {{1, 25, 35, 0, 4, 45}, {1, 25, 35, 0, 4, 45}},   // today's, without eye shadow
        {{1, 55, 65, 0, 17, 78}, {1, 25, 35, 0, 7, 48}},  // older, without eye shadow
        {{1, 0, 61, 30, 0, 0}, {1, 0, 31, 10, 0, 0}},     // bare slots stay bare
        {{1, 2, 3, 60, 25, 4}, {1, 2, 3, 60, 25, 4}},
        {{1, 40}, {1, 40}},
    };
    for (const auto& [saved, today] : cases) {
        Ids ids = saved;
        // Changes the list in place.
        RoleCharacter::Get20MakeoverIds(ids);
        EXPECT_EQ(ids, today);
        // Nothing marks a set as done, so the result itself must be recognised as today's
        // numbering. Otherwise the next reading would shift it again.
        RoleCharacter::Get20MakeoverIds(ids);
        EXPECT_EQ(ids, today) << "read a second time";
    }
}

TEST(StaticLevel, AnEditReplacesWhatTheEditorChangesInTheRowThatOthersHold) {
    const TestFiles files;
    files.Write("t.json", R"([{"ID":3,"Type":1,"Chapter":1,"Level":3,"LevelNameID":1,"IconID":1,
        "Color":"{1,2,3}","DisplayClothID":"{}","RecommendClothID":"{}","RewardItemID":"{7,8}",
        "RewardRandomID":"{9,10}","PlayerCharacterID":1,"MissionID":1,"TipsID":1,"TouristNameID":1,
        "TouristCharacterID":1,"StoryID":1,"Objective":"{100,200,300,400}","GetScoreParm":2}])");
    StaticLevelTbl table;
    ASSERT_TRUE(table.Load("t.json"));
    // Stands for the others that hold the row. The edit has to be written into this very object,
    // not put in its place.
    const StaticLevel* level = table.static_level(3);

    // An otherwise empty row that carries the id and the edited fields; CopyFrom finds its target
    // by the id.
    engine::Retained<StaticLevel> edited = engine::Make<StaticLevel>();
    edited->set_id(3);
    edited->set_objective_score({1, 2, 3, 4});
    // After the whole list, which would overwrite it. C is the first of the four scores.
    edited->set_objective_score(kScoreS, 500);
    edited->set_recommend_cloth_ids({12});
    table.CopyFrom(edited);
    EXPECT_EQ(level->GetObjectiveScoreS(), 500);
    EXPECT_EQ(level->GetObjectiveScoreC(), 1);
    EXPECT_TRUE(level->is_recommend_cloth_id(12));
    // The second number of "{9,10}". The edit never set these ids nor the chapter, and the row
    // keeps its own.
    EXPECT_EQ(level->s_reward_random_id(), 10);
    EXPECT_EQ(level->chapter_id(), 1);

    // An unknown id changes nothing and adds no row.
    edited->set_id(999);
    table.CopyFrom(edited);
    EXPECT_EQ(table.static_levels().size(), 1u);

    LogCapture log;
    table.CopyFrom(nullptr);
    EXPECT_EQ(level->GetObjectiveScore(kScoreF), 0);
    EXPECT_EQ(level->s_reward_item_id(), 0);  // the edited list was empty
    // One each for the null edit, for a grade that has no objective, and for the second item of an
    // empty list.
    EXPECT_EQ(log.failed_checks(), 3);
}

TEST(CourseGrade, AsksEveryQuestionThatIsLeftAndNoOther) {
    engine::Retained<CourseGrade> grade = engine::Make<CourseGrade>();
    // The first argument of level_random_id picks one of these lists, counted from 0, so 1 is the
    // list with four questions.
    grade->set_levels({{}, {3, 5, 7, 9}});
    std::set<int> drawn;
    // With three questions left, 200 draws practically can't miss one of them, so the set shows
    // both that each can come and that the 5 doesn't.
    for (int i = 0; i < 200; ++i)
        drawn.insert(grade->level_random_id(1, {5}));
    EXPECT_EQ(drawn, (std::set<int>{3, 7, 9}));
    LogCapture log;
    // With all questions asked, or for a list that isn't there, the answer is 0 and a logged
    // check.
    EXPECT_EQ(grade->level_random_id(1, {3, 5, 7, 9}), 0);
    EXPECT_EQ(grade->level_random_id(2, {}), 0);
    EXPECT_EQ(log.failed_checks(), 2);
}

TEST(GameStringTbl, ReadsTheFileOfTheLanguageAndFillsPlaces) {
    const TestFiles files;
    // The file other.json is never written, so the load in English would fail if that row were
    // followed. The row with fr.json replaces the file name that is passed to Load.
    files.Write("langues.json",
                R"([{"ID":1,"Join":1,"File":"other.json"},{"ID":3,"Join":0,"File":"fr.json"}])");
    files.Write("en.json",
                R"([{"ID":1,"Text":"Get # coins, #"},{"ID":9001,"Text":"warm"},{"ID":9003,"Text":"red"}])");
    files.Write("fr.json", R"([{"ID":1,"Text":"# sous"}])");
    ASSERT_TRUE(LanguesTbl::SharedLanguesTbl()->Load("langues.json"));
    GameStringTbl& strings = *GameStringTbl::SharedGameStringTbl();
    // The table is shared, so texts from other tests may still be in it.
    strings.Clear();

    engine::SetSystemLanguage("fr");
    ASSERT_TRUE(strings.Load("en.json"));
    EXPECT_EQ(strings.sign_str(1, 250), "250 sous");
    engine::SetSystemLanguage("en");
    ASSERT_TRUE(strings.Load("en.json"));
    // Only the first "#" is filled, or taken out in the next line.
    EXPECT_EQ(strings.sign_str(1, 250), "Get 250 coins, #");
    EXPECT_EQ(strings.str_without_sign(1), "Get  coins, #");
    EXPECT_EQ(strings.sign_str(2, 250), "");

    engine::Retained<StaticCloth> cloth = engine::Make<StaticCloth>();
    // Tag 2 finds text 9001 and tag 4 finds 9003. A 0 or a tag without a text adds nothing. The
    // comma belongs to a text that isn't in the first place, so "{0, 4}" starts with one.
    const struct {
        std::vector<int> tags;
        const char* text;
    } cases[] = {{{}, ""}, {{2, 0, 4}, "warm,red"}, {{0, 4}, ",red"}, {{2, 8}, "warm"}};
    for (const auto& [tags, text] : cases) {
        cloth->set_tags(tags);
        EXPECT_EQ(cloth->GetTagsStr(), text);
    }
}

TEST(StaticManagement, ObjectivesAreWrittenAsTheyAreRead) {
    engine::Retained<StaticManagement> customer = engine::Make<StaticManagement>();
    EXPECT_EQ(customer->mission_objectives_str(), "[]");
    customer->set_mission_objectives({{50, 60}, {70}});
    // Commas within a level, dots between levels: the form in which lists of lists are read from
    // the tables.
    EXPECT_EQ(customer->mission_objectives_str(), "[{50,60}.{70}]");
    EXPECT_EQ(customer->guest_mission_objective(1, 0), 70);
    LogCapture log;
    // The second level has one mission, so place 1 is outside and gives 0. No stories were set,
    // hence the null; each miss logs one check.
    EXPECT_EQ(customer->guest_mission_objective(1, 1), 0);
    EXPECT_EQ(customer->guest_mission_story(0, 0), nullptr);
    EXPECT_EQ(log.failed_checks(), 2);
}
