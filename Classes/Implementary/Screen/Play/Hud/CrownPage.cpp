/*
 * Puts a course's crown on the card's portrait, either to stay or as a short trial. Refresh gives
 * a row's button Wear or Preview according to the course's grade, and both lead to ShowOn, which
 * copies the row's picture onto the portrait. The tagged action that ends a trial is also the only
 * record that one is running, so there is no flag to keep in step with it.
 */
#include "Implementary/Screen/Play/Hud/CrownPage.h"

#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/Screen/Play/Hud/HudWidgets.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Shared/Labels.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

using namespace engine;
using namespace hud;

namespace {

constexpr EStringId kTextPreview = 160, kTextWear = 161;
constexpr int32_t kPreviewTag = 4337573;
constexpr float kPreviewTime = 5, kBlinkTime = 0.8f;
constexpr int kBlinks = 6;

}  // namespace

void CrownPage::RefreshTexts() {
    for (ECourseGradeType course = 0; course < kCourses; ++course) {
        const CourseGradeInfo* grade = GradeOf(course);
        if (!grade) continue;
        SetLabel(RowOf(course), "Text_title", grade->GetDisplayTitle());
        SetLabel(RowOf(course), "Text_describe", grade->GetRewardDescribe());
    }
}

void CrownPage::Refresh() {
    // A refresh in the middle of a trial leaves the tried crown where it is; the timed action
    // brings the worn one back.
    if (!IsPreviewing()) ShowWorn();
    for (ECourseGradeType course = 0; course < kCourses; ++course) {
        const CourseGradeInfo* grade = GradeOf(course);
        if (!grade) continue;
        auto* button = ViewLogic::GetChild<Widget>(RowOf(course), "Image_btn");
        SetText(button, "Text_words", grade->IsLevelMax() ? kTextWear : kTextPreview);
        if (grade->IsLevelMax())
            hud_.AddTouchListenerNormal(
                button, [this, course] { Wear(course); }, true, kSoundButton, 0);
        else
            hud_.AddTouchListener(
                button, [this, course] { Preview(course); }, true, kSoundButton);
    }
}

void CrownPage::ShowOn(Node* image, ECourseGradeType crown) const {
    // With kNoCourse, or a row that lacks its image, the picture stays null: the target is hidden
    // and nothing is loaded.
    const ImageBox* picture =
        crown == kNoCourse ? nullptr : ViewLogic::GetChild<ImageBox>(RowOf(crown), "Image_reward");
    SetShown(image, picture);
    if (auto* shown = As<ImageBox>(image); shown && picture)
        shown->Load(picture->picture_name(), picture->picture_kind());
}

Node* CrownPage::RowOf(ECourseGradeType course) const {
    return CourseRow(page_, "Image_display", course);
}

void CrownPage::Wear(ECourseGradeType crown) {
    if (IsPreviewing()) return;
    Profile().SetPlayerCrownType(crown);
    ShowWorn();
    hud_.RefreshPlayInfo();
}

void CrownPage::Preview(ECourseGradeType crown) {
    if (!worn_ || IsPreviewing()) return;
    ShowOn(worn_, crown);
    Common::SharedActionCollection()->FadeInOut(worn_, kBlinks, true, kBlinkTime, true);
    // The tag belongs on this sequence and not on the blinking, because IsPreviewing looks for it
    // to turn away Wear and Preview until the 5 seconds are over.
    worn_->RunAction(Sequence({Delay(kPreviewTime), Call([this] { ShowWorn(); })}))->SetTag(kPreviewTag);
}

bool CrownPage::IsPreviewing() const {
    return worn_ && worn_->ActionByTag(kPreviewTag);
}

void CrownPage::ShowWorn() {
    if (!worn_) return;
    // This ends the blinking together with the timer. The blinking may stop at a low opacity,
    // hence the reset to 255.
    worn_->StopAllActions();
    worn_->SetOpacity(255);
    ShowOn(worn_, Profile().cur_player_crown_type());
}
