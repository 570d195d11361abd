#include "Implementary/Data/Dynamic/MissionCoolingDownInfo.h"

void MissionCoolingDownInfo::Reset(float seconds) {}
void MissionCoolingDownInfo::Tick(float dt) {}
std::string MissionCoolingDownInfo::GetCoolingDown() const {
    return {};
}
void MissionCoolingDownInfo::Save(std::string& text) const {}
