/*
 * Checks how LayoutLoader turns JSON files into node trees and timelines. The fixture writes a
 * flag picture, an armature, a particle file and one large layout into the headless stage's
 * folder; the tests load that layout by name, read its values back, lay it out at other sizes and
 * run its timeline. Other tests write damaged or extreme files and look for a null result or a
 * logged message. The expected numbers are worked out from the JSON, so a change to the layout
 * text has to be carried into them.
 */
#include <gtest/gtest.h>

#include "engine/anim/Armature.h"
#include "engine/anim/ArmatureCache.h"
#include "engine/anim/Timeline.h"
#include "engine/base/Files.h"
#include "engine/graphics/Image.h"
#include "engine/scene/ParticleSystem.h"
#include "engine/ui/Button.h"
#include "engine/ui/CheckBox.h"
#include "engine/ui/GlyphText.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/LayoutLoader.h"
#include "engine/ui/ListView.h"
#include "engine/ui/LoadingBar.h"
#include "engine/ui/PageView.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextField.h"
#include "tests/support/HeadlessStage.h"
#include "tests/support/Pictures.h"

using namespace engine;

namespace {

// Percentages are shares of the parent and edges are distances from its sides. At 640 x 960 the
// board gets a width of 640 - 20 - 20 = 600 and, being 200 high and 30 below the top, stands at y
// = 960 - 30 - 200 = 730. Its image at 50%, 25% comes to (300, 50). The track "board/image" is a
// path of node names, so it has to match the names in the tree above it.
constexpr char kEveryKind[] = R"({ "root": { "kind": "node", "size": [640, 960], "children": [
    { "kind": "node", "name": "node", "pos": [3, 4], "tag": 9, "z": 2 },
    { "kind": "sprite", "name": "sprite", "texture": "flag.png", "flip": "x", "rotation": 30 },
    { "kind": "panel", "name": "board", "edge": { "left": 20, "right": 20, "top": 30 }, "size": [0, 200], "touch": true, "fill": [1, 2, 3, 4], "clip": true, "children": [
        { "kind": "image", "name": "image", "pos": ["50%", "25%"], "texture": "flag.png", "color": [9, 8, 7], "opacity": 100, "cascade": { "opacity": false, "color": true } },
        { "kind": "image", "name": "wide", "size": ["50%", 20], "texture": "flag.png", "slice": [4, 4, 4, 4] },
        { "kind": "armature", "name": "star", "file": "star.json", "armature": "star", "play": "shine" } ] },
    { "kind": "text", "name": "text", "pos": [0, 10], "edge": { "right": 10 }, "text": "A", "color": [5, 6, 7], "size": [90, 40], "align": ["right", "top"] },
    { "kind": "digits", "name": "digits", "texture": "flag.png", "cell": [4, 40], "text": "07" },
    { "kind": "glyphs", "name": "glyphs", "texture": "flag.png", "cell": [10, 40], "chars": "abcd", "text": "dab" },
    { "kind": "button", "name": "button", "texture": "flag.png", "pressed": { "texture": "flag.png" }, "enabled": false },
    { "kind": "check", "name": "check", "texture": "flag.png", "on": { "texture": "flag.png" }, "selected": true },
    { "kind": "slider", "name": "slider", "texture": "flag.png", "knob": { "texture": "flag.png" }, "percent": 30 },
    { "kind": "bar", "name": "bar", "texture": "flag.png", "from": "right", "percent": 12.5 },
    { "kind": "field", "name": "field", "size": [100, 30], "placeholder": "name", "max_length": 3, "text": "abcd" },
    { "kind": "scroll", "name": "scroll", "size": [100, 100], "direction": "xy", "inner": [300, 200], "scroll_bar": false, "children": [ { "kind": "panel", "name": "far", "pos": ["100%", 0] } ] },
    { "kind": "list", "name": "list", "size": [100, 100], "margin": 5, "scroll_bar": [1, 2, 3], "children": [
        { "kind": "panel", "name": "first", "size": [100, 70] }, { "kind": "panel", "name": "second", "size": [100, 70] } ] },
    { "kind": "page", "name": "page", "size": [100, 100], "children": [ { "kind": "panel" }, { "kind": "panel" } ] },
    { "kind": "particle", "name": "particle", "file": "dust.plist", "playing": false, "visible": false, "scale": [2, 3] } ] },
  "timeline": { "fps": 30, "length": 10, "clips": { "show": [0, 10] }, "events": [[5, "half"]],
    "tracks": { "board/image": { "scale": [[0, 0, 0], [10, 1, 2]], "opacity": [[0, 0], [10, 200]], "pos": [[0, 0, 0], [10, 100, 50]], "rotation": [[0, 90]] } } } })";

// Members are built before a constructor's body runs, so the stage and its folder exist by the
// time the files are written.
struct LayoutTest : testing::Test {
    LayoutTest() {
        PaintFlag()->Save(stage.folder() + "flag.png");
        // Of the two movements the layout asks for "shine", the second, so the test can tell a
        // movement that was asked for from one that merely comes first.
        Write("star.json", R"({ "armatures": { "star": { "bones": [ { "name": "a", "displays": [
            { "texture": "flag.png" } ] } ], "movements": { "rest": {}, "shine": { "length": 9 } } } } })");
        Write("dust.plist", "<plist><dict><key>texture</key><string>flag.png</string></dict></plist>");
        Write("every.json", kEveryKind);
    }
    // The cache is a singleton and outlives the test, while star.json belongs to this stage's
    // folder. The destructor's body runs before the stage member is destroyed, so the cache is
    // emptied while the stage still stands.
    ~LayoutTest() override { ArmatureCache::Get().Clear(); }

    // ASSERT_TRUE returns from the function around it, which therefore has to return void. A
    // constructor can't hold it, so the fixture writes its files through this helper.
    void Write(const char* name, const std::string& text) const {
        ASSERT_TRUE(Files::Get().Write(stage.folder() + name, text));
    }

    HeadlessStage stage;
};

TEST_F(LayoutTest, MakesEveryKindWithItsValues) {
    // Retained, because this tree is never put on the stage and has no other owner in the test.
    const Retained<Node> root = LayoutLoader::Load("every.json");
    ASSERT_TRUE(root);
    // Kind is deduced from the pointer passed in, so the declared type of each variable is also
    // the type that the node must have: a wrong name or a wrong kind both leave found null and
    // fail here. Nodes inside the board are looked up by passing it as parent.
    const auto find = [&]<class Kind>(const char* name, Kind*& found, Node* parent = nullptr) {
        found = As<Kind>((parent ? parent : root.get())->ChildByName(name));
        ASSERT_TRUE(found) << name;
    };
    Node* node;
    find("node", node);
    EXPECT_EQ(node->position(), (Vec2{3, 4}));
    EXPECT_EQ(node->tag(), 9);
    // The node comes first in the file but last among the children, so the loader must have
    // ordered them by z and not by their place in the text.
    EXPECT_EQ(root->children().back(), node) << "its z is the highest";
    Sprite* sprite;
    find("sprite", sprite);
    EXPECT_TRUE(sprite->flip_x());
    Panel* board;
    find("board", board);
    // The four numbers of "fill" are split: the first three make the colour, the fourth the
    // opacity.
    EXPECT_EQ(board->fill_color(), (Color3{1, 2, 3}));
    EXPECT_EQ(board->fill_opacity(), 4);
    EXPECT_TRUE(board->clips() && board->touch_enabled());
    ImageBox *image, *wide;
    find("image", image, board);
    EXPECT_EQ(image->color(), (Color3{9, 8, 7}));
    EXPECT_TRUE(image->opacity() == 100 && !image->cascade_opacity() && image->cascade_color());
    // The layout gives this image no size, so it takes that of its texture. "wide" below has a
    // size of its own and must not follow its picture.
    EXPECT_EQ(image->content_size(), (Size{40, 40}));
    find("wide", wide, board);
    EXPECT_TRUE(wide->picture()->sliced() && !wide->own_size());
    Armature* star;
    find("star", star, board);
    EXPECT_EQ(star->movement(), "shine");
    Text* text;
    find("text", text);
    EXPECT_EQ(text->text_color(), Color4(5, 6, 7));
    EXPECT_EQ(text->style().align_x, AlignX::kRight);
    DigitLabel* digits;
    find("digits", digits);
    // Two digits, each cut from a cell 4 wide and 40 high, make 2 x 4 = 8 by 40.
    EXPECT_EQ(digits->content_size(), (Size{8, 40}));
    BitmapText* glyphs;
    find("glyphs", glyphs);
    EXPECT_EQ(glyphs->text(), "dab");
    Button* button;
    find("button", button);
    // Both must be false: disabling the button in the layout also takes away its touches.
    EXPECT_FALSE(button->enabled() || button->touch_enabled());
    CheckBox* check;
    find("check", check);
    EXPECT_TRUE(check->selected());
    Slider* slider;
    find("slider", slider);
    EXPECT_EQ(slider->percent(), 30);
    LoadingBar* bar;
    find("bar", bar);
    EXPECT_TRUE(bar->percent() == 12.5f && bar->from_right());
    TextField* field;
    find("field", field);
    // "max_length" also cuts a text that comes from the layout: 3 of the 4 letters in "abcd"
    // remain.
    EXPECT_EQ(field->text(), "abc");
    ScrollView* scroll;
    find("scroll", scroll);
    EXPECT_EQ(scroll->inner_size(), (Size{300, 200}));
    // A percentage inside a scroll view is taken of the inner size, not of the visible 100 points:
    // 100% of 300 is 300.
    EXPECT_EQ(scroll->ChildByName("far")->position(), (Vec2{300, 0}));
    ListView* list;
    find("list", list);
    // Two items of 70 and one margin of 5 between them: 70 + 5 + 70 = 145, with no margin at the
    // ends.
    EXPECT_EQ(list->inner_size(), (Size{100, 145}));
    EXPECT_EQ(list->item(0)->name(), "first");
    PageView* page;
    find("page", page);
    EXPECT_EQ(page->page_count(), 2);
    ParticleSystem* particle;
    find("particle", particle);
    EXPECT_FALSE(particle->emitting() || particle->visible());
    EXPECT_EQ(particle->scale_y(), 3);

    const Widget* copy = board->Clone();
    ASSERT_TRUE(copy);
    // An armature is no widget, so the clone leaves it out, while the image "wide" comes along
    // with its laid-out size.
    EXPECT_EQ(copy->ChildByName("star"), nullptr);
    EXPECT_EQ(As<ImageBox>(copy->ChildByName("wide"))->content_size(), wide->content_size());
    // The first tree is still retained, so a new one can't happen to get its address, and the
    // comparison is conclusive.
    EXPECT_NE(LayoutLoader::Load("every.json"), root.get()) << "a fresh tree each time";
}

// Lays out the same tree at three root sizes. At 720 x 960 the board is 720 - 40 = 680 wide, its
// image stands at x = 340, "wide" is 340 wide, and the text, whose position is its middle, stands
// at 720 - 10 - 45 = 665.
TEST_F(LayoutTest, FollowsItsRootsSizeAndMovesNothingElse) {
    const Retained<Node> root = LayoutLoader::Load("every.json");
    ASSERT_TRUE(root);
    Node *node = root->ChildByName("node"), *board = root->ChildByName("board");
    // Moved by code, away from the (3, 4) of the file. Its position is in plain numbers without an
    // edge, so LayOut has no reason to touch it and must not put it back.
    node->SetPosition({77, 88});
    for (const Size size : {Size{640, 960}, {720, 960}, {640, 1137.78f}}) {
        root->SetContentSize(size);
        // Has to follow the new size, since the edges and percentages are worked out from the
        // root's content size.
        LayoutLoader::LayOut(root);
        EXPECT_EQ(board->position(), (Vec2{20, size.height - 230}));
        EXPECT_EQ(board->content_size(), (Size{size.width - 40, 200}));
        EXPECT_EQ(board->ChildByName("image")->position(), (Vec2{(size.width - 40) / 2, 50}));
        EXPECT_EQ(board->ChildByName("wide")->content_size(), (Size{(size.width - 40) / 2, 20}));
        // Only x hangs on an edge; y keeps the plain 10 of the file even when the root gets
        // taller.
        EXPECT_EQ(root->ChildByName("text")->position(), (Vec2{size.width - 10 - 45, 10}));
        EXPECT_EQ(node->position(), (Vec2{77, 88}));
    }
}

// A file that can't be read or parsed gives null, while an unknown key or kind only fails a check
// and still gives a tree.
TEST_F(LayoutTest, BadFilesAreToldAndSmallMistakesKeepTheRest) {
    EXPECT_EQ(LayoutLoader::Load("missing.json"), nullptr);
    EXPECT_EQ(LayoutLoader::LoadTimeline("missing.json"), nullptr);
    Write("broken.json", R"({ "root": )");
    EXPECT_EQ(LayoutLoader::Load("broken.json"), nullptr);
    EXPECT_TRUE(stage.Logged("missing.json") && stage.Logged("broken.json"));

    Write("typo.json", R"({ "root": { "kind": "node", "children": [
        { "kind": "panel", "name": "a", "sise": [1, 2], "children": [ { "kind": "boat", "name": "b" } ] } ] } })");
    // Announced before the load, since the checks fail while it runs. The messages carry the path
    // of names down to the node, so "a/b" is the child b of a.
    stage.ExpectFailedCheck(R"(typo.json: a: unknown key "sise")");
    stage.ExpectFailedCheck(R"(typo.json: a/b: unknown kind "boat")");
    const Node* root = LayoutLoader::Load("typo.json");
    ASSERT_TRUE(root);
    // Even the node of unknown kind is made, so code that looks it up by name still finds
    // something.
    EXPECT_TRUE(root->ChildByName("a")->ChildByName("b"));
    // A file that is there but has no timeline gives an empty one, unlike a missing file, which
    // gives null.
    const Timeline* none = LayoutLoader::LoadTimeline("typo.json");
    ASSERT_TRUE(none);
    EXPECT_TRUE(none->clips.empty());
}

TEST_F(LayoutTest, ValuesBeyondAllMeasureAreToldAndHarmNothing) {
    std::string deep;
    // 100000 levels, none of them closed. The message about the depth shows that the loader gives
    // up for that reason before it meets the missing brackets.
    for (int i = 0; i < 100000; ++i)
        deep += R"({ "kind": "node", "children": [)";
    Write("deep.json", R"({ "root": )" + deep);
    EXPECT_EQ(LayoutLoader::Load("deep.json"), nullptr);
    EXPECT_TRUE(stage.Logged("deep.json: nests too deep"));

    Write("huge.json", R"({ "root": { "kind": "node", "children": [
        { "kind": "text", "text": "area", "size": [1e6, 1e6] },
        { "kind": "text", "name": "tagged", "tag": 384756389, "text": "font", "font_size": 1e30 } ] } })");
    Node* root = LayoutLoader::Load("huge.json");
    ASSERT_TRUE(root);
    // A float keeps 24 bits and would turn this tag into 384756384, so the lookup succeeds only if
    // the number is read as a whole one.
    EXPECT_TRUE(root->ChildByTag(384756389)) << "every digit counts";
    stage.root()->AddChild(root);
    // The load alone gives a tree; the huge texts are told of once they are on the stage and a
    // frame has run.
    stage.Step();
    EXPECT_TRUE(stage.Logged("is too large"));
}

TEST_F(LayoutTest, ATimelineMovesItsNodesAndTellsItsEvents) {
    const Retained<Node> root = LayoutLoader::Load("every.json");
    const Retained<Timeline> timeline = LayoutLoader::LoadTimeline("every.json");
    ASSERT_TRUE(root && timeline);
    const Node* image = root->ChildByName("board")->ChildByName("image");
    std::string diary;
    timeline->on_event = [&](const std::string& event) { diary += event + " "; };
    timeline->on_last_frame = [&] { diary += "last "; };
    // Play refuses in two cases, no root or an unknown clip, and accepts the same "show" as soon
    // as RunOn has given it a root.
    EXPECT_FALSE(timeline->Play("show", false)) << "it has no root yet";
    timeline->RunOn(root);
    EXPECT_FALSE(timeline->Play("hide", false));
    ASSERT_TRUE(timeline->Play("show", false));
    stage.root()->AddChild(root);
    stage.Step(0.125f);  // 3.75 of 10 frames
    // 3.75 / 10 = 0.375 of the way: 0.375 x 100 = 37.5, 0.375 x 50 = 18.75, and for the opacity
    // 0.375 x 200 = 75. The rotation has a single key and holds its 90 throughout. The event at
    // frame 5 is still ahead.
    EXPECT_EQ(image->position(), (Vec2{37.5f, 18.75f}));
    EXPECT_EQ(image->opacity(), 75);
    EXPECT_EQ(image->rotation(), 90);
    EXPECT_EQ(diary, "");
    // One second is 30 frames, far beyond the 6.25 that are left, yet the event and the last frame
    // are told once, as the clip doesn't loop.
    stage.Run(1);
    EXPECT_EQ(diary, "half last ");
    EXPECT_EQ(image->scale_y(), 2);
    EXPECT_FALSE(timeline->playing());

    timeline->Play("show", true);
    // 15 frames of a looping clip of 10: "half" at frame 5, "last" at 10, then "half" again at
    // frame 5 of the second round.
    stage.Run(0.5f);
    EXPECT_EQ(diary, "half last half last half ");
    timeline->Stop();
    stage.Run(1);
    EXPECT_EQ(diary, "half last half last half ");
}

}  // namespace
