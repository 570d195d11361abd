/*
 * Finds the view and the grade of the course whose type RuntimeInfo holds at the moment, and ends
 * a course by leaving its screen, reporting the outcome and clearing that type.
 */
#include "Implementary/Screen/Play/Course/Course.h"

#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/ViewManager.h"

namespace {

constexpr int kCensusCourse = 8;

ECourseGradeType CurrentType() {
    return RuntimeInfo::SharedRuntimeInfo()->cur_course_type();
}

}  // namespace

Course* CurrentCourse() {
    // The ids of the course views must follow kViewCourse01 in the order of the course types.
    return RequiredView<Course>(kViewCourse01 + CurrentType());
}

CourseGradeInfo* CurrentGrade() {
    return UserInfo::SharedUserInfo()->GetCourseGradeList()->course_grade_info(CurrentType());
}

void LeaveCourse(CourseEnd end) {
    LeaveTo(ScreenManager::SharedSceneManager()->GetPreviousSceneId());
    if (const CourseGradeInfo* grade = CurrentGrade()) {
        UserInfo* user = UserInfo::SharedUserInfo();
        if (end == CourseEnd::kFinished)
            user->CensusLevelFinish(kCensusCourse, CurrentType(), grade->cur_course_level());
        else
            user->CensusLevelFaild(kCensusCourse, CurrentType(), grade->cur_course_level());
    }
    // Must stay last: CurrentGrade and the reports above still read the type.
    RuntimeInfo::SharedRuntimeInfo()->set_cur_course_type(kNoCourse);
}
