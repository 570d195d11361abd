#include "Implementary/Data/Dynamic/MissionList.h"

MissionList* MissionList::GetMissionList() {
    static MissionList list;
    return &list;
}

bool MissionList::Initialize() {
    missions_.Create();
    Reset();
    return true;
}

void MissionList::Reset() {
    for (const auto& mission : missions_)
        mission->Reset();
}
