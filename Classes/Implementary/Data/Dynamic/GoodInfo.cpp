#include "Implementary/Data/Dynamic/GoodInfo.h"

bool GoodInfo::Init(int id) {
    return {};
}
EGameEconomyId GoodInfo::GetGoodEconomyId() const {
    return {};
}
