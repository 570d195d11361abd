/*
 * Loads a picture into memory, makes a texture from it and changes the pixels with plain byte
 * copies. Callers count rows from the bottom, and PixelAt turns that into the stored order.
 * Painting leaves the texture alone, so a caller can make many changes and then upload them with
 * one UpdateTex.
 */
#include "Shared/Custom/ImageDataSprite.h"

#include <cstring>
#include <vector>

#include "engine/base/Check.h"

using namespace engine;

namespace {

constexpr size_t kPixelBytes = sizeof(Color4);
static_assert(kPixelBytes == 4);

// The base's alpha is the share of it that stays. For black at alpha 102 the share is 0.4, so over
// a fill with red 201 the red is 201 * 0.6 = 120.6, cut down to 120.
Color4 Mixed(Color4 base, Color4 fill) {
    const float share = base.a / 255.0f;
    const auto mix = [share](uint8_t over, uint8_t under) {
        return static_cast<uint8_t>(over * share + under * (1 - share));
    };
    return {mix(base.r, fill.r), mix(base.g, fill.g), mix(base.b, fill.b), fill.a};
}

}  // namespace

ImageDataSprite* ImageDataSprite::Create(const std::string& path, bool force_new) {
    auto* sprite = MakeAutoreleased<ImageDataSprite>();
    return sprite->InitWithFile(path, force_new) ? sprite : nullptr;
}

bool ImageDataSprite::InitWithFile(const std::string& path, bool) {
    if (!GAME_CHECK(!path.empty(), "Invalid filename for sprite")) return false;
    Texture* texture = addImage(path);
    if (texture) SetTexture(texture);
    return texture != nullptr;
}

// The texture keeps the image too: after a lost context it shows what was painted, not the file.
Texture* ImageDataSprite::addImage(const std::string& path) {
    image_ = Image::Load(path);
    return Texture::Create(image_);
}

bool ImageDataSprite::HasSizeOf(const ImageDataSprite& other) const {
    return image_ && other.image_ && image_->width() == other.image_->width() &&
           image_->height() == other.image_->height();
}

bool ImageDataSprite::GetPixelColor(int x, int y, Color4& out) const {
    const uint8_t* pixel = PixelAt(x, y);
    if (pixel) out = {pixel[0], pixel[1], pixel[2], pixel[3]};
    return pixel != nullptr;
}

Color4 ImageDataSprite::GetPixelColor(Vec2 world) const {
    Color4 color = Color3::kBlack;
    const Vec2 point = ToLocal(world);
    // The signs are tested before the cast, which cuts toward zero: -0.5 would become pixel 0 and
    // pass as inside.
    if (GAME_CHECK(image_) && point.x >= 0 && point.y >= 0)
        GetPixelColor(static_cast<int>(point.x), static_cast<int>(point.y), color);
    return color;
}

void ImageDataSprite::SetPixelColor(int x, int y, Color4 base, Color4 fill) {
    const Color4 mixed = Mixed(base, fill);
    if (uint8_t* pixel = PixelAt(x, y)) std::memcpy(pixel, &mixed, kPixelBytes);
}

void ImageDataSprite::PaintRuns(const std::vector<FillMask::Run>& runs, Color4 fill) {
    if (!GAME_CHECK(image_)) return;
    // One row of fill, as wide as the image, serves all runs. A run's end is exclusive: left 3 and
    // end 7 copy 4 pixels. The runs have to lie within this image.
    const std::vector<Color4> row(image_->width(), fill);
    for (const FillMask::Run& run : runs)
        std::memcpy(PixelAt(run.left, run.y), row.data(), kPixelBytes * (run.end - run.left));
}

void ImageDataSprite::SpreadFirstPixel(const FillMask::Rim& rim) {
    Color4 first;
    if (!GAME_CHECK(GetPixelColor(rim.x, rim.y, first))) return;
    uint8_t* pixels = image_->pixels();
    // These indexes count in stored order, top row first, unlike the rim's own x and y, so they
    // are used without PixelAt.
    for (const int index : rim.pixels)
        std::memcpy(pixels + kPixelBytes * index, &first, kPixelBytes);
}

void ImageDataSprite::CopyFromImage(const ImageDataSprite* other, bool update_texture) {
    if (!GAME_CHECK(other && HasSizeOf(*other))) return;
    // The byte count comes from this image alone, which is why equal sizes are required above.
    // Copying a sprite onto itself is allowed with memmove.
    std::memmove(image_->pixels(), other->image_->pixels(), kPixelBytes * image_->width() * image_->height());
    if (update_texture) UpdateTex();
}

void ImageDataSprite::UpdateTex() {
    if (GAME_CHECK(texture() && image_)) texture()->Upload(image_);
}

bool ImageDataSprite::SaveImage(const std::string& path) const {
    return image_ && image_->Save(path);
}

uint8_t* ImageDataSprite::PixelAt(int x, int y) const {
    if (!image_ || x < 0 || y < 0 || x >= image_->width() || y >= image_->height()) return nullptr;
    // Stored rows start at the top: in an image 10 pixels high, y 0 is row 9 and y 9 is row 0.
    const size_t row = image_->height() - 1 - y;
    return image_->pixels() + kPixelBytes * (row * image_->width() + x);
}
