#include "Implementary/Data/Dynamic/ManagementInfo.h"

bool ManagementInfo::Init(int id) {
    return {};
}
int ManagementInfo::level_max() const {
    return {};
}
int ManagementInfo::exp_max() const {
    return {};
}
bool ManagementInfo::AddExp(int exp) {
    return {};
}
bool ManagementInfo::RemoveExp(int exp) {
    return {};
}
int ManagementInfo::GetNextRandomMissionId() {
    return {};
}
bool ManagementInfo::ExistMission(int mission_id) const {
    return {};
}
int ManagementInfo::GetMissionId() const {
    return {};
}
int ManagementInfo::GetCharacterId() const {
    return {};
}
EStringId ManagementInfo::GetTipsId() const {
    return {};
}
int ManagementInfo::GetMissionObjective() const {
    return {};
}
int ManagementInfo::GetStorySize() const {
    return {};
}
bool ManagementInfo::GetPerStoryInfo(PerStoryInfo& line, int index) const {
    return {};
}
