/*
 * Counts down the seconds that a mission still rests and remembers when the rest began. Only that
 * start is saved, and the time left is worked out from it on loading.
 */
#include "Implementary/Data/Dynamic/MissionCoolingDownInfo.h"

#include "Implementary/Data/Dynamic/StampTimer.h"
#include "Shared/Services/Utils.h"

void MissionCoolingDownInfo::Reset(float seconds) {
    cooling_down_time_ = seconds;
    start_time_ = Utils::getSystemTimeFormatForDay();
}

void MissionCoolingDownInfo::Tick(float dt) {
    // Stops once the value is below zero.
    if (cooling_down_time_ >= 0) cooling_down_time_ -= dt;
}

std::string MissionCoolingDownInfo::GetCoolingDown() const {
    return HourCountdown(cooling_down_time_);
}

void MissionCoolingDownInfo::Save(std::string& text) const {
    text += start_time_;
}
