#include "host/StoreWatch.h"

#include "engine/base/Log.h"
#include "engine/base/Settings.h"
#include "engine/scene/Scheduler.h"
#include "engine/scene/Stage.h"
#include "host/Question.h"
#include "Implementary/Screen/GameScreen.h"

using namespace engine;

namespace {

constexpr char kNotice[] = "Your game can't be saved. The computer may be full. Please ask a grown-up.";

// Before a screen is loaded the card's pictures may be missing.
bool IsBetweenScreens() {
    const auto* screen = As<GameScreen>(Stage::Get().scene());
    return !screen || screen->screen_id() == kScreenLogo || screen->screen_id() == kScreenLoading ||
           Stage::Get().fading();
}

class Watch : public Ref {
public:
    // As a timer it comes after the frame's queue: a question that is on its way waits there, since the game
    // rests.
    void Look() {
        if (!Settings::Get().is_refused()) {
            has_told_ = false;
            return;
        }
        const Stage& stage = Stage::Get();
        if (has_told_ || stage.overlay() || stage.text_receiver() || IsBetweenScreens()) return;
        has_told_ = true;
        Log::Write(LogLevel::kInfo, "activity", kNotice);
        ShowQuestion({kNotice, "OK", ""}, PauseUntil([](bool) {}));
    }

private:
    bool has_told_ = false;
};

}  // namespace

void WatchStore() {
    static auto& watch = *new Watch;
    Scheduler::Get().Schedule(&watch, "store", [](float) { watch.Look(); });
}
