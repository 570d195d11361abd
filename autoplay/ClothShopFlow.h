#pragma once
#include "autoplay/ScriptedPlayer.h"
#include "Implementary/Data/Dynamic/DynamicTypes.h"

class GameWalk;

// The clothes shop and the make-over. Each step is false when it gets stuck.

bool OpenShelf(ScriptedPlayer& player,
               EClothShoppingType shelf);  // from the choice of shelves or another shelf
bool TryOn(ScriptedPlayer& player, EClothSubType slot, int index);  // of the open shelf
bool BuyShown(ScriptedPlayer& player);  // until it is hers and the shop is free again

bool OpenMakeupHandle(ScriptedPlayer& player);
bool TryMakeup(ScriptedPlayer& player, EMakeoverSubType slot, int position);

void VisitClothShop(GameWalk& walk);
void VisitMakeover(GameWalk& walk);
