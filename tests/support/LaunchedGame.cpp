#include "tests/support/LaunchedGame.h"

#include <gtest/gtest.h>

#include <cstdio>
#include <cstdlib>

#include "AppDelegate.h"
#include "autoplay/ReadyMadeSave.h"
#include "engine/audio/Audio.h"
#include "engine/base/AutoreleasePool.h"
#include "engine/base/Files.h"
#include "engine/platform/Jni.h"
#include "engine/scene/Stage.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/Singleton.h"
#include "tests/support/Mishaps.h"

using namespace engine;

extern "C" void StartActivity();

namespace {

std::string PictureFolder() {
    const char* folder = std::getenv("CORVANEL_PICTURES");
    return folder ? folder : "";
}

// Small where nobody looks.
Size ScreenSize() {
    Size size = PictureFolder().empty() ? Size{160, 240} : Size{640, 960};
    // A text such as "720" changes the width alone and keeps the default height.
    if (const char* wanted = std::getenv("CORVANEL_SIZE"))
        std::sscanf(wanted, "%fx%f", &size.width, &size.height);
    return size;
}

}  // namespace

LaunchedGame::LaunchedGame(const std::string& save, bool debug, float frame, const char* other_package)
    : HeadlessStage(ScreenSize()), player(PictureFolder(), frame), debug_(debug) {
    // Comes before the launch, which must already find its files in the other package.
    if (other_package) Files::Get().SetPackageRoot(other_package);
    StartActivity();
    Launch();
    EXPECT_TRUE(UseReadyMadeSave(save));
}

LaunchedGame::~LaunchedGame() {
    End();
    Jni::SetStandIns({});
    Audio::Get().Close();
}

void LaunchedGame::Restart() {
    End();
    Launch();
}

void LaunchedGame::Launch() {
    Files::Get().ClearSearchPaths();
    app_ = std::make_unique<AppDelegate>();
    app_->set_debug(debug_);
    EXPECT_TRUE(app_->OnLaunch());
}

// What a process leaves to the system must go here.
void LaunchedGame::End() {
    // The singletons go last, so they still exist while the app, the stage and the pool let their
    // objects go.
    app_ = nullptr;
    Stage::Get().Clear();
    AutoreleasePool::Drain();
    Singleton<RuntimeInfo>::Purge();
    Singleton<ViewManager>::Purge();
    Singleton<ScreenManager>::Purge();
    Singleton<UserInfo>::Purge();
}

BlindGame::BlindGame(const std::string& save, bool debug, float frame, const char* other_package)
    : LaunchedGame(save, debug, frame, other_package) {
    if (PictureFolder().empty()) PlayBlind();
}
