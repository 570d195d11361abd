#pragma once
#include <vector>

// Points are those of the view: from the top left, y downwards.
namespace FingerRecognizer {

struct Point2D {
    double x = 0, y = 0;
};
using Path2D = std::vector<Point2D>;

struct Rectangle {
    double x = 0, y = 0, width = 0, height = 0;
};

// A shape with _R is drawn the other way round.
enum E_INPUT_KIND {
    INPUT_CLICK = 0,
    INPUT_DOUBLE_CLICK = 1,
    INPUT_LINE_UP_TO_DOWN = 2,
    INPUT_LINE_DOWN_TO_UP = 3,
    INPUT_LINE_LEFT_TO_RIGHT = 4,
    INPUT_LINE_RIGHT_TO_LEFT = 5,
    INPUT_LINE_DOWN_DIAGONAL_LTR = 6,
    INPUT_LINE_DOWN_DIAGONAL_RTL = 7,
    INPUT_LINE_UP_DIAGONAL_LTR = 8,
    INPUT_LINE_UP_DIAGONAL_RTL = 9,
    INPUT_TRIANGLE = 10,
    INPUT_TRIANGLE_R = 11,
    INPUT_RECTANGLE = 12,
    INPUT_RECTANGLE_R = 13,
    INPUT_CIRCLE = 14,
    INPUT_CIRCLE_R = 15,
    INPUT_STAR = 18,
    INPUT_DOWN = 20,
    INPUT_DOWN_R = 21,
    INPUT_UP = 22,
    INPUT_UP_R = 23,
    INPUT_LEFT = 24,
    INPUT_LEFT_R = 25,
    INPUT_RIGHT = 26,
    INPUT_RIGHT_R = 27,
    INPUT_X = 28,
    INPUT_W = 29,
    INPUT_DELETE = 31,
    INPUT_ARROW = 32,
    INPUT_NONE = 33
};

struct RecognitionResult {
    E_INPUT_KIND kind = INPUT_NONE;
    double score = 0;  // 1 is a perfect match
};

struct GestureTemplate {
    E_INPUT_KIND kind;
    Path2D points;  // normalised
};

}  // namespace FingerRecognizer
