#pragma once
#include <string>

#include "autoplay/ScriptedPlayer.h"

class GameWalk;

inline bool HudShows(const std::string& names) {
    return ScriptedPlayer::IsShown(kViewPlayerInfo, names);
}

// The panels of the heads-up display. Each is false when what it does has no effect.
bool OpenHudPanel(ScriptedPlayer& player, const std::string& button, const std::string& panel);
bool CloseHudPanel(ScriptedPlayer& player, const std::string& panel);  // by its close button
bool OpenTraining(ScriptedPlayer& player);                             // over the player's card
bool ChooseSkin(ScriptedPlayer& player, int tone);                     // when that panel comes
bool TypeName(ScriptedPlayer& player, const std::string& name);        // into the open panel, and OK
// The row of a list, counted from 0, or a part of it.
engine::Node* AchievementRow(int index, const char* part);
engine::Node* DayWorkRow(int index, const char* part);

void VisitHud(GameWalk& walk);
