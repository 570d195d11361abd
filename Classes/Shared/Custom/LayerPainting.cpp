/*
 * Gives painting nodes their common steps: make a layer, draw into it, copy it out as a sprite,
 * space the stamps of a stroke and fade the paint. Drawing goes through DrawInto, which puts a
 * Begin and an End round each node. The layer itself holds the painting between calls; only
 * LayerFade has state of its own, so Start comes before a run of Step calls.
 */
#include "Shared/Custom/LayerPainting.h"

#include <algorithm>

#include "engine/graphics/Image.h"
#include "engine/scene/DrawNode.h"
#include "engine/scene/RenderTexture.h"
#include "engine/scene/Sprite.h"

using namespace engine;

namespace {

constexpr char kVertexText[] = R"(
attribute vec4 a_position;
attribute vec4 a_color;
attribute vec2 a_texCoord;
uniform mat4 u_mvp;
varying lowp vec4 v_color;
varying mediump vec2 v_texCoord;

void main() {
    gl_Position = u_mvp * a_position;
    v_color = a_color;
    v_texCoord = a_texCoord;
}
)";

constexpr char kFragmentHead[] = R"(
precision mediump float;
uniform sampler2D u_texture;
varying lowp vec4 v_color;
varying mediump vec2 v_texCoord;
)";

Vec2 MiddleOf(const RenderTexture& layer) {
    const Size size = SizeOf(layer);
    return {size.width / 2, size.height / 2};
}

}  // namespace

RenderTexture* CreateLayer(Size size, Color4F fill) {
    RenderTexture* layer = RenderTexture::Create(size.width, size.height);
    if (layer) layer->Clear(fill);
    return layer;
}

Size SizeOf(const RenderTexture& layer) {
    return layer.sprite()->content_size();
}

void DrawInto(RenderTexture& layer, Node* node) {
    layer.Begin();
    layer.Draw(node);
    layer.End();
}

void DrawCentered(RenderTexture& layer, Sprite* sprite, Blend blend) {
    if (!sprite) return;
    sprite->SetBlend(blend);
    // Blend, anchor and position stay changed after the call, so a sprite that is also shown
    // elsewhere must be placed again.
    sprite->SetAnchor({0.5f, 0.5f});
    sprite->SetPosition(MiddleOf(layer));
    DrawInto(layer, sprite);
}

Sprite* Snapshot(const RenderTexture& layer) {
    return Sprite::Create(Texture::Create(layer.ReadImage()));
}

void DipBrush(Sprite& brush, Color4 color) {
    brush.SetBlend(kBrushBlend);
    brush.SetColor(color.rgb());
    brush.SetOpacity(color.a);
}

std::vector<Vec2> StampPoints(Vec2 from, Vec2 to, StampSpacing spacing) {
    const float length = from.distance(to);
    // Written as a negation so that a length that is not a number ends here too, before the cast
    // to int.
    if (!(length > 1)) return {};
    const int count = static_cast<int>(length);
    // For a stroke from 0 to 2.5 the count is 2. kEven divides by 2 and stamps at 0 and 1.25;
    // kOneUnit divides by 2.5 and stamps at 0 and 1.
    const float steps = spacing == StampSpacing::kEven ? static_cast<float>(count) : length;
    std::vector<Vec2> points;
    for (int i = 0; i < count; ++i)
        points.push_back(from + (to - from) * (i / steps));
    return points;
}

void LayerFade::Start(float seconds) {
    strength_ = 1;
    duration_ = seconds;
}

bool LayerFade::Step(RenderTexture& layer, float radius, float dt) {
    // The eraser blend multiplies the paint by strength_, and the steps build on each other:
    // strengths of 0.9 and then 0.8 leave 0.72 of it. The last step has strength 0 and so wipes
    // out whatever is left in the disc.
    strength_ = std::max(strength_ - dt / duration_, 0.0f);
    DrawNode* disc = DrawNode::Create();
    disc->AddDisc(MiddleOf(layer), radius, {0, 0, 0, 1 - strength_});
    disc->SetBlend(kEraserBlend);
    DrawInto(layer, disc);
    return strength_ > 0;
}

// The caller passes only the main function. The head put before it declares what it can read, and
// sets the float precision.
Material* MaterialFromText(const std::string& fragment_main) {
    return Material::Create(Program::Create(kVertexText, kFragmentHead + fragment_main));
}
