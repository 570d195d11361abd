#include "Implementary/Data/Dynamic/PropList.h"

PropList* PropList::GetPropList() {
    static PropList list;
    return &list;
}
bool PropList::Initialize() {
    return true;
}
void PropList::Reset() {}
void PropList::Check() {}
PropInfo* PropList::UnlockOneItem() {
    return {};
}
void PropList::PropEconomyForceUnlock() {}
