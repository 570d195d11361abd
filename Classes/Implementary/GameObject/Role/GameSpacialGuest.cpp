/*
 * Joins the shared guest logic to the special management records: it finds the record, takes the
 * next order from it and marks the order complete on success. Failure and cancelling instead reset
 * the check types of the mission collection.
 */
#include "Implementary/GameObject/Role/GameSpacialGuest.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Mission/DressMissionCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"

GameSpacialGuest* GameSpacialGuest::Create() {
    auto* guest = engine::MakeAutoreleased<GameSpacialGuest>();
    guest->regist_fsm();
    return guest;
}

SpacialManagementInfo* GameSpacialGuest::FindRecord(int type) const {
    return UserInfo::SharedUserInfo()->GetManagermentList()->management_spacial(type);
}

// The queue has picked it.
int GameSpacialGuest::TakeMissionId() {
    return info_->GetMissionId();
}

void GameSpacialGuest::CopyFrom(engine::Ref* other) {
    GameRole::CopyFrom(other);
    GAME_CHECK(dynamic_cast<GameSpacialGuest*>(other));
}

void GameSpacialGuest::BookSuccess() {
    GuestOfRecord::BookSuccess();
    // This needs the record still bound: Leave() unbinds it and sets type_ to -1, so a success has
    // to be booked before she leaves.
    if (info_) UserInfo::SharedUserInfo()->GetManagermentList()->UpdateSpacialMissionComplete(type_);
}

void GameSpacialGuest::state_faild_enter(BaseState* state) {
    GuestOfRecord::state_faild_enter(state);
    RuntimeInfo::SharedDressMissionCollection()->ResetSpacialMissionCheckTypes();
}

void GameSpacialGuest::state_cancel_enter(BaseState* state) {
    GuestOfRecord::state_cancel_enter(state);
    RuntimeInfo::SharedDressMissionCollection()->ResetSpacialMissionCheckTypes();
}
