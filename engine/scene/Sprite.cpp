/*
 * Draws a picture as one quad or, with slice insets, as a grid of nine cells whose corners keep
 * their size. The frame gives the part of the texture, and the content size gives the area it
 * fills. That size follows the picture until SetContentSize is called, and from then on new
 * pictures are fitted into it.
 */
#include "engine/scene/Sprite.h"

#include <algorithm>

#include "engine/graphics/Renderer.h"

namespace engine {
namespace {

// Where the picture is cut along one axis: places in the node's own space and in the texture.
struct Cuts {
    std::array<float, 4> places, texture;
};

// The insets keep their size while there is room for both.
Cuts CutAxis(float length, float first_inset, float last_inset, float texture_from, float texture_to,
             float pixels) {
    // With 20 and 20 on a length of 30, both insets shrink by 0.75 and meet at 15. The cuts in the
    // texture don't shrink, so the corners are squeezed, not cropped.
    const float wanted = first_inset + last_inset;
    const float shrink = wanted > length && wanted > 0 ? length / wanted : 1;
    // Texture coordinates per pixel: 64 pixels from 0 to 0.5 put an inset of 16 at 0.125. It is
    // negative where the coordinates run downwards, as on the vertical axis, and the same sums
    // still hold.
    const float per_pixel = pixels > 0 ? (texture_to - texture_from) / pixels : 0;
    return {{0, first_inset * shrink, length - last_inset * shrink, length},
            {texture_from, texture_from + first_inset * per_pixel, texture_to - last_inset * per_pixel,
             texture_to}};
}

}  // namespace

Sprite::Sprite() {
    SetAnchor({0.5f, 0.5f});
}

Sprite* Sprite::Create(const std::string& name, PictureKind kind) {
    return Create(SheetCache::Get().Picture(name, kind));
}

Sprite* Sprite::Create(Texture* texture) {
    return Create(Frame::Create(texture));
}

Sprite* Sprite::Create(Texture* texture, Rect pixels) {
    return Create(Frame::Create(texture, pixels));
}

// The other overloads that take a picture end here, so a null frame makes each of them return
// null.
Sprite* Sprite::Create(Frame* frame) {
    if (!frame) return nullptr;
    auto* sprite = MakeAutoreleased<Sprite>();
    sprite->SetFrame(frame);
    return sprite;
}

Sprite* Sprite::CreateBlank(Size size) {
    auto* sprite = MakeAutoreleased<Sprite>();
    // Counts as setting the size, so a picture given later doesn't change it.
    sprite->SetContentSize(size);
    return sprite;
}

void Sprite::SetFrame(Frame* frame) {
    frame_ = frame;
    // Calls the base class directly: the override would mark the size as set, and the next picture
    // could no longer change it.
    if (frame && !size_set_) Node::SetContentSize(frame->size());
}

void Sprite::SetTexture(Texture* texture) {
    SetFrame(Frame::Create(texture));
}

void Sprite::SetContentSize(Size size) {
    size_set_ = true;
    Node::SetContentSize(size);
}

void Sprite::SetSlice(const std::array<float, 4>& insets) {
    slice_ = insets;
    // Insets that are all zero bring back the single quad.
    sliced_ = std::any_of(insets.begin(), insets.end(), [](float inset) { return inset > 0; });
}

void Sprite::Draw(Renderer& renderer, const DrawState& state) {
    if (!frame_) return;
    const Rect& part = frame_->rect();
    const Size whole = texture()->size(), size = content_size();
    // The texture's sides are divisors below.
    if (whole.width <= 0 || whole.height <= 0) return;
    // Row 0 of a texture is the top of its picture.
    const float left = part.x / whole.width, right = part.max_x() / whole.width;
    const float top = part.y / whole.height, bottom = part.max_y() / whole.height;
    const Color4 color = state.Tint();
    const auto vertex = [&](float x, float y, float u, float v) {
        // Flipping mirrors the places and leaves the texture coordinates alone, so with slices
        // each inset moves to the other side along with its part of the picture.
        const Vec2 place{flip_x_ ? size.width - x : x, flip_y_ ? size.height - y : y};
        return Vertex{state.world.Apply(place), {u, v}, color};
    };
    if (!sliced_) {
        const Vertex corners[] = {
            vertex(0, 0, left, bottom),
            vertex(size.width, 0, right, bottom),
            vertex(size.width, size.height, right, top),
            vertex(0, size.height, left, top),
        };
        renderer.Quad(texture(), material_, blend_, corners);
        return;
    }

    const Cuts x = CutAxis(size.width, slice_[0], slice_[2], left, right, part.width);
    // Bottom comes before top, since y grows upwards while the texture's rows run down.
    const Cuts y = CutAxis(size.height, slice_[1], slice_[3], bottom, top, part.height);
    std::array<Vertex, 16> vertices;
    // Nine cells of two triangles each, with three indices a triangle.
    std::array<uint16_t, 54> indices;
    size_t next = 0;
    for (uint16_t row = 0; row < 4; ++row) {
        for (uint16_t column = 0; column < 4; ++column) {
            const uint16_t at = 4 * row + column;
            vertices[at] = vertex(x.places[column], y.places[row], x.texture[column], y.texture[row]);
            // Vertices of the last row and column have no cell above or to the right of them.
            if (row == 3 || column == 3) continue;
            // Neighbours in a row are 1 apart and rows are 4 apart, so 5 is the opposite corner:
            // the middle cell, at 5, gives 5, 6, 10 and 5, 10, 9.
            for (const int corner : {0, 1, 5, 0, 5, 4})
                indices[next++] = at + corner;
        }
    }
    renderer.Triangles(texture(), material_, blend_, vertices, indices);
}

}  // namespace engine
