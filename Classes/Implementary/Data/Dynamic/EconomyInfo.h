#pragma once
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Dynamic/RowInfo.h"
#include "Implementary/Data/Static/StaticEconomyTbl.h"

// A price or reward as the player meets it.
class EconomyInfo : public RowInfo<StaticEconomy> {
public:
    static EconomyInfo* Create(EGameEconomyId id) { return CreateInfo<EconomyInfo>(id); }
    bool Init(int id);
    void Reset() {}

    const StaticEconomy* static_economy() const { return row_or_null(); }
    int GetConsume(EWealthType type) const;  // the second course lowers coin prices
    int GetProduce(EWealthType type) const;
    bool IsRepeatConsume() const;
};
