/*
 * Checks RuntimeInfo as the hub of a loaded game: switching modes, gating tutorials and tasks,
 * catching up after a pause, detecting shakes and asking for a rating. Most tests share a fixture
 * that supplies the runtime, the user data and the stage. Several calls only record a request that
 * a later frame carries out, so the tests run some frames before looking at the result.
 */
#include "Implementary/GameObject/RuntimeInfo.h"

#include "engine/base/Clock.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Shared/FSM/Fsm.h"
#include "tests/Classes/GameObject/LoadedGame.h"

namespace {

using RuntimeInfoTest = LoadedGame;

TEST_F(RuntimeInfoTest, AModeThatCannotBeginCanBeAskedForAgain) {
    stage.ExpectFailedCheck("mode_guest_enter");
    stage.ExpectFailedCheck("mode_training_enter");
    // Without a course type neither mode can start. Each request must fall back to the reset
    // state, or the next one would be refused.
    for (const EGameState mode : {kGameGuest, kGameTraining}) {
        runtime.GoGameState(mode);
        Run(0.2f);
        EXPECT_EQ(runtime.game_fsm()->current_state_id(), kGameReset);
        EXPECT_TRUE(runtime.IsGameSelectScreen());
    }
    runtime.set_cur_course_type(1);
    runtime.GoGameState(kGameTraining);
    Run(10);
    EXPECT_EQ(ScreenManager::SharedSceneManager()->current_scene_id(), kScreenCourse02);
    EXPECT_EQ(runtime.cur_game_play_mode(), kPlayTraining);
}

TEST_F(RuntimeInfoTest, TutorialsWaitForServedCustomersAndTasksForTheirTutorials) {
    EXPECT_TRUE(runtime.IsDayWorkLimit(0));
    EXPECT_FALSE(runtime.IsAchievementLimit(7));
    runtime.FulfilTutor(1);
    runtime.FulfilTutor(2);
    EXPECT_FALSE(runtime.IsDayWorkLimit(2));
    EXPECT_TRUE(runtime.IsDayWorkLimit(4));

    // A dot means the current tutorial is still held back, a digit names the one that opened.
    // Tutorial 3 opens at the second customer and is fulfilled, which makes 4 current; that one
    // waits until the fifth, giving ".3..4".
    std::string limits;  // of the current tutorial after each customer
    for (int served = 1; served <= 5; ++served) {
        runtime.HandleAchievement(0, 1);
        const ETutorId tutor = user.user_tutor_step_id();
        limits += runtime.IsTutorLimit(tutor) ? '.' : static_cast<char>('0' + tutor);
        if (!runtime.IsTutorLimit(tutor)) runtime.FulfilTutor(tutor);
    }
    EXPECT_EQ(limits, ".3..4");
    EXPECT_TRUE(runtime.is_need_tutor_scenario());
    // The query also updates the scenario flag, which is true before this call and false after it,
    // so the order of these checks matters.
    EXPECT_FALSE(runtime.IsTutorLimit(5));  // which has no story
    EXPECT_FALSE(runtime.is_need_tutor_scenario());
}

TEST_F(RuntimeInfoTest, CustomersWhoCameInTheBackgroundArriveInTheFrameAfterTheReturn) {
    ManagementCollection& queue = *runtime.role_collection()->management_collection();
    user.GetManagermentList()->ResetManagementTimeInfo();
    user.GetOnlineReward();
    runtime.PauseGame();
    // Two and a half intervals bring two customers, as the half one doesn't count. The reward
    // clock below shows 50 seconds gone, so an interval is 20 seconds.
    engine::Clock::Advance(2.5 * queue.GetComingTime());
    runtime.ResumeGame();
    EXPECT_EQ(user.GetOnlineRewardComingTime(), "02:10") << "of three minutes";
    // Resuming adds nobody yet; the customers are added in the next frame.
    EXPECT_EQ(queue.GetGuestNum(), 0);
    Run(0.2f);
    EXPECT_EQ(queue.GetGuestNum(), 2);
}

TEST(Shake, IsMeasuredAgainstTheFirstSample) {
    RuntimeInfo runtime;
    EXPECT_FALSE(runtime.is_shake({0, 5, 0, 1}));
    runtime.use_acc({0, 0, 0, 1});
    runtime.use_acc({0, 0.5, 0, 2});
    // The first sample, with y at 0, stays the reference although a second followed. A difference
    // of exactly 0.9 is not enough, 0.91 is in either direction, and x and z don't count.
    EXPECT_FALSE(runtime.is_shake({3, 0.9, 3, 3}));
    EXPECT_TRUE(runtime.is_shake({0, 0.91, 0, 3}));
    EXPECT_TRUE(runtime.is_shake({0, -0.91, 0, 3}));
    runtime.stop_acc();
    EXPECT_FALSE(runtime.is_shake({0, 5, 0, 4}));
}

TEST_F(RuntimeInfoTest, ATutorialTellsItsStoryFirstAndGivesTheScreenBackWhenItCannotStart) {
    EXPECT_FALSE(runtime.CheckTutor(2, 0, {}));  // not its turn
    EXPECT_TRUE(runtime.CheckTutor(1, 0, {}));
    EXPECT_TRUE(screen()->IsUiLock());
    EXPECT_EQ(runtime.cur_scenario_ani_id(), 12);
    EXPECT_EQ(runtime.cur_scenario_goto_screen_id(), kScreenTessaray);
    // Fulfilling a tutorial that isn't the current one must leave the lock in place.
    runtime.FulfilTutor(2);
    EXPECT_TRUE(screen()->IsUiLock());
    runtime.FulfilTutor(1);
    EXPECT_FALSE(screen()->IsUiLock());
    EXPECT_TRUE(user.IsCurTutor(2));

    stage.ExpectFailedCheck("FindHole");
    // Skips the story, so that the check goes straight to pointing at the view and fails there.
    runtime.set_is_need_tutor_scenario(false);
    EXPECT_FALSE(runtime.CheckTutor(2, 6, {}));  // points into a view that isn't there
    EXPECT_FALSE(screen()->IsUiLock());
}

TEST_F(RuntimeInfoTest, AsksForARatingEveryFifthTimeUntilItIsRated) {
    std::string answers;
    for (int i = 0; i < 10; ++i)
        answers += runtime.IsNeedRate() ? 'x' : '.';
    EXPECT_EQ(answers, "....x....x");
    user.set_is_rate(true);
    // Ten more calls span two full rounds of five, so a counter that still ran would show.
    for (int i = 0; i < 10; ++i)
        EXPECT_FALSE(runtime.IsNeedRate());
}

}  // namespace
