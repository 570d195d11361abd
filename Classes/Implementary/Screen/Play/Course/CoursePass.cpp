/*
 * Shows what a finished run has earned and lets a bar climb from the old level and experience to
 * the new ones. The grade is booked at once, while display_level_ and display_exp_ keep the state
 * before it. CountUp starts the climb when the dialog's buttons are up, and UpdateResult moves it
 * one step and asks for the next until both values are reached. Leaving midway therefore costs
 * only the animation.
 */
#include "Implementary/Screen/Play/Course/CoursePass.h"

#include <algorithm>

#include "engine/scene/ParticleSystem.h"
#include "engine/scene/Stage.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/LoadingBar.h"
#include "engine/ui/Panel.h"
#include "Implementary/Data/Dynamic/Progress.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/Course/Course.h"
#include "Implementary/Screen/Play/Course/CoursePause.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/GameAudioManager.h"

using namespace engine;

namespace {

constexpr EAudioId kSoundPass = 610, kSoundCounting = 611, kSoundLevelUp = 612;
constexpr EStringId kTextLevel = 162, kTextScore = 166, kTextBestScore = 167;
constexpr int kCensusLevelUp = 205;
constexpr float kCountTime = 2, kReplayDelay = 0.2f;

// The colouring course has none.
CoursePause* Display() {
    return FindView<CoursePause>(kViewCoursePause);
}

}  // namespace

void CoursePass::InitView(Node* root) {
    if (GAME_CHECK(root)) dialog_.Init(GetChild<Panel>(root, "Panel_bg"), "Node_detail", "Button_replay");
}

void CoursePass::RefreshData() {
    const Node* detail = dialog_.head();
    SetText(detail, "Text_get_score_ui", kTextScore);
    SetText(detail, "Text_high_score_ui", kTextBestScore);
    SetText(detail, "Text_level", kTextLevel);
    if (const CourseGradeInfo* grade = CurrentGrade())
        SetPicture(GetChild<ImageBox>(detail, "Image_icon"), grade->GetAttributeIconRes());
    ShowNotSaved(false);
    hide_bg();
}

void CoursePass::Open() {
    dialog_.Bind(
        *this, [this] { HandleReplay(); }, [this] { HandleExit(); });
}

// After a replay the count goes on unseen, and the course may be left by another way meanwhile.
void CoursePass::Close() {
    StopCounting();
    GameView::Close();
}

void CoursePass::EnterPass() {
    StopCounting();  // of the run before, which goes on unseen after a replay
    grade_ = CurrentGrade();
    RefreshResult();  // as it was before the run
    // Booking has to follow RefreshResult, otherwise the display would start at the new values and
    // have nothing to count.
    CountResult();
    dialog_.Enter([this] { CountUp(); });
    show_node_detail();
    if (CoursePause* display = Display()) display->Pass();
    PlaySound(kSoundPass);
}

void CoursePass::ExitPass(Callback callback) {
    dialog_.Exit(this, [this, callback = std::move(callback)] {
        hide_node_detail();
        if (callback) callback();
    });
}

void CoursePass::ShowNotSaved(bool shown) {
    Node* note = OptionalChild(dialog_.head(), "Image_not_saved");
    if (!note) return;
    SetText(note, "Text_words", kTextNotSaved);
    SetShown(note, shown);
}

void CoursePass::RefreshResult() {
    if (!grade_) return;
    const Node* detail = dialog_.head();
    const std::string score = std::to_string(grade_->cur_course_score());
    SetText(GetChild<Text>(detail, "Text_get_score"), score);
    SetText(GetChild<Text>(detail, "Text_high_score"), std::to_string(grade_->highest_course_score()));
    SetText(GetChild<Text>(detail, "Text_tips"), "+" + grade_->GetAttributeName() + score);
    display_level_ = grade_->cur_course_level();
    display_exp_ = grade_->cur_course_exp();
    RefreshLevel();
}

void CoursePass::RefreshLevel() {
    const Node* detail = dialog_.head();
    SetText(GetChild2<Text>(detail, "Text_level", "Text_value"), grade_->GetLevelTitle(display_level_));
    // Levels count from 1, but the icon and the maximum are looked up from 0: level 3 asks for
    // index 2.
    SetPicture(GetChild<ImageBox>(detail, "Image_sign"), grade_->GetCurLevelIconRes(display_level_ - 1));

    const int max = grade_->GetMaxProcess(display_level_ - 1);
    // With 30 of 120 the bar stands at 25 percent, and on a bar 400 wide the spark sits at 100. A
    // maximum of 0 gives an empty bar instead of a division by zero.
    const float percent = max > 0 ? 100.0f * display_exp_ / max : 0;
    const Node* ground = GetChild<Node>(detail, "Image_bar_bg");
    SetText(GetChild<Text>(ground, "Text_progress"), ProgressText(display_exp_, max, " / "));
    LoadingBar* bar = GetChild<LoadingBar>(ground, "LoadingBar_bar");
    Node* spark = GetChild<ParticleSystem>(ground, "Particle_effect");
    if (!bar || !spark) return;
    bar->SetPercent(percent);
    spark->SetVisible(percent > 0);
    spark->SetPositionX(bar->content_size().width * percent / 100);
}

void CoursePass::CountResult() {
    // A true result is reported as a level-up, with the level already booked.
    if (grade_ && grade_->CountResult())
        UserInfo::SharedUserInfo()->CensusEventTimesDu(
            kCensusLevelUp, RuntimeInfo::SharedRuntimeInfo()->cur_course_type(), grade_->cur_course_level());
}

void CoursePass::CountUp() {
    if (!grade_) return;
    count_add_exp_ = 0;
    if (grade_->cur_course_level() > display_level_ || grade_->cur_course_exp() > display_exp_) {
        count_add_exp_ = grade_->GetCountResultAddExp(display_level_, display_exp_);
        Common::SharedAudio()->PlayEffectAutoSaveLoop(kSoundCounting);
    }
    // Runs even with nothing to add: the first step then lands past the target at once and takes
    // the finishing branch.
    UpdateResult();
}

void CoursePass::UpdateResult() {
    const int level = grade_->cur_course_level(), exp = grade_->cur_course_exp();
    // Spreads the gain over about kCountTime: 240 to add is 120 a second, so 6 in a frame of 0.05
    // seconds. The cast drops fractions, and the lower limit of 1 keeps a small gain moving.
    display_exp_ += static_cast<int>(std::max(count_add_exp_ / kCountTime * Stage::Get().delta(), 1.0f));
    // Whatever overshoots a level is dropped: with a maximum of 100, 98 + 6 = 104 starts the next
    // level at 0.
    if (display_level_ < level && display_exp_ > grade_->GetMaxProcess(display_level_ - 1)) {
        ++display_level_;
        display_exp_ = 0;
        PlaySound(kSoundLevelUp);
    }
    if (display_level_ < level || display_exp_ < exp) {
        count_up_.Next(dialog_.sheet(), [this] { UpdateResult(); });
    } else {
        StopCounting();
        // The last step may have gone too far, say to 54 for a target of 50.
        display_exp_ = exp;
        show_btn_back();
        show_btn_replay();
    }
    RefreshLevel();
}

// The looped sound from CountUp is ended here alone, so every way out of the count has to come
// through this method.
void CoursePass::StopCounting() {
    count_up_.Stop();
    Common::SharedAudio()->StopLoopEffect(kSoundCounting);
}

void CoursePass::HandleReplay() {
    ExitPass([this] {
        // The course is looked up only after both waits, as it may have been left by then and
        // CurrentCourse gives null.
        RunLater(this, kReplayDelay, [] {
            if (Course* course = CurrentCourse()) course->Replay();
        });
    });
}

void CoursePass::HandleExit() {
    StopCounting();
    if (CoursePause* display = Display()) display->Back();
    LeaveCourse(CourseEnd::kFinished);
    PlaySound(kSoundButton);
    dialog_.DropAd();
}
