#pragma once
#include <string>

#include "Implementary/Data/Dynamic/CourseGradeInfo.h"
#include "Implementary/Data/Dynamic/FixedList.h"

class StaticCourse01;
class StaticCourse02;
class StaticCourse03;
class StaticCourse04;

// The four practice courses, and what is asked in the run that is played.
class CourseGradeList {
public:
    bool Initialize();
    void Clear();

    CourseGradeInfo* course_grade_info(ECourseGradeType type) const { return course_grades_.Find(type); }
    void CheckNextCourse(ECourseGradeType type);  // draws the next question
    bool IsCourseComplete(ECourseGradeType type) const;
    void UpdateCurCourse04(int id);

    const StaticCourse01* cur_static_course01() const { return cur_static_course01_; }
    const StaticCourse02* cur_static_course02() const { return cur_static_course02_; }
    const StaticCourse03* cur_static_course03() const { return cur_static_course03_; }
    const StaticCourse04* cur_static_course04() const { return cur_static_course04_; }

    void ResetCourseDayPlayed();
    void HandleCourseDayPlayed(int days);

    void ReadCourseGradeInfo();
    void SaveCourseGradeInfo();
    void ReadCoursePlayedInfo();  // also takes the exp lost since the stored day
    void SaveCoursePlayedInfo(bool check_days);

private:
    bool TakeMissedDays();  // since the stored day

    FixedList<CourseGradeInfo, 4> course_grades_;
    std::string day_;  // up to it missed days are taken, and for it a run counts; a clock set back leaves it
    const StaticCourse01* cur_static_course01_ = nullptr;
    const StaticCourse02* cur_static_course02_ = nullptr;
    const StaticCourse03* cur_static_course03_ = nullptr;
    const StaticCourse04* cur_static_course04_ = nullptr;
};
