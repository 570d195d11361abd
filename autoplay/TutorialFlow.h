#pragma once
#include <functional>

#include "autoplay/ScriptedPlayer.h"

// A new player's way through all nine tutorials, from wherever she is. Both are false when she gets stuck.
bool FollowTutorials(ScriptedPlayer& player);  // until the map is free after the first level
bool FollowTutorialsUntil(ScriptedPlayer& player, const std::function<bool()>& condition);

constexpr char kPupilsName[] = "Mia";  // what she types when she is asked
