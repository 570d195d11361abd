#include "engine/platform/Application.h"

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <iterator>
#include <string>
#include <string_view>
#include <thread>
#include <utility>

#include "engine/base/Clock.h"
#include "engine/base/Settings.h"
#include "engine/platform/Window.h"
#include "engine/scene/Events.h"
#include "engine/scene/Stage.h"

namespace engine {
namespace {

constexpr double kLongestFrame = 0.25;   // a slow load must not swallow a fade
constexpr double kDisplayLead = 0.0005;  // early enough not to miss the display's next picture
constexpr int64_t kSleep = 30'000;       // ms between two frames; no load is that slow
constexpr double kIdlePause = 0.02;      // between two looks at the events while the loop is stopped

constexpr std::string_view kLanguages[] = {"en", "zh", "fr", "it", "de", "es", "nl", "ru", "ko", "ja",
                                           "hu", "pt", "ar", "nb", "pl", "tr", "uk", "ro", "bg"};

Application* current = nullptr;

std::string& ChosenLanguage() {
    static auto& language = *new std::string;
    return language;
}

void Sleep(double seconds) {
    if (seconds > 0) std::this_thread::sleep_for(std::chrono::duration<double>(seconds));
}

}  // namespace

Application::Application() {
    current = this;
}

Application::~Application() {
    if (current == this) current = nullptr;
}

Application* Application::Current() {
    return current;
}

void Application::SetInBackground(bool in_background, Cover cover) {
    const int before = std::exchange(covers_, in_background ? covers_ | cover : covers_ & ~cover);
    if (!before == !covers_) return;
    awake_at_ = Clock::WallMilliseconds();
    if (in_background) Events::Get().CancelTouches();  // the system has taken the fingers
    in_background ? OnBackground() : OnForeground();
    if (in_background) Settings::Get().KeepCopy();  // the game may never come back
}

void Application::Quit(int exit_code) {
    quit_ = true;
    exit_code_ = exit_code;
}

// While the computer sleeps, the clock of the frames stands still: the game goes on as after any absence.
void Application::NoticeSleep() {
    const int64_t now = Clock::WallMilliseconds();
    const bool has_slept = now - std::exchange(awake_at_, now) > kSleep;
    if (!has_slept || covers_) return;
    SetInBackground(true);
    SetInBackground(false);
}

int Application::RunFrames() {
    Stage& stage = Stage::Get();
    awake_at_ = Clock::WallMilliseconds();
    double last = Clock::Seconds();
    while (!quit_) {
        Window* window = Window::Current();
        if (!window) return 1;
        NoticeSleep();
        window->PollEvents();
        if (window->closing()) break;
        Settings::Get().Retry();  // also while the game rests
        const double now = Clock::Seconds();
        const double interval = stage.frame_interval();
        if ((!stage.running() || covers_) && !stage.overlay()) {
            Sleep(kIdlePause);
            continue;
        }
        stage.Step(
            static_cast<float>(stage.TakeJustStarted() ? interval : std::min(now - last, kLongestFrame)));
        last = now;
        window->Present();
        // A driver may claim to wait for the display and not do it, and a display may be a fast one.
        Sleep(now + interval - (window->waits_for_display() ? kDisplayLead : 0) - Clock::Seconds());
    }
    return exit_code_;
}

int SystemLanguage() {
    std::string language = ChosenLanguage();
    for (const char* variable : {"LANGUAGE", "LC_ALL", "LC_MESSAGES", "LANG"})
        if (const char* value = std::getenv(variable); language.empty() && value) language = value;
    const auto found = std::find(std::begin(kLanguages), std::end(kLanguages), language.substr(0, 2));
    return found == std::end(kLanguages) ? 0 : static_cast<int>(found - std::begin(kLanguages));
}

void SetSystemLanguage(const char* two_letters) {
    ChosenLanguage() = two_letters;
}

}  // namespace engine
