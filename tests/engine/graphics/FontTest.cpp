/*
 * Checks how text is measured, broken into lines and placed. Expected sizes are multiples of one
 * measured word, so they don't depend on the exact metrics of a font. For the alignment, a text
 * goes through a sprite to the screen, is read back, and its bright pixels tell where it landed.
 */
#include <gtest/gtest.h>

#include "engine/graphics/Font.h"
#include "engine/graphics/Image.h"
#include "engine/graphics/Renderer.h"
#include "engine/graphics/Texture.h"
#include "engine/scene/Sprite.h"
#include "tests/support/HeadlessStage.h"
#include "tests/support/Pictures.h"

using namespace engine;

TEST(Font, MeasuresLinesBlanksAndWrappedText) {
    HeadlessStage stage;
    const TextStyle free;
    const Size word = Font::Measure("word", free);
    EXPECT_GT(word.width, 20);
    EXPECT_EQ(Font::Measure("word\nword", free), (Size{word.width, 2 * word.height}));
    EXPECT_GT(Font::Measure("a     b", free).width, Font::Measure("a b", free).width + 10);

    const struct {
        const char* text;
        int lines;
    } cases[] = {
        {"word", 1},
        {"word word", 2},     // breaks at the blank
        {"wordwordword", 3},  // too long for a line: breaks anywhere
        {"word\n\nword", 3},  // an empty line counts
        {"word word word word", 4},
    };
    TextStyle narrow;
    // Room for 1.3 words: two words and a blank need more than 2, so they break, and three words
    // run together need 3 / 1.3, about 2.3 lines, hence three. Height 0 sets no limit, as four
    // lines are still measured in full.
    narrow.area = {word.width * 1.3f, 0};
    for (const auto& row : cases) {
        SCOPED_TRACE(row.text);
        EXPECT_EQ(Font::Measure(row.text, narrow).height, row.lines * word.height);
    }
    EXPECT_EQ(Font::Draw("", free), nullptr);
}

TEST(Font, AlignsInsideItsArea) {
    HeadlessStage stage;
    TextStyle style;
    style.area = {300, 200};
    // The middle of all that was drawn.
    const auto middle = [&] {
        Sprite* text = Sprite::Create(Font::Draw("MMM", style));
        text->SetPosition({150, 100});
        // An earlier text left on the stage would widen the extent found below.
        stage.root()->RemoveAllChildren();
        stage.root()->AddChild(text);
        stage.Step();
        const Image* screen = Renderer::Get().ReadScreen();
        Vec2 low{1000, 1000}, high;
        for (int x = 0; x < 300; ++x) {
            for (int y = 0; y < 200; ++y) {
                // Image rows run down while points run up: on a screen 960 high, y = 0 is row 959.
                if (PixelOf(*screen, x, 959 - y).r < 128) continue;
                low = {std::min(low.x, 1.0f * x), std::min(low.y, 1.0f * y)};
                high = {std::max(high.x, 1.0f * x), std::max(high.y, 1.0f * y)};
            }
        }
        return (low + high) / 2;
    };
    const Vec2 first = middle();
    style.align_x = AlignX::kRight;
    style.align_y = AlignY::kBottom;
    const Vec2 last = middle();
    // Left and right mirror each other about 150: a middle at 40 would pair with one at 260, and
    // 40 + 260 = 300.
    EXPECT_NEAR(first.x + last.x, 300, 12);
    EXPECT_GT(last.x, first.x + 100);
    EXPECT_GT(first.y, last.y + 100);
    style.align_x = AlignX::kCenter;
    style.align_y = AlignY::kCenter;
    EXPECT_NEAR(middle().x, 150, 6);
    EXPECT_NEAR(middle().y, 100, 6);
}
