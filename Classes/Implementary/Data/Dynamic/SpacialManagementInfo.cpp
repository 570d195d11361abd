#include "Implementary/Data/Dynamic/SpacialManagementInfo.h"

bool SpacialManagementInfo::Init(int id) {
    return {};
}
void SpacialManagementInfo::Reset() {}
bool SpacialManagementInfo::CheckMission(int mission_id) {
    return {};
}
bool SpacialManagementInfo::ExistMission(int mission_id) const {
    return {};
}
int SpacialManagementInfo::GetNextMissionId() const {
    return {};
}
bool SpacialManagementInfo::StepCompleteMissionId() {
    return {};
}
int SpacialManagementInfo::GetMissionId() const {
    return {};
}
int SpacialManagementInfo::GetCharacterId() const {
    return {};
}
EStringId SpacialManagementInfo::GetTipsId() const {
    return {};
}
int SpacialManagementInfo::GetMissionObjective() const {
    return {};
}
int SpacialManagementInfo::GetStorySize() const {
    return {};
}
bool SpacialManagementInfo::GetPerStoryInfo(PerStoryInfo& line, int index) const {
    return {};
}
