/*
 * Reads the orders of regular customers out of nested lists and loads their table. The lists run
 * in parallel: the same level and index pick an order's mission, tips, character, objective and
 * story. Each list is checked on its own before it is read, so a short one costs a single detail
 * and not the whole order. Names, icons and stories are fetched from their tables on each call,
 * which therefore have to be filled by then. The editor's changes come back through CopyFrom.
 */
#include "Implementary/Data/Static/StaticManagementTbl.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/Data/Static/StoryTbl.h"
#include "Implementary/Data/Static/TableLoader.h"
#include "Shared/Services/Utils.h"

int StaticManagement::guest_level_objective(int level) const {
    return GAME_CHECK(HasIndex(level_objectives_, level)) ? level_objectives_[level] : 0;
}

int StaticManagement::guest_level_missions_size(int level) const {
    // The mission list decides how many orders a level has; the parallel lists aren't consulted,
    // so they need at least as many entries.
    return GAME_CHECK(HasIndex(dress_mission_ids_, level))
               ? static_cast<int>(dress_mission_ids_[level].size())
               : 0;
}

int StaticManagement::guest_mission_id(int level, int index) const {
    // The level is checked before the index within it. For a customer at level 1, the third order
    // is level 0 and index 2 here.
    return GAME_CHECK(HasIndex(dress_mission_ids_, level, index)) ? dress_mission_ids_[level][index] : 0;
}

EStringId StaticManagement::guest_mission_tips_id(int level, int index) const {
    return GAME_CHECK(HasIndex(tips_ids_, level, index)) ? tips_ids_[level][index] : 0;
}

int StaticManagement::guest_mission_character_id(int level, int index) const {
    return GAME_CHECK(HasIndex(character_ids_, level, index)) ? character_ids_[level][index] : 0;
}

int StaticManagement::guest_mission_objective(int level, int index) const {
    return GAME_CHECK(HasIndex(mission_objectives_, level, index)) ? mission_objectives_[level][index] : 0;
}

const Story* StaticManagement::guest_mission_story(int level, int index) const {
    // Null has two sources, an order that doesn't exist and a story id the table can't resolve.
    // Both go through GAME_CHECK, and callers have to handle null either way.
    if (!GAME_CHECK(HasIndex(story_ids_, level, index))) return nullptr;
    const Story* story = StoryTbl::SharedStoryTbl()->story(story_ids_[level][index]);
    GAME_CHECK(story);
    return story;
}

std::vector<int> StaticManagement::guest_mission_random_ids(int level) const {
    // Returns a copy, because the empty list used on failure is a temporary that a reference could
    // not outlive.
    return GAME_CHECK(HasIndex(mission_random_ids_, level)) ? mission_random_ids_[level] : std::vector<int>();
}

std::string StaticManagement::GetName() const {
    return TextOf(name_id_);
}

std::string StaticManagement::GetDescribe() const {
    return TextOf(describe_id_);
}

const StaticRes* StaticManagement::GetIconRes() const {
    // Unlike the story, the result is passed on without a check.
    return StaticResTbl::SharedStaticResTbl()->static_res(icon_id_);
}

std::string StaticManagement::mission_objectives_str() const {
    return Utils::IntArrayToSplitString(mission_objectives_, ".");
}

StaticManagementTbl* StaticManagementTbl::SharedStaticManagementTbl() {
    static StaticManagementTbl table;
    return &table;
}

bool StaticManagementTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_managements_,
                    {
                        Key("NameID", &StaticManagement::set_name_id),
                        Key("DescribeID", &StaticManagement::set_describe_id),
                        Key("IconID", &StaticManagement::set_icon_id),
                        Key("MissionIds", &StaticManagement::set_dress_mission_ids),
                        Key("LevelObjectives", &StaticManagement::set_level_objectives),
                        Key("TipsIds", &StaticManagement::set_tips_ids),
                        Key("CharacterIds", &StaticManagement::set_character_ids),
                        Key("StoryIds", &StaticManagement::set_story_ids),
                        Key("MissionObjectives", &StaticManagement::set_mission_objectives),
                        Key("MissionRandomIds", &StaticManagement::set_mission_random_ids),
                        Key("RandomID", &StaticManagement::set_random_id),
                    });
}

void StaticManagementTbl::CopyFrom(const StaticManagement* edited) {
    if (!GAME_CHECK(edited)) return;
    StaticManagement* row = static_managements_.Edit(edited->id());
    // The editor changes nothing but the objectives, so the rest of the row is left alone. An id
    // without a row is passed over silently.
    if (row) row->set_mission_objectives(edited->mission_objectives());
}
