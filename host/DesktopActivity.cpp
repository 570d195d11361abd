/*
 * Answers on the desktop the calls that the game would make to its phone activity. StartActivity
 * registers a function for each method name: some return a value at once, while those wrapped in
 * Later return true and do their work afterwards on the engine thread. That work mostly asks the
 * player a question, and the answer goes back through the same Java_ functions or purchase
 * callback that report an outcome to the game. Without a window, or with a headless one, Ask says
 * yes at once, so these flows run through unattended.
 */
#include <filesystem>
#include <functional>
#include <map>
#include <string>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/platform/Application.h"
#include "engine/platform/Jni.h"
#include "engine/platform/Window.h"
#include "engine/scene/Stage.h"
#include "host/Question.h"
#include "host/StoreWatch.h"
#include "Shared/Services/ActivityReports.h"
#include "Shared/Services/PlatformInterface.h"

using namespace engine;

namespace {

using Arguments = std::vector<Jni::Argument>;

// Used both in the question and in the reward, so the two agree.
constexpr int kOfferCoins = 20;

// The game hears of the outcome after its call, as on a phone.
Jni::StandIn Later(std::function<void(const Arguments&)> work) {
    return [work = std::move(work)](const Arguments& arguments) {
        // Work and arguments are copied, because the caller's may be gone when the engine thread
        // gets to them.
        Stage::Get().RunOnEngineThread([work, arguments] { work(arguments); });
        // Says only that the request was accepted, not how it will end.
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
void AskAbove(const Question& question, std::function<void(bool)> answer) {
    // PauseUntil runs before Ask, so the game is already paused when the card appears; the wrapped
    // answer resumes it.
    Ask(question, PauseUntil(std::move(answer)));
}

// Something that only a phone can open.
Jni::StandIn TellOfPhone(const char* what) {
    return Later([what](const Arguments&) {
        // An empty third text leaves one button, and nothing depends on the answer.
        AskAbove({std::string("On a phone you can\n") + what, "OK", ""}, [](bool) {});
    });
}

Question WatchQuestion(const char* reward = "") {
    return {std::string("On a phone, a video\nplays now.") + reward, "OK", "Stop"};
}

void PlayVideo(const Arguments&) {
    AskAbove(WatchQuestion(), [](bool watched) {
        if (watched) Java_com_corvanel_game_GameActivity_watchVideoComplete(nullptr, nullptr);
    });
}

// On a phone a grown-up pays. Here it costs a sum that a child can't work out, a new one each time.
void AskGrownUp(std::function<void(bool)> answer, std::function<void()> wrong) {
    const int a = Random::Between(6, 9), b = Random::Between(6, 9), c = Random::Between(3, 9);
    // With 7, 8 and 5 the card shows "7 x 8 + 5 =" and expects "61". A wrong sum calls wrong
    // instead of answer, so just one of the two runs.
    Ask({Format("For grown-ups,\nplease type:\n%d x %d + %d =", a, b, c), "OK", "", std::to_string(a * b + c),
         std::move(wrong)},
        std::move(answer));
}

void Purchase(const Arguments& arguments) {
    // The product is copied because the answers come after the arguments are gone.
    const auto report = [product = arguments[0].text](EPurchaseResultCode result) {
        PlatformInterface::SharedPlatformInterface()->PurchaseItemCallback(result, product);
    };
    // Refusing, or closing the sum, reports kPurchaseGivenUp; a wrong sum reports kPurchaseFailed;
    // a right one kPurchaseSuccess. A card leaves the overlay before it answers, which lets the
    // sum follow from inside this answer.
    Ask({"Buy this pack?\nIt costs nothing here.\nA grown-up must help.", "Buy", "No"}, [report](bool buys) {
        if (!buys) return report(kPurchaseGivenUp);
        AskGrownUp([report](bool solved) { report(solved ? kPurchaseSuccess : kPurchaseGivenUp); },
                   [report] { report(kPurchaseFailed); });
    });
}

void ShowGift(const Arguments&) {
    Ask(WatchQuestion("\nIt brings stamps."), [](bool watched) {
        if (watched) Java_com_corvanel_game_GameActivity_handleGiftComplete(nullptr, nullptr);
    });
}

void ShowOffer(const Arguments&) {
    Ask({Format("Take a pretend offer?\nIt brings %d coins.", kOfferCoins), "Take", "Close"}, [](bool taken) {
        if (taken) Java_com_corvanel_game_GameActivity_handleOfferComplete(nullptr, nullptr, kOfferCoins);
    });
}

void Exit(const Arguments&) {
    Ask({"Leave the game?", "Leave", "Stay"}, [](bool leaves) {
        if (!leaves) return;
        // The game is told before Quit is called.
        Java_com_corvanel_game_GameActivity_gameExitComplete(nullptr, nullptr);
        Application::Current()->Quit();
    });
}

// The path of a file in a folder beside the saved game, which is made when it is missing.
std::string InDataFolder(const char* folder, const std::string& file) {
    // The pieces are joined as they are, so the folder must end with a slash.
    const std::string path = Files::Get().writable_path() + folder;
    std::error_code error;
    // With the error code a failure doesn't throw; an existing folder is no error either.
    std::filesystem::create_directories(path, error);
    return path + file;
}

std::string NewPhotoPath(const Arguments&) {
    // Takes the lowest free number: with photo_1 and photo_3 present it gives photo_2. Nothing is
    // reserved, so a second call before the file is written returns the same path.
    for (int number = 1;; ++number) {
        const std::string path = InDataFolder("photos/", Format("photo_%d.png", number));
        if (!Files::Get().Exists(path)) return path;
    }
}

}  // namespace

// Methods that are not here are missing, and the game does without them.
extern "C" void StartActivity() {
    // A headless run has no one to watch the store for.
    if (const Window* window = Window::Current(); window && !window->headless()) WatchStore();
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
        {"getSDCardPath",
         [](const Arguments& arguments) { return InDataFolder("exported/", arguments[0].text); }},
        {"getCaptureImgPath", NewPhotoPath},
        {"flushCameraEnviroment", Tell("a new picture: ")},
        {"share", TellOfPhone("share the game.")},
        {"shareToFacebook", TellOfPhone("tell your friends.")},
        {"sendEmail", TellOfPhone("send this picture.")},
        {"sendTxt", Tell("shares a text: ")},
        {"sendFile", Tell("shares a file: ")},
        {"comment", TellOfPhone("rate the game.")},
    });
}
