#pragma once
#include <map>
#include <string>

#include "Implementary/Data/Dynamic/GameRecordManager.h"

// What the game in play knows of its player, as it would store it now: it may have forgotten to. Without the
// records of times.
using Belongings = std::map<ERecordId, std::string>;
Belongings ReadBelongings();

// What isn't the same after a restart, in words; "" when all is. The day may have turned meanwhile, and a
// customer may have come.
std::string TellLosses(const Belongings& before, const Belongings& after);
