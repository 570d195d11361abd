/*
 * Sends touches, keys and acceleration samples through the stage and compares a diary with the
 * expected order of calls. Listeners write the name of their node and a digit for the phase, from
 * 0 for began to 3 for cancelled, so "child0 child2 " is a whole tap. Tree order, z, visibility
 * and the answers of the handlers decide who is asked. Some handlers change the tree while an
 * event is on its way.
 */
#include "engine/scene/Events.h"

#include <gtest/gtest.h>

#include "engine/base/Weak.h"
#include "engine/scene/Stage.h"
#include "tests/support/HeadlessStage.h"

using namespace engine;

namespace {

struct EventsTest : testing::Test {
    // A node whose listener claims every touch and writes down what it hears.
    Node* Add(const char* name, Node* parent, int z = 0, bool claims = true, bool swallows = true) {
        Node* node = Node::Create();
        node->SetName(name);
        parent->AddChild(node, z);
        Retained<TouchListener> listener = TouchListener::Create();
        listener->swallows = swallows;
        // Captures the bare pointer: a Retained inside the listener's own handlers would make it
        // hold itself and never be freed.
        const auto note = [this, listener = listener.get()](int phase) {
            diary += listener->node()->name() + std::to_string(phase) + " ";
        };
        listener->on_began = [note, claims](const Touch&) { return note(0), claims; };
        listener->on_moved = [note](const Touch&) { note(1); };
        listener->on_ended = [note](const Touch&) { note(2); };
        listener->on_cancelled = [note](const Touch&) { note(3); };
        Events::Get().Add(listener, node);
        return node;
    }
    std::string Tap() {
        stage.Tap({1, 1});
        // Hands over the diary and empties it, so each tap is judged by itself.
        return std::exchange(diary, "");
    }

    HeadlessStage stage;
    // Set from stage, so it has to be declared after it.
    Node* root = stage.root();
    std::string diary;
};

TEST_F(EventsTest, TheTopmostIsAskedFirstAndAClaimEndsTheSearch) {
    Node* below = Add("below", root);
    Node* above = Add("above", root);
    Node* child = Add("child", above);
    // With equal z the node added later lies on top, and a child lies above its parent. The child
    // claims and swallows, so neither of the others hears anything.
    EXPECT_EQ(Tap(), "child0 child2 ");
    below->SetZ(1);
    EXPECT_EQ(Tap(), "below0 below2 ");
    below->SetZ(-1);
    child->SetVisible(false);
    EXPECT_EQ(Tap(), "above0 above2 ");
    above->SetOpacity(0);
    EXPECT_EQ(Tap(), "above0 above2 ") << "opacity never matters";
    above->SetVisible(false);
    child->SetVisible(true);
    EXPECT_EQ(Tap(), "below0 below2 ") << "a child of an invisible node isn't asked";
    below->RemoveFromParent();
    EXPECT_EQ(Tap(), "");
}

TEST_F(EventsTest, UnclaimedOrUnswallowedTouchesGoOnToWhatLiesBelow) {
    Add("bottom", root);
    Add("shares", root, 1, true, false);
    Add("refuses", root, 2, false);
    // A refusal ends the matter for that listener, which gets no phase 2. One that claims without
    // swallowing lets the search go on, and both claimers then hear the end in the order they were
    // asked.
    EXPECT_EQ(Tap(), "refuses0 shares0 bottom0 shares2 bottom2 ");
}

TEST_F(EventsTest, FingersAreApart) {
    const auto node = Add("node", root);
    std::vector<Vec2> places;
    TouchListener* listener = TouchListener::Create();
    listener->on_began = [](const Touch&) { return true; };
    listener->on_ended = [&](const Touch& touch) {
        places.insert(places.end(), {touch.start, touch.location, touch.view_location});
    };
    // Takes off the listener that Add gave the node, which would otherwise swallow the touches
    // too.
    Events::Get().RemoveAll(node);
    Events::Get().Add(listener, node);
    stage.Touch(TouchPhase::kBegan, {10, 10}, 0);
    stage.Touch(TouchPhase::kBegan, {20, 20}, 1);
    stage.Touch(TouchPhase::kMoved, {11, 10}, 0);
    stage.Touch(TouchPhase::kEnded, {25, 20}, 1);
    stage.Step();
    // Only finger 1 ends, so there is one triple. The move of finger 0 in between must not disturb
    // its start, and the view location counts from the top: 960 - 20 = 940.
    EXPECT_EQ(places, (std::vector<Vec2>{{20, 20}, {25, 20}, {25, 940}}));
}

TEST_F(EventsTest, HandlersMayRemoveTheirNodeTheirListenerAndOthers) {
    Node* below = Add("below", root);
    Node* node = Node::Create();
    root->AddChild(node, 1);
    const Weak<Node> gone = node;
    TouchListener* listener = TouchListener::Create();
    listener->on_began = [&, listener](const Touch&) {
        diary += "began ";
        Events::Get().Remove(listener);
        // Clears the very function that is running, and the lines after it still use its captures.
        // Events must therefore keep the function alive until it has returned.
        listener->on_began = nullptr;
        below->RemoveFromParent();
        node->RemoveFromParent();
        return false;
    };
    Events::Get().Add(listener, node);
    // The handler refuses the touch, so the search goes on, but the node below has left the stage
    // by then and must not be asked.
    EXPECT_EQ(Tap(), "began ");
    EXPECT_FALSE(gone);
    EXPECT_EQ(Tap(), "");
}

TEST_F(EventsTest, KeysAndSamplesReachListenersOnTheStage) {
    const Retained<Node> node = Node::Create();
    KeyListener* key = KeyListener::Create();
    key->on_released = [&](int code) { diary += "key" + std::to_string(code) + " "; };
    Events::Get().Add(key, node);
    const auto listen = [&](Node* place, const char* name) {
        AccelerationListener* listener = AccelerationListener::Create();
        // The name is captured by value because the parameter is gone when a sample arrives.
        listener->on_sample = [this, name](const Acceleration&) { diary += name; };
        Events::Get().Add(listener, place);
    };
    listen(node, "node ");
    listen(nullptr, "fixed ");
    const auto send = [&] {
        stage.Key(kKeyBack);
        Stage::Get().InjectAcceleration({0, -1, 0, 0});
        stage.Step();
        return std::exchange(diary, "");
    };
    EXPECT_EQ(send(), "") << "off the stage, and the sensor is off";
    root->AddChild(node);
    Events::Get().SetAccelerometerEnabled(true);
    EXPECT_EQ(send(), "key6 node fixed ");
    node->RemoveFromParent();
    // A listener added without a node isn't tied to the tree and goes on hearing samples, while
    // the key and sample listeners of the removed node fall silent.
    EXPECT_EQ(send(), "fixed ");
}

}  // namespace
