#pragma once
#include "Implementary/Data/Dynamic/FixedList.h"
#include "Implementary/Data/Dynamic/GoodInfo.h"

// The room toys; the game has none.
class GoodList {
public:
    static GoodList* GetGoodList();  // a second list

    bool Initialize();
    void Clear() { goods_.Clear(); }
    void Reset() {}

    GoodInfo* good(EGameGoodType type) const { return goods_.Get(type); }
    void GoodEconomyForceUnlock() {}

private:
    FixedList<GoodInfo, 0> goods_;
};
