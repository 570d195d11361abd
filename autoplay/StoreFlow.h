#pragma once
#include "autoplay/ScriptedPlayer.h"

class GameWalk;

// Each is false when it doesn't happen.
bool EnterStore(ScriptedPlayer& player);                 // by the heads-up display's button, until it is open
bool BuyPack(ScriptedPlayer& player, const char* pack);  // "Image_coin1"; until its reward shows
bool IsRewardShown();
bool TakeReward(ScriptedPlayer& player);  // waits for one reward pop-up and touches it away
bool CloseStorePanel(ScriptedPlayer& player, const char* panel);  // by a touch beside its board

void VisitStore(GameWalk& walk);
