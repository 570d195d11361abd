#pragma once
#include <vector>

#include "engine/base/Color.h"

namespace engine {
class Image;
}

// The closed areas of a line drawing, as runs of pixels between its lines. They are found once, so a fill
// only writes and never searches. Runs that meet only at a corner are apart. y counts from the bottom.
class FillMask {
public:
    static constexpr int kLineAlpha = 200;  // from here on a pixel is line

    struct Run {
        int y, left, end;  // end is the first x behind it
    };
    struct Rim {  // the soft edges of the lines lie in the area too, but are not clear
        engine::Color4 color;
        std::vector<int> pixels;  // of that colour, as the image counts them
        int x, y;                 // of the first of them
    };
    struct Area {
        std::vector<Run> runs;
        std::vector<Rim> rims;
    };

    FillMask() = default;
    explicit FillMask(const engine::Image& drawing);

    const std::vector<Area>& areas() const { return areas_; }
    // The area round a pixel. Null on a line, outside, and when it was taken since the last Reset.
    const Area* TakeArea(int x, int y);
    void Reset() { taken_.assign(areas_.size(), false); }

private:
    static constexpr int kNoArea = -1;
    struct RowRun {
        int left, end;
        int area = kNoArea;
    };

    void FindRuns(const engine::Image& drawing);
    std::vector<Run> Gather(int y, RowRun& first);

    std::vector<std::vector<RowRun>> rows_;  // each from the left
    std::vector<Area> areas_;
    std::vector<bool> taken_;  // by area
};
