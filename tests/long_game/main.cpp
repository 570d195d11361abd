// long_game [SEED [DAYS]]: a keen child plays from an empty store, a good half hour a day, until she has
// reached every milestone, or for so many days. Fails when she gets stuck, misses a milestone, a promise of
// the game is broken or a check fails.
#include <gtest/gtest.h>

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <vector>

#include "autoplay/Career.h"
#include "autoplay/TutorialFlow.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/User.h"
#include "tests/long_game/Promises.h"
#include "tests/support/LaunchedGame.h"

using namespace engine;

namespace {

constexpr double kDay = 24 * 3600, kPlayADay = 30 * 60;  // seconds
constexpr float kFrame = 0.1f;
constexpr int kMostDays = 40;
constexpr int kChapters = 10, kCourses = 4;

int LevelsWith(ELevelScoreType score) {
    int levels = 0;
    for (const auto& [id, row] : StaticLevelTbl::SharedStaticLevelTbl()->static_levels())
        levels += User().GetLevelList()->level(id - 1)->cur_score_type() >= score;
    return levels;
}

int CourseLevel(ECourseGradeType course) {
    return User().GetCourseGradeList()->course_grade_info(course)->cur_course_level();
}

struct Milestone {
    std::string name;
    std::function<bool()> is_reached;
};

std::vector<Milestone> AllMilestones() {
    std::vector<Milestone> all{
        {"the nine tutorials", [] { return User().IsPassTutor(kTutorLevel); }},
        {"an S in every level", [] { return LevelsWith(kScoreS) == LevelsWith(kScoreNone); }}};
    for (const int grade : {2, 3})
        all.push_back({Format("shop grade %d", grade),
                       [=] { return User().GetPlayerInfo()->cur_tessaray_level() >= grade; }});
    for (int chapter = 0; chapter < kChapters; ++chapter)
        all.push_back({Format("chapter %d", chapter + 1),
                       [=] { return User().GetChapterList()->chapter(chapter)->IsAllLevelPass(); }});
    for (int course = 0; course < kCourses; ++course)
        all.push_back({Format("course %d, grade 2", course + 1), [=] { return CourseLevel(course) >= 2; }});
    return all;
}

class LongGame {
public:
    explicit LongGame(unsigned seed) { Random::Seed(seed); }

    bool Play(int days) {
        bool ok = FollowTutorials(game_.player);
        for (; ok && day_ <= (days ? days : kMostDays) && (days || !ahead_.empty()); Sleep()) {
            ok = career_.PlayDay(kPlayADay - (Clock::Seconds() - morning_));
            PrintDay();
            if (!ok) break;
            promises_.Check(career_);
        }
        if (!ok) {
            std::printf("STUCK on screen %d: %s\n", ScriptedPlayer::screen(),
                        career_.problem().empty() ? "the tutorials" : career_.problem().c_str());
            game_.player.SavePicture("stuck");
        }
        for (const Milestone& milestone : ahead_)
            std::printf("not reached: %s\n", milestone.name.c_str());
        if (ok && promises_.are_kept()) std::puts("all promises were kept");
        return ok && (days || ahead_.empty()) && promises_.are_kept();
    }

private:
    void PrintTime() const {
        const int minutes = static_cast<int>(played_before_ + Clock::Seconds() - morning_) / 60;
        std::printf("day %2d %3d:%02d h  ", day_, minutes / 60, minutes % 60);
    }

    void PrintMilestones() {
        if (!User().is_loaded()) return;
        std::erase_if(ahead_, [this](const Milestone& milestone) {
            if (!milestone.is_reached()) return false;
            PrintTime();
            std::puts(milestone.name.c_str());
            return true;
        });
    }

    void PrintDay() const {
        const auto [coins, stamps] = User().GetEconomyList()->user_economy();
        const Career::Tally& done = career_.tally();
        PrintTime();
        std::printf(
            "    evening: %d coins, %d stamps; %d customers, %d lost, %.0f s waited; %d levels, %d with S, "
            "%d "
            "attempts, %d failed; %d garments bought; courses %d %d %d %d\n",
            coins, stamps, done.customers, done.lost_customers, done.waited, LevelsWith(kScoreC),
            LevelsWith(kScoreS), done.levels, done.failed_levels, done.garments, CourseLevel(0),
            CourseLevel(1), CourseLevel(2), CourseLevel(3));
        std::fflush(stdout);
    }

    // Every other night the phone ends the game.
    void Sleep() {
        const double played = Clock::Seconds() - morning_;
        game_.player.GoAway(kDay - played);
        if (++day_ % 2) game_.Restart();
        played_before_ += played;
        morning_ = Clock::Seconds();
    }

    LaunchedGame game_{"fresh", false, kFrame};
    Career career_{game_.player, [this] { PrintMilestones(); }};
    Promises promises_;
    std::vector<Milestone> ahead_ = AllMilestones();
    int day_ = 1;
    double morning_ = Clock::Seconds(), played_before_ = 0;
};

}  // namespace

int main(int argc, char** argv) {
    setenv("SDL_NO_SIGNAL_HANDLERS", "1", true);  // they would only ask a window to close
    const int seed = argc > 1 ? std::atoi(argv[1]) : 1;
    if (seed <= 0) {
        std::puts("long_game [SEED [DAYS]]");
        return 2;
    }
    const bool played = LongGame(seed).Play(argc > 2 ? std::atoi(argv[2]) : 0);
    return played && !testing::Test::HasFailure() ? 0 : 1;
}
