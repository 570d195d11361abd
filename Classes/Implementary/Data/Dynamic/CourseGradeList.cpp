/*
 * Loads and saves the course grades, picks the next questions and charges courses for days without
 * play. Two records are used: one for level, exp and highest score, the other for a day and a
 * played flag per course. TakeMissedDays() compares the stored days with today, lets each course
 * lose exp and sets day_, the day that the next save writes. Whenever it reports a change, both
 * records must be written, or the same days would be charged again at the next check.
 */
#include "Implementary/Data/Dynamic/CourseGradeList.h"

#include <algorithm>

#include "Implementary/Data/Dynamic/RecordCodec.h"
#include "Implementary/Data/Dynamic/StampTimer.h"
#include "Implementary/Data/Static/StaticCourse01Tbl.h"
#include "Implementary/Data/Static/StaticCourse02Tbl.h"
#include "Implementary/Data/Static/StaticCourse03Tbl.h"
#include "Implementary/Data/Static/StaticCourse04Tbl.h"
#include "Shared/Services/Common.h"

bool CourseGradeList::Initialize() {
    course_grades_.Create();
    ReadCourseGradeInfo();
    ReadCoursePlayedInfo();
    return true;
}

void CourseGradeList::Clear() {
    *this = {};
}

void CourseGradeList::CheckNextCourse(ECourseGradeType type) {
    CourseGradeInfo* course = course_grade_info(type);
    if (!course || type > 2) return;  // the last course has pages, no questions
    // The capture draws the id once, when the lambda is made, so each call of this method uses up
    // one question set of the course.
    const auto keep = [id = course->GetLevelRandomId()](auto& question, const auto* questions) {
        question = questions->static_course(id);
        GAME_CHECK(question);
    };
    if (type == 0) keep(cur_static_course01_, StaticCourse01Tbl::SharedStaticCourse01Tbl());
    if (type == 1) keep(cur_static_course02_, StaticCourse02Tbl::SharedStaticCourse02Tbl());
    if (type == 2) keep(cur_static_course03_, StaticCourse03Tbl::SharedStaticCourse03Tbl());
}

bool CourseGradeList::IsCourseComplete(ECourseGradeType type) const {
    const CourseGradeInfo* course = course_grade_info(type);
    return course && course->IsLevelMax();
}

void CourseGradeList::UpdateCurCourse04(int id) {
    cur_static_course04_ = StaticCourse04Tbl::SharedStaticCourse04Tbl()->static_course(id);
}

void CourseGradeList::ResetCourseDayPlayed() {
    for (const auto& course : course_grades_)
        course->set_is_day_played(false);
}

void CourseGradeList::HandleCourseDayPlayed(int days) {
    bool changed = false;
    // The |= evaluates its right side every time, so each course is handled even after one has
    // reported a change.
    for (const auto& course : course_grades_)
        changed |= course->HandleDayPlayed(days);
    if (changed) SaveCoursePlayedInfo(false);
}

void CourseGradeList::ReadCourseGradeInfo() {
    ReadFlatInfos(Common::SharedRecord()->GetRecord(kRecordCourseGrades, ""), course_grades_);
    for (const auto& course : course_grades_) {
        // The level has to stay within 1 to 6 because level - 1 is used as an index into the
        // static row. Exp out of range is dropped to 0 instead of being cut to the limit.
        course->set_cur_course_level(std::clamp(course->cur_course_level(), 1, 6));
        course->set_cur_course_exp(WithinOr(course->cur_course_exp(), 0, kMostStored, 0));
    }
}

void CourseGradeList::SaveCourseGradeInfo() {
    Common::SharedRecord()->SetRecord(kRecordCourseGrades, WriteFlatInfos(course_grades_));
}

// The record holds a day and whether the course was played on it, for each course.
void CourseGradeList::ReadCoursePlayedInfo() {
    std::vector<FieldReader> entries = ReadLists(Common::SharedRecord()->GetRecord(kRecordCoursesPlayed, ""));
    ResetCourseDayPlayed();
    // Pads or cuts the record to one entry per course, so that entries[i] below is always in
    // range.
    entries.resize(course_grades_.size(), FieldReader(""));
    bool is_whole = true;
    for (int i = 0; i < course_grades_.size(); ++i) {
        std::string day;
        bool played = false;
        const bool is_stored = entries[i](day, played) && IsStamp(day, kDayStampDigits);
        CourseGradeInfo* course = course_grade_info(i);
        // The flags must be back before TakeMissedDays(), because a course played on the stored
        // day gets that day free. An entry that can't be read leaves the flag false.
        if (course && is_stored) course->set_is_day_played(played);
        is_whole &= is_stored;
    }
    const bool has_missed = TakeMissedDays();
    if (has_missed) SaveCourseGradeInfo();
    // A damaged or short record is written anew even when no day was missed, so that each course
    // has a day to count from next time.
    if (has_missed || !is_whole) SaveCoursePlayedInfo(false);
}

void CourseGradeList::SaveCoursePlayedInfo(bool check_days) {
    // Only check_days looks at the calendar. With false, as AddExp() calls it, the entries get
    // day_ from the last TakeMissedDays().
    if (check_days && TakeMissedDays()) SaveCourseGradeInfo();
    std::vector<std::string> entries;
    for (const auto& course : course_grades_) {
        FieldWriter entry;
        entry(day_, course->is_day_played());
        entries.push_back(entry.list());
    }
    Common::SharedRecord()->SetRecord(kRecordCoursesPlayed, JoinLists(entries));
}

// Reads the stored days afresh from the record, changes the courses and day_ in memory and leaves
// saving to the caller.
bool CourseGradeList::TakeMissedDays() {
    std::vector<FieldReader> entries = ReadLists(Common::SharedRecord()->GetRecord(kRecordCoursesPlayed, ""));
    const std::string today = Utils::getSystemYearDay();
    day_ = today;
    bool changed = false;
    for (size_t i = 0; i < entries.size(); ++i) {
        CourseGradeInfo* course = course_grade_info(static_cast<int>(i));
        std::string day;
        // The stamp test also serves the comparison below: text of a fixed number of digits sorts
        // in the order of the days.
        if (!course || !entries[i](day) || !IsStamp(day, kDayStampDigits)) continue;
        changed |= course->HandleDayPlayed(Utils::DaysBetween(day, today));
        // If the clock was set back, the later stored day stays: with day 12 stored and 10 today,
        // nothing is charged and day_ is 12, so days 11 and 12 aren't counted a second time.
        day_ = std::max(day_, day);  // with an old one, the years since would count as missed later
    }
    return changed;
}
