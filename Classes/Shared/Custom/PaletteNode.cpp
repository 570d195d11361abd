/*
 * Stamps a brush into a layer off the screen that has the palette's size, in three variants. One
 * shows the layer with the palette drawn in beforehand, one uses the layer as the clip for the
 * palette, and one adds paint up and can rub it out with a second sprite. Init has to succeed
 * first in each, since it stores the sprites and makes the layer that the rest builds on.
 */
#include "Shared/Custom/PaletteNode.h"

#include "engine/base/Check.h"
#include "engine/scene/ClippingNode.h"

using namespace engine;

namespace {

constexpr float kUncoverThreshold = 0.85f, kCoverThreshold = 0.15f;

// Never reads the texture, so the see-through parts of the picture get the vertex colour as well.
constexpr char kFlatProgram[] = R"(
void main() {
    gl_FragColor = v_color;
}
)";

void ReplaceTool(Retained<Sprite>& tool, Sprite* sprite) {
    if (!GAME_CHECK(sprite)) return;
    // The eraser needs this, as its blend is set just once, in create; without it a new eraser
    // would not rub out. The brush gets its blend again with each stamp.
    if (tool) sprite->SetBlend(tool->blend());
    tool = sprite;
}

}  // namespace

bool BasePaletteNode::Init(Sprite* brush, Sprite* palette) {
    if (!GAME_CHECK(brush, "pBrush can not be null") || !GAME_CHECK(palette, "pPalette can not be null"))
        return false;
    brush_ = brush;
    palette_ = palette;
    const Size size = palette->content_size();
    layer_ = CreateLayer(size);
    if (layer_) layer_->SetPosition({size.width / 2, size.height / 2});
    return layer_;
}

void BasePaletteNode::setBrush(Sprite* sprite) {
    if (GAME_CHECK(brush_, "m_pBrush can not be null!")) ReplaceTool(brush_, sprite);
}

void BasePaletteNode::renderBrush(Vec2 point) {
    brush_->SetBlend(brush_blend_);
    DrawAt(*brush_, point);
}

ColorPaletteNode* ColorPaletteNode::create(Sprite* brush, Sprite* palette) {
    auto* node = MakeAutoreleased<ColorPaletteNode>();
    if (!node->Init(brush, palette)) return nullptr;
    node->AddChild(node->layer_);
    DrawCentered(*node->layer_, palette, kPlainBlend);
    // Paint is weighted by the alpha that the palette left in the layer, so it must be drawn in
    // before this: where there is none, a stamp adds nothing. The shape also survives the strokes:
    // a stamp of alpha 0.4 on 0.5 gives 0.4 * 0.5 + 0.5 * 0.6 = 0.5.
    node->setBrushBlendFunc({BlendFactor::kDestinationAlpha, BlendFactor::kOneMinusSourceAlpha});
    return node;
}

StencilPaletteNode* StencilPaletteNode::create(Sprite* brush, Sprite* palette) {
    auto* node = MakeAutoreleased<StencilPaletteNode>();
    if (!node->Init(brush, palette)) return nullptr;
    palette->SetAnchor({0.5f, 0.5f});
    palette->SetPosition(node->layer_->position());
    node->clipping_ = ClippingNode::Create(node->layer_);
    node->clipping_->SetContentSize(palette->content_size());
    node->clipping_->AddChild(palette);
    node->AddChild(node->clipping_);
    node->setBrushInverted(false);
    return node;
}

void StencilPaletteNode::setBrushInverted(bool inverted) {
    if (!GAME_CHECK(clipping_, "m_pClipStencil can not be null!")) return;
    // Blend and threshold change together. Inverted stamps lower the layer's alpha: from 1, stamps
    // of alpha 0.5 leave 0.5, 0.25 and 0.125, and the third is the first to fall below 0.15.
    setBrushBlendFunc(inverted ? kEraserBlend : kPlainBlend);
    clipping_->SetAlphaThreshold(inverted ? kCoverThreshold : kUncoverThreshold);
}

EraserPaletteNode* EraserPaletteNode::create(Sprite* brush, Sprite* palette, Sprite* eraser, bool fill) {
    auto* node = MakeAutoreleased<EraserPaletteNode>();
    if (!node->Init(brush, palette) || !GAME_CHECK(eraser, "pEraser can not be null")) return nullptr;
    node->AddChild(node->layer_);
    if (fill) DrawCentered(*node->layer_, palette, kBrushBlend);
    // Overlapping stamps add up and don't cover each other: two with red 0.3 give 0.6.
    node->setBrushBlendFunc({BlendFactor::kOne, BlendFactor::kOne});
    node->eraser_ = eraser;
    eraser->SetBlend(kEraserBlend);
    return node;
}

void EraserPaletteNode::setEraser(Sprite* sprite) {
    ReplaceTool(eraser_, sprite);
}

void EraserPaletteNode::GLMin(bool flat) {
    if (palette_) palette_->SetMaterial(flat ? MaterialFromText(kFlatProgram) : nullptr);
}

void EraserPaletteNode::renderBrush(Vec2 point) {
    // The eraser is drawn with its own blend, not with brush_blend_, so a change of the brush's
    // blend doesn't affect the rubbing out.
    if (!is_cleaning_) return BasePaletteNode::renderBrush(point);
    if (GAME_CHECK(eraser_, "m_pEraser can not be null")) DrawAt(*eraser_, point);
}
