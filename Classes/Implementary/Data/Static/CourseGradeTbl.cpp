#include "Implementary/Data/Static/CourseGradeTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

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
