#pragma once
#include <string>

#include "Shared/Custom/BrushCanvas.h"

// A sprite whose program reads what was painted on it. It is meant to be anchored at its lower left corner.
class BlendSprite : public engine::Sprite, public BrushCanvas {
public:
    // Null when a file is missing. The first is a veil of the sprite's colour, whatever is painted; the
    // second shows its picture only where it is painted.
    static BlendSprite* Create(const std::string& brush, engine::Color4 color, engine::Rect rect);
    static BlendSprite* Create(const std::string& brush, const std::string& picture);
    BlendSprite() : BrushCanvas(static_cast<engine::Node&>(*this)) {}
    bool InitWithFile(const std::string& brush, engine::Color4 color, engine::Rect rect);
    bool InitWithFile(const std::string& brush, const std::string& picture);

    void SetBrush(engine::Sprite* sprite, engine::Color4 color);  // a null sprite keeps the present one
    void SetEraser(engine::Sprite* sprite);
    void renderBrush(engine::Vec2 point) override;
    void ShowStencil();  // as if all were painted
    bool SaveBlendTex() const;
    engine::RenderTexture* render_texture() const { return layer_; }

    void SetPosition(engine::Vec2 position) override;

private:
    bool InitLayer(const std::string& brush, engine::Color4 color);
    void SetColorShader();
    void SetBlendShader();
};
