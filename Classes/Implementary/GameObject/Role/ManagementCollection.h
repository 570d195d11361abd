#pragma once
#include <functional>
#include <vector>

#include "engine/base/Ref.h"
#include "engine/base/Retained.h"
#include "Implementary/Data/Dynamic/GuestRecordInfo.h"

class GameGuest;
class GameTessaray;

// The customers of the shop: who is there, who comes next and who is being served. Every search gives the
// first in the order of creation, or null.
class ManagementCollection : public engine::Ref {
public:
    ManagementCollection();
    ~ManagementCollection() override;

    void InitManagementGuest();  // those who were there, then those who came while the game was closed
    void ClearManagementGuest();
    GameGuest* AddManagementNormalGuest();
    GameGuest* AddManagementSpacialGuest(int mission_id);  // null when nobody has that order

    void ManagementTick(float dt);
    void InitRecordGuest();
    bool SummonGuests(std::function<void()> done);  // fills the shop
    void GuestComing(bool restart);                 // with restart the wait for the next one starts anew

    int GetGuestNum() const;
    bool IsGuestNumMax() const;
    bool ExsitGuestNow() const { return GetGuestNum() > 0; }
    float GetComingTime() const;  // seconds
    GameGuest* guest(int index) const;
    GameGuest* GetActiveGuest(EGameGuestType type, int id) const;
    void GetActiveGuests(std::vector<GameGuest*>& guests, int most) const;  // appends, the placed ones first
    GameGuest* GetSpecialGuestForMission(int mission_id) const;
    GameGuest* GetFreeNormalGuest();
    GameGuest* GetFreeSpacialGuest(int mission_id);

    // In the shop room, which has fewer places than customers.
    GameGuest* GetHideGuest() const;
    bool CheckActiveGuest();  // shows one who waits
    ETessarayGuestPosType GetNextPosGuest(ETessarayGuestPosType other_than) const;
    void ClearGuestsAni(bool keep_current);  // the kept one can be carried to the next screen

    GameGuest* current_guest() const { return current_guest_; }  // the one being served, null when none
    void set_current_guest(GameGuest* guest) { current_guest_ = guest; }
    void GuestServe(GameGuest* guest) { current_guest_ = guest; }
    bool IsGusetServeComplete() const;
    void GuestServeComplete();
    void GuestServeSuccessCallBack();
    void GuestServeFaildCallBack();
    void GuestServeCancelCallBack();
    void GuestLeaving();

private:
    template <class Wanted>
    GameGuest* First(Wanted wanted) const;

    bool Restore(const GuestRecordInfo& record);
    GameGuest* SpacialGuestComing(bool restart);
    GameGuest* NormalGuestComing(bool restart);
    void SendAway(void (GameTessaray::*reaction)());

    GameGuest* current_guest_ = nullptr;  // one of the list
    std::vector<engine::Retained<GameGuest>> guests_;
};
