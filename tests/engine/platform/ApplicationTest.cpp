#include "engine/platform/Application.h"

#include <gtest/gtest.h>

#include <string>

#include "engine/scene/Stage.h"
#include "tests/support/HeadlessStage.h"

using namespace engine;

namespace {

struct Game : Application {
    bool OnLaunch() override {
        diary += "launch ";
        return launches;
    }
    void OnBackground() override {
        diary += "background ";
        Stage::Get().Stop();
    }
    void OnForeground() override {
        diary += "foreground ";
        Stage::Get().Start();
    }

    bool launches = true;
    std::string diary;
};

TEST(Application, RunsFramesFromItsLaunchUntilItQuits) {
    HeadlessStage stage;
    Game game;
    EXPECT_EQ(Application::Current(), &game);
    int frames = 0;
    stage.root()->Schedule("count", [&](float) {
        if (++frames == 3) game.Quit();
    });
    EXPECT_EQ(game.Run(), 0);
    EXPECT_EQ(frames, 3);
    EXPECT_EQ(game.diary, "launch ");
}

TEST(Application, AFailedLaunchRunsNothingAndLeavesTheHandlersSafe) {
    HeadlessStage stage;
    Game game;
    game.launches = false;
    const uint64_t frame = Stage::Get().frame();
    EXPECT_NE(game.Run(), 0);
    EXPECT_EQ(Stage::Get().frame(), frame);
    for (const bool in_background : {true, true, false, false})
        game.SetInBackground(in_background);
    EXPECT_EQ(game.diary, "launch background foreground ");
}

}  // namespace
