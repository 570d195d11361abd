#pragma once
#include "autoplay/ScriptedPlayer.h"

class GameWalk;

// To the home page, the town map or one of its houses, from any screen that the back key leaves. False when
// the screen doesn't come.
bool GoToScreen(ScriptedPlayer& player, EGameScreenID target);
bool IsBoxShown();
bool AnswerBox(ScriptedPlayer& player,
               const char* button);  // waits for the message box, and until it is gone

void VisitStart(GameWalk& walk);  // logo and loading, while they show
void VisitHomePage(GameWalk& walk);
void VisitTown(GameWalk& walk);
