/*
 * Follows a special customer through the sequence of orders in one table row. Two indexes do this
 * independently: cur_mission_index_ is the order being looked at, set by CheckMission, and
 * complete_mission_index_ counts those done. The getters for id, character, tips, objective and
 * story read the current order, so one has to be chosen before they are called.
 */
#include "Implementary/Data/Dynamic/SpacialManagementInfo.h"

#include <algorithm>

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/PerStoryInfo.h"
#include "Implementary/Data/Static/StoryTbl.h"

bool SpacialManagementInfo::Init(int id) {
    Reset();
    return GAME_CHECK(Bind(SpacialManagementTbl::SharedSpacialManagementTbl()->spacial_management(id)),
                      "spacial_management_ is null !");
}

void SpacialManagementInfo::Reset() {
    // -1 stands for no current order, which the getters below check for.
    cur_mission_index_ = -1;
    complete_mission_index_ = 0;
}

bool SpacialManagementInfo::CheckMission(int mission_id) {
    const std::vector<int>& missions = row().dress_mission_ids();
    const auto found = std::ranges::find(missions, mission_id);
    // An id outside the sequence leaves the current order as it was.
    if (found == missions.end()) return false;
    cur_mission_index_ = static_cast<int>(found - missions.begin());
    return true;
}

bool SpacialManagementInfo::ExistMission(int mission_id) const {
    return std::ranges::count(row().dress_mission_ids(), mission_id) > 0;
}

int SpacialManagementInfo::GetNextMissionId() const {
    const std::vector<int>& missions = row().dress_mission_ids();
    // The number of orders done is also the index of the next one: after 2 of 3 this reads index
    // 2, after all 3 it gives 0.
    return HasIndex(missions, complete_mission_index_) ? missions[complete_mission_index_] : 0;
}

bool SpacialManagementInfo::StepCompleteMissionId() {
    // Counts first, then compares, so with 3 orders the third call is the first to return true.
    return ++complete_mission_index_ >= static_cast<int>(row().dress_mission_ids().size());
}

int SpacialManagementInfo::GetMissionId() const {
    if (!GAME_CHECK(cur_mission_index_ >= 0)) return 0;
    const int id = row().guest_mission_id(cur_mission_index_);
    // The result of the check is not used, so a 0 still goes back to the caller.
    GAME_CHECK(id != 0);
    return id;
}

int SpacialManagementInfo::GetCharacterId() const {
    if (!GAME_CHECK(cur_mission_index_ >= 0)) return 0;
    const int id = row().guest_mission_character_id(cur_mission_index_);
    GAME_CHECK(id != 0);
    return id;
}

EStringId SpacialManagementInfo::GetTipsId() const {
    if (!GAME_CHECK(cur_mission_index_ >= 0)) return 0;
    const EStringId id = row().guest_mission_tips_id(cur_mission_index_);
    GAME_CHECK(id != 0);
    return id;
}

int SpacialManagementInfo::GetMissionObjective() const {
    return GAME_CHECK(cur_mission_index_ >= 0) ? row().guest_mission_objective(cur_mission_index_) : 0;
}

// Null without a current order; GetStorySize turns that into 0, and GetPerStoryInfo passes it on
// to Read.
const Story* SpacialManagementInfo::CurrentStory() const {
    return GAME_CHECK(cur_mission_index_ >= 0) ? row().guest_mission_story(cur_mission_index_) : nullptr;
}

int SpacialManagementInfo::GetStorySize() const {
    const Story* story = CurrentStory();
    return story ? story->story_size() : 0;
}

bool SpacialManagementInfo::GetPerStoryInfo(PerStoryInfo& line, int index) const {
    return line.Read(CurrentStory(), index);
}
