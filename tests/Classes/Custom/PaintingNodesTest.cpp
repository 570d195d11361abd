/*
 * Paints on the sprites and palette nodes that combine a brush with a picture, and compares pixels
 * of the stage. The first test covers the spacing of stamps along a stroke by numbers alone. The
 * others create a node, put it on the stage, stroke it and look at a point on the stroke and one
 * off it, then repeat this with the eraser or the opposite mode.
 */
#include "Shared/Custom/BlendSprite.h"
#include "Shared/Custom/PaletteNode.h"
#include "tests/Classes/Custom/Studio.h"

using namespace engine;

namespace {

constexpr Color4 kBlack = Studio::kBlack, kRed = Studio::kRed, kGreen = Studio::kGreen,
                 kYellow = Studio::kYellow;
constexpr auto At = Studio::At;

Sprite* Brush(Color3 color = Color3::kWhite) {
    Sprite* brush = Sprite::Create("brush.png");
    brush->SetColor(color);
    return brush;
}

}  // namespace

TEST(LayerPainting, StampsAreSpreadEvenlyOrOneUnitApart) {
    EXPECT_EQ(StampPoints({}, {1.5f, 0}, StampSpacing::kEven), std::vector<Vec2>{Vec2{}});
    // A length of 3.5 gives three stamps, 3.5 / 3 apart: 0, 1.17 and 2.33. The end gets none. One
    // unit apart they are at 0, 1 and 2.
    EXPECT_FLOAT_EQ(StampPoints({}, {3.5f, 0}, StampSpacing::kEven).back().x, 2 * 3.5f / 3);
    EXPECT_FLOAT_EQ(StampPoints({}, {3.5f, 0}, StampSpacing::kOneUnit).back().x, 2);
}

TEST(BlendSprite, RevealsItsPictureWhereItIsPainted) {
    Studio studio;
    EXPECT_FALSE(BlendSprite::Create("brush.png", "nothing.png"));
    EXPECT_FALSE(BlendSprite::Create("nothing.png", "flag.png"));
    BlendSprite* sprite = studio.Put(BlendSprite::Create("brush.png", "flag.png"));
    Studio::Stroke(sprite);
    // The stamp would cover 98 to 106, but a click whose centre is off the sprite is dropped
    // whole.
    sprite->BrushClick(At(102, 50));  // the brush would reach in
    EXPECT_TRUE(studio.ShowsStroke(kRed, kBlack));
    EXPECT_TRUE(studio.Shows(99, 50, kBlack));

    // This uncovers the entire picture, so the eraser's stroke is the only black in it.
    sprite->ShowStencil();
    sprite->SetEraser(Brush());
    Studio::Stroke(sprite);
    EXPECT_TRUE(studio.ShowsStroke(kBlack, kGreen));
    sprite->ClearRenderTextureSlowly();
    studio.Step(1);
    // Without an argument the slow clear is still under way after one second and done after two.
    EXPECT_FALSE(studio.Shows(75, 20, kBlack));
    studio.Step(1);
    EXPECT_TRUE(studio.Shows(75, 20, kBlack));
    sprite->ClearRenderTexture();
    EXPECT_TRUE(studio.Shows(98, 2, kBlack));

    studio.Put(BlendSprite::Create("brush.png", kRed, {0, 0, 100, 100}));
    EXPECT_TRUE(studio.Shows(50, 50, {128, 128, 128}));
}

TEST(PaletteNode, ColourSticksToThePalettesShape) {
    Studio studio;
    auto* node = studio.Put(ColorPaletteNode::create(Brush(), Sprite::Create("left.png")));
    node->setBrush(Brush(Color3::kYellow));
    // Being handed the brush it already holds must not cost the node that brush, as it could if
    // the old one were let go first.
    node->setBrush(node->getBrush());
    // The stroke crosses the palette's edge at 50; beyond it the paint has nothing to stick to.
    node->BrushMove(At(30, 80), At(90, 80));
    EXPECT_TRUE(studio.Shows(40, 80, kYellow));
    EXPECT_TRUE(studio.Shows(40, 20, kRed));
    EXPECT_TRUE(studio.Shows(75, 80, kBlack));

    studio.ExpectFailedCheck("pPalette can not be null");
    EXPECT_FALSE(ColorPaletteNode::create(Brush(), nullptr));
}

TEST(PaletteNode, TheStencilUncoversAndCoversAgain) {
    Studio studio;
    auto* node = studio.Put(StencilPaletteNode::create(Brush(), Sprite::Create("flag.png")));
    Studio::Stroke(node);
    EXPECT_TRUE(studio.ShowsStroke(kRed, kBlack));
    // Inverted, the brush covers again. The stamp hides 71 to 79, so 85 keeps the red of the
    // earlier stroke.
    node->setBrushInverted(true);
    node->BrushClick(At(75, 80));
    EXPECT_TRUE(studio.Shows(75, 80, kBlack));
    EXPECT_TRUE(studio.Shows(85, 80, kRed));
}

TEST(PaletteNode, TheEraserKindAddsLightAndRubsAway) {
    Studio studio;
    auto* node = studio.Put(
        EraserPaletteNode::create(Brush(Color3::kGreen), Sprite::Create("flag.png"), Brush(), true));
    Studio::Stroke(node);
    // Green light added to the red half gives yellow. The lower half is green already and was not
    // touched.
    EXPECT_TRUE(studio.ShowsStroke(kYellow, kGreen));
    node->setEraser(Brush());
    // From here the stroke takes the picture away instead of adding to it.
    node->setCleaning(true);
    Studio::Stroke(node);
    EXPECT_TRUE(studio.ShowsStroke(kBlack, kGreen));
}
