#pragma once
#include "autoplay/DressFlow.h"

class GameWalk;

// The level map. Every step is false when it gets stuck; levels and chapters go by their ids.

// From its house on the road through story, dressing and score, until the map is free again. After a failure
// the recommended clothes are open.
bool PlayLevel(ScriptedPlayer& player, int level, Taste taste = Taste::kPleasing);
// The last tutorial, from wherever its hand points: she gives her name and plays the first level.
bool FollowLevelTutor(ScriptedPlayer& player, const std::string& name);

// Their steps.
bool FollowHandToName(ScriptedPlayer& player);
bool IsMapFree();
bool WaitForMap(ScriptedPlayer& player);             // rewards are touched away meanwhile
bool SwipeToPage(ScriptedPlayer& player, int page);  // of the chapter shown, from 0
bool TouchHouse(ScriptedPlayer& player, int page);
bool OpenLevelMenu(ScriptedPlayer& player, int level);
bool PressGo(ScriptedPlayer& player);  // until the story begins or a replay is offered

bool OpenChapterMenu(ScriptedPlayer& player, EChapterSubType kind = kChapterNormal);
bool PickChapter(ScriptedPlayer& player, int chapter);
bool ShowChapter(ScriptedPlayer& player, int chapter);  // by the way that leads there
bool CloseMapMenu(ScriptedPlayer& player);              // the topmost
bool OpenSDrawer(ScriptedPlayer& player);
bool OpenSChest(ScriptedPlayer& player, int index);  // until its stamps show
// In the open list of recommended clothes: asks where the garment of that row is from, and goes there.
bool FollowWayOfRow(ScriptedPlayer& player, int row);

void VisitLevelMap(GameWalk& walk);
void VisitLevel(GameWalk& walk);
