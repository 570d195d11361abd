/*
 * Plays a collision between a dragged object and a resting one on a headless stage, frame by
 * frame. The hit animation drives it: its "touch" event makes the brush ask its target to accept,
 * and its "sign" event ends the brush's hit. Tests start a hit with OnHit, let Run pass the moment
 * they want, then read states and targets. Both objects have to be initialized, ready and active
 * first, which the fixture sees to.
 */
#include <memory>

#include "Implementary/GameObject/GameNegativeObject.h"
#include "Implementary/GameObject/GamePositiveObject.h"
#include "tests/Classes/GameObject/Doll.h"

using namespace engine;

namespace {

class Brush : public GamePositiveObject {
public:
    EAniId on_hit_ani_id() const override { return kDollHit; }
    using GamePositiveObject::OnHitEvent;
    // The using line keeps base overloads of this name visible, which the override would otherwise
    // hide.
    void OnHitEvent(const std::string& event) override {
        if (event == "touch") accepted = CollisionTarget();
        if (event == "sign") OnHitStop();
    }
    void CollisionTargetComplete(GameNegativeObject*) override { ++completed; }
    // With willing off the base is not asked at all, and OnHit then leaves no current target.
    bool OnHitMoment() override { return willing && GamePositiveObject::OnHitMoment(); }

    bool willing = true, accepted = false;
    int completed = 0;
};

class Cheek : public GameNegativeObject {
public:
    EAniId on_hit_ani_id() const override { return kDollHit; }
    // Accepting is the cheek's own hit, so afterwards its current target is the brush.
    bool OnCollision(GamePositiveObject* dragged) override { return OnHit(dragged); }
};

class CollisionTest : public DollTest {
protected:
    CollisionTest() {
        brush->InitPositiveObj(AddDoll({100, 100}), "body", true);
        cheek->InitNegativeObj(AddDoll({400, 400}), true);
        // 0.02 s is one frame: 0.02 * 60 + 0.5 = 1.7, cut to 1. Readiness comes with a frame, so
        // GoActive has to wait for it.
        Run(0.02f);
        EXPECT_TRUE(brush->is_lock() && brush->IsOnReady());
        brush->GoActive();
        cheek->GoActive();
        Run(0.02f);
    }
    void Touch(TouchPhase phase, Vec2 world) {
        stage.Touch(phase, world);
        Run(0.02f);
    }

    // Held by pointer so that a test can end one partner in the middle of a hit.
    std::unique_ptr<Brush> brush = std::make_unique<Brush>();
    std::unique_ptr<Cheek> cheek = std::make_unique<Cheek>();
};

TEST_F(CollisionTest, AHitWhileHeldReturnsToTheHandAndAReleaseGlidesHome) {
    Touch(TouchPhase::kBegan, {100, 100});
    EXPECT_TRUE(brush->IsOnControl());
    Touch(TouchPhase::kMoved, {390, 390});
    EXPECT_EQ(brush->node()->position(), (Vec2{390, 390}));

    brush->OnHit(cheek.get());
    EXPECT_TRUE(brush->IsOnHit() && brush->is_collision());
    // Half a second is frame 15 of the animation at 30 fps: past "touch" at 10, before "sign" at
    // 20.
    Run(0.5f);
    EXPECT_TRUE(brush->accepted && cheek->IsOnHit());
    EXPECT_EQ(cheek->current_target(), brush.get());
    // At 0.8 s, frame 24, "sign" has called OnHitStop, and the hit falls back to the held state it
    // began in.
    Run(0.3f);
    EXPECT_TRUE(brush->IsOnControl());
    EXPECT_EQ(brush->current_target(), nullptr);
    EXPECT_TRUE(cheek->IsPauseAni(kDollHit));
    const int frame = cheek->armature()->current_frame();
    cheek->OnHit(brush.get());  // goes on where it was stopped
    EXPECT_EQ(cheek->armature()->current_frame(), frame);
    cheek->OnCollisionComplete();
    EXPECT_EQ(brush->completed, 1);

    Touch(TouchPhase::kEnded, {390, 390});
    EXPECT_TRUE(brush->is_lock());
    // The brush stays locked while it glides, and is free once it is back where it was placed.
    Run(0.6f);
    EXPECT_TRUE(brush->IsOnActive());
    EXPECT_FALSE(brush->is_lock());
    EXPECT_EQ(brush->node()->position(), (Vec2{100, 100}));
}

TEST_F(CollisionTest, AHitFromRestEndsInRestAndARefusedOneHasNoTarget) {
    brush->OnHit(cheek.get());
    Run(0.8f);
    EXPECT_TRUE(brush->IsOnActive());
    EXPECT_FALSE(brush->is_collision());
    EXPECT_FALSE(brush->CollisionTarget());

    brush->willing = false;
    brush->OnHit(cheek.get());
    EXPECT_EQ(brush->current_target(), nullptr);
}

TEST_F(CollisionTest, WhatAKindAddsToTheEndOfAStepRunsOnceWithOrWithoutAnAnimation) {
    // A step ends through one of two overloads, with an animation or without. Both count into
    // released, so a double end would show as 2.
    class Comb : public GamePositiveObject {
    public:
        EAniId on_release_ani_id() const override { return animation; }
        void OnReleaseEvent(MovementEvent type) override {
            GamePositiveObject::OnReleaseEvent(type);
            if (type == MovementEvent::kComplete) ++released;
        }
        void OnReleaseEvent() override {
            GamePositiveObject::OnReleaseEvent();
            ++released;
        }
        EAniId animation = 0;
        int released = 0;
    };
    // 0 plays nothing; kDollLast takes 15 frames at 30 fps, half a second, well within Run(1).
    for (const EAniId animation : {0, static_cast<EAniId>(kDollLast)}) {
        Comb comb;
        comb.InitPositiveObj(AddDoll({}), true);
        comb.animation = animation;
        Run(0.02f);
        comb.OnRelease();
        Run(1);
        EXPECT_EQ(comb.released, 1) << animation;
        EXPECT_TRUE(comb.IsOnActive());
        comb.Clear();
    }
}

TEST_F(CollisionTest, WhatIsDoneVanishesUntilItIsActiveAgain) {
    cheek->GoPos({0, 0});
    cheek->OnDone();
    EXPECT_TRUE(cheek->IsOnDone());
    EXPECT_TRUE(cheek->node()->visible());
    // Hiding waits for the next frame, hence the check for a visible node just before.
    Run(0.02f);
    EXPECT_FALSE(cheek->node()->visible());
    cheek->GoActive();
    Run(0.02f);
    EXPECT_TRUE(cheek->node()->visible());
    EXPECT_EQ(cheek->node()->position(), (Vec2{400, 400}));
}

TEST_F(CollisionTest, PartnersMayEndInTheMiddleOfAHit) {
    brush->OnHit(cheek.get());
    cheek->OnHit(brush.get());
    // The brush's "touch" is still to come and finds no partner, so accepted stays false.
    cheek = nullptr;
    Run(0.5f);
    EXPECT_FALSE(brush->accepted);
    brush->OnHitStop();

    auto other = std::make_unique<Cheek>();
    other->InitNegativeObj(AddDoll({}), true);
    other->OnHit(brush.get());
    // The reverse case: the resting object finishes its hit after the dragged one is gone.
    brush = nullptr;
    other->OnCollisionComplete();
    Run(0.1f);
    EXPECT_EQ(other->current_target(), nullptr);
}

}  // namespace
