/*
 * Checks the engine's actions: the ease curves by themselves, then moves, sequences, repeats,
 * calls and tags on a node of a headless stage. A test hands actions to the node, steps the stage
 * by chosen times and looks at the node's values or at what the calls counted. The first step of
 * an action starts it and uses up no time, which is why many tests step once before the step they
 * check.
 */
#include "engine/action/Actions.h"

#include <gtest/gtest.h>

#include <cmath>
#include <memory>

#include "engine/action/IntervalAction.h"
#include "tests/support/HeadlessStage.h"

using namespace engine;

namespace {

struct ActionsTest : testing::Test {
    ActionsTest() { stage.root()->AddChild(node); }

    // Declared before the node, so the stage is up when the node is made. The root then keeps the
    // node alive; the pointer below doesn't.
    HeadlessStage stage;
    Node* node = Node::Create();
};

TEST(Ease, CurvesStartAtZeroEndAtOneAndPassTheirMiddle) {
    const struct {
        Ease ease;
        // The value at half the time. An exponential start gives 2^-5 = 0.03125 and a rate of 2
        // gives 0.5 * 0.5 = 0.25; back and elastic curves leave the range from 0 to 1.
        float rate, middle;
    } cases[] = {
        {Ease::kLinear, 1, 0.5f},
        {Ease::kExponentialIn, 1, 0.03125f},
        {Ease::kExponentialOut, 1, 0.96875f},
        {Ease::kExponentialInOut, 1, 0.5f},
        {Ease::kSineIn, 1, 0.292893f},
        {Ease::kSineOut, 1, 0.707107f},
        {Ease::kSineInOut, 1, 0.5f},
        {Ease::kBackIn, 1, -0.0876975f},
        {Ease::kBackOut, 1, 1.0876975f},
        {Ease::kBounceOut, 1, 0.765625f},
        {Ease::kElasticIn, 1, -0.015625f},
        {Ease::kElasticOut, 1, 1.015625f},
        {Ease::kQuadraticInOut, 1, 0.5f},
        {Ease::kRateIn, 2, 0.25f},
        {Ease::kRateOut, 2, 0.707107f},
        {Ease::kRateInOut, 3, 0.5f},
    };
    for (const auto& row : cases) {
        SCOPED_TRACE(static_cast<int>(row.ease));
        // Both ends are compared exactly, as a curve that ended a little off would leave its
        // target off too. Only the middle may be rounded.
        EXPECT_EQ(EaseAt(row.ease, 0, row.rate), 0);
        EXPECT_NEAR(EaseAt(row.ease, 0.5f, row.rate), row.middle, 1e-5f);
        EXPECT_EQ(EaseAt(row.ease, 1, row.rate), 1);
    }
    EXPECT_NEAR(EaseAt(Ease::kExponentialInOut, 0.25f), 0.015625f, 1e-6f);
    // The second half mirrors the first: 1 - 0.5 * 0.5 * 0.5 = 0.875.
    EXPECT_NEAR(EaseAt(Ease::kRateInOut, 0.75f, 2), 0.875f, 1e-6f);
}

TEST_F(ActionsTest, EndValuesAreTheTargetsBitForBitAfterOddFrames) {
    // Numbers that start plus difference may miss by a rounding, while the checks below compare
    // without tolerance.
    const Vec2 place{149.99998f, 0.1f};
    node->SetPosition({3.3f, -7.7f});
    node->RunAction(Sequence({
        Spawn({Eased(MoveTo(0.4f, place), Ease::kExponentialOut),
               Eased(ScaleTo(0.4f, 0.7f, 1.3f), Ease::kBackOut), RotateTo(0.3f, -5.1f), FadeTo(0.2f, 77)}),
        // What comes next already finds them.
        CallWithNode([place](Node* node) { EXPECT_TRUE(node->position() == place); }),
    }));
    // After the starting step, 19 steps make 0.45 s, enough for the longest action, and none of
    // them lands on 0.2, 0.3 or 0.4.
    for (int i = 0; i < 20; ++i)
        stage.Step(0.0237f);
    EXPECT_EQ(node->running_actions(), 0u);
    EXPECT_TRUE(node->position() == place);
    EXPECT_EQ(node->scale_x(), 0.7f);
    EXPECT_EQ(node->scale_y(), 1.3f);
    EXPECT_EQ(node->rotation(), -5.1f);
    EXPECT_EQ(node->opacity(), 77);
}

TEST_F(ActionsTest, OneLongFrameRunsThroughDelayMoveCallAndIntoTheNextMove) {
    int calls = 0;
    // The null in the list is passed over and doesn't end the sequence.
    node->RunAction(Sequence({Delay(0.5f), MoveTo(0.5f, {10, 0}), nullptr, Call([&] {
                                  ++calls;
                                  EXPECT_EQ(node->position().x, 10);
                              }),
                              MoveTo(1, {20, 0})}));
    stage.Step();
    // Takes 0.5 for the delay and 0.5 for the first move, and leaves 0.5 for the second: half way
    // from 10 to 20 is 15.
    stage.Step(1.5f);
    EXPECT_EQ(calls, 1);
    EXPECT_FLOAT_EQ(node->position().x, 15);
}

TEST_F(ActionsTest, StartValuesAreReadAtTheFirstStep) {
    node->RunAction(MoveBy(1, {10, 0}));
    node->RunAction(RotateBy(1, 10));
    // Moved after the action was given but before it started, so half of the way by 10 ends at
    // 105, not at 5.
    node->SetPosition({100, 0});
    node->SetRotation(100);
    stage.Step();
    stage.Step(0.5f);
    EXPECT_EQ(node->position().x, 105);
    EXPECT_EQ(node->rotation(), 105);
}

TEST_F(ActionsTest, TwoRelativeMovesAddUp) {
    node->RunAction(MoveBy(1, {100, 0}));
    node->RunAction(MoveBy(0.5f, {0, 40}));
    stage.Step();
    // A quarter of the first move is 25 and half of the second is 20. Each adds its own share and
    // keeps what the other has done.
    stage.Step(0.25f);
    EXPECT_EQ(node->position(), (Vec2{25, 20}));
    stage.Step(1);
    EXPECT_EQ(node->position(), (Vec2{100, 40}));
}

TEST_F(ActionsTest, StopAllFromInsideEndsTheOldChainAndLeavesTheNewOneForTheNextFrame) {
    std::string log;
    const auto note = [&](const char* text) { return Call([&log, text] { log += text; }); };
    node->RunAction(Sequence({Spawn({Sequence({Call([&] {
                                                   // Stops the very chain this call is part of, then
                                                   // gives the node a new action while the old ones are
                                                   // still being stepped.
                                                   node->StopAllActions();
                                                   node->RunAction(note("new "));
                                               }),
                                               note("member ")}),
                                     note("sibling ")}),
                              note("later ")}));
    node->RunAction(note("other "));
    stage.Step();
    // Nothing of the old has written: not the rest of the sequence, not its siblings in the spawn,
    // not the separate action given after it. The new one waits for the next step.
    EXPECT_EQ(log, "");
    stage.Step();
    EXPECT_EQ(log, "new ");
    // A long step would bring to light whatever was still left of the old chain.
    stage.Step(10);
    EXPECT_EQ(log, "new ");
}

TEST_F(ActionsTest, WhatADroppedCallHoldsIsLetGoWithTheFrame) {
    // Counts who holds it: 1 means that only this test does, and the lambda with its copy is gone.
    const auto guard = std::make_shared<int>();
    const auto wait = [&] { node->RunAction(Sequence({Delay(1), Call([guard] {})})); };
    wait();
    stage.Step();
    node->StopAllActions();
    // An action that has started goes at once when it is stopped, without another step.
    EXPECT_EQ(guard.use_count(), 1);

    wait();  // made and dropped in one frame: the pool still has it
    node->StopAllActions();
    stage.Step();
    EXPECT_EQ(guard.use_count(), 1);
}

TEST_F(ActionsTest, ACallKeepsItsTargetUnlessThatLivesByValue) {
    struct Target : Ref {
        void Hear() { ++*heard; }
        int* heard;
    };
    int heard = 0;
    auto* kept = new Target;
    auto by_value = std::make_unique<Target>();
    kept->heard = by_value->heard = &heard;
    node->RunAction(Call(kept, &Target::Hear));
    node->RunAction(Call(by_value.get(), &Target::Hear));
    // Gives up the test's own hold. The action has one too, so this target lives on and hears its
    // call.
    kept->Release();
    // Deleted outright, whatever holds it; its call must be dropped, so one of the two is heard.
    by_value.reset();
    stage.Step();
    EXPECT_EQ(heard, 1);
}

TEST_F(ActionsTest, CyclesRepeatAsOftenAsTheTimeCovers) {
    int endless = 0, empty = 0, thrice = 0, never = 0;
    const auto count = [](int& number) { return Call([&number] { ++number; }); };
    node->RunAction(RepeatForever(Sequence({Delay(0.25f), count(endless)})));
    node->RunAction(RepeatForever(count(empty)));
    node->RunAction(Repeat(Sequence({count(thrice), Delay(0.1f)}), 3));
    node->RunAction(Repeat(count(never), 0));
    stage.Step();
    // One second covers four cycles of 0.25 s and all three of 0.1 s. The cycle without length ran
    // once in this step and once in the one before.
    stage.Step(1);
    EXPECT_EQ(endless, 4);
    EXPECT_EQ(empty, 2) << "a cycle without length runs once a frame";
    EXPECT_EQ(thrice, 3);
    EXPECT_EQ(never, 0);
    // The two endless ones; the counted ones have ended.
    EXPECT_EQ(node->running_actions(), 2u);
}

TEST_F(ActionsTest, TagsAreComparedAsBitPatterns) {
    // Above the largest int32_t, so the tag is the negative number -569482564.
    constexpr auto kTag = static_cast<int32_t>(3725484732u);
    Action* action = node->RunAction(Delay(1));
    action->SetTag(kTag);
    node->RunAction(Delay(1))->SetTag(10000);
    EXPECT_EQ(node->ActionByTag(kTag), action);
    node->StopActionByTag(kTag);
    EXPECT_EQ(node->ActionByTag(kTag), nullptr);
    EXPECT_EQ(node->running_actions(), 1u);
}

TEST_F(ActionsTest, AnActionThatNeedsItsNodeFindsItAliveWhenTheCallRemovesIt) {
    Weak<Node> gone = node;
    bool alive_after = false;
    node->RunAction(CallWithNode([&](Node* self) {
        self->RemoveFromParent();
        // The node is about to go, and this pointer would be left hanging.
        node = nullptr;
        // Looked at inside the call, after the parent has let go: only the running action can
        // still hold the node.
        alive_after = gone.get() != nullptr;
    }));
    stage.Step();
    EXPECT_TRUE(alive_after);
    EXPECT_FALSE(gone);
}

// Scales and fades something else than its node, as the slots of a skeleton are.
struct Slot {
    float scale = 0, alpha = 0.5f;
};

// Uses the timing and the target of the base action but reads its start from the slot and writes
// there. The slot isn't owned and must outlive the action.
struct SlotScale : ScaleToAction {
    SlotScale(Slot* slot, float duration, float scale) : ScaleToAction(duration, scale, scale), slot(slot) {}
    void Start(Node* node) override {
        ScaleToAction::Start(node);
        // Replaces the start that the base has just read from the node. The difference is worked
        // out anew, or it would still be that of the node.
        start_ = {slot->scale, slot->scale, 1};
        delta_ = {end_.x - start_.x, end_.y - start_.y, 0};
    }
    void Update(float t) override { slot->scale = start_.x + delta_.x * t; }
    Slot* slot;
};

struct SlotFade : FadeAction {
    SlotFade(Slot* slot, float duration) : FadeAction(duration, 255), slot(slot) {}
    void Start(Node* node) override {
        FadeAction::Start(node);
        // Cuts off the fraction: 0.5 * 255 = 127.5 becomes 127, so the first step already sets
        // alpha to 127 / 255.
        from_ = static_cast<uint8_t>(slot->alpha * 255);
    }
    void Update(float t) override { slot->alpha = (from_ + (to_ - from_) * t) / 255; }
    Slot* slot;
};

TEST_F(ActionsTest, DerivedActionsWorkOnSomethingElseAndLeaveTheNodeAlone) {
    Slot slot;
    node->SetScale(3);
    node->SetOpacity(9);
    node->RunAction(MakeAutoreleased<SlotScale>(&slot, 0.5f, 1.0f));
    node->RunAction(MakeAutoreleased<SlotFade>(&slot, 0.5f));
    stage.Step();
    EXPECT_EQ(slot.alpha, 127 / 255.0f);
    stage.Step(0.25f);
    // Half of the time from 0 to 1.
    EXPECT_EQ(slot.scale, 0.5f);
    stage.Step(0.25f);
    EXPECT_EQ(slot.alpha, 1);
    // The node still has what it was given, though both actions ran on it.
    EXPECT_EQ(node->scale(), 3);
    EXPECT_EQ(node->opacity(), 9);
}

}  // namespace
