#pragma once
#include "autoplay/ScriptedPlayer.h"
#include "tests/soak/Ledger.h"

// How a player comes by a payment. Both steps are false when she gets stuck.
struct PayingScript {
    Payment payment;
    const char* save;
    double absence;  // seconds that the game lies in the background first
    EGameScreenID screen;
    bool (*approach)(ScriptedPlayer& player);  // from that screen to where the payment is near; may be null
    bool (*play)(ScriptedPlayer& player);      // through the payment and all that is shown of it
};
const PayingScript& ScriptFor(Payment payment);

// From the launch of its save.
bool Approach(const PayingScript& script, ScriptedPlayer& player);
