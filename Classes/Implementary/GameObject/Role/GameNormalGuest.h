#pragma once
#include "Implementary/GameObject/Role/GuestOfRecord.h"

class ManagementInfo;
extern template class GuestOfRecord<ManagementInfo>;

// A regular customer. She draws her order from those of her level, which grows with good service.
class GameNormalGuest : public GuestOfRecord<ManagementInfo> {
public:
    static GameNormalGuest* Create();

    EGameGuestType guest_type() const override { return kGuestNormal; }
    void set_management_type(EManagementType type) { type_ = type; }
    ManagementInfo* management_info() const { return info_; }

    void AppearGuest() override;

private:
    ManagementInfo* FindRecord(int type) const override;
    int TakeMissionId() override;

    void state_cancel_enter(BaseState* state) override;
    void BookSuccess() override;
    void state_faild_enter(BaseState* state) override;
    bool CountsForExp() const;
    void BookDisappointment();
};
