/*
 * Readings come from the system clocks until a moment is frozen; from then on they all derive from
 * one process-wide count of microseconds. Freeze, Advance and Release do no more than set or clear
 * that count.
 */
#include "engine/base/Clock.h"

#include <chrono>
#include <cmath>
#include <optional>

namespace engine {
namespace {

std::optional<int64_t> frozen_microseconds;

int64_t WallMicroseconds() {
    if (frozen_microseconds) return *frozen_microseconds;
    using std::chrono::duration_cast, std::chrono::microseconds;
    return duration_cast<microseconds>(std::chrono::system_clock::now().time_since_epoch()).count();
}

}  // namespace

double Clock::Seconds() {
    // While frozen, seconds count from 1970 and not from the steady clock's start, so a difference
    // taken across Freeze or Release means nothing.
    if (frozen_microseconds) return *frozen_microseconds * 1e-6;
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

int64_t Clock::WallMilliseconds() {
    return WallMicroseconds() / 1000;
}

std::tm Clock::LocalTime() {
    const std::time_t seconds = WallMicroseconds() / 1'000'000;
    std::tm local{};
    localtime_r(&seconds, &local);
    return local;
}

void Clock::Freeze(int64_t wall_milliseconds) {
    frozen_microseconds = wall_milliseconds * 1000;
}

void Clock::FreezeLocal(int year, int month, int day, int hour, int minute, int second) {
    std::tm local{};
    local.tm_year = year - 1900;
    local.tm_mon = month - 1;
    local.tm_mday = day;
    local.tm_hour = hour;
    local.tm_min = minute;
    local.tm_sec = second;
    // Leaves it to mktime to decide whether daylight saving holds on that date.
    local.tm_isdst = -1;
    Freeze(int64_t{std::mktime(&local)} * 1000);
}

void Clock::Advance(double seconds) {
    // On a running clock this freezes it too, at the present wall time plus the step. 0.0166667
    // seconds round to 16667 microseconds.
    frozen_microseconds = WallMicroseconds() + std::llround(seconds * 1e6);
}

void Clock::Release() {
    frozen_microseconds.reset();
}

}  // namespace engine
