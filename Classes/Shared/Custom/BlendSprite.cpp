/*
 * Joins a sprite to a layer that BrushCanvas paints, and gives the sprite a program of its own.
 * Both InitWithFile variants first fix the content size, then let InitLayer make brush and layer
 * in that size, and set the program last because it needs the layer. Strokes then arrive through
 * renderBrush.
 */
#include "Shared/Custom/BlendSprite.h"

#include "engine/base/Files.h"
#include "engine/graphics/Image.h"
#include "Shared/Tools/DrawingError.h"

using namespace engine;

namespace {

constexpr char kSource[] = "Classes/Shared/Custom/BlendSprite";

// Samples no texture and halves all four channels: (1, 0.5, 0, 1) becomes (0.5, 0.25, 0, 0.5).
constexpr char kColorProgram[] = R"(
void main() {
    gl_FragColor = v_color * 0.5;
}
)";

// The lower alpha wins: a picture pixel of 0.8 under paint of 0.3 is shown with 0.3. At zero the
// colour is dropped too, so no rgb is left over for the blending.
constexpr char kRevealProgram[] = R"(
uniform sampler2D u_blend;

void main() {
    vec4 picture = texture2D(u_texture, v_texCoord);
    float alpha = min(picture.a, texture2D(u_blend, v_texCoord).a);
    gl_FragColor = alpha == 0.0 ? vec4(0.0) : v_color * vec4(picture.rgb, alpha);
}
)";

}  // namespace

BlendSprite* BlendSprite::Create(const std::string& brush, Color4 color, Rect rect) {
    auto* sprite = MakeAutoreleased<BlendSprite>();
    return sprite->InitWithFile(brush, color, rect) ? sprite : nullptr;
}

BlendSprite* BlendSprite::Create(const std::string& brush, const std::string& picture) {
    auto* sprite = MakeAutoreleased<BlendSprite>();
    return sprite->InitWithFile(brush, picture) ? sprite : nullptr;
}

bool BlendSprite::InitWithFile(const std::string& brush, Color4 color, Rect rect) {
    // Must precede InitLayer, which reads the content size.
    SetContentSize({rect.width, rect.height});
    if (!InitLayer(brush, color)) return false;
    SetTexture(layer_->texture());  // unread, but a sprite without any is not drawn
    SetColorShader();
    return true;
}

bool BlendSprite::InitWithFile(const std::string& brush, const std::string& picture) {
    SetFrame(SheetCache::Get().Picture(picture, PictureKind::kFile));
    if (!frame() || !InitLayer(brush, Color3::kWhite)) return false;
    SetBlendShader();
    return true;
}

// A null sprite with no brush yet leaves brush_ null, which InitLayer reports as failure.
void BlendSprite::SetBrush(Sprite* sprite, Color4 color) {
    if (sprite) brush_ = sprite;
    if (brush_) DipBrush(*brush_, color);
}

// The eraser takes the brush's place in brush_, so the strokes need not tell them apart.
void BlendSprite::SetEraser(Sprite* sprite) {
    if (sprite) brush_ = sprite;
    if (brush_) brush_->SetBlend(kEraserBlend);
}

// The layer holds its rows as the picture does, the top one first.
void BlendSprite::renderBrush(Vec2 point) {
    // In a layer 100 high, a point at y 30 is drawn at 70.
    DrawAt(*brush_, {point.x, SizeOf(*layer_).height - point.y});
}

// The reveal program reads only the alpha of the layer, so the black itself never tints the
// picture.
void BlendSprite::ShowStencil() {
    if (layer_) layer_->Clear(kBlackPaint);
}

bool BlendSprite::SaveBlendTex() const {
    return layer_ && layer_->ReadImage()->Save(Files::Get().writable_path() + "blend.png");
}

// The sprite moves first, so that ToWorld answers for the new place. The layer goes to the middle:
// for a size of 100 by 60, it lies (50, 30) beyond that point.
void BlendSprite::SetPosition(Vec2 position) {
    Sprite::SetPosition(position);
    if (layer_) layer_->SetPosition(ToWorld() + Vec2{content_size().width, content_size().height} / 2);
}

bool BlendSprite::InitLayer(const std::string& brush, Color4 color) {
    SetBrush(Sprite::Create(brush), color);
    layer_ = CreateLayer(content_size());
    return brush_ && layer_;
}

void BlendSprite::SetColorShader() {
    SetMaterial(MaterialFromText(kColorProgram));
    LogDrawingError(kSource, __func__, __LINE__);
}

// Binding once is enough, since later strokes go into the same layer.
void BlendSprite::SetBlendShader() {
    SetMaterial(MaterialFromText(kRevealProgram));
    if (material()) material()->SetTexture("u_blend", layer_->texture());
    LogDrawingError(kSource, __func__, __LINE__);
}
