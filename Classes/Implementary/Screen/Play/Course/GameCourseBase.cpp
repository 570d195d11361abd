/*
 * Drives a course of question sets against a clock that the pause view keeps. StartRun picks a
 * set, starts the clock and shows the first question. An answer goes through BeginAnswer, Judge
 * and CheckGroup, and EndAnswer lets the clock run again. CheckGroup steps through the set or
 * closes it, depending on is_all_right_, which Judge clears on a wrong answer.
 */
#include "Implementary/Screen/Play/Course/GameCourseBase.h"

#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Dynamic/Progress.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/Course/CoursePass.h"
#include "Implementary/Screen/Play/Course/CoursePause.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/FitResolution.h"

using namespace engine;

namespace {

constexpr EAudioId kSoundRight = 605, kSoundWrong = 606, kSoundScore = 607, kSoundPenalty = 608,
                   kSoundNext = 609;
constexpr int kSetScore = 4;

CoursePause* Display(Caller caller = {}) {
    return RequiredView<CoursePause>(kViewCoursePause, caller);
}

}  // namespace

void GameCourseBase::InitView(Node* root) {
    GameView::InitView(root);
    Common::SharedFitResolution()->FitNodeResolutionScale(GetChild<ImageBox>(root, "Image_bg"));
}

void GameCourseBase::RefreshData() {
    StartRun();
}

void GameCourseBase::ResetCountTime() {
    CoursePause* display = Display();
    const CourseGradeInfo* grade = CurrentGrade();
    if (!display || !grade) return;
    // The clock belongs to another view and may fire when this course is gone, so the course is
    // held weakly and tested before Pause.
    display->RegistLeftTime(static_cast<float>(grade->GetLimitTime()), [course = Weak(this)] {
        if (auto* pass = RequiredView<CoursePass>(kViewCoursePass)) pass->EnterPass();
        if (course) course->Pause();
    });
}

void GameCourseBase::CheckGroup() {
    if (IsTimeOut()) return;
    // In a set of 3, right answers step from index 0 to 1 and 2. A right answer at 2, or a wrong
    // one anywhere, closes the set.
    if (is_all_right_ && cur_question_index_ < group_size() - 1) {
        ++cur_question_index_;
    } else {
        // Has to come before CheckNextGroup, which sets is_all_right_ to true again; the other way
        // round a failed set would score.
        CheckAddScore();
        CheckNextGroup();
    }
    RefreshCourse();
    PlaySound(kSoundNext);
}

void GameCourseBase::Replay() {
    Resume();
    if (CourseGradeInfo* grade = CurrentGrade()) grade->ResetScore();
    if (CoursePause* display = Display()) {
        // The score is reset first, so that the display shows the new value.
        display->RefreshScore(false);
        display->Replay();
    }
    StartRun();
}

void GameCourseBase::CheckNextGroup() {
    UserInfo::SharedUserInfo()->GetCourseGradeList()->CheckNextCourse(
        RuntimeInfo::SharedRuntimeInfo()->cur_course_type());
    is_all_right_ = true;
    cur_question_index_ = 0;
}

bool GameCourseBase::BeginAnswer() {
    CoursePause* display = Display();
    // Refuses a second answer to the same question, and any answer after the time is up or behind
    // the pause panel.
    if (!display || is_answering_ || display->IsTimeOut() || display->is_show_pause_bg()) return false;
    is_answering_ = true;
    // The clock rests from here until EndAnswer, so a course that got true has to call it once its
    // next question stands.
    display->Pause(false);
    display->LockBtnPause();
    return true;
}

void GameCourseBase::Judge(bool right) {
    PlaySound(right ? kSoundRight : kSoundWrong);
    if (right) return;
    is_all_right_ = false;
    // CheckReduceTime returns early while is_all_right_ holds, so the flag must be cleared before
    // this call.
    CheckReduceTime();
}

void GameCourseBase::EndAnswer() {
    is_answering_ = false;
    if (CoursePause* display = Display()) {
        display->Resume(false);
        display->UnlockBtnPause();
    }
}

bool GameCourseBase::IsTimeOut() const {
    const CoursePause* display = Display();
    // Without a display the time counts as up, which keeps CheckGroup from moving on.
    return !display || display->IsTimeOut();
}

std::string GameCourseBase::CounterText() const {
    // The index starts at 0 and the text at 1, so the first of 5 questions passes 1 and 5.
    return ProgressText(cur_question_index_ + 1, group_size(), "/");
}

void GameCourseBase::CheckAddScore() {
    CourseGradeInfo* grade = CurrentGrade();
    if (!is_all_right_ || !grade) return;
    grade->AddScore(kSetScore);
    if (CoursePause* display = Display()) display->RefreshScore(true);
    PlaySound(kSoundScore);
}

void GameCourseBase::CheckReduceTime() {
    const CourseGradeInfo* grade = CurrentGrade();
    if (is_all_right_ || !grade) return;
    if (CoursePause* display = Display()) display->ReduceTime(static_cast<float>(grade->GetReduceTime()));
    PlaySound(kSoundPenalty);
}

void GameCourseBase::StartRun() {
    // An answer cut off by the end of the time never reaches EndAnswer; if the flag stayed,
    // BeginAnswer would refuse each answer of the new run.
    is_answering_ = false;
    CheckNextGroup();
    ResetCountTime();
    // Comes last, because it shows the set and the index that CheckNextGroup has just chosen.
    RefreshCourse();
}
