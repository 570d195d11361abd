#pragma once
#include <string>

#include "Implementary/Data/Dynamic/DynamicTypes.h"

namespace engine {
class Node;
}

class CourseGradeInfo;

// What the parts of the heads-up display share.
namespace hud {

constexpr int kCourses = 4;

// Null, and a failed check, when the course has no record.
const CourseGradeInfo* GradeOf(ECourseGradeType course);
// The child whose name ends in the course's number.
engine::Node* CourseRow(const engine::Node* parent, const char* name, ECourseGradeType course);

void SetMark(const engine::Node* button, bool marked);
// A bar and its "Text_progress".
void ShowProgress(const engine::Node* ground, const char* bar, int percent, const std::string& text);

}  // namespace hud
