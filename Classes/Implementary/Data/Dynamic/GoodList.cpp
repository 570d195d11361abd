/*
 * Keeps one toy list as a function static, created on the first call and filled by Initialize.
 */
#include "Implementary/Data/Dynamic/GoodList.h"

GoodList* GoodList::GetGoodList() {
    static GoodList list;
    return &list;
}

bool GoodList::Initialize() {
    goods_.Create();
    return true;
}
