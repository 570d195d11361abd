/*
 * Shows the logo for 2.5 seconds, then sets up the platform plugin, asks for a full-screen ad and
 * sends the game through the loading screen to the home page.
 */
#include "Implementary/Screen/Logo/LogoView.h"

#include "engine/base/Log.h"
#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Shared/Services/FitResolution.h"
#include "Shared/Services/PlatformInterface.h"

using namespace engine;

namespace {
constexpr float kShowTime = 2.5f;  // seconds
}

void LogoView::InitView(Node* root) {
    if (!GAME_CHECK(root, "LogoView: ui::Layout* null !")) return;
    FitResolution::SharedFitResolution()->FitNodeResolutionScale(GetChild<ImageBox>(root, "Image_bg"));
}

void LogoView::Open() {
    RunLater(this, kShowTime, [this] { GoToLoadingScreen(); });
}

void LogoView::GoToLoadingScreen() {
    UserInfo::SharedUserInfo()->ReadRemoveAdsInfo();
    PlatformInterface* platform = PlatformInterface::SharedPlatformInterface();
    // Comes before the ad request below and before the loading screen, which makes ad calls of its
    // own through the same platform object.
    platform->InitPlugin();
    Log::Write(LogLevel::kDebug, "screen", "----------LogoView------------GoToLoadingScreen");
    platform->ShowHomePageFullAD({});
    ScreenManager::SharedSceneManager()->LoadingAndGoToScreen(kScreenHomePage, true, true);
}
