#pragma once
#include "autoplay/ScriptedPlayer.h"
#include "Implementary/Data/Static/StaticTypes.h"

class GameWalk;

// The play screen. Every step follows a tutorial's hand where one points, and is false when it gets stuck.

enum class Taste {
    kPleasing,  // the best that the wardrobe has for the order
    kWrong      // complete, but as bad as can be
};

inline bool IsStoryTold() {
    return ScriptedPlayer::IsShown(kViewStory, "Node_story");
}

// A whole dressing: from the moment when the play screen is asked for until it has been left again.
bool DressAndLeave(ScriptedPlayer& player, Taste taste = Taste::kPleasing);

// Its steps.
bool HearStory(ScriptedPlayer& player);         // waits for it and touches through it; also on the level map
bool WaitForDressMenu(ScriptedPlayer& player);  // through the story, until the menu takes touches
bool OpenSlot(ScriptedPlayer& player, EClothSubType slot);
bool Wear(ScriptedPlayer& player, EClothSubType slot, int position);  // among the owned; -1 takes off
bool HoldItem(ScriptedPlayer& player, int position);  // until its card shows; the finger stays down
bool ChooseOutfit(ScriptedPlayer& player, Taste taste = Taste::kPleasing);
bool HandIn(ScriptedPlayer& player);
bool WaitForResult(ScriptedPlayer& player);  // until it waits for an answer
bool Replay(ScriptedPlayer& player);         // after a failure, until the story begins again
bool LeaveResult(ScriptedPlayer& player);    // without a replay or a rating

void VisitOwnDressing(GameWalk& walk);
void VisitCustomerDressing(GameWalk& walk);
