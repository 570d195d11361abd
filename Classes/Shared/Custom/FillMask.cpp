#include "Shared/Custom/FillMask.h"

#include <algorithm>

#include "engine/graphics/Image.h"

FillMask::FillMask(const engine::Image& drawing) : row_starts_{0} {
    for (int y = 0; y < drawing.height(); ++y) {
        const size_t row = drawing.height() - 1 - y;
        ReadRow(drawing.pixels() + 4 * row * drawing.width(), drawing.width(), y);
        row_starts_.push_back(static_cast<int>(runs_.size()));
    }
    Reset();
}

void FillMask::ReadRow(const uint8_t* pixels, int width, int y) {
    for (int x = 0; x < width; ++x) {
        const int left = x, rim_first = static_cast<int>(rim_.size());
        for (; x < width && pixels[4 * x + 3] < kLineAlpha; ++x) {
            const uint8_t* pixel = pixels + 4 * x;
            if (pixel[3] > 0) rim_.push_back({x, {pixel[0], pixel[1], pixel[2], pixel[3]}});
        }
        if (x > left) runs_.push_back({y, left, x, rim_first, static_cast<int>(rim_.size())});
    }
}

std::vector<FillMask::Run> FillMask::TakeArea(int x, int y) {
    std::vector<Run> area;
    TakeTouching(y, x, x + 1, area);
    for (size_t next = 0; next < area.size(); ++next) {  // it grows meanwhile
        const Run run = area[next];
        TakeTouching(run.y + 1, run.left, run.end, area);
        TakeTouching(run.y - 1, run.left, run.end, area);
    }
    return area;
}

void FillMask::TakeTouching(int y, int left, int end, std::vector<Run>& area) {
    if (y < 0 || y + 1 >= std::ssize(row_starts_)) return;
    const auto row_end = runs_.begin() + row_starts_[y + 1];
    auto run = std::partition_point(runs_.begin() + row_starts_[y], row_end,
                                    [left](const Run& other) { return other.end <= left; });
    for (; run != row_end && run->left < end; ++run) {
        auto taken = taken_[run - runs_.begin()];
        if (!taken) area.push_back(*run);
        taken = true;
    }
}

void FillMask::Reset() {
    taken_.assign(runs_.size(), false);
}
