/*
 * Sends made-up finger touches through a headless stage and checks who receives them and whether
 * the touched object moves along. Listeners are put on a bone, a skeleton slot or a widget, and
 * their handlers write the phases they get into one shared string. A touch starts with a began
 * phase, which decides the receiver; the later phases go to that same receiver until the touch
 * ends, is cancelled or is let go. The last test clears or destroys the object from within its own
 * handler.
 */
#include "Implementary/GameObject/GameControlObject.h"

#include <memory>

#include "engine/ui/Panel.h"
#include "tests/Classes/GameObject/Doll.h"

using namespace engine;

namespace {

class GameControlObjectTest : public DollTest {
protected:
    // Writes down "name:phase" and lets the object follow the finger.
    GameControlObject::TouchHandler Note(std::string name) {
        return [this, name](Node*, TouchPhase phase, const engine::Touch&) {
            // The phase is written as a number: began is 0, moved 1, ended 2 and cancelled 3, so
            // "a0 a1 a2 " is a complete drag on a.
            told += name + std::to_string(static_cast<int>(phase)) + ' ';
            return true;
        };
    }
    void Touch(TouchPhase phase, Vec2 world, int id = 0) {
        stage.Touch(phase, world, id);
        // One frame passes after each touch, so the effects are in place before the test looks at
        // them.
        stage.Step();
    }

    std::string told;
};

TEST_F(GameControlObjectTest, ABoneFollowsTheFingerWhereItWasGrabbed) {
    Armature* doll = AddDoll({200, 300});
    GameControlObject object;
    object.InitAniObj(doll, true);
    object.RegisterTouchListener("body");
    object.RegisterTouchListener("body");  // replaces the first

    Touch(TouchPhase::kBegan, {205, 310}, 1);  // the second finger
    Touch(TouchPhase::kMoved, {400, 400}, 1);
    Touch(TouchPhase::kBegan, {205, 310});
    EXPECT_TRUE(object.is_fcous());
    EXPECT_EQ(doll->position(), (Vec2{200, 300}));
    // The grip is kept: the finger took hold 5 right of and 10 above the doll's position, so a
    // finger at (305, 510) puts the doll at (300, 500).
    Touch(TouchPhase::kMoved, {305, 510});
    EXPECT_EQ(doll->position(), (Vec2{300, 500}));

    object.set_touchable(false);  // lets go
    Touch(TouchPhase::kMoved, {0, 0});
    // Turning touches on again does not revive the old touch; the finger would have to begin anew.
    object.set_touchable(true);
    Touch(TouchPhase::kMoved, {0, 0});
    EXPECT_EQ(doll->position(), (Vec2{300, 500}));

    // Hiding an ancestor is enough to keep the bone from being touched.
    stage.root()->SetVisible(false);
    Touch(TouchPhase::kBegan, {305, 510});
    EXPECT_FALSE(object.is_fcous());
}

TEST_F(GameControlObjectTest, AnEndAwayFromTheBoneIsACancelledTouch) {
    Armature* doll = AddDoll({200, 300});
    GameControlObject object;
    object.InitAniObj(doll, true);
    object.AddBoneTouchListener("body", [&](Node* node, TouchPhase phase, const engine::Touch& touch) {
        // Note's own answer is dropped and false returned, so the object is not asked to follow.
        Note("body")(node, phase, touch);
        return false;
    });
    // The first end is still on the bone and arrives as 2; the second is far off it and arrives as
    // 3.
    for (const Vec2 end : {Vec2{205, 305}, Vec2{400, 300}}) {
        Touch(TouchPhase::kBegan, {200, 300});
        Touch(TouchPhase::kEnded, end);
    }
    EXPECT_EQ(told, "body0 body2 body0 body3 ");

    object.set_obj_type(kObjectMonster);  // takes touches on its whole area
    // This point is 90 right of and 35 above the doll's position, near the far corner of its 100
    // by 40 area.
    Touch(TouchPhase::kBegan, {290, 335});
    EXPECT_TRUE(object.is_fcous());
    Touch(TouchPhase::kEnded, {290, 335});
}

TEST_F(GameControlObjectTest, OfOverlappingSlotsTheFirstNameGetsTheWholeTouch) {
    AddSkeleton(R"({ "bones": [ { "name": "root" } ],
        "slots": [ { "name": "b", "bone": "root", "attachment": "b" }, { "name": "a", "bone": "root", "attachment": "a" } ],
        "skins": { "default": { "a": { "a": { "type": "boundingbox", "vertices": [0, 0, 40, 0, 40, 40, 0, 40] } },
                                "b": { "b": { "type": "boundingbox", "vertices": [0, 0, 80, 0, 80, 40, 0, 40] } } } },
        "animations": {} })");
    GameControlObject object;
    object.InitSpineObj(skeleton, true);
    object.AddSlotTouchListener("b", Note("b"));
    object.AddSlotTouchListener("a", Note("a"));
    // The name "0" sorts before "a", so this record would come first if it could take a touch.
    object.GetBoneSkinTouchInfo("0");  // an empty record takes nothing

    Touch(TouchPhase::kBegan, {120, 120});
    Touch(TouchPhase::kMoved, {160, 120});
    Touch(TouchPhase::kEnded, {160, 120});  // it has come along
    // The drag moved the skeleton 40 to the right and a is 40 wide, so this point lies past a but
    // still on the 80 wide b.
    Touch(TouchPhase::kBegan, {200, 120});
    Touch(TouchPhase::kCancelled, {200, 120});
    EXPECT_EQ(told, "a0 a1 a2 b0 b3 ");

    object.Clear();
    Touch(TouchPhase::kBegan, {160, 120});
    EXPECT_EQ(told, "a0 a1 a2 b0 b3 ");
    EXPECT_FALSE(Events::Get().HasTouchListener(skeleton));
}

TEST_F(GameControlObjectTest, HandlersMayClearAndEndTheirObject) {
    const Retained<Panel> panel = Make<Panel>();
    panel->SetContentSize({100, 100});
    stage.root()->AddChild(panel);
    const Vec2 inside = panel->ToWorld({50, 50});
    for (const TouchPhase last : {TouchPhase::kBegan, TouchPhase::kMoved, TouchPhase::kEnded}) {
        // The same panel serves all six rounds, so a listener or highlight left by one would show
        // up in the next.
        for (const bool end : {false, true}) {
            auto object = std::make_unique<GameControlObject>();
            object->InitObj(panel, true);
            object->AddWidgetTouchListener([&](Node*, TouchPhase phase, const engine::Touch&) {
                if (phase != last) return true;
                // Destroying the object may destroy this closure too, so nothing captured is read
                // after this line.
                end ? object.reset() : object->Clear();
                return true;
            });
            Touch(TouchPhase::kBegan, inside);
            Touch(TouchPhase::kMoved, inside);
            Touch(TouchPhase::kEnded, inside);
            EXPECT_EQ(object == nullptr, end);
            EXPECT_FALSE(Events::Get().HasTouchListener(panel));
            EXPECT_FALSE(panel->highlighted());
        }
    }
}

}  // namespace
