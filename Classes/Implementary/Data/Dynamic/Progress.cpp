/*
 * Works out percentages, progress texts and amounts lowered by a course.
 */
#include "Implementary/Data/Dynamic/Progress.h"

#include "engine/base/Numbers.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Shared/Services/Utils.h"

// The cast keeps the fraction: 5 of 20 gives 25, where whole-number division would give 0.
int Percent(int value, int target) {
    return target == 0 ? 0 : engine::ClampToInt(static_cast<float>(value) / target * 100);
}

std::string ProgressText(int value, int target, const char* between) {
    return Utils::toStringFromInt(value) + between + Utils::toStringFromInt(target);
}

int LoweredByCourse(int amount, ECourseGradeType course) {
    const CourseGradeInfo* grade =
        UserInfo::SharedUserInfo()->GetCourseGradeList()->course_grade_info(course);
    // Without a grade the amount stays; a bonus of 25 turns 80 into 60.
    const int bonus = grade ? grade->GetFunctionAttribute() : 0;
    return engine::ClampToInt(amount * (1 - bonus / 100.0f));
}
