/*
 * Draws small pictures with known colours and compares single pixels, on the stage and in images
 * read back. The usual picture is a flag with a blue left half, red at the upper right and green
 * at the lower right, so a turn, a mirroring or an upside down copy changes the colour at a fixed
 * point. Stage points count y upwards from the bottom, image rows downwards from the top, which is
 * why the same spot has two sets of numbers.
 */
#include <gtest/gtest.h>

#include "engine/graphics/Material.h"
#include "engine/graphics/Program.h"
#include "engine/scene/ClippingNode.h"
#include "engine/scene/DrawNode.h"
#include "engine/scene/RenderTexture.h"
#include "engine/scene/Sprite.h"
#include "tests/support/HeadlessStage.h"
#include "tests/support/Pictures.h"

using namespace engine;

namespace {

const Color4 kBlack(0, 0, 0), kRed(255, 0, 0), kGreen(0, 255, 0), kBlue(0, 0, 255);

DrawNode* Box(Rect box, Color4F color) {
    DrawNode* node = DrawNode::Create();
    const Vec2 points[] = {
        {box.x, box.y}, {box.max_x(), box.y}, {box.max_x(), box.max_y()}, {box.x, box.max_y()}};
    node->AddPolygon(points, color, 0, {});
    return node;
}

// The parent holds the sprite from here on, so the returned pointer is good as long as the sprite
// stays in the tree.
Sprite* AddSprite(Node* parent, Texture* texture, Vec2 position) {
    Sprite* sprite = Sprite::Create(texture);
    sprite->SetPosition(position);
    parent->AddChild(sprite);
    return sprite;
}

}  // namespace

// The flag is 40 wide, its middle at the given place.
TEST(Drawing, SpriteStandsUprightAndMirrorsByFlipAndScale) {
    HeadlessStage stage;
    Sprite* sprite = AddSprite(stage.root(), Texture::Create(PaintFlag()), {100, 100});
    // Flip and negative scale each swap left and right, so together they cancel. The clockwise
    // quarter turn moves the upper right red to the lower right and leaves blue along the whole
    // upper edge.
    const struct {
        const char* what;
        bool flip_x, flip_y;
        float scale_x, rotation;
        Color4 upper_left, upper_right, lower_right;
    } cases[] = {
        {"plain", false, false, 1, 0, kBlue, kRed, kGreen},
        {"flipped across", true, false, 1, 0, kRed, kBlue, kBlue},
        {"flipped upside down", false, true, 1, 0, kBlue, kGreen, kRed},
        {"mirrored by its scale", false, false, -1, 0, kRed, kBlue, kBlue},
        {"flipped and mirrored", true, false, -1, 0, kBlue, kRed, kGreen},
        {"a quarter turn clockwise", false, false, 1, 90, kBlue, kBlue, kRed},
    };
    for (const auto& row : cases) {
        SCOPED_TRACE(row.what);
        sprite->SetFlip(row.flip_x, row.flip_y);
        sprite->SetScale(row.scale_x, 1);
        sprite->SetRotation(row.rotation);
        EXPECT_EQ(stage.Pixel({84, 116}), row.upper_left);
        EXPECT_EQ(stage.Pixel({116, 116}), row.upper_right);
        EXPECT_EQ(stage.Pixel({116, 84}), row.lower_right);
    }
}

TEST(Drawing, ANewPictureKeepsWhatTheSpriteWasGiven) {
    HeadlessStage stage;
    Sprite* sprite = AddSprite(stage.root(), Texture::Create(PaintFlag(40)), {100, 100});
    sprite->SetOpacity(51);
    sprite->SetColor({255, 0, 255});
    Texture* white = Texture::Create(Paint(80, 20, [](int, int) { return Color4(); }));
    sprite->SetTexture(white);
    EXPECT_EQ(sprite->content_size(), (Size{80, 20}));
    // 51 / 255 is an opacity of 0.2, so white tinted with 255, 0, 255 gives 51, 0, 51 over black.
    // x = 135 lies inside the new width, 60 to 140, but outside the old one, 80 to 120.
    EXPECT_TRUE(Near(stage.Pixel({135, 100}), {51, 0, 51}));

    // A size set by hand outlasts the next picture, whereas the sprite took the size of the white
    // one above by itself.
    sprite->SetContentSize({100, 100});
    sprite->SetTexture(Texture::Create(PaintFlag(40)));
    EXPECT_EQ(sprite->content_size(), (Size{100, 100}));
}

TEST(Drawing, SlicedPictureKeepsItsCornersWhileTheMiddleStretches) {
    HeadlessStage stage;
    // A red frame, 10 wide, round a green middle.
    Texture* board = Texture::Create(
        Paint(40, 40, [](int x, int y) { return x < 10 || y < 10 || x >= 30 || y >= 30 ? kRed : kGreen; }));
    Sprite* sprite = AddSprite(stage.root(), board, {0, 0});
    sprite->SetAnchor({0, 0});
    sprite->SetSlice({10, 10, 10, 10});
    sprite->SetContentSize({300, 200});
    // Stretched as a whole, the frame would be 75 wide at the sides and 50 at top and bottom, and
    // both green points would be red. Sliced, it stays 10, so red ends at x = 10 and begins again
    // at 290.
    EXPECT_EQ(stage.Pixel({8, 100}), kRed);
    EXPECT_EQ(stage.Pixel({40, 40}), kGreen);
    EXPECT_EQ(stage.Pixel({260, 160}), kGreen);
    EXPECT_EQ(stage.Pixel({292, 100}), kRed);

    // Two borders of 10 don't fit into a width of 10. The picture must still stay within its
    // width, so x = 11 is black.
    sprite->SetContentSize({10, 200});  // no room for the middle
    EXPECT_EQ(stage.Pixel({5, 100}), kRed);
    EXPECT_EQ(stage.Pixel({11, 100}), kBlack);
}

// A red board with a round hole in its lower half shows through a stencil 100 wide whose alpha is 0.2 on the
// left and 0.6 on the right.
TEST(Drawing, ClippingShowsWhereTheStencilsAlphaIsAboveTheThreshold) {
    HeadlessStage stage;
    ClippingNode* clip = ClippingNode::Create();
    clip->SetPosition({100, 100});
    clip->AddChild(Box({0, 0, 200, 100}, Color4(Color3::kRed)));
    stage.root()->AddChild(clip);
    const Retained<Sprite> stencil = Sprite::Create(
        Texture::Create(Paint(100, 100, [](int x, int) { return Color4(0, 0, 0, x < 50 ? 51 : 153); })));
    stencil->SetAnchor({0, 0});
    // Only its own transform and visible flag count.
    Node* hidden_parent = Node::Create();
    // The parent is hidden and far away, and the stencil has opacity 0. If any of these counted,
    // the plain row would show no red on the right.
    hidden_parent->SetVisible(false);
    hidden_parent->SetPosition({500, 500});
    stage.root()->AddChild(hidden_parent);
    hidden_parent->AddChild(stencil);
    stencil->SetOpacity(0);

    const struct {
        const char* what;
        bool has_stencil, visible, inverted;
        float threshold;
        // The board spans x from 100 to 300 and the stencil from 100 to 200, so 125 has alpha 0.2,
        // 175 has 0.6 and 250 none. At 0.5 only 175 passes, and inverting swaps all three. A
        // hidden stencil passes nothing, so inverted it lets the whole board through, just as
        // having no stencil does.
        bool left, right, outside;  // is the board seen there
    } cases[] = {
        {"no stencil", false, true, false, 0.5f, true, true, true},
        {"plain", true, true, false, 0.5f, false, true, false},
        {"low threshold", true, true, false, 0.15f, true, true, false},
        {"high threshold", true, true, false, 0.85f, false, false, false},
        {"inverted", true, true, true, 0.5f, true, false, true},
        {"hidden", true, false, false, 0.5f, false, false, false},
        {"hidden and inverted", true, false, true, 0.5f, true, true, true},
    };
    for (const auto& row : cases) {
        SCOPED_TRACE(row.what);
        clip->SetStencil(row.has_stencil ? stencil.get() : nullptr);
        stencil->SetVisible(row.visible);
        clip->SetInverted(row.inverted);
        clip->SetAlphaThreshold(row.threshold);
        EXPECT_EQ(stage.Pixel({125, 150}), row.left ? kRed : kBlack);
        EXPECT_EQ(stage.Pixel({175, 150}), row.right ? kRed : kBlack);
        EXPECT_EQ(stage.Pixel({250, 150}), row.outside ? kRed : kBlack);
    }
}

TEST(Drawing, StencilWithoutParentActsWithItsClippingNode) {
    HeadlessStage stage;
    Node* stencil = Node::Create();
    ClippingNode* clip = ClippingNode::Create(stencil);
    EXPECT_FALSE(stencil->on_stage());
    stage.root()->AddChild(clip);
    EXPECT_TRUE(stencil->on_stage());
    // The clipping node lets go of the stencil on the next line. The handle keeps it alive for the
    // last question.
    const Retained<Node> keep = stencil;
    clip->SetStencil(nullptr);
    EXPECT_FALSE(stencil->on_stage());
}

// One asymmetric picture, seen on the screen, in the image read back, in the saved file and on a second
// sprite.
TEST(Drawing, RenderTextureHoldsWhatWasDrawnTheRightWayUp) {
    HeadlessStage stage;
    const Retained<RenderTexture> paper = RenderTexture::Create(100.9f, 60.5f);
    const Retained<Sprite> brush = Sprite::Create(Texture::Create(PaintFlag(20)));
    // White with alpha 0: the gap between the flags must stay clear and not shine through as
    // white.
    paper->Begin({1, 1, 1, 0});
    for (const Vec2 place : {Vec2{10, 10}, Vec2{90, 50}}) {
        brush->SetPosition(place);
        // Draw takes the brush as it stands at the call. If it waited until End, both prints would
        // land at the second place and the lower left one would be missing.
        paper->Draw(brush);
    }
    paper->End();

    paper->SetPosition({200, 200});
    stage.root()->AddChild(paper);
    EXPECT_EQ(paper->sprite()->content_size(), (Size{100, 60}));
    // The lower left flag: its upper and lower right corners.
    EXPECT_EQ(stage.Pixel({150 + 18, 170 + 18}), kRed);
    EXPECT_EQ(stage.Pixel({150 + 18, 170 + 2}), kGreen);
    EXPECT_EQ(stage.Pixel({150 + 2, 170 + 2}), kBlue);
    EXPECT_EQ(stage.Pixel({150 + 50, 170 + 50}), kBlack);

    const Retained<Image> image = paper->ReadImage();
    ASSERT_TRUE(image->Save(stage.folder() + "paper.png"));
    const Retained<Image> saved = Image::Create("paper.png");
    ASSERT_TRUE(saved);
    for (const Image* picture : {image.get(), saved.get()}) {
        // The same points as on the stage, with y taken from the height because images count from
        // the top.
        EXPECT_EQ(PixelOf(*picture, 18, 60 - 18), kRed);
        EXPECT_EQ(PixelOf(*picture, 18, 60 - 2), kGreen);
        EXPECT_EQ(PixelOf(*picture, 50, 10).a, 0);
    }

    // A plain sprite on the texture stands upside down until it is flipped; it outlives the paper.
    Sprite* copy = Sprite::Create(paper->sprite()->frame());
    copy->SetPosition({400, 200});
    stage.root()->AddChild(copy);
    paper->RemoveFromParent();
    // Unflipped, the red at height 18 appears at 60 - 18 = 42.
    EXPECT_EQ(stage.Pixel({350 + 18, 170 + 60 - 18}), kRed);
    copy->SetFlip(false, true);
    EXPECT_EQ(stage.Pixel({350 + 18, 170 + 18}), kRed);
}

TEST(Drawing, RenderTextureTakesWholeSubtreesWithTheirAncestorsTransformOnly) {
    HeadlessStage stage;
    Node* above = Node::Create();
    // Only the shift by 20 may reach the paper. Were the opacity or the visible flag of the
    // ancestor applied, nothing would be drawn.
    above->SetPosition({20, 0});
    above->SetOpacity(0);
    above->SetVisible(false);
    ClippingNode* clip = ClippingNode::Create(Box({0, 0, 10, 100}, {1, 1, 1, 1}));
    clip->AddChild(Box({0, 0, 50, 50}, {0, 0, 1, 0.5f}));
    above->AddChild(clip);
    RenderTexture* paper = RenderTexture::Create(100, 100);
    paper->Begin({0, 0, 0, 0});
    paper->Draw(clip);
    paper->End();
    const Retained<Image> image = paper->ReadImage();
    EXPECT_EQ(PixelOf(*image, 15, 80).a, 0);
    // The stencil is 10 wide and moves along with the shift, so blue fills x from 20 to 30, and
    // row 80 is about 20 above the bottom. The colour reads as full blue with alpha 128, not
    // darkened by its alpha.
    EXPECT_TRUE(Near(PixelOf(*image, 25, 80), {0, 0, 255, 128}));
    EXPECT_EQ(PixelOf(*image, 35, 80).a, 0);  // cut by the stencil
}

TEST(Drawing, MaterialGivesANodeItsOwnProgramAndSecondTexture) {
    HeadlessStage stage;
    constexpr char kVertex[] =
        "attribute vec4 a_position; attribute vec4 a_color; attribute vec2 a_texCoord; uniform mat4 u_mvp;"
        "varying mediump vec2 v_uv;"
        "void main() { gl_Position = u_mvp * a_position; v_uv = a_texCoord; }";
    constexpr char kFragment[] =
        "precision mediump float; uniform sampler2D u_texture; uniform sampler2D u_texture1;"
        "uniform vec4 filter_color; varying vec2 v_uv;"
        "void main() { gl_FragColor = texture2D(u_texture1, v_uv) * filter_color; }";
    // The fragment program ignores the sprite's own picture and multiplies the second texture by
    // filter_color. White times green gives green, whatever the flag has there.
    const Retained<Material> material = Material::Create(Program::Create(kVertex, kFragment));
    ASSERT_TRUE(material);
    RenderTexture* layer = RenderTexture::Create(40, 40);
    layer->Clear({1, 1, 1, 1});
    material->SetTexture("u_texture1", layer->texture());
    material->SetVector("filter_color", 0, 1, 0, 1);
    Sprite* sprite = AddSprite(stage.root(), Texture::Create(PaintFlag()), {100, 100});
    Sprite* plain = AddSprite(stage.root(), sprite->texture(), {200, 100});
    sprite->SetMaterial(material);
    EXPECT_EQ(stage.Pixel({110, 110}), kGreen);
    EXPECT_EQ(stage.Pixel({210, 110}), kRed);
    // Two sprites with one texture in a row invite drawing them together. The material has to keep
    // them apart.
    plain->SetZ(-1);  // the same picture is drawn just before
    EXPECT_EQ(stage.Pixel({110, 110}), kGreen);

    layer->Clear({1, 0, 0, 1});  // a later stroke shows without another call
    // Red 1, 0, 0 times the filter 0, 1, 0 leaves no colour.
    EXPECT_EQ(stage.Pixel({110, 110}), kBlack);
    // A program that doesn't compile must not cost the sprite its picture: it falls back to the
    // ordinary drawing and is red again.
    sprite->SetMaterial(Material::Create(Program::Create(kVertex, "broken")));
    EXPECT_TRUE(stage.Logged("program"));
    EXPECT_EQ(stage.Pixel({110, 110}), kRed);
    EXPECT_EQ(plain->material(), nullptr);
}
