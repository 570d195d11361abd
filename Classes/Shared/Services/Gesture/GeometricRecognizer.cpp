/*
 * Brings a finger's path and the templates into one form, evenly spaced points of one size around
 * the origin, and picks the template with the smallest mean distance between points of equal
 * index. Templates pass through normalizePath once, when added; a drawn path does so at the start
 * of recognize, which then asks distanceAtBestAngle about each template. The rotation setting
 * shapes both, so choose it before loading templates and keep it afterwards.
 */
#include "Shared/Services/Gesture/GeometricRecognizer.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <numbers>

#include "Shared/Services/Gesture/SampleGestures.h"

namespace FingerRecognizer {
namespace {

constexpr double kLargest = std::numeric_limits<double>::max();
constexpr double kInvariantRange = 45;  // degrees

}  // namespace

void GeometricRecognizer::loadTemplates() {
    for (const auto& [kind, points] : SampleGestures::all())
        addTemplate(kind, points());
}

int GeometricRecognizer::addTemplate(E_INPUT_KIND kind, Path2D points) {
    // An empty path is skipped, since normalising reads its first point.
    if (!points.empty()) templateList.push_back({kind, normalizePath(std::move(points))});
    return 0;
}

RecognitionResult GeometricRecognizer::recognize(Path2D points) const {
    if (templateList.empty() || points.empty()) return {INPUT_NONE, 0};
    points = normalizePath(std::move(points));
    double best = kLargest;
    RecognitionResult result{INPUT_NONE, 1};
    for (const GestureTemplate& shape : templateList) {
        const double distance = distanceAtBestAngle(points, shape);
        // Strictly less, so the earlier of two equal templates stays.
        if (!(distance < best)) continue;
        best = distance;
        // A mean distance of 0 scores 1 and one of about 17.7 scores 0.9; beyond half the diagonal
        // the score turns negative.
        result = {shape.kind, 1 - distance / halfSquareDiagonal};
    }
    return result;
}

void GeometricRecognizer::setRotationInvariance(bool invariant) {
    rotationInvariant = invariant;
    searchAngleRange = invariant ? kInvariantRange : 0;
}

Path2D GeometricRecognizer::normalizePath(Path2D points) const {
    // Even spacing comes first because the centroid is a mean of points, and slowly drawn parts
    // would weigh more. Turning precedes scaling, which distorts angles.
    points = resample(std::move(points));
    if (rotationInvariant) points = rotateToZero(std::move(points));
    return translateToOrigin(scaleToSquare(std::move(points)));
}

Path2D GeometricRecognizer::resample(Path2D points) {
    const double interval = pathLength(points) / (resamplePointCount - 1);
    // Without length, one point stays one and more become two copies of the first. The loop below
    // would divide zero by zero.
    if (!(interval > 0)) return Path2D(std::min<size_t>(points.size(), 2), points.front());
    Path2D even{points.front()};
    Point2D from = points.front();
    double covered = 0;  // since the last even point
    for (size_t i = 1; i < points.size() && even.size() < resamplePointCount;) {
        const Point2D to = points[i];
        const double distance = getDistance(from, to);
        if (covered + distance < interval) {
            covered += distance;
            from = points[i++];
            continue;
        }
        // With interval 5, covered 3 and a segment of 8, share is 0.25 and the new point lies 2
        // along. It becomes the next start while i stays, so a long segment yields several points.
        const double share = (interval - covered) / distance;
        from = even.emplace_back(Point2D{from.x + share * (to.x - from.x), from.y + share * (to.y - from.y)});
        covered = 0;
    }
    if (even.size() == resamplePointCount - 1) even.push_back(points.back());  // lost by rounding
    return even;
}

Path2D GeometricRecognizer::rotateToZero(Path2D points) {
    const Point2D middle = centroid(points);
    // Turning back by this angle puts the centroid straight to the right of the first point.
    const double angle = std::atan2(middle.y - points.front().y, middle.x - points.front().x);
    return rotateBy(std::move(points), -angle);
}

Path2D GeometricRecognizer::rotateBy(Path2D points, double angle) {
    // Turning about the centroid leaves it in place, so a centred path stays centred.
    const Point2D middle = centroid(points);
    const double cosine = std::cos(angle), sine = std::sin(angle);
    for (Point2D& point : points) {
        const double x = point.x - middle.x, y = point.y - middle.y;
        point = {x * cosine - y * sine + middle.x, x * sine + y * cosine + middle.y};
    }
    return points;
}

Path2D GeometricRecognizer::scaleToSquare(Path2D points) {
    const Rectangle box = boundingBox(points);
    const auto stretch = [](double value, double extent) {
        // Each axis has its own factor, so proportions vanish: a 100 by 50 box gets 2.5 and 5. An
        // axis without extent becomes 0.
        return extent > 0 ? value * (squareSide / extent) : 0;
    };
    for (Point2D& point : points)
        point = {stretch(point.x, box.width), stretch(point.y, box.height)};
    return points;
}

Path2D GeometricRecognizer::translateToOrigin(Path2D points) {
    const Point2D middle = centroid(points);
    for (Point2D& point : points)
        point = {point.x - middle.x, point.y - middle.y};
    return points;
}

Point2D GeometricRecognizer::centroid(const Path2D& points) {
    Point2D sum;
    for (const Point2D& point : points)
        sum = {sum.x + point.x, sum.y + point.y};
    return {sum.x / points.size(), sum.y / points.size()};
}

Rectangle GeometricRecognizer::boundingBox(const Path2D& points) {
    Point2D low{kLargest, kLargest}, high{-kLargest, -kLargest};
    for (const Point2D& point : points) {
        low = {std::min(low.x, point.x), std::min(low.y, point.y)};
        high = {std::max(high.x, point.x), std::max(high.y, point.y)};
    }
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

double GeometricRecognizer::pathLength(const Path2D& points) {
    double length = 0;
    for (size_t i = 1; i < points.size(); ++i)
        length += getDistance(points[i - 1], points[i]);
    return length;
}

double GeometricRecognizer::getDistance(Point2D p, Point2D q) {
    return std::sqrt((q.x - p.x) * (q.x - p.x) + (q.y - p.y) * (q.y - p.y));
}

double GeometricRecognizer::pathDistance(const Path2D& a, const Path2D& b) {
    const size_t count = std::min(a.size(), b.size());
    double sum = 0;
    for (size_t i = 0; i < count; ++i)
        sum += getDistance(a[i], b[i]);
    return count ? sum / count : 0;
}

double GeometricRecognizer::distanceAtAngle(const Path2D& points, const GestureTemplate& shape,
                                            double angle) {
    return pathDistance(rotateBy(points, angle), shape.points);
}

// A golden-section search.
double GeometricRecognizer::distanceAtBestAngle(const Path2D& points, const GestureTemplate& shape) const {
    struct Probe {
        double degrees, distance;
    };
    // A probe sits about 0.382 of the way from end to other_end: between -45 and 45 the two start
    // near -10.6 and 10.6.
    const auto probe_near = [&](double end, double other_end) {
        const double degrees = goldenSectionRatio * end + (1 - goldenSectionRatio) * other_end;
        return Probe{degrees, distanceAtAngle(points, shape, degrees * std::numbers::pi / 180)};
    };
    // Without rotation invariance both ends are 0, so the loop is skipped and the unturned path is
    // measured.
    double low = -searchAngleRange, high = searchAngleRange;
    Probe lower = probe_near(low, high), higher = probe_near(high, low);
    while (high - low > searchAnglePrecision) {
        // The stretch beyond the worse probe is dropped. The better one already lies where the
        // shorter range needs its other probe, so each round measures only once; 90 degrees shrink
        // below 2 in eight rounds.
        if (lower.distance < higher.distance) {
            high = higher.degrees;
            higher = lower;
            lower = probe_near(low, high);
        } else {
            low = lower.degrees;
            lower = higher;
            higher = probe_near(high, low);
        }
    }
    return std::min(lower.distance, higher.distance);
}

}  // namespace FingerRecognizer
