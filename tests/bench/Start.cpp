/*
 * Times a single start of the game, from opening its settings to the picture of its first scene,
 * and prints the whole beside the part that the launch took. The package and the headless window
 * are set before the clock starts, so they aren't counted.
 */
#include <chrono>
#include <cstdio>

#include "AppDelegate.h"
#include "engine/base/AutoreleasePool.h"
#include "engine/base/Files.h"
#include "engine/base/Settings.h"
#include "engine/graphics/Renderer.h"
#include "engine/platform/Window.h"
#include "engine/scene/Stage.h"
#include "tests/bench/Bench.h"
#include "tests/support/TemporaryFolder.h"

using namespace engine;

// Once, as a player starts the game: a second launch would find everything loaded.
void MeasureStart() {
    const TemporaryFolder folder;
    Files::Get().SetPackageRoot(SAMPLE_PACKAGE);
    Window::SetHeadless({540, 960});

    const auto start = std::chrono::steady_clock::now();
    const auto since_start = [start] {
        return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
    };
    Settings::Get().Open(folder.path() + "settings.db");
    {
        AppDelegate game;
        if (!game.OnLaunch()) return Fail("NOT LAUNCHED");
        const double launch = since_start();
        // Steps follow each other without a pause, so the figure is work, not waiting.
        while (!Stage::Get().has_scene())
            Stage::Get().Step(1.0f / 60);
        Renderer::Get().ReadScreen();  // waits for the picture
        std::printf("Start to logo screen:\n%8.1f ms, of these %.1f ms to launch\n", since_start(), launch);
    }
    // The scene goes first, then what the pool still holds, and the settings close last.
    Stage::Get().Clear();
    AutoreleasePool::Drain();
    Settings::Get().Close();
}
