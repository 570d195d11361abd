#pragma once
#include "Shared/Custom/BrushCanvas.h"

namespace engine {
class ClippingNode;
}

// A layer to paint on, of the size of a picture, the palette. Its three kinds differ in what the palette is
// to the paint. Each create gives null when a sprite is missing.
class BasePaletteNode : public engine::Node, public BrushCanvas {
public:
    BasePaletteNode() : BrushCanvas(static_cast<engine::Node&>(*this)) {}

    void setBrush(engine::Sprite* sprite);
    engine::Sprite* getBrush() const { return brush_; }
    void setBrushBlendFunc(engine::Blend blend) { brush_blend_ = blend; }
    engine::Blend getBrushBlendFunc() const { return brush_blend_; }
    engine::RenderTexture* getRenderTexture() const { return layer_; }

    void renderBrush(engine::Vec2 point) override;

protected:
    static constexpr engine::Blend kPlainBlend{engine::BlendFactor::kSourceAlpha,
                                               engine::BlendFactor::kOneMinusSourceAlpha};

    bool Init(engine::Sprite* brush, engine::Sprite* palette);

    engine::Retained<engine::Sprite> palette_;

private:
    engine::Blend brush_blend_ = kPlainBlend;
};

// Paint sticks to the palette's shape alone.
class ColorPaletteNode : public BasePaletteNode {
public:
    static ColorPaletteNode* create(engine::Sprite* brush, engine::Sprite* palette);
};

// The brush uncovers the palette; inverted, it covers it again.
class StencilPaletteNode : public BasePaletteNode {
public:
    static StencilPaletteNode* create(engine::Sprite* brush, engine::Sprite* palette);

    void setBrushInverted(bool inverted);
    engine::ClippingNode* getClippingNode() const { return clipping_; }

private:
    engine::ClippingNode* clipping_ = nullptr;  // a child
};

// The brush adds light, the eraser rubs away. With fill the layer starts as the palette.
class EraserPaletteNode : public BasePaletteNode {
public:
    static EraserPaletteNode* create(engine::Sprite* brush, engine::Sprite* palette, engine::Sprite* eraser,
                                     bool fill);

    void setCleaning(bool cleaning) { is_cleaning_ = cleaning; }
    bool isCleaning() const { return is_cleaning_; }
    void setEraser(engine::Sprite* sprite);
    engine::Sprite* getEraser() const { return eraser_; }
    void GLMin(bool flat);  // the palette as a box of its colour

    void renderBrush(engine::Vec2 point) override;

private:
    engine::Retained<engine::Sprite> eraser_;
    bool is_cleaning_ = false;
};
