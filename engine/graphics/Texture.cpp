/*
 * Turns pictures into premultiplied textures on the graphics card and makes them again when a
 * context was lost. Load remembers a file name, Upload keeps the Image, and a target needs just
 * its size; Restore picks the source by what is set. Pictures all go through SetPixels, which
 * without a context notes only their size. Constructor and destructor keep the registry that
 * RestoreAll walks.
 */
#include "engine/graphics/Texture.h"

#include <algorithm>
#include <array>
#include <bit>
#include <cstring>
#include <set>
#include <tuple>
#include <vector>

#include "engine/base/Log.h"
#include "engine/graphics/gl/Device.h"
#include "engine/graphics/Image.h"
#include "engine/graphics/Renderer.h"

namespace engine {
namespace {

std::set<Texture*>& AllTextures() {
    static auto& textures = *new std::set<Texture*>;
    return textures;
}

// Drawings are mostly opaque or empty, and a stretch of either is quickly told.
bool IsPremultiplied(const uint8_t* pixels, size_t count) {
    // Built from bytes in memory order, so the mask covers alpha whatever the machine's byte
    // order.
    constexpr auto kOpaque = std::bit_cast<uint32_t>(std::array<uint8_t, 4>{0, 0, 0, 255});
    uint32_t in_all = kOpaque, in_any = 0;
    for (size_t i = 0; i < count; ++i) {
        uint32_t pixel;
        std::memcpy(&pixel, pixels + 4 * i, sizeof pixel);
        in_all &= pixel;
        in_any |= pixel;
    }
    // Only alpha bits can survive in in_all, and they stay whole only if every alpha is 255: 255
    // and 128 leave 128. in_any is 0 only if every byte is.
    return in_all == kOpaque || in_any == 0;
}

void Premultiply(uint8_t* pixels, size_t count) {
    constexpr size_t kStretch = 32;
    // Works in stretches of 32 pixels, the last one perhaps shorter, so that one soft edge does
    // not cost the whole picture its quick check.
    for (size_t first = 0; first < count; first += kStretch) {
        const size_t length = std::min(kStretch, count - first);
        uint8_t* stretch = pixels + 4 * first;
        if (IsPremultiplied(stretch, length)) continue;
        // Rounds to the nearest: 200 at alpha 128 gives (25600 + 127) / 255 = 100.
        for (uint8_t* pixel = stretch; pixel < stretch + 4 * length; pixel += 4)
            if (const int alpha = pixel[3]; alpha < 255)
                for (int channel = 0; channel < 3; ++channel)
                    pixel[channel] = static_cast<uint8_t>((pixel[channel] * alpha + 127) / 255);
    }
}

// Good until the next call: all pictures share the memory, for fresh pages cost more than the copying.
uint8_t* SpareCopy(const uint8_t* pixels, size_t count) {
    static auto& copy = *new std::vector<uint8_t>;
    // Assigning reuses the memory already held, which grows only for a larger picture than before.
    copy.assign(pixels, pixels + 4 * count);
    return copy.data();
}

}  // namespace

Texture::Texture() {
    AllTextures().insert(this);
}

Texture::~Texture() {
    AllTextures().erase(this);
    if (handle_ && Renderer::Get().has_context()) gl::DeleteTexture(handle_);
}

Retained<Texture> Texture::Load(const std::string& file) {
    auto texture = Make<Texture>();
    texture->file_ = file;
    if (!Renderer::Get().has_context()) {  // its pixels are read when there is one again
        std::tie(texture->width_, texture->height_) = Image::Measure(file);
        return texture->width_ && texture->height_ ? texture : nullptr;
    }
    const Retained<Image> image = Image::Load(file);
    if (!image) return nullptr;
    texture->SetPixels(*image);
    return texture;
}

Texture* Texture::Create(const std::string& file) {
    const Retained<Texture> texture = Load(file);
    if (!texture) return nullptr;
    // The local reference ends with this function; the one added here passes to the pool and keeps
    // the texture alive for the caller.
    texture->Retain();
    texture->Autorelease();
    return texture;
}

Texture* Texture::Create(Image* image) {
    if (!image) return nullptr;
    auto* texture = MakeAutoreleased<Texture>();
    texture->Upload(image);
    return texture;
}

Texture* Texture::CreateTarget(int width, int height) {
    if (width < 1 || height < 1) return nullptr;
    auto* texture = MakeAutoreleased<Texture>();
    texture->width_ = width;
    texture->height_ = height;
    texture->is_target_ = true;
    // Needs the size and is_target_ set above. Without a context the handle stays 0 until
    // RestoreAll.
    texture->Restore();
    return texture;
}

void Texture::Upload(Image* image) {
    if (!image) return;
    // Set before SetPixels, which tells by it that these pixels are kept and must not be changed.
    image_ = image;
    file_.clear();
    SetPixels(*image);
}

void Texture::SetPixels(Image& image) {
    width_ = image.width();
    height_ = image.height();
    if (!Renderer::Get().has_context()) return;
    if (std::max(width_, height_) > gl::LargestTexture()) {
        Log::Write(LogLevel::kError, "texture",
                   Format("%s: %d x %d pixels are too many", file_.c_str(), width_, height_));
        return;
    }
    Renderer::Get().Flush();  // what is due shows the old picture
    const size_t count = size_t{1} * width_ * height_;
    // A kept image stays in straight alpha, to be uploaded again after a lost context;
    // premultiplying it in place would darken it each time. An image read just for this upload is
    // changed directly.
    uint8_t* pixels = &image == image_ ? SpareCopy(image.pixels(), count) : image.pixels();
    Premultiply(pixels, count);
    if (handle_) {
        gl::UploadTexture(handle_, width_, height_, pixels);
    } else {
        handle_ = gl::CreateTexture(width_, height_, pixels);
    }
}

void Texture::Restore() {
    // The handle belonged to the lost context, so it is forgotten, not deleted; with 0, SetPixels
    // creates a new texture instead of writing into the old one.
    handle_ = 0;
    if (!Renderer::Get().has_context()) return;
    // A target comes back in its size but without what was drawn into it, unless an image was
    // uploaded to it.
    if (is_target_ && !image_) {
        handle_ = gl::CreateTexture(width_, height_, nullptr);
    } else if (const Retained<Image> image = image_ ? image_ : Image::Load(file_)) {
        SetPixels(*image);
    }
}

void Texture::RestoreAll() {
    for (Texture* texture : AllTextures())
        texture->Restore();
}

}  // namespace engine
