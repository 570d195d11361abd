#pragma once
#include <string>
#include <vector>

struct RunResult {
    long touches = 0;
    unsigned screens = 0;  // a bit for each that was seen, by its id
    int bursts = 0, restarts = 0;
};

// A run starts from a ready-made save, or at the moment when the hand of a tutorial's step has come.
std::vector<std::string> ReadyMadeSaves();
std::string HandStart(int step);
constexpr int kHands = 48;

// Bursts of random play, after each of which the player must find the way home. The seed also chooses debug
// mode, the length of a frame and the phone. False after a failed check or a dead end, which is told on
// standard output; the result is up to date at any time, for whoever outlives a crash.
bool PlayAtRandom(const std::string& start, unsigned seed, RunResult& result);
