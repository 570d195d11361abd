#include "Implementary/Data/Dynamic/MissionList.h"

MissionList* MissionList::GetMissionList() {
    static MissionList list;
    return &list;
}
bool MissionList::Initialize() {
    return true;
}
void MissionList::Reset() {}
