#pragma once
#include <string>
#include <vector>

#include "tests/soak/Ledger.h"

struct RunResult {
    long touches = 0;
    unsigned screens = 0;  // a bit for each that was seen, by its id
    int ways_on = 0, restarts = 0;
    int midnights = 0;              // that passed while the game ran
    PaymentCounts bursts_within{};  // that began in the middle of its script
    PaymentCounts payments{};       // that really happened
};

// A run starts from a ready-made save, at the moment when the hand of a tutorial's step has come, or, by
// the name of a payment, in the middle of its script.
std::vector<std::string> ReadyMadeSaves();
std::string HandStart(int step);
constexpr int kHands = 48;

// Bursts of random play, after each of which the player must find the way home, and from there to a customer.
// The seed also chooses debug mode, the length of a frame and the phone. False after a failed check, wrong
// money or a dead end, which is told on standard output; the result is up to date at any time, for whoever
// outlives a crash.
bool PlayAtRandom(const std::string& start, unsigned seed, RunResult& result);
