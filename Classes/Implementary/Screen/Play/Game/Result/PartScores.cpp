/*
 * Counts up what each part of the outfit is worth, on a panel that fades in with its labels at 0.
 * Init pairs each part's picture with its label and keeps the slot as the picture's tag; Step
 * reads that tag, looks up the points in the order and moves the label towards them at the pace of
 * CountStep. Enter has to come before the steps, as it sets the counts back. The caller decides
 * which step is the last and when the panel awaits a touch.
 */
#include "Implementary/Screen/Play/Game/Result/PartScores.h"

#include <algorithm>

#include "engine/ui/GlyphText.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/Screen/Play/Game/Result/ScoreCount.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

using namespace engine;

namespace {

constexpr EStringId kStringTouch = 215, kStringShare = 449, kStringShareReward = 454;
constexpr int kShareStamps = 2;
constexpr Vec2 kPointsMargin{1.3f, 1.3f}, kPointsPlace{0.5f, 0.48f};
constexpr float kFadeTime = 0.2f;

// Stands for the five slots below taken together. It has to differ from the slot tags in kParts,
// since PointsOf knows the sum by it.
constexpr int kAllAccessories = 13;
constexpr EClothSubType kAccessories[] = {kClothHeadOrnament, kClothEarrings, kClothNecklace, kClothGlasses,
                                          kClothBracelet};
constexpr struct {
    const char* image;
    int tag;
} kParts[] = {
    {"Image_hair", kClothHair},   {"Image_cloth_up", kClothTop},  {"Image_cloth_down", kClothBottom},
    {"Image_dress", kClothDress}, {"Image_shoe", kClothShoes},    {"Image_bao", kClothBag},
    {"Image_wazi", kClothSocks},  {"Image_acc", kAllAccessories},
};

// The accessories share one picture, so their slots are added up: 10 for earrings and 5 for
// glasses show as 15.
int PointsOf(const GameDressMission& order, int tag) {
    if (tag != kAllAccessories) return order.GetPartObjective(tag);
    int points = 0;
    for (const EClothSubType slot : kAccessories)
        points += order.GetPartObjective(slot);
    return points;
}

}  // namespace

void PartScores::Init(Node* panel) {
    InitObj(panel, true);
    share_button_ = ViewLogic::GetChild<ImageBox>(panel, "Image_shared");
    go_on_ = OptionalChild(panel, "Image_touch");
    for (const auto& [name, tag] : kParts) {
        Node* image = ViewLogic::GetChild<Node>(panel, name);
        auto* label = ViewLogic::GetChild2<DigitLabel>(image, "Image_bg", "AtlasLabel_score");
        // A picture without its label gets no entry, so Step neither counts nor hides it.
        if (!label) continue;
        image->SetTag(tag);
        parts_.push_back({image, label});
    }
}

void PartScores::RefreshTexts() {
    SetPlateText(ViewLogic::GetChild2<Text>(share_button_, "Image_name", "Text_name"), TextOf(kStringShare));
    SetPlateText(ViewLogic::GetChild2<Text>(share_button_, "Image_font", "Text_font"),
                 GameStringTbl::SharedGameStringTbl()->sign_str(kStringShareReward, kShareStamps));
    SetText(go_on_, "Text_touch", kStringTouch);
}

void PartScores::Enter() {
    // A second call while the panel is up must not set a running count back to 0.
    if (IsShown(node())) return;
    SetEnabled(widget_node(), false);
    AwaitTouch(false);
    SetShown(share_button_, false);
    Common::SharedActionCollection()->FadeInNode(node(), true, kFadeTime, nullptr, true);
    for (Part& part : parts_)
        ShowPoints(part, 0);
}

void PartScores::Exit() {
    if (!IsShown(share_button_)) return;
    SetEnabled(widget_node(), false);
    SetShown(share_button_, false);
    Common::SharedActionCollection()->FadeOutNode(node(), kFadeTime, Hide(), true);
}

void PartScores::Step(const GameDressMission& order, float seconds, bool is_last) {
    for (Part& part : parts_) {
        const int points = PointsOf(order, part.image->tag());
        part.image->SetVisible(points > 0);
        // A part worth 0 is hidden. On the last step the full points are written at once, because
        // a small frame step may have left a label behind the total.
        if (points > 0)
            ShowPoints(part, is_last ? points : std::min(part.shown + CountStep(points, seconds), points));
    }
}

void PartScores::AwaitTouch(bool awaited) {
    is_touch_awaited_ = awaited;
    SetShown(go_on_, awaited);
}

// The glyph of "/" is a plus.
void PartScores::ShowPoints(Part& part, int points) {
    part.shown = points;
    ViewLogic::SetTextAtlasWith9SpirteParent(part.label, "/" + std::to_string(points), kPointsMargin,
                                             kPointsPlace);
}
