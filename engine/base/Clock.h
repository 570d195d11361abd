#pragma once
#include <cstdint>
#include <ctime>

namespace engine {

// The one source of time: frames, wall clock and calendar.
class Clock {
public:
    static double Seconds();            // grows evenly, from an arbitrary start
    static int64_t WallMilliseconds();  // since 1970
    static std::tm LocalTime();

    // For tests: time stands still at this moment and only Advance moves it, until Release.
    static void Freeze(int64_t wall_milliseconds);
    static void FreezeLocal(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);
    static void Advance(double seconds);
    static void Release();
};

}  // namespace engine
