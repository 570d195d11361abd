#include <dlfcn.h>

#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <memory>

#include "engine/audio/Audio.h"
#include "engine/base/AutoreleasePool.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/base/Settings.h"
#include "engine/platform/Application.h"
#include "engine/platform/linux/Folders.h"
#include "engine/platform/linux/Options.h"
#include "engine/platform/Window.h"
#include "engine/scene/Stage.h"

namespace fs = std::filesystem;

namespace {

using CreateGame = engine::Application*();
using StartActivity = void();            // answers in place of the phone's activity
using UseSave = bool(const char* name);  // "" is the walk's own
using WalkGame = int(const char* picture_folder);

// The one function that a library beside us exports for us; null, with an explanation, when it is missing.
template <class Function>
Function* Load(const char* library, const char* name) {
    const fs::path path = fs::read_symlink("/proc/self/exe").parent_path() / library;
    void* loaded = dlopen(path.c_str(), RTLD_LAZY | RTLD_GLOBAL);
    void* entry = loaded ? dlsym(loaded, name) : nullptr;
    if (!entry) std::fprintf(stderr, "corvanel: %s\n", dlerror());
    return reinterpret_cast<Function*>(entry);
}

int RefusePackage(const engine::Options& options) {
    std::fprintf(stderr, "corvanel: the game can't start with the package in %s\n", options.package.c_str());
    return 1;
}

int Play(engine::Application& game, const engine::Options& options) {
    const bool walks = !options.walk.empty();
    if (walks) {  // the same pictures every time
        engine::Clock::FreezeLocal(2026, 6, 15, 12);
        engine::Random::Seed(1);
    }
    if (auto* start_activity = Load<StartActivity>("libactivity.so", "StartActivity")) start_activity();
    game.set_debug(options.debug);
    if (!game.OnLaunch()) return RefusePackage(options);
    if (walks || !options.save.empty()) {
        auto* use_save = Load<UseSave>("libautoplay.so", "UseSave");
        if (!use_save || !use_save(options.save.c_str())) return 2;
    }
    if (!walks) return game.RunFrames() == 0 ? 0 : RefusePackage(options);
    auto* walk = Load<WalkGame>("libautoplay.so", "WalkGame");
    return walk ? walk(options.walk.c_str()) : 2;
}

void CloseServices() {
    engine::Stage::Get().Clear();
    engine::AutoreleasePool::Drain();
    engine::Settings::Get().Close();
    engine::Window::Close();
    engine::Audio::Get().Close();  // a sound server that hangs takes its time
}

}  // namespace

int main(int count, char** arguments) {
    engine::Options options;
    if (!options.Read(count, arguments)) return 2;
    if (options.help) {
        engine::Options::PrintHelp();
        return 0;
    }
    if (!options.debug) engine::Log::SetLowestShown(engine::LogLevel::kInfo);
    if (!OpenFolders(options)) return 2;
    if (!options.language.empty()) engine::SetSystemLanguage(options.language.c_str());
    if (options.headless) engine::Window::SetHeadless(options.frame);
    // Signals would only ask the window to close, and a walk doesn't look.
    if (!options.walk.empty()) setenv("SDL_NO_SIGNAL_HANDLERS", "1", true);

    CreateGame* const create_game = Load<CreateGame>("libgame.so", "CreateGame");
    if (!create_game) return 2;
    std::unique_ptr<engine::Application> game(create_game());
    int result = 2;
    if (engine::Window::Create("Corvanel", {0, 0, options.frame.width, options.frame.height})) {
        result = Play(*game, options);
        game.reset();
    } else {
        game.release();  // it was never launched: there is nothing to end
    }
    CloseServices();
    return result;
}
