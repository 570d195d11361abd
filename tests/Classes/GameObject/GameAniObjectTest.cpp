/*
 * Runs the animation wrappers on a small armature doll, and on a skeleton built from inline JSON,
 * and checks which animations start, at which frame, and which callbacks are heard. The fixture
 * supplies the doll, the skeleton and a headless stage, and a wrapper is bound to its node by an
 * Init call before it is asked to play. Time passes through stage.Run, so callbacks write to a
 * counter or string that is compared after a known number of seconds. The order of the entries in
 * that string is part of the result.
 */
#include "Implementary/GameObject/GameAniObject.h"

#include "engine/scene/Sprite.h"
#include "Implementary/GameObject/GameAniEventObject.h"
#include "tests/Classes/GameObject/Doll.h"

using namespace engine;
using GameAniObjectTest = DollTest;

TEST_F(GameAniObjectTest, AMissingMovementShowsTheObjectAndLeavesNoReceivers) {
    Armature* doll = AddDoll({});
    doll->SetVisible(false);
    GameAniEventObject object;
    object.InitAniEventObj(doll, true);
    int heard = 0;
    // The call is qualified, so the base class's PlayAni runs on the event object. Though refused,
    // it makes the hidden doll visible.
    EXPECT_FALSE(object.GameAniObject::PlayAni(kDollNowhere, [&](auto...) { ++heard; }));
    EXPECT_FALSE(object.PlayFrameEventAni(99, [&](auto&) { ++heard; }));
    EXPECT_TRUE(doll->visible());
    // This plays the doll directly, past the wrapper. A receiver left behind by one of the refused
    // calls could hear it and raise the count.
    doll->Play("hit");
    stage.Run(1.1f);
    EXPECT_EQ(heard, 0);

    object.InitObj(stage.root(), false);
    EXPECT_FALSE(object.PlayAni(kDollWait) || object.IsPlayAni() || object.ResumeAni(kDollWait));
}

TEST_F(GameAniObjectTest, PlaysBackwardsFromTheMirrorOfThePresentFrame) {
    Armature* doll = AddDoll({});
    GameAniObject object;
    object.InitAniObj(doll, kDollHit, true);
    const struct {
        int frame;
        EAniId id;
        // The step shifts the landing frame: from frame 13 a step of 0 lands on 16 and a step of 5
        // on 19. The last row asks for a different movement from frame 25 and lands on 0.
        int step, expected;
    } cases[] = {{13, kDollHit, 5, 19}, {13, kDollHit, 0, 16}, {25, kDollLast, 1, 0}};
    for (const auto& row : cases) {
        doll->Play("hit");
        doll->GoToAndPlay(row.frame);
        EXPECT_TRUE(object.PlayReverseAni(row.id, row.step));
        EXPECT_EQ(doll->current_frame(), row.expected) << row.frame << " by " << row.step;
    }

    // Resuming is refused while the movement still runs and accepted once PauseAni has stopped it.
    EXPECT_FALSE(object.ResumeAni(kDollLast));
    object.PauseAni();
    EXPECT_TRUE(object.IsPauseAni(kDollLast));
    EXPECT_TRUE(object.ResumeAni(kDollLast));
    EXPECT_TRUE(object.IsPlayAni(kDollLast));
}

TEST_F(GameAniObjectTest, ChangesAndMeasuresItsBones) {
    Armature* doll = AddDoll({10, 20});
    doll->SetScale(2, 0.5f);
    GameAniObject object;
    object.InitAniObj(doll, true);
    // The area includes the doll's own scale: 200 by 20 under a scale of 2 and 0.5 is 100 by 40
    // unscaled. The world area has the same size, moved by the doll's position.
    EXPECT_EQ(object.GetObjArea(), (Rect{0, 0, 200, 20}));
    EXPECT_EQ(object.GetObjAreaInWorld(), (Rect{10, 20, 200, 20}));
    EXPECT_EQ(object.GetBoneArea("body"), (Rect{0, 0, 40, 40}));
    EXPECT_EQ(object.GetBone("pet"), nullptr);

    object.RemoveAniRes("body");
    const Sprite* before = object.GetBone("body");
    EXPECT_FALSE(before->visible());
    object.ChangeAniRes("body", 2);  // no such picture
    EXPECT_EQ(object.GetBone("body"), before);
    // The swap puts in a new, visible sprite although RemoveAniRes hid the old one, so a pointer
    // from GetBone must be fetched again afterwards.
    object.ChangeAniRes("body", 1);
    EXPECT_NE(object.GetBone("body"), before);
    EXPECT_TRUE(object.GetBone("body")->visible());
    EXPECT_EQ(doll->bone("body")->display_count(), 2);
    stage.ExpectFailedCheck("GameAniObject");
    object.ChangeAniRes("tail", 1);
}

TEST_F(GameAniObjectTest, HearsTheMovementItRemembersAndEveryFrameEvent) {
    Armature* doll = AddDoll({});
    GameAniEventObject object;
    object.InitAniEventObj(doll, true);
    std::string told;
    object.PlayMovementEventAni(kDollLast, [&](Armature::MovementEvent type) {
        told += "last" + std::to_string(static_cast<int>(type)) + ' ';
        // Starting another movement from inside the callback is allowed. It brings the frame
        // events touch and sign but no further "last" entry.
        if (type == Armature::MovementEvent::kComplete)
            object.PlayFrameEventAni(kDollHit, [&](const std::string& event) { told += event + ' '; });
    });
    stage.Run(2);
    EXPECT_EQ(told, "last0 last1 touch sign ");

    told.clear();
    object.PlayMovementEventAni(kDollLast, nullptr);  // the earlier callback still holds
    stage.Run(0.1f);
    EXPECT_EQ(told, "last0 ");
}

TEST_F(GameAniObjectTest, EventsOfAnEndedObjectAreDropped) {
    Armature* doll = AddDoll({});
    {
        GameAniEventObject passing;
        passing.InitAniEventObj(doll, true);
        // These receivers fail the test if they are called. The doll itself plays on to its end
        // without the wrapper.
        passing.PlayFrameEventAni(kDollHit, [](auto&) { FAIL(); });
        passing.SetEventMovementInfo("hit", [](auto) { FAIL(); });
    }
    stage.Run(1.5f);
    EXPECT_FALSE(doll->playing());
}

TEST_F(GameAniObjectTest, OfSkeletonAnimationsInARowTheLastOneIsHeard) {
    AddSkeleton(R"({ "bones": [ { "name": "root" } ], "slots": [], "skins": { "default": {} }, "animations": {
        "wait": { "bones": { "root": { "rotate": [ { "time": 0 }, { "time": 1, "angle": 5 } ] } } },
        "hit": { "bones": { "root": { "rotate": [ { "time": 0 }, { "time": 0.5, "angle": 90 } ] } } } } })");
    std::string told;
    const auto note = [&](const char* text) { return [&told, text](auto...) { told += text; }; };
    GameAniObject object;
    object.InitSpineObj(skeleton, true);
    EXPECT_FALSE(object.PlayMixSpine(kDollWait, 99, true, 0, false, {}, {}, {}, {}));
    EXPECT_TRUE(object.PlayMixSpine(kDollWait, kDollHit, true, 1.2f, false, note("start "), note("end "),
                                    note("complete "), {}));
    // The hit animation lasts 0.5 seconds and completes by 2, so it starts after 1 and no later
    // than 1.5. The first animation reports nothing, and "end" waits for StopSpine.
    stage.Run(1);
    EXPECT_EQ(told, "");
    stage.Run(1);
    EXPECT_EQ(told, "start complete ");
    object.StopSpine();
    EXPECT_EQ(told, "start complete end ");

    told.clear();
    // Here the second id plays first, and the callbacks belong to the first id, which takes over
    // between 0.9 and 1.2 seconds.
    EXPECT_TRUE(object.PlayMixBackSpine(kDollWait, kDollHit, false, false, 0.5f, note("start "), {}, {}, {}));
    stage.Run(0.9f);
    EXPECT_EQ(skeleton->current_animation(), "hit");
    EXPECT_EQ(told, "");
    stage.Run(0.3f);
    EXPECT_EQ(skeleton->current_animation(), "wait");
    EXPECT_EQ(told, "start ");
}
