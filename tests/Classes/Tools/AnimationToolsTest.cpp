/*
 * Checks how AnimationTools adds armatures and particles to a stage, plays them and changes their
 * pictures. The fixture writes a picture, an armature and two tables into the stage's folder,
 * loads the tables and adds row 1 as a hidden box. The tests then ask for rows by ID and look at
 * the visibility, the frame index and the child nodes that result. The tables, the armature cache
 * and the tools are shared objects that outlive a test, so the destructor empties them.
 */
#include "Implementary/Screen/AnimationTools.h"

#include <gtest/gtest.h>

#include "engine/anim/Armature.h"
#include "engine/anim/ArmatureCache.h"
#include "engine/base/Files.h"
#include "engine/scene/ParticleSystem.h"
#include "engine/scene/Sprite.h"
#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Static/AniTbl.h"
#include "Implementary/Data/Static/ParticleTbl.h"
#include "tests/support/HeadlessStage.h"
#include "tests/support/Pictures.h"

using namespace engine;

namespace {

constexpr char kArmature[] = R"({ "fps": 30, "armatures": { "box": { "size": [10, 10],
    "bones": [ { "name": "lid", "displays": [ { "texture": "flag.png" }, { "texture": "flag.png" }, { "texture": "flag.png" } ] } ],
    "movements": { "open": { "length": 30, "loop": true }, "shut": { "length": 10 } } } } })";
// Rows 1 and 2 name the two movements of the box. Row 3 names one that the armature lacks, and an
// ID of 4 has no row at all, so both ways of missing an animation can be tried.
constexpr char kRows[] =
    R"([{"ID":1,"Name":"","Type":1,"AniFilePath":"box.json","AniFileName":"box","AniName":"open"},
        {"ID":2,"Name":"","Type":1,"AniFilePath":"box.json","AniFileName":"box","AniName":"shut"},
        {"ID":3,"Name":"","Type":1,"AniFilePath":"box.json","AniFileName":"box","AniName":"lost"}])";
constexpr char kParticles[] = R"([{"ID":1,"Name":"glow","ResFilePath":"particle/super_glow.plist"}])";

class AnimationToolsTest : public testing::Test {
protected:
    AnimationToolsTest() {
        PaintFlag()->Save(stage.folder() + "flag.png");
        Files::Get().Write(stage.folder() + "box.json", kArmature);
        Files::Get().Write(stage.folder() + "ani.json", kRows);
        Files::Get().Write(stage.folder() + "glow.json", kParticles);
        EXPECT_TRUE(AniTbl::SharedAniTbl()->Load("ani.json"));
        EXPECT_TRUE(ParticleTbl::SharedParticalTbl()->Load("glow.json"));
        box = tools.AddAnimation(1, stage.root());
    }
    ~AnimationToolsTest() override {
        AniTbl::SharedAniTbl()->Clear();
        ParticleTbl::SharedParticalTbl()->Clear();
        ArmatureCache::Get().Clear();
        AnimationTools::PurgeAnimationTools();
    }
    // A fatal check can't stop a test from the constructor. Here it skips the test's body, which
    // would otherwise use a null box.
    void SetUp() override { ASSERT_TRUE(box); }

    // Declared first, so that it exists before the constructor writes into its folder and is
    // destroyed only after the destructor has emptied the caches.
    HeadlessStage stage;
    AnimationTools& tools = *AnimationTools::SharedAnimationTools();
    Armature* box;
};

}  // namespace

TEST_F(AnimationToolsTest, PlayingShowsTheArmatureAndAMissingMovementChangesNothingElse) {
    EXPECT_FALSE(box->visible());
    EXPECT_TRUE(tools.PlayAnimation(box, 1));
    EXPECT_TRUE(box->visible() && tools.IsAnimationPlay(box, 1));
    // Hidden again, so that the next checks can tell that even a failed call shows the box while
    // row 1 stays the current movement.
    box->SetVisible(false);
    EXPECT_FALSE(tools.PlayAnimation(box, 3));
    EXPECT_TRUE(box->visible() && tools.IsCurrentAnimation(box, 1));
    EXPECT_FALSE(tools.PlayAnimation(box, 4));

    EXPECT_TRUE(tools.GoToLastFramePlayAnimation(box, 1));
    // The movement "open" has 30 frames, counted from 0, so the last is 29.
    EXPECT_EQ(tools.GetAnimationCurrentIndex(box), 29);
    EXPECT_TRUE(tools.GoToPauseAnimation(box, 2, 4));
    // Half a second at 30 frames a second is about 15 frames, more than the 10 of "shut". An index
    // of 4 therefore means that the movement was held there.
    stage.Run(0.5f);
    EXPECT_EQ(tools.GetAnimationCurrentIndex(box), 4);
    EXPECT_TRUE(tools.IsCurrentAnimationPause(box, 2));
    EXPECT_FALSE(tools.IsCurrentAnimationPause(box, 1) || tools.IsCurrentAnimationPause(box, 0));

    stage.ExpectFailedCheck("Classes/Implementary/Screen/AnimationTools function:PauseAnimation");
    tools.PauseAnimation(nullptr);
}

TEST_F(AnimationToolsTest, ABoneKeepsTheNewPictureAlone) {
    const Retained<ImageBox> image = ImageBox::Create("flag.png");
    tools.ChangeBoneSkin(box, "lid", image);
    const Bone* lid = box->bone("lid");
    EXPECT_EQ(lid->display_count(), 1);
    // Held until the end, so that a sprite made later can't take the same address and pass the
    // comparison below.
    const Retained<Sprite> shown = As<Sprite>(lid->display());
    ASSERT_TRUE(shown);
    EXPECT_EQ(shown->frame(), image->picture()->frame());
    tools.PlayAnimation(box, 1);
    stage.Run(0.1f);
    EXPECT_EQ(lid->display(), shown);

    stage.ExpectFailedCheck("ChangeBoneSkin");
    tools.ChangeBoneSkin(box, "no such", image);
}

TEST_F(AnimationToolsTest, ParticlesReplaceThoseOfTheSameNameWhenAsked) {
    const auto count = [&] {
        int found = 0;
        for (const Node* child : stage.root()->children())
            found += child->name() == "glow";
        return found;
    };
    EXPECT_TRUE(tools.AddParticle(1, stage.root(), {5, 6}, true));
    // With true, the "glow" of the call before is taken away first and one remains. With false,
    // the next call adds a second beside it.
    EXPECT_TRUE(tools.AddParticle(1, stage.root(), {5, 6}, true));
    EXPECT_EQ(count(), 1);
    EXPECT_EQ(tools.AddParticle(1, stage.root(), {5, 6}, false)->position(), Vec2(5, 6));
    EXPECT_EQ(count(), 2);
    stage.ExpectFailedCheck("AddParticle");
    EXPECT_FALSE(tools.AddParticle(9, stage.root(), {}, false));
}
