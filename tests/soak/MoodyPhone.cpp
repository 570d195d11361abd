/*
 * Gives the game scripted answers to its calls to the activity, drawn from one generator that is
 * seeded on each change of phone. A call returns at once, and a report that belongs to it comes
 * later through the engine thread, or not at all. As answers, waits and outcomes share the
 * generator, the order of the calls decides who gets which number.
 */
#include "tests/soak/MoodyPhone.h"

#include <functional>
#include <random>

#include "engine/base/Files.h"
#include "engine/base/Notifications.h"
#include "engine/platform/Application.h"
#include "engine/platform/Jni.h"
#include "engine/scene/Stage.h"
#include "Shared/Services/ActivityReports.h"

using namespace engine;

namespace {

using Arguments = std::vector<Jni::Argument>;

constexpr int kLongestWait = 200, kOfferCoins = 20;  // the wait in frames

std::mt19937 mood;

bool Mostly() {
    return mood() % 4 != 0;
}

void AfterFrames(int frames, std::function<void()> work) {
    // Queues itself again with one frame less, so even a wait of 0 goes through the queue once and
    // never runs inside the game's own call. A wait of 2 is queued three times, and the third run
    // does the work.
    Stage::Get().RunOnEngineThread([=] { frames > 0 ? AfterFrames(frames - 1, work) : work(); });
}

void Sometime(std::function<void()> report) {
    AfterFrames(mood() % 2 ? 0 : mood() % kLongestWait, std::move(report));
}

Jni::StandIn Reports(void (*report)()) {
    return [report](const Arguments&) {
        if (Mostly()) Sometime(report);
        return true;
    };
}

// The game always comes back from an advertisement that covers it.
Jni::StandIn Covers(void (*report)()) {
    return [report](const Arguments&) {
        Sometime([report] {
            Application::Current()->SetInBackground(true);
            Application::Current()->SetInBackground(false);
            // The report has a wait of its own after the return. Without a report the mood isn't
            // asked.
            if (report && Mostly()) Sometime(report);
        });
        return true;
    };
}

Jni::StandIn Path(const char* file) {
    return [file](const Arguments&) { return Mostly() ? Files::Get().writable_path() + file : ""; };
}

}  // namespace

void UseMoodyPhone(unsigned seed) {
    mood.seed(seed);
    // A purchase is reported three times in four and then succeeds three times in four, so 9 of 16
    // go through.
    std::map<std::string, Jni::StandIn> methods = {
        {"playVideoAD",
         Covers([] { Java_com_corvanel_game_GameActivity_watchVideoComplete(nullptr, nullptr); })},
        {"showGift",
         Covers([] { Java_com_corvanel_game_GameActivity_handleGiftComplete(nullptr, nullptr); })},
        {"showOffer", Covers([] {
             Java_com_corvanel_game_GameActivity_handleOfferComplete(nullptr, nullptr, kOfferCoins);
         })},
        {"purchaseItem", Reports([] { Notifications::Get().Post(Mostly() ? "BuySuccess" : "BuyFailed"); })},
        {"getCaptureImgPath", Path("photo.png")},
        {"getSDCardPath", Path("table.json")},
    };
    for (const char* question : {"canPlayVideo", "hasGift", "hasOffer", "hasMore", "hasBannerAD", "hasIconAD",
                                 "isNativeLoaded", "isNativeWithPop", "isNativeWithBanner"})
        methods[question] = [](const Arguments&) { return Mostly(); };
    for (const char* cover : {"showPopAD", "showPopAdEnd", "showOtherFullAD", "showHomePageFullAD", "comment",
                              "share", "more", "sendEmail"})
        methods[cover] = Covers(nullptr);
    for (const char* nothing : {"showBannerAD", "hideBannerAD", "showIconAD", "hideIconAD", "showNativeAd",
                                "hideNativeAd", "showPopAdBegin", "exitAD"})
        methods[nothing] = [](const Arguments&) { return true; };
    Jni::SetStandIns(std::move(methods));
}
