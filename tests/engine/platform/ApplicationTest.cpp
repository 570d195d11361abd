/*
 * Runs an application on a headless stage and reads from a diary which of its hooks were called,
 * and in what order. The hooks stop and start the stage as a real game would. The cases lead to
 * the background by different ways, through window events, covers and a jump of the clock, and
 * expect one call for each real change, however often it is reported.
 */
#include "engine/platform/Application.h"

#include <gtest/gtest.h>
#include <SDL.h>

#include <string>

#include "engine/base/Clock.h"
#include "engine/platform/Window.h"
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
    // The scheduled function runs once a frame, so it both counts the frames and ends the loop.
    // Without Quit, Run would not return.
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
    // Each change is sent twice, yet the diary may gain only one entry for it. The events come
    // after a failed Run, so the handlers must cope with an application that never got going.
    for (const int change : {SDL_WINDOWEVENT_MINIMIZED, SDL_WINDOWEVENT_MINIMIZED, SDL_WINDOWEVENT_RESTORED,
                             SDL_WINDOWEVENT_RESTORED}) {
        SDL_Event event{SDL_WINDOWEVENT};
        event.window.event = change;
        SDL_PushEvent(&event);
    }
    Window::Current()->PollEvents();
    EXPECT_EQ(game.diary, "launch background foreground ");
}

TEST(Application, RestsWhileTheSystemOrADialogCoversIt) {
    HeadlessStage stage;
    Game game;
    const struct {
        bool covered;
        Application::Cover cover;
        std::string diary;
    } steps[] = {
        {true, Application::kDialog, "background "},
        {true, Application::kSystem, "background "},
        {false, Application::kSystem, "background "},
        {false, Application::kDialog, "background foreground "},
    };
    for (const auto& [covered, cover, diary] : steps) {
        game.SetInBackground(covered, cover);
        EXPECT_EQ(game.diary, diary);
    }
}

// The clock of the frames stands still while the computer sleeps.
TEST(Application, ComesBackOnceWhenTheClockHasRunFarAheadOfItsFrames) {
    constexpr double kNight = 36000;
    const struct {
        double passed;
        bool covered;
        std::string diary;
    } cases[] = {
        {kNight, false, "background foreground "},
        {10, false, ""},  // a slow load
        {kNight, true, "background foreground "},
    };
    for (const auto& [passed, covered, diary] : cases) {
        HeadlessStage stage;
        Game game;
        int frames = 0;
        // The first frame makes the clock jump, and two more run after it so that the loop can
        // notice the gap. In the covered case the pair of calls comes from SetInBackground, and
        // the loop must not add a second pair for the same night.
        stage.root()->Schedule("night", [&, passed = passed, covered = covered](float) {
            if (++frames == 3) game.Quit();
            if (frames != 1) return;
            if (covered) game.SetInBackground(true);
            Clock::Advance(passed);
            if (covered) game.SetInBackground(false);
        });
        // Enters the loop without Run, so the diary has no "launch " in it.
        game.RunFrames();
        EXPECT_EQ(game.diary, diary) << passed;
    }
}

}  // namespace
