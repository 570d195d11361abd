#include "Implementary/Data/Dynamic/DressMissionInfo.h"

bool DressMissionInfo::Init(int id) {
    return {};
}
