/*
 * Plays the game for ten rounds and prints after each how much memory and how many textures are in
 * use, so that a leak shows as steady growth. Each round serves customers and plays levels, then
 * returns to the town map, so that like is compared with like. The last line sets the final round
 * against the first.
 */
#include <GLES2/gl2.h>
#include <malloc.h>
#include <unistd.h>

#include <cstdio>
#include <cstdlib>
#include <fstream>

#include "autoplay/Career.h"
#include "autoplay/FrontEndFlow.h"
#include "engine/scene/Stage.h"
#include "tests/bench/Bench.h"
#include "tests/support/LaunchedGame.h"

using namespace engine;

namespace {

constexpr double kMegabyte = 1024 * 1024;
constexpr GLuint kMostTextureNames = 1000000;
constexpr int kCustomersARound = 20, kLevelsARound = 5, kRounds = 10;

struct Use {
    double heap;      // in use, the software driver's textures included
    double resident;  // both in megabytes
    int textures;
};

// The driver is asked, so that a texture counts which the engine has lost.
int LiveTextures() {
    int textures = 0;
    for (GLuint name = 1; name < kMostTextureNames; ++name)
        textures += glIsTexture(name);
    return textures;
}

double StatusMegabytes(const std::string& key) {
    std::ifstream status("/proc/self/status");
    // A line looks like "VmRSS: 102400 kB": stod skips the blanks and stops at the unit, and
    // 102400 / 1024 gives 100 megabytes. A missing key gives 0.
    for (std::string line; std::getline(status, line);)
        if (line.starts_with(key)) return std::stod(line.substr(key.size())) / 1024;
    return 0;
}

// On the town map, which looks the same whatever she has played.
Use UseInTown(ScriptedPlayer& player) {
    GoToScreen(player, kScreenTown);
    player.Run(3);
    Stage::Get().Draw();
    // Waits until the driver has carried out what it was given, so that its memory has settled.
    glFinish();
    const struct mallinfo2 heap = mallinfo2();
    // Large blocks are mapped on their own and aren't part of uordblks, so hblkhd is added.
    return {(heap.uordblks + heap.hblkhd) / kMegabyte, StatusMegabytes("VmRSS:"), LiveTextures()};
}

void Print(const Career::Tally& done, const Use& use) {
    std::printf("%11d %7d %9.1f MB %9.1f MB %9d\n", done.customers, done.levels, use.heap, use.resident,
                use.textures);
    std::fflush(stdout);
}

}  // namespace

void MeasureMemory() {
    // Must come before the game is launched. The 0 keeps a size that is already set in the
    // environment.
    setenv("CORVANEL_SIZE", "640x960", 0);
    LaunchedGame game("free");
    WatchLog();  // the fixture would keep every line
    Career career(game.player);
    std::puts("Memory on the town map, at 640 x 960:");
    std::puts("  customers  levels         heap     resident  textures");
    Use first{}, last{};
    for (int round = 1; round <= kRounds; ++round) {
        if (!career.ServeCustomers(kCustomersARound) || !career.PlayLevels(kLevelsARound))
            return Fail("STUCK: " + career.problem());
        last = UseInTown(game.player);
        // The baseline is the first round and not the start, so what is loaded once during play
        // doesn't count as growth.
        if (round == 1) first = last;
        Print(career.tally(), last);
    }
    // A heap of 110 MB after one of 100 MB prints as +10.0 %. VmHWM is the highest resident size
    // the process has had.
    std::printf("%19s %+10.1f %% %+10.1f %% %+7.1f %%;  resident at most %.0f MB\n", "last against first",
                100 * (last.heap / first.heap - 1), 100 * (last.resident / first.resident - 1),
                100 * (1.0 * last.textures / first.textures - 1), StatusMegabytes("VmHWM:"));
}
