/*
 * Binds parts, tools and toys to places on a test bench, then drags, presses and taps them and
 * checks their states, places, pixels and sounds. What a part or tool does is chosen by the event
 * lists written into its row, so tests fill the rows before they make the objects. Those that try
 * several rows mostly set the bench up again for each, so that no state is carried over. Boards
 * and toys have their own fixtures, which add a pen or the toy's data.
 */
#include <ranges>

#include "engine/graphics/Renderer.h"
#include "engine/scene/ParticleSystem.h"
#include "Implementary/GameObject/Goods/BubblePistol.h"
#include "Implementary/GameObject/Goods/Phonograph.h"
#include "Implementary/GameObject/Monster/GameGraphicsMonster.h"
#include "Implementary/GameObject/Monster/GameInvisibilityMonster.h"
#include "Implementary/GameObject/Monster/GameSpineSlotMonster.h"
#include "Implementary/GameObject/Prop/GameGraphicsProp.h"
#include "Implementary/GameObject/Prop/ToolEvents.h"
#include "Shared/Custom/OverlayGraphicsBoard.h"
#include "tests/Classes/GameObject/Bench.h"

using namespace engine;
using namespace lab;

namespace {

class PartTest : public Bench {
protected:
    // Looks at one drawn pixel and allows a difference of 40, so the colour only has to be near.
    bool Shows(Vec2 world, Color4 color) { return Near(game.Pixel(world), color, 40); }
    // Makes a new skeleton at each call, so it can be used again after the bench is set up anew.
    // The tool is aimed here, before a test makes it.
    GameSpineSlotMonster& Slot() {
        SkeletonNode* skeleton = SkeletonNode::Create("ani/role.json", "ani/role.atlas");
        bench->ChildByName("Node_parts")->AddChild(skeleton);
        skeleton->SetPosition({320, -500});
        Aim(kTool, {kSlot});
        return Part<GameSpineSlotMonster>(kSlot, skeleton);
    }
};

TEST_F(PartTest, APlainOneSetsUpItsBonesAndIsBlockedByTheOneThatItsRowNames) {
    GameMonster &plain = Part(kPlain, kRight), &other = Part(kLively, kLeft);
    const engine::Armature* figure = plain.armature();
    // The figure is set up and playing but has no opacity, so visible() alone doesn't tell whether
    // it can be seen.
    EXPECT_TRUE(figure->visible() && figure->opacity() == 0 && figure->playing());
    EXPECT_EQ(figure->bone("face")->display_index(), 1);
    EXPECT_EQ(figure->bone("face")->position(), (Vec2{150, 150}));
    EXPECT_EQ(figure->bone("ray_line_left")->position(), (Vec2{300, 150}));
    EXPECT_NE(figure->bone("handle")->display()->content_size(), (Size{100, 100}));
    plain.RefreshAniResForEvent(0);
    EXPECT_EQ(figure->bone("marks")->display_index(), 2);
    Press(kRight);
    EXPECT_TRUE(plain.is_fcous());

    // The other part blocks this one for as long as it stands there; GoGone lifts the block.
    EXPECT_FALSE(plain.IsMonsterCanCollision(nullptr));
    other.GoGone();
    EXPECT_TRUE(plain.IsMonsterCanCollision(nullptr));
    plain.set_initial_scale({2, 2});
    // The area follows the initial scale: 200 by 200 around (450, 700).
    EXPECT_EQ(plain.GetObjAreaInWorld(), (Rect{350, 600, 200, 200}));

    // The rows run from 0 to 17, so 18 is the first index past the end and must give null.
    game.ExpectFailedCheck("function:game_monster");
    EXPECT_EQ(RuntimeInfo::SharedMonsterCollection()->game_monster(18), nullptr);
}

TEST_F(PartTest, APictureIsPutOnFadesOffAndComesBack) {
    GameMonster& part = Part(kSkin, PartImage("Image_part1"));
    // The id must be set first, because event 200 puts on whatever item is current.
    const auto wear = [&](ETextureId id) {
        part.set_current_item_id(id);
        part.HandleFsmEvent(200);
    };
    wear(kBlue);
    EXPECT_TRUE(Shows(kLeft, kIsBlue));
    // Event 201 starts the fade. After 0.1 seconds the part still shows and after 0.4 it is gone,
    // so the next picture is put on once in the middle of a fade and once after it.
    for (const float wait : {0.1f, 0.4f}) {
        part.HandleFsmEvent(201);
        Run(wait);
        EXPECT_EQ(IsShown(part), wait < 0.2f);
        wear(kRed);
        Run(0.4f);
        EXPECT_TRUE(Shows(kLeft, kIsRed));
    }
    game.ExpectFailedCheck("function:LoadPicture");
    // There is no picture for this id. The load fails and the red one has to stay.
    wear(77777);
    EXPECT_TRUE(Shows(kLeft, kIsRed));
}

TEST_F(PartTest, ASkeletonSlotAppearsWhenItIsHitAndStaysAfterTheLastHit) {
    GameSpineSlotMonster& part = Slot();
    EXPECT_FALSE(part.IsAppear());
    part.RefreshSlot();
    part.Disappear();
    // Neither index may show anything: with this row 1 is as much out of range as -1.
    part.Appear(1), part.Appear(-1);
    EXPECT_FALSE(part.IsAppear());

    GameLivelyProp& tool = Tool(kTool);
    const Vec2 mouth = part.GetWorldPos();
    Drag(kHome, mouth);
    EXPECT_TRUE(part.IsOnHit() && part.IsAppear(0));
    // Long enough for the first hit to end. The part is active again while the tool is still held
    // on it.
    Run(0.9f);
    EXPECT_TRUE(part.IsOnActive() && tool.IsOnControl());
    // The second hit is the last one: the tool goes home by itself with its sign shown, and the
    // slot keeps its attachment.
    Move(mouth);
    ASSERT_TRUE(ComesHome(tool));
    EXPECT_TRUE(part.IsOnHit() && tool.GetFulfilSign()->visible());
}

TEST_F(PartTest, ASkeletonSlotShowsTheChosenAttachmentByAnyEffectAndIsResetWithItsTool) {
    PropCollection& props = *RuntimeInfo::SharedPropCollection();
    for (const int effect : {2, 3, 4}) {
        SCOPED_TRACE(effect);
        SetUpBench();
        PartRow(kSlot).set_fsm_events({{100}, {107, 1}, {600, kMouth, effect}, {601, kFace, kMouth}, {602}});
        GameSpineSlotMonster& part = Slot();
        GameLivelyProp& tool = Tool(kTool);
        part.RefreshSlot();
        part.RefreshAniResForEvent(1);
        // Undoes the progress of part and tool together, so the slot is empty and the tool has its
        // target to clear again.
        props.ResetPropsSlotTarget(kPropLively);
        EXPECT_FALSE(part.IsAppear() || tool.IsSlotTargetAllClear());

        Drag(kHome, part.GetWorldPos());
        EXPECT_TRUE(Soon([&] { return tool.IsTargetsAllClear(); }));
        EXPECT_TRUE(Soon([&] { return !tool.IsTargetsAllClear(); }));  // a target again
        EXPECT_TRUE(part.IsAppear(1) && tool.IsOneTargetClear());
        Lift();
    }
    // A sleeping part doesn't count as an open target. Even right after a reset the tool has
    // nothing left to do.
    MonsterOfRow(kSlot)->Sleep();
    props.ResetPropsSlotTarget(kPropLively);
    EXPECT_TRUE(PropOfRow(kTool)->IsTargetsAllClear());
}

// The tool is held on the part for as long as a reaction and a done animation last.
TEST_F(PartTest, AnEventOfItsRowChangesWhatAToolDoesToIt) {
    using Check = std::function<bool(GameMonster & part, GameLivelyProp & tool, GameLivelyProp & bystander)>;
    const struct {
        IntLists row;
        std::vector<int> event;
        Check holds;  // with the event, and not without
    } cases[] = {
        {{{107, 1}}, {13}, [](auto& part, auto&, auto&) { return IsShown(part); }},
        {{{107, 2}}, {109}, [](auto& part, auto&, auto&) { return part.IsOnActive(); }},
        {{{101, kOtherTool}}, {111}, [&](auto&, auto&, auto&) { return Heard("burst") > 0; }},
        {{{107, 2}},
         {122, kAnimatedTool},
         [](auto&, auto&, auto& bystander) { return !bystander.IsPlayAni(); }},
        {{{101, kOtherTool}, {115, 2}},
         {123},
         [](auto&, auto& tool, auto&) { return tool.IsPropComplete(); }},
    };
    Aim(kOtherTool, {kLively});
    // Each row runs once without its event and once with it, and the check must come out false and
    // then true. A check that holds either way would fail the first run.
    for (const auto& row : cases)
        for (const bool listed : {false, true}) {
            SetUpBench();
            sounds.clear();
            IntLists events = row.row;
            if (listed) events.push_back(row.event);
            PartRow(kLively).set_fsm_events(events);
            GameMonster& part = Part(kLively, kLeft);
            GameLivelyProp &tool = Tool(kOtherTool, {}), &bystander = Tool(kAnimatedTool);
            // Starts the idle animation, so that there is something for event 122 to stop.
            bystander.OnIdle();
            Drag(kOtherHome, kLeft);
            Run(2);
            EXPECT_EQ(row.holds(part, tool, bystander), listed) << row.event[0];
            Lift();
        }
}

TEST_F(PartTest, OthersAreSentAwayAtTheMomentThatTheRowNames) {
    PartRow(kLively).set_fsm_events({{107, 1}, {105, 40, 3}});  // a part that isn't there shows when
    GameMonster& part = Part(kLively, kLeft);
    Tool(kTool);
    Drag(kHome, kLeft);
    Run(1);
    // The missing part serves as a signal: trying to send it away logs this check. Nothing may be
    // logged after one second, as the moment comes only when the part is done.
    game.ExpectFailedCheck("function:monster_event_cause_monster_disappear");
    EXPECT_FALSE(game.Logged("function:monster_event_cause_monster_disappear"));
    EXPECT_TRUE(Soon([&] { return part.IsOnDone(); }));
    Run(0.1f);
}

TEST_F(PartTest, EventsThatNothingRaisesWorkWhenTheyAreAskedFor) {
    PartRow(kLively).set_fsm_events({{107, 1}, {110, kTool}});
    PartRow(kPlain).set_fsm_events({{15, kSkin}});
    PartRow(kSkin).set_fsm_events({{11}, {18, kRed, kBlue}});
    GameMonster &lively = Part(kLively, kRight), &plain = Part(kPlain, kMiddle);
    GameMonster& picture = Part(kSkin, PartImage("Image_part1"));
    GameLivelyProp& tool = Tool(kTool);
    lively.HandleFsmEvent(110);
    EXPECT_TRUE(tool.IsOnHit() && lively.IsOnHit());

    // Index 1 counts from zero in the list of red and blue, so blue is expected.
    picture.RefreshImgResEvent(1);
    EXPECT_TRUE(Shows(kLeft, kIsBlue));
    // Event 15 hands the picture part's node and row to this one. Event 11 sent here therefore
    // hides the picture.
    plain.HandleFsmEvent(15);
    plain.HandleFsmEvent(11);  // it now has the other's node and row
    EXPECT_FALSE(IsShown(picture));
}

TEST_F(PartTest, ATriggeredOneWaitsForItsToolAndCallsOthersWhenItComes) {
    PartRow(kLively).set_fsm_events({{102}, {16, kLively, kBlue}});
    PartRow(kOtherLively).set_fsm_events({{101, kOtherTool}, {115, 1}, {104, kLively, 2}, {112, kPlain}});
    GameMonster &part = Part(kOtherLively, kRight), &called = Part(kLively, PartImage("Image_part1"));
    GameMonster& sleeper = Part(kPlain, kMiddle);
    Aim(kTool, {kOtherLively});
    GameLivelyProp &wrong = Tool(kTool), &tool = Tool(kOtherTool);
    EXPECT_TRUE(part.IsOnReady() && !IsShown(part));
    // This tool is aimed at the part, but the part's row names the other one. It is merely held
    // there, and goes home when it is let go.
    Drag(kHome, kRight);
    EXPECT_TRUE(wrong.IsOnControl());
    Lift();
    ASSERT_TRUE(ComesHome(wrong));

    Drag(kOtherHome, kRight);
    // The right tool sets off everything at once: the part shows, the plain one falls asleep, and
    // the called one answers with the blue picture from its own row.
    EXPECT_TRUE(part.IsOnTrigger() && IsShown(part) && sleeper.is_sleeping());
    EXPECT_EQ(called.image_node()->picture_name(), "ui/lab/blue.png");
    EXPECT_TRUE(Soon([&] { return part.IsOnActive(); }));
    EXPECT_TRUE(ComesHome(tool) && tool.IsPropComplete());
}

TEST_F(PartTest, OneTriggersItselfUntilItHasHadEnough) {
    PartRow(kOtherLively).set_fsm_events({{101, kOtherTool}, {115, 3}, {114, 1}});
    GameMonster& part = Part(kOtherLively, kRight);
    Tool(kOtherTool);
    Drag(kOtherHome, kRight);
    // The tool is dragged there once and then held still. The part repeats by itself until the
    // count of 3 in its row is reached, which the three bursts confirm.
    Run(4);
    EXPECT_TRUE(part.IsOnTrigger());
    EXPECT_TRUE(Soon([&] { return part.IsOnActive(); }));
    EXPECT_EQ(Heard("burst"), 3);
}

TEST_F(PartTest, OneThatCanAlwaysBeTriggeredSendsTheToolHomeAtItsSign) {
    PartRow(kLively).set_fsm_events({{152}});
    GameMonster& part = Part(kLively, kLeft);
    GameLivelyProp& tool = Tool(kTool);
    Drag(kHome, kLeft);
    EXPECT_TRUE(part.IsOnTrigger());
    // Nothing lifts the finger here: the part itself sends the tool home and is ready for the next
    // trigger.
    EXPECT_TRUE(ComesHome(tool) && part.IsOnActive());
}

TEST_F(PartTest, OneThatIsDoneComesBackAsItsRowSays) {
    // Two ways of coming back. The row with two entries makes the part active again, the one with
    // three puts it back in action, and the size of the list tells them apart below.
    for (const IntLists& events : {IntLists{{107, 1}, {125, kTool}}, IntLists{{107, 1}, {100}, {106, 1}}}) {
        SCOPED_TRACE(events[1][0]);
        SetUpBench();
        PartRow(kLively).set_fsm_events(events);
        GameMonster& part = Part(kLively, kLeft);
        GameLivelyProp& tool = Tool(kTool);
        // The second round shows that a part which came back can be cleared and come back once
        // more.
        for (int round = 0; round < 2; ++round) {
            Drag(kHome, kLeft);
            EXPECT_TRUE(Soon([&] { return tool.IsTargetsAllClear(); }));
            EXPECT_TRUE(Soon([&] { return !tool.IsTargetsAllClear(); }));
            Lift();
            Run(0.2f);
            EXPECT_TRUE(IsShown(part) && (events.size() == 2 ? part.IsOnActive() : part.IsOnAction()));
        }
    }
}

TEST_F(PartTest, ATapHitsOneAndWithoutAnAnimationAllHappensAtOnce) {
    PartRow(kLively).set_fsm_events({{5}, {119}, {107, 2}});
    GameMonster& part = Part(kLively, PartImage("Image_part1"));
    // Without animation ids there is nothing to wait for, so the states change within the tap and
    // no Run is needed below.
    PartRow(kLively).set_ani_ids({0, 0, 0, 0, 0});
    part.RegisterTouchListener();
    game.player.TouchAt(kLeft);
    // The row asks for two hits. The first tap leaves the part active, the second finishes and
    // hides it.
    EXPECT_TRUE(part.IsOnActive());
    game.player.TouchAt(kLeft);
    EXPECT_TRUE(part.IsOnDone() && !IsShown(part));
}

TEST_F(PartTest, OneIsSuckedInAndMakesItsToolHitOnlyOnce) {
    PartRow(kLively).set_fsm_events({{107, 1}, {151}, {121, kTool}});
    GameMonster& part = Part(kLively, kLeft);
    Tool(kTool);
    Drag(kHome, kLeft);
    // Early enough to catch the part shrunk to nothing before it counts as done.
    Run(0.35f);
    EXPECT_EQ(part.node()->scale(), 0);
    EXPECT_TRUE(Soon([&] { return part.IsOnDone(); }));
}

TEST_F(PartTest, OneThrowsItselfAtAToolAndWaitsUntilThatIsFree) {
    PartRow(kLively).set_fsm_events({{107, 1}, {116, kTool}});
    GameLivelyProp& tool = Tool(kTool, {{kHitCarriesTarget}});
    // Makes the tool busy before the part exists, so the part has to wait from the start.
    tool.OnHit(nullptr);
    GameMonster& part = Part(kLively, kLeft);
    Run(1);
    // It waits 200 above the tool's home and goes no further.
    EXPECT_TRUE(IsAt(part, kHome + Vec2{0, 200}));
    // Ends the tool's hit. The part then drops in and becomes a child of the tool's node.
    tool.OnHitComplete();
    Run(0.5f);
    EXPECT_EQ(part.node()->parent(), tool.node());
    EXPECT_TRUE(IsAt(part, tool.GetWorldPos()));
}

TEST_F(PartTest, ADraggedOneFliesBackOrLandsInTheToolAndIsNeverLost) {
    for (const bool carries : {true, false}) {
        SetUpBench();
        GameLivelyProp& tool = Tool(kTool, carries ? IntLists{{kHitCarriesTarget}} : IntLists{});
        GameMonster& part = Part(kDragged, PartImage("Image_part1"));
        const Node* shelf = part.node()->parent();
        part.RegisterTouchListener();
        Drag(kLeft, kMiddle);
        // While it is dragged the part is raised above 1000 so that it is drawn over its
        // neighbours; after the flight back it is at 0 again.
        EXPECT_TRUE(IsAt(part, kMiddle) && part.node()->z() > 1000);
        Lift();
        Run(0.7f);
        EXPECT_TRUE(part.IsOnActive() && IsAt(part, kLeft) && part.node()->z() == 0);

        // Held 60 off the tool's place both ways, which is near enough for a hit.
        Drag(kLeft, kHome + Vec2{60, 60});
        Run(1);
        Lift();
        ASSERT_TRUE(part.node());
        // The finger goes up only after the hit, and the part must still have its node. A carrying
        // tool takes the node over; otherwise it stays on its shelf.
        EXPECT_EQ(part.node()->parent(), carries ? tool.node() : shelf);
        EXPECT_TRUE(tool.IsOnHit() && part.IsOnHit());
    }
}

TEST_F(PartTest, TapsOnADraggedOneAlternateAndItsHitIsPassedOn) {
    // Three ways of passing on the hit, each with the same outcome: one tap hits the dragged part
    // and the lively one.
    for (const auto& passing : IntLists{{403, kTool, kLively}, {404, kLively}, {406, kTool, kLively}}) {
        SCOPED_TRACE(passing[0]);
        SetUpBench();
        PartRow(kDragged).set_fsm_events({{5}, {10, kHandle}, {100}, {402}, passing});
        GameMonster &part = Part(kDragged, kRight), &other = Part(kLively, kLeft);
        Tool(kTool);
        game.player.TouchAt(kRight);
        Run(1);
        EXPECT_TRUE(part.IsOnHit() && other.IsOnHit());
        // The second tap triggers the part instead of hitting it again.
        game.player.TouchAt(kRight);
        EXPECT_TRUE(part.IsOnTrigger());
    }
}

TEST_F(PartTest, ATrailFromOnePartHitsTheOther) {
    PartRow(kDragged).set_fsm_events({{5}, {6}, {7}, {404, kLively}, {405}, {407, kTrail}});
    GameMonster &part = Part(kDragged, PartImage("Image_part1")), &target = Part(kLively, kRight);
    const auto* trail = As<ParticleSystem>(part.node()->parent()->ChildByName("Particle_trail"));
    part.RegisterTouchListener();
    Drag(kLeft, kMiddle);
    EXPECT_TRUE(IsAt(part, kLeft) && trail->visible() && trail->emitting());
    // The trail follows the finger while the part stays where it was.
    EXPECT_EQ(trail->position(), kMiddle);
    // The target tilts while the trail is on its way and stands straight again once it is hit.
    EXPECT_NE(target.node()->rotation(), 0);
    Move(kRight);
    EXPECT_TRUE(target.IsOnHit() && !trail->visible());
    EXPECT_EQ(target.node()->rotation(), 0);
}

TEST_F(PartTest, AHiddenOneIsSeenThroughTheToolAlsoAfterASecondBinding) {
    // The corner is 44 off the lens both ways, about 62 in a straight line. A round window leaves
    // it out and a square one takes it in, so this point tells the shapes apart.
    const Vec2 lens = kMiddle + Vec2{-70, 0}, corner = lens + Vec2{44, 44}, beside = kMiddle + Vec2{90, 0};
    // Shape 1 is round and 0 is square. With inverted at 1 the red picture is seen only inside the
    // window, with 0 only outside it.
    const struct {
        int shape, inverted;
        Color4 lens, corner, beside;
    } cases[] = {{1, 1, kIsRed, kIsWhite, kIsWhite},
                 {0, 1, kIsRed, kIsRed, kIsWhite},
                 {0, 0, kIsWhite, kIsWhite, kIsRed}};
    GameLivelyProp& tool = Tool(kTool, {{kMoveMovesWindow, kHidden}});
    ImageBox* image = PartImage("Image_hidden");
    image->AddChild(Node::Create());  // only the first child is clipped
    for (const auto& row : cases) {
        // Gives each case its own number: 3, 2 and 0.
        SCOPED_TRACE(row.shape + 2 * row.inverted);
        PartRow(kHidden).set_fsm_events({{500, kTool, row.shape, row.inverted}});
        auto& part = Part<GameInvisibilityMonster>(kHidden, image);
        Aim(kTool, {kPlain});
        Drag(kHome, lens);
        EXPECT_TRUE(Shows(lens, row.lens) && Shows(corner, row.corner) && Shows(beside, row.beside));
        Lift();
        ASSERT_TRUE(ComesHome(tool));
        // With the tool back home there is no window here, so this spot looks as the one beside it
        // did.
        EXPECT_TRUE(Shows(lens, row.beside));
        part.RefreshImgRes(kBlue);
        part.Clear();
        // After Clear the picture must be found under the image again, with the last one loaded
        // still in it. Otherwise the next case would have nothing to bind.
        auto* secret = As<ImageBox>(image->ChildByName("Image_secret"));
        ASSERT_TRUE(secret);
        EXPECT_EQ(secret->picture_name(), "ui/lab/blue.png");
        // Back to red, which the next case expects.
        secret->Load("ui/lab/red.png");
    }
}

TEST_F(PartTest, AHiddenOneJumpsOntoTheToolThatFindsIt) {
    PartRow(kHidden).set_fsm_events({});
    PartRow(kHidden).set_trigger_rect({-50, -50, 100, 100});
    Aim(kTool, {kHidden});
    GameMonster& part = Part(kHidden, kLeft);
    GameLivelyProp& tool = Tool(kTool);
    Drag(kHome, kLeft + Vec2{70, 0});
    Run(0.5f);
    // The tool stays 70 to the side and the part covers the distance, ending 40 above the finger.
    EXPECT_TRUE(IsAt(part, kLeft + Vec2{70, 40}));
    EXPECT_TRUE(Soon([&] { return part.IsOnDone(); }));
    EXPECT_TRUE(ComesHome(tool));
}

TEST_F(PartTest, ADrawnOrderHoldsEveryPartAndFindsTheOneThatIsDragged) {
    MonsterCollection& parts = *RuntimeInfo::SharedMonsterCollection();
    GameMonster& part = Part(kLively, kLeft);
    part.GoPos(kRight);
    game.ExpectFailedCheck("function:SortAndUse");  // parts have no weights
    parts.InitRandomMonsterInfo(2);
    parts.UpdateRandomMonsterInfo();
    // Without weights the order is simply 0 to 17, so none of the 18 is missing or listed twice.
    EXPECT_TRUE(std::ranges::equal(parts.monster_descending(), std::views::iota(0, 18)));
    EXPECT_TRUE(IsAt(part, kRight) && part.IsInitialPos()) << "where it stood has become its place";
    EXPECT_EQ(parts.GetRandomMonsterTypeForCabin(17), kDragged - 1);
}

class BoardTest : public PartTest {
protected:
    void SetUp() override { Renderer::Get().RestoreContext(); }  // paint needs it

    // The pen belongs to the fixture and not to a test body, so it is cleared here, while the
    // bench of the base class still exists.
    ~BoardTest() override { pen->Clear(); }

    // Writes both rows before the part and the pen are bound, and loads the sheet before the pen
    // arrives, so there is something to paint on.
    GameGraphicsMonster& Board(int mode, IntLists pen_events) {
        PartRow(kBoard).set_fsm_events({{300, mode, kBrush, kBrush}});
        HandlerRow(kPen).set_fsm_events(std::move(pen_events));
        HandlerRow(kPen).set_trigger_range({0, 0, 100, 100});  // its middle is the pen's
        auto& part = Part<GameGraphicsMonster>(kBoard, PartImage("Image_board"));
        part.RefreshImgRes(kSheet);
        Place(*pen, kPen);
        return part;
    }
    // Along the top of the sheet's left half: the pen has to touch the board before it draws.
    void Stroke() {
        Drag(kHome, {100, 550});
        Move({140, 550});
        Move({300, 550});
        Lift();
        ASSERT_TRUE(ComesHome(*pen));
    }

    const Retained<GameGraphicsProp> pen = GameGraphicsProp::Create();
    // The first point lies on the stroke from x 140 to 300. The second is its reflection about y
    // 450 and would catch painting that is upside down. The third lies beyond the stroke's end.
    const Vec2 on_stroke{240, 550}, mirrored{240, 350}, further{440, 550};
};

TEST_F(BoardTest, ThePenPaintsErasesAndStaysOnTheScreen) {
    GameGraphicsMonster& part = Board(kBoardColor, {{310, kBoard, 0}});
    Stroke();
    EXPECT_TRUE(Shows(on_stroke, kIsWhite) && Shows(mirrored, kIsRed) && Shows(further, kIsRed));
    EXPECT_FALSE(part.is_draw());
    // The last number chooses what the pen does: 0 paints and 1 erases. The same stroke must bring
    // the red back.
    HandlerRow(kPen).set_fsm_events({{310, kBoard, 1}});
    Stroke();
    EXPECT_TRUE(Shows(on_stroke, kIsRed));

    Drag(kHome, {630, 100});
    // A pen centred at 630 would stick out over the edge, so its right side is held at 640.
    EXPECT_EQ(pen->GetObjAreaInWorld().max_x(), 640);
}

TEST_F(BoardTest, ShortMovesPaintNothingAndACopyTakesThePaintingAlong) {
    GameGraphicsMonster& part = Board(kBoardColor, {});
    part.set_is_draw(true);
    // Drawing is started by hand to hit the exact limit. From x 220 a move to 259 is 39 long and
    // paints nothing, while one to 260 is 40 long and does.
    part.set_draw_touch_last_pos(on_stroke - Vec2{20, 0});
    part.DrawBoard(on_stroke + Vec2{19, 0});
    EXPECT_TRUE(Shows(on_stroke, kIsRed));
    part.DrawBoard(on_stroke + Vec2{20, 0});
    EXPECT_TRUE(Shows(on_stroke, kIsWhite));

    const Retained<GameGraphicsMonster> copy = GameGraphicsMonster::Create();
    copy->CopyFrom(&part);
    // A weak reference lets the test see that the old board is gone without keeping it alive.
    const Weak<Node> board = part.board();
    part.Clear();
    Run(0.1f);
    EXPECT_FALSE(board);
    EXPECT_TRUE(Shows(on_stroke, kIsWhite));
    bench->RemoveFromParent();  // and the copy's board with it
    Run(0.1f);
    // Both calls have to cope with a board whose node has already been removed.
    copy->ClearBoard();
    copy->Clear();
}

TEST_F(BoardTest, ThePenUncoversItsOwnPictureOnAStackWhichFadesAway) {
    GameGraphicsMonster& part = Board(kBoardOverlay, {{317, kBoard, 0, kBlueSheet}, {319, kBoard}});
    Stroke(), Stroke();
    // Each stroke lays its own board on the stack.
    EXPECT_EQ(part.overlay()->graphics_boards().size(), 2u);
    EXPECT_TRUE(Shows(on_stroke, kIsBlue) && Shows(mirrored, kIsRed));
    pen->ClearOverlayGraphics();
    // Time for the boards to fade. The red sheet shows again, and the pen is locked from then on.
    Run(1.5f);
    EXPECT_TRUE(Shows(on_stroke, kIsRed) && pen->is_lock());
}

class ToyTest : public Bench {
protected:
    void StartToy(GameGood& toy) {
        // The toy has to have its data before it is started.
        toy.set_good_info(info);
        Start(toy);
    }
    // Bubbles are children of the blower, tagged with their index from 0.
    static engine::Armature* Bubble(const Node* blower, int index) {
        return As<engine::Armature>(blower->ChildByTag(index));
    }

    const Retained<GoodInfo> info = GoodInfo::Create(1);
};

TEST_F(ToyTest, ThePistolBlowsBubblesFromOneTouchToTheNext) {
    const Retained<BubblePistol> pistol = BubblePistol::Create();
    ImageBox* blower = PartImage("Image_part1");
    game.ExpectFailedCheck("function:good");  // the save state lists no toys
    pistol->InitGood(0, Armature("Node_tool1", kHome), blower, nullptr, true);
    StartToy(*pistol);
    Drag(kHome, kMiddle);
    Lift();
    // Letting go sends the pistol home first; the blower appears only some time later.
    EXPECT_TRUE(IsAt(*pistol, kHome) && !blower->visible());
    ASSERT_TRUE(Soon([&] { return blower->visible(); }));
    Run(1);
    // The bubbles start one after another: after a second number 1 is fully shown and number 2 not
    // yet.
    EXPECT_TRUE(Bubble(blower, 1)->opacity() == 255 && Bubble(blower, 2)->opacity() == 0);

    game.player.TouchAt(kHome);
    EXPECT_TRUE(Soon([&] { return pistol->IsOnActive() && !blower->visible(); }));
    // Stopping must also end the actions of the bubbles, not just hide the blower.
    EXPECT_EQ(Bubble(blower, 0)->running_actions(), 0u);
    pistol->Clear();
}

TEST_F(ToyTest, ABubbleRisesPopsAndComesAgain) {
    BubbleMachine machine;
    machine.InitBubbleMachine(PartImage("Image_part1"), true);
    machine.Start();
    engine::Armature* bubble = Bubble(machine.node(), 4);  // the topmost
    // Kept because the bubble is set back to exactly this height for its next round, which is how
    // the test sees the round begin.
    const float start = bubble->position().y;
    Run(4);
    EXPECT_GT(bubble->position().y, start);
    EXPECT_FALSE(machine.TouchBubble({-500, 0}));
    // The kind of bubble isn't fixed, so it is read from the movement. Both kinds pop when they
    // are touched, but only a special one makes TouchBubble return true.
    const bool special = bubble->movement() == "special_floats";
    EXPECT_EQ(machine.TouchBubble(bubble->AnchorToWorld()), special);
    EXPECT_EQ(bubble->movement(), special ? "special_pops" : "pops");
    ASSERT_TRUE(Soon([&] { return bubble->position().y == start; }));
    EXPECT_EQ(Heard("burst"), 1);
    EXPECT_TRUE(Soon([&] { return bubble->movement().ends_with("floats") && bubble->opacity() == 255; }));
}

TEST_F(ToyTest, ThePhonographPlaysInPlaceOfTheMusicUntilItIsTouchedOrItsTimeIsUp) {
    const Retained<Phonograph> toy = Phonograph::Create();
    game.ExpectFailedCheck("function:good");
    toy->InitGood(0, Armature("Node_tool1", kHome), nullptr, true);
    StartToy(*toy);
    for (const bool touched : {true, false}) {
        // Starts the counts from zero, so each round hears its own sounds only.
        sounds.clear();
        Press(kHome);
        // The finger stays down until the toy is triggered.
        ASSERT_TRUE(Soon([&] { return toy->IsOnTrigger(); }));
        Lift();
        Run(10);
        EXPECT_TRUE(IsAt(*toy, {140, 800}));
        EXPECT_EQ(Heard("counting"), 1);
        // The usual tune is silent while the toy plays, and is heard once more when the toy has
        // gone home.
        EXPECT_EQ(Heard("tune_dressing"), 0);
        // The first round is ended by a touch at the place where the toy plays, the second by
        // waiting until its time is up.
        if (touched) game.player.TouchAt({140, 800});
        ASSERT_TRUE(Soon([&] { return toy->IsOnActive(); }));
        Run(2);
        EXPECT_TRUE(IsAt(*toy, kHome));
        EXPECT_EQ(Heard("tune_dressing"), 1);
    }
    toy->Clear();
}

}  // namespace
