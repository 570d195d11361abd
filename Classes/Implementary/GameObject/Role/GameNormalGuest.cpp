/*
 * Ties a regular customer to her management record: her order comes from it and the outcome goes
 * back as experience. Success adds one point for each star, failure or cancelling takes three, and
 * special missions leave experience alone.
 */
#include "Implementary/GameObject/Role/GameNormalGuest.h"

#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/GameObject/Mission/DressMissionCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"

namespace {

constexpr int kExpLost = 3;

}  // namespace

GameNormalGuest* GameNormalGuest::Create() {
    auto* guest = engine::MakeAutoreleased<GameNormalGuest>();
    guest->regist_fsm();
    return guest;
}

ManagementInfo* GameNormalGuest::FindRecord(int type) const {
    return GuestRecords().management_normal(type);
}

int GameNormalGuest::TakeMissionId() {
    return info_->GetNextRandomMissionId();
}

void GameNormalGuest::AppearGuest() {
    // The place is compared before and after, so the record is updated only when this call has
    // found her one.
    const bool waited = pos_type() == kGuestNowhere;
    GuestOfRecord::AppearGuest();
    if (waited && pos_type() != kGuestNowhere) GuestRecords().UpdateGuest(GetGuestRecordInfo());
}

bool GameNormalGuest::CountsForExp() const {
    return info_ && current_mission() && !current_mission()->IsSpecialMission();
}

void GameNormalGuest::BookSuccess() {
    GuestOfRecord::BookSuccess();
    if (!current_mission()) return;
    const int stars = current_mission()->GetStarsNum();
    if (CountsForExp()) info_->AddExp(stars);
    // Runs for special orders too, as does the reset after a failure, unlike the experience.
    RuntimeInfo::SharedDressMissionCollection()->RecordSpacialMissionCheckTypes(stars);
}

void GameNormalGuest::state_faild_enter(BaseState* state) {
    GuestOfRecord::state_faild_enter(state);
    BookDisappointment();
}

void GameNormalGuest::state_cancel_enter(BaseState* state) {
    GuestOfRecord::state_cancel_enter(state);
    BookDisappointment();
}

void GameNormalGuest::BookDisappointment() {
    if (CountsForExp()) info_->RemoveExp(kExpLost);
    RuntimeInfo::SharedDressMissionCollection()->ResetSpacialMissionCheckTypes();
}
