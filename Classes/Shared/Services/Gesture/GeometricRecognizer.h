#pragma once
#include "Shared/Services/Gesture/GestureTypes.h"

namespace FingerRecognizer {

// Names the shape of one stroke: the template that lies nearest once both are brought to one size and place.
// The direction of drawing counts. However poor the match, some template wins.
class GeometricRecognizer {
public:
    void loadTemplates();
    int addTemplate(E_INPUT_KIND kind, Path2D points);  // normalised by the rotation setting of this moment
    RecognitionResult recognize(Path2D points) const;   // INPUT_NONE without points or templates

    void setRotationInvariance(bool invariant);
    bool getRotationInvariance() const { return rotationInvariant; }

    // Paths hold at least one point; angles are in radians.
    Path2D normalizePath(Path2D points) const;
    static Path2D resample(Path2D points);
    static Path2D rotateToZero(Path2D points);
    static Path2D rotateBy(Path2D points, double angle);
    static Path2D scaleToSquare(Path2D points);
    static Path2D translateToOrigin(Path2D points);

    static Point2D centroid(const Path2D& points);
    static Rectangle boundingBox(const Path2D& points);
    static double pathLength(const Path2D& points);
    static double getDistance(Point2D p, Point2D q);
    static double pathDistance(const Path2D& a, const Path2D& b);  // the mean, as far as both reach
    static double distanceAtAngle(const Path2D& points, const GestureTemplate& shape, double angle);
    double distanceAtBestAngle(const Path2D& points, const GestureTemplate& shape) const;

private:
    static constexpr double halfSquareDiagonal = 176.7766952966369;
    double searchAngleRange = 0;  // degrees to either side
    static constexpr double searchAnglePrecision = 2;
    static constexpr double goldenSectionRatio = 0.6180339887498949;
    static constexpr int resamplePointCount = 128;
    static constexpr int squareSide = 250;
    bool rotationInvariant = false;
    std::vector<GestureTemplate> templateList;
};

}  // namespace FingerRecognizer
