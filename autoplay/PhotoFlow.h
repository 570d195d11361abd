#pragma once
#include "autoplay/ScriptedPlayer.h"

class GameWalk;

// On the play screen, while the dress menu shows. Both wait until the photo stands, or is gone.
bool TakePhoto(ScriptedPlayer& player);
bool ClosePhoto(ScriptedPlayer& player);

void VisitPhoto(GameWalk& walk);  // from the shop room
