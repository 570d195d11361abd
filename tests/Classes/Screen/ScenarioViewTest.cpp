/*
 * Plays stories on the scenario screen and checks when they can be skipped, that an effect shows
 * on the way and where the player lands afterwards. Play puts the story and the return screen into
 * the shared RuntimeInfo before the screen is shown. The tests then let time pass on their
 * ShownScreen and read the current screen back.
 */
#include "Implementary/Screen/Play/ScenarioView.h"

#include <gtest/gtest.h>

#include "Implementary/GameObject/RuntimeInfo.h"
#include "tests/support/ShownScreen.h"

using namespace engine;

namespace {

bool CanSkip() {
    return ShownScreen::IsShown(kViewScenario, "Image_skip");
}

// The story that was asked for last.
void Play(ShownScreen& stage, EAniId story, EGameScreenID return_screen) {
    RuntimeInfo::SharedRuntimeInfo()->EnterScenario(story, return_screen);
    // A view that is still built would be handed out again, so the old one goes first.
    ViewManager::SharedLayoutManager()->RemoveLayout(kViewScenario);
    stage.Show(kScreenScenario);
}

}  // namespace

TEST(ScenarioView, AStoryCanBeSkippedOnceItsTutorialIsPassed) {
    ShownScreen stage(kScreenHomePage);
    Play(stage, 12, kScreenTown);
    EXPECT_FALSE(CanSkip());
    stage.user().TutorStep();
    Play(stage, 12, kScreenTown);
    EXPECT_TRUE(CanSkip());
    stage.Wait(1);  // a fade takes no touches
    stage.Touch(kViewScenario, "Image_skip");
    EXPECT_EQ(ShownScreen::screen(), kScreenLoading);
}

TEST(ScenarioView, EventsFireTheirEffectsAndTheEndLeadsOn) {
    ShownScreen stage(kScreenHomePage);
    Play(stage, 15, kScreenTown);
    bool fired = false;
    // At most 200 waits of 0.1 seconds, so a story that does not end fails after 20 seconds.
    for (int i = 0; i < 200 && ShownScreen::screen() == kScreenScenario; ++i) {
        stage.Wait(0.1f);
        const auto* view = FindView<ScenarioView>(kViewScenario);
        fired = fired || (view && view->effect_04_01()->visible());
    }
    EXPECT_TRUE(fired);
    EXPECT_EQ(ShownScreen::screen(), kScreenLoading);
}

TEST(ScenarioView, WithoutAStoryThePlayerGoesHome) {
    ShownScreen stage(kScreenTown);
    Play(stage, 0, kScreenNone);
    stage.Wait(0.2f);
    EXPECT_EQ(ShownScreen::screen(), kScreenLoading);
}
