/*
 * Splits a line drawing into areas that can be filled without a search. The constructor cuts each
 * row into runs, joins touching runs into areas by a flood over runs instead of pixels, and lists
 * each area's soft edge pixels by colour. TakeArea then finds the run under a pixel and gives out
 * its area once until Reset.
 */
#include "Shared/Custom/FillMask.h"

#include <algorithm>
#include <bit>
#include <functional>
#include <unordered_map>

#include "engine/graphics/Image.h"

using namespace engine;

namespace {

// Turns y over, as the image stores its top row first: in 8 by 10 pixels, (3, 0) has the index 9 *
// 8 + 3 = 75.
int IndexOf(const Image& image, int x, int y) {
    return (image.height() - 1 - y) * image.width() + x;
}

Color4 PixelOf(const Image& image, int index) {
    // Four bytes a pixel; size_t keeps the product from overflowing an int.
    const uint8_t* pixel = image.pixels() + size_t{4} * index;
    return {pixel[0], pixel[1], pixel[2], pixel[3]};
}

// By colour, since a drawing has few of them: each is then mixed once for a fill.
std::vector<FillMask::Rim> FindRims(const Image& drawing, const std::vector<FillMask::Run>& runs) {
    std::vector<FillMask::Rim> rims;
    std::unordered_map<uint32_t, size_t> places;
    for (const FillMask::Run& run : runs) {
        const int first = IndexOf(drawing, run.left, run.y);
        for (int index = first; index < first + run.end - run.left; ++index) {
            const Color4 color = PixelOf(drawing, index);
            if (color.a == 0) continue;
            // The map holds the place in rims, so a new colour gets the index that the next
            // push_back fills.
            const auto [place, is_new] = places.try_emplace(std::bit_cast<uint32_t>(color), rims.size());
            if (is_new) rims.push_back({color, {}, run.left + index - first, run.y});
            rims[place->second].pixels.push_back(index);
        }
    }
    return rims;
}

// The first run of a row that reaches beyond x.
template <class Row>
auto RunFrom(Row& row, int x) {
    // Needs runs sorted by end. For {0, 3} and {5, 9}, x = 3 gives the second, as end is
    // exclusive.
    return std::ranges::partition_point(row, [x](const auto& run) { return run.end <= x; });
}

}  // namespace

FillMask::FillMask(const Image& drawing) {
    FindRuns(drawing);
    for (int y = 0; y < drawing.height(); ++y) {
        for (RowRun& run : rows_[y]) {
            if (run.area != kNoArea) continue;
            // Gather numbers the runs with areas_.size(), so it must run before the push_back.
            std::vector<Run> runs = Gather(y, run);
            std::vector<Rim> rims = FindRims(drawing, runs);
            areas_.push_back({std::move(runs), std::move(rims)});
        }
    }
    Reset();
}

const FillMask::Area* FillMask::TakeArea(int x, int y) {
    if (y < 0 || y >= std::ssize(rows_)) return nullptr;
    const auto run = RunFrom(rows_[y], x);
    // The run found may start beyond x, which then lies on a line or left of the image.
    if (run == rows_[y].end() || run->left > x || taken_[run->area]) return nullptr;
    taken_[run->area] = true;
    return &areas_[run->area];
}

void FillMask::FindRuns(const Image& drawing) {
    rows_.resize(drawing.height());
    for (int y = 0; y < drawing.height(); ++y) {
        const int row = IndexOf(drawing, 0, y);
        for (int x = 0; x < drawing.width(); ++x) {
            // Alphas 0, 0, 255, 255, 10 give the runs {0, 2} and {4, 5}.
            const int left = x;
            while (x < drawing.width() && PixelOf(drawing, row + x).a < kLineAlpha)
                ++x;
            if (x > left) rows_[y].push_back({left, x});
        }
    }
}

// All that hangs together with the run becomes the next area. Top row first, as the pixels lie in memory.
std::vector<FillMask::Run> FillMask::Gather(int y, RowRun& first) {
    std::vector<Run> runs;
    const auto add = [&](int row, RowRun& run) {
        // Marked on being added, so that no run is queued twice.
        run.area = static_cast<int>(areas_.size());
        runs.push_back({row, run.left, run.end});
    };
    add(y, first);
    for (size_t next = 0; next < runs.size(); ++next) {  // it grows meanwhile
        // A copy, because add may move the vector's contents.
        const Run known = runs[next];
        for (const int row : {known.y + 1, known.y - 1}) {
            if (row < 0 || row >= std::ssize(rows_)) continue;
            // The strict comparison keeps corners apart: {4, 6} doesn't touch {6, 8} in the next
            // row.
            for (auto run = RunFrom(rows_[row], known.left); run != rows_[row].end() && run->left < known.end;
                 ++run)
                if (run->area == kNoArea) add(row, *run);
        }
    }
    std::ranges::sort(runs, std::greater(), &Run::y);
    return runs;
}
