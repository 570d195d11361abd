#include <chrono>
#include <cstdio>
#include <filesystem>

#include "AppDelegate.h"
#include "engine/base/AutoreleasePool.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Settings.h"
#include "engine/graphics/Renderer.h"
#include "engine/platform/Window.h"
#include "engine/scene/Stage.h"
#include "tests/bench/Bench.h"

using namespace engine;

// Once, as a player starts the game: a second launch would find everything loaded.
void MeasureStart() {
    const std::filesystem::path settings = std::filesystem::temp_directory_path() / "bench-settings.db";
    Log::SetSink([](LogLevel, std::string_view, std::string_view) {});
    Files::Get().SetPackageRoot(SAMPLE_PACKAGE);
    Window::SetHeadless({540, 960});

    const auto start = std::chrono::steady_clock::now();
    const auto since_start = [start] {
        return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
    };
    Settings::Get().Open(settings);
    {
        AppDelegate game;
        const bool launched = game.OnLaunch();
        const double launch = since_start();
        while (launched && !Stage::Get().has_scene())
            Stage::Get().Step(1.0f / 60);
        Renderer::Get().ReadScreen();  // waits for the picture
        std::printf("Start to logo screen:%s\n%8.1f ms, of these %.1f ms to launch\n",
                    launched ? "" : " NOT LAUNCHED", since_start(), launch);
    }
    Stage::Get().Clear();
    AutoreleasePool::Drain();
    Settings::Get().Close();
    Files::Get().ClearSearchPaths();
    Log::SetSink(nullptr);
    std::filesystem::remove(settings);
}
