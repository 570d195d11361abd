#pragma once
#include <string>
#include <vector>

#include "engine/base/Color.h"
#include "engine/base/Geometry.h"
#include "engine/graphics/Blend.h"

namespace engine {
class Material;
class Node;
class RenderTexture;
class Sprite;
}  // namespace engine

// What all nodes share that paint into a layer off the screen.

inline constexpr engine::Blend kBrushBlend{engine::BlendFactor::kOne,
                                           engine::BlendFactor::kOneMinusSourceAlpha};
inline constexpr engine::Blend kEraserBlend{engine::BlendFactor::kZero,
                                            engine::BlendFactor::kOneMinusSourceAlpha};
inline constexpr engine::Color4F kClearPaint{0, 0, 0, 0}, kBlackPaint{0, 0, 0, 1}, kWhitePaint{1, 1, 1, 1};

engine::RenderTexture* CreateLayer(engine::Size size, engine::Color4F fill = kClearPaint);  // null when tiny
engine::Size SizeOf(const engine::RenderTexture& layer);
void DrawInto(engine::RenderTexture& layer, engine::Node* node);
void DrawCentered(engine::RenderTexture& layer, engine::Sprite* sprite, engine::Blend blend);
// What the layer holds now, upright and for good: it outlives later strokes and a lost context.
engine::Sprite* Snapshot(const engine::RenderTexture& layer);

void DipBrush(engine::Sprite& brush, engine::Color4 color);

// Where the stamps of a stroke go: one for each whole unit of its length, the first on its start and none on
// its end, where the next stroke begins. None for a length up to 1.
enum class StampSpacing { kEven, kOneUnit };
std::vector<engine::Vec2> StampPoints(engine::Vec2 from, engine::Vec2 to, StampSpacing spacing);

// Thins out the paint in a disc round the layer's middle, frame by frame, until nothing is left there.
class LayerFade {
public:
    void Start(float seconds);
    bool Step(engine::RenderTexture& layer, float radius, float dt);  // false after the last step

private:
    float strength_ = 1;
    float duration_ = 0.5f;
};

// A fragment program that gets v_color and v_texCoord as a sprite's does.
engine::Material* MaterialFromText(const std::string& fragment_main);
