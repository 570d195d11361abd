#include "Implementary/Data/Dynamic/DressMissionList.h"

bool DressMissionList::Initialize() {
    return true;
}
