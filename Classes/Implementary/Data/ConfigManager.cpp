/*
 * Loads the game's static tables in two phases and empties them again. The manager has no data of
 * its own: the rows live in the shared table objects, and the file names in ConfigTbl. LoadConfig
 * has to come first, because it reads the list of file names that both phases draw on. Each phase
 * is one chain of loads that ends at the first failure and logs a single result. Clear undoes both
 * phases together, so whatever holds pointers to rows must be gone by then.
 */
#include "Implementary/Data/ConfigManager.h"

#include "engine/base/Log.h"
#include "Implementary/Data/Static/AniTbl.h"
#include "Implementary/Data/Static/AudioTbl.h"
#include "Implementary/Data/Static/CensusEventTbl.h"
#include "Implementary/Data/Static/ConfigTbl.h"
#include "Implementary/Data/Static/CourseGradeTbl.h"
#include "Implementary/Data/Static/DaySignTbl.h"
#include "Implementary/Data/Static/FramesEventTbl.h"
#include "Implementary/Data/Static/GameRandomTbl.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/LanguesTbl.h"
#include "Implementary/Data/Static/LoadResTbl.h"
#include "Implementary/Data/Static/NotificationTbl.h"
#include "Implementary/Data/Static/ParticleTbl.h"
#include "Implementary/Data/Static/RecordTbl.h"
#include "Implementary/Data/Static/RoleCharacterTbl.h"
#include "Implementary/Data/Static/SpacialManagementTbl.h"
#include "Implementary/Data/Static/SpineFormationTbl.h"
#include "Implementary/Data/Static/StaticAchievementTbl.h"
#include "Implementary/Data/Static/StaticChapterTbl.h"
#include "Implementary/Data/Static/StaticClothTbl.h"
#include "Implementary/Data/Static/StaticCourse01Tbl.h"
#include "Implementary/Data/Static/StaticCourse02Tbl.h"
#include "Implementary/Data/Static/StaticCourse03Tbl.h"
#include "Implementary/Data/Static/StaticCourse04Tbl.h"
#include "Implementary/Data/Static/StaticDayWorkTbl.h"
#include "Implementary/Data/Static/StaticDecorateTbl.h"
#include "Implementary/Data/Static/StaticDressMissionTbl.h"
#include "Implementary/Data/Static/StaticEconomyTbl.h"
#include "Implementary/Data/Static/StaticGoodTbl.h"
#include "Implementary/Data/Static/StaticLevelTbl.h"
#include "Implementary/Data/Static/StaticMakeoverTbl.h"
#include "Implementary/Data/Static/StaticManagementTbl.h"
#include "Implementary/Data/Static/StaticMissionTbl.h"
#include "Implementary/Data/Static/StaticMonsterTbl.h"
#include "Implementary/Data/Static/StaticPaintingColorTbl.h"
#include "Implementary/Data/Static/StaticPaintingTbl.h"
#include "Implementary/Data/Static/StaticPropTbl.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/Data/Static/StaticRoleTbl.h"
#include "Implementary/Data/Static/StaticRoomTbl.h"
#include "Implementary/Data/Static/StaticShopTbl.h"
#include "Implementary/Data/Static/StaticSurroundingTbl.h"
#include "Implementary/Data/Static/StaticTessarayGradeTbl.h"
#include "Implementary/Data/Static/StaticViewTbl.h"
#include "Implementary/Data/Static/StoryTbl.h"

namespace {

// Logs the result of a phase and hands it back unchanged, so that a load can end with "return
// Report(...)". A failed second phase gives "----------LoadGame------------false". The line names
// the phase and not the table, so it doesn't tell which link of the chain broke.
bool Report(const char* phase, bool loaded) {
    engine::Log::Write(engine::LogLevel::kDebug, "tables",
                       engine::Format("----------%s------------%s", phase, loaded ? "true" : "false"));
    return loaded;
}

}  // namespace

// The object is built at the first call and lives until the program ends; callers get a plain
// pointer and must not delete it. As it has no fields, a second call to a load meets the state of
// the tables and not of the manager.
ConfigManager* ConfigManager::SharedConfigManager() {
    static ConfigManager manager;
    return &manager;
}

// The first phase, run by AppDelegate::OnLaunch before Common::AppStart, which reads the sound
// switches by the record table. A table needed by the start of the services therefore belongs here
// and not in LoadGame. False ends the launch before any screen is shown.
bool ConfigManager::LoadConfig() {
    ConfigTbl& files = *ConfigTbl::SharedConfigTbl();
    // Without this file there are no names to load the tables by, so nothing else is tried. This
    // way out skips Report: a log with no "LoadConfig" line from here points to the configuration
    // file itself, a line with "false" to one of the tables below.
    if (!files.Load("data/config.json")) return false;
    // The && chain runs from left to right and stops at the first false. If the third load fails,
    // the first two tables stay filled and the last four are never asked to load; nothing is
    // rolled back here.
    const bool loaded = LanguesTbl::SharedLanguesTbl()->Load(files.langues_file()) &&
                        NotificationTbl::SharedNotificationTbl()->Load(files.notification_tbl_file()) &&
                        LoadResTbl::SharedLoadResTbl()->Load(files.load_res_tbl_file()) &&
                        StaticViewTbl::SharedStaticViewTbl()->Load(files.static_view_tbl_file()) &&
                        AniTbl::SharedAniTbl()->Load(files.ani_tbl_file()) &&
                        RecordTbl::SharedRecordTbl()->Load(files.record_tbl_file()) &&
                        CensusEventTbl::SharedCensusEventTbl()->Load(files.census_event_file());
    return Report("LoadConfig", loaded);
}

// The second phase takes its file names from the ConfigTbl that LoadConfig filled, and doesn't
// load or check that table itself. Called before LoadConfig, it would ask for names that haven't
// been read yet. It has no early return, so its result is logged in every case.
bool ConfigManager::LoadGame() {
    const ConfigTbl& files = *ConfigTbl::SharedConfigTbl();
    // A new table takes three places: a file name in ConfigTbl, a link in this chain and a line in
    // Clear. Where a table reads from another while it loads, the other has to stand earlier in
    // the chain. The prop table is one link with three files, so it gives one result for all
    // three.
    const bool loaded =
        AudioTbl::SharedAudioTbl()->Load(files.audio_tbl_file()) &&
        GameStringTbl::SharedGameStringTbl()->Load(files.string_tbl_file()) &&
        FramesEventTbl::SharedFramesEventTbl()->Load(files.frames_event_tbl_file()) &&
        StaticResTbl::SharedStaticResTbl()->Load(files.texture_tbl_file()) &&
        StaticShopTbl::SharedStaticShopTbl()->Load(files.static_shop_tbl_file()) &&
        StaticPaintingColorTbl::SharedStaticPaintingColorTbl()->Load(files.painting_color_tbl_file()) &&
        ParticleTbl::SharedParticalTbl()->Load(files.partical_tbl_file()) &&
        DaySignTbl::SharedDaysSignTbl()->Load(files.static_day_sign_tbl_file()) &&
        RoleCharacterTbl::SharedRoleCharacterTbl()->Load(files.role_character_tbl_file()) &&
        SpineFormationTbl::SharedSpineFormationTbl()->Load(files.spine_formation_tbl_file()) &&
        StoryTbl::SharedStoryTbl()->Load(files.story_tbl_file()) &&
        StaticRoomTbl::SharedStaticRoomTbl()->Load(files.static_room_tbl_file()) &&
        StaticPropTbl::SharedStaticPropTbl()->Load(files.static_prop_tbl_file(),
                                                   files.static_handler_prop_tbl_file(),
                                                   files.static_dressup_prop_tbl_file()) &&
        StaticMonsterTbl::SharedStaticMonsterTbl()->Load(files.static_monster_tbl_file()) &&
        StaticRoleTbl::SharedStaticRoleTbl()->Load(files.static_role_tbl_file()) &&
        StaticGoodTbl::SharedStaticGoodTbl()->Load(files.static_good_tbl_file()) &&
        StaticMissionTbl::SharedStaticMissionTbl()->Load(files.static_mission_tbl_file()) &&
        StaticPaintingTbl::SharedStaticPaintingTbl()->Load(files.static_painting_tbl_file()) &&
        StaticClothTbl::SharedStaticClothTbl()->Load(files.static_cloth_tbl_file()) &&
        StaticDressMissionTbl::SharedStaticDressMissionTbl()->Load(files.static_dressup_mission_tbl_file()) &&
        StaticMakeoverTbl::SharedStaticMakeoverTbl()->Load(files.static_makeover_tbl_file()) &&
        StaticDecorateTbl::SharedStaticDecorateTbl()->Load(files.static_decorate_tbl_file()) &&
        StaticSurroundingTbl::SharedStaticSurroundingTbl()->Load(files.static_surounding_file()) &&
        StaticTessarayGradeTbl::SharedStaticTessarayGradeTbl()->Load(
            files.static_tessaray_grade_tbl_file()) &&
        GameRandomTbl::SharedGameRandomTbl()->Load(files.game_random_tbl_file()) &&
        StaticEconomyTbl::SharedStaticEconomyTbl()->Load(files.static_economy_tbl_file()) &&
        StaticManagementTbl::SharedStaticManagementTbl()->Load(files.static_management_tbl_file()) &&
        SpacialManagementTbl::SharedSpacialManagementTbl()->Load(files.spacial_management_tbl_file()) &&
        StaticLevelTbl::SharedStaticLevelTbl()->Load(files.static_level_tbl_file()) &&
        StaticAchievementTbl::SharedStaticAchievementTbl()->Load(files.static_achievement_tbl_file()) &&
        StaticDayWorkTbl::SharedStaticDayWorkTbl()->Load(files.static_day_work_tbl_file()) &&
        CourseGradeTbl::SharedCourseGradeTbl()->Load(files.course_grade_tbl_file()) &&
        StaticCourse01Tbl::SharedStaticCourse01Tbl()->Load(files.static_course01_tbl_file()) &&
        StaticCourse02Tbl::SharedStaticCourse02Tbl()->Load(files.static_course02_tbl_file()) &&
        StaticCourse03Tbl::SharedStaticCourse03Tbl()->Load(files.static_course03_tbl_file()) &&
        StaticCourse04Tbl::SharedStaticCourse04Tbl()->Load(files.static_course04_tbl_file()) &&
        StaticChapterTbl::SharedStaticChapterTbl()->Load(files.chapter_file());
    return Report("LoadGame", loaded);
}

// Goes through the tables of both phases without asking what was loaded. After a phase that
// stopped halfway, or a second phase that never ran, Clear also reaches tables that got no rows,
// and has to be harmless for them. The dynamic infos keep pointers to rows, which is why the
// application clears UserInfo before it calls this.
void ConfigManager::Clear() {
    // The tables of the first phase are emptied along with the others, so after this LoadGame
    // alone doesn't bring everything back: LoadConfig has to run again too.
    LoadResTbl::SharedLoadResTbl()->Clear();
    StaticViewTbl::SharedStaticViewTbl()->Clear();
    RecordTbl::SharedRecordTbl()->Clear();
    AudioTbl::SharedAudioTbl()->Clear();
    AniTbl::SharedAniTbl()->Clear();
    ParticleTbl::SharedParticalTbl()->Clear();
    StaticResTbl::SharedStaticResTbl()->Clear();
    FramesEventTbl::SharedFramesEventTbl()->Clear();
    StaticPaintingColorTbl::SharedStaticPaintingColorTbl()->Clear();
    DaySignTbl::SharedDaysSignTbl()->Clear();
    RoleCharacterTbl::SharedRoleCharacterTbl()->Clear();
    SpineFormationTbl::SharedSpineFormationTbl()->Clear();
    StoryTbl::SharedStoryTbl()->Clear();
    StaticRoomTbl::SharedStaticRoomTbl()->Clear();
    StaticRoleTbl::SharedStaticRoleTbl()->Clear();
    StaticPropTbl::SharedStaticPropTbl()->Clear();
    StaticGoodTbl::SharedStaticGoodTbl()->Clear();
    StaticMonsterTbl::SharedStaticMonsterTbl()->Clear();
    StaticShopTbl::SharedStaticShopTbl()->Clear();
    StaticPaintingTbl::SharedStaticPaintingTbl()->Clear();
    StaticClothTbl::SharedStaticClothTbl()->Clear();
    StaticDressMissionTbl::SharedStaticDressMissionTbl()->Clear();
    StaticMakeoverTbl::SharedStaticMakeoverTbl()->Clear();
    StaticDecorateTbl::SharedStaticDecorateTbl()->Clear();
    StaticSurroundingTbl::SharedStaticSurroundingTbl()->Clear();
    StaticTessarayGradeTbl::SharedStaticTessarayGradeTbl()->Clear();
    StaticEconomyTbl::SharedStaticEconomyTbl()->Clear();
    GameRandomTbl::SharedGameRandomTbl()->Clear();
    StaticManagementTbl::SharedStaticManagementTbl()->Clear();
    SpacialManagementTbl::SharedSpacialManagementTbl()->Clear();
    StaticLevelTbl::SharedStaticLevelTbl()->Clear();
    StaticAchievementTbl::SharedStaticAchievementTbl()->Clear();
    StaticDayWorkTbl::SharedStaticDayWorkTbl()->Clear();
    CourseGradeTbl::SharedCourseGradeTbl()->Clear();
    StaticCourse01Tbl::SharedStaticCourse01Tbl()->Clear();
    StaticCourse02Tbl::SharedStaticCourse02Tbl()->Clear();
    StaticCourse03Tbl::SharedStaticCourse03Tbl()->Clear();
    StaticCourse04Tbl::SharedStaticCourse04Tbl()->Clear();
    NotificationTbl::SharedNotificationTbl()->Clear();
    LanguesTbl::SharedLanguesTbl()->Clear();
    CensusEventTbl::SharedCensusEventTbl()->Clear();
    StaticChapterTbl::SharedStaticChapterTbl()->Clear();
}
