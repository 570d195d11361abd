#pragma once
#include <vector>

#include "Implementary/Screen/Play/Room/Tessaray/RoomSubject.h"
#include "Implementary/Screen/Shared/FrameChain.h"
#include "Implementary/Screen/Shared/TutorChain.h"

class RoomCast;

// Starts the forced tutorials that begin in the shop room, and leads through their steps there.
class RoomTutor : public RoomSubject {
public:
    RoomTutor(GameTessaray& room, RoomCast& cast) : RoomSubject(room), cast_(cast) {}

    bool Start();  // true when a tutorial or its story has begun; the caller locks the room
    // For a room that the player has in her hands: what she has begun ends first, and open menus close.
    void StartWhenQuiet();

private:
    bool DressYourself();
    bool ServeFirstGuest();
    bool Train();
    bool Decorate();
    bool ShowDayWork();
    bool ShowAchievements();
    bool ShowTurnover();
    bool GoShopping();

    bool Lead(ETutorId tutor, std::vector<TutorChain::Link> links);
    TutorChain::Link UnlockRoom();
    void GiveRoomBack();

    RoomCast& cast_;
    FrameChain waiting_;
};
