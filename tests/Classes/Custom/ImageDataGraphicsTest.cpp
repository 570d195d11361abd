/*
 * Fills areas of line drawings with colour and checks the result both in the page's own pixels and
 * on the stage. Small generated pages test the fill against a plain search, the counting of areas,
 * and saving and reopening; the last test walks through the real pages of the package. FillColor
 * returns true only when an area is coloured for the first time, and many of the checks rest on
 * that.
 */
#include "Shared/Custom/ImageDataGraphics.h"

#include <algorithm>

#include "engine/base/Files.h"
#include "engine/base/Random.h"
#include "engine/graphics/TextureCache.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "tests/Classes/Custom/Studio.h"
#include "tests/support/SavedGame.h"

using namespace engine;

namespace {

constexpr Color4 kRed = Studio::kRed, kGreen = Studio::kGreen, kClear = Studio::kClear;
constexpr int kSide = 40;

// Its lower left corner is the world's.
ImageDataGraphics* OpenPage(Studio& studio, const std::string& saved = "") {
    ImageDataGraphics* page = ImageDataGraphics::Create("page.png", saved);
    // The page is placed by its middle, so from here on a pixel of the page and a point of the
    // world have the same numbers.
    page->SetPosition({kSide / 2, kSide / 2});
    studio.root()->AddChild(page);
    return page;
}

Color4 ColorAt(const ImageDataGraphics* page, float x, float y) {
    return page->dst_sprite()->GetPixelColor({x, y});
}

// A line across at height 10, with a softer one on either side and a speck of half a line.
Color4 TwoAreas(int x, int row) {
    // Rows count from the top and heights from below: row 29 is height 10.
    const int y = kSide - 1 - row;
    if (x == 5 && y == 5) return {0, 0, 0, 128};
    // 200 is the weakest alpha that counts as a line here; 199 still belongs to the area beside
    // it.
    return {0, 0, 0, static_cast<uint8_t>(y == 10 ? 200 : y == 9 || y == 11 ? 199 : 0)};
}

void Spread(const ImageDataGraphics& page, int x, int y, std::vector<bool>& reached) {
    // IsInArea comes first because it also turns down points off the page, which would index
    // outside the list. The mark ends the recursion, since neighbours lead back to each other.
    if (!page.IsInArea(x, y) || reached[y * kSide + x]) return;
    reached[y * kSide + x] = true;
    for (const auto& [dx, dy] : {std::pair{1, 0}, {-1, 0}, {0, 1}, {0, -1}})
        Spread(page, x + dx, y + dy, reached);
}

// A round spot of 26 pixels fits in.
bool HasRoomForAFinger(const ImageDataGraphics& page, const std::vector<FillMask::Run>& area) {
    constexpr int kRadius = 13;
    const auto fits = [&](int x, int y) {
        // The offsets go -13, -11 and so on up to 13, so about a quarter of the spot's pixels are
        // looked up.
        for (int dy = -kRadius; dy <= kRadius; dy += 2)
            for (int dx = -kRadius; dx <= kRadius; dx += 2)
                if (dx * dx + dy * dy <= kRadius * kRadius && !page.IsInArea(x + dx, y + dy)) return false;
        return true;
    };
    // Only the middle of each run is tried as the centre of the spot: a run from 10 to 40 is tried
    // at 25. One that fits is enough.
    return std::ranges::any_of(area, [&](const auto& run) { return fits((run.left + run.end) / 2, run.y); });
}

}  // namespace

// Noise is full of holes, dead ends, edges and areas that meet at a corner.
TEST(ImageDataGraphics, FillsWhatAPixelByPixelSearchReaches) {
    Studio studio;
    for (int lines = 10; lines < 55; ++lines) {
        studio.Add("page.png", kSide, [lines](int x, int) {
            // The middle column stays clear at every density, so the fill has a valid start at
            // (20, 7).
            return x != kSide / 2 && Random::Between(0, 99) < lines ? Studio::kBlack : kClear;
        });
        ImageDataGraphics* page = OpenPage(studio);
        std::vector<bool> reached(kSide * kSide);
        Spread(*page, kSide / 2, 7, reached);
        EXPECT_TRUE(page->FillColor({kSide / 2, 7}, kRed));
        // Pixel 300 is x = 300 % 40 = 20 and y = 300 / 40 = 7, the start itself.
        for (int i = 0; i < kSide * kSide; ++i)
            ASSERT_EQ(ColorAt(page, i % kSide, i / kSide) == kRed, reached[i]) << lines << " %, pixel " << i;
    }
}

TEST(ImageDataGraphics, AnAreaCountsOnceAndSoftLinesKeepTheirTone) {
    Studio studio;
    studio.Add("page.png", kSide, TwoAreas);
    ImageDataGraphics* page = OpenPage(studio);
    // Refused are a point on the line, a point off the page and a colour with an alpha below 200.
    // None of them leaves a trace.
    EXPECT_FALSE(page->FillColor({20, 10}, kRed));
    EXPECT_FALSE(page->FillColor({20, -3}, kRed));
    EXPECT_FALSE(page->FillColor({20, 3}, {255, 0, 0, 199}));
    EXPECT_EQ(ColorAt(page, 20, 3), kClear);
    // Half a unit left of the page is outside; cut to a whole number it would become column 0,
    // which is clear.
    EXPECT_EQ(ColorAt(page, -0.5f, 3), Studio::kBlack);

    EXPECT_TRUE(page->FillColor({20, 9}, kGreen));
    // False here means that the area had been counted already. The new colour is applied all the
    // same, as the red below shows.
    EXPECT_FALSE(page->FillColor({20, 3}, kRed));
    // Black with alpha 128 lets about half of the red through. No green is left, so the second
    // fill started from the original line and not from the first result.
    EXPECT_EQ(ColorAt(page, 5, 5), Color4(126, 0, 0, 255));
    EXPECT_EQ(ColorAt(page, 20, 30), kClear);
    EXPECT_TRUE(Near(studio.Pixel({20, 3}), kRed));
    // The textures are rebuilt from the page's data, which must therefore include the fill.
    Texture::RestoreAll();
    EXPECT_TRUE(Near(studio.Pixel({20, 3}), kRed)) << "after a lost context";

    page->CleanGraphics();
    EXPECT_TRUE(Near(studio.Pixel({20, 3}), Studio::kBlack));
    // Cleaning also forgets which areas were counted.
    EXPECT_TRUE(page->FillColor({20, 3}, kRed));
}

TEST(ImageDataGraphics, ASavedColouringComesBackUnlessItIsUnusable) {
    Studio studio;
    studio.Add("page.png", kSide, TwoAreas);
    const std::string saved = studio.folder() + "saved.png";
    // Nothing has been saved yet, and a path without a file gives a fresh page.
    ImageDataGraphics* page = OpenPage(studio, saved);
    page->FillColor({20, 3}, kRed);
    ASSERT_TRUE(page->SaveGraphics(saved));
    page = OpenPage(studio, saved);
    EXPECT_EQ(ColorAt(page, 20, 3), kRed);
    EXPECT_FALSE(page->FillColor({20, 3}, kGreen));
    EXPECT_TRUE(page->FillColor({20, 30}, kGreen));

    TextureCache::Main().Add(saved);  // the thumbnail
    // The good picture is still in the texture cache, so the page must judge by the file itself.
    // The flag is a sound picture but 100 wide instead of 40.
    Files::Get().Write(saved, "damaged");
    for (const std::string& unusable : {saved, studio.folder() + "flag.png"})
        EXPECT_TRUE(OpenPage(studio, unusable)->FillColor({20, 3}, kGreen)) << unusable;

    studio.ExpectFailedCheck("Init");
    // Without its picture there is still a page object, which refuses to fill and to save.
    page = ImageDataGraphics::Create("nothing.png", saved);
    page->CleanGraphics();
    EXPECT_FALSE(page->FillColor({}, kRed));
    EXPECT_FALSE(page->SaveGraphics(saved));
}

TEST(ImageDataGraphics, EveryPageOfThePackageCanBeFinishedWithAFinger) {
    SavedGame game;
    int points = 0;
    for (const auto& [id, row] : StaticCourse04Tbl::SharedStaticCourse04Tbl()->static_courses()) {
        const ImageDataGraphics* page = ImageDataGraphics::Create(row->graphics_res()->res_file());
        for (const FillMask::Area& area : page->areas())
            EXPECT_TRUE(HasRoomForAFinger(*page, area.runs))
                << "page " << id << " at " << area.runs[0].left << ", " << area.runs[0].y;
        EXPECT_GE(std::ssize(page->areas()) - row->check(), 10) << "a daily task asks more than page " << id;
        // A finished page brings its areas less the check number: 40 areas with a check of 25
        // would give 15. The sum has to cover all six levels.
        points += static_cast<int>(std::ssize(page->areas())) - row->check();
    }
    const CourseGrade* grades = CourseGradeTbl::SharedCourseGradeTbl()->course_grade(4);
    for (ECourseGradeLevelType level = 0; level < 6; ++level)
        points -= grades->process(level);
    EXPECT_GE(points, 0) << "the pages can't bring the top grade";
}
