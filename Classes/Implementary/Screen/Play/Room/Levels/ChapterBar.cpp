/*
 * Turns the position of a knob on a level bar into a page number and back. The start and end
 * images set the range, through Left and Length. Dragging is reported through the callbacks given
 * to BindKnob, and the knob moves only when PutKnobUnderFinger or PutKnobOn is called.
 */
#include "Implementary/Screen/Play/Room/Levels/ChapterBar.h"

#include <algorithm>

#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/ChapterInfo.h"
#include "Implementary/Data/Dynamic/LevelInfo.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

using namespace engine;

namespace {

constexpr float kSettleTime = 0.2f;

void Label(const Node* end, const LevelInfo* level) {
    if (level) SetText(ViewLogic::GetChild<Text>(end, "Text_level"), level->GetLevelNumber());
}

}  // namespace

ChapterBar::ChapterBar(Node* bar)
    : start_(ViewLogic::GetChild<Node>(bar, "Image_start")),
      end_(ViewLogic::GetChild<Node>(bar, "Image_end")),
      knob_(ViewLogic::GetChild<Widget>(bar, "Image_cur")),
      hint_(ViewLogic::GetChild<Node>(bar, "Image_tips")) {}

void ChapterBar::BindKnob(Callback dragged, Callback dropped) {
    if (!knob_) return;
    knob_->SetTouchListener([this, dragged, dropped](Widget&, TouchPhase phase) {
        if (phase == TouchPhase::kBegan) {
            is_dragged_ = true;
            ++grabs_;
        } else if (phase == TouchPhase::kMoved) {
            dragged();
        } else {
            // The drop counts only after a short rest. If grab 1 is let go and the knob is taken
            // again within 0.2 seconds, grabs_ is 2, the first timer finds 1 and gives up, and the
            // knob still counts as dragged.
            RunLater(knob_, kSettleTime, [this, dropped, grab = grabs_] {
                if (grab != grabs_) return;
                is_dragged_ = false;
                dropped();
            });
        }
    });
}

void ChapterBar::SetEnabled(bool enabled) {
    ::SetEnabled(knob_, enabled);
}

void ChapterBar::ShowEnds(const ChapterInfo& chapter) {
    Label(start_, chapter.GetLevel(0));
    // With a single level the end label keeps its text.
    if (chapter.GetLevelSize() > 1) Label(end_, chapter.GetLevel(chapter.GetLevelSize() - 1));
}

void ChapterBar::ShowHint(bool shown) {
    SetShown(hint_, shown);
}

void ChapterBar::PutKnobOn(int page, int page_count) {
    // With a length of 300 and 4 pages the step is 100, so page 2 lies 200 right of the start.
    const float step = page_count > 1 ? Length() / static_cast<float>(page_count - 1) : 0;
    if (knob_) knob_->SetPositionX(Left() + step * static_cast<float>(page));
}

// In whole points: a knob exactly half-way still counts for the page on its left.
int ChapterBar::PageAtKnob(int page_count) const {
    if (!knob_ || page_count < 2) return 0;
    const int way = static_cast<int>(knob_->position().x - Left());
    // At least 1, or a very short bar would lead to a division by zero.
    const int step = std::max(static_cast<int>(Length() / static_cast<float>(page_count - 1)), 1);
    // With a step of 100, 150 gives page 1 and 151 gives page 2.
    return std::clamp(way / step + (way % step > step / 2 ? 1 : 0), 0, page_count - 1);
}

void ChapterBar::PutKnobUnderFinger() {
    if (!knob_) return;
    const float finger = knob_->parent()->ToLocal(knob_->touch_point()).x;
    knob_->SetPositionX(std::clamp(finger, Left(), Left() + Length()));
}

float ChapterBar::Left() const {
    return start_ ? start_->position().x : 0;
}

float ChapterBar::Length() const {
    // Never negative, which keeps the bounds of the clamp above in order.
    return end_ ? std::max(end_->position().x - Left(), 0.0f) : 0;
}
