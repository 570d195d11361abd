/*
 * Tracks how a regular customer gains and loses levels, and which order she has at the moment.
 * Experience is counted within the current level, and each change of it saves the whole customer
 * list. GetNextRandomMissionId picks an index into the missions of the current level; the getters
 * of the current order then read the static row with that index and the level, so an order must be
 * drawn or restored before they are called.
 */
#include "Implementary/Data/Dynamic/ManagementInfo.h"

#include "engine/base/Check.h"
#include "engine/base/Numbers.h"
#include "Implementary/Data/Dynamic/PerStoryInfo.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/StoryTbl.h"

bool ManagementInfo::Init(int id) {
    return GAME_CHECK(Bind(StaticManagementTbl::SharedStaticManagementTbl()->static_management(id)),
                      "static_management_ is null !");
}

int ManagementInfo::level_max() const {
    return row().guest_level_max();
}

int ManagementInfo::exp_max() const {
    return has_row() ? row().guest_level_objective(cur_level_index()) : 0;
}

bool ManagementInfo::AddExp(int exp) {
    // Read before the level goes up, because exp_max() depends on cur_level_.
    const int needed = exp_max();
    // The sum is formed as a double, so it can't overflow an int before it is clamped.
    cur_exp_ = engine::ClampToInt(1.0 * cur_exp_ + exp);  // a stored one may be anything
    const bool full = cur_exp_ >= needed;
    const bool risen = full && cur_level_ < level_max();
    // One call gains one level at most. With 90 points, 30 more and a need of 100, the next level
    // starts with 20.
    if (risen) {
        ++cur_level_;
        cur_exp_ -= needed;
    } else if (full) {
        cur_exp_ = needed;  // the top level keeps a full bar
    }
    UserInfo::SharedUserInfo()->GetManagermentList()->SaveManagementExp();
    return risen;
}

bool ManagementInfo::RemoveExp(int exp) {
    cur_exp_ = engine::ClampToInt(1.0 * cur_exp_ - exp);
    const bool fallen = cur_exp_ < 0 && cur_level_ > 1;
    if (fallen) {
        --cur_level_;
        // The level has already dropped, so this is the need of the lower level: 10 points less 30
        // give -20, and a need of 100 turns that into 80.
        cur_exp_ += exp_max();
    } else if (cur_exp_ < 0) {
        cur_level_ = 1;
        cur_exp_ = 1;  // not 0: the customer isn't new any more
    }
    UserInfo::SharedUserInfo()->GetManagermentList()->SaveManagementExp();
    return fallen;
}

int ManagementInfo::GetNextRandomMissionId() {
    if (!has_row()) return 0;
    const std::vector<int> draws = row().guest_mission_random_ids(cur_level_index());
    RandomList* randoms = UserInfo::SharedUserInfo()->GetRandomList();
    cur_mission_index_ = randoms->GetUseRandomIndex(draws);
    // Adjusted after the draw and over the same ids, so this draw still uses the earlier weights.
    randoms->AdjustRandomsWeight(draws);
    // A negative index means that nothing was drawn. It stays in cur_mission_index_, and the
    // caller gets 0.
    return cur_mission_index_ < 0 ? 0 : row().guest_mission_id(cur_level_index(), cur_mission_index_);
}

bool ManagementInfo::ExistMission(int mission_id) const {
    if (!has_row()) return false;
    for (int i = 0; i < row().guest_level_missions_size(cur_level_index()); ++i)
        if (row().guest_mission_id(cur_level_index(), i) == mission_id) return true;
    return false;
}

int ManagementInfo::GetMissionId() const {
    // The index is -1 until an order is drawn or restored, and must not reach the row.
    if (!GAME_CHECK(cur_mission_index_ >= 0)) return 0;
    const int id = row().guest_mission_id(cur_level_index(), cur_mission_index_);
    GAME_CHECK(id != 0);
    return id;
}

int ManagementInfo::GetCharacterId() const {
    if (!GAME_CHECK(cur_mission_index_ >= 0)) return 0;
    const int id = row().guest_mission_character_id(cur_level_index(), cur_mission_index_);
    GAME_CHECK(id != 0);
    return id;
}

EStringId ManagementInfo::GetTipsId() const {
    if (!GAME_CHECK(cur_mission_index_ >= 0)) return 0;
    const EStringId id = row().guest_mission_tips_id(cur_level_index(), cur_mission_index_);
    GAME_CHECK(id != 0);
    return id;
}

int ManagementInfo::GetMissionObjective() const {
    if (!GAME_CHECK(cur_mission_index_ >= 0)) return 0;
    return row().guest_mission_objective(cur_level_index(), cur_mission_index_);
}

const Story* ManagementInfo::CurrentStory() const {
    if (!GAME_CHECK(cur_mission_index_ >= 0)) return nullptr;
    return row().guest_mission_story(cur_level_index(), cur_mission_index_);
}

int ManagementInfo::GetStorySize() const {
    const Story* story = CurrentStory();
    // Without a current order there is no story, which counts as one of no lines.
    return story ? story->story_size() : 0;
}

bool ManagementInfo::GetPerStoryInfo(PerStoryInfo& line, int index) const {
    return line.Read(CurrentStory(), index);
}
