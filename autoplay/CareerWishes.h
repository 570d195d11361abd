#pragma once
#include <vector>

#include "Implementary/Data/Dynamic/WealthPackage.h"

class ClothInfo;
class GameGuest;
class LevelInfo;

// Garments that a player would like to buy.
using Wishes = std::vector<const ClothInfo*>;

Wishes WishesFor(const GameGuest& customer);  // the cheapest without which her order can't be met
Wishes WishesFor(const LevelInfo& level);     // what it recommends and she lacks

// The shop sells all of them by now, and the purse is enough: then their price is taken out of it.
bool SetAsideFor(const Wishes& wishes, WealthPackage& purse);
