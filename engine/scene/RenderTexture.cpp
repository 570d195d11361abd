/*
 * Owns a target texture and shows it through a child sprite. Begin and End push and pop the
 * renderer's target, so they must come in pairs, and what is drawn between them lands in the
 * texture. Reading back gives rows in the opposite order to the texture's, which is why
 * KeepPicture turns them over before it uploads them.
 */
#include "engine/scene/RenderTexture.h"

#include <algorithm>

#include "engine/graphics/Image.h"
#include "engine/graphics/Renderer.h"
#include "engine/scene/Sprite.h"

namespace engine {

RenderTexture* RenderTexture::Create(float width, float height) {
    // The negated test also turns NaN away, which would pass a test for less than 1.
    if (!(width >= 1 && height >= 1)) return nullptr;
    auto* node = MakeAutoreleased<RenderTexture>();
    node->texture_ = Texture::CreateTarget(static_cast<int>(width), static_cast<int>(height));
    node->sprite_ = Sprite::Create(node->texture_);
    node->sprite_->SetFlip(false, true);  // the texture's first row is its lowest
    node->AddChild(node->sprite_);
    return node;
}

void RenderTexture::Begin() {
    Renderer::Get().PushTarget(texture_);
}

void RenderTexture::Begin(const Color4F& clear_color) {
    Begin();
    Renderer::Get().Clear(clear_color);
}

// Draws into whatever target is current and doesn't call Begin itself.
void RenderTexture::Draw(Node* node) {
    if (!node) return;
    DrawState above;  // ancestors give their transform, not their opacity or colour
    if (node->parent()) above.world = node->parent()->WorldTransform();
    node->Visit(Renderer::Get(), above);
}

void RenderTexture::End() {
    Renderer::Get().PopTarget();
}

void RenderTexture::Clear(const Color4F& color) {
    Begin(color);
    End();
}

void RenderTexture::KeepPicture() {
    Image* image = ReadImage();
    const size_t row = size_t{4} * image->width();
    // Rows are swapped in place from both ends until the pointers meet; with an odd height the
    // middle row stays where it is.
    uint8_t *upper = image->pixels(), *lower = upper + row * (image->height() - 1);
    for (; upper < lower; upper += row, lower -= row)  // the texture's first row is its lowest
        std::swap_ranges(upper, upper + row, lower);
    texture_->Upload(image);
}

Texture* RenderTexture::texture() const {
    return texture_;
}

Image* RenderTexture::ReadImage() const {
    return Renderer::Get().ReadTarget(texture_);
}

}  // namespace engine
