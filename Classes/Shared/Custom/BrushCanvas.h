#pragma once
#include <vector>

#include "engine/scene/RenderTexture.h"
#include "engine/scene/Sprite.h"
#include "Shared/Custom/LayerPainting.h"

// The painting side of a node whose layer lies at its position: the brush itself is drawn, a unit apart.
// Points are in the space of the node's parent; those beside the layer are left out.
class BrushCanvas {
public:
    virtual ~BrushCanvas() = default;

    void BrushClick(engine::Vec2 point);
    void BrushMove(engine::Vec2 from, engine::Vec2 to);
    void ClearRenderTexture();
    void ClearRenderTextureSlowly();  // leaves the corners

    virtual void renderBrushBefore() {}
    virtual void renderBrush(engine::Vec2 point) = 0;  // from the layer's corner; the layer is begun
    virtual void renderBrushAfter() {}

protected:
    explicit BrushCanvas(engine::Node& node) : node_(node) {}
    void DrawAt(engine::Sprite& tool, engine::Vec2 point);

    engine::Retained<engine::RenderTexture> layer_;
    engine::Retained<engine::Sprite> brush_;

private:
    void Stamp(const std::vector<engine::Vec2>& points);

    engine::Node& node_;  // the other side of this object
    LayerFade fade_;
};
