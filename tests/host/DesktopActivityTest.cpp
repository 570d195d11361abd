#include <gtest/gtest.h>

#include "engine/platform/Application.h"
#include "engine/platform/Jni.h"
#include "engine/scene/Stage.h"
#include "host/Question.h"
#include "Shared/Services/PlatformInterface.h"
#include "tests/support/LaunchedGame.h"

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
    EXPECT_EQ(bridge.GetSDCardPath("a.json"), stage.folder() + "exported/a.json");
    PlatformInterface::PurgePlatformInterface();
    engine::Jni::SetStandIns({});
}

TEST(DesktopActivity, AQuestionTakesAllInputAndIsAnsweredOnceAlsoWhileTheGameRests) {
    LaunchedGame game;
    ASSERT_TRUE(game.player.WaitForScreen(kScreenHomePage));
    std::string answers;
    const auto ask = [&] {
        ShowQuestion({"Leave the game?", "Leave", "Stay"}, [&](bool yes) { answers += yes ? "y" : "n"; });
    };
    ask();
    game.player.Touch(kViewFrameMenu, "Image_setting");
    game.player.Run(2);
    game.player.SavePicture("question");
    EXPECT_FALSE(game.player.IsShown(kViewFrameMenu, "Panel_setting"));
    game.player.PressBack();
    EXPECT_EQ(answers, "n");
    EXPECT_FALSE(engine::Application::Current()->quitting());

    ask();
    ask();
    engine::Application::Current()->SetInBackground(true);
    const engine::Node* board =
        engine::Stage::Get().overlay()->children()[0]->ChildByName("Panel_bg")->children()[0];
    game.player.TouchAt(game.player.Middle(board->ChildByName("Image_yes")));
    EXPECT_EQ(answers, "nny");
    EXPECT_FALSE(engine::Stage::Get().overlay());
}
