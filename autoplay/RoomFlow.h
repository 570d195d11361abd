#pragma once
#include "autoplay/ScriptedPlayer.h"
#include "Implementary/Data/Dynamic/DynamicTypes.h"

class GameWalk;

// The shop room. Each step is false when it gets stuck.

inline bool RoomShows(const std::string& names) {
    return ScriptedPlayer::IsShown(kViewTessaray, names);
}

bool IsRoomFree();  // it is on the screen, and nothing is locked
bool WaitForRoom(ScriptedPlayer& player);

// Both end when the play screen is asked for. A place of kGuestNowhere is the first that is taken.
bool ChooseOwnDressing(ScriptedPlayer& player);
bool AcceptCustomer(ScriptedPlayer& player, ETessarayGuestPosType place = kGuestNowhere);

bool OpenWishes(ScriptedPlayer& player, ETessarayGuestPosType place = kGuestNowhere);
bool RefuseCustomer(ScriptedPlayer& player,
                    ETessarayGuestPosType place = kGuestNowhere);  // until she is gone
// From the way back into the room until the current customer is gone: takes her pay and answers the photo.
bool SeeCustomerOff(ScriptedPlayer& player, bool keep_photo = false);
bool SummonCustomers(ScriptedPlayer& player, bool for_stamps);

bool BuyDecoration(ScriptedPlayer& player, EDecorateType type);  // until it is hers and the room moves to it
bool TouchNewShopSign(ScriptedPlayer& player);                   // until the shop has risen
bool OpenTurnoverMenu(ScriptedPlayer& player);
bool OpenChest(ScriptedPlayer& player, EDayTurnoverType tier);  // of that menu, and takes the stamps
bool TouchGiftBox(ScriptedPlayer& player);

void VisitRoom(GameWalk& walk);
