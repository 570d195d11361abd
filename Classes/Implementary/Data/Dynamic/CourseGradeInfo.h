/*
 * Holds a player's progress in one course together with the score of the current run. A run goes
 * from ResetScore() over AddScore() to CountResult(), which turns the score into exp. Level, exp
 * and highest score are stored through Stored(), while CourseGradeList keeps the played flag in a
 * record of its own.
 */
#pragma once
#include <string>
#include <vector>

#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Dynamic/RowInfo.h"
#include "Implementary/Data/Static/CourseGradeTbl.h"

class StaticRes;

// The player's grade in a practice course.
class CourseGradeInfo : public RowInfo<CourseGrade> {
public:
    static CourseGradeInfo* Create(int id) { return CreateInfo<CourseGradeInfo>(id); }
    bool Init(int id);

    const CourseGrade* course_grade() const { return row_or_null(); }
    int cur_course_level() const { return cur_course_level_; }
    // Not limited here; the list clamps a level read from the record to 1 to 6.
    void set_cur_course_level(int level) { cur_course_level_ = level; }
    int cur_course_exp() const { return cur_course_exp_; }
    void set_cur_course_exp(int exp) { cur_course_exp_ = exp; }
    int highest_course_score() const { return highest_course_score_; }
    void set_highest_course_score(int score) { highest_course_score_ = score; }
    bool is_day_played() const { return is_day_played_; }
    void set_is_day_played(bool played) { is_day_played_ = played; }

    // One run
    int cur_course_score() const { return cur_course_score_; }
    void ResetScore() { cur_course_score_ = 0; }  // at its start
    void AddScore(int score) { cur_course_score_ += score; }
    // Leaves the score in place, so calling it twice for one run would add the exp twice.
    bool CountResult();  // true when the level rose
    int GetCountResultAddExp(int start_level, int start_exp) const;
    int GetLevelId(int index) const;
    int GetLevelRandomId();  // draws a set of questions, 0 when the level has none

    // Exp
    bool AddExp(int exp);     // true when the level rose
    bool ReduceExp(int exp);  // true when the level fell; below 1, a third of what the level needs
    // Charges exp for missed days and clears the played flag; true means there is something to
    // save.
    bool HandleDayPlayed(int days);
    void LevelUp();
    void LevelDown();
    bool IsLevelMin() const { return cur_course_level_ <= 1; }
    bool IsLevelMax() const { return cur_course_level_ >= 6; }
    bool IsLevelMaxExpMax() const;
    // The index from 0 into the static row: level 1 is 0 and level 6 is 5.
    ECourseGradeLevelType GetLevelType() const { return cur_course_level_ - 1; }

    int GetAttribute() const;  // all exp earned
    int GetMaxProcess() const { return GetMaxProcess(GetLevelType()); }
    int GetMaxProcess(ECourseGradeLevelType level) const;
    int GetReduceTime() const;
    int GetLimitTime() const;
    int GetFunctionAttribute() const;  // the bonus that it gives elsewhere

    // Texts and pictures
    std::string GetCourseName() const;
    std::string GetDisplayTitle() const;
    std::string GetAttributeName() const;
    std::string GetAttributeUpTo() const;
    std::string GetFunctionTitle() const;
    std::string GetRewardDescribe() const;
    std::string GetCurLevelFunction() const;
    std::string GetNextLevelFunction() const;
    std::string GetLevelTitle() const { return GetLevelTitle(cur_course_level_); }
    std::string GetLevelTitle(int level) const;
    const StaticRes* GetAttributeIconRes() const;
    const StaticRes* GetCurLevelIconRes() const { return GetCurLevelIconRes(GetLevelType()); }
    const StaticRes* GetCurLevelIconRes(ECourseGradeLevelType level) const;
    int GetCurExpPercent() const;
    std::string GetCurExpProgress() const;

    // The order of the fields is the order in the record, so a change would misread saved grades.
    template <class Codec>
    bool Stored(Codec& codec) {
        return codec(cur_course_level_, cur_course_exp_, highest_course_score_);
    }

private:
    int cur_course_level_ = 1;
    // Exp within the current level; AddExp() takes a level's need off when it is passed.
    int cur_course_exp_ = 0;
    int highest_course_score_ = 0;
    // Belongs to the day that CourseGradeList stores with it, not necessarily to today.
    bool is_day_played_ = false;
    int cur_course_score_ = 0;
    // Ids drawn by GetLevelRandomId(); not saved, so a restart may repeat questions.
    std::vector<int> used_level_ids_;
};
