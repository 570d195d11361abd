/*
 * Checks that a wrapper around a scene node can move, hide, lock and measure it, and bring it back
 * to its first state. The fixture builds a panel inside a scaled parent and binds the wrapper to
 * it; ExpectAtHome compares the panel with those starting values. Later tests take away the node,
 * its parent or the wrapper itself in the middle of a glide.
 */
#include "Implementary/GameObject/GameObject.h"

#include <gtest/gtest.h>

#include "engine/action/Actions.h"
#include "engine/ui/Panel.h"
#include "tests/support/HeadlessStage.h"

using namespace engine;

namespace {

class GameObjectTest : public testing::Test {
protected:
    GameObjectTest() {
        home->SetPosition({100, 50});
        home->SetScale(2);
        stage.root()->AddChild(home);
        panel->SetAnchor({0, 0});
        panel->SetContentSize({40, 20});
        panel->SetPosition({10, 20});
        panel->SetScale(1.5f, 0.5f);
        panel->SetRotation(30, 40);
        panel->SetOpacity(90);
        panel->SetZ(3);
        home->AddChild(panel);
        // The wrapper is bound last, when the panel already has the parent and the values that
        // ExpectAtHome expects back.
        object.InitObj(panel, true);
    }

    void ExpectAtHome() {
        EXPECT_EQ(panel->parent(), home);
        EXPECT_EQ(panel->position(), (Vec2{10, 20}));
        EXPECT_EQ(panel->scale_x(), 1.5f);
        EXPECT_EQ(panel->scale_y(), 0.5f);
        EXPECT_EQ(panel->rotation_x(), 30);
        EXPECT_EQ(panel->rotation_y(), 40);
        EXPECT_EQ(panel->opacity(), 90);
        EXPECT_EQ(panel->z(), 3);
    }

    // Declared first, so the stage exists before the nodes are made and is destroyed after them.
    HeadlessStage stage;
    Retained<Node> home = Node::Create();
    Retained<Panel> panel = Make<Panel>();
    GameObject object;
};

TEST_F(GameObjectTest, ActivePutsEverythingBackThatReadyAndOthersChanged) {
    panel->RunAction(MoveBy(1, {100, 0}));
    object.Ready();
    EXPECT_TRUE(object.is_lock());
    EXPECT_FALSE(panel->enabled());
    EXPECT_FALSE(panel->visible());
    EXPECT_EQ(panel->running_actions(), 0u);

    // The parent changes as well as the placing, so going home has to put the panel back under its
    // old parent too.
    object.SetParent(stage.root());
    object.GoPosForWorld({300, 300});
    object.GoScale({1, 1});
    object.GoRotate({0, 0});
    object.GoZOrder(9);
    EXPECT_FALSE(object.IsInitialPos());

    object.Active();
    ExpectAtHome();
    EXPECT_TRUE(panel->visible());
    EXPECT_TRUE(panel->enabled());
    EXPECT_FALSE(object.is_lock());
    EXPECT_TRUE(object.IsInitialPos());
}

TEST_F(GameObjectTest, GlidesLockedAndTellsAfterTheUnlock) {
    int lost = 0, told = 0;
    object.TurnPos({500, 0}, Call([&] { ++lost; }));
    stage.Run(0.2f);
    EXPECT_TRUE(object.is_lock());
    // The callback adds 1 if the lock is already off and 100 if it is still on, so a total of 1
    // proves both the order and a single call.
    object.TurnInitialPos(Call([&] { told += object.is_lock() ? 100 : 1; }));  // in place of the first
    stage.Run(0.6f);
    EXPECT_EQ(lost, 0);
    EXPECT_EQ(told, 1);
    EXPECT_FALSE(object.is_lock());
    ExpectAtHome();
}

TEST_F(GameObjectTest, MeasuresWidgetsAndTheirMirrorImages) {
    const struct {
        bool x, y;
        Rect local, world;
    } cases[] = {
        {false, false, {0, 0, 60, 10}, {120, 90, 60, 10}},
        {true, true, {60, 10, 60, 10}, {60, 80, 60, 10}},
    };
    for (const auto& row : cases) {
        panel->SetFlip(row.x, row.y);
        EXPECT_EQ(object.GetObjArea(), row.local);
        EXPECT_EQ(object.GetObjAreaInWorld(), row.world);
    }
    object.InitObj(home, false);
    EXPECT_EQ(object.GetObjAreaInWorld(), Rect{});
}

TEST_F(GameObjectTest, StandsTheEndOfItsNodeAndOfItsParent) {
    GameObject twin;
    twin.CopyFrom(&object);
    object.TurnPos({0, 0});

    stage.root()->AddChild(panel);
    home->RemoveFromParent();
    // The fixture's own reference keeps the parent alive after it has left the tree, so it has to
    // be dropped as well.
    home = nullptr;
    stage.Step();
    object.GoInitial();  // without the old parent it stays in the new one
    EXPECT_EQ(panel->parent(), stage.root());

    panel->RemoveFromParent();
    panel = nullptr;
    // With the node gone, these calls do nothing and the callback is not run. This holds for the
    // copy as well as for the wrapper that was gliding.
    for (GameObject* wrapper : {&object, &twin}) {
        EXPECT_TRUE(wrapper->is_node_null());
        wrapper->Active();
        wrapper->TurnInitialPos(Call([] { FAIL(); }));
        wrapper->Ready();
        EXPECT_EQ(wrapper->GetObjAreaInWorld(), Rect{});
        EXPECT_EQ(wrapper->widget_node(), nullptr);
    }
}

TEST_F(GameObjectTest, AGlideOutlivesItsWrapper) {
    int told = 0;
    {
        GameObject passing;
        passing.InitObj(panel, true);
        // The glide goes on with the node, so what this callback captures must outlive the
        // wrapper.
        passing.TurnPos({0, 0}, Call([&] { ++told; }));
    }
    stage.Run(0.6f);
    EXPECT_EQ(told, 1);
    EXPECT_EQ(panel->position(), Vec2{});
}

}  // namespace
