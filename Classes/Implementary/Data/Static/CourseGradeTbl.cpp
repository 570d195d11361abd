/*
 * Answers questions about the rules of a course at a grade level, and loads those rules from a
 * table. The getters share one pattern: the level is an index into a list of the row, and an index
 * outside it is reported by GAME_CHECK and answered with 0.
 */
#include "Implementary/Data/Static/CourseGradeTbl.h"

#include <algorithm>

#include "engine/base/Check.h"
#include "engine/base/Random.h"
#include "Implementary/Data/Static/TableLoader.h"

int CourseGrade::process(ECourseGradeLevelType level) const {
    return GAME_CHECK(HasIndex(processes_, level)) ? processes_[level] : 0;
}

int CourseGrade::reduce_time(ECourseGradeLevelType level) const {
    return GAME_CHECK(HasIndex(reduce_times_, level)) ? reduce_times_[level] : 0;
}

int CourseGrade::limit_time(ECourseGradeLevelType level) const {
    return GAME_CHECK(HasIndex(limit_times_, level)) ? limit_times_[level] : 0;
}

int CourseGrade::attribute(ECourseGradeLevelType level) const {
    return GAME_CHECK(HasIndex(attributes_, level)) ? attributes_[level] : 0;
}

// Both indexes are tested, the level first and then the place within that level's own list, as the
// lists can differ in length.
int CourseGrade::level_id(ECourseGradeLevelType level, int index) const {
    return GAME_CHECK(HasIndex(levels_, level, index)) ? levels_[level][index] : 0;
}

int CourseGrade::level_size(ECourseGradeLevelType level) const {
    return GAME_CHECK(HasIndex(levels_, level)) ? static_cast<int>(levels_[level].size()) : 0;
}

// Collects the questions not yet asked and draws one of them. With the ids 11, 12, 13 and 12
// already asked, left is 11, 13 and the draw is between index 0 and 1.
int CourseGrade::level_random_id(ECourseGradeLevelType level, const std::vector<int>& asked) const {
    if (!GAME_CHECK(HasIndex(levels_, level))) return 0;
    std::vector<int> left;
    for (const int id : levels_[level]) {
        if (std::find(asked.begin(), asked.end(), id) == asked.end()) left.push_back(id);
    }
    // An empty list must not reach the draw, as its upper bound would be -1.
    const int id = left.empty() ? 0 : left[engine::Random::Between(0, static_cast<int>(left.size()) - 1)];
    // Running out of questions is reported too, but the caller still gets the 0.
    GAME_CHECK(id);
    return id;
}

CourseGradeTbl* CourseGradeTbl::SharedCourseGradeTbl() {
    static CourseGradeTbl table;
    return &table;
}

bool CourseGradeTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", courses_grade_,
                    {
                        Key("Process", &CourseGrade::set_processes),
                        Key("ReduceTime", &CourseGrade::set_reduce_times),
                        Key("LimitTime", &CourseGrade::set_limit_times),
                        Key("Attribute", &CourseGrade::set_attributes),
                        Key("Levels", &CourseGrade::set_levels),
                    });
}
