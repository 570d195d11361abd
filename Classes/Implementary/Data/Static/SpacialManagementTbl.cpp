/*
 * Answers questions about a single order of a special customer from parallel lists, and loads and
 * edits the table of these customers. The index passed to the per-order getters is a zero-based
 * position that stands for the same order in each list, and each getter checks it against its own
 * list, because nothing here forces the lists to be equally long. Icons and stories are looked up
 * in their own tables at each call, so those tables must hold their rows by then.
 */
#include "Implementary/Data/Static/SpacialManagementTbl.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/Data/Static/StoryTbl.h"
#include "Implementary/Data/Static/TableLoader.h"
#include "Shared/Services/Utils.h"

// An index outside the list fails the check and gives 0. With ids {7, 9}, index 1 gives 9 and
// index 2 gives 0.
int SpacialManagement::guest_mission_id(int index) const {
    return GAME_CHECK(HasIndex(dress_mission_ids_, index)) ? dress_mission_ids_[index] : 0;
}

EStringId SpacialManagement::guest_mission_tips_id(int index) const {
    return GAME_CHECK(HasIndex(tips_ids_, index)) ? tips_ids_[index] : 0;
}

int SpacialManagement::guest_mission_character_id(int index) const {
    return GAME_CHECK(HasIndex(character_ids_, index)) ? character_ids_[index] : 0;
}

int SpacialManagement::guest_mission_objective(int index) const {
    return GAME_CHECK(HasIndex(missions_objective_, index)) ? missions_objective_[index] : 0;
}

// Two things can end in nullptr: an index outside the list, or a story id that finds no story.
// Callers have to test the result either way.
const Story* SpacialManagement::guest_mission_story(int index) const {
    if (!GAME_CHECK(HasIndex(story_ids_, index))) return nullptr;
    const Story* story = StoryTbl::SharedStoryTbl()->story(story_ids_[index]);
    GAME_CHECK(story);
    return story;
}

std::string SpacialManagement::GetName() const {
    return TextOf(name_id_);
}

std::string SpacialManagement::GetDescribe() const {
    return TextOf(describe_id_);
}

const StaticRes* SpacialManagement::GetIconRes() const {
    return StaticResTbl::SharedStaticResTbl()->static_res(icon_id_);
}

std::string SpacialManagement::mission_objectives_str() const {
    return Utils::IntToSplitString(missions_objective_, ",");
}

SpacialManagementTbl* SpacialManagementTbl::SharedSpacialManagementTbl() {
    static SpacialManagementTbl table;
    return &table;
}

bool SpacialManagementTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_managements_,
                    {
                        Key("NameID", &SpacialManagement::set_name_id),
                        Key("DescribeID", &SpacialManagement::set_describe_id),
                        Key("IconID", &SpacialManagement::set_icon_id),
                        Key("MissionIds", &SpacialManagement::set_dress_mission_ids),
                        Key("TipsIds", &SpacialManagement::set_tips_ids),
                        Key("CharacterIds", &SpacialManagement::set_character_ids),
                        Key("StoryIds", &SpacialManagement::set_story_ids),
                        Key("MissionObjectives", &SpacialManagement::set_missions_objective),
                    });
}

// Copies nothing but the objectives; other edited fields stay behind. An id without a row changes
// nothing and adds no row.
void SpacialManagementTbl::CopyFrom(const SpacialManagement* edited) {
    if (!GAME_CHECK(edited)) return;
    // This is the very object that lookups hand out as const, so pointers taken earlier see the
    // new objectives too.
    SpacialManagement* row = static_managements_.Edit(edited->id());
    if (row) row->set_missions_objective(edited->missions_objective());
}
