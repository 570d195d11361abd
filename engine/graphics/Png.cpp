#include "engine/graphics/Png.h"

#include <libdeflate.h>

#include <array>
#include <bit>
#include <cstdlib>
#include <cstring>
#include <memory>
#include <string>

namespace engine {
namespace {

using namespace std::string_view_literals;

constexpr std::string_view kStart = "\x89PNG\r\n\x1a\n\0\0\0\rIHDR"sv;
constexpr size_t kChunksAt = 8, kWidthAt = 16, kHeightAt = 20, kKindAt = 24;
constexpr std::string_view kRgb = "\x08\x02\0\0\0"sv, kRgba = "\x08\x06\0\0\0"sv;
constexpr size_t kAroundChunk = 12;  // length and name before its data, a checksum behind

using Pixel = uint32_t;  // its four bytes as they lie in memory
using Channels = std::array<uint8_t, 4>;

uint32_t NumberAt(std::string_view bytes, size_t at) {
    uint32_t number = 0;
    for (const uint8_t byte : bytes.substr(at, 4))
        number = number << 8 | byte;
    return number;
}

// Empty when the file is cut short or damaged, or has a colour that stands for "clear".
std::string PackedRows(std::string_view chunks) {
    std::string packed;
    while (chunks.size() >= kAroundChunk && NumberAt(chunks, 0) <= chunks.size() - kAroundChunk) {
        const size_t length = NumberAt(chunks, 0);
        const std::string_view checked = chunks.substr(4, 4 + length), name = checked.substr(0, 4);
        if (libdeflate_crc32(0, checked.data(), checked.size()) != NumberAt(chunks, 8 + length)) break;
        if (name == "tRNS") break;
        if (name == "IEND") return packed;
        if (name == "IDAT") packed += checked.substr(4);
        chunks.remove_prefix(kAroundChunk + length);
    }
    return "";
}

bool Unpack(std::string_view packed, uint8_t* rows, size_t size) {
    const std::unique_ptr<libdeflate_decompressor, decltype(&libdeflate_free_decompressor)> unpacker(
        libdeflate_alloc_decompressor(), libdeflate_free_decompressor);
    return unpacker && libdeflate_zlib_decompress(unpacker.get(), packed.data(), packed.size(), rows, size,
                                                  nullptr) == LIBDEFLATE_SUCCESS;
}

Pixel PixelAt(const uint8_t* bytes) {
    Pixel pixel;
    std::memcpy(&pixel, bytes, sizeof pixel);
    return pixel;
}

// Channel by channel: nothing carries over into the next.
Pixel Sum(Pixel a, Pixel b) {
    return ((a & 0x7f7f7f7f) + (b & 0x7f7f7f7f)) ^ ((a ^ b) & 0x80808080);
}

// A row holds what its pixels differ from a guess, and names one of these five ways to guess.
Pixel Nothing(Pixel, Pixel, Pixel) {
    return 0;
}

Pixel Left(Pixel left, Pixel, Pixel) {
    return left;
}

Pixel Up(Pixel, Pixel up, Pixel) {
    return up;
}

Pixel Average(Pixel left, Pixel up, Pixel) {
    return (left & up) + (((left ^ up) & 0xfefefefe) >> 1);
}

// In each channel, the neighbour that is nearest to left + up - corner.
inline Pixel Nearest(Pixel left, Pixel up, Pixel corner) {
    if (up == corner) return left;  // most of a drawing is plain
    if (left == corner) return up;
    Pixel guess = 0;
    for (int shift = 0; shift < 32; shift += 8) {
        const int a = left >> shift & 255, b = up >> shift & 255, c = corner >> shift & 255;
        const int to_a = std::abs(b - c), to_b = std::abs(a - c), to_c = std::abs(a + b - 2 * c);
        guess |= static_cast<Pixel>(to_a <= to_b && to_a <= to_c ? a : to_b <= to_c ? b : c) << shift;
    }
    return guess;
}

// Reads a byte beyond a row of three channels.
template <Pixel (*Guess)(Pixel, Pixel, Pixel)>
void RestoreRow(const uint8_t* from, size_t channels, const uint8_t* above, uint8_t* row, size_t width) {
    const auto opaque = channels == 3 ? std::bit_cast<Pixel>(Channels{0, 0, 0, 255}) : 0;
    Pixel left = 0, corner = 0;
    for (size_t x = 0; x < width; ++x) {
        const Pixel up = PixelAt(above + 4 * x);
        left = Sum(PixelAt(from + channels * x), Guess(left, up, corner)) | opaque;
        std::memcpy(row + 4 * x, &left, sizeof left);
        corner = up;
    }
}

constexpr std::array kRowRestorers = {RestoreRow<Nothing>, RestoreRow<Left>, RestoreRow<Up>,
                                      RestoreRow<Average>, RestoreRow<Nearest>};

}  // namespace

std::pair<uint32_t, uint32_t> PngSides(std::string_view file) {
    if (!file.starts_with(kStart) || file.size() < kKindAt) return {};
    return {NumberAt(file, kWidthAt), NumberAt(file, kHeightAt)};
}

std::vector<uint8_t> DecodeUsualPng(std::string_view file) {
    const auto [width, height] = PngSides(file);
    if (!width || !height) return {};
    const std::string_view kind = file.substr(kKindAt, kRgb.size());
    if (kind != kRgb && kind != kRgba) return {};
    const size_t channels = kind == kRgb ? 3 : 4, row_size = size_t{4} * width;
    const size_t stored_row_size = 1 + channels * width;

    // Fresh memory is dear, so the stored rows lie at the end of the pixels' own: these never catch up with
    // them.
    std::vector<uint8_t> pixels((row_size + 1) * height + 1);
    uint8_t* stored = &pixels.back() - stored_row_size * height;
    if (!Unpack(PackedRows(file.substr(kChunksAt)), stored, stored_row_size * height)) return {};
    const std::vector<uint8_t> above_first(row_size);
    for (size_t y = 0; y < height; ++y, stored += stored_row_size) {
        if (stored[0] >= kRowRestorers.size()) return {};
        uint8_t* row = &pixels[row_size * y];
        kRowRestorers[stored[0]](stored + 1, channels, y ? row - row_size : above_first.data(), row, width);
    }
    pixels.resize(row_size * height);
    return pixels;
}

}  // namespace engine
