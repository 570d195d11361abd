#include <dlfcn.h>

#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <memory>

#include "engine/audio/Audio.h"
#include "engine/base/AutoreleasePool.h"
#include "engine/base/Files.h"
#include "engine/base/Settings.h"
#include "engine/platform/Application.h"
#include "engine/platform/linux/Options.h"
#include "engine/platform/Window.h"
#include "engine/scene/Stage.h"

namespace fs = std::filesystem;

namespace {

using CreateGame = engine::Application*();
using StartActivity = void();  // answers in place of the phone's activity, with windows of its own
using WalkGame = int(engine::Application* game, const char* picture_folder);

// The one function that a library beside us exports for us; null, with an explanation, when it is missing.
template <class Function>
Function* Load(const char* library, const char* name) {
    const fs::path path = fs::read_symlink("/proc/self/exe").parent_path() / library;
    void* loaded = dlopen(path.c_str(), RTLD_NOW | RTLD_GLOBAL);
    void* entry = loaded ? dlsym(loaded, name) : nullptr;
    if (!entry) std::fprintf(stderr, "corvanel: %s\n", dlerror());
    return reinterpret_cast<Function*>(entry);
}

int Play(engine::Application& game, const engine::Options& options) {
    if (options.walk.empty()) {
        StartActivity* const start_activity =
            options.headless ? nullptr : Load<StartActivity>("libactivity.so", "StartActivity");
        if (start_activity) start_activity();
        return game.Run();
    }
    WalkGame* const walk = Load<WalkGame>("libwalk.so", "WalkGame");
    return walk ? walk(&game, options.walk.c_str()) : 2;
}

fs::path UserDataFolder() {
    if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data) return fs::path(data) / "corvanel";
    const char* home = std::getenv("HOME");
    return fs::path(home && *home ? home : ".") / ".local/share/corvanel";
}

bool OpenFolders(const engine::Options& options) {
    fs::path data = options.data;
    if (data.empty()) data = options.walk.empty() ? UserDataFolder() : fs::path(options.walk) / "data";
    std::error_code error;
    fs::create_directories(data, error);
    if (error) {
        std::fprintf(stderr, "corvanel: %s: %s\n", data.c_str(), error.message().c_str());
        return false;
    }
    engine::Files& files = engine::Files::Get();
    files.SetPackageRoot(fs::absolute(options.package));
    files.SetWritablePath(fs::absolute(data));
    return engine::Settings::Get().Open(files.writable_path() + "settings.db");
}

void CloseServices() {
    engine::Stage::Get().Clear();
    engine::AutoreleasePool::Drain();
    engine::Settings::Get().Close();
    engine::Audio::Get().Close();
    engine::Window::Close();
}

}  // namespace

int main(int count, char** arguments) {
    engine::Options options;
    if (!options.Read(count, arguments) || !OpenFolders(options)) return 2;
    if (!options.language.empty()) engine::SetSystemLanguage(options.language.c_str());
    if (options.headless) engine::Window::SetHeadless(options.frame);

    CreateGame* const create_game = Load<CreateGame>("libgame.so", "CreateGame");
    if (!create_game) return 2;
    std::unique_ptr<engine::Application> game(create_game());
    int result = 2;
    if (engine::Window::Create("Corvanel", {0, 0, options.frame.width, options.frame.height}))
        result = Play(*game, options);
    game.reset();
    CloseServices();
    return result;
}
