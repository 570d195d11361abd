/*
 * Plays the launched game without a person: along a fixed walk through its panels, on several
 * screen sizes, with bare layouts, and by random touches. The walk gathers problems and cut texts
 * as it goes, and the tests ask that both lists stay empty. Random play asks only that the home
 * screen can still be reached.
 */
#include "autoplay/GameWalk.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "autoplay/FrontEndFlow.h"
#include "autoplay/RandomPlayer.h"
#include "engine/base/Weak.h"
#include "Implementary/Screen/ViewManager.h"
#include "tests/support/LabGame.h"

// A failed check on the way fails these tests by itself.

void PrintTo(const GameWalk::Visit& visit, std::ostream* stream) {
    *stream << visit.name;
}

class Walk : public testing::TestWithParam<GameWalk::Visit> {};

TEST_P(Walk, EveryPanelOpensAndCloses) {
    LaunchedGame game(GameWalk::kSave, true);
    ASSERT_TRUE(game.player.WaitForScreen(kScreenHomePage));
    // A weak reference doesn't keep the view alive, so it turns empty as soon as the view is
    // destroyed. Going to the town must have done that by the last check.
    const engine::Weak<ViewLogic> first_home = FindView<ViewLogic>(kViewHomePage);
    GameWalk walk(game.player);
    walk.Run(GetParam());
    EXPECT_THAT(walk.problems(), testing::IsEmpty());
    EXPECT_TRUE(GoToScreen(game.player, kScreenTown));
    EXPECT_FALSE(first_home) << "a view that was dropped still lives";
}

// PrintTo supplies the test names, so each visit's name must be unique and made of letters, digits
// and underscores.
INSTANTIATE_TEST_SUITE_P(, Walk, testing::ValuesIn(GameWalk::visits().begin(), GameWalk::visits().end()),
                         testing::PrintToStringParamName());

class Texts : public testing::TestWithParam<const char*> {};

TEST_P(Texts, AreNowhereCut) {
    // Declared before the game, so that the size is set when the game starts and outlasts it.
    const ScreenOf size(GetParam());
    BlindGame game(GameWalk::kSave, true);
    GameWalk walk(game.player);
    walk.Run();
    EXPECT_THAT(walk.cut_texts(), testing::IsEmpty());
}

INSTANTIATE_TEST_SUITE_P(, Texts, testing::Values("540x810", "480x1040", "768x1024"));

TEST(BareLayouts, AreEnoughForTheWholeWalk) {
    BlindGame game(GameWalk::kSave, true);
    UseBareLayouts();
    GameWalk walk(game.player);
    walk.Run();
    EXPECT_THAT(walk.problems(), testing::IsEmpty());
    ASSERT_TRUE(GoToScreen(game.player, kScreenTown));
    // The usual layouts have this image, so finding it would mean that the walk had proved nothing
    // about the bare ones.
    EXPECT_FALSE(ScriptedPlayer::Find(kViewTown, "Image_sky")) << "these are the usual layouts";
}

class RandomPlay : public testing::TestWithParam<std::string> {};

TEST_P(RandomPlay, IsNoDeadEnd) {
    LaunchedGame game(GetParam());
    // Fixed seeds let a failure be repeated. The game isn't restarted between them, so each player
    // goes on from where the one before found its way home, and a stuck one ends the test.
    for (unsigned seed = 1; seed <= 3; ++seed) {
        RandomPlayer child(game.player, seed);
        child.Play(90);
        ASSERT_TRUE(child.FindWayHome()) << "seed " << seed << " is stuck on screen " << game.player.screen();
    }
}

INSTANTIATE_TEST_SUITE_P(, RandomPlay, testing::Values("fresh", "step8", "step9", "poor", "walk"),
                         [](const auto& row) { return row.param; });
