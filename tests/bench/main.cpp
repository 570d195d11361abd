/*
 * Runs all measurements, each in a process of its own, or in this process the one named on the
 * command line. A measurement reports through Fail, which prints the reason and sets a flag;
 * WatchLog sends failed checks of the engine the same way, and Measure makes one verdict of it
 * all. The exit code is 0 for success, 1 for a failed measurement and 2 for a wrong call.
 */
#include <gtest/gtest.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <string_view>
#include <vector>

#include "engine/base/Check.h"
#include "engine/base/Log.h"
#include "tests/bench/Bench.h"

using namespace engine;

namespace {

constexpr struct {
    const char* name;
    void (*measure)();
} kMeasurements[] = {
    {"start", MeasureStart},     {"sprites", MeasureSprites}, {"tables", MeasureTables},
    {"saves", MeasureSaves},     {"updates", MeasureUpdates}, {"fill", MeasureFill},
    {"screens", MeasureScreens}, {"memory", MeasureMemory},
};

// Each forked process has its own copy, so a failure there reaches the parent only as an exit
// code.
bool has_failed = false;

bool Measure(void (*measure)()) {
    WatchLog();
    measure();
    return !has_failed && !testing::Test::HasFailure();  // a launched game tells its failed checks there
}

// Its saved game, its singletons and its memory don't reach the next one.
bool MeasureApart(void (*measure)()) {
    // Text still in the buffer would be copied by the fork and printed twice.
    std::fflush(stdout);
    const pid_t process = fork();
    if (process == 0) {
        prctl(PR_SET_PDEATHSIG, SIGTERM);  // it ends with us
        // Turns success into exit code 0, and flushes what the measurement printed.
        std::exit(!Measure(measure));
    }
    int status = 0;
    // A fork that failed, an exit code above 0 and an end by a signal all count as failures.
    return process > 0 && waitpid(process, &status, 0) == process && status == 0;
}

}  // namespace

void Fail(const std::string& why) {
    std::puts(why.c_str());
    has_failed = true;
}

void WatchLog() {
    Log::SetSink([](LogLevel level, std::string_view tag, std::string_view text) {
        if (tag == kAssertTag)
            Fail("FAILED CHECK " + std::string(text));
        else if (level == LogLevel::kError)
            std::puts(std::string(text).c_str());
    });
}

// Needs at least one run. Only the middle time is put in its place: of 101 the 51st, of 300 the
// 151st.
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

// bench [NAME]: all measurements, or one.
int main(int argc, char** argv) {
    // Signals would only ask a window to close, and no measurement looks.
    setenv("SDL_NO_SIGNAL_HANDLERS", "1", true);
    std::string names, failed;
    for (const auto& [name, measure] : kMeasurements) {
        // An unknown name matches no row, so the loop ends with all names gathered for the message
        // below.
        if (argc == 2 && std::string_view(name) == argv[1]) return !Measure(measure);
        if (argc == 1 && !MeasureApart(measure)) failed += std::string(" ") + name;
        names += std::string(" ") + name;
    }
    if (argc > 1) {
        std::fprintf(stderr, "bench [NAME], where the name is one of:%s\n", names.c_str());
        return 2;
    }
    if (!failed.empty()) std::printf("FAILED:%s\n", failed.c_str());
    return !failed.empty();
}
