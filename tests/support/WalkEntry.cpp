#include <cstdio>

#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/platform/Application.h"
#include "tests/support/GameWalk.h"

// For the host: launches the game and walks through it. Gives the process's exit code.
extern "C" int WalkGame(engine::Application* game, const char* picture_folder) {
    engine::Clock::FreezeLocal(2026, 6, 15, 12);
    engine::Random::Seed(1);
    if (!game->OnLaunch()) return 1;
    ScriptedPlayer::UseSave("free");
    ScriptedPlayer player(picture_folder);
    GameWalk walk(player);
    walk.Run();
    for (const std::string& problem : walk.problems())
        std::fprintf(stderr, "walk: %s\n", problem.c_str());
    return walk.problems().empty() ? 0 : 1;
}
