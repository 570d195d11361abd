/*
 * Plays tools with scripted touches on a bench and checks how they are picked up, meet their
 * targets, hit and return home. Table rows and behaviour lists decide what a tool reacts to, so
 * the tests vary these and repeat similar gestures. A tool goes from active to control, for some
 * rows through a trigger stage, then to hit and back to active. Expectations right after a gesture
 * test its immediate effect; those after Run, Soon or ComesHome test what animations and glides
 * bring later. Loops set up a new bench before they create their objects again.
 */
#include "autoplay/FrontEndFlow.h"
#include "engine/scene/Stage.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/StaticShopTbl.h"
#include "Implementary/GameObject/Monster/GameLivelyMonster.h"
#include "Implementary/GameObject/Prop/ToolEvents.h"
#include "tests/Classes/GameObject/Bench.h"

using namespace engine;
using namespace lab;

namespace {

class ToolTest : public Bench {
protected:
    // Changes the part's row before creating the part, so that a single hit finishes it. With its
    // usual row a kLively part pauses after the first hit and needs another.
    GameMonster& HitOnlyOnce(Vec2 place) {
        PartRow(kLively).set_fsm_events({{107, 1}});
        return Part(kLively, place);
    }
    // On a new bench, under its lock picture unless it is owned.
    GameLivelyProp& LockedTool() {
        SetUpBench();
        ImageBox* lock = Image("Node_tool1", "Image_lock");
        // Shown before the tool is placed, so if it is hidden afterwards, the tool itself has
        // found its item owned.
        lock->SetVisible(true);
        auto& tool = *PropOfRow<GameLivelyProp>(kTool);
        Place(tool, kTool, lock);
        return tool;
    }
    // Sends a sample straight to the event dispatcher, with the other axes left at zero.
    static void Shake(double y) { Events::Get().Dispatch(Acceleration{.y = y}); }
};

TEST_F(ToolTest, ItHitsItsTargetUntilThatIsDoneAndThenGoesHomeByItself) {
    GameMonster& part = Part(kLively, kLeft);
    GameLivelyProp &tool = Tool(kTool), &other = Tool(kOtherTool);
    Drag(kHome, kMiddle);
    EXPECT_TRUE(tool.IsOnControl() && IsAt(tool, kMiddle));
    EXPECT_EQ(RuntimeInfo::SharedPropCollection()->current_game_prop(), &tool);
    // While one tool is held the others take no touches; they are enabled again once it is home.
    EXPECT_FALSE(other.widget_node()->enabled());
    // The held tool's parent is raised so that it is drawn above its neighbours, and drops back to
    // 0 after the return.
    EXPECT_GT(tool.node()->parent()->z(), 0);

    Move(kLeft);
    EXPECT_TRUE(tool.IsOnHit() && part.IsOnHit());
    Run(1);  // the part has paused at its sign frame, with a hit left
    EXPECT_TRUE(part.IsPauseAni());
    EXPECT_FALSE(tool.IsTargetsAllClear());
    Lift();
    ASSERT_TRUE(ComesHome(tool));
    EXPECT_TRUE(other.widget_node()->enabled());
    EXPECT_FALSE(tool.GetFulfilSign()->visible() || tool.is_used());

    Drag(kHome, kLeft);  // the paused hit ends
    ASSERT_TRUE(Soon([&] { return tool.IsOnControl(); }));
    Lift();
    ASSERT_TRUE(ComesHome(tool));
    // Forgets what the tool has noted about its targets, so that the next drag starts afresh on
    // the same part.
    tool.ResetTargetsInfo();
    Drag(kHome, kLeft);
    // With its targets cleared the tool leaves by itself, whereas in the earlier rounds it went
    // home after the finger was lifted.
    ASSERT_TRUE(ComesHome(tool));  // the finger is still down
    EXPECT_TRUE(tool.IsTargetsAllClear() && tool.is_used());
    ASSERT_TRUE(Soon([&] { return part.IsOnDone(); }));
    Lift();
    EXPECT_FALSE(IsShown(part));

    game.player.TouchAt(kHome);
    ASSERT_TRUE(ComesHome(tool));
    EXPECT_TRUE(tool.GetFulfilSign()->visible());
    EXPECT_EQ(tool.node()->parent()->z(), 0);
}

TEST_F(ToolTest, AnAnimatedOneIsHeldByItsBoneAndMakesContactAtItsFrame) {
    GameMonster& part = Part(kLively, kLeft);
    GameLivelyProp& tool = Tool(kAnimatedTool);
    Drag(kHome, kLeft);
    // The tool's own hit animation has begun, but the part reacts only when that animation reaches
    // its contact frame, which has passed by 0.55 seconds.
    EXPECT_TRUE(tool.IsOnHit() && part.IsOnActive());
    Run(0.55f);
    EXPECT_TRUE(tool.IsOnControl() && part.IsOnHit());
    Lift();
    Run(0.7f);
    EXPECT_EQ(tool.armature()->movement(), "release");
    // Locked while the release animation plays, so that it can't be picked up again on its way
    // home.
    EXPECT_TRUE(tool.is_lock());
    EXPECT_TRUE(ComesHome(tool));
    for (const char* sound : {"counting", "panel_open", "camera"})
        EXPECT_EQ(Heard(sound), 1) << sound;
}

TEST_F(ToolTest, ItStaysInItsRangeAndTakesOnlyThePhasesOfItsRow) {
    GameLivelyProp& tool = Tool(kTool);
    Drag(kHome, {5, 950});
    // The place is clamped on each axis: x runs from 50 to 590 and y from 50 to 910, so (5, 950)
    // becomes (50, 910).
    EXPECT_EQ(PlaceOf(tool), (Vec2{50, 910}));
    Move({635, 5});
    EXPECT_EQ(PlaceOf(tool), (Vec2{590, 50}));
    // A cancelled touch must send the tool home just as a lifted finger does.
    Finger(TouchPhase::kCancelled, kMiddle);
    ASSERT_TRUE(ComesHome(tool));

    // Each row leaves out one phase. Without 53 the tool isn't picked up, without 54 it is held
    // but doesn't follow, and without 55 it misses the lift. The last row has to stay last,
    // because the tool is still held after it.
    const struct {
        IntLists events;
        bool held, moves;
    } cases[] = {{{{54}, {55}}, false, false}, {{{53}, {55}}, true, false}, {{{53}, {54}}, true, true}};
    for (const auto& [events, held, moves] : cases) {
        // Takes effect on a tool that already exists, because the row is consulted when a touch
        // arrives.
        PropRow(kTool).set_fsm_events(events);
        Press(kHome);
        EXPECT_EQ(tool.IsOnControl(), held);
        if (held) Move(kMiddle);
        EXPECT_EQ(IsAt(tool, kMiddle), moves);
        Lift();
        Run(1);
    }
    EXPECT_TRUE(tool.IsOnControl());  // it never hears the end
}

TEST_F(ToolTest, TheFirstOpenTargetWinsUnlessSomethingIsInTheWay) {
    PartRow(kOtherLively).set_fsm_events({{107, 1}});
    GameMonster &first = Part(kOtherLively, kLeft), &second = Part(kLively, kLeft),
                &plain = Part(kPlain, kRight);
    PropRow(kTool).set_targets({{kObjectGood, 1}, {kObjectMonster, kOtherLively, kLively}});
    // Entry 59 names a part that blocks the tool. kPlain stands at kRight, far from the contact,
    // so it blocks by being awake and not by where it lies.
    PropRow(kTool).set_fsm_events({{50}, {51}, {53}, {54}, {55}, {59, kPlain}});
    GameLivelyProp& tool = Tool(kTool);
    Drag(kHome, kLeft);
    EXPECT_TRUE(tool.IsOnControl());

    plain.Sleep();
    first.Sleep();
    // CheckTarget is more than a query: it marks the target it returns as in collision, and a
    // marked target isn't offered again until the info is reset.
    EXPECT_EQ(tool.CheckTarget()->id(), kLively);
    EXPECT_EQ(tool.CheckTarget(), nullptr);  // that one is in collision now
    tool.ResetTargetsInfo();
    first.Awake();
    Move(kLeft);
    // Both parts lie in the same place, so the order of the ids in the target row decides and the
    // second part stays untouched.
    EXPECT_TRUE(tool.IsOnHit() && first.IsOnHit() && second.IsOnActive());
}

TEST_F(ToolTest, ALockedOneOpensAsItsShopItemSays) {
    // One row for each kind of lock. With a button, a box must come up and is answered with it;
    // without one, no box may appear and the tool stays locked. The price is what the wallet must
    // lose, and stays_open tells whether the lock is still gone on a new bench. The refused
    // purchase comes before the accepted one, since both use the same shop item, which is owned
    // afterwards.
    const struct {
        EShopItemUnlockType unlock;
        EShopItemLimitType limit = kLimitPermanent;
        const char* button = nullptr;  // of the box that comes
        EStringId text = 0;
        bool opens = false, stays_open = false;
        WealthPackage price = {};
    } cases[] = {
        {kUnlockCoin, kLimitPermanent, "Image_no"},
        {kUnlockCoin, kLimitPermanent, "Image_yes", 0, true, true, {100, 0}},
        {kUnlockGem, kLimitPermanent, "Image_yes", 0, true, true, {0, 2}},
        {kUnlockVideo, kLimitPermanent, "Image_unlock_video", 0, true, true},
        {kUnlockCoin, kLimitTemporary, "Image_yes", 0, true, true, {100, 2}},
        {kUnlockCoin, kLimitConsumable, "Image_yes", 0, true, false, {100, 2}},
        {7, kLimitPermanent, "Image_ok", 16},
        {8, kLimitPermanent, "Image_ok", 18},
        {kUnlockGift, kLimitPermanent, "Image_ok", 17},
        {3},
        {6},
        {10},
        {11},
        {12},
    };
    // Drawing is thinned out while the long table runs and set back to each frame at the end.
    Stage::Get().DrawOnlyEvery(1000);
    EconomyList& wallet = *UserInfo::SharedUserInfo()->GetEconomyList();
    // Covers the whole table: the paying rows take 300 coins and 6 gems together.
    wallet.EconomyForceProduce({1000, 10});
    for (const auto& row : cases) {
        // The row is a reference into the array, so the difference is its index, which names the
        // case in a failure.
        SCOPED_TRACE(&row - cases);
        // Looks for a prop item with the wanted unlock and limit types and ties the tool to it.
        // The loop doesn't stop at a match, so the last one counts.
        for (const auto& [id, item] : StaticShopTbl::SharedStaticShopTbl()->static_shop_tbl())
            if (item->obj_type() == kObjectProp && item->unlock_type() == row.unlock &&
                item->limit_type() == row.limit)
                PropRow(kTool).set_shop_item_id(id);
        GameLivelyProp& tool = LockedTool();
        // A copy taken for each row, so that the differences below show what this row alone has
        // cost.
        const WealthPackage before = wallet.user_economy();
        game.player.TouchAt(kHome);
        EXPECT_TRUE(tool.IsOnActive() && tool.lock_node()->visible());

        bench->SetVisible(false);  // it lies over the box
        EXPECT_EQ(ScriptedPlayer::IsShown(kViewMsgBox, "Panel_bg"), row.button != nullptr);
        if (row.text != 0) {
            EXPECT_EQ(ScriptedPlayer::Read(kViewMsgBox, "Text_content"), TextOf(row.text));
        }
        // Rows without a button pass here without looking for a box.
        ASSERT_TRUE(!row.button || AnswerBox(game.player, row.button));
        Run(row.opens ? 3 : 0.5f);
        bench->SetVisible(true);
        EXPECT_EQ(tool.lock_node()->visible(), !row.opens);
        EXPECT_EQ(before.coin - wallet.user_economy().coin, row.price.coin);
        EXPECT_EQ(before.gem - wallet.user_economy().gem, row.price.gem);
        if (row.opens) {
            Press(kHome);
            EXPECT_TRUE(tool.IsOnControl());
            Lift();
        }
        // Builds the bench anew, after which the earlier tool reference must not be used. A
        // permanent or temporary purchase is still open then; a consumable one is locked again.
        EXPECT_EQ(LockedTool().lock_node()->visible(), !row.stays_open);
    }
    Stage::Get().DrawOnlyEvery(1);
}

TEST_F(ToolTest, OneLocksAnotherUntilItLetsItGoOrAContactDoes) {
    // Entry 57 names the prop that LockProp and UnlockProp act on.
    PropRow(kTool).set_fsm_events({{57, kOtherTool}});
    GameLivelyProp &keeper = Tool(kTool), &other = Tool(kOtherTool);
    keeper.LockProp();
    game.player.TouchAt(kOtherHome);
    // A tap on a locked tool is ignored, so it remains active and isn't picked up.
    EXPECT_TRUE(other.IsOnActive());
    keeper.UnlockProp();
    Press(kOtherHome);
    EXPECT_TRUE(other.IsOnControl());
    Lift();

    for (const bool unlocks : {false, true}) {
        SetUpBench();
        Part(kLively, kLeft);
        GameLivelyProp& tool = Tool(kAnimatedTool, unlocks ? IntLists{{kContactUnlocks}} : IntLists{});
        Drag(kHome, kLeft);
        // Locked by hand after the hit has begun but before its contact frame. The contact must
        // lift the lock when the behaviour is set, and leave it alone otherwise.
        tool.Lock();
        Lift();
        Run(0.6f);
        EXPECT_EQ(tool.is_lock(), !unlocks);
    }
}

TEST_F(ToolTest, ItWaitsForTheToolThatMustComeFirst) {
    GameMonster& part = Part(kLively, kLeft);
    // Entry 56 names the tool whose work has to be finished first.
    PropRow(kOtherTool).set_fsm_events({{53}, {55}, {56, kTool}});
    GameLivelyProp &first = Tool(kTool), &second = Tool(kOtherTool);
    game.player.TouchAt(kOtherHome);
    Run(0.4f);
    EXPECT_TRUE(second.IsOnActive() && second.is_lock());
    // The tap on the wrong tool makes the right one hop as a hint, and the tapped one stays locked
    // until the hop is over.
    EXPECT_GT(PlaceOf(first).y, kHome.y);
    game.player.TouchAt(kHome);  // cuts the hop short
    EXPECT_TRUE(Soon([&] { return !second.is_lock(); }));

    first.Clear();  // nothing to hop
    game.player.TouchAt(kOtherHome);
    EXPECT_TRUE(second.IsOnActive() && !second.is_lock());
    // The condition is the state of the first tool's part: once that is gone, the second tool can
    // be picked up.
    part.GoGone();
    Press(kOtherHome);
    EXPECT_TRUE(second.IsOnControl());
}

TEST_F(ToolTest, OneThatStartsHiddenIsWokenByAnotherAndSlidesThroughTheWindow) {
    // These entries make the tool start asleep. Sending 60 slides it in from 400 to the right of
    // its home, and 61 slides it back out there.
    PropRow(kOtherTool).set_fsm_events({{60}, {61}, {62}});
    GameLivelyProp &tool = Tool(kTool, {{kPickUpWakesProps, kOtherTool}}), &other = Tool(kOtherTool);
    EXPECT_FALSE(IsShown(other) || tool.IsAwakeItemComplete());
    game.player.TouchAt(kHome);
    EXPECT_TRUE(IsShown(other));
    ASSERT_TRUE(ComesHome(tool));
    // Replaces the behaviours of the existing tool, so the next pick-up hides the prop that the
    // previous one woke.
    HandlerRow(kTool).set_fsm_events({{kPickUpHidesProps, kOtherTool}});
    game.player.TouchAt(kHome);
    EXPECT_FALSE(IsShown(other));

    other.HandleFsmEvent(60);
    EXPECT_TRUE(IsShown(other) && IsAt(other, kOtherHome + Vec2{400, 0}));
    Run(1.2f);
    EXPECT_TRUE(IsAt(other, kOtherHome));
    other.HandleFsmEvent(61);
    Run(0.7f);
    EXPECT_TRUE(IsAt(other, kOtherHome + Vec2{400, 0}));
}

// Each way in which a tool hits without being rubbed on its target.
TEST_F(ToolTest, EveryWayToAHitEndsWithTheTargetDoneAndTheToolAtHome) {
    // A row holds the behaviours under test, whether the tool gets a trigger stage before its hit,
    // and the gesture that should lead to the hit. The gestures are stored as functions because
    // they must run after the bench has been set up.
    const struct {
        const char* way;
        bool triggers;
        IntLists behaviours;
        std::function<void()> play;
    } cases[] = {
        {"picked up", false, {{kPickUpHitsAll}}, [&] { Press(kHome); }},
        {"picked up, without rocking", false, {{kPickUpTriggersAll}}, [&] { Press(kHome); }},
        {"gone at the hit", false, {{kHitJumpsHome}}, [&] { Drag(kHome, kLeft); }},
        {"on arrival",
         true,
         {{kArrivalHits}},
         [&] {
             // The finger stops 80 to the right of the part. That is close enough for the trigger,
             // and the tool glides the rest of the way by itself.
             Drag(kHome, kLeft + Vec2{80, 0});
         }},
        {"at the trigger's end", true, {{kTriggerEndHits}}, [&] { Drag(kHome, kLeft); }},
        {"tapped",
         true,
         {{kTapInTriggerHits}},
         [&] {
             // The pause lets the glide finish, so that the press lands on the resting tool and
             // counts as a tap.
             Drag(kHome, kLeft + Vec2{80, 0}), Lift(), Run(1), Press(kLeft);
         }},
        {"dropped", true, {{kDropInTriggerHits}}, [&] { Drag(kHome, kLeft), Lift(); }},
        {"shaken", true, {{kShakeHits}}, [&] { Drag(kHome, kLeft), Run(1), Shake(0), Shake(1), Shake(-1); }},
    };
    for (const auto& [way, triggers, behaviours, play] : cases) {
        SCOPED_TRACE(way);
        SetUpBench();
        if (triggers) Triggers(kTool);
        // One hit must be enough, as each gesture is played once.
        GameMonster& part = HitOnlyOnce(kLeft);
        GameLivelyProp& tool = Tool(kTool, behaviours);
        play();
        EXPECT_TRUE(Soon([&] { return part.IsOnDone(); }));
        EXPECT_TRUE(ComesHome(tool));
        EXPECT_TRUE(tool.IsTargetsAllClear());
        // Listening for shakes must have ended after each way, including the one that used it.
        EXPECT_FALSE(Events::Get().accelerometer_enabled());
        // Several gestures leave the finger down, so the way home above was made without a lift.
        // Lifting here keeps the touch from reaching into the next row.
        Lift();
    }
}

// The tool has glided onto its target. The finger takes it again, moves on a little and lets go.
TEST_F(ToolTest, WhatItDoesWhileItRestsOnItsTarget) {
    // Expected results for one set of behaviours: how often the trigger sound is heard, whether
    // the tool follows the finger, and whether the target is paused after the lift. The fourth row
    // shows that choosing a skin cancels the pause.
    const struct {
        IntLists behaviours;
        int triggers = 1;
        bool follows = false, pauses_target = false;
    } cases[] = {
        {.behaviours = {{kArrivalTriggersAgain}}, .triggers = 2},
        {.behaviours = {{kMoveInTrigger}}, .follows = true},
        {.behaviours = {{kDropInTriggerPausesTarget}}, .pauses_target = true},
        {.behaviours = {{kDropInTriggerPausesTarget}, {kChoosesSkin, 7}}},
        {.behaviours = {{kArrivalHitsLater, 1}, {kDropInTriggerShowsTarget}}},  // neither is bound
    };
    game.ExpectFailedCheck("function:OnTriggerMoment");  // a skin is chosen in the dress menu
    for (const auto& row : cases) {
        SCOPED_TRACE(&row - cases);
        SetUpBench();
        // Heard counts since the last clearing, so sounds from the previous row would spoil the
        // number of triggers.
        sounds.clear();
        Triggers(kTool);
        GameMonster& part = Part(kLively, kLeft);
        GameLivelyProp& tool = Tool(kTool, row.behaviours);
        // Dropped 60 beside the part; the time that follows lets it glide on before the finger
        // takes it again.
        Drag(kHome, kLeft + Vec2{60, 0});
        Lift();
        Run(0.7f);
        Drag(kLeft, kLeft + Vec2{30, 0});
        EXPECT_TRUE(IsAt(tool, kLeft + Vec2{row.follows ? 30.0f : 0, 0}));
        Lift();
        Run(1.2f);
        EXPECT_TRUE(tool.IsOnTrigger());
        EXPECT_EQ(part.IsPauseAni(), row.pauses_target);
        EXPECT_EQ(Heard("panel_close"), row.triggers);
    }

    // The bench of the last row is still in place, with the tool resting on its target. The two
    // handlers are called directly, as no touch leads to them.
    GameLivelyProp& tool = *PropOfRow<GameLivelyProp>(kTool);
    tool.current_target()->SetVisible(false);
    game.player.TouchAt(PlaceOf(tool));
    EXPECT_FALSE(IsShown(*tool.current_target()));
    tool.prop_ontrigger_touchend_cause_reset_monster(kDropInTriggerShowsTarget);
    EXPECT_TRUE(IsShown(*tool.current_target()));
    tool.prop_ontrigger_delay_cause_onhit(kArrivalHitsLater);
    // The row asks for a delay of 1, so the tool still waits after 0.8 seconds and hits soon
    // after.
    Run(0.8f);
    EXPECT_TRUE(tool.IsOnTrigger());
    EXPECT_TRUE(Soon([&] { return tool.IsOnHit(); }));
}

TEST_F(ToolTest, OneThatHitsByTapsStaysOnItsTargetForTheNextTap) {
    Triggers(kTool);
    GameMonster& part = Part(kLively, kLeft);
    GameLivelyProp& tool = Tool(kTool, {{kTapInTriggerHits}});
    Drag(kHome, kLeft);
    Lift();
    Run(0.7f);
    game.player.TouchAt(kLeft);
    // The tool mustn't be locked here, or the next tap would be lost.
    EXPECT_TRUE(tool.IsOnHit() && IsAt(tool, kLeft) && !tool.is_lock());
    EXPECT_TRUE(Soon([&] { return tool.IsOnTrigger() && !tool.is_lock(); }));
    EXPECT_FALSE(part.IsHitDone());
}

TEST_F(ToolTest, PartsOfTheOtherKindsTakeItsHitOrLetItGo) {
    for (const int kind : {kPlain, kDragged, kSkin, kBoard}) {
        SCOPED_TRACE(kind);
        SetUpBench();
        Aim(kTool, {kind});
        // The comparison relies on the order of the kind constants. Kinds up to kDragged are
        // created at a place, the others from a picture on the bench.
        GameMonster& part = kind <= kDragged ? Part(kind, kLeft) : Part(kind, PartImage("Image_part1"));
        GameLivelyProp& tool = Tool(kTool);
        Drag(kHome, kLeft);
        EXPECT_EQ(tool.current_target(), &part);
        Run(2);
        // Every kind is accepted as the current target, but only the dragged one is finished by
        // the hit. With the others the tool goes home with its target still open.
        EXPECT_EQ(part.IsOnDone(), kind == kDragged);
        Lift();
        EXPECT_TRUE(ComesHome(tool));
        EXPECT_EQ(tool.IsOnlyOneTargetClear(), kind == kDragged);
    }
}

TEST_F(ToolTest, AClearedToolNoLongerWaitsForAShake) {
    Triggers(kTool);
    GameMonster& part = HitOnlyOnce(kLeft);
    GameLivelyProp& tool = Tool(kTool, {{kShakeHits}});
    Drag(kHome, kLeft);
    Run(1);
    // The first sample is the reference and 0.8 stays under the limit, so the tool keeps waiting.
    Shake(0), Shake(0.8);
    EXPECT_TRUE(tool.IsOnTrigger() && Events::Get().accelerometer_enabled());
    tool.Clear();
    // Clearing must switch off the accelerometer, or a later shake would reach a tool that has
    // been put away. The part is left unhit.
    EXPECT_FALSE(Events::Get().accelerometer_enabled());
    EXPECT_TRUE(part.IsOnActive());
}

TEST_F(ToolTest, OneThatJumpsHomeIsNotPulledBackByTheFinger) {
    Part(kLively, kLeft);
    GameLivelyProp& tool = Tool(kAnimatedTool, {{kDropInHitJumpsHome}});
    Drag(kHome, kLeft);
    Lift();
    // Checked without running any time, as this is a jump and not the usual glide.
    EXPECT_TRUE(IsAt(tool, kHome));
    ASSERT_TRUE(ComesHome(tool));

    SetUpBench();
    Part(kLively, kLeft);
    Triggers(kTool);
    GameLivelyProp& plain = Tool(kTool, {{kTriggerJumpsHome}});
    Drag(kHome, kLeft);
    // The finger is still down at the part and isn't lifted, yet it must not drag the tool back
    // there.
    EXPECT_TRUE(IsAt(plain, kHome));
    EXPECT_TRUE(ComesHome(plain));
}

TEST_F(ToolTest, LeavingTheTargetStopsTheHitAndTheHelperSlidesInAndOut) {
    GameMonster& part = Part(kLively, kLeft);
    GameLivelyProp& helper = Tool(kOtherTool);
    // The numbers after the prop are distances to slide: the helper comes in over 200 from the
    // left and goes out 90 to the right.
    GameLivelyProp& tool = Tool(kTool, {{kLeavingTargetStopsHit},
                                        {kPickUpSlidesPropIn, kOtherTool, 200},
                                        {kDropInHitSlidesPropOut, kOtherTool, 90}});
    // Put to sleep first, so that its showing up is the work of the pick-up.
    helper.Sleep();
    Press(kHome);
    EXPECT_TRUE(IsShown(helper));
    EXPECT_LT(PlaceOf(helper).x, kOtherHome.x - 50);
    Move(kLeft);
    Move(kLeft + Vec2{100, 0});  // edge to edge
    EXPECT_TRUE(tool.IsOnHit());
    Move(kLeft + Vec2{101, 0});
    // One unit past the touching edges ends the contact. The part only pauses, and returning to it
    // resumes the hit.
    EXPECT_TRUE(tool.IsOnControl() && part.IsPauseAni());

    Move(kLeft);
    EXPECT_TRUE(tool.IsOnHit() && !part.IsPauseAni());
    Lift();
    Run(0.7f);
    EXPECT_TRUE(!IsShown(helper) && IsAt(helper, kOtherHome + Vec2{90, 0}));
}

TEST_F(ToolTest, LiftingTheFingerEndsTheReaction) {
    GameMonster& part = Part(kLively, kLeft);
    GameLivelyProp& tool = Tool(kTool, {{kDropEndsReaction}});
    Drag(kHome, kLeft);
    Lift();
    EXPECT_TRUE(part.IsPauseAni());
    // The collision mark must go as well, since a marked target wouldn't be offered to the tool
    // again.
    EXPECT_FALSE(tool.GetTargetInfo(&part)->is_collision());
    EXPECT_TRUE(ComesHome(tool));
}

TEST_F(ToolTest, ATapHitsAndTheNextOneEnds) {
    PropRow(kAnimatedTool).set_fsm_events({{52, kHandle}});
    GameLivelyProp& other = Tool(kOtherTool);
    // The first tap starts the hit and the next one ends it. As no part lies on the bench, the
    // contact finds no taker, and that refusal is passed on to the other tool.
    GameLivelyProp& tool = Tool(kAnimatedTool, {{kTapHitsOrEnds},
                                                {kHitEndTime, 3},
                                                {kRefusalMakesPropHit, kOtherTool},
                                                {kDoneMakesPropDone, kOtherTool}});
    game.player.TouchAt(kHome);
    EXPECT_TRUE(tool.IsOnHit());
    Run(0.55f);
    EXPECT_TRUE(other.IsOnHit());  // nothing took the contact
    ASSERT_TRUE(Soon([&] { return tool.IsOnActive(); }));
    game.player.TouchAt(kHome);
    EXPECT_EQ(tool.armature()->movement(), "done");
    EXPECT_TRUE(Soon([&] { return other.IsOnActive(); }));
}

TEST_F(ToolTest, ToolsThatNameEachOtherWorkTogetherAndStop) {
    Triggers(kAnimatedTool);
    PropRow(kAnimatedTool).set_fsm_events({{51}, {52, kHandle}, {53}, {54}, {55}});
    Triggers(kOtherTool);
    Part(kLively, kLeft);
    // Each tool names the other for its release, so one release calls for the next. The chain must
    // stop after both are let go instead of going round.
    GameLivelyProp& other = Tool(kOtherTool, {{kReleaseReleasesProp, kAnimatedTool}});
    GameLivelyProp& tool = Tool(kAnimatedTool, {{kArrivalTriggersProp, kOtherTool},
                                                {kTriggerEndMakesPropHit, kOtherTool},
                                                {kReleaseReleasesProp, kOtherTool}});
    Drag(kHome, kLeft);
    EXPECT_TRUE(Soon([&] { return other.IsOnTrigger(); }));
    EXPECT_TRUE(Soon([&] { return other.IsOnHit(); }));
    Lift();
    // Released once more after the lift, which must not keep either tool from coming home.
    tool.OnRelease();
    EXPECT_TRUE(ComesHome(tool) && ComesHome(other));
}

TEST_F(ToolTest, ASecondToolJoinsTheHitAndIsSentHome) {
    const int ways[] = {kHitEndSendsPropHome, kAllClearSendsPropHome, kTargetClearSendsPropHome};
    for (const int way : ways) {
        SCOPED_TRACE(way);
        SetUpBench();
        HitOnlyOnce(kLeft);
        GameLivelyProp& other = Tool(kOtherTool, {});
        Tool(kAnimatedTool, {{way, kOtherTool}});
        // The second tool is placed and set to hit by hand without a target. It is never touched,
        // so only the behaviour of the first tool can send it home.
        other.GoPos(kMiddle);
        other.OnHit(nullptr);
        Drag(kHome, kLeft);
        Run(0.5f);
        // Too early for any of the three ways, because the first tool's hit is still going on; 0.9
        // seconds later it is over.
        EXPECT_TRUE(IsAt(other, kMiddle));
        Run(0.9f);
        Lift();
        EXPECT_TRUE(ComesHome(other));
    }

    SetUpBench();
    GameMonster& part = Part(kLively, kLeft);
    // Starts the part's reaction through the other tool, a little ahead of the late one.
    Tool(kOtherTool, {}).OnHit(&part);
    Run(0.05f);
    GameLivelyProp& late = Tool(kAnimatedTool, {{kHitFollowsPropsTarget, kOtherTool}});
    late.OnHit(nullptr);
    Run(0.25f);
    // A tool that joins late takes up the frame its partner's target has reached. Starting from
    // the beginning would leave it behind, and two frames are allowed for rounding.
    EXPECT_NEAR(late.armature()->current_frame(), part.armature()->current_frame(), 2);
}

TEST_F(ToolTest, OneToolShowsAnotherWhichDoesTheWorkAndFliesBackIntoIt) {
    GameMonster &part = HitOnlyOnce(kLeft), &last = Part(kPlain, kRight);
    Triggers(kTool);
    Aim(kOtherTool, {kLively});
    // The last number is the delay before the other tool is shown. It is counted from the arrival,
    // so after 1.2 seconds, glide included, nothing is to be seen yet.
    GameLivelyProp& box = Tool(kTool, {{kArrivalShowsProp, kOtherTool, 1}});
    GameLivelyProp& other = Tool(kOtherTool, {{kAllClearFliesIntoProp, kTool},
                                              {kAllClearSendsPropHome, kTool},
                                              {kAllClearEndsMonster, kPlain},
                                              {kTargetClearSendsPropHome, kTool}});
    // Must be asleep, or its later appearance would prove nothing.
    other.Sleep();
    Drag(kHome, kLeft);
    Lift();
    Run(1.2f);
    EXPECT_FALSE(IsShown(other));
    ASSERT_TRUE(Soon([&] { return IsShown(other); }));
    const Node* picture = other.node()->ChildByName("Image_bg");
    // The picture starts high above and reaches the tool's home within half a second, so it is
    // caught right after it appears.
    EXPECT_GT(picture->AnchorToWorld().y, 300);
    Run(0.5f);
    EXPECT_LT(picture->AnchorToWorld().distance(kOtherHome), 1);

    Drag(kOtherHome, kLeft);
    // The plain part at the right is never touched; it is ended by the tool when its own targets
    // are clear.
    EXPECT_TRUE(Soon([&] { return part.IsOnDone() && last.IsOnDone(); }));
    EXPECT_FALSE(IsShown(other) || picture->visible());
    EXPECT_TRUE(ComesHome(box));
}

TEST_F(ToolTest, ItWearsItsTargetsPictureAndHidesTheTarget) {
    PropRow(kAnimatedTool).set_fsm_events({{51}, {52, kHandle}, {53}, {54}, {55}});
    // Created from a picture on the bench, which is what the tool then wears.
    GameMonster& part = Part(kLively, PartImage("Image_part1"));
    GameLivelyProp& tool = Tool(kAnimatedTool, {{kArrivalWearsTarget, kMarks}, {kTriggerEndHidesTarget}});
    Drag(kHome, kLeft + Vec2{60, 60});
    Run(1);
    EXPECT_TRUE(IsAt(tool, kLeft));
    // The target's picture is the single display on the marks bone, while the target itself is
    // hidden at the trigger's end.
    EXPECT_EQ(tool.armature()->bone("marks")->display_count(), 1);
    EXPECT_FALSE(IsShown(part));
}

TEST_F(ToolTest, OneThatChoosesASkinJumpsHomeWhenItsHitEndsAndPutsItsHelperAway) {
    Part(kLively, kLeft);
    GameLivelyProp& helper = Tool(kOtherTool);
    GameLivelyProp& tool = Tool(kTool, {{kChoosesSkin, 7, 8},
                                        {kHitEndTime, kTargetSignFrame},
                                        {kAlwaysUsed},
                                        {kReleaseSlidesPropOut, kOtherTool, 50},
                                        {kServesRoles, 1},
                                        {kServesRoles, 3}});
    std::vector<int> skins;
    tool.GetSkinSelectIds(skins);
    EXPECT_EQ(skins, (std::vector{7, 8}));
    // The helper has no role entries and accepts role 1, which this tool refuses.
    EXPECT_TRUE(tool.IsUesedByAssignedRole(2) && !tool.IsUesedByAssignedRole(1) &&
                helper.IsUesedByAssignedRole(1));
    Drag(kHome, kLeft);
    Run(0.3f);
    // After 0.3 seconds the hit is still running and the tool doesn't count as used. By 0.7
    // seconds the hit has ended and the tool has jumped home, although the finger is still down.
    EXPECT_TRUE(IsAt(tool, kLeft) && !tool.is_used());
    Run(0.4f);
    EXPECT_TRUE(IsAt(tool, kHome) && tool.is_used());
    EXPECT_TRUE(Soon([&] { return !IsShown(helper); }));
}

TEST_F(ToolTest, BehavioursThatNothingRaisesWorkWhenTheyAreAskedFor) {
    GameLivelyProp& other = Tool(kOtherTool);
    GameLivelyProp& tool =
        Tool(kTool, {{kLeaveCopy}, {kSlidePropIn, kOtherTool}, {kSlidePropOut, kOtherTool}});
    const size_t before = tool.node()->parent()->children().size();
    tool.HandleFsmEvent(kLeaveCopy), tool.HandleFsmEvent(kLeaveCopy);
    // Two requests add a single node: the copy is left only once.
    EXPECT_EQ(tool.node()->parent()->children().size(), before + 1);
    tool.HandleFsmEvent(kSlidePropOut);
    Run(0.7f);
    // No distance is given in the row, so the slide uses 500.
    EXPECT_TRUE(IsAt(other, kOtherHome + Vec2{500, 0}));
    tool.HandleFsmEvent(kSlidePropIn);
    // Locked while it slides in, so that it can't be grabbed on the way.
    EXPECT_TRUE(other.is_lock() && ComesHome(other));
}

TEST_F(ToolTest, RowsThatNameNothingAreLoggedAndSkipped) {
    for (const char* place :
         {"cause_prop_sleep", "cause_nodein", "function:CheckTarget", "function:GetEventParm"})
        game.ExpectFailedCheck(place);
    game.ExpectFailedCheck("function:IsClearMonsterComplete");
    // The id 40 names no part. It is logged and passed over, and the valid target after it must
    // still be found.
    Aim(kTool, {40, kLively});
    GameMonster& part = HitOnlyOnce(kLeft);
    GameLivelyProp& other = Tool(kOtherTool);
    // Faulty entries surround a valid one. The entry with 0 and the one without a prop are
    // skipped, and the one between them still hides the other tool.
    GameLivelyProp& tool =
        Tool(kTool, {{kPickUpHidesProps, 0}, {kPickUpHidesProps, kOtherTool}, {kPickUpSlidesPropIn}});
    Drag(kHome, kLeft);
    EXPECT_FALSE(IsShown(other));
    EXPECT_TRUE(Soon([&] { return part.IsOnDone(); }));
    Lift();
    EXPECT_TRUE(ComesHome(tool));
}

}  // namespace
