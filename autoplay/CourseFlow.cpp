/*
 * Plays the practice courses by script: starting one from the training panel, answering, pausing,
 * replaying and leaving it, with Visit functions that show the states to a GameWalk. The answers
 * come from the question set in UserInfo, so a right or a wrong one can be given on purpose. No
 * state is kept here between calls; views and pages are looked up afresh. The quiz steps need one
 * of the first three courses on the screen. The page steps need the fourth, and a page must be
 * open before anything is coloured.
 */
#include "autoplay/CourseFlow.h"

#include <algorithm>

#include "autoplay/GameWalk.h"
#include "autoplay/HudFlow.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/StaticCourse01Tbl.h"
#include "Implementary/Data/Static/StaticCourse02Tbl.h"
#include "Implementary/Data/Static/StaticCourse03Tbl.h"
#include "Implementary/Screen/Play/Course/GameCourse04.h"
#include "Implementary/Screen/Play/Course/TrainerCourse.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Custom/ImageDataGraphics.h"

using namespace engine;

namespace {

constexpr const char* kCards[] = {"Image_a", "Image_b", "Image_c", "Image_d"};
constexpr Vec2 kTrainersWaist{0, 230};  // from her stand
constexpr float kLongestRun = 70;       // seconds
constexpr int kColours = 7;             // that the bar shows without scrolling

// Both enums must list the courses in the same order and without gaps: a screen 2 after
// kScreenCourse01 gives the view 2 after kViewCourse01. On a screen that is no course the result
// means nothing.
EViewId CourseView() {
    return kViewCourse01 + ScriptedPlayer::screen() - kScreenCourse01;
}

const GameCourseBase* Quiz() {
    return FindView<GameCourseBase>(CourseView());
}

// The result is an index into kCards in the first course and a trainer's side, 0 or 1, in the two
// others.
int RightChoice(int question) {
    const CourseGradeList* courses = UserInfo::SharedUserInfo()->GetCourseGradeList();
    if (CourseView() == kViewCourse01) return courses->cur_static_course01()->right_index(question);
    if (CourseView() == kViewCourse03) return courses->cur_static_course03()->right_index(question);
    // The side with more stars is right: 3 against 2 gives 0, the left one. A tie gives 1.
    const StaticCourse02* set = courses->cur_static_course02();
    return set->GetLeftStarLevel(question) > set->GetRightStarLevel(question) ? 0 : 1;
}

// The exclusive or flips the lowest bit when a wrong answer is wanted: 2 becomes 3, 3 becomes 2
// and 0 becomes 1. A wrong choice thus stays among the four cards or the two trainers. Quiz() must
// not be null here.
int Choice(bool right) {
    return RightChoice(Quiz()->cur_question_index()) ^ !right;
}

bool PickTrainer(ScriptedPlayer& player, int side) {
    player.TouchAt(
        ScriptedPlayer::Find(CourseView(), side ? "Node_role2" : "Node_role1")->ToWorld(kTrainersWaist));
    // The touch alone proves nothing, so the view is asked whom it has selected.
    return FindView<TrainerCourse>(CourseView())->select_index() == side;
}

// A panel can show before its buttons work, so the exit button must be enabled too.
bool IsChoosable(EViewId panel) {
    return ScriptedPlayer::IsShown(panel, "Button_exit") &&
           As<Widget>(ScriptedPlayer::Find(panel, "Button_exit"))->enabled();
}

const ImageDataGraphics* Page() {
    const auto* course = FindView<GameCourse04>(kViewCourse04);
    return course ? course->cur_graphics() : nullptr;
}

Node* ItemOf(const char* list, int index) {
    const auto* items = As<ListView>(ScriptedPlayer::Find(kViewCourse04, list));
    return items ? items->item(index) : nullptr;
}

// The middle of the run that leaves a finger most room, sideways and upwards.
Vec2 Inside(const ImageDataGraphics& page, const std::vector<FillMask::Run>& area) {
    // Counts how many rows above and below the run's middle still belong to the area, but no
    // further than half its width. A run from 10 to 20 has its middle at 15 and gets at most 5,
    // however tall the area is there.
    const auto room = [&](const FillMask::Run& run) {
        const int x = (run.left + run.end) / 2;
        int reach = 0;
        while (2 * reach < run.end - run.left && page.IsInArea(x, run.y + reach) &&
               page.IsInArea(x, run.y - reach))
            ++reach;
        return reach;
    };
    // The area needs at least one run, since the result is dereferenced unchecked. Of equally
    // roomy runs the first is taken.
    const FillMask::Run& best = *std::ranges::max_element(area, {}, room);
    // The half moves the point from the pixel's corner to its centre.
    return {(best.left + best.end) / 2 + 0.5f, best.y + 0.5f};
}

void VisitTrainers(GameWalk& walk, ECourseGradeType course, float verdict_time) {
    ScriptedPlayer& player = walk.player();
    const std::string name = "course" + std::to_string(course + 1);
    if (!walk.Look(StartCourse(player, course), name, 0)) return;
    // Picking a trainer doesn't answer yet, so this look comes before Button_sure is touched.
    // GiveAnswer then picks the same trainer again.
    walk.Look(PickTrainer(player, Choice(true)), name + "_picked", 0.7f);
    walk.Look(GiveAnswer(player, true), name + "_verdict", verdict_time);
    walk.Expect(QuitCourse(player), name + " is left");
}

}  // namespace

// Courses count from 0 but the images from 1: course 2 is started by Image_training3. The touch is
// repeated until the loading screen shows, and only then is the course's own screen awaited.
bool StartCourse(ScriptedPlayer& player, ECourseGradeType course) {
    const std::string button = "Image_training" + std::to_string(course + 1) + "/Button_start";
    return OpenTraining(player) && player.TouchUntil(kViewPlayerInfo, button, [] {
        return ScriptedPlayer::screen() == kScreenLoading;
    }) && player.WaitForScreen(kScreenCourse01 + course);
}

// Refuses while an earlier answer is still being shown, and succeeds only if the course has begun
// to judge this one. In the first course the card itself is the answer; the others need a trainer
// picked and then Button_sure.
bool GiveAnswer(ScriptedPlayer& player, bool right) {
    if (!Quiz() || Quiz()->is_answering()) return false;
    const bool touched = CourseView() == kViewCourse01 ? player.Touch(kViewCourse01, kCards[Choice(right)])
                                                       : PickTrainer(player, Choice(right)) &&
                                                             player.Touch(CourseView(), "Button_sure");
    return touched && Quiz()->is_answering();
}

// The end of the run also ends the wait, because no next question need come after the last answer.
bool AnswerQuestion(ScriptedPlayer& player, bool right) {
    return GiveAnswer(player, right) &&
           player.WaitUntil([] { return !Quiz()->is_answering() || IsRunOver(); });
}

bool PauseCourse(ScriptedPlayer& player) {
    player.PressBack();
    return player.WaitUntil([] { return IsChoosable(kViewCoursePause); }, 1);
}

bool ResumeCourse(ScriptedPlayer& player) {
    return player.TouchUntil(kViewCoursePause, "Button_resume",
                             [] { return !ScriptedPlayer::IsShown(kViewCoursePause, "Panel_pause_bg"); });
}

bool IsRunOver() {
    return ScriptedPlayer::IsShown(kViewCoursePass, "Panel_bg");
}

bool RunOutOfTime(ScriptedPlayer& player) {
    return player.WaitUntil([] { return IsChoosable(kViewCoursePass); }, kLongestRun);
}

bool ReplayCourse(ScriptedPlayer& player) {
    if (!player.TouchUntil(kViewCoursePass, "Button_replay", [] { return !IsRunOver(); })) return false;
    player.Run(0.4f);
    return true;
}

// The screen to return to is read before the first touch, because leaving changes which scene is
// the previous one. Each round looks again at what shows, since the run may end between two tries
// and the pass panel then takes the place of the pause panel.
bool QuitCourse(ScriptedPlayer& player) {
    const EGameScreenID course = ScriptedPlayer::screen();
    const EGameScreenID before = ScreenManager::SharedSceneManager()->GetPreviousSceneId();
    for (int tries = 0; tries < 10 && ScriptedPlayer::screen() == course; ++tries) {
        if (IsRunOver())
            player.Touch(kViewCoursePass, "Button_exit");
        else if (course == kScreenCourse04)
            player.Touch(kViewCourse04, "Image_back");
        else if (PauseCourse(player))
            player.Touch(kViewCoursePause, "Button_exit");
        player.Run(1);
    }
    return player.WaitForScreen(before);
}

// The item is looked up again on each poll, so the menu may still be filling when this is called.
// The second wait is for the page itself.
bool OpenPage(ScriptedPlayer& player, int index) {
    return player.WaitUntil([&] { return player.Touch(ItemOf("ListView_menu", index)); }, 2) &&
           player.WaitUntil([] { return Page() != nullptr; }, 2);
}

bool PickColour(ScriptedPlayer& player, int index) {
    return player.Touch(ItemOf("ListView_color", index));
}

std::vector<Vec2> AreasOfPage() {
    std::vector<Vec2> points;
    if (!Page()) return points;
    for (const FillMask::Area& area : Page()->areas())
        points.push_back(Page()->dst_sprite()->ToWorld(Inside(*Page(), area.runs)));
    return points;
}

// Takes the areas in page order and passes over those whose pixel is already as opaque as a line.
// The colour follows the count down: 12 areas get the colours 5, 4, 3, 2, 1, 0, 6, 5 and so on to
// 1. It is false if the page has fewer blank areas than asked for, though those found are coloured
// by then.
bool ColourAreas(ScriptedPlayer& player, int count) {
    for (const Vec2 point : AreasOfPage()) {
        if (count == 0) break;
        if (Page()->dst_sprite()->GetPixelColor(point).a >= FillMask::kLineAlpha) continue;
        if (!PickColour(player, count-- % kColours)) return false;
        player.TouchAt(point);
    }
    return count == 0;
}

bool FinishPage(ScriptedPlayer& player) {
    return player.TouchUntil(kViewCourse04, "Image_ok", [] { return IsChoosable(kViewCoursePass); });
}

// Four right answers come first, then a wrong one through GiveAnswer, which doesn't wait for the
// next question, so its verdict can still be looked at. The rest of the run is waited out to reach
// the pass panel.
void VisitCourses(GameWalk& walk) {
    ScriptedPlayer& player = walk.player();
    if (!walk.Look(StartCourse(player, 0), "course1", 0)) return;
    walk.Look(PauseCourse(player), "course_pause", 0);
    walk.Expect(ResumeCourse(player), "the run goes on");
    for (int i = 0; i < 4; ++i)
        walk.Expect(AnswerQuestion(player, true), "a question is answered");
    walk.Look(GiveAnswer(player, false), "course1_wrong", 0.5f);
    walk.Look(RunOutOfTime(player), "course_pass", 1);
    walk.Expect(QuitCourse(player), "course1 is left");
    VisitTrainers(walk, 1, 2);
    VisitTrainers(walk, 2, 1.1f);
}

// Replaying from the pass panel leads back to the choice of pages, so QuitCourse leaves by the
// back image here and not by the panel's exit.
void VisitColouring(GameWalk& walk) {
    ScriptedPlayer& player = walk.player();
    if (!walk.Look(StartCourse(player, 3), "pages", 0)) return;
    walk.Look(player.WaitUntil([] { return ItemOf("ListView_menu", 1); }), "pages_new", 0.6f);
    walk.Look(OpenPage(player, 1), "page_blank", 0.3f);
    walk.Look(ColourAreas(player, 12), "page_coloured", 0);
    walk.Look(FinishPage(player), "page_pass", 1);
    walk.Expect(ReplayCourse(player), "the pages come back");
    walk.Expect(QuitCourse(player), "the colouring is left");
}
