#pragma once
#include <deque>
#include <optional>
#include <random>
#include <set>
#include <string>

#include "autoplay/ScriptedPlayer.h"

// A child who touches everything: with two fingers, the back key, trips to the background and days away. The
// same seed plays the same game.
class RandomPlayer {
public:
    RandomPlayer(ScriptedPlayer& player, unsigned seed) : player_(player), random_(seed) {}

    void Reseed(unsigned seed) { random_.seed(seed); }
    void Play(float seconds);
    // Goes on calmly, mostly backwards, until the home page takes touches. False is a dead end.
    bool FindWayHome(float seconds = 900);

    long touches() const { return touches_; }
    const std::set<EGameScreenID>& screens_seen() const { return screens_seen_; }
    const std::deque<std::string>& last_moves() const { return last_moves_; }  // in words, the oldest first

private:
    void Act();
    void ActCalmly();
    bool LookForEditorsExit();
    void TouchWithTwoFingers();
    void TouchAgainAndAgain();
    void RestOrLiftFinger();
    void LiftFinger();
    void Note(const std::string& move);
    void Pause(float seconds);
    engine::Vec2 Anywhere();
    engine::Vec2 Aim();  // at something that takes touches just now
    engine::Vec2 Somewhere() { return Below(2) ? Aim() : Anywhere(); }
    int Below(int end) { return static_cast<int>(random_() % static_cast<unsigned>(end)); }

    ScriptedPlayer& player_;
    std::mt19937 random_;
    long touches_ = 0;
    double played_ = 0;  // seconds
    std::set<EGameScreenID> screens_seen_;
    std::deque<std::string> last_moves_;
    std::optional<engine::Vec2> resting_finger_;  // it lies there while the others go on
};
