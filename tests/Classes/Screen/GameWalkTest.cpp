/*
 * Drives the whole app on a small headless stage through a scripted player, to show that play
 * neither gets stuck nor keeps a dropped view alive. The fixture launches the app while it is
 * constructed, and each test then waits for the home page. One test sends a GameWalk round twice;
 * the other two play at random and demand a way home after each seed.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <set>

#include "AppDelegate.h"
#include "engine/audio/Audio.h"
#include "engine/base/Files.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/ViewManager.h"
#include "tests/support/GameWalk.h"
#include "tests/support/HeadlessStage.h"

using namespace engine;

namespace {

// The real game on a small screen, for a new player.
class NewGame : public testing::Test {
protected:
    NewGame() {
        Files::Get().ClearSearchPaths();
        // The members are built before this body, so the stage stands when the app launches.
        // EXPECT, because ASSERT returns and cannot be used in a constructor.
        EXPECT_TRUE(app.OnLaunch());
    }
    ~NewGame() override { engine::Audio::Get().Close(); }

    void PlayAtRandom() {
        const ScreenManager& screens = *ScreenManager::SharedSceneManager();
        ASSERT_TRUE(player.WaitForScreen(kScreenHomePage));
        std::set<EGameScreenID> seen;
        for (unsigned seed = 1; seed <= 6; ++seed) {
            SCOPED_TRACE(seed);
            player.PlayAtRandom(seed, 30);
            ASSERT_TRUE(player.WaitUntil([&] { return !screens.current_scene()->IsUiLock(); }));
            seen.insert(screens.current_scene_id());
            // Not a plain query: each poll also skips a story or presses back in the town, and
            // that is what leads the player home.
            const auto is_home = [&] {
                player.Touch(kViewScenario, "Image_skip");
                if (screens.current_scene_id() == kScreenTown) player.PressBack();
                return screens.current_scene_id() == kScreenHomePage;
            };
            ASSERT_TRUE(player.WaitUntil(is_home, 90)) << "stuck on " << screens.current_scene_id();
        }
        // Without this, six runs that got no further than the home page would pass.
        EXPECT_THAT(seen, testing::Contains(kScreenTown));
    }

    HeadlessStage stage{{160, 240}};
    AppDelegate app;
    ScriptedPlayer player{"", 1.0f / 20};
};

// From a save with everything open.
class WholeGame : public NewGame {
protected:
    WholeGame() { ScriptedPlayer::UseSave("free"); }
};

}  // namespace

// A failed check on the way fails the test by itself.
TEST_F(WholeGame, EveryScreenAndDialogOpensAndClosesTwice) {
    ASSERT_TRUE(player.WaitForScreen(kScreenHomePage));
    // Held weakly, so that the test itself does not keep the view alive.
    const Weak<ViewLogic> first_home = FindView<ViewLogic>(kViewHomePage);
    for (int round = 0; round < 2; ++round) {
        GameWalk walk(player);
        walk.Run();
        EXPECT_THAT(walk.problems(), testing::IsEmpty());
        EXPECT_FALSE(ScreenManager::SharedSceneManager()->current_scene()->IsUiLock());
    }
    EXPECT_FALSE(first_home) << "a view that was dropped still lives";
}

TEST_F(WholeGame, NoRandomPlayIsADeadEnd) {
    PlayAtRandom();
}

TEST_F(NewGame, NoRandomPlayIsADeadEnd) {
    PlayAtRandom();
}
