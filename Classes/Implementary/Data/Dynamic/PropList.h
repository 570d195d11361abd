#pragma once
#include "Implementary/Data/Dynamic/FixedList.h"
#include "Implementary/Data/Dynamic/PropInfo.h"

class PropList {
public:
    static PropList* GetPropList();  // a second, empty list

    bool Initialize();
    void Clear() { items_.Clear(); }
    void Reset();
    void Check();  // unlocks all

    PropInfo* item(EGamePropType type) const { return items_.Get(type); }
    PropInfo* UnlockOneItem();  // null when none was locked
    void PropEconomyForceUnlock();

private:
    FixedList<PropInfo, 18> items_;
};
