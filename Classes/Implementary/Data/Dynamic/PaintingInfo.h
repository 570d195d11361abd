/*
 * Describes a painting by its static row alone; it adds no state of its own, so there is nothing
 * to save.
 */
#pragma once
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Dynamic/RowInfo.h"
#include "Implementary/Data/Static/StaticPaintingTbl.h"

class PaintingInfo : public RowInfo<StaticPainting> {
public:
    static PaintingInfo* Create(int id) { return CreateInfo<PaintingInfo>(id); }
    bool Init(int id);

    const StaticPainting* static_painting() const { return row_or_null(); }
    EGameEconomyId GetPaintingEconomyId() const;
};
