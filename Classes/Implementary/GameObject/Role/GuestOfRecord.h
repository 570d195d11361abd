#pragma once
#include "engine/base/Check.h"
#include "Implementary/GameObject/Role/GameGuest.h"

// What both kinds of customer do with their record of the save state: they arrive, take a place in the shop
// room and start their order. Info is ManagementInfo or SpacialManagementInfo.
template <class Info>
class GuestOfRecord : public GameGuest {
public:
    int guest_id() const override { return info_ ? type_ + 1 : 0; }
    void set_pos_type(ETessarayGuestPosType place) override;
    ETessarayGuestPosType pos_type() const override;
    GuestRecordInfo GetGuestRecordInfo() const override;
    int GetCharacterId() const override;
    bool ExistMission(int mission_id) const override;

    void AppearGuest() override;
    void ActiveGuestForRecord(int management_id) override;
    void ActiveGuest(int management_id, bool restart) override;
    void Leave() override;

protected:
    virtual Info* FindRecord(int type) const = 0;
    virtual int TakeMissionId() = 0;  // the order of a visit that begins

    void state_served_enter(BaseState* state) override;

    int type_ = -1;         // table row - 1
    Info* info_ = nullptr;  // of the save state; null unless she is in the shop

private:
    bool Bind(int management_id);
    void Unbind();
    bool StandIn(engine::Node* place, engine::Caller caller = {});
    void TakeTips(engine::Node* place);
};
