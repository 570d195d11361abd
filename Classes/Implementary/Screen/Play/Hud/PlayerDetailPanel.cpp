/*
 * Fills the player's card and leads from it to the skin tone choice, the school and the crowns.
 * Reset writes the texts that stay the same while the card is in use, and Refresh those that
 * change with a course's grade; Enter refreshes before the card appears. The two tabs share the
 * space through Select, and the crown rows are left to CrownPage. Leaving for the school closes
 * the card first, by touch or by tutorial.
 */
#include "Implementary/Screen/Play/Hud/PlayerDetailPanel.h"

#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Dynamic/CourseGradeInfo.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Screen/Play/Hud/HudWidgets.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/Labels.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Implementary/Screen/Shared/TutorChain.h"
#include "Implementary/Screen/TutorSteps.h"

using namespace engine;
using namespace hud;

namespace {

constexpr EStringId kTextBonus = 156, kTextCrowns = 157, kTextNow = 158, kTextNextGrade = 159;

}  // namespace

// Members are initialized in the order in which the header declares them, and this relies on it:
// FindTab needs the base's board, and the crown page takes the page of its tab and a child of the
// icon.
PlayerDetailPanel::PlayerDetailPanel(PlayerInfoView& hud, const Node* root)
    : HudBoard(hud, root, "Panel_player_detail", "Node_detail", hud.img_player_icon()),
      icon_(ViewLogic::GetChild<Widget>(board().node(), "Image_icon")),
      bonus_tab_(FindTab("Image_function", "Node_function")),
      crowns_tab_(FindTab("Image_display", "Node_display")),
      crowns_(hud, crowns_tab_.page, ViewLogic::GetChild<Node>(icon_, "Image_display")) {
    school_.InitAniObj(ViewLogic::GetChild2<Armature>(board().node(), "Node_training", "ani_training"), true);
}

// The mark is a child of the button, but the page lies beside the button under the board.
PlayerDetailPanel::Tab PlayerDetailPanel::FindTab(const char* button, const char* page) {
    auto* tab = ViewLogic::GetChild<Widget>(board().node(), button);
    return {tab, ViewLogic::GetChild<Node>(tab, "Image_select"),
            ViewLogic::GetChild<Node>(board().node(), page)};
}

void PlayerDetailPanel::Reset() {
    SetText(bonus_tab_.button, "Text_function", kTextBonus);
    SetText(crowns_tab_.button, "Text_display", kTextCrowns);
    for (ECourseGradeType course = 0; course < kCourses; ++course) {
        const CourseGradeInfo* grade = GradeOf(course);
        // A course without a record keeps the layout's texts, and the others are still filled in.
        if (!grade) continue;
        SetLabel(CourseRow(board().node(), "Image_attribute", course), "Text_name",
                 grade->GetAttributeUpTo());
        const Node* bonus = CourseRow(bonus_tab_.page, "Image_function", course);
        SetLabel(bonus, "Text_name", grade->GetFunctionTitle());
        SetText(bonus, "Text_cur_title", kTextNow);
        SetText(bonus, "Text_next_title", kTextNextGrade);
    }
    crowns_.RefreshTexts();
    pop_up_.SetVisible(false);
}

void PlayerDetailPanel::BindTouches() {
    HudBoard::BindTouches();
    hud_.AddTouchListenerNormal(
        icon_, [this] { hud_.EnterComplexion(nullptr); }, true, kNoSound, 0);
    // The listener keeps a pointer to a member, not to the loop's array, so it stays valid as long
    // as the panel does.
    for (const Tab* tab : {&bonus_tab_, &crowns_tab_})
        hud_.AddTouchListenerNormal(
            tab->button, [this, tab] { Select(*tab); }, true, kSoundButton, 0);
    school_.AddBoneTouchListener("school", [this](Node*, TouchPhase phase, const Touch&) {
        // Only the start of a touch counts; its other phases are ignored.
        if (phase == TouchPhase::kBegan) GoToSchool();
        return false;
    });
    school_.set_touchable(false);  // until the screen's own view unlocks the display
}

void PlayerDetailPanel::Enter() {
    // The numbers are brought up to date before the opening starts, so old ones are not seen
    // growing with the card.
    Refresh();
    pop_up_.Enter([this] { RunTutorial(); });
}

void PlayerDetailPanel::Refresh() {
    for (ECourseGradeType course = 0; course < kCourses; ++course) {
        const CourseGradeInfo* grade = GradeOf(course);
        if (!grade) continue;
        SetLabel(CourseRow(board().node(), "Image_attribute", course), "Text_value",
                 std::to_string(grade->GetAttribute()));
        const Node* bonus = CourseRow(bonus_tab_.page, "Image_function", course);
        SetLabel(bonus, "Text_cur", grade->GetCurLevelFunction());
        SetLabel(bonus, "Text_next", grade->GetNextLevelFunction());
        SetPicture(ViewLogic::GetChild<ImageBox>(bonus, "Image_level_icon"), grade->GetCurLevelIconRes());
    }
    crowns_.Refresh();
}

void PlayerDetailPanel::Select(const Tab& tab) {
    for (const Tab* each : {&bonus_tab_, &crowns_tab_}) {
        // Tabs are told apart by address. The argument must be one of this panel's own two, since
        // a copy would match neither and hide both pages.
        SetShown(each->mark, each == &tab);
        SetShown(each->page, each == &tab);
    }
}

// A bone takes touches whatever its panel's state.
void PlayerDetailPanel::GoToSchool() {
    // The open test turns away touches on the bone while the card is not open. Training is asked
    // for after the card has closed, and then through RunLater instead of straight from the
    // closing callback.
    if (pop_up_.is_open()) Exit([this] { RunLater(&hud_, 0, [this] { hud_.EnterTraining(); }); });
}

void PlayerDetailPanel::RunTutorial() {
    using namespace TutorChain;
    // The chain has no Fulfil of its own: the tutorial goes on under the same id on the training
    // board, whose chain ends with it. Try is given what Exit returns.
    Run(&hud_, kTutorTraining,
        {Step(kStepSchool), Try([this] { return pop_up_.Exit([this] { hud_.EnterTraining(); }); })});
}
