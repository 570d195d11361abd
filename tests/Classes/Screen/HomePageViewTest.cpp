/*
 * Checks what the home page offers at a given tutorial step and where its start button and story
 * pictures lead. The tests move the saved user forward to a step, show the page, and then mix
 * waits with touches, because the page takes input only once its entrance is over. The outcome is
 * read from widget states, RuntimeInfo and the current screen.
 */
#include "Implementary/Screen/Menu/HomePageView.h"

#include <gtest/gtest.h>

#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/ScreenTable.h"
#include "tests/support/ShownScreen.h"

using namespace engine;

namespace {

constexpr Vec2 kStartButton{310, 390};
constexpr float kEntrance = 4;  // of the page and its button

// Steps forward until the id is reached and cannot go back, so calls on one stage need rising ids.
// A user who is already there stays as he is.
void PassTutorsBefore(ETutorId id) {
    UserInfo& user = SavedGame::user();
    while (user.user_tutor_step_id() < id)
        user.TutorStep();
}

}  // namespace

TEST(HomePageView, StoriesShowOnceTheirTutorialIsPassed) {
    const struct {
        ETutorId step;
        int stories;
    } cases[] = {{1, 0}, {2, 1}, {4, 3}, {6, 4}, {9, 4}, {10, 5}};
    // One stage serves all the rows, which is why their steps rise; the page is shown anew for
    // each row to pick up the new step.
    ShownScreen stage(kScreenHomePage);
    for (const auto& [step, stories] : cases) {
        PassTutorsBefore(step);
        stage.Show(kScreenHomePage);
        stage.Wait(1);
        // At step 4, for example, three stories are expected: pictures 1 to 3 show, 4 and 5 do
        // not.
        for (int i = 1; i <= 5; ++i)
            EXPECT_EQ(ShownScreen::IsShown(kViewHomePage, "Image_scenario" + std::to_string(i)), i <= stories)
                << "step " << step << ", story " << i;
    }
}

TEST(HomePageView, StartWaitsForItsEntranceAndLeadsOnOnce) {
    const struct {
        ETutorId step;
        EGameScreenID target;
    } cases[] = {{5, kScreenTessaray}, {8, kScreenTown}};
    for (const auto& [step, target] : cases) {
        ShownScreen stage(kScreenHomePage);
        PassTutorsBefore(step);
        const auto* story = As<Widget>(ShownScreen::node(kViewHomePage, "Image_scenario1"));
        // Comes before the entrance is over and must do nothing; the story that is still enabled
        // afterwards proves it.
        stage.Tap(kStartButton);
        stage.Wait(kEntrance);
        EXPECT_TRUE(story->enabled());
        stage.Tap(kStartButton);
        // The second tap falls on a page that has already made its choice and must not disturb the
        // way to the target.
        stage.Tap(kStartButton);
        EXPECT_FALSE(story->enabled());
        stage.Wait(2);
        EXPECT_EQ(ShownScreen::screen(), kScreenLoading);
        stage.Wait(9);
        EXPECT_EQ(ShownScreen::screen(), target);
    }
}

TEST(HomePageView, ATutorialWhoseStoryIsToldGoesOnInTheRoom) {
    ShownScreen stage(kScreenHomePage);
    RuntimeInfo::SharedRuntimeInfo()->set_is_need_tutor_scenario(false);
    stage.Wait(kEntrance);
    stage.Tap(kStartButton);
    stage.Wait(2);
    EXPECT_EQ(ShownScreen::screen(), kScreenLoading);
}

TEST(HomePageView, AStoryReturnsHere) {
    ShownScreen stage(kScreenHomePage);
    PassTutorsBefore(10);
    stage.Show(kScreenHomePage);
    stage.Wait(1);
    EXPECT_EQ(ScriptedPlayer::Read(kViewHomePage, "Image_scenario5/Text_name"), "The road to new friends");
    stage.Touch(kViewHomePage, "Image_scenario5");
    // The choice is booked within this time, before the loading screen is checked.
    stage.Wait(0.8f);
    EXPECT_EQ(RuntimeInfo::SharedRuntimeInfo()->cur_scenario_ani_id(), 16);
    EXPECT_EQ(RuntimeInfo::SharedRuntimeInfo()->cur_scenario_goto_screen_id(), kScreenHomePage);
    stage.Wait(2.2f);
    EXPECT_EQ(ShownScreen::screen(), kScreenLoading);
}

// A story that is picked while the start button still comes in keeps it asleep for good.
TEST(HomePageView, OnlyOneChoiceCounts) {
    ShownScreen stage(kScreenHomePage);
    PassTutorsBefore(10);
    // Well inside the four seconds of the entrance, so the start button is not ready yet.
    stage.Wait(0.6f);
    stage.Touch(kViewHomePage, "Image_scenario1");
    stage.Wait(2);
    const auto waits = [] { return ShownScreen::IsShown(kViewHomePage, "Particle_start_btn"); };
    ASSERT_TRUE(waits());
    // The particle shows before and after this tap, and the screen stays, so the tap was not
    // taken.
    stage.Tap(kStartButton);
    EXPECT_TRUE(waits());
    EXPECT_EQ(ShownScreen::screen(), kScreenHomePage);
}
