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

std::vector<uint8_t> Premultiplied(const Image& image) {
    std::vector<uint8_t> pixels(image.pixels(), image.pixels() + size_t{4} * image.width() * image.height());
    for (size_t i = 0; i < pixels.size(); i += 4) {
        const int alpha = pixels[i + 3];
        if (alpha == 255) continue;
        for (size_t channel = i; channel < i + 3; ++channel)
            pixels[channel] = static_cast<uint8_t>((pixels[channel] * alpha + 127) / 255);
    }
    return pixels;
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
    const std::vector<uint8_t> pixels = Premultiplied(image);
    if (handle_) {
        gl::UploadTexture(handle_, width_, height_, pixels.data());
    } else {
        handle_ = gl::CreateTexture(width_, height_, pixels.data());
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
