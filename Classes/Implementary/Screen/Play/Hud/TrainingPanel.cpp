/*
 * Shows how far the player has come in the courses and starts one of them. Reset writes the fixed
 * texts; Refresh, which Enter runs before opening, writes the grades and progress and binds the
 * start buttons. A button sets the course in RuntimeInfo and changes the game state, while the
 * tutorial takes its own way to the first lesson. The school on the player's card leads here.
 */
#include "Implementary/Screen/Play/Hud/TrainingPanel.h"

#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/Hud/HudWidgets.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/Labels.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/Shared/TutorChain.h"
#include "Implementary/Screen/TutorSteps.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

using namespace engine;
using namespace hud;

namespace {

constexpr EStringId kTextGrade = 162, kTextReward = 163;
constexpr int kPulseLow = 120, kOpaque = 255, kForEver = -1;
constexpr float kPulseTime = 0.8f;
constexpr int kCensusCourseLevel = 8, kCensusCourseStarted = 204;

// The bar of a course that wasn't played today pulses.
void Remind(Node* bar, bool is_played) {
    if (!bar) return;
    // A pulse from an earlier refresh would otherwise go on beside the new one, or after the
    // course has been played. It may stop anywhere from 120 to 255, so the bar is made opaque
    // again first.
    bar->StopAllActions();
    bar->SetOpacity(kOpaque);
    if (!is_played)
        Common::SharedActionCollection()->FadeFromTo(bar, kPulseLow, kOpaque, false, kForEver, kPulseTime,
                                                     true);
}

void StartCourse(ECourseGradeType course, int level) {
    RuntimeInfo* runtime = RuntimeInfo::SharedRuntimeInfo();
    // The course is set before the state changes, so that whatever the new state starts finds the
    // right one.
    runtime->set_cur_course_type(course);
    runtime->GoGameState(kGameTraining);
    UserInfo::SharedUserInfo()->CensusLevelStart(kCensusCourseLevel, course, level);
    UserInfo::SharedUserInfo()->CensusEventTimesDu(kCensusCourseStarted, course, level);
}

void StartFirstLesson() {
    // The tutorial's lesson is course 0. It goes straight to its screen through the loading,
    // without the change of game state and without the two census entries that StartCourse makes.
    RuntimeInfo::SharedRuntimeInfo()->set_cur_course_type(0);
    ScreenManager::SharedSceneManager()->LoadingAndGoToScreen(kScreenCourse01);
}

}  // namespace

// The node the board grows out of is asked of the hud here, so the hud must already have the part
// that supplies it.
TrainingPanel::TrainingPanel(PlayerInfoView& hud, const Node* root)
    : HudBoard(hud, root, "Panel_training", "Node_training", hud.ani_player_detail_training().node()) {}

void TrainingPanel::Reset() {
    SetLabel(board().node(), "Text_title", UserInfo::SharedUserInfo()->GetPlayerInfo()->GetCourseTitleName());
    for (ECourseGradeType course = 0; course < kCourses; ++course) {
        const CourseGradeInfo* grade = GradeOf(course);
        // Without a record the row is skipped before it is looked up, and the layout's texts stay.
        if (!grade) continue;
        const Node* row = RowOf(course);
        SetLabel(row, "Text_title", grade->GetCourseName());
        SetText(row, "Text_level", kTextGrade);
        SetText(row, "Text_reward", kTextReward);
        SetLabel(row, "Text_tips", "+" + grade->GetAttributeName());
    }
    pop_up_.SetVisible(false);
}

void TrainingPanel::Enter() {
    Refresh();
    pop_up_.Enter([this] { RunTutorial(); });
}

void TrainingPanel::Refresh() {
    for (ECourseGradeType course = 0; course < kCourses; ++course) {
        const CourseGradeInfo* grade = GradeOf(course);
        if (!grade) continue;
        const Node* row = RowOf(course);
        // The value is a child of the "Text_level" label, not of the row itself.
        SetLabel(ViewLogic::GetChild<Node>(row, "Text_level"), "Text_value", grade->GetLevelTitle());
        SetPicture(ViewLogic::GetChild<ImageBox>(row, "Image_sign"), grade->GetCurLevelIconRes());
        Node* bar = ViewLogic::GetChild<Node>(row, "Image_bar_bg");
        ShowProgress(bar, "LoadingBar_bar", grade->GetCurExpPercent(), grade->GetCurExpProgress());
        // The pulse is decided anew at each refresh, so a bar comes to rest at the first refresh
        // after its course was played.
        Remind(bar, grade->is_day_played());
        // Bound at each refresh because the listener holds the level by value: bound once, it
        // would go on reporting the level of the first opening to the census.
        hud_.AddTouchListenerNormal(
            ViewLogic::GetChild<Widget>(row, "Button_start"),
            [course, level = grade->cur_course_level()] { StartCourse(course, level); }, false, kSoundButton,
            0);
    }
}

Node* TrainingPanel::RowOf(ECourseGradeType course) {
    return CourseRow(board().node(), "Image_training", course);
}

void TrainingPanel::RunTutorial() {
    using namespace TutorChain;
    // Takes up the tutorial that the player's card began. The lesson is started before Fulfil, so
    // the tutorial does not count as passed until the player has been sent on her way.
    Run(&hud_, kTutorTraining,
        {Step(kStepCourseBoard), Step(kStepCourseStart), Do(StartFirstLesson), Fulfil()});
}
