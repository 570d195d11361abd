/*
 * Counts a reward's wait down in memory and restores it from the stored time of the last take.
 */
#include "Implementary/Data/Dynamic/RewardTimer.h"

#include "Implementary/Data/Dynamic/StampTimer.h"

void RewardTimer::Tick(float dt) {
    // A step can end slightly below zero, which is due as well; the next one makes it 0.
    countdown_ = countdown_ <= 0 ? 0 : countdown_ - dt;
}

bool RewardTimer::Take() {
    if (!IsDue()) return false;
    Save();
    countdown_ = static_cast<float>(period_);
    return true;
}

bool RewardTimer::Read() {
    const std::string taken = ReadStamp(record_);
    if (taken.empty()) return false;
    countdown_ = static_cast<float>(SecondsLeft(taken, period_, ClockSetBack::kWaitAgain));
    return true;
}

void RewardTimer::Save() {
    SaveStampOfNow(record_);
}
