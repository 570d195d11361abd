#pragma once
#include <array>

#include "Implementary/Screen/Play/Room/Tessaray/RoomSubject.h"

// Who stands in the room: the player, and a customer at each of three places. A place is taken while its node
// is visible, and the node's tag tells by whom.
class RoomCast : public RoomSubject {
public:
    RoomCast(GameTessaray& room, engine::Node* content);

    void RefreshPlayer();
    void RefreshGuests();
    void Release();  // the room is left: those who go along are taken off their nodes

    engine::Node* GivePlace(EGameGuestType kind, int id, GameGuest& guest);  // null when none is free
    void FreePlace(ETessarayGuestPosType place);
    void ShowPlaces(bool shown);
    GameGuest* FirstGuest() const;

    void SetTouchable(bool touchable);
    void TouchAt(engine::Vec2 world);

    engine::Node* player_node() const { return player_node_; }

private:
    engine::Node* NodeOf(ETessarayGuestPosType place) const;
    static GameGuest* ActiveGuestAt(const engine::Node* place);
    ETessarayGuestPosType FirstFreePlace() const;
    void RingBell();

    engine::Node* player_node_;
    std::array<engine::Node*, 3> places_{};
    bool are_places_known_ = false;  // who comes before that gets hers with the others
    bool is_bell_ringing_ = false;
};
