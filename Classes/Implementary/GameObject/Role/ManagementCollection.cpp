#include "Implementary/GameObject/Role/ManagementCollection.h"

#include <vector>

#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Screen/Menu/GameSelectView.h"
#include "Implementary/Screen/ViewManager.h"

namespace {

constexpr int kNormalGuestKinds = 9;

ManagementList& Records() {
    return *UserInfo::SharedUserInfo()->GetManagermentList();
}

// A regular customer of a kind that isn't there yet; 0 when all are.
int DrawNormalGuest() {
    std::vector<int> absent;
    for (int id = 1; id <= kNormalGuestKinds; ++id)
        if (!Records().ExistGuestRecordInfo(kGuestNormal, id)) absent.push_back(id);
    RandomList* randoms = UserInfo::SharedUserInfo()->GetRandomList();
    const int id = randoms->GetGroupMaxWeightRandom(kRandomManagement, absent);
    randoms->AdjustGroupWeight(kRandomManagement);
    return id;
}

}  // namespace

void ManagementCollection::InitManagementGuest() {
    InitRecordGuest();
    if (Records().record_add_guest_num() > 0) Records().SaveManagementTimeInfo();
}

void ManagementCollection::InitRecordGuest() {
    for (int due = Records().record_add_guest_num(); due > 0 && !IsGuestNumMax(); --due)
        GuestComing(false);
}

void ManagementCollection::ManagementTick(float dt) {
    if (!IsGuestNumMax() && Records().CheckComingTime(dt)) GuestComing(true);
}

void ManagementCollection::GuestComing(bool restart) {
    if (restart && !IsGuestNumMax()) Records().ResetManagementTimeInfo();
    const int id = DrawNormalGuest();
    ManagementInfo* guest = id > 0 ? Records().management_normal(id - 1) : nullptr;
    if (!guest) return;
    guest->GetNextRandomMissionId();
    Records().ComingGuest({kGuestNormal, id, guest->cur_mission_index(), kGuestNowhere});
    if (auto* town = FindView<GameSelectView>(kViewTown)) town->RefreshTessarayTips();
}

int ManagementCollection::GetGuestNum() const {
    return static_cast<int>(Records().guests_record_info().size());
}

bool ManagementCollection::IsGuestNumMax() const {
    return GetGuestNum() >= Records().guest_num_max();
}
