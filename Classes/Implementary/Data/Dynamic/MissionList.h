#pragma once
#include "Implementary/Data/Dynamic/FixedList.h"
#include "Implementary/Data/Dynamic/MissionInfo.h"

// The tasks of the shop room; none exist yet.
class MissionList {
public:
    static MissionList* GetMissionList();  // a second list

    bool Initialize();
    void Clear() { missions_.Clear(); }
    void Reset();

    MissionInfo* mission(EGameMissionType type) const { return missions_.Get(type); }

private:
    FixedList<MissionInfo, 0> missions_;
};
