/*
 * Builds the sample paths that loadTemplates turns into templates, and lists them with their
 * kinds. Through makes a dense path from a few corners, and Reverse derives the opposite direction
 * from a finished path, so changing a shape changes its partner too. Size and place are free,
 * because addTemplate normalises the paths; the starting corner and the order of drawing are not.
 */
#include "Shared/Services/Gesture/SampleGestures.h"

#include <cmath>

#include "Shared/Services/Gesture/GeometricRecognizer.h"

namespace FingerRecognizer {
namespace {

// So many whole points from corner to corner, every corner among them; a longer side gets more.
Path2D Through(const Path2D& corners, int count) {
    const double length = GeometricRecognizer::pathLength(corners);
    Path2D points{corners.front()};
    double covered = 0;
    for (size_t i = 1; i < corners.size(); ++i) {
        const Point2D from = corners[i - 1], to = corners[i];
        covered += GeometricRecognizer::getDistance(from, to);
        // The points due by this corner less those already there, so rounding errors don't add up.
        // In the triangle of 66 points the corners lie at about 31, 70 and 100 percent of the
        // length, which gives 20, 26 and 19 steps after the first point. A side must be long
        // enough to earn a step, or its corner is lost.
        const long steps = 1 + std::lround(covered / length * (count - 1)) - std::ssize(points);
        for (long step = 1; step <= steps; ++step)
            points.push_back({std::round(std::lerp(from.x, to.x, 1.0 * step / steps)),
                              std::round(std::lerp(from.y, to.y, 1.0 * step / steps))});
    }
    return points;
}

// It stops one short of where the other began.
Path2D Reverse(const Path2D& points) {
    return {points.rbegin(), points.rend() - 1};
}

}  // namespace

std::span<const SampleGestures::Sample> SampleGestures::all() {
    // Static, because the returned span only points into it.
    static constexpr Sample kSamples[] = {
        {INPUT_LINE_LEFT_TO_RIGHT, getGestureLeftToRightLine},
        {INPUT_LINE_RIGHT_TO_LEFT, getGestureRightToLeftLine},
        {INPUT_LINE_UP_TO_DOWN, getGestureUpToDownLine},
        {INPUT_LINE_DOWN_TO_UP, getGestureDownToUpLine},
        {INPUT_LINE_DOWN_DIAGONAL_LTR, getGestureLineDownDiagonal_LTR},
        {INPUT_LINE_DOWN_DIAGONAL_RTL, getGestureLineDownDiagonal_RTL},
        {INPUT_LINE_UP_DIAGONAL_LTR, getGestureLineUpDiagonal_LTR},
        {INPUT_LINE_UP_DIAGONAL_RTL, getGestureLineUpDiagonal_RTL},
        {INPUT_TRIANGLE, getGestureTriangle},
        {INPUT_TRIANGLE_R, getGestureTriangleR},
        {INPUT_RECTANGLE, getGestureRectangle},
        {INPUT_RECTANGLE_R, getGestureRectangleR},
        {INPUT_CIRCLE, getGestureCircle},
        {INPUT_CIRCLE_R, getGestureCircleR},
        {INPUT_DOWN, getGestureDown},
        {INPUT_DOWN_R, getGestureDownR},
        {INPUT_UP, getGestureUp},
        {INPUT_UP_R, getGestureUpR},
        {INPUT_LEFT, getGestureLeft},
        {INPUT_LEFT_R, getGestureLeftR},
        {INPUT_RIGHT, getGestureRight},
        {INPUT_RIGHT_R, getGestureRightR},
        {INPUT_STAR, getGestureStar},
        {INPUT_X, getGestureX},
        {INPUT_W, getGestureW},
        {INPUT_DELETE, getGestureDelete},
        {INPUT_ARROW, getGestureArrow},
    };
    return kSamples;
}

Path2D SampleGestures::getGestureLeftToRightLine() {
    return Through({{80, 0}, {202, 0}}, 31);
}

Path2D SampleGestures::getGestureRightToLeftLine() {
    Path2D points = Through({{200, 160}, {150, 160}}, 11);
    // Going back and forth makes the path 190 long instead of 130, so more of the resampled points
    // fall near this spot.
    points.insert(points.end(), {{160, 160}, {140, 160}, {160, 160}});  // the finger wavers
    // Runs 155, 150, 145 and on to 80. Through rounds to whole numbers, so the exact comparison
    // finds the 150 that was already visited.
    for (const Point2D& point : Through({{155, 160}, {80, 160}}, 16))
        if (point.x != 150) points.push_back(point);
    points.push_back({70, 160});
    return points;
}

Path2D SampleGestures::getGestureUpToDownLine() {
    return Through({{0, 0}, {0, 14}}, 15);
}

Path2D SampleGestures::getGestureDownToUpLine() {
    // Gives 14 points, from (0, 14) to (0, 1).
    return Reverse(getGestureUpToDownLine());
}

Path2D SampleGestures::getGestureLineDownDiagonal_LTR() {
    Path2D points = Through({{45, 215}, {464, 473}}, 19);
    const Point2D first = points.front(), last = points.back();  // where the finger rests
    // Repeats add no length, so resampling passes over them. With the start repeated, Reverse
    // still ends on (45, 215).
    points.insert(points.begin(), 6, first);
    points.insert(points.end(), 3, last);
    return points;
}

// Starts at the lower right and rises to the upper left.
Path2D SampleGestures::getGestureLineDownDiagonal_RTL() {
    return Reverse(getGestureLineDownDiagonal_LTR());
}

Path2D SampleGestures::getGestureLineUpDiagonal_LTR() {
    // Each axis is scaled on its own, so this stroke of 272 by 203 becomes a full diagonal of the
    // square, as other slopes do.
    return Through({{341, 460}, {613, 257}}, 48);
}

// Falls from the upper right to the lower left.
Path2D SampleGestures::getGestureLineUpDiagonal_RTL() {
    return Reverse(getGestureLineUpDiagonal_LTR());
}

// Goes from the top down the left side, along the bottom and back up, ending 9 below its start.
Path2D SampleGestures::getGestureTriangle() {
    return Through({{137, 139}, {60, 225}, {206, 234}, {136, 148}}, 66);
}

Path2D SampleGestures::getGestureTriangleR() {
    return Reverse(getGestureTriangle());
}

Path2D SampleGestures::getGestureRectangle() {
    return Through({{78, 149}, {83, 231}, {201, 235}, {192, 138}, {76, 133}}, 82);
}

Path2D SampleGestures::getGestureRectangleR() {
    return Reverse(getGestureRectangle());
}

// Twelve straight sides follow the curve, from the top and counter-clockwise as seen on the view.
Path2D SampleGestures::getGestureCircle() {
    return Through({{127, 141},
                    {104, 149},
                    {88, 168},
                    {82, 190},
                    {89, 212},
                    {108, 224},
                    {138, 222},
                    {167, 210},
                    {182, 188},
                    {179, 161},
                    {165, 138},
                    {143, 129},
                    {126, 139}},
                   44);
}

Path2D SampleGestures::getGestureCircleR() {
    return Reverse(getGestureCircle());
}

Path2D SampleGestures::getGestureDown() {
    return Through({{89, 164}, {140, 244}, {166, 146}}, 47);
}

Path2D SampleGestures::getGestureDownR() {
    return Reverse(getGestureDown());
}

Path2D SampleGestures::getGestureUp() {
    return Through({{381, 269}, {487, 75}, {586, 267}}, 68);
}

Path2D SampleGestures::getGestureUpR() {
    return Reverse(getGestureUp());
}

Path2D SampleGestures::getGestureLeft() {
    return Through({{436, 194}, {222, 318}, {458, 468}}, 68);
}

Path2D SampleGestures::getGestureLeftR() {
    return Reverse(getGestureLeft());
}

Path2D SampleGestures::getGestureRight() {
    return Through({{596, 177}, {815, 331}, {601, 471}}, 68);
}

Path2D SampleGestures::getGestureRightR() {
    return Reverse(getGestureRight());
}

// One stroke of five sides that ends near its start at the lower left.
Path2D SampleGestures::getGestureStar() {
    return Through({{75, 250}, {123, 120}, {179, 257}, {49, 170}, {208, 163}, {69, 252}}, 109);
}

// The middle side climbs on the right; in getGestureDelete it runs left along the bottom, which
// tells the two apart.
Path2D SampleGestures::getGestureX() {
    return Through({{87, 142}, {158, 223}, {144, 135}, {87, 224}}, 51);
}

Path2D SampleGestures::getGestureW() {
    return Through({{268, 309}, {384, 530}, {515, 338}, {608, 554}, {771, 304}}, 85);
}

Path2D SampleGestures::getGestureDelete() {
    return Through({{123, 129}, {188, 215}, {109, 222}, {180, 125}}, 53);
}

// The shaft rises to the right; the stroke then goes back to one barb, out to the tip and down to
// the other.
Path2D SampleGestures::getGestureArrow() {
    return Through({{68, 222}, {183, 156}, {135, 158}, {201, 147}, {164, 196}}, 66);
}

}  // namespace FingerRecognizer
