#include "Implementary/Data/Dynamic/PaintingInfo.h"

bool PaintingInfo::Init(int id) {
    return {};
}
EGameEconomyId PaintingInfo::GetPaintingEconomyId() const {
    return {};
}
