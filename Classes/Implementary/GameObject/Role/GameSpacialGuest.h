/*
 * Declares the guest whose visits run on special management records, filling in the lookup and
 * order steps that the shared template leaves open.
 */
#pragma once
#include "Implementary/GameObject/Role/GuestOfRecord.h"

class SpacialManagementInfo;
// The members are instantiated once, in GuestOfRecord.cpp, where their bodies are; files that
// include this header only link to them.
extern template class GuestOfRecord<SpacialManagementInfo>;

// A special customer. Each visit brings the next order of her sequence.
class GameSpacialGuest : public GuestOfRecord<SpacialManagementInfo> {
public:
    static GameSpacialGuest* Create();

    EGameGuestType guest_type() const override { return kGuestSpacial; }
    void set_spacial_management_type(ESpacialManagementType type) { type_ = type; }
    SpacialManagementInfo* spacial_management_info() const { return info_; }

    void CopyFrom(engine::Ref* other) override;

private:
    SpacialManagementInfo* FindRecord(int type) const override;
    int TakeMissionId() override;

    void state_cancel_enter(BaseState* state) override;
    void BookSuccess() override;
    void state_faild_enter(BaseState* state) override;
};
