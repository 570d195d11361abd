#include "Implementary/Data/Dynamic/CourseGradeList.h"

bool CourseGradeList::Initialize() {
    return true;
}
void CourseGradeList::CheckNextCourse(ECourseGradeType type) {}
bool CourseGradeList::IsCourseComplete(ECourseGradeType type) const {
    return {};
}
void CourseGradeList::UpdateCurCourse04(int id) {}
void CourseGradeList::ResetCourseDayPlayed() {}
void CourseGradeList::HandleCourseDayPlayed(int days) {}
void CourseGradeList::ReadCourseGradeInfo() {}
void CourseGradeList::SaveCourseGradeInfo() {}
void CourseGradeList::ReadCoursePlayedInfo() {}
void CourseGradeList::SaveCoursePlayedInfo(bool check_days) {}
