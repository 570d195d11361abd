#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <set>

#include "AppDelegate.h"
#include "engine/audio/Audio.h"
#include "engine/base/Files.h"
#include "engine/base/Random.h"
#include "engine/graphics/Display.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/ViewManager.h"
#include "tests/support/GameWalk.h"
#include "tests/support/HeadlessStage.h"

using namespace engine;

namespace {

// The whole game on a small screen, from a save with everything open.
class WholeGame : public testing::Test {
protected:
    WholeGame() {
        Files::Get().ClearSearchPaths();
        EXPECT_TRUE(app.OnLaunch());
        ScriptedPlayer::UseSave("free");
    }
    ~WholeGame() override { engine::Audio::Get().Close(); }

    HeadlessStage stage{{160, 240}};
    AppDelegate app;
    ScriptedPlayer player{"", 1.0f / 20};
};

}  // namespace

// A failed check on the way fails the test by itself.
TEST_F(WholeGame, EveryScreenAndDialogOpensAndClosesTwice) {
    ASSERT_TRUE(player.WaitForScreen(kScreenHomePage));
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
    const ScreenManager& screens = *ScreenManager::SharedSceneManager();
    ASSERT_TRUE(player.WaitForScreen(kScreenHomePage));
    std::set<EGameScreenID> seen;
    for (unsigned seed = 1; seed <= 8; ++seed) {
        player.PlayAtRandom(seed, 30);
        ASSERT_TRUE(player.WaitUntil([&] { return !screens.current_scene()->IsUiLock(); }))
            << "seed " << seed;
        seen.insert(screens.current_scene_id());
        const auto is_home = [&] {
            player.Touch(kViewScenario, "Image_skip");
            if (screens.current_scene_id() == kScreenTown) player.PressBack();
            return screens.current_scene_id() == kScreenHomePage;
        };
        ASSERT_TRUE(player.WaitUntil(is_home, 60)) << "seed " << seed << " on " << screens.current_scene_id();
    }
    EXPECT_THAT(seen, testing::Contains(kScreenTown));
}
