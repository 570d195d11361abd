/*
 * Runs the hint bubble as a loop of timed actions on node_tips_. StartTips() hides text and
 * school, picks a hint from the number of customers and the open daily tasks, and lets the
 * matching Set method fill the bubble. After the fade-in Stay() waits, closes the bubble with
 * EndTips(), waits for the pause and calls StartTips() again. The timed callbacks keep a bare
 * this, so the object has to outlive them.
 */
#include "Implementary/GameObject/Role/Player/PlayerTips.h"

#include "engine/base/Random.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/ScreenManager.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewManager.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

using namespace engine;

namespace {

constexpr float kFadeTime = 0.2f, kShowTime = 20, kPause = 15, kPauseAfterCourse = 10;
// The customer texts are consecutive, 994 for one to 996 for three. As 997 already belongs to
// decorating, kMostCustomers can't be raised without moving ids.
constexpr EStringId kFirstDressText = 989, kLastDressText = 993, kTextOneCustomer = 994,
                    kFirstDecorateText = 997, kLastDecorateText = 999;
constexpr int kMostCustomers = 3, kCourses = 4;

constexpr EAniId kAniSchool = 212;
constexpr Size kSchoolDrift{10, 6};
constexpr float kPanelsCloseTime = 0.5f;

enum class Hint { kNone, kDress, kCourse, kDecorate, kCustomers };

bool IsOpen(EDayWorkType task) {
    const DayWorkInfo* info = UserInfo::SharedUserInfo()->GetDayWorkList()->day_work_info(task);
    return info && !info->is_complete();
}

int Customers() {
    return RuntimeInfo::SharedRoleCollection()->management_collection()->GetGuestNum();
}

// With three customers the task list no longer matters, and above three no hint is given. Below
// that an open dress task wins. With nobody there the course hint is the fallback, even if the
// course task is done; with one customer an open decorating task goes before the customer text,
// with two it doesn't.
Hint Choose() {
    const int customers = Customers();
    if (customers > kMostCustomers) return Hint::kNone;
    if (customers == kMostCustomers) return Hint::kCustomers;
    if (IsOpen(kDayWorkDress)) return Hint::kDress;
    if (customers == 0)
        return !IsOpen(kDayWorkCourse) && IsOpen(kDayWorkDecorate) ? Hint::kDecorate : Hint::kCourse;
    return customers == 1 && IsOpen(kDayWorkDecorate) ? Hint::kDecorate : Hint::kCustomers;
}

bool AreAllCoursesComplete() {
    for (ECourseGradeType course = 0; course < kCourses; ++course)
        if (!UserInfo::SharedUserInfo()->GetCourseGradeList()->IsCourseComplete(course)) return false;
    return true;
}

void OpenTraining() {
    auto* hud = RequiredView<PlayerInfoView>(kViewPlayerInfo);
    if (!hud) return;
    if (ScreenManager::SharedSceneManager()->current_scene()->QuitUI())
        RunLater(hud, kPanelsCloseTime, [hud] {
            hud->EnterRightBtns();  // they had made room for the decorations
            hud->EnterTraining();
        });
    else
        hud->EnterTraining();
}

}  // namespace

void PlayerTips::StartTips() {
    if (!node_tips_) return;
    text_tips_ = ViewLogic::GetChild<Text>(node_tips_, "Text_tips");
    school_ = ViewLogic::GetChild<Armature>(node_tips_, "ani_tips");
    SetShown(text_tips_, false);
    SetShown(school_, false);

    const Hint hint = Choose();
    // Only the method of the chosen hint runs. If it returns false no other hint is tried, and as
    // Stay() isn't reached the loop rests until StartTips() is called from outside.
    const bool filled =
        (hint == Hint::kDress && SetDressTips()) || (hint == Hint::kCourse && SetCourseTips()) ||
        (hint == Hint::kDecorate && SetDecorateTips()) || (hint == Hint::kCustomers && SetManagementTips());
    if (!filled) return EndTips();
    const float pause = hint == Hint::kCourse ? kPauseAfterCourse : kPause;
    Common::SharedActionCollection()->FadeInNode(node_tips_, true, kFadeTime,
                                                 Call([this, pause] { Stay(pause); }), true);
}

void PlayerTips::Stay(float pause) {
    const auto rest = [this, pause] {
        EndTips();
        Common::SharedActionCollection()->DelayTimeFunc(node_tips_, pause, Call([this] { StartTips(); }));
    };
    Common::SharedActionCollection()->DelayTimeFunc(node_tips_, kShowTime, Call(rest));
}

void PlayerTips::EndTips() {
    if (!node_tips_) return;
    Common::SharedActionCollection()->FadeOutNode(node_tips_, kFadeTime, Hide(), true);
    // Stops the drift begun by SetCourseTips(), wherever the school is at that moment.
    if (tips_ani_.node()) tips_ani_.node()->StopAllActions();
}

void PlayerTips::ResetTips() {
    if (!node_tips_) return;
    tips_ani_.GoInitialPos();
    tips_ani_.Clear();
}

void PlayerTips::SetVisible(bool visible) {
    SetShown(node_tips_, visible);
}

bool PlayerTips::SetDressTips() {
    // 0 stands for not drawn yet; afterwards the same text returns whenever this hint is chosen.
    if (!dress_tips_id_) dress_tips_id_ = Random::Between(kFirstDressText, kLastDressText);
    return Say(dress_tips_id_);
}

bool PlayerTips::SetDecorateTips() {
    if (UserInfo::SharedUserInfo()->GetDecorateList()->IsNoneLeft()) return false;
    return Say(Random::Between(kFirstDecorateText, kLastDecorateText));
}

bool PlayerTips::SetManagementTips() {
    const int customers = Customers();
    // Two customers give 994 + 2 - 1 = 995.
    return customers >= 1 && customers <= kMostCustomers && Say(kTextOneCustomer + customers - 1);
}

bool PlayerTips::SetCourseTips() {
    Armature* school = school_;
    if (!school || AreAllCoursesComplete()) return false;
    // Set up only when tips_ani_ doesn't hold this armature yet, since the hint can come round
    // many times.
    if (!tips_ani_.is_node(school)) tips_ani_.InitAniObj(school, true);
    tips_ani_.PlayAni(kAniSchool);
    tips_ani_.SetVisible(true);
    tips_ani_.AddBoneTouchListener("school", [](Node*, TouchPhase phase, const Touch&) {
        if (phase == TouchPhase::kBegan) OpenTraining();
        return false;
    });
    // An earlier EndTips() may have stopped the drift halfway, so the school goes back to its
    // start before drifting again.
    tips_ani_.GoInitialPos();
    Common::SharedActionCollection()->NodeFlutter(school, tips_ani_.initial_pos(), kSchoolDrift, true);
    return true;
}

bool PlayerTips::Say(EStringId text) {
    SetText(text_tips_, text);
    SetShown(text_tips_, true);
    return true;
}
