/*
 * Loads the sample tables through ConfigManager and asks their rows for what they look up in one
 * another. Loading has two phases: LoadConfig reads the paths, then LoadGame reads the tables. A
 * lookup that fails is written to the log as a failed check, so the first test captures the log
 * before it loads and counts the checks at the end. The second test breaks single files to see
 * which phase stops and what stays. The tables are singletons and keep their rows from one test to
 * the next unless they are cleared.
 */
#include "Implementary/Data/ConfigManager.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <algorithm>

#include "engine/base/Files.h"
#include "Implementary/Data/Static/AudioTbl.h"
#include "Implementary/Data/Static/CourseGradeTbl.h"
#include "Implementary/Data/Static/FramesEventTbl.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/SpacialManagementTbl.h"
#include "Implementary/Data/Static/StaticAchievementTbl.h"
#include "Implementary/Data/Static/StaticChapterTbl.h"
#include "Implementary/Data/Static/StaticClothTbl.h"
#include "Implementary/Data/Static/StaticCourse01Tbl.h"
#include "Implementary/Data/Static/StaticCourse02Tbl.h"
#include "Implementary/Data/Static/StaticCourse03Tbl.h"
#include "Implementary/Data/Static/StaticCourse04Tbl.h"
#include "Implementary/Data/Static/StaticLevelTbl.h"
#include "Implementary/Data/Static/StaticMakeoverTbl.h"
#include "Implementary/Data/Static/StaticManagementTbl.h"
#include "Implementary/Data/Static/StaticShopTbl.h"
#include "Implementary/Data/Static/StaticViewTbl.h"
#include "Implementary/Data/Static/StoryTbl.h"
#include "tests/support/LogCapture.h"
#include "tests/support/TestFiles.h"

namespace {

// The one shared manager; both tests work on the same tables.
ConfigManager& Config() {
    return *ConfigManager::SharedConfigManager();
}

// Every text, picture and story that the row queries look up in other tables. Missing ones log a failed
// check.
void WalkRows() {
    for (const auto& [id, view] : StaticViewTbl::SharedStaticViewTbl()->static_views())
        EXPECT_NE(view->GetViewEditPath(), "") << "view " << id;
    for (const auto& [id, cloth] : StaticClothTbl::SharedStaticClothTbl()->static_clothes()) {
        // Joined, because it is enough that one of the two names is found.
        EXPECT_NE(cloth->GetThemePartStr() + cloth->GetStylePartStr(), "") << "cloth " << id;
        // The two lists run side by side, so they need the same length.
        EXPECT_EQ(cloth->spine_formation_ids().size(), cloth->res_ids().size()) << "cloth " << id;
    }
    for (const auto& [id, makeover] : StaticMakeoverTbl::SharedStaticMakeoverTbl()->static_makeovers()) {
        EXPECT_NE(makeover->makeover_name(), "") << "make-up " << id;
        // For i = 0 this also asks for place -1, which must answer without a failed check.
        // Neighbouring texts must differ, and two missing ones would be the same.
        for (int i = 0; i < makeover->buff_num(); ++i)
            EXPECT_NE(makeover->GetStyleBuffStr(i), makeover->GetStyleBuffStr(i - 1)) << "make-up " << id;
    }
    for (const auto& [id, level] : StaticLevelTbl::SharedStaticLevelTbl()->static_levels()) {
        EXPECT_GE(level->GetLevelIndexForChapter(), 0) << "level " << id;
        EXPECT_NE(level->GetName(), "") << "level " << id;
        // S is the best grade, so its score has to lie above that of C.
        EXPECT_GT(level->GetObjectiveScoreS(), level->GetObjectiveScoreC()) << "level " << id;
        // The smaller of the two covers both: 0 is allowed, a negative id isn't.
        EXPECT_GE(std::min(level->reward_cloth_id(), level->s_reward_cloth_id()), 0) << "level " << id;
        // A level may have no story, so the loop tests the pointer before it asks for the size.
        const Story* story = level->level_mission_story();
        for (int i = 0; story && i < story->story_size(); ++i)
            story->role_id(i);
    }
    for (const auto& [id, chapter] : StaticChapterTbl::SharedStaticChapterTbl()->static_chapters())
        EXPECT_TRUE(chapter->scene_far_bg_res() && chapter->scene_middle_bg_res() &&
                    chapter->scene_near_bg_res());
    for (const auto& [id, guest] : StaticManagementTbl::SharedStaticManagementTbl()->static_managements()) {
        EXPECT_TRUE(guest->GetIconRes()) << guest->GetName();
        // If both texts were missing they would be equal, so this catches that as well.
        EXPECT_NE(guest->GetDescribe(), guest->GetName());
        for (int level = 0; level < guest->guest_level_max(); ++level) {
            for (int i = 0; i < guest->guest_level_missions_size(level); ++i) {
                // Called only for the check it may log. A missing story shows up in the count of
                // failed checks, not here.
                guest->guest_mission_story(level, i);
                // A mission without an objective answers 0, so anything above 0 was really found.
                EXPECT_GT(guest->guest_mission_objective(level, i), 0) << "customer " << id;
            }
        }
    }
    // The special customers have one flat list of missions, without levels.
    for (const auto& [id, guest] : SpacialManagementTbl::SharedSpacialManagementTbl()->static_managements()) {
        EXPECT_TRUE(guest->GetIconRes()) << guest->GetName();
        EXPECT_NE(guest->GetDescribe(), guest->GetName());
        for (size_t i = 0; i < guest->dress_mission_ids().size(); ++i)
            guest->guest_mission_story(static_cast<int>(i));
    }
    for (const auto& [id, page] : StaticCourse01Tbl::SharedStaticCourse01Tbl()->static_courses())
        for (int i = 0; i < page->group_size(); ++i)
            page->GetDescribeText(i);
    // The descriptions are only asked for, so that a missing one is logged; the two icons must be
    // there.
    for (const auto& [id, page] : StaticCourse02Tbl::SharedStaticCourse02Tbl()->static_courses()) {
        for (int i = 0; i < page->group_size(); ++i) {
            page->GetDescribe(i);
            EXPECT_TRUE(page->GetLeftClothIcon(i) && page->GetRightClothIcon(i)) << "course 2, row " << id;
        }
    }
    for (const auto& [id, page] : StaticCourse03Tbl::SharedStaticCourse03Tbl()->static_courses())
        for (int i = 0; i < page->group_size(); ++i)
            EXPECT_NE(page->GetDescribe(i), "");
    for (const auto& [id, page] : StaticCourse04Tbl::SharedStaticCourse04Tbl()->static_courses())
        EXPECT_TRUE(page->graphics_res()) << "course 4, row " << id;
}

}  // namespace

TEST(ConfigManager, TheSampleTablesLoadAndTheirRowsFindEachOther) {
    // Files are looked up below this root in the search paths. Both have to be set before the
    // first load, and the texts come from the folder of the language.
    engine::Files::Get().SetPackageRoot(SAMPLE_PACKAGE);
    engine::Files::Get().AddSearchPath("data");
    engine::Files::Get().AddSearchPath("language/en");
    LogCapture log;
    // LoadConfig comes first, since LoadGame needs its paths. Both are asserted because WalkRows
    // over empty tables would find nothing wrong.
    ASSERT_TRUE(Config().LoadConfig()) << log.text();
    ASSERT_TRUE(Config().LoadGame()) << log.text();
    // The numbers of rows in the sample. They show that the walk has something to visit, and they
    // must be changed together with the sample data.
    EXPECT_EQ(StaticClothTbl::SharedStaticClothTbl()->static_clothes().size(), 441u);
    EXPECT_EQ(StaticShopTbl::SharedStaticShopTbl()->static_shop_tbl().size(), 556u);
    WalkRows();
    // The capture began before loading, so failed checks from LoadConfig and LoadGame count too.
    EXPECT_EQ(log.failed_checks(), 0) << log.text();

    Config().Clear();
    EXPECT_TRUE(StaticClothTbl::SharedStaticClothTbl()->static_clothes().empty());
    EXPECT_NE(GameStringTbl::SharedGameStringTbl()->str(kStringPart), "");  // texts stay until the end
}

TEST(ConfigManager, ABrokenFileStopsItsPhase) {
    // Works on a copy, so that files can be broken without touching the sample.
    const TestFiles files;
    files.CopySample("data");
    engine::Files::Get().AddSearchPath("data");
    files.Write("data/string_tbl.json", "[{]");
    LogCapture log;
    // The first phase doesn't read the texts, so the broken file only shows in the second one.
    EXPECT_TRUE(Config().LoadConfig());
    EXPECT_FALSE(Config().LoadGame());
    // Loading stops at the broken file: the audio table was filled before it, the frame events
    // were not reached. That table is a singleton, so rows from the test above must have been
    // cleared for this to hold.
    EXPECT_FALSE(AudioTbl::SharedAudioTbl()->audios().empty());
    EXPECT_TRUE(FramesEventTbl::SharedFramesEventTbl()->frames_events().empty());
    EXPECT_THAT(log.text(), testing::HasSubstr("----------LoadGame------------false"));

    // A sound file without rows is no error, whereas an empty file is not JSON and fails.
    files.Write("data/config.json", "[]");
    EXPECT_TRUE(Config().LoadConfig());  // the paths of the first file stay
    files.Write("data/config.json", "");
    EXPECT_FALSE(Config().LoadConfig());
}
