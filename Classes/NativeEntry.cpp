#include "AppDelegate.h"
#include "engine/base/Log.h"

// Called once by the host, which owns the game from then on.
extern "C" engine::Application* CreateGame() {
    engine::Log::Write(engine::LogLevel::kDebug, "main", "CreateGame");
    return new AppDelegate;
}
