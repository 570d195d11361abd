#pragma once
#include "engine/base/Ref.h"
#include "engine/base/Weak.h"
#include "Implementary/GameObject/Role/GameGuest.h"

// The customers of the shop. Who is there stands in the save state.
class ManagementCollection : public engine::Ref {
public:
    void InitManagementGuest();  // lets those in who came while the game was closed
    void ClearManagementGuest() { current_guest_ = nullptr; }
    void InitRecordGuest();

    void ManagementTick(float dt);
    void GuestComing(bool restart);  // with restart the wait for the next one starts anew

    int GetGuestNum() const;
    bool IsGuestNumMax() const;
    GameGuest* current_guest() const { return current_guest_; }  // the one being served, null when none
    void set_current_guest(GameGuest* guest) { current_guest_ = guest; }

private:
    engine::Weak<GameGuest> current_guest_;
};
