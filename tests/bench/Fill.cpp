/*
 * Measures how long the flood fill of a colouring page takes, against a plain copy of as many
 * bytes. For each page it picks the largest area, times the making of the mask, the fill and the
 * copy, and prints the medians with the ratio of fill to copy.
 */
#include <algorithm>
#include <cstdio>
#include <vector>

#include "engine/base/Log.h"
#include "Shared/Custom/ImageDataGraphics.h"
#include "tests/bench/Bench.h"

using namespace engine;

namespace {

constexpr int kPages = 12, kRuns = 301;

// A run's end is exclusive: one from 3 to 7 has 4 pixels.
size_t PixelsOf(const FillMask::Area& area) {
    size_t pixels = 0;
    for (const FillMask::Run& run : area.runs)
        pixels += run.end - run.left;
    return pixels;
}

void Measure(int number) {
    const Retained page =
        ImageDataGraphics::Create(Format(SAMPLE_PACKAGE "ui/painting/page_%02d.png", number));
    if (!page->dst_sprite()) return Fail(Format("NO PAGE %d", number));
    const Image& drawing = *page->dst_sprite()->image();
    const FillMask::Area& area = *std::ranges::max_element(page->areas(), {}, PixelsOf);
    const double mask = MedianMicroseconds(11, [&] { FillMask{drawing}; });
    const double fill = MedianMicroseconds(kRuns, [&] {
        // The start of the area's first run is sure to lie inside it, so it serves as the touched
        // point.
        page->FillAreaColor(area.runs[0].left, area.runs[0].y, Color3::kRed);
        page->ResetFlag();
    });
    // A block copy: no pass that reads and writes them is quicker.
    std::vector<uint8_t> copy(4 * PixelsOf(area));
    // Takes 4 bytes for each pixel from the start of the drawing, not from the area itself. An
    // area is never larger than its page, so the copy stays within the picture.
    const double pass =
        MedianMicroseconds(kRuns, [&] { std::copy_n(drawing.pixels(), copy.size(), copy.begin()); });
    std::printf("%6d %8zu %9.1f us %9.1f us %7.1f x %12.1f us\n", number, PixelsOf(area), fill, pass,
                fill / pass, mask);
}

}  // namespace

void MeasureFill() {
    std::puts("The largest area of each colouring page, filled without the upload:");
    std::puts("  page   pixels         fill   plain pass     ratio   mask, at opening");
    for (int number = 1; number <= kPages; ++number)
        Measure(number);
}
