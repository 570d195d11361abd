/*
 * Shows one order's budget as a colored progress text, a bonus text and a bar, all asked from the
 * order afresh whenever Show runs. Init must come first, since it finds the widgets from the top
 * down: the board under the title, the gauge under the board, the bar and both texts under the
 * gauge.
 */
#include "Implementary/Screen/Play/Game/Menu/BudgetTitle.h"

#include "engine/ui/LoadingBar.h"
#include "engine/ui/Text.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

using namespace engine;

namespace {

constexpr EStringId kStringBudget = 170;
constexpr Color4 kWithinBudget{255, 255, 255, 255}, kOverBudget{255, 0, 0, 255};

}  // namespace

void BudgetTitle::Init(Node* title) {
    InitObj(title, true);
    board_ = ViewLogic::GetChild<Node>(title, "Image_title");
    const Node* gauge = ViewLogic::GetChild<Node>(board_, "Image_budget_bar");
    bar_ = ViewLogic::GetChild<LoadingBar>(gauge, "LoadingBar_bar");
    progress_ = ViewLogic::GetChild<Text>(gauge, "Text_progress");
    bonus_ = ViewLogic::GetChild<Text>(gauge, "Text_add");
}

void BudgetTitle::RefreshTexts() {
    SetText(board_, "Text_budget", kStringBudget);
}

void BudgetTitle::Show(const GameDressMission& order) {
    SetVisible(true);
    // Set on every call, so the red of one order doesn't stay on for the next that keeps within
    // its budget.
    if (progress_) progress_->SetTextColor(order.IsCurMissionObjectiveOver() ? kOverBudget : kWithinBudget);
    SetText(progress_, order.GetCurMissionObjectiveStr());
    SetText(bonus_, order.GetCurMissionObjectiveAddStr());
    if (bar_) bar_->SetPercent(order.GetCurMissionObjectPrecent());
}
