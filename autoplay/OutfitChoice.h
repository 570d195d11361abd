#pragma once
#include <vector>

#include "autoplay/DressFlow.h"

// One item of the dress menu.
struct MenuItem {
    EClothSubType slot;
    int position;  // among the owned clothes of the slot
};

// What a player of that taste picks for whoever is on the stage, by the themes, prices and stars of the
// items.
std::vector<MenuItem> OutfitFor(Taste taste);
