#include "Implementary/Data/Dynamic/MissionProcessInfo.h"

void MissionProcessInfo::Reset(EMissionProcessId process_id, int target) {}
bool MissionProcessInfo::Process() {
    return {};
}
std::string MissionProcessInfo::GetProcessInfo() const {
    return {};
}
void MissionProcessInfo::Save(std::string& text) const {}
