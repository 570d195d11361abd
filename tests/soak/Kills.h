#pragma once
#include <span>

#include "autoplay/ScriptedPlayer.h"

// Something that the player does, and is paid or charged for.
struct PaidFlow {
    const char* name;
    const char* save;
    EGameScreenID screen;
    bool (*play)(ScriptedPlayer& player);  // from that screen until it is free again
    int (*mark)();                         // the record that tells whether it was done, as a number
};
std::span<const PaidFlow> PaidFlows();

enum class KillAt {
    kEachPayment,  // the frames that change the wallet, the wardrobe or the flow's mark
    kEachWrite     // all that change a file: a kill at any other frame leaves the same as one of them
};

// Plays the flow once, then starts the game from what a kill would have left on the disk. Each time the
// player must hold what she held before the flow, and be able to play it again, or what she held after it.
// Anything else fails the running test. Gives the number of kills.
int KillDuring(const PaidFlow& flow, KillAt frames, unsigned seed = 1, float frame = 0.1f);
