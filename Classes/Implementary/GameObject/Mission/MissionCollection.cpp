/*
 * Keeps one mission object per entry of the user's mission list and passes ticks, resets, clears
 * and process events on to them. GetDisplayMissions gathers the missions under way and rebuilds
 * the pool of ready types, from which GetNextMission then draws by weight. A later direct call of
 * GetNextMission draws from what that pool still holds, not from a new look at the missions.
 */
#include "Implementary/GameObject/Mission/MissionCollection.h"

#include <algorithm>

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Mission/GameMission.h"
#include "Implementary/Screen/Play/MissionView.h"
#include "Implementary/Screen/ViewManager.h"

MissionCollection::MissionCollection() = default;

MissionCollection::~MissionCollection() = default;

bool MissionCollection::InitGameMissions() {
    ClearGameMissions();
    // Types run from 0 upwards, so a mission's index in the list is its type; game_mission relies
    // on this.
    for (EGameMissionType type = 0; type < UserInfo::SharedUserInfo()->GetMissionList()->size(); ++type)
        missions_.emplace_back(GameMission::Create())->InitMission(type);
    return true;
}

void MissionCollection::ClearGameMissions() {
    MissionsClear();  // their machines would keep them alive
    current_game_mission_ = nullptr;
    missions_.clear();
    ready_pool_.clear();
}

void MissionCollection::UpdateMissionRecord() {
    std::ranges::for_each(missions_, &GameMission::UpdateFromReadInfo);
}

void MissionCollection::MissionsTick(float dt) {
    for (GameMission* mission : missions_)
        mission->Tick(dt);
}

void MissionCollection::MissionsReset() {
    std::ranges::for_each(missions_, &GameMission::Reset);
}

void MissionCollection::MissionsClear() {
    std::ranges::for_each(missions_, &GameMission::Clear);
}

void MissionCollection::HandleMissionProcess(EMissionProcessId process_id, int a, int b, int c) {
    auto* board = FindView<MissionView>(kViewMission);
    // Handle stands first in the condition, so a mission gets the event even when no board is
    // there to refresh.
    for (GameMission* mission : missions_)
        if (mission->Handle(process_id, a, b, c) && board) board->RefreshMissionTips(mission);
}

GameMission* MissionCollection::game_mission(EGameMissionType type) const {
    return GAME_CHECK(type >= 0 && type < std::ssize(missions_)) ? missions_[type].get() : nullptr;
}

bool MissionCollection::HasMissionAccept() const {
    return std::ranges::any_of(missions_, &GameMission::IsAccept);
}

void MissionCollection::GetDisplayMissions(std::vector<GameMission*>& missions, int number) {
    ready_pool_.clear();
    for (GameMission* mission : missions_) {
        if (mission->IsDisplay()) missions.push_back(mission);
        if (mission->IsReady()) ready_pool_.push_back(mission->mission_type());
    }
    // Entries that the caller already had in the vector count too. With 2 in it and a number of 5,
    // three draws follow.
    while (std::ssize(missions) < number)
        missions.push_back(GetNextMission());
}

GameMission* MissionCollection::GetNextMission() {
    if (ready_pool_.empty()) return nullptr;
    const EGameMissionType type =
        UserInfo::SharedUserInfo()->GetRandomList()->GetGroupMaxWeightRandom(kRandomMissions, ready_pool_);
    // The type leaves the pool before the mission becomes active, so a second draw from the same
    // pool can't return it.
    if (std::erase(ready_pool_, type) == 0) return nullptr;
    GameMission* mission = game_mission(type);
    if (mission) mission->Active();
    return mission;
}
