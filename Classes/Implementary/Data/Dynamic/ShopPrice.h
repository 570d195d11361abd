#pragma once
#include "Implementary/Data/Static/StaticTypes.h"

// The price row of a shop item; 0 without one.
EGameEconomyId ShopItemEconomyId(EShopItemId id);
