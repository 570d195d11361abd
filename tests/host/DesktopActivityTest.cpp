#include <gtest/gtest.h>

#include "engine/platform/Application.h"
#include "engine/platform/Jni.h"
#include "Shared/Services/PlatformInterface.h"
#include "tests/support/HeadlessStage.h"

extern "C" void StartActivity();

namespace {

// Notes when something covers it.
class Game : public engine::Application {
public:
    explicit Game(std::string& heard) : heard_(heard) {}
    bool OnLaunch() override { return true; }
    void OnBackground() override { heard_ += "covered "; }
    void OnForeground() override { heard_ += "back "; }

private:
    std::string& heard_;
};

}  // namespace

// Without a display the activity accepts everything.
TEST(DesktopActivity, PlaysEverythingThroughAfterTheGamesOwnCall) {
    HeadlessStage stage;
    std::string heard;
    Game game(heard);
    StartActivity();
    PlatformInterface& bridge = *PlatformInterface::SharedPlatformInterface();
    const auto note = [&](const char* what) { return [&heard, what] { heard += what; }; };
    const struct {
        std::function<void()> ask;
        std::string outcome;
    } cases[] = {
        {[&] { bridge.PlayVideoAD(note("watched"), note("closed")); }, "covered back watched"},
        {[&] {
             bridge.PurchaseItem("pack", [&](int result, const std::string& product) {
                 heard += product + std::to_string(result);
             });
         },
         "pack0"},
        {[&] { bridge.ShowGift(note("gift")); }, "gift"},
        {[&] { bridge.ShowOffer([&](int coins) { heard += std::to_string(coins); }); }, "20"},
        {[&] { bridge.ExitAD(note("end")); }, "end"},
    };
    for (const auto& row : cases) {
        heard.clear();
        row.ask();
        EXPECT_EQ(heard, "");
        stage.Step();
        stage.Step();  // the gift and the offer come by the queue
        EXPECT_EQ(heard, row.outcome);
    }
    EXPECT_TRUE(game.quitting());
    EXPECT_EQ(bridge.GetSDCardPath("a.json"), stage.folder() + "a.json");
    PlatformInterface::PurgePlatformInterface();
    engine::Jni::SetStandIns({});
}
