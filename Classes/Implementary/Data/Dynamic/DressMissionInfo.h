/*
 * Gives access to the static row of a dress mission. It holds no state of its own, so Reset has
 * nothing to do.
 */
#pragma once
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Dynamic/RowInfo.h"
#include "Implementary/Data/Static/StaticDressMissionTbl.h"

class DressMissionInfo : public RowInfo<StaticDressMission> {
public:
    static DressMissionInfo* Create(int id) { return CreateInfo<DressMissionInfo>(id); }
    bool Init(int id);
    void Reset() {}

    const StaticDressMission* static_dress_mission() const { return row_or_null(); }
};
