#pragma once
#include "Implementary/Data/Static/StaticData.h"

// The rules of one course. Every list has one entry per grade level.
class CourseGrade : public StaticEvent {
public:
    static CourseGrade* Create(int id = 0) { return CreateRow<CourseGrade>(id); }

    int id() const { return id_; }

    int process(ECourseGradeLevelType level) const;              // experience that completes the level
    int reduce_time(ECourseGradeLevelType level) const;          // seconds lost by a wrong answer
    int limit_time(ECourseGradeLevelType level) const;           // seconds
    int attribute(ECourseGradeLevelType level) const;            // what the course earns the player elsewhere
    int level_id(ECourseGradeLevelType level, int index) const;  // a question
    int level_size(ECourseGradeLevelType level) const;
    int level_random_id(ECourseGradeLevelType level,
                        const std::vector<int>& asked) const;  // 0 when none is left

    void set_id(int id) { id_ = id; }
    void set_processes(std::vector<int> processes) { processes_ = std::move(processes); }
    void set_reduce_times(std::vector<int> times) { reduce_times_ = std::move(times); }
    void set_limit_times(std::vector<int> times) { limit_times_ = std::move(times); }
    void set_attributes(std::vector<int> attributes) { attributes_ = std::move(attributes); }
    void set_levels(IntLists levels) { levels_ = std::move(levels); }

private:
    int id_ = 0;
    std::vector<int> processes_;
    std::vector<int> reduce_times_;
    std::vector<int> limit_times_;
    std::vector<int> attributes_;
    IntLists levels_;
};

class CourseGradeTbl : public StaticData {
public:
    static CourseGradeTbl* SharedCourseGradeTbl();

    bool Load(const std::string& path);
    void Clear() { courses_grade_.Clear(); }

    const CourseGrade* course_grade(int id) const { return courses_grade_.Find(id); }
    const RowMap<CourseGrade>::ById& courses_grade() const { return courses_grade_.by_id(); }

private:
    RowMap<CourseGrade> courses_grade_;
};
