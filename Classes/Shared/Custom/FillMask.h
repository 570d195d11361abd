#pragma once
#include <span>
#include <vector>

#include "engine/base/Color.h"

namespace engine {
class Image;
}

// Where a line drawing can be coloured, kept as runs of pixels between the lines. The drawing is read once; a
// fill then goes from run to run and never looks at a pixel. y counts from the bottom.
class FillMask {
public:
    static constexpr int kLineAlpha = 200;  // from here on a pixel is line

    struct RimPixel {  // the soft edge of a line: part of the area, but not clear
        int x;
        engine::Color4 color;
    };
    struct Run {
        int y, left, end;        // end is the first x behind it
        int rim_first, rim_end;  // its rim pixels
    };

    FillMask() = default;
    explicit FillMask(const engine::Image& drawing);

    // The runs of the area round a pixel; runs that meet only at a corner are apart. None on a line, outside,
    // or when the area was taken since the last Reset.
    std::vector<Run> TakeArea(int x, int y);
    void Reset();

    std::span<const RimPixel> rim(const Run& run) const {
        return {rim_.data() + run.rim_first, rim_.data() + run.rim_end};
    }

private:
    void ReadRow(const uint8_t* pixels, int width, int y);
    void TakeTouching(int y, int left, int end, std::vector<Run>& area);

    std::vector<Run> runs_;        // row by row, from the left
    std::vector<int> row_starts_;  // in runs_, and one more for the end
    std::vector<RimPixel> rim_;
    std::vector<bool> taken_;  // by run
};
