/*
 * Checks when timers call, in which order and with what time, by letting them write words into a
 * diary that is compared after each step. Taking the diary also empties it, so each comparison
 * covers only what came since the last one.
 */
#include "engine/scene/Scheduler.h"

#include <gtest/gtest.h>

#include <memory>

#include "tests/support/HeadlessStage.h"

using namespace engine;

namespace {

struct SchedulerTest : testing::Test {
    auto Note(std::string text) {
        return [this, text](float) { diary += text; };
    }
    std::string Take() { return std::exchange(diary, ""); }

    HeadlessStage stage;
    Scheduler& scheduler = Scheduler::Get();
    std::string diary;
    // Declared last, so it is destroyed first, while the diary its timers write to still exists.
    Ref target;
};

TEST_F(SchedulerTest, CallsComeInTheOrderTheyWereScheduledAndWithTheTimeSinceTheLast) {
    float last = 0;
    int calls = 0;
    scheduler.Schedule(&target, "every frame", Note("frame "));
    scheduler.Schedule(&target, "now and then", [&](float seconds) { last = seconds, ++calls; },
                       {.interval = 0.5f});
    scheduler.Schedule(&target, "late", Note("late "), {.repeat = 1, .delay = 0.3f});
    stage.Step(0.25f);
    EXPECT_EQ(Take(), "frame ");
    // Now 0.6 s have passed: the interval of 0.5 and the delay of 0.3 are both over, and the
    // interval's call gets the whole 0.6.
    stage.Step(0.35f);
    EXPECT_EQ(Take(), "frame late ");
    EXPECT_FLOAT_EQ(last, 0.6f);
    stage.Step(10);
    EXPECT_EQ(calls, 2) << "a long frame is one call";
    EXPECT_EQ(Take(), "frame late ");
    stage.Step();
    EXPECT_EQ(Take(), "frame ") << "one repetition was asked for";
}

TEST_F(SchedulerTest, SchedulingAgainStartsTheOneTimerAnew) {
    const auto schedule = [&] { scheduler.Schedule(&target, "hold", Note("held "), {.interval = 1}); };
    schedule();
    stage.Step(0.9f);
    // Without the new start the timer would fire at 1 s, within the next step. With it the count
    // is 0.9 after that step and 1.1 after the last.
    schedule();
    stage.Step(0.9f);
    EXPECT_EQ(Take(), "");
    stage.Step(0.2f);
    EXPECT_EQ(Take(), "held ");
}

TEST_F(SchedulerTest, CallsMayEndThemselvesAndTheirTargets) {
    auto short_lived = std::make_unique<Ref>();
    scheduler.Schedule(&target, "self", [&](float) {
        diary += "self ";
        // The running function removes itself and goes on using its captures, so the scheduler
        // must keep it alive until it returns. The second removal finds nothing and does nothing.
        scheduler.Unschedule(&target, "self");
        scheduler.Unschedule(&target, "self");
        // This target's timer was due later in the same frame and must not be called any more.
        short_lived.reset();
        scheduler.Schedule(&target, "new", Note("new "));
    });
    scheduler.Schedule(short_lived.get(), "gone", Note("gone "));
    stage.Step();
    EXPECT_EQ(Take(), "self ");
    EXPECT_FALSE(scheduler.IsScheduled(&target, "self"));
    stage.Step();
    EXPECT_EQ(Take(), "new ");
}

TEST_F(SchedulerTest, TimersOfANodeRestOffTheStageAndEndWithItsCleanUp) {
    const Retained<Node> node = Node::Create();
    node->ScheduleOnce("tick", Note("tick "), 1);
    stage.Step(5);
    stage.root()->AddChild(node);
    stage.Step(0.5f);
    node->RemoveFromParent(false);
    stage.Step(5);
    EXPECT_EQ(Take(), "");
    stage.root()->AddChild(node);
    // Only time on the stage counts: 0.5 + 0.5 reaches the 1 s, and the two steps of 5 add
    // nothing.
    stage.Step(0.5f);
    EXPECT_EQ(Take(), "tick ");

    node->Schedule("tick", Note("tick "));
    // Cleaning up the root reaches the timers of the nodes below it.
    stage.root()->CleanUp();
    EXPECT_FALSE(node->IsScheduled("tick"));
    stage.Step();
    EXPECT_EQ(Take(), "");
}

}  // namespace
