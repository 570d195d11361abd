/*
 * Checks armatures, figures of bones that play named movements: which events they tell and when,
 * what they write to their bones, and how they take being blended, changed, removed or nested. The
 * fixture writes a picture and a description to the stage's folder, adds them to the ArmatureCache
 * and puts one armature on the stage, whose events it logs as words. Tests play a movement in
 * steps of a chosen length and compare the log or the bones. The cache outlives a test, so the
 * fixture clears it at the end.
 */
#include "engine/anim/Armature.h"

#include <gtest/gtest.h>

#include "engine/anim/ArmatureCache.h"
#include "engine/base/Files.h"
#include "engine/graphics/Image.h"
#include "engine/scene/Sprite.h"
#include "tests/support/HeadlessStage.h"

using namespace engine;

namespace {

// At 30 frames a second, once and round last one second each. Only once has keys, at frames 0 and
// 20 for the lid, so frame 10 is half way between them. The events of round stand out of order on
// purpose. The lid rests at a scale of 0.5, and shine shows nothing at rest.
constexpr char kFile[] = R"({ "fps": 30, "armatures": { "gift": { "size": [160, 140], "start": "closed",
    "bones": [
        { "name": "lid", "pos": [80, 100], "scale": 0.5, "displays": [ { "texture": "dot.png" }, { "texture": "dot.png" } ] },
        { "name": "shine", "pos": [80, 70], "show": -1, "displays": [ { "armature": "star" } ] } ],
    "movements": {
        "closed": { "length": 1 },
        "once": { "length": 30, "loop": false, "events": [ [0, "first"], [20, "late", "lid"], [29, "last"] ],
            "keys": { "lid": [ [0, { "pos": [80, 100], "scale": [1, 1], "rotation": 0, "opacity": 255 }], [20, { "pos": [80, 140], "scale": [2, 2], "rotation": 90, "opacity": 55 }] ],
                      "shine": [ [10, { "show": 0 }], [20, { "show": -1 }] ] } },
        "round": { "length": 30, "loop": true, "events": [ [20, "late"], [0, "first"], [29, "last"] ] } } },
  "star": { "size": [10, 10], "bones": [ { "name": "body", "displays": [ { "texture": "dot.png" } ] } ] } } })";

// An armature on the stage that writes down all it tells.
class ArmatureTest : public testing::Test {
protected:
    ArmatureTest() {
        Retained<Image> dot = Image::Create(4, 4);
        dot->Save(stage.folder() + "dot.png");
        // The description and the picture it names are both in place before the cache is asked to
        // add them.
        Files::Get().Write(stage.folder() + "gift.json", kFile);
        EXPECT_TRUE(ArmatureCache::Get().Add("gift.json"));
        gift = Armature::Create("gift");
        stage.root()->AddChild(gift);
        gift->SetMovementFunction(
            [this](Armature*, Armature::MovementEvent event, const std::string& movement) {
                // The number is 0 for a start, 1 for the end of a movement that doesn't loop and 2
                // for the end of a round of one that does.
                log += movement + std::to_string(static_cast<int>(event)) + ' ';
            });
        gift->SetFrameHandler([this](Bone*, const std::string& event, int frame, int) {
            log += event + std::to_string(frame) + ' ';
        });
    }
    ~ArmatureTest() override { ArmatureCache::Get().Clear(); }

    std::string Play(const std::string& movement, float step, int steps) {
        // Leaves out what an earlier movement told, so the result holds the events of this one
        // alone.
        log.clear();
        EXPECT_TRUE(gift->Play(movement));
        EXPECT_EQ(log, "");  // nothing is told inside the call
        for (int i = 0; i < steps; ++i)
            stage.Step(step);
        return log;
    }

    HeadlessStage stage;
    Retained<Armature> gift;
    std::string log;
};

TEST_F(ArmatureTest, TellsEachEventOncePerPassHoweverLongTheFrames) {
    const struct {
        const char* movement;
        float step;
        int steps;
        std::string told;
    } cases[] = {
        {"once", 1.0f / 60, 90, "once0 first0 late20 last29 once1 "},
        {"once", 0.7f, 4, "once0 first0 late20 last29 once1 "},
        {"round", 1.0f / 60, 119, "round0 first0 late20 last29 round2 first0 late20 last29 "},
        {"round", 0.7f, 4, "round0 first0 late20 last29 round2 first0 late20 last29 round2 first0 "},
    };
    // The first step uses up no time, so four of 0.7 s make 2.1 s or 63 frames: two rounds and
    // frame 3 of a third, which tells first but not late. The 119 short steps end on frame 59,
    // just before the second round closes.
    for (const auto& row : cases)
        EXPECT_EQ(Play(row.movement, row.step, row.steps), row.told)
            << row.movement << " in steps of " << row.step;
}

TEST_F(ArmatureTest, CompletesAgainAfterAJumpToTheLastFrame) {
    Play("once", 0.5f, 4);
    EXPECT_FALSE(gift->playing());
    EXPECT_EQ(gift->current_frame(), 29);
    log.clear();
    // The movement is over, yet a jump to its last frame tells that frame's event and the end once
    // more, without a new start.
    gift->GoToAndPlay(29);
    stage.Run(0.1f);
    EXPECT_EQ(log, "last29 once1 ");

    // An unknown name is refused and changes nothing: once is still the movement at the end.
    EXPECT_FALSE(gift->Play("unknown"));
    gift->GoToAndPause(10);
    stage.Run(0.5f);
    // Half a second later it still stands on the frame it was sent to.
    EXPECT_EQ(gift->current_frame(), 10);
    EXPECT_EQ(gift->movement(), "once");
}

TEST_F(ArmatureTest, OnlyAMovementThatPlaysCanBePaused) {
    gift->Play("once");
    gift->Pause();
    EXPECT_TRUE(gift->paused());
    // Ends the pause together with the movement.
    gift->Stop();
    EXPECT_FALSE(gift->paused());
}

TEST_F(ArmatureTest, ReceiversMayPlayPauseAndRemoveIt) {
    int played = 0, heard = 0;
    gift->SetMovementReceiver([&](Armature*, Armature::MovementEvent, const std::string&) { ++heard; });
    gift->SetMovementFunction([&](Armature* armature, Armature::MovementEvent event, const std::string&) {
        // Plays again after the first and the second end and lets the third be the last.
        if (event == Armature::MovementEvent::kComplete && ++played < 3) armature->Play("once");
    });
    gift->Play("once");
    stage.Step();
    // Long enough for five passes, yet only one end is told.
    stage.Step(5);
    EXPECT_EQ(played, 1);  // what is played in a receiver starts with the next step
    stage.Run(3);
    EXPECT_EQ(played, 3);
    // The receiver and the function are both called: three starts and three ends.
    EXPECT_EQ(heard, 6);

    gift->SetFrameHandler([&](Bone*, const std::string&, int frame, int) {
        if (frame == 20) gift->Pause();
    });
    Play("round", 0.7f, 3);
    // The first step that takes time covers 21 frames. The pause at frame 20 drops the rest of
    // that step, and the one after it changes nothing.
    EXPECT_EQ(gift->current_frame(), 20);

    gift->SetFrameHandler([&](Bone*, const std::string&, int, int) {
        // Takes away the stage's hold and the test's own while the armature is still telling the
        // event.
        gift->RemoveFromParent();
        gift = nullptr;
    });
    gift->Resume();
    // Frame 29 is nine frames on, within the fifteen of this half second, so the handler is
    // called.
    stage.Run(0.5f);
    EXPECT_FALSE(gift);
}

TEST_F(ArmatureTest, MovementsWriteWhatTheyKeyAndLeaveTheRestToTheGame) {
    Bone* lid = gift->bone("lid");
    EXPECT_EQ(lid->display()->scale(), 0.5f);  // rest pose
    Play("once", 1.0f / 3, 2);                 // frame 10
    // Half way between the keys: 100 to 140 gives 120, 1 to 2 gives 1.5, 0 to 90 gives 45 and 255
    // to 55 gives 155.
    EXPECT_NEAR(lid->position().y, 120, 0.01);
    EXPECT_NEAR(lid->display()->scale(), 1.5, 0.01);
    EXPECT_NEAR(lid->display()->rotation(), 45, 0.1);
    EXPECT_EQ(lid->opacity(), 155);
    EXPECT_EQ(gift->bone("shine")->display_kind(), Bone::DisplayKind::kArmature);

    Play("round", 0.1f, 2);
    // The new movement has no keys, so what the last one wrote goes back to the rest pose, and
    // shine is hidden again.
    EXPECT_EQ(lid->position(), Vec2(80, 100));
    EXPECT_EQ(lid->display()->scale(), 0.5f);
    EXPECT_EQ(lid->display()->rotation(), 0);
    EXPECT_EQ(gift->bone("shine")->display(), nullptr);

    lid->SetPosition({10, 20});
    lid->display()->SetScale(3);
    stage.Run(0.2f);
    // A movement without keys for a bone doesn't touch it, so values set by the game stay while it
    // plays.
    EXPECT_EQ(lid->position(), Vec2(10, 20));
    EXPECT_EQ(lid->display()->scale(), 3);
    Play("once", 0.1f, 2);
    Play("closed", 0.1f, 2);
    // Once has keys for the lid and wrote over these values. Afterwards the values set by the game
    // come back, not those of the file.
    EXPECT_EQ(lid->position(), Vec2(10, 20));
    EXPECT_EQ(lid->display()->scale(), 3);
}

TEST_F(ArmatureTest, AReplacedDisplayStaysThroughTheNextMovement) {
    Bone* lid = gift->bone("lid");
    Sprite* sprite = Sprite::CreateBlank({10, 10});
    lid->SetDisplay(sprite, 1);
    lid->ShowDisplay(1);
    // The sprite moves up from place 1 to place 0 and has to stay the one shown.
    lid->RemoveDisplay(0);
    Play("once", 0.4f, 2);
    EXPECT_EQ(lid->display(), sprite);
    EXPECT_EQ(lid->display_count(), 1);
    EXPECT_EQ(lid->children().size(), 1u);
    EXPECT_GT(sprite->scale(), 1);  // and moves as its forerunner did
}

TEST_F(ArmatureTest, BlendsOverFromThePoseShown) {
    Bone* lid = gift->bone("lid");
    Play("once", 0.5f, 5);
    EXPECT_EQ(lid->position().y, 140);
    gift->Play("round", 10);
    // The call itself moves nothing; the blend over 10 frames begins with the next step.
    EXPECT_EQ(lid->position().y, 140);
    stage.Step();
    // Five of the ten frames: half way from 140 to 100 is 120, and from a scale of 2 to 0.5 it is
    // 1.25.
    stage.Step(5.0f / 30);
    EXPECT_NEAR(lid->position().y, 120, 0.01);
    EXPECT_NEAR(lid->display()->scale(), 1.25, 0.01);
    stage.Run(0.5f);
    EXPECT_EQ(lid->position().y, 100);
    EXPECT_EQ(lid->display()->scale(), 0.5f);
}

TEST_F(ArmatureTest, RemovedFilesLeaveLivingArmaturesAlone) {
    ArmatureCache::Get().Remove(Files::Get().FullPath("gift.json"));
    // No new armature can be made, while the one on the stage plays as before.
    EXPECT_EQ(Armature::Create("gift"), nullptr);
    EXPECT_EQ(Play("once", 0.7f, 4), "once0 first0 late20 last29 once1 ");
    EXPECT_FALSE(ArmatureCache::Get().Add("missing.json"));
}

TEST_F(ArmatureTest, OneThatContainsItselfIsToldAndShownWithoutItself) {
    Files::Get().Write(stage.folder() + "mirrors.json",
                       R"({ "fps": 1e30, "armatures": { "mirrors": { "bones": [
        { "name": "left", "displays": [ { "armature": "mirrors" } ] },
        { "name": "right", "displays": [ { "armature": "mirrors" } ] } ],
        "movements": { "turn": { "loop": true } } } } })");
    // Both checks fail on purpose and are announced before the calls that trip them.
    stage.ExpectFailedCheck("mirrors.json: fps must lie above 0");
    stage.ExpectFailedCheck("the armature mirrors contains itself");
    ASSERT_TRUE(ArmatureCache::Get().Add("mirrors.json"));
    Armature* mirrors = Armature::Create("mirrors");
    ASSERT_TRUE(mirrors);
    // The bone is there but shows nothing, as its only display would be the armature itself.
    EXPECT_EQ(mirrors->bone("left")->display(), nullptr);
    stage.root()->AddChild(mirrors);
    // A loop that names no length and has no keys, in a file whose fps was refused: the steps must
    // still come to an end.
    mirrors->Play("turn");
    stage.Run(0.1f);
}

}  // namespace
