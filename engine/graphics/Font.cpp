/*
 * Turns UTF-8 text into a texture with SDL_ttf. Measure and Draw share one path: FindFont picks a
 * face for the style's size in pixels, Typeset breaks the text into lines and FitArea settles the
 * sides of the picture. Draw then renders line by line and blits the letters into an Image. Points
 * become pixels through the display's scale, so another scale means other faces and widths.
 */
#include "engine/graphics/Font.h"

#include <SDL_ttf.h>

#include <algorithm>
#include <cmath>
#include <map>
#include <memory>
#include <vector>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/graphics/Display.h"
#include "engine/graphics/Image.h"
#include "engine/graphics/Texture.h"

namespace engine {
namespace {

using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

constexpr int kLargestSide = 8192;  // of a text's picture, in pixels
constexpr float kLargestFont = 1000;

struct Face {
    std::string bytes;  // the font reads from them as long as it lives
    TTF_Font* font = nullptr;
};

// Null, with a log line at the first time, when the file is missing or broken.
TTF_Font* FindFont(const std::string& name, int pixels) {
    // Faces stay for the whole run, one for each path and pixel size. A map never moves its
    // entries, so the bytes remain where the font reads them.
    static auto& faces = *new std::map<std::pair<std::string, int>, Face>;
    const std::string path = Files::Get().FullPath(name);
    const auto [found, is_new] = faces.try_emplace({path.empty() ? name : path, pixels});
    Face& face = found->second;
    // A missing file is remembered under its bare name with a null font, which keeps the log to
    // one line; should FullPath find it later, it is opened then.
    if (!is_new && (face.font || path.empty())) return face.font;
    if (!TTF_WasInit()) TTF_Init();
    face.bytes = Files::Get().ReadText(path);
    face.font =
        TTF_OpenFontRW(SDL_RWFromConstMem(face.bytes.data(), static_cast<int>(face.bytes.size())), 1, pixels);
    if (!face.font) Log::Write(LogLevel::kError, "font", "cannot open " + name);
    return face.font;
}

// In UTF-8 every byte of a character after its first has the form 10xxxxxx.
bool IsContinuation(char byte) {
    return (byte & 0xc0) == 0x80;
}

// Bytes of the first so many characters.
size_t BytesOf(std::string_view text, int characters) {
    // Two characters of "aéb" are 3 bytes, since é takes two. The result never falls inside a
    // character.
    size_t at = 0;
    while (at < text.size() && characters-- > 0) {
        ++at;
        while (at < text.size() && IsContinuation(text[at]))
            ++at;
    }
    return at;
}

// Ideographs, kana and the like have three bytes or more from U+2E80 on; a line may break between them.
bool IsIdeograph(std::string_view text, size_t at) {
    return at < text.size() && static_cast<uint8_t>(text[at]) >= 0xe3;
}

// Where a line that may hold so many bytes ends: behind its last blank, between ideographs or, in a word that
// is too long, anywhere.
size_t BreakBefore(std::string_view text, size_t limit) {
    if (limit >= text.size()) return text.size();
    // For "hello world" and a limit of 8 the walk back ends at 6, behind the blank. Continuation
    // bytes are skipped, so no character is cut in two, and a limit above 0 gives a result above
    // 0, which Typeset needs to get on.
    for (size_t at = limit; at > 0; --at) {
        if (IsContinuation(text[at])) continue;
        if (text[at - 1] == ' ' || text[at] == ' ' || IsIdeograph(text, at)) return at;
    }
    return limit;
}

struct Line {
    std::string text;
    int width = 0;  // pixels
};

struct Paragraph {
    std::vector<Line> lines;
    int line_height = 0, width = 0;
};

Paragraph Typeset(TTF_Font* font, std::string_view text, int wrap_width) {
    Paragraph paragraph;
    paragraph.line_height = TTF_FontLineSkip(font);
    const auto add = [&](std::string_view part) {
        Line line{std::string(part)};
        TTF_SizeUTF8(font, line.text.c_str(), &line.width, nullptr);
        paragraph.width = std::max(paragraph.width, line.width);
        paragraph.lines.push_back(std::move(line));
    };
    // One pass for each newline: "a\n\nb" gives three lines, the middle one empty, and an empty
    // text gives one.
    while (true) {
        const size_t newline = text.find('\n');
        std::string_view rest = text.substr(0, newline);
        while (wrap_width > 0 && !rest.empty()) {
            int extent = 0, characters = 0;
            TTF_MeasureUTF8(font, std::string(rest).c_str(), wrap_width, &extent, &characters);
            // At least one character goes on each line; with 0, a width narrower than a letter
            // would keep this loop running forever.
            const size_t end = BreakBefore(rest, BytesOf(rest, std::max(characters, 1)));
            if (end == rest.size()) break;
            std::string_view part = rest.substr(0, end);
            // The blank at the break is dropped, whether it ended up before the break or behind
            // it.
            if (part.back() == ' ') part.remove_suffix(1);
            add(part);
            rest.remove_prefix(end);
            if (rest.front() == ' ') rest.remove_prefix(1);
        }
        add(rest);
        if (newline == text.npos) return paragraph;
        text.remove_prefix(newline + 1);
    }
}

float Scale() {
    // Measure divides by this, so it must not be 0.
    return std::max(Display::Get().scale_x(), 0.01f);
}

TTF_Font* FindFont(const TextStyle& style) {
    // Size 20 at scale 1.6875 is 33.75 pixels and opens the face of 34.
    const float pixels = std::clamp(style.size * Scale(), 1.0f, kLargestFont);
    return FindFont(style.font, static_cast<int>(std::lround(pixels)));
}

// The free sides take what the text needs.
void FitArea(const Paragraph& paragraph, const TextStyle& style, int& width, int& height) {
    const float scale = Scale();
    width = style.area.width > 0 ? static_cast<int>(std::lround(style.area.width * scale)) : paragraph.width;
    height = style.area.height > 0 ? static_cast<int>(std::lround(style.area.height * scale))
                                   : paragraph.line_height * static_cast<int>(paragraph.lines.size());
}

int WrapWidth(const TextStyle& style) {
    // A free width gives 0, which Typeset takes as no wrapping.
    return static_cast<int>(std::lround(style.area.width * Scale()));
}

// White, with the letters' coverage as alpha; what hangs over the rim is cut.
void Blit(SDL_Surface& letters, Image& image, int left, int top) {
    // The loop bounds do the cutting: with top at -5 the first five rows of the letters are
    // skipped.
    for (int y = std::max(0, -top); y < letters.h && y + top < image.height(); ++y) {
        const auto* from = reinterpret_cast<const uint32_t*>(static_cast<const uint8_t*>(letters.pixels) +
                                                             size_t{1} * y * letters.pitch);
        uint8_t* to = image.pixels() + size_t{4} * (y + top) * image.width();
        for (int x = std::max(0, -left); x < letters.w && x + left < image.width(); ++x) {
            uint8_t& alpha = to[4 * (x + left) + 3];
            // The larger value wins, so where the pictures of two lines overlap, the later one
            // does not wipe out the earlier.
            alpha = std::max(alpha, static_cast<uint8_t>(from[x] >> 24));
        }
    }
}

}  // namespace

Size Font::Measure(const std::string& text, const TextStyle& style) {
    TTF_Font* font = FindFont(style);
    if (!font) return style.area;
    int width = 0, height = 0;
    FitArea(Typeset(font, text, WrapWidth(style)), style, width, height);
    // A given side comes back as it was given.
    return {style.area.width > 0 ? style.area.width : width / Scale(),
            style.area.height > 0 ? style.area.height : height / Scale()};
}

Texture* Font::Draw(const std::string& text, const TextStyle& style) {
    TTF_Font* font = text.empty() ? nullptr : FindFont(style);
    if (!font) return nullptr;
    const Paragraph paragraph = Typeset(font, text, WrapWidth(style));
    int width = 0, height = 0;
    FitArea(paragraph, style, width, height);
    if (width < 1 || height < 1) return nullptr;
    // Checked before the picture is made: at the limit it already takes 256 MiB.
    if (width > kLargestSide || height > kLargestSide) {
        Log::Write(LogLevel::kError, "font", Format("a text of %d x %d pixels is too large", width, height));
        return nullptr;
    }

    Image* image = Image::Create(width, height);
    // Only the colour is filled in. Alpha is still 0 from the new Image, so a pixel without a
    // letter stays clear.
    for (size_t pixel = 0; pixel < size_t{4} * width * height; pixel += 4)
        std::fill_n(image->pixels() + pixel, 3, 255);
    // With 100 pixels for three lines of 30 the spare is 10, and centred text starts at 5. It is
    // negative when the lines need more than the given height; Blit then cuts what lies outside.
    const int spare = height - paragraph.line_height * static_cast<int>(paragraph.lines.size());
    int top = style.align_y == AlignY::kTop ? 0 : style.align_y == AlignY::kCenter ? spare / 2 : spare;
    for (const Line& line : paragraph.lines) {
        const int room = width - line.width;
        const int left = style.align_x == AlignX::kLeft     ? 0
                         : style.align_x == AlignX::kCenter ? room / 2
                                                            : room;
        const Surface letters(TTF_RenderUTF8_Blended(font, line.text.c_str(), {255, 255, 255, 255}),
                              SDL_FreeSurface);
        // A line without a surface draws nothing but still takes its height below.
        if (letters) Blit(*letters, *image, left, top);
        top += paragraph.line_height;
    }
    return Texture::Create(image);
}

}  // namespace engine
