#pragma once
#include "autoplay/ScriptedPlayer.h"

class GameWalk;

// The table editors, which the home page offers in debug mode. Each step is false when it can't be taken.
bool OpenEditor(ScriptedPlayer& player, EGameScreenID editor);  // from the home page
bool LeaveEditor(ScriptedPlayer& player);

// In the editor that shows. A press waits until its button has sprung back.
engine::Node* FindInEditor(const std::string& names);
engine::Node* EditorItem(const std::string& list, int index);  // null outside
bool PressInEditor(ScriptedPlayer& player, engine::Node* node);
bool PressInEditor(ScriptedPlayer& player, const std::string& names);
bool TypeInEditor(ScriptedPlayer& player, const std::string& field, const std::string& text);
bool DressMannequin(ScriptedPlayer& player, const std::string& cell, int item);  // by its place in the list

void VisitEditors(GameWalk& walk);  // nothing outside debug mode
