/*
 * Brings the game up, pauses and resumes it, and takes it down. The launch runs from the window
 * through search paths, resolution and first tables to the shared services, and ends at the logo
 * screen; a failed window or table load ends it early. Leaving the foreground stops the frame
 * loop, sound and game, and coming back starts them again. The destructor works from what is on
 * screen down to the data under it.
 */
#include "AppDelegate.h"

#include "engine/base/Check.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/platform/Window.h"
#include "engine/scene/Stage.h"
#include "Implementary/Data/ConfigManager.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/FSM/FsmScheduler.h"
#include "Shared/FSM/GlobalSchedule.h"
#include "Shared/Services/AudioManager.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/FitResolution.h"
#include "Shared/Services/GameAudioManager.h"
#include "Shared/Services/PlatformInterface.h"

using namespace engine;

namespace {

constexpr char kTitle[] = "Corvanel";
constexpr Rect kFallbackWindow{0, 0, 384, 512};
constexpr Size kEditorResolution{640, 960};
// The float in the division matters: 1 / 60 in integers would be 0.
constexpr float kFrameInterval = 1.0f / 60;

// The values are matched against what SystemLanguage() returns, so they can't be renumbered
// freely.
enum Language { kEnglish = 0, kChinese = 1 };

const char* LanguageFolder() {
    switch (SystemLanguage()) {
        case kEnglish:
            return "language/en";
        case kChinese:
            return "language/zh_cn";
        default:
            return "ui/language/en";  // the texts of all other languages
    }
}

void LogHandler(const char* handler) {
    Log::Write(LogLevel::kDebug, "main", std::string("----c++-----AppDelegate::") + handler);
}

}  // namespace

ContextAttributes AppDelegate::context_attributes() const {
    return {.red = 8, .green = 8, .blue = 8, .alpha = 8, .depth = 24, .stencil = 8};
}

bool AppDelegate::OnLaunch() {
    // A window that exists already is kept; the fallback size counts only when there is none.
    if (!Window::Current() && !Window::Create(kTitle, kFallbackWindow, 1)) return false;
    // The folders have to be known before LoadConfig opens the first file.
    for (const char* folder : {"ui", "ani", "data", LanguageFolder()})
        Files::Get().AddSearchPath(folder);
    FitResolution::SharedFitResolution()->SetEditorResolution(kEditorResolution);
    FitResolution::SharedFitResolution()->InitResolutionInfo();
    Stage::Get().SetFrameInterval(kFrameInterval);

    const bool loaded = ConfigManager::SharedConfigManager()->LoadConfig();
    if (!GAME_CHECK(loaded, "KXConfigManager::SharedConfigManager()->Load() error !")) return false;
    Common::AppStart();  // reads the sound switches by the record table
    GlobalSchedule::Start(0, 0);
    UserInfo::SharedUserInfo()->set_is_debug(debug());
    UserInfo::SharedUserInfo()->CheckNotificationListener();
    ScreenManager::SharedSceneManager()->GoToLogoScreen();
    return true;
}

void AppDelegate::OnBackground() {
    Stage::Get().Stop();
    AudioManager::SharedAudioManager()->PauseAll();
    RuntimeInfo::SharedRuntimeInfo()->PauseGame();
    LogHandler("OnBackground");
}

void AppDelegate::OnForeground() {
    Stage::Get().Start();
    RuntimeInfo::SharedRuntimeInfo()->ResumeGame();
    Common::SharedPlatform()->ReturnToForeground();
    UserInfo::SharedUserInfo()->CheckNotificationListener();
    // PauseAll ran whatever the music switch said, but with the music off the paused sounds aren't
    // resumed here.
    if (Common::SharedAudio()->IsMusicOn()) AudioManager::SharedAudioManager()->ResumeAll();
    LogHandler("OnForeground");
}

// Objects and views point into the save state, and that points into the tables.
AppDelegate::~AppDelegate() {
    Stage::Get().EndText();  // the field's view answers, and needs the others for it
    Common::SharedAudio()->StopAll();
    GlobalSchedule::Stop();
    RuntimeInfo::SharedRuntimeInfo()->Clear();
    ViewManager::SharedLayoutManager()->Clear();
    ScreenManager::SharedSceneManager()->Clear();
    FsmScheduler::SharedFsmScheduler()->Clear();
    // Goes after the screens and views that point into it, and before the tables, whose rows its
    // infos hold.
    UserInfo::SharedUserInfo()->Clear();
    ConfigManager::SharedConfigManager()->Clear();
    Common::AppEnd();
}
