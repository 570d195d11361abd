/*
 * Ties a texture to a rectangle of its pixels; without a rectangle the whole texture is taken, and
 * a null texture gives a null frame.
 */
#include "engine/graphics/Frame.h"

namespace engine {

Frame* Frame::Create(Texture* texture) {
    if (!texture) return nullptr;
    return Create(texture,
                  {0, 0, static_cast<float>(texture->width()), static_cast<float>(texture->height())});
}

Frame* Frame::Create(Texture* texture, Rect pixels) {
    if (!texture) return nullptr;
    auto* frame = MakeAutoreleased<Frame>();
    frame->texture_ = texture;
    frame->rect_ = pixels;
    return frame;
}

}  // namespace engine
