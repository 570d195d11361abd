#include "Implementary/Data/Dynamic/CourseGradeInfo.h"

bool CourseGradeInfo::Init(int id) {
    return {};
}
bool CourseGradeInfo::CountResult() {
    return {};
}
int CourseGradeInfo::GetCountResultAddExp(int start_level, int start_exp) const {
    return {};
}
int CourseGradeInfo::GetLevelId(int index) const {
    return {};
}
int CourseGradeInfo::GetLevelRandomId() {
    return {};
}
bool CourseGradeInfo::AddExp(int exp) {
    return {};
}
bool CourseGradeInfo::ReduceExp(int exp) {
    return {};
}
bool CourseGradeInfo::HandleDayPlayed(int days) {
    return {};
}
void CourseGradeInfo::LevelUp() {}
void CourseGradeInfo::LevelDown() {}
bool CourseGradeInfo::IsLevelMaxExpMax() const {
    return {};
}
int CourseGradeInfo::GetAttribute() const {
    return {};
}
int CourseGradeInfo::GetMaxProcess(ECourseGradeLevelType level) const {
    return {};
}
int CourseGradeInfo::GetReduceTime() const {
    return {};
}
int CourseGradeInfo::GetLimitTime() const {
    return {};
}
int CourseGradeInfo::GetFunctionAttribute() const {
    return {};
}
std::string CourseGradeInfo::GetCourseName() const {
    return {};
}
std::string CourseGradeInfo::GetDisplayTitle() const {
    return {};
}
std::string CourseGradeInfo::GetAttributeName() const {
    return {};
}
std::string CourseGradeInfo::GetAttributeUpTo() const {
    return {};
}
std::string CourseGradeInfo::GetFunctionTitle() const {
    return {};
}
std::string CourseGradeInfo::GetRewardDescribe() const {
    return {};
}
std::string CourseGradeInfo::GetCurLevelFunction() const {
    return {};
}
std::string CourseGradeInfo::GetNextLevelFunction() const {
    return {};
}
std::string CourseGradeInfo::GetLevelTitle(int level) const {
    return {};
}
const StaticRes* CourseGradeInfo::GetAttributeIconRes() const {
    return {};
}
const StaticRes* CourseGradeInfo::GetCurLevelIconRes(ECourseGradeLevelType level) const {
    return {};
}
int CourseGradeInfo::GetCurExpPercent() const {
    return {};
}
std::string CourseGradeInfo::GetCurExpProgress() const {
    return {};
}
