#include "Implementary/Data/Dynamic/MissionInfo.h"

bool MissionInfo::Init(int id) {
    return {};
}
void MissionInfo::Reset() {}
void MissionInfo::Tick(float dt) {}
EconomyInfo* MissionInfo::GetEconomyInfo() const {
    return {};
}
void MissionInfo::Active() {}
void MissionInfo::Accept() {}
bool MissionInfo::Handle(EMissionProcessId process_id, int a, int b, int c) {
    return {};
}
void MissionInfo::Fulfil() {}
void MissionInfo::Commit() {}
void MissionInfo::CoolingDown() {}
bool MissionInfo::IsCoolingDown() const {
    return {};
}
void MissionInfo::ReadMissionInfo() {}
void MissionInfo::SaveMissionInfo() {}
