/*
 * Keeps one trial order in the shared mission collection and mirrors it in the budget bar.
 * StartOrder replaces the order, the dressing methods report clothes to it, and ShowProgress reads
 * the totals back; dressing alone doesn't redraw the bar. The order is held weakly, so the methods
 * ask order() anew each time.
 */
#include "Implementary/Screen/Editor/EditorOrder.h"

#include "engine/ui/ImageBox.h"
#include "engine/ui/LoadingBar.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/ClothInfo.h"
#include "Implementary/GameObject/Mission/DressMissionCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Shared/DressSlots.h"
#include "Implementary/Screen/ViewLogic.h"

using namespace engine;

// Each node is looked up under the one found before it, so the sequence matters.
void EditorOrder::InitOrder(const Node* root) {
    title_ = ViewLogic::GetChild<ImageBox>(root, "Image_title");
    budget_bar_ = ViewLogic::GetChild<ImageBox>(title_, "Image_budget_bar");
    bar_ = ViewLogic::GetChild<LoadingBar>(budget_bar_, "LoadingBar_bar");
    progress_ = ViewLogic::GetChild<Text>(budget_bar_, "Text_progress");
    tips_.Init(root);
}

void EditorOrder::StartOrder(int dress_mission_id, int mode, int objective, EStringId tips) {
    DropOrder();
    DressMissionCollection* orders = RuntimeInfo::SharedDressMissionCollection();
    // Ids count from 1 and the collection from 0: id 1 is added as 0. If this fails, the previous
    // order is already gone and order() stays null.
    GameDressMission* order = orders->AddMission(dress_mission_id - 1);
    if (!GAME_CHECK(order)) return;
    order_ = order;
    orders->set_current_game_mission(order);
    order->ActiveMission(mode, objective);
    order->ResetMission();
    GreyForbiddenCells(*order);
    SetText(tips_.text(), tips);
}

void EditorOrder::DropOrder() {
    if (order()) RuntimeInfo::SharedDressMissionCollection()->RemoveMission(order());
    order_ = nullptr;
}

void EditorOrder::ResetOrder() {
    if (order()) order()->ResetMission();
    ShowProgress();
}

void EditorOrder::ShowProgress() {
    show_node_title();
    if (!GAME_CHECK(order()) || !progress_ || !bar_) return;
    progress_->SetText(order()->GetCurMissionObjectiveStr());
    progress_->SetTextColor(order()->IsCurMissionObjectiveOver() ? Color3::kRed : Color3::kWhite);
    bar_->SetPercent(order()->GetCurMissionObjectPrecent());
}

void EditorOrder::DressUpCloth(const ClothInfo* cloth) {
    // The order, too, takes clothes from 0, so the cloth with id 5 is reported as 4.
    if (order()) order()->DressUpCloth(cloth->static_cloth()->cloth_type(), cloth->static_cloth()->id() - 1);
}

void EditorOrder::DressDownCloth(const ClothInfo* cloth) {
    if (order())
        order()->DressDownCloth(cloth->static_cloth()->cloth_type(), cloth->static_cloth()->id() - 1);
}

GameDressMission* EditorOrder::order() const {
    // The cast holds because StartOrder, the one place that stores an order, puts in a
    // GameDressMission.
    return static_cast<GameDressMission*>(order_.get());
}

int EditorOrder::DefaultAccessoryMenu() const {
    // Menus are numbered one above the order's subtypes, which leaves 0 for the case without an
    // order.
    return GAME_CHECK(order()) ? order()->GetAccDefaultSubType() + 1 : 0;
}

Text* EditorOrder::heading() const {
    return ViewLogic::GetChild<Text>(title_, "Text_budget");
}
