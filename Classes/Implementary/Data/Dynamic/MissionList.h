#pragma once
#include <vector>

#include "Implementary/Data/Dynamic/MissionInfo.h"

// The tasks of the shop room: one for each row of their table, which the game leaves empty.
class MissionList {
public:
    static MissionList* GetMissionList();  // a second list

    bool Initialize();
    void Clear() { missions_.clear(); }
    void Reset();

    int size() const { return static_cast<int>(missions_.size()); }
    MissionInfo* mission(EGameMissionType type) const;

private:
    std::vector<engine::Retained<MissionInfo>> missions_;
};
