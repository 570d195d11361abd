#include <algorithm>
#include <chrono>
#include <string_view>
#include <vector>

#include "tests/bench/Bench.h"

double MedianMicroseconds(int runs, const std::function<void()>& work) {
    std::vector<double> times;
    for (int i = 0; i < runs; ++i) {
        const auto start = std::chrono::steady_clock::now();
        work();
        const std::chrono::duration<double, std::micro> time = std::chrono::steady_clock::now() - start;
        times.push_back(time.count());
    }
    std::nth_element(times.begin(), times.begin() + runs / 2, times.end());
    return times[runs / 2];
}

// bench [NAME]: all measurements, or one. The memory's figures hold only for a process of its own.
int main(int argc, char** argv) {
    constexpr struct {
        std::string_view name;
        void (*measure)();
    } kMeasurements[] = {
        {"start", MeasureStart},     {"sprites", MeasureSprites}, {"tables", MeasureTables},
        {"saves", MeasureSaves},     {"updates", MeasureUpdates}, {"fill", MeasureFill},
        {"screens", MeasureScreens}, {"memory", MeasureMemory},
    };
    for (const auto& [name, measure] : kMeasurements)
        if (argc < 2 || name == argv[1]) measure();
}
