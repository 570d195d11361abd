#include <algorithm>
#include <chrono>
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

int main() {
    MeasureStart();
    MeasureSprites();
    MeasureTables();
    MeasureSaves();
    MeasureUpdates();
    MeasureFill();
}
