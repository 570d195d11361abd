/*
 * Keeps a course's level and exp and turns them into bonuses, texts and icons. A run collects a
 * score, CountResult() passes it to AddExp(), and AddExp() raises levels and saves through
 * CourseGradeList. The way down is ReduceExp(), which HandleDayPlayed() calls for each missed day
 * it charges. Exp counts within the current level only, and the static row tells what each level
 * needs. Levels run from 1 to 6, while the row is indexed by GetLevelType(), one lower.
 */
#include "Implementary/Data/Dynamic/CourseGradeInfo.h"

#include <algorithm>

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/Progress.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/GameObject/RuntimeInfo.h"

namespace {

constexpr int kCourses = 4;
constexpr int kCourseWorkExp = 10;  // a run counts for the daily task from here on

// The texts and pictures of course 1 to 4 follow these.
enum : EStringId {
    kTextName = 121,
    kTextTitle = 125,
    kTextAttribute = 129,
    kTextUpTo = 133,
    kTextFunctionTitle = 137,
    kTextFunction = 141,
    kTextReward = 145
};
constexpr EStringId kTextNoFunction = 120, kTextLevels = 149;
constexpr ETextureId kIconAttribute = 5, kIconLevels = 10;

bool IsCourse(int id) {
    return id >= 1 && id <= kCourses;
}

// Returns a shared empty string object for an unknown id, so callers can use the reference without
// a test.
const GameString& Text(EStringId id) {
    static const GameString none;
    const GameString* text = GameStringTbl::SharedGameStringTbl()->game_string(id);
    return GAME_CHECK(text) ? *text : none;
}

std::string CourseText(EStringId texts, int course) {
    return IsCourse(course) ? Text(texts + course).text() : "";
}

std::string FunctionText(int course, int bonus) {
    return IsCourse(course) ? Text(kTextFunction + course).GetSignString(bonus) : "";
}

}  // namespace

bool CourseGradeInfo::Init(int id) {
    return GAME_CHECK(Bind(CourseGradeTbl::SharedCourseGradeTbl()->course_grade(id)),
                      "course_grade_ is null !");
}

// The highest score is updated first because AddExp() saves the record that contains it.
bool CourseGradeInfo::CountResult() {
    highest_course_score_ = std::max(highest_course_score_, cur_course_score_);
    return AddExp(cur_course_score_);
}

int CourseGradeInfo::GetCountResultAddExp(int start_level, int start_exp) const {
    if (cur_course_level_ <= start_level) return GetMaxProcess(start_level - 1) - start_exp;
    // For a run that raised the level: the exp now, less the exp at the start, plus the need of
    // each level passed. From level 2 with 50 exp to level 4 with 20, where levels 2 and 3 need
    // 100 and 150, this gives 20 - 50 + 100 + 150 = 220.
    int exp = cur_course_exp_ - start_exp;
    for (int level = start_level; level < cur_course_level_; ++level)
        exp += GetMaxProcess(level - 1);
    return exp;
}

int CourseGradeInfo::GetLevelId(int index) const {
    return row().level_id(GetLevelType(), index);
}

// Hands the ids already drawn to the row so that they are left out. Once as many are noted as the
// level has questions, the list starts afresh and they may come again. An id of 0 is not noted.
int CourseGradeInfo::GetLevelRandomId() {
    const size_t questions = row().level_size(GetLevelType());
    if (used_level_ids_.size() >= questions) used_level_ids_.clear();
    const int id = row().level_random_id(GetLevelType(), used_level_ids_);
    if (id) used_level_ids_.push_back(id);
    return id;
}

bool CourseGradeInfo::AddExp(int exp) {
    const int level_before = cur_course_level_;
    cur_course_exp_ += exp;
    // One gain can pass several levels: 90 exp plus 130 at level 1, which needs 100, leaves 120 at
    // level 2. Without a row the need is 0 and the condition would hold at any exp from 0 up,
    // hence has_row(). The top level has no next one, so exp stops at its need.
    while (has_row() && cur_course_exp_ >= GetMaxProcess()) {
        if (IsLevelMax()) {
            cur_course_exp_ = GetMaxProcess();
            break;
        }
        // Subtract before LevelUp(), since GetMaxProcess() answers for the current level.
        cur_course_exp_ -= GetMaxProcess();
        LevelUp();
    }
    // Set before the saves below, which write this flag. A run that brings no exp doesn't count as
    // playing.
    if (exp > 0) is_day_played_ = true;

    CourseGradeList* courses = UserInfo::SharedUserInfo()->GetCourseGradeList();
    courses->SaveCourseGradeInfo();
    courses->SaveCoursePlayedInfo(false);
    if (exp >= kCourseWorkExp) RuntimeInfo::SharedRuntimeInfo()->HanldeDayWork(kDayWorkCourse);
    return cur_course_level_ > level_before;
}

// Exp of exactly 0 falls a level too; what is missing is taken from the lower one.
bool CourseGradeInfo::ReduceExp(int exp) {
    const int level_before = cur_course_level_;
    // A third in whole numbers: a need of 100 costs 33. With 20 exp at level 3 that leaves -13,
    // and if level 2 needs 80 the course falls to level 2 with 67.
    cur_course_exp_ -= exp < 1 ? GetMaxProcess() / 3 : exp;
    while (cur_course_exp_ <= 0) {
        if (IsLevelMin()) {
            cur_course_exp_ = 0;
            break;
        }
        // Here the level changes first, because the exp is refilled with the need of the lower
        // level. This method saves nothing; that is up to the caller.
        LevelDown();
        cur_course_exp_ += GetMaxProcess();
    }
    return cur_course_level_ < level_before;
}

// Days since the stored one, which costs nothing when the course was played then.
bool CourseGradeInfo::HandleDayPlayed(int days) {
    if (days <= 0) return false;
    // Three days cost two reductions if the course was played on the stored day, otherwise three.
    // Reaching or being at level 1 ends the loop after that reduction, so a long absence takes no
    // more there.
    for (int missed = is_day_played_ ? days - 1 : days; missed > 0; --missed) {
        ReduceExp(0);
        if (IsLevelMin()) break;
    }
    is_day_played_ = false;
    // True even when no exp was lost, since the cleared flag and the new day have to be saved too.
    return true;
}

void CourseGradeInfo::LevelUp() {
    if (IsLevelMax()) return;
    ++cur_course_level_;
    // Courses have consecutive achievements, so course 3 reports kAchievementCourse01 + 2.
    if (IsCourse(row().id()))
        RuntimeInfo::SharedRuntimeInfo()->HandleAchievement(kAchievementCourse01 + row().id() - 1, 1);
}

void CourseGradeInfo::LevelDown() {
    if (!IsLevelMin()) --cur_course_level_;
}

bool CourseGradeInfo::IsLevelMaxExpMax() const {
    return IsLevelMax() && cur_course_exp_ >= GetMaxProcess();
}

// Adds the needs of all levels below the current one: level 3 with 20 exp, after needs of 100 and
// 150, gives 270.
int CourseGradeInfo::GetAttribute() const {
    int exp = cur_course_exp_;
    for (ECourseGradeLevelType level = 0; level < GetLevelType(); ++level)
        exp += GetMaxProcess(level);
    return exp;
}

int CourseGradeInfo::GetMaxProcess(ECourseGradeLevelType level) const {
    return has_row() ? row().process(level) : 0;
}

int CourseGradeInfo::GetReduceTime() const {
    return has_row() ? row().reduce_time(GetLevelType()) : 0;
}

int CourseGradeInfo::GetLimitTime() const {
    return has_row() ? row().limit_time(GetLevelType()) : 0;
}

int CourseGradeInfo::GetFunctionAttribute() const {
    return has_row() ? row().attribute(GetLevelType()) : 0;
}

std::string CourseGradeInfo::GetCourseName() const {
    return CourseText(kTextName, row().id());
}

std::string CourseGradeInfo::GetDisplayTitle() const {
    return CourseText(kTextTitle, row().id());
}

std::string CourseGradeInfo::GetAttributeName() const {
    return CourseText(kTextAttribute, row().id());
}

std::string CourseGradeInfo::GetAttributeUpTo() const {
    return CourseText(kTextUpTo, row().id());
}

std::string CourseGradeInfo::GetFunctionTitle() const {
    return CourseText(kTextFunctionTitle, row().id());
}

std::string CourseGradeInfo::GetRewardDescribe() const {
    return CourseText(kTextReward, row().id());
}

std::string CourseGradeInfo::GetCurLevelFunction() const {
    return IsLevelMin() ? Text(kTextNoFunction).text() : FunctionText(row().id(), GetFunctionAttribute());
}

// GetLevelType() + 1 is the row index of the next level; the test for the top level keeps it from
// passing the last one.
std::string CourseGradeInfo::GetNextLevelFunction() const {
    return IsLevelMax() ? "" : FunctionText(row().id(), row().attribute(GetLevelType() + 1));
}

// Takes a level from 1 to 6 and falls back to the title of level 1, unlike GetCurLevelIconRes(),
// which counts from 0 and returns null outside its range.
std::string CourseGradeInfo::GetLevelTitle(int level) const {
    return Text(kTextLevels + (level >= 1 && level <= 6 ? level : 1)).text();
}

const StaticRes* CourseGradeInfo::GetAttributeIconRes() const {
    if (!IsCourse(row().id())) return nullptr;
    return StaticResTbl::SharedStaticResTbl()->static_res(kIconAttribute + row().id());
}

const StaticRes* CourseGradeInfo::GetCurLevelIconRes(ECourseGradeLevelType level) const {
    if (level < 0 || level > 5) return nullptr;
    return StaticResTbl::SharedStaticResTbl()->static_res(kIconLevels + level);
}

int CourseGradeInfo::GetCurExpPercent() const {
    return Percent(cur_course_exp_, GetMaxProcess());
}

std::string CourseGradeInfo::GetCurExpProgress() const {
    return ProgressText(cur_course_exp_, GetMaxProcess());
}
