/*
 * Pairs gesture kinds with functions that build a sample path for each, so that a recognizer can
 * walk through all() and make its templates without knowing the single shapes.
 */
#pragma once
#include <span>

#include "Shared/Services/Gesture/GestureTypes.h"

namespace FingerRecognizer {

// The built-in shapes.
class SampleGestures {
public:
    struct Sample {
        E_INPUT_KIND kind;
        // Called to build the path; the table itself holds no points.
        Path2D (*points)();
    };
    // A new shape needs an entry here to be loaded.
    static std::span<const Sample> all();  // of two that match equally the earlier one wins

    // Each call builds a new path, not yet normalised, whose order of points is the direction of
    // drawing.
    static Path2D getGestureLeftToRightLine();
    static Path2D getGestureRightToLeftLine();
    static Path2D getGestureUpToDownLine();
    static Path2D getGestureDownToUpLine();
    static Path2D getGestureLineDownDiagonal_LTR();
    static Path2D getGestureLineDownDiagonal_RTL();
    static Path2D getGestureLineUpDiagonal_LTR();
    static Path2D getGestureLineUpDiagonal_RTL();
    static Path2D getGestureTriangle();
    static Path2D getGestureTriangleR();
    static Path2D getGestureRectangle();
    static Path2D getGestureRectangleR();
    static Path2D getGestureCircle();
    static Path2D getGestureCircleR();
    static Path2D getGestureDown();
    static Path2D getGestureDownR();
    static Path2D getGestureUp();
    static Path2D getGestureUpR();
    static Path2D getGestureLeft();
    static Path2D getGestureLeftR();
    static Path2D getGestureRight();
    static Path2D getGestureRightR();
    static Path2D getGestureStar();
    static Path2D getGestureX();
    static Path2D getGestureW();
    static Path2D getGestureDelete();
    static Path2D getGestureArrow();
};

}  // namespace FingerRecognizer
