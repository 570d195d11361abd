/*
 * Owns the infos of the 212 dress missions. mission counts from 0, so type 0 is row 1.
 */
#pragma once
#include "Implementary/Data/Dynamic/DressMissionInfo.h"
#include "Implementary/Data/Dynamic/FixedList.h"

class DressMissionList {
public:
    bool Initialize();
    void Clear() { missions_.Clear(); }

    DressMissionInfo* mission(EDressMissionType type) const { return missions_.Get(type); }

private:
    FixedList<DressMissionInfo, 212> missions_;
};
