#pragma once
#include "autoplay/DressFlow.h"
#include "Implementary/Data/Dynamic/DynamicTypes.h"

// A customer from her place in the shop room over the play screen until she has left.
bool ServeCustomer(ScriptedPlayer& player, Taste taste = Taste::kPleasing,
                   ETessarayGuestPosType place = kGuestNowhere);

// One move of a new player, wherever she is: she does what the hand shows, and where there is none she goes
// back to her shop and serves whoever waits.
void PlayLikeBeginner(ScriptedPlayer& player);

void VisitCustomer(GameWalk& walk);
