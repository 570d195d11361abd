#pragma once
#include "Implementary/Screen/Play/Room/Tessaray/RoomSubject.h"

class GameRole;
class RoomCast;
class RoomTutor;

// The room's share of a customer's visit: the player's yes or no, and how it ends, from her reaction over the
// pay and the photo to her leaving. One customer at a time.
class GuestService : public RoomSubject {
public:
    GuestService(GameTessaray& room, RoomCast& cast, RoomTutor& tutor)
        : RoomSubject(room), cast_(cast), tutor_(tutor) {}

    void DressPlayer();
    void Accept(GameGuest& guest);
    void Refuse(GameGuest& guest);

    bool TakeBack();  // true when a customer comes back from the play screen
    void Succeed();
    void Fail();
    void Pay(Callback done);
    void Leave();
    void BreakOff();  // the room is left in the middle of it

    bool is_ending() const { return is_ending_; }

private:
    bool MayChoose() const { return !is_ending_ && !room_.is_select_guset(); }
    void SetEnding(bool ending);
    static GameGuest* Current();  // null is a failed check
    void React(void (GameRole::*reaction)(Callback), Callback done);
    void HandOver();
    void OfferPhoto();
    void SayGoodbye();
    void Depart();
    void LetNextIn();

    RoomCast& cast_;
    RoomTutor& tutor_;
    bool is_ending_ = false;  // from the start of an outcome until she is gone
};
