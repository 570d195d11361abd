/*
 * Checks skeleton playback from the files on disk to the drawn pixels. The fixture stores a
 * picture, an atlas and a skeleton in the stage's folder, makes a node from them and hangs it in
 * the tree. The tests then set bones, slots or animations, move time on by hand with Step, and
 * compare the pose, the listeners' calls or single pixels with values that follow from the two
 * texts below. A changed number in those texts therefore changes what several tests have to
 * expect.
 */
#include <gtest/gtest.h>

#include "engine/anim/SkeletonNode.h"
#include "engine/base/Files.h"
#include "engine/graphics/Image.h"
#include "engine/graphics/TextureCache.h"
#include "tests/support/HeadlessStage.h"

using namespace engine;

namespace {

// One page: left half red, right half green. "square" is the red 10 x 10 left of a 20 x 10 picture whose
// right half was empty and has been cut.
constexpr char kAtlas[] = R"(
page.png
size: 20,10
format: RGBA8888
filter: Linear,Linear
repeat: none
square
  rotate: false
  xy: 0, 0
  size: 10, 10
  orig: 20, 10
  offset: 0, 0
  index: -1
whole
  xy: 0, 0
  size: 20, 10
)";

// The bone arm sits 100 to the right of root, so the centre of square is 150 from the node. A
// vertex of the skinned mesh gives its number of bones, then index, x, y and weight for each of
// them. The second vertex is half root (110, 0) and half arm (10, 0), which meet at (110, 0) in
// the first pose.
constexpr char kSkeleton[] = R"({
"skeleton": { "hash": "x", "width": 1 },
"bones": [ { "name": "root" }, { "name": "arm", "parent": "root", "x": 100, "length": 5 }, { "name": "own", "parent": "arm" } ],
"slots": [ { "name": "body", "bone": "arm", "attachment": "square" }, { "name": "top", "bone": "own", "color": "ffffff80" },
           { "name": "touch", "bone": "arm", "attachment": "touch" } ],
"skins": { "default": {
    "body": { "square": { "width": 200, "height": 100, "x": 50 }, "plain": { "path": "whole", "width": 100, "height": 100 } },
    "top": { "mesh": { "type": "skinnedmesh", "path": "whole", "uvs": [0, 1, 1, 1, 0, 0], "triangles": [0, 1, 2],
                       "vertices": [1, 0, 0, 0, 1, 2, 0, 110, 0, 0.5, 1, 10, 0, 0.5, 1, 1, 0, 10, 1] } },
    "touch": { "touch": { "type": "boundingbox", "vertices": [0, 0, 40, 0, 40, 20] } } } },
"events": { "clap": { "int": 3, "string": "hands" } },
"animations": {
    "wave": { "bones": { "root": { "scale": [ { "time": 0 }, { "time": 1, "x": 3, "y": 5 } ] }, "arm": { "rotate": [ { "time": 0, "angle": 350 }, { "time": 1, "angle": 10 } ],
                                  "translate": [ { "time": 0, "x": 0, "y": 0, "curve": "stepped" }, { "time": 0.5, "y": 20 } ] } },
              "slots": { "top": { "attachment": [ { "time": 0.5, "name": "mesh" } ] },
                         "touch": { "color": [ { "time": 0, "color": "ffffff00" }, { "time": 1, "color": "ffffffff" } ] } },
              "draworder": [ { "time": 0.5, "offsets": [ { "slot": "body", "offset": 2 } ] } ],
              "events": [ { "time": 0, "name": "clap" }, { "time": 0.5, "name": "clap", "int": 4 } ] },
    "still": { "bones": { "root": { "scale": [ { "time": 0.5 } ] } } } } })";

// The fixture's node is a plain pointer without a hold of its own, so a test must not use it once
// it has been taken out of the tree.
class SkeletonTest : public testing::Test {
protected:
    SkeletonTest() {
        Retained<Image> page = Image::Create(20, 10);
        for (int i = 0; i < 200; ++i) {
            const bool left = i % 20 < 10;
            const uint8_t pixel[] = {uint8_t(left ? 255 : 0), uint8_t(left ? 0 : 255), 0, 255};
            std::copy_n(pixel, 4, page->pixels() + 4 * i);
        }
        // The three files must be there before Create, which looks them up by their bare names.
        page->Save(stage.folder() + "page.png");
        Files::Get().Write(stage.folder() + "a.atlas", kAtlas);
        Files::Get().Write(stage.folder() + "a.json", kSkeleton);
        node = Add(SkeletonNode::Create("a.json", "a.atlas"));
    }

    SkeletonNode* Add(SkeletonNode* created) {
        // ASSERT_TRUE needs a function without a result, hence the expectation followed by a test
        // for null.
        EXPECT_TRUE(created);
        if (created) stage.root()->AddChild(created);
        return created;
    }

    Retained<Texture> Blue() {
        Retained<Image> image = Image::Create(2, 2);
        // Sets just blue and alpha; red and green stay as Create left them, and the tests count on
        // zero there.
        for (int i = 0; i < 4; ++i)
            image->pixels()[4 * i + 2] = image->pixels()[4 * i + 3] = 255;
        return Texture::Create(image);
    }

    HeadlessStage stage;
    SkeletonNode* node;
};

TEST_F(SkeletonTest, DrawsCutRegionsWeightedMeshesAndTints) {
    node->SetPosition({100, 100});
    // The picture's place is 200 wide round x 250; only its left half is left.
    EXPECT_EQ(stage.Pixel({160, 100}), Color4(255, 0, 0));
    EXPECT_EQ(stage.Pixel({255, 100}), Color4(0, 0, 0));
    EXPECT_TRUE(node->skeleton().Show("top", "mesh"));
    // An empty name hides what the slot shows, so the pixels below come from the mesh alone.
    EXPECT_TRUE(node->skeleton().Show("body", ""));
    node->SetScale(10);
    node->bone("arm")->y = 4;  // moves the second vertex half-way and the third all the way
    // With y = 4 the corners are (0, 0), (110, 2) and (100, 14), which scale 10 and the position
    // turn into (100, 100), (1200, 120) and (1100, 240). At x = 300 the mesh spans about y = 104
    // to 128, so 110 is inside and 95 is not. The point falls in the red half of the picture, and
    // the slot's alpha of hex 80 leaves 128 of 255 over black.
    EXPECT_TRUE(Near(stage.Pixel({300, 110}), {128, 0, 0}));
    EXPECT_EQ(stage.Pixel({300, 95}), Color4(0, 0, 0));
    node->SetOpacity(0);
    EXPECT_EQ(stage.Pixel({300, 110}), Color4(0, 0, 0));
}

TEST_F(SkeletonTest, PlaysKeysAndLeavesTheRestToCode) {
    // The animation has no keys for these three values, so they must outlast it; they are compared
    // again near the end.
    node->bone("own")->scale_x = 3;
    node->bone("arm")->scale_y = 2;
    node->slot("top")->color[3] = 0.25f;
    ASSERT_TRUE(node->SetAnimation(0, "wave", true));
    stage.Step();  // the first moment
    EXPECT_FLOAT_EQ(node->bone("arm")->rotation, 350);
    stage.Step(0.25f);
    // From 350 to 10 is 20 degrees forwards, so a quarter of the time gives 355, or -5. The long
    // way would give 265.
    EXPECT_NEAR(std::remainder(node->bone("arm")->rotation, 360), -5, 0.01);  // the short way round
    // The first key's curve is stepped: y stays 0 up to the key at 0.5 and then jumps to 20.
    EXPECT_EQ(node->bone("arm")->y, 0);
    EXPECT_EQ(node->slot("top")->attachment, nullptr);
    stage.Step(0.25f);
    EXPECT_EQ(node->bone("arm")->y, 20);
    // A scale key without x and y means 1, so half-way to 5 is 1 + 0.5 * 4 = 3. Times in quarters
    // are exact in binary, which allows exact comparison.
    EXPECT_EQ(node->bone("root")->scale_y, 3);
    EXPECT_EQ(node->slot("touch")->color[3], 0.5f);
    EXPECT_TRUE(node->slot("top")->attachment);
    // The slot body has index 0 and moves up two places, turning 0, 1, 2 into 1, 2, 0.
    EXPECT_EQ(node->skeleton().draw_order(), (std::vector{1, 2, 0}));

    // An attachment key acts when time passes it, not in the steps after it. The three steps end
    // at 0.75, then at 0.25 and 0.75 of the next loop, so the key at 0.5 is passed again in the
    // last one.
    node->skeleton().Show("top", "");
    stage.Step(0.25f);
    EXPECT_EQ(node->slot("top")->attachment, nullptr);  // until its key comes round again
    stage.Step(0.5f);
    EXPECT_EQ(node->slot("top")->attachment, nullptr);
    stage.Step(0.5f);
    EXPECT_TRUE(node->slot("top")->attachment);

    EXPECT_EQ(node->bone("own")->scale_x, 3);
    EXPECT_EQ(node->bone("arm")->scale_y, 2);
    EXPECT_EQ(node->slot("top")->color[3], 0.25f);
    node->ClearTracks();
    // Clearing the tracks leaves the pose as it is instead of going back to the first one.
    const float rotation = node->bone("arm")->rotation;
    stage.Run(0.2f);
    EXPECT_EQ(node->bone("arm")->rotation, rotation);
}

TEST_F(SkeletonTest, TellsStartEventsEndsAndEveryLoop) {
    std::string log;
    node->SetStartListener([&](int) { log += "start "; });
    node->SetEndListener([&](int) { log += "end "; });
    node->SetEventListener([&](int, const SkeletonData::Event& event) {
        // The second clap brings its own number, 4, but takes its text from the definition of the
        // event.
        log += event.name + std::to_string(event.int_value) + event.text + ' ';
    });
    node->SetCompleteListener([&](int, int loops) { log += std::to_string(loops) + ' '; });

    // Played once, the animation tells its two events and one completion, however large the step.
    // It stays on the track afterwards, which is why the next row begins with an end. Looped
    // through 2.6 seconds in a single step, it must still tell the events at 0, 0.5, 1, 1.5, 2 and
    // 2.5 in order, with the count of loops at 1 and 2.
    const struct {
        bool loops;
        float step;
        std::string told;
    } cases[] = {
        {false, 0.05f, "start clap3hands clap4hands 1 "},
        {false, 2.6f, "end start clap3hands clap4hands 1 "},
        {true, 2.6f, "end start clap3hands clap4hands 1 clap3hands clap4hands 2 clap3hands clap4hands "},
    };
    for (const auto& row : cases) {
        log.clear();
        node->SetAnimation(0, "wave", row.loops);
        stage.Step();
        for (float time = 0; time < 2.6f; time += row.step)
            stage.Step(row.step);
        EXPECT_EQ(log, row.told) << row.loops << " in steps of " << row.step;
    }

    // Emptied here so that the last check also proves that the refused name told neither an end
    // nor a start.
    log.clear();
    EXPECT_FALSE(node->SetAnimation(0, "unknown", true));
    EXPECT_EQ(node->current_animation(), "wave");
    EXPECT_EQ(node->AnimationDuration("unknown"), 0);
    EXPECT_EQ(node->AnimationDuration("wave"), 1);
    node->ClearTracks();
    stage.Run(1.5f);
    EXPECT_EQ(log, "end ");
}

TEST_F(SkeletonTest, AListenerMayPlayAndReplaceItself) {
    int completed = 0;
    // The text is long enough to lie on the heap. The listener reads it after replacing itself, so
    // its captures have to live until the call returns.
    node->SetCompleteListener([&, name = std::string("a name too long to be kept in place")](int, int) {
        node->SetCompleteListener([&](int, int) { completed += 10; });
        node->SetAnimation(0, "still", false);
        completed += static_cast<int>(name.size() > 10);
    });
    node->SetAnimation(0, "wave", true);
    stage.Step();
    // Five loops would be due in this step, but the first completion puts another animation on the
    // track, and the remaining ones must not reach the new listener.
    stage.Step(5);
    EXPECT_EQ(completed, 1);
    stage.Run(1);
    // The new animation lasts 0.5 seconds, up to its single key, and completes once: 1 + 10.
    EXPECT_EQ(completed, 11);
    // Takes the node out of the tree in the middle of the node's own update.
    node->SetCompleteListener([&](int, int) { node->RemoveFromParent(); });
    node->SetAnimation(0, "still", true);
    stage.Run(1);
    EXPECT_TRUE(stage.root()->children().empty());
}

TEST_F(SkeletonTest, QueuedAnimationsFollowAndMix) {
    node->SetMix("still", "wave", 0.5f);
    node->SetAnimation(0, "still", true);
    // The delay of 1 counts from the start of the animation before it, so the change falls between
    // 0.9 and 1.1.
    EXPECT_TRUE(node->AddAnimation(0, "wave", false, 1));
    stage.Step();
    stage.Step(0.9f);
    EXPECT_EQ(node->current_animation(), "still");
    stage.Step(0.2f);
    EXPECT_EQ(node->current_animation(), "wave");
    stage.Step();
    stage.Step(0.25f);
    // At 0.25 the animation itself stands at -5, and 0.25 of the 0.5 seconds of mixing gives half
    // of that, since the other animation leaves the rotation at 0. The 0.1 seconds past the delay
    // are not carried over.
    EXPECT_NEAR(node->bone("arm")->rotation, -2.5, 0.01);  // half of the way to -5
}

TEST_F(SkeletonTest, ASwappedPictureShowsOnSharedDataAndIsCountedOnceForEachTime) {
    SkeletonNode* other = Add(SkeletonNode::Create("a.json", "a.atlas"));
    // Uses the data already loaded, while the node above reads the files into data of its own. A
    // swap must therefore show here but not there.
    SkeletonNode* sharing = Add(SkeletonNode::Create(&node->skeleton().data()));
    node->SetPosition({0, 100});
    sharing->SetPosition({0, 300});
    other->SetPosition({0, 500});
    const auto shown = [&] {
        // The left half of the picture spans x = 50 to 150 here, so 90 lies well inside it.
        return std::vector{stage.Pixel({90, 100}), stage.Pixel({90, 300}), stage.Pixel({90, 500})};
    };
    const Color4 red(255, 0, 0), blue(0, 0, 255), black(0, 0, 0);
    EXPECT_EQ(shown(), (std::vector{red, red, red}));

    Retained<Texture> picture = Blue();
    stage.Step();
    // The test's own handle is the one hold left after a step; the counts below build on it.
    EXPECT_EQ(picture->reference_count(), 1);
    EXPECT_FALSE(node->SwapPicture("none", "square", picture));
    EXPECT_TRUE(node->SwapPicture("body", "square", picture));
    EXPECT_EQ(node->PictureOf("body", "square"), picture);
    EXPECT_EQ(shown(), (std::vector{blue, blue, red}));
    EXPECT_EQ(picture->reference_count(), 2);
    // Swapping in the picture that is already there adds one more hold.
    node->SwapPicture("body", "square", picture);
    EXPECT_EQ(picture->reference_count(), 3);

    EXPECT_EQ(node->TakePicture("body", "plain"), nullptr);  // the atlas's own
    // One hold passes to the caller, who has to release it, which brings 3 down to 2. The hold
    // left by the other swap goes when the next picture comes in.
    Texture* taken = node->TakePicture("body", "square");
    ASSERT_EQ(taken, picture);
    taken->Release();
    EXPECT_EQ(picture->reference_count(), 2);
    EXPECT_EQ(node->TakePicture("body", "square"), nullptr);
    EXPECT_EQ(shown(), (std::vector{black, black, red}));

    Retained<Texture> another = Blue();
    node->SwapPicture("body", "square", another);
    EXPECT_EQ(picture->reference_count(), 1);
    EXPECT_EQ(shown(), (std::vector{blue, blue, red}));
    node->RemoveFromParent();
    sharing->RemoveFromParent();
    // With both nodes gone their shared data goes too, and with it the hold on the picture.
    stage.Step();
    EXPECT_EQ(another->reference_count(), 1);
}

TEST_F(SkeletonTest, HitsThePolygonOfThePresentPoseWhileItIsShown) {
    // The triangle stands at (100, 0), (140, 0) and (140, 20). Its slope is at 15 for x = 130,
    // above the first point, and at 5 for x = 110, below the second.
    const Vec2 inside{130, 5}, outside{110, 15};  // both in the box
    EXPECT_TRUE(node->HitTest("touch", "touch", inside));
    EXPECT_FALSE(node->HitTest("touch", "touch", outside));
    EXPECT_FALSE(node->HitTest("body", "square", inside));
    // Mirrored about x = 100, which takes 130 to 70.
    node->bone("arm")->scale_x = -1;
    EXPECT_TRUE(node->HitTest("touch", "touch", {70, 5}));
    EXPECT_FALSE(node->HitTest("touch", "touch", inside));
    // Without width the triangle is a mere line, and even a point on it is no hit.
    node->bone("arm")->scale_x = 0;
    EXPECT_FALSE(node->HitTest("touch", "touch", {100, 5}));
    node->bone("arm")->scale_x = 1;
    node->skeleton().Show("touch", "");
    EXPECT_FALSE(node->HitTest("touch", "touch", inside));
}

TEST_F(SkeletonTest, RefusesWhatItCannotDraw) {
    // Wraps one attachment in the smallest skeleton that can carry it: one bone, one slot, one
    // skin.
    const auto skin = [](const std::string& attachment) {
        return R"({"bones":[{"name":"b"}],"slots":[{"name":"s","bone":"b"}],"skins":{"default":{"s":{"square":)" +
               attachment + "}}}}";
    };
    // The last three rows hold numbers that would lead out of an array: corner 3 of a mesh with
    // corners 0 to 2, bone 7 where there is one bone, and a count of bones longer than the list.
    // Loading has to find them, before anything is drawn.
    const struct {
        std::string json, error;
    } cases[] = {
        {"{", "missing or broken"},
        {R"({"bones":[{"name":"b","parent":"c"}]})", "unknown bone c"},
        {R"({"bones":[{"name":"b"}],"ik":[{"name":"leg"}]})", "ik"},
        {R"({"bones":[{"name":"b"}],"animations":{"a":{"deform":{"default":{}}}}})", "deform"},
        {skin(R"({"name":"missing"})"), "no region missing"},
        {skin(R"({"type":"mesh","uvs":[0,0,1,0,1,1],"triangles":[0,1,3],"vertices":[0,0,1,0,1,1]})"),
         "triangles"},
        {skin(R"({"type":"skinnedmesh","uvs":[0,0],"triangles":[],"vertices":[1,7,0,0,1]})"), "vertices"},
        {skin(R"({"type":"skinnedmesh","uvs":[0,0],"triangles":[],"vertices":[99999,0,0,0,1]})"), "vertices"},
    };
    Atlas* atlas = Atlas::Load("a.atlas");
    for (const auto& row : cases) {
        Files::Get().Write(stage.folder() + "bad.json", row.json);
        std::string error;
        EXPECT_EQ(SkeletonData::Load("bad.json", atlas, &error), nullptr) << row.json;
        EXPECT_NE(error.find(row.error), error.npos) << error << " instead of " << row.error;
    }

    EXPECT_EQ(SkeletonNode::Create("a.json", "missing.atlas"), nullptr);
    EXPECT_EQ(SkeletonNode::Create("missing.json", "a.atlas"), nullptr);
    // A region stored turned in its page is refused, and the whole atlas with it.
    Files::Get().Write(stage.folder() + "turned.atlas", "page.png\nsquare\n  rotate: true\n  size: 10, 10\n");
    EXPECT_EQ(Atlas::Load("turned.atlas"), nullptr);
    EXPECT_TRUE(stage.Logged("the region square is turned"));
}

}  // namespace
