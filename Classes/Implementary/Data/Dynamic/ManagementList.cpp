#include "Implementary/Data/Dynamic/ManagementList.h"

bool ManagementList::Initialize() {
    return true;
}
void ManagementList::Clear() {}
SpacialManagementInfo* ManagementList::GetSpacialManagementFromMission(int mission_id) const {
    return {};
}
void ManagementList::UpdateSpacialMissionComplete(ESpacialManagementType type) {}
bool ManagementList::CheckComingTime(float dt) {
    return {};
}
void ManagementList::UpdateManagementConditionInfo() {}
int ManagementList::GetNextSummonConsume() const {
    return {};
}
void ManagementList::ComingGuest(const GuestRecordInfo& guest) {}
void ManagementList::UpdateGuest(const GuestRecordInfo& guest) {}
void ManagementList::ServeGuestSuccess(EGameGuestType type, int id) {}
void ManagementList::ServeGuestFaild(EGameGuestType type, int id) {}
bool ManagementList::ExistGuestRecordInfo(EGameGuestType type, int id) const {
    return {};
}
GuestRecordInfo* ManagementList::GetGuestRecordInfo(EGameGuestType type, int id) {
    return {};
}
void ManagementList::AddGuestRecordInfo(const GuestRecordInfo& guest) {}
void ManagementList::UpdateGuestRecordInfo(const GuestRecordInfo& guest) {}
void ManagementList::RemoveGuestRecordInfo(EGameGuestType type, int id) {}
void ManagementList::ReadManagementTimeInfo() {}
void ManagementList::SaveManagementTimeInfo() {}
void ManagementList::ResetManagementTimeInfo() {}
void ManagementList::ReadManagementExp() {}
void ManagementList::SaveManagementExp() {}
void ManagementList::ReadGuestsInfo() {}
void ManagementList::SaveGuestsInfo() {}
