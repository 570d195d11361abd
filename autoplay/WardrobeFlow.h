#pragma once
#include "autoplay/ScriptedPlayer.h"

class GameWalk;

bool OpenWardrobe(ScriptedPlayer& player);  // on the town map
// Touches a button of the book and waits for its effect, which comes when it has sprung back.
bool PressInWardrobe(ScriptedPlayer& player, const std::string& names);

void VisitWardrobe(GameWalk& walk);
