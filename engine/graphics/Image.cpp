/*
 * Holds a picture as RGBA, four bytes a pixel with no gap between rows, and brings it from and to
 * files. Load tries DecodeUsualPng first and leaves whatever that returns empty for to SDL_image.
 * Save encodes into a string in memory and hands it to Files in one piece.
 */
#include "engine/graphics/Image.h"

#include <SDL_image.h>

#include <cstring>
#include <memory>
#include <tuple>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/graphics/Png.h"

namespace engine {
namespace {

using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

constexpr int kJpegQuality = 92;
constexpr uint64_t kMostPixels = 8192 * 8192;

// A stream that appends to the text in hidden.unknown.data1.
size_t Append(SDL_RWops* stream, const void* bytes, size_t size, size_t count) {
    static_cast<std::string*>(stream->hidden.unknown.data1)
        ->append(static_cast<const char*>(bytes), size * count);
    // SDL takes a smaller count as a failed write.
    return count;
}

// Offset and origin are ignored, as the stream only grows at its end: an encoder can ask for its
// position but not go back.
Sint64 Tell(SDL_RWops* stream, Sint64, int) {
    return static_cast<Sint64>(static_cast<std::string*>(stream->hidden.unknown.data1)->size());
}

// A small file can ask for gigabytes.
bool IsHugePng(std::string_view bytes) {
    const auto [width, height] = PngSides(bytes);
    // In 64 bits, because 65536 x 65536 would come out as 0 in 32.
    return uint64_t{width} * height > kMostPixels;
}

bool EndsWithJpg(const std::string& path) {
    return path.ends_with(".jpg") || path.ends_with(".jpeg");
}

}  // namespace

Retained<Image> Image::Load(const std::string& file) {
    const std::string bytes = Files::Get().ReadText(file);
    if (bytes.empty()) return nullptr;
    if (IsHugePng(bytes)) {
        Log::Write(LogLevel::kError, "image", file + ": too large for a picture");
        return nullptr;
    }
    auto image = Make<Image>();
    image->pixels_ = DecodeUsualPng(bytes);
    if (!image->pixels_.empty()) {
        std::tie(image->width_, image->height_) = PngSides(bytes);
        return image;
    }
    SDL_RWops* stream = SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size()));
    const Surface decoded(IMG_Load_RW(stream, 1), SDL_FreeSurface);
    const Surface rgba(decoded ? SDL_ConvertSurfaceFormat(decoded.get(), SDL_PIXELFORMAT_RGBA32, 0) : nullptr,
                       SDL_FreeSurface);
    if (!rgba) {
        Log::Write(LogLevel::kError, "image", file + ": " + SDL_GetError());
        return nullptr;
    }
    image->Resize(rgba->w, rgba->h);
    // Row by row, since SDL may pad its rows to a longer pitch.
    for (int y = 0; y < rgba->h; ++y)
        std::memcpy(image->pixels() + size_t{4} * y * rgba->w,
                    static_cast<const uint8_t*>(rgba->pixels) + size_t{1} * y * rgba->pitch,
                    size_t{4} * rgba->w);
    return image;
}

std::pair<int, int> Image::Measure(const std::string& file) {
    const std::string bytes = Files::Get().ReadText(file);
    // A PNG of known sides needs no decoding. Everything else goes through Load, and a failure
    // there gives 0 x 0.
    if (const auto sides = PngSides(bytes); sides.first && !IsHugePng(bytes)) return sides;
    const Retained<Image> image = Load(file);
    return image ? std::pair{image->width(), image->height()} : std::pair{0, 0};
}

Image* Image::Create(const std::string& file) {
    const Retained<Image> image = Load(file);
    if (!image) return nullptr;
    // The local Retained gives up its own hold on return; this extra one, handed to Autorelease,
    // keeps the image alive for the caller.
    image->Retain();
    image->Autorelease();
    return image;
}

Image* Image::Create(int width, int height) {
    auto* image = MakeAutoreleased<Image>();
    image->Resize(width, height);
    return image;
}

void Image::Resize(int width, int height) {
    width_ = std::max(width, 0);
    height_ = std::max(height, 0);
    // The product starts as size_t: 20000 x 30000 pixels are 2,400,000,000 bytes, more than an int
    // holds. Added bytes are 0, so a new image is transparent black.
    pixels_.resize(size_t{4} * width_ * height_);
}

bool Image::Save(const std::string& path) const {
    // The surface borrows pixels_ without a copy, so it must not outlive this call.
    const Surface surface(SDL_CreateRGBSurfaceWithFormatFrom(const_cast<uint8_t*>(pixels_.data()), width_,
                                                             height_, 32, 4 * width_, SDL_PIXELFORMAT_RGBA32),
                          SDL_FreeSurface);
    SDL_RWops* stream = surface ? SDL_AllocRW() : nullptr;
    if (!stream) return false;
    std::string bytes;
    stream->hidden.unknown.data1 = &bytes;
    stream->write = Append;
    stream->seek = Tell;
    // The 0 leaves the stream open for SDL_FreeRW below. Both encoders return 0 on success, and
    // only then does anything reach the path.
    const int failed = EndsWithJpg(path) ? IMG_SaveJPG_RW(surface.get(), stream, 0, kJpegQuality)
                                         : IMG_SavePNG_RW(surface.get(), stream, 0);
    SDL_FreeRW(stream);
    return !failed && !bytes.empty() && Files::Get().Write(path, bytes);
}

}  // namespace engine
