#pragma once
#include "Implementary/Data/Dynamic/GameRecordManager.h"

// A reward that comes again some time after it was taken, also while the game is closed.
class RewardTimer {
public:
    RewardTimer(ERecordId record, int period) : record_(record), period_(period) {}

    int period() const { return period_; }  // seconds
    void set_period(int period) { period_ = period; }
    float countdown() const { return countdown_; }
    void set_countdown(float countdown) { countdown_ = countdown; }
    bool IsDue() const { return countdown_ <= 0; }

    void Tick(float dt);
    bool Take();  // false when it isn't due
    bool Read();  // false when it was never taken: the countdown stays
    void Save();

private:
    ERecordId record_;
    int period_;
    float countdown_ = 0;  // seconds
};
