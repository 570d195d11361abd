/*
 * Runs the ready-made node animations on a single image box and checks where they leave it:
 * position, scale, opacity, visibility and whether it is enabled. The stage's clock drives them,
 * so many checks come in pairs, one before the expected end and one after it. Callbacks add to one
 * counter, which shows whether they came once and in time.
 */
#include "Shared/Services/ActionCollection.h"

#include <gtest/gtest.h>

#include "engine/scene/Node.h"
#include "engine/ui/ImageBox.h"
#include "tests/support/HeadlessStage.h"

using namespace engine;

namespace {

// The collection is shared, so the destructor purges it to keep tests apart. Count wraps the
// counter in an action and Counter in a plain callback, for presets that take the one or the
// other. The node hangs under the stage's root, where its actions run.
class PresetTest : public testing::Test {
protected:
    PresetTest() { stage.root()->AddChild(node); }
    ~PresetTest() override { ActionCollection::PurgeActionCollection(); }

    Action* Count() {
        return Call([this] { ++calls; });
    }
    ActionCollection::Callback Counter() {
        return [this] { ++calls; };
    }
    void ExpectScale(float x, float y) const {
        EXPECT_FLOAT_EQ(node->scale_x(), x);
        EXPECT_FLOAT_EQ(node->scale_y(), y);
    }

    HeadlessStage stage;
    ActionCollection& presets = *ActionCollection::SharedActionCollection();
    Retained<ImageBox> node = ImageBox::Create();
    int calls = 0;
};

}  // namespace

TEST_F(PresetTest, DelayedCallsWaitForTheNextFrameAndEndWithTheNodesActions) {
    presets.DelayTimeFunc(node, 0, Count());
    EXPECT_EQ(calls, 0);
    stage.Run(0.05f);
    EXPECT_EQ(calls, 1);

    presets.DelayTimeFunc(node, 0.5f, Count());
    presets.NodeOut(node, {10, 0}, nullptr);  // stops what runs
    stage.Run(1);
    presets.DelayTimeFunc(node, 0.5f, Count());
    // Leaving the parent ends the node's actions for good: adding it back doesn't revive the
    // delayed call, and calls stays 1.
    node->RemoveFromParent();
    stage.root()->AddChild(node);
    stage.Run(1);
    EXPECT_EQ(calls, 1);
}

TEST_F(PresetTest, AReleasedButtonIsDeafUntilItIsBackAtItsRestScale) {
    node->SetScale(2, 3);
    for (int press = 0; press < 2; ++press) {
        presets.NodeTouchBegin(node, nullptr);
        stage.Run(0.3f);
        ExpectScale(2.2f, 1.1f * 3);
        // The callback adds enabled(), which is 1 only if the node is enabled again by then, so
        // the count also proves the order. The call falls between 0.45 and 0.6 seconds after the
        // release.
        presets.NodeTouchEnd(node, [this] { calls += node->enabled(); }, {2, 3});
        EXPECT_FALSE(node->enabled());
        stage.Run(0.45f);
        EXPECT_EQ(calls, press);
        stage.Run(0.15f);
        EXPECT_EQ(calls, press + 1);
        // Compared exactly, so that no rounding error can build up from press to press.
        EXPECT_EQ(node->scale_x(), 2);
        EXPECT_EQ(node->scale_y(), 3);
    }
    node->SetEnabled(false);
    presets.NodeTouchCancel(node, Counter(), {1, 1});
    stage.Run(0.3f);
    EXPECT_EQ(calls, 3);
    EXPECT_FALSE(node->enabled());  // somebody else has disabled it
}

TEST_F(PresetTest, MenusGrowOutOfTheirButtonAndShrinkBackIntoIt) {
    node->SetVisible(false);
    presets.MenuIn(node, {0, 0}, {10, 20}, {1, 1}, {300, 400}, Count(), 0.1f);
    EXPECT_TRUE(node->visible());
    EXPECT_EQ(node->position(), Vec2(10, 20));
    stage.Run(0.4f);
    EXPECT_EQ(calls, 0);
    stage.Run(0.2f);
    EXPECT_EQ(calls, 1);
    EXPECT_EQ(node->position(), Vec2(300, 400));
    ExpectScale(1, 1);

    for (const bool hide : {false, true}) {
        presets.MenuOut(node, {1, 1}, {300, 400}, {0, 0}, {10, 20}, nullptr, 0, hide, 0.4f);
        stage.Run(0.5f);
        EXPECT_EQ(node->position(), Vec2(10, 20));
        EXPECT_EQ(node->visible(), !hide);
    }
}

TEST_F(PresetTest, SlidingStartsAtTheStartEvenAfterAWait) {
    presets.NodeIn(node, {0, 50}, {100, 50}, 0.2f, Counter());
    // Moves the node during the wait of 0.2 seconds. As y is 50 at both ends of the slide, a 7
    // afterwards would show that the start wasn't set again when the wait ended.
    node->SetPosition({7, 7});
    stage.Run(0.25f);
    EXPECT_FLOAT_EQ(node->position().y, 50);
    stage.Run(0.6f);
    EXPECT_EQ(node->position(), Vec2(100, 50));
    EXPECT_EQ(calls, 1);
}

TEST_F(PresetTest, DialogsPopUpAndVanishAtTheirOwnScale) {
    node->SetScale(2, 3);
    presets.NodeCuteAppear(node, Counter(), 0.1f, true, false);
    ExpectScale(0, 0);
    stage.Run(0.8f);
    ExpectScale(2, 3);
    EXPECT_EQ(calls, 1);

    presets.NodeCuteDisAppear(node, Counter(), 0, true, true);
    // The node is hidden and disabled before the callback, which follows within the next 0.15
    // seconds. Its own scale is back by then instead of staying shrunk.
    stage.Run(0.45f);
    EXPECT_FALSE(node->visible() || node->enabled());
    EXPECT_EQ(calls, 1);
    stage.Run(0.15f);
    EXPECT_EQ(calls, 2);
    ExpectScale(2, 3);

    presets.NodeElasticAppear(node, Counter(), 0, false);
    stage.Run(0.8f);
    EXPECT_TRUE(node->visible());
    ExpectScale(1, 1);
    EXPECT_EQ(calls, 3);
}

// The callback may take the button's screen apart.
TEST_F(PresetTest, AQuickPopSurvivesTheEndOfItsNodesActions) {
    presets.NodeCuteQuickly(node, [this] {
        ++calls;
        // Whatever is still queued on the node ends here, so enabling it again can't depend on an
        // action behind the callback.
        node->StopAllActions();
        node->RemoveFromParent();
    });
    EXPECT_FALSE(node->enabled());
    stage.Run(0.5f);
    EXPECT_EQ(calls, 1);
    EXPECT_TRUE(node->enabled());
}

TEST_F(PresetTest, MovementsThatDrawTheEyeEndWhereTheyBegan) {
    node->SetPosition({50, 60});
    // Movements that are given no end callback raise calls themselves, so each row adds exactly
    // one and the same check against expected fits them all.
    const std::function<void()> movements[] = {
        [&] { presets.JeteNode2Angle(node, false, 0, true, Count()); },
        [&] { presets.RockNode(node, 2.5f, false, 0.1f, true), ++calls; },
        [&] { presets.PulseNode(node, 1.4f, 1, 0.5f, false, true, Count()); },
        [&] { presets.JeteNode3Scale(node, 1, 1.4f, 0.4f, false, 0, true), ++calls; },
        [&] {
            presets.BulgeNode(node, {0, 0}, {1, 1}, Count());
        },
        [&] {
            presets.NodeArrow(node, {0, 20}, 1, 2, false), ++calls;
        },
    };
    int expected = 0;
    for (const auto& move : movements) {
        move();
        stage.Run(0.2f);
        EXPECT_TRUE(node->position() != Vec2(50, 60) || node->rotation() != 0 || node->scale() != 1)
            << expected;
        stage.Run(1);
        EXPECT_EQ(node->position(), Vec2(50, 60)) << expected;
        EXPECT_NEAR(node->rotation(), 0, 1e-4) << expected;
        ExpectScale(1, 1);
        EXPECT_EQ(calls, ++expected);
        EXPECT_EQ(node->running_actions(), 0u);
    }
}

TEST_F(PresetTest, FadesRunAsOftenAsAsked) {
    node->SetVisible(false);
    presets.FadeInNode(node, true, 0.2f, Count(), true);
    EXPECT_EQ(node->opacity(), 0);
    stage.Run(0.3f);
    EXPECT_TRUE(node->visible());
    EXPECT_EQ(node->opacity(), 255);
    presets.FadeOutNode(node, 0.2f, Count(), true);
    stage.Run(0.3f);
    EXPECT_TRUE(node->visible());
    EXPECT_EQ(node->opacity(), 0);
    EXPECT_EQ(calls, 2);

    presets.FadeFromTo(node, 120, 255, false, 2, 0.1f, true);
    stage.Run(0.5f);
    EXPECT_EQ(node->opacity(), 120);
    EXPECT_EQ(node->running_actions(), 0u);
    // A count of -1 repeats without end, so one action still runs after 3 seconds, whereas the
    // count of 2 above has finished.
    presets.FadeInOut(node, -1, true, 0.1f, true);
    stage.Run(3);
    EXPECT_EQ(node->running_actions(), 1u);
}

TEST_F(PresetTest, ADriftingNodeStaysInItsArea) {
    node->SetPosition({100, 100});
    // The area is 20 wide around x = 100, so the node may stray 10 to either side.
    presets.NodeFlutter(node, {100, 100}, {20, 2}, true);
    bool moved = false;
    for (int i = 0; i < 60; ++i) {
        stage.Run(0.5f);
        EXPECT_LE(std::abs(node->position().x - 100), 10);
        EXPECT_FLOAT_EQ(node->position().y, 100);
        moved |= node->position().x != 100;
    }
    EXPECT_TRUE(moved);
}
