#pragma once
#include "autoplay/ScriptedPlayer.h"

// What a player who knows what she wants must always be able to do. Each is false when she is stuck.

// Over the start button and the tutorials that are due, until a customer's play screen is there.
bool GoFromHomeToCustomer(ScriptedPlayer& player);
bool PassHands(ScriptedPlayer& player, int hands);  // until the one after them has come
bool FinishTutorials(ScriptedPlayer& player);

bool HasPassed(ETutorId tutor);  // false while no game is loaded
