/*
 * Wraps a static toy row for use in a list; it adds no state of its own, so Reset has nothing to
 * do.
 */
#pragma once
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Dynamic/RowInfo.h"
#include "Implementary/Data/Static/StaticGoodTbl.h"

// A room toy.
class GoodInfo : public RowInfo<StaticGood> {
public:
    static GoodInfo* Create(int id) { return CreateInfo<GoodInfo>(id); }
    bool Init(int id);
    void Reset() {}

    const StaticGood* static_good() const { return row_or_null(); }
    EGameEconomyId GetGoodEconomyId() const;
};
