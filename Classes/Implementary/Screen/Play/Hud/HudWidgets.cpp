/*
 * Small helpers that find a course's record or row and fill in marks and progress bars for the
 * panels of this display.
 */
#include "Implementary/Screen/Play/Hud/HudWidgets.h"

#include "engine/ui/LoadingBar.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Screen/Shared/Labels.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

using namespace engine;

namespace hud {

const CourseGradeInfo* GradeOf(ECourseGradeType course) {
    const CourseGradeInfo* grade =
        UserInfo::SharedUserInfo()->GetCourseGradeList()->course_grade_info(course);
    // The check only reports; null still goes back, so callers test for it and skip the course.
    GAME_CHECK(grade);
    return grade;
}

Node* CourseRow(const Node* parent, const char* name, ECourseGradeType course) {
    // Courses count from 0 but the layout's names from 1: course 2 with "Image_training" gives
    // "Image_training3".
    return ViewLogic::GetChild<Node>(parent, name + std::to_string(course + 1));
}

void SetMark(const Node* button, bool marked) {
    SetShown(ViewLogic::GetChild<Node>(button, "Image_mark"), marked);
}

void ShowProgress(const Node* ground, const char* bar, int percent, const std::string& text) {
    // A missing bar does not keep the text from being set.
    if (auto* filled = ViewLogic::GetChild<LoadingBar>(ground, bar)) filled->SetPercent(percent);
    SetLabel(ground, "Text_progress", text);
}

}  // namespace hud
