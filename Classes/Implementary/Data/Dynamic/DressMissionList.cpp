/*
 * Builds the dress mission infos from their table rows; nothing is loaded.
 */
#include "Implementary/Data/Dynamic/DressMissionList.h"

bool DressMissionList::Initialize() {
    missions_.Create();
    return true;
}
