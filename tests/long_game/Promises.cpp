#include "tests/long_game/Promises.h"

#include <algorithm>
#include <climits>
#include <cstdio>
#include <vector>

#include "autoplay/Career.h"
#include "engine/base/Log.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/StaticDressMissionTbl.h"
#include "Implementary/Data/Static/StaticTessarayGradeTbl.h"

using engine::Format;

namespace {

constexpr int kPages = 12, kChapters = 10, kCourseGrades = 6;
constexpr ECourseGradeType kColouring = 3;

using Findings = std::vector<std::string>;
using Tally = Career::Tally;

bool IsOwned(const ClothInfo& cloth) {
    return cloth.GetShopItemInfo()->is_unlock();
}

bool IsSold(const ClothInfo& cloth) {
    const StaticCloth& row = *cloth.static_cloth();
    const EClothShoppingType shelf = AllClothes().StarType2ShoppingType(row.star_type());
    return AllClothes().GetShopClothIndex(shelf, row.cloth_type(), row.id()) >= 0;
}

// --- Achievements

int OwnedClothes(const Tally&) {
    ClothList::Clothes owned;
    AllClothes().GetUnlockClothes(owned);
    return static_cast<int>(owned.size());
}

int ClothesToHave() {
    int count = 0;
    for (EClothType type = 0; const ClothInfo* cloth = AllClothes().cloth(type); ++type)
        count += IsOwned(*cloth) || IsSold(*cloth) || User().GetLevelList()->GetClothRewardLevel(cloth);
    return count;
}

int ChaptersPassed(const Tally&) {
    int passed = 0;
    for (int chapter = 0; chapter < kChapters; ++chapter)
        passed += User().GetChapterList()->chapter(chapter)->IsAllLevelPass();
    return passed;
}

template <ECourseGradeType course>
int CourseGrade(const Tally&) {
    return User().GetCourseGradeList()->course_grade_info(course)->cur_course_level();
}

int LastCourseGrade() {
    return kCourseGrades;
}

// What all pages bring: nobody should have to wipe a picture and colour it anew. While one is blank, it may
// bring enough.
int ColouringGradeToHave() {
    int points = 0;
    for (ECourse04Type type = 0; type < kPages; ++type) {
        const ColorfyInfo* page = ColouringPages().colorfy_info(type);
        if (!page->IsSave()) return kCourseGrades;
        points += page->cur_check_num() - page->static_course04()->check();
    }
    const CourseGradeInfo* course = User().GetCourseGradeList()->course_grade_info(kColouring);
    int grade = 1;
    while (grade < kCourseGrades && (points -= course->GetMaxProcess(grade - 1)) >= 0)
        ++grade;
    return grade;
}

int ShopGrades() {
    return static_cast<int>(
        StaticTessarayGradeTbl::SharedStaticTessarayGradeTbl()->static_tessarays().size());
}

int Endless() {
    return INT_MAX;
}

// What she has of each at least, and the most that she can count on: a step may need more play than this
// game has.
const struct {
    int (*has)(const Tally& tally);
    int (*to_have)();
} kAchievements[] = {
    {[](const Tally& tally) { return tally.customers; }, Endless},
    {[](const Tally& tally) { return tally.earned; }, Endless},
    {[](const Tally&) { return Profile().cur_tessaray_level(); }, ShopGrades},
    {CourseGrade<0>, LastCourseGrade},
    {CourseGrade<1>, LastCourseGrade},
    {CourseGrade<2>, LastCourseGrade},
    {CourseGrade<kColouring>, ColouringGradeToHave},
    {OwnedClothes, ClothesToHave},
    {ChaptersPassed, [] { return kChapters; }},
};

Findings StandingAchievements(const Career& career) {
    Findings findings;
    for (size_t i = 0; i < career.achievements().size(); ++i) {
        const Career::Goal& told = career.achievements()[i];
        if (told.reached < std::min(kAchievements[i].has(career.tally()), told.target))
            findings.push_back(told.text);
    }
    return findings;
}

Findings UnreachableSteps(const Career&) {
    Findings findings;
    for (int i = 0; i < static_cast<int>(std::size(kAchievements)); ++i) {
        const StaticAchievement& row =
            *User().GetAchievementList()->achievement_info(i)->static_achievement();
        const int last = row.progress(row.progress_size() - 1);
        if (last > kAchievements[i].to_have())
            findings.push_back(GameStringTbl::SharedGameStringTbl()->sign_str(row.describe_id(), last));
    }
    return findings;
}

// --- The others

// She has tried them all by the evening. Only a decoration may be too dear, or none left to put up.
Findings OpenTasks(const Career& career) {
    Findings findings;
    for (size_t i = 0; i < career.tasks().size(); ++i) {
        const Career::Goal& task = career.tasks()[i];
        if (task.reached < task.target && i != kDayWorkDecorate) findings.push_back(task.text);
    }
    return findings;
}

Findings LevelsInDebt(const Career& career) {
    Findings findings;
    for (const int level : career.tally().levels_in_debt)
        findings.push_back("level " + User().GetLevelList()->level(level - 1)->GetLevelNumber());
    return findings;
}

// She has one of the garments, or can pay the one that the way to the shop leads to.
bool CanPlease(const StaticDressMission& order) {
    Wishes named;
    for (const int id : order.parms())
        named.push_back(ClothOf(id));
    if (std::ranges::any_of(named, [](const ClothInfo* cloth) { return IsOwned(*cloth); })) return true;
    const auto led_to = std::ranges::find_if(named, [](const ClothInfo* cloth) { return IsSold(*cloth); });
    WealthPackage purse = User().GetEconomyList()->user_economy();
    return led_to != named.end() && SetAsideFor({*led_to}, purse);
}

// Those who came, and what would become of the others today.
Findings LostSpecialCustomers(const Career& career) {
    Findings findings;
    for (const auto& [id, order] :
         StaticDressMissionTbl::SharedStaticDressMissionTbl()->static_dress_missions()) {
        if (!GuestRecords().GetSpacialManagementFromMission(id)) continue;
        const auto served = career.tally().special_orders.find(id);
        if (served == career.tally().special_orders.end() ? !CanPlease(*order) : !served->second)
            findings.push_back(Format("order %d", id));
    }
    return findings;
}

const struct {
    const char* promise;
    Findings (*find_broken)(const Career& career);
} kPromises[] = {
    {"an achievement counts all that she has", StandingAchievements},
    {"each step of an achievement can be reached", UnreachableSteps},
    {"a task of the day can be done on each day", OpenTasks},
    {"the garment that a level's page shows for a grade comes with it", LevelsInDebt},
    {"a special customer is pleased with what \"Clothes shop\" leads to", LostSpecialCustomers},
};

}  // namespace

void Promises::Check(const Career& career) {
    for (const auto& [promise, find_broken] : kPromises)
        for (const std::string& finding : find_broken(career))
            if (broken_.insert(promise + finding).second)
                std::printf("broken promise: %s: %s\n", promise, finding.c_str());
}
