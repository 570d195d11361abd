#include <SDL.h>

#include <functional>
#include <map>
#include <string>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Notifications.h"
#include "engine/platform/Application.h"
#include "engine/platform/Jni.h"
#include "engine/platform/Window.h"
#include "engine/scene/Stage.h"
#include "Shared/Services/ActivityReports.h"

using namespace engine;

namespace {

using Arguments = std::vector<Jni::Argument>;

constexpr int kOfferCoins = 20;

// A dialog with two answers. Without a display everything is accepted.
bool Ask(const char* question, const char* yes, const char* no) {
    const Window* window = Window::Current();
    if (!window || window->headless()) return true;
    const SDL_MessageBoxButtonData buttons[] = {{SDL_MESSAGEBOX_BUTTON_ESCAPEKEY_DEFAULT, 0, no},
                                                {SDL_MESSAGEBOX_BUTTON_RETURNKEY_DEFAULT, 1, yes}};
    const SDL_MessageBoxData box{
        SDL_MESSAGEBOX_INFORMATION, nullptr, "Corvanel", question, 2, buttons, nullptr};
    int answer = 0;
    return SDL_ShowMessageBox(&box, &answer) == 0 && answer == 1;
}

// The game hears of the outcome after its call, as on a phone.
Jni::StandIn Later(std::function<void(const Arguments&)> work) {
    return [work = std::move(work)](const Arguments& arguments) {
        Stage::Get().RunOnEngineThread([work, arguments] { work(arguments); });
        return true;
    };
}

Jni::StandIn Answer(bool yes) {
    return [yes](const Arguments&) { return yes; };
}

Jni::StandIn Tell(const char* what) {
    return [what](const Arguments& arguments) {
        Log::Write(LogLevel::kInfo, "activity",
                   std::string(what) + (arguments.empty() ? "" : arguments[0].text));
        return true;
    };
}

// It covers the game, which pauses meanwhile.
void PlayVideo(const Arguments&) {
    Application* game = Application::Current();
    game->SetInBackground(true);
    const bool watched = Ask("Here a video would play.", "Watch it", "Close it early");
    game->SetInBackground(false);
    if (watched) Java_com_corvanel_game_GameActivity_watchVideoComplete(nullptr, nullptr);
}

void Purchase(const Arguments& arguments) {
    const std::string question = "Buy " + arguments[0].text + "? It costs nothing here.";
    Notifications::Get().Post(Ask(question.c_str(), "Buy", "Cancel") ? "BuySuccess" : "BuyFailed");
}

void ShowGift(const Arguments&) {
    if (Ask("Here an advertisement with a gift would show.", "Take the gift", "Close"))
        Java_com_corvanel_game_GameActivity_handleGiftComplete(nullptr, nullptr);
}

void ShowOffer(const Arguments&) {
    if (Ask("Here the offer wall would show.", "Take an offer", "Close"))
        Java_com_corvanel_game_GameActivity_handleOfferComplete(nullptr, nullptr, kOfferCoins);
}

void Exit(const Arguments&) {
    if (!Ask("Leave the game?", "Leave", "Stay")) return;
    Java_com_corvanel_game_GameActivity_gameExitComplete(nullptr, nullptr);
    Application::Current()->Quit();
}

std::string InDataFolder(const std::string& file) {
    return Files::Get().writable_path() + file;
}

}  // namespace

// Methods that are not here are missing, and the game does without them.
extern "C" void StartActivity() {
    Jni::SetStandIns({
        {"canPlayVideo", Answer(true)},
        {"playVideoAD", Later(PlayVideo)},
        {"purchaseItem", Later(Purchase)},
        {"hasGift", Answer(true)},
        {"showGift", Later(ShowGift)},
        {"hasOffer", Answer(true)},
        {"showOffer", Later(ShowOffer)},
        {"exitAD", Later(Exit)},
        {"hasBannerAD", Answer(false)},
        {"hasMore", Answer(false)},
        {"getSDCardPath", [](const Arguments& arguments) { return InDataFolder(arguments[0].text); }},
        {"getCaptureImgPath", [](const Arguments&) { return InDataFolder("photo.png"); }},
        {"flushCameraEnviroment", Tell("a new picture: ")},
        {"share", Tell("shares the game")},
        {"shareToFacebook", Tell("shares the game with friends")},
        {"sendEmail", Tell("sends a picture: ")},
        {"sendTxt", Tell("shares a text: ")},
        {"sendFile", Tell("shares a file: ")},
        {"comment", Tell("opens the rating page")},
    });
}
