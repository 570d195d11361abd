#pragma once
#include <vector>

#include "engine/base/Check.h"

class GameDressMission;
class GameRole;

// The steps that take a dressing back to its start, for customers, the player and the mannequin alike.

// The clothing cells are offered, the role wears these clothes (one id a slot, 0 for nothing), and cells and
// model parts follow.
void ResetOutfit(GameRole& role, const std::vector<int>& cloth_ids, bool unlocked_only);

// The last of these steps alone: cells and model parts take what the role wears.
void ShowOutfitInCells(GameRole& role, bool unlocked_only);

// After the reset of an order: the dress menu closes its list and shows objective and buttons anew.
void ResetDressMenu(engine::Caller caller = {});

// Whether the order holds a garment other than these. One taken off is no change.
bool IsOutfitChanged(const std::vector<int>& cloth_ids, GameDressMission& order);
