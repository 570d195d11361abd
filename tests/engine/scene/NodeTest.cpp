/*
 * Checks how scene nodes place, order, own and run one another, on a stage that moves only when a
 * test steps it. The fixture builds a new stage for each test and hands out its root: nodes below
 * the root run with the steps, and a detached node rests. Tests pass the seconds of a frame to
 * Step and then compare the state of the nodes. A node that has to outlive its removal is held in
 * a Retained, as the parent's hold ends there.
 */
#include "engine/scene/Node.h"

#include <gtest/gtest.h>

#include "engine/action/Actions.h"
#include "engine/scene/Events.h"
#include "tests/support/HeadlessStage.h"

using namespace engine;

namespace {

// Joins the names in sibling order, so one string comparison checks the order; without children it
// gives "".
std::string Names(const Node* node) {
    std::string names;
    for (const Node* child : node->children())
        names += child->name();
    return names;
}

Node* Named(const char* name) {
    Node* node = Node::Create();
    node->SetName(name);
    return node;
}

struct NodeTest : testing::Test {
    HeadlessStage stage;
    Node* root = stage.root();
};

TEST_F(NodeTest, PointsGoToTheWorldAndBackThroughScaledMirroredAndTurnedParents) {
    // The inner point lies at 20 + 10 = 30 along the outer node's x axis. Scale 2 gives 100 + 60 =
    // 160 and scale -0.35 gives 100 - 10.5 = 89.5. The last row shows that scale comes before
    // rotation: 30 is mirrored to -30, and the clockwise quarter turn then puts it 30 above y =
    // 50.
    const struct {
        float scale_x, scale_y, degrees;
        Vec2 world;  // of the inner node's point (10, 0)
    } cases[] = {
        {1, 1, 0, {130, 50}},   {2, 0.5f, 0, {160, 50}}, {-0.35f, 0.35f, 0, {89.5f, 50}},
        {1, 1, 90, {100, 20}},  // clockwise
        {-1, 1, 90, {100, 80}},
    };
    Node* outer = Node::Create();
    Node* inner = Node::Create();
    root->AddChild(outer);
    outer->AddChild(inner);
    outer->SetPosition({100, 50});
    inner->SetPosition({20, 0});
    for (const auto& row : cases) {
        SCOPED_TRACE(testing::Message() << row.scale_x << " x " << row.scale_y << " at " << row.degrees);
        outer->SetScale(row.scale_x, row.scale_y);
        outer->SetRotation(row.degrees);
        const Vec2 world = inner->ToWorld({10, 0}), back = inner->ToLocal(world);
        EXPECT_NEAR(world.x, row.world.x, 1e-3f);
        EXPECT_NEAR(world.y, row.world.y, 1e-3f);
        EXPECT_NEAR(back.x, 10, 1e-3f);
        EXPECT_NEAR(back.y, 0, 1e-3f);
    }
    // A scale of 0 has no inverse, so ToLocal answers with the origin instead of dividing by zero.
    outer->SetScale(0, 1);  // a panel that begins to grow
    EXPECT_EQ(inner->ToLocal({300, 300}), (Vec2{0, 0}));
}

TEST_F(NodeTest, TheAnchorPointStandsAtThePosition) {
    Node* node = Node::Create();
    root->AddChild(node);
    node->SetContentSize({100, 40});
    node->SetAnchor({0.5f, 1});
    node->SetPosition({200, 300});
    node->SetScale(2);
    // The anchor is at (50, 40) in the node and at (100, 80) after scale 2, so the origin stands
    // at (200 - 100, 300 - 80).
    EXPECT_EQ(node->ToWorld(), (Vec2{100, 220}));
    EXPECT_EQ(node->AnchorToWorld(), (Vec2{200, 300}));
    EXPECT_EQ(node->ToLocalFromAnchor({210, 300}), (Vec2{5, 0}));
    EXPECT_EQ(node->bounding_box(), (Rect{100, 220, 200, 80}));
}

TEST_F(NodeTest, SiblingsStandByZAndThenByTheOrderOfAdding) {
    for (const char* name : {"a", "b", "c", "d"})
        root->AddChild(Named(name), 1);
    EXPECT_EQ(Names(root), "abcd");
    root->ChildByName("d")->SetZ(0);
    root->ChildByName("a")->SetZ(7);
    EXPECT_EQ(Names(root), "dbca");
    // Back at z 1, "a" returns before "b" and "c": a change of z keeps the rank by order of
    // adding.
    root->ChildByName("a")->SetZ(1);
    EXPECT_EQ(Names(root), "dabc");

    // Removing and adding again gives "b" a new rank, behind "c", while its z stays 1.
    const Retained<Node> b = root->ChildByName("b");
    b->RemoveFromParent();
    EXPECT_EQ(b->parent(), nullptr);
    root->AddChild(b);  // with its own z
    EXPECT_EQ(Names(root), "dacb");
}

TEST_F(NodeTest, AChildMovesToItsNewParentAndNeverBelowItself) {
    Node* first = Named("first");
    Node* second = Named("second");
    Node* child = Named("child");
    root->AddChild(first);
    root->AddChild(second);
    first->AddChild(child);
    second->AddChild(child);
    EXPECT_EQ(Names(first), "");
    EXPECT_EQ(child->parent(), second);
    EXPECT_TRUE(child->on_stage());

    // The expectation is set before the call that trips the check. The refused call must leave the
    // tree as it was, since a node below its own child would make a cycle.
    stage.ExpectFailedCheck("below itself");
    child->AddChild(second);
    EXPECT_EQ(second->parent(), root);
}

TEST_F(NodeTest, AParentThatEndsLeavesItsChildrenAlone) {
    const Retained<Node> child = Node::Create();
    Retained<Node> parent = Make<Node>();
    parent->AddChild(child);
    // This drops the last hold on the parent. The child must lose its parent pointer here, or
    // ToWorld would walk up into a destroyed node.
    parent = nullptr;
    EXPECT_EQ(child->parent(), nullptr);
    EXPECT_EQ(child->ToWorld(), (Vec2{0, 0}));
}

// A view's root is cleaned up at every change of screen and comes back later.
TEST_F(NodeTest, AfterACleanUpOnlyCallsAndActionsAreGone) {
    struct Skeleton : Node {
        void Animate(float delta) override { time += delta; }
        float time = 0;
    };
    const Retained<Node> view = Node::Create();
    auto* skeleton = MakeAutoreleased<Skeleton>();
    skeleton->SetAnimated(true);
    view->AddChild(skeleton);
    int touches = 0;
    bool late = false;
    TouchListener* listener = TouchListener::Create();
    listener->on_began = [&](const Touch&) { return ++touches, true; };
    Events::Get().Add(listener, skeleton);
    root->AddChild(view);
    skeleton->RunAction(Sequence({Delay(0.5f), Call([&] { late = true; })}));

    stage.Step(0.25f);
    // The clean-up ends the half-second sequence, but the animation flag and the touch listener
    // stay and work again once the view is back.
    view->RemoveFromParent(true);
    stage.Step(5);
    stage.Tap({1, 1});
    EXPECT_EQ(skeleton->time, 0.25f);
    EXPECT_EQ(touches, 0);

    root->AddChild(view);
    stage.Step(1);
    stage.Step(1);
    stage.Tap({1, 1});
    // 0.25 from before the removal plus two steps of 1; the 5 seconds off the stage are not
    // counted.
    EXPECT_GE(skeleton->time, 2.25f);
    EXPECT_EQ(touches, 1);
    EXPECT_FALSE(late);
}

TEST_F(NodeTest, WithoutACleanUpActionsRestAndGoOn) {
    const Retained<Node> node = Node::Create();
    node->RunAction(MoveTo(1, {100, 0}));  // started on a detached node
    stage.Step(5);
    root->AddChild(node);
    // An action's first step counts 0 seconds, so this frame only starts the move. After it 0.5 s
    // gives x = 50, and 0.25 s more after the pause gives 75.
    stage.Step();
    stage.Step(0.5f);
    node->RemoveFromParent(false);
    stage.Step(5);
    EXPECT_EQ(node->position().x, 50);
    root->AddChild(node);
    stage.Step(0.25f);
    EXPECT_EQ(node->position().x, 75);
}

TEST_F(NodeTest, ChildrenMayComeAndGoWhileTheyAreWalked) {
    struct Restless : Node {
        void Animate(float) override {
            ++animated;
            // The function is taken out of the member before it runs, so it runs once and stays
            // alive even if the member changes meanwhile.
            if (then) std::exchange(then, nullptr)();
        }
        int animated = 0;
        std::function<void()> then;
    };
    const auto add = [&] {
        const auto node = Make<Restless>();
        node->SetAnimated(true);
        root->AddChild(node);
        return node;
    };
    const Retained<Restless> first = add(), second = add(), third = add();
    Retained<Restless> late;
    // Changes the list of children in the middle of the walk: the second node is gone before its
    // turn, the third must not be skipped, and the late one waits for the next frame.
    first->then = [&] {
        first->RemoveFromParent();
        second->RemoveFromParent();
        late = add();
    };
    stage.Step();
    EXPECT_EQ(second->animated, 0);
    EXPECT_EQ(third->animated, 1);
    EXPECT_EQ(late->animated, 0);
    stage.Step();
    EXPECT_EQ(late->animated, 1);
}

// Buildings of the town map: themselves transparent, their parts visible and tinted.
TEST_F(NodeTest, OpacityAndColourPassDownByTheirFlags) {
    const struct {
        bool opacity, color;
        float passed_opacity;
        Color3 passed_color;
    } cases[] = {
        {true, false, 0.25f, Color3::kWhite},
        {false, true, 0.5f, Color3::kGrey},
    };
    Node* building = Node::Create();
    building->SetOpacity(128);
    building->SetColor(Color3::kGrey);
    // The building's own opacity is 128 / 255, about 0.5, so with the flag 0.5 * 0.5 = 0.25 goes
    // down; without it the 0.5 from above passes unchanged. The colour follows its own flag in the
    // same way.
    DrawState above;
    above.opacity = 0.5f;
    for (const auto& row : cases) {
        building->SetCascadeOpacity(row.opacity);
        building->SetCascadeColor(row.color);
        const DrawState below = building->ChildState(above, building->OwnState(above));
        EXPECT_NEAR(below.opacity, row.passed_opacity, 0.01f);
        EXPECT_EQ(below.color, row.passed_color);
    }
}

}  // namespace
