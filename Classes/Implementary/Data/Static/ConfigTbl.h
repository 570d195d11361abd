/*
 * Tells where the other static tables are stored, as one fixed array of paths with a named getter
 * for each slot. Load() fills the array from the configuration table, so it has to run before a
 * getter is asked for a path. The link between a name and a row is the number alone: the index in
 * a getter must equal the ID in the configuration file. The getters return references into the
 * shared object, so they stay valid while the program runs, but their text changes with a later
 * Load().
 */
#pragma once
#include <array>

#include "Implementary/Data/Static/StaticData.h"

// The path of every other table file, "" when the configuration doesn't give one.
class ConfigTbl : public StaticData {
public:
    static ConfigTbl* SharedConfigTbl();

    // False means that the configuration couldn't be read, and the paths are then left as they
    // were. A second successful load overwrites only the ids it contains; the others keep their
    // earlier path.
    bool Load(const std::string& path);

    // The order of the rows in the file doesn't matter, only their ID: the row with ID 16 fills
    // files_[16], which string_tbl_file() returns.
    const std::string& audio_tbl_file() const { return files_[1]; }
    const std::string& texture_tbl_file() const { return files_[2]; }
    const std::string& ani_tbl_file() const { return files_[3]; }
    const std::string& partical_tbl_file() const { return files_[4]; }
    const std::string& load_res_tbl_file() const { return files_[5]; }
    const std::string& static_view_tbl_file() const { return files_[6]; }
    const std::string& static_room_tbl_file() const { return files_[7]; }
    const std::string& static_role_tbl_file() const { return files_[8]; }
    const std::string& static_prop_tbl_file() const { return files_[9]; }
    const std::string& static_handler_prop_tbl_file() const { return files_[10]; }
    const std::string& static_dressup_prop_tbl_file() const { return files_[11]; }
    const std::string& static_monster_tbl_file() const { return files_[12]; }
    const std::string& static_good_tbl_file() const { return files_[13]; }
    const std::string& static_shop_tbl_file() const { return files_[14]; }
    const std::string& record_tbl_file() const { return files_[15]; }
    const std::string& string_tbl_file() const { return files_[16]; }
    const std::string& frames_event_tbl_file() const { return files_[17]; }
    const std::string& static_economy_tbl_file() const { return files_[18]; }
    const std::string& game_random_tbl_file() const { return files_[19]; }
    const std::string& static_mission_tbl_file() const { return files_[20]; }
    const std::string& static_painting_tbl_file() const { return files_[21]; }
    const std::string& painting_color_tbl_file() const { return files_[22]; }
    const std::string& static_tessaray_grade_tbl_file() const { return files_[23]; }
    const std::string& static_cloth_tbl_file() const { return files_[24]; }
    const std::string& static_dressup_mission_tbl_file() const { return files_[25]; }
    const std::string& static_management_tbl_file() const { return files_[26]; }
    const std::string& spacial_management_tbl_file() const { return files_[27]; }
    const std::string& static_level_tbl_file() const { return files_[28]; }
    const std::string& static_makeover_tbl_file() const { return files_[29]; }
    const std::string& role_character_tbl_file() const { return files_[30]; }
    const std::string& spine_formation_tbl_file() const { return files_[31]; }
    const std::string& story_tbl_file() const { return files_[32]; }
    const std::string& static_decorate_tbl_file() const { return files_[33]; }
    const std::string& static_achievement_tbl_file() const { return files_[34]; }
    const std::string& static_day_work_tbl_file() const { return files_[35]; }
    const std::string& static_day_sign_tbl_file() const { return files_[36]; }
    const std::string& course_grade_tbl_file() const { return files_[37]; }
    const std::string& static_course01_tbl_file() const { return files_[38]; }
    const std::string& static_course02_tbl_file() const { return files_[39]; }
    const std::string& static_course03_tbl_file() const { return files_[40]; }
    const std::string& static_course04_tbl_file() const { return files_[41]; }
    const std::string& notification_tbl_file() const { return files_[42]; }
    const std::string& langues_file() const { return files_[43]; }
    const std::string& static_surounding_file() const { return files_[44]; }
    const std::string& census_event_file() const { return files_[45]; }
    const std::string& chapter_file() const { return files_[46]; }

private:
    // 47 slots hold the ids 1 to 46, and slot 0 stays empty because Load() skips ids below 1. A
    // getter for id 47 needs 48 slots: Load() would otherwise skip the row, and operator[] doesn't
    // check the index.
    std::array<std::string, 47> files_;  // by configuration id, from 1
};
