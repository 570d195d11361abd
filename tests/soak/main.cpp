// Tries to break the game, for as long as it is asked to:
//   soak                                    100,000 touches, as the next line makes them, on every core
//   soak TOUCHES [PROCESSES [FIRST_SEED]]   random play from every start, until so many touches are made
//   soak START SEED                         one run again; CORVANEL_PICTURES=FOLDER shows how it failed
//   soak kills [SEEDS]                      kills the game in every flow that pays or charges
#include <gtest/gtest.h>
#include <sys/mman.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <bit>
#include <cctype>
#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <map>
#include <string>
#include <thread>

#include "tests/soak/Kills.h"
#include "tests/soak/RandomRun.h"

// Graphics drivers keep some memory to the end.
extern "C" const char* __lsan_default_suppressions() {
    return "leak:libglapi\nleak:libEGL\n";
}

namespace {

constexpr unsigned kLongestRun = 900;  // seconds; beyond that it hangs
constexpr long kPlainTouches = 100000;
// Of so many runs one starts at a hand, two from a save, and the others within a payment.
constexpr unsigned kTurn = 12, kSavesATurn = 2;
constexpr unsigned kHandStride = 7;  // a short soak meets every tutorial, a long one every hand

// A run in a process of its own, which leaves its result in shared memory and its words in a file.
struct Run {
    std::string start;
    unsigned seed;
    RunResult* result;
    std::FILE* output;
};

pid_t Begin(Run& run) {
    run.result = static_cast<RunResult*>(
        mmap(nullptr, sizeof(RunResult), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0));
    run.output = std::tmpfile();
    std::fflush(stdout);
    const pid_t process = fork();
    if (process != 0) return process;
    prctl(PR_SET_PDEATHSIG, SIGTERM);  // it ends with us
    for (const int stream : {STDOUT_FILENO, STDERR_FILENO})
        dup2(fileno(run.output), stream);
    alarm(kLongestRun);
    std::exit(!PlayAtRandom(run.start, run.seed, *run.result) || testing::Test::HasFailure());
}

// True when it went well.
bool Finish(const Run& run, int status, RunResult& sum) {
    sum.touches += run.result->touches;
    sum.screens |= run.result->screens;
    sum.ways_on += run.result->ways_on;
    sum.midnights += run.result->midnights;
    for (int payment = 0; payment < kPayments; ++payment) {
        sum.bursts_within[payment] += run.result->bursts_within[payment];
        sum.payments[payment] += run.result->payments[payment];
    }
    sum.restarts += run.result->restarts;
    if (status != 0) {
        std::printf("\nFAILED%s: soak %s %u\n", WIFSIGNALED(status) ? " with a crash" : "", run.start.c_str(),
                    run.seed);
        std::rewind(run.output);
        for (int letter; (letter = std::fgetc(run.output)) != EOF;)
            std::putchar(letter);
    }
    munmap(run.result, sizeof(RunResult));
    std::fclose(run.output);
    return status == 0;
}

std::string StartFor(unsigned seed) {
    static const std::vector<std::string> saves = ReadyMadeSaves();
    const unsigned turn = seed / kTurn, place = seed % kTurn;
    if (place == 0) return HandStart(turn * kHandStride % kHands);
    if (place <= kSavesATurn) return saves[(turn * kSavesATurn + place) % saves.size()];
    return NameOf(Payment((seed - (turn + 1) * (kSavesATurn + 1)) % kPayments));
}

// Gives how many were never reached, or never disturbed.
int TellPayments(const RunResult& sum) {
    int missed = 0;
    std::printf("\n%-20s %9s %14s\n", "payment", "happened", "bursts within");
    for (int payment = 0; payment < kPayments; ++payment) {
        std::printf("%-20s %9d %14d\n", NameOf(Payment(payment)), sum.payments[payment],
                    sum.bursts_within[payment]);
        missed += sum.payments[payment] == 0 || sum.bursts_within[payment] == 0;
    }
    return missed;
}

int Soak(long touches, size_t processes, unsigned seed) {
    std::map<pid_t, Run> running;
    RunResult sum;
    int runs = 0, failures = 0;
    while (sum.touches < touches || !running.empty()) {
        for (; sum.touches < touches && running.size() < processes; ++seed) {
            Run run{StartFor(seed), seed, nullptr, nullptr};
            const pid_t process = Begin(run);
            if (process < 0) return std::perror("soak"), 1;
            running[process] = run;
        }
        int status = 0;
        const auto ended = running.extract(wait(&status));
        failures += !Finish(ended.mapped(), status, sum);
        if (++runs % 20 == 0 || (running.empty() && sum.touches >= touches))
            std::printf(
                "%d runs, %d failed: %ld touches, %d ways on, %d restarts, %d midnights, %d screens\n", runs,
                failures, sum.touches, sum.ways_on, sum.restarts, sum.midnights, std::popcount(sum.screens));
    }
    const int missed = TellPayments(sum);
    if (failures)
        std::printf("FAILED: %d of %d runs\n", failures, runs);
    else if (missed)
        std::printf("NOT PROVED: %d payments were not reached\n", missed);
    else
        std::puts("sound");
    return failures || missed;
}

int Kill(unsigned seeds) {
    constexpr float kFrames[] = {1.0f / 60, 1.0f / 30, 1.0f / 20, 1.0f / 10};
    for (const PaidFlow& flow : PaidFlows()) {
        int kills = 0;
        for (unsigned seed = 0; seed < seeds; ++seed)
            kills += KillDuring(flow, KillAt::kEachWrite, seed, kFrames[seed % std::size(kFrames)]);
        std::printf("%s: %d kills\n", flow.name, kills);
    }
    return testing::Test::HasFailure();
}

}  // namespace

int main(int argc, char** argv) {
    setenv("SDL_NO_SIGNAL_HANDLERS", "1", true);  // they would only ask a window to close
    if (argc == 1) return Soak(kPlainTouches, std::max(1u, std::thread::hardware_concurrency()), 0);
    if (argc >= 2 && std::isdigit(argv[1][0]))
        return Soak(std::atol(argv[1]), argc > 2 ? std::max(1, std::atoi(argv[2])) : 1,
                    argc > 3 ? std::atoi(argv[3]) : 0);
    if (argc >= 2 && argv[1] == std::string("kills")) return Kill(argc > 2 ? std::atoi(argv[2]) : 4);
    if (argc != 3) {
        std::puts("soak [TOUCHES [PROCESSES [FIRST_SEED]]], soak START SEED, or soak kills [SEEDS]");
        return 2;
    }
    RunResult result;
    const bool ok = PlayAtRandom(argv[1], std::atoi(argv[2]), result) && !testing::Test::HasFailure();
    std::printf("%s after %ld touches\n", ok ? "no fault" : "FAILED", result.touches);
    return !ok;
}
