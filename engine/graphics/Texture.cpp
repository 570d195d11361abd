#include "engine/graphics/Texture.h"

#include <algorithm>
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

// Good until the next call: all pictures share the memory, for fresh pages cost more than the arithmetic.
const uint8_t* Premultiplied(const Image& image) {
    static auto& pixels = *new std::vector<uint8_t>;
    pixels.assign(image.pixels(), image.pixels() + size_t{4} * image.width() * image.height());
    for (uint8_t *pixel = pixels.data(), *end = pixel + pixels.size(); pixel < end; pixel += 4) {
        const int alpha = pixel[3];
        if (alpha == 0)
            std::fill_n(pixel, 4, 0);
        else if (alpha < 255)
            for (int channel = 0; channel < 3; ++channel)
                pixel[channel] = static_cast<uint8_t>((pixel[channel] * alpha + 127) / 255);
    }
    return pixels.data();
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
    texture->Restore();
    return texture;
}

void Texture::Upload(Image* image) {
    if (!image) return;
    image_ = image;
    file_.clear();
    SetPixels(*image);
}

void Texture::SetPixels(const Image& image) {
    width_ = image.width();
    height_ = image.height();
    if (!Renderer::Get().has_context()) return;
    if (std::max(width_, height_) > gl::LargestTexture()) {
        Log::Write(LogLevel::kError, "texture",
                   Format("%s: %d x %d pixels are too many", file_.c_str(), width_, height_));
        return;
    }
    Renderer::Get().Flush();  // what is due shows the old picture
    const uint8_t* pixels = Premultiplied(image);
    if (handle_) {
        gl::UploadTexture(handle_, width_, height_, pixels);
    } else {
        handle_ = gl::CreateTexture(width_, height_, pixels);
    }
}

void Texture::Restore() {
    handle_ = 0;
    if (!Renderer::Get().has_context()) return;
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
