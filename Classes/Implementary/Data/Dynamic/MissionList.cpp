/*
 * Builds the missions from their table and hands them out by type, where type 0 is the mission
 * with id 1.
 */
#include "Implementary/Data/Dynamic/MissionList.h"

#include "engine/base/Check.h"

MissionList* MissionList::GetMissionList() {
    static MissionList list;
    return &list;
}

bool MissionList::Initialize() {
    Clear();
    // The first id without a row ends the list, so ids must run without gaps.
    for (int id = 1; StaticMissionTbl::SharedStaticMissionTbl()->static_mission(id); ++id)
        missions_.push_back(MissionInfo::Create(id));
    return true;
}

MissionInfo* MissionList::mission(EGameMissionType type) const {
    return GAME_CHECK(type >= 0 && type < size()) ? missions_[type].get() : nullptr;
}

void MissionList::Reset() {
    for (const auto& mission : missions_)
        mission->Reset();
}
