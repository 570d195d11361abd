/*
 * Shows a level's garments as a strip of numbered cards and lets touches put them in a new order.
 * Show fills the strip and gives the cards a listener that leads to Number, which ignores touches
 * until StartReordering has set up new_order_. The touches then collect there as indexes into
 * entries_, and the last one hands the reordered list to the callback from Init. entries_ itself
 * changes only in Show.
 */
#include "Implementary/Screen/Editor/Level/DisplayStrip.h"

#include <algorithm>

#include "engine/ui/ListView.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/ClothInfo.h"
#include "Implementary/Screen/Editor/EditorList.h"
#include "Implementary/Screen/Shared/Labels.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

using namespace engine;

namespace {

// 0: it waits for its turn.
void ShowTurn(const Node* card, int turn) {
    Node* flag = ViewLogic::GetChild<Node>(card, "Image_flag");
    SetShown(flag, turn != 0);
    Text* number = As<Text>(OptionalChild(flag, "Text_num"));
    if (!number) number = As<Text>(OptionalChild(card, "Text_num"));  // here its 0 outlasts the flag
    if (!number) return;
    number->SetText(std::to_string(turn));
    number->SetTextColor(turn == 0 ? Color3::kRed : Color3::kWhite);
}

}  // namespace

void DisplayStrip::Init(ViewLogic& view, const Node* root, Reordered reordered) {
    view_ = &view;
    reordered_ = std::move(reordered);
    strip_ = ViewLogic::GetChild<ListView>(root, "ListView_recommend");
    model_ = ViewLogic::GetChild<Panel>(root, "Panel_template_recommend");
    button_ = ViewLogic::GetChild<Widget>(root, "Image_sequence");
}

void DisplayStrip::Show(RecommendList entries) {
    entries_ = std::move(entries);
    new_order_.reset();
    LightButton(button_, false);
    FillStrip(*view_, strip_, model_, entries_, [this](int index, Widget* card, const ClothInfo& cloth) {
        ShowTurn(card, index + 1);
        ShowClothIds(card, cloth);
        SetLabel(card, "Text_score", std::to_string(cloth.static_cloth()->recommend_score()));
        BindCardButton(*view_, card, [this, index] { Number(index); });
    });
}

void DisplayStrip::StartReordering() {
    // Without entries no touch could ever complete the order, so a reordering doesn't begin.
    if (!strip_ || entries_.empty()) return;
    new_order_.emplace();
    for (const Node* card : strip_->children())
        ShowTurn(card, 0);
    LightButton(button_, true);
}

void DisplayStrip::ShowTemplate(bool shown) {
    SetShown(model_, shown);
}

void DisplayStrip::Number(int index) {
    // A second touch on the same card is ignored, so that an index gets one turn only.
    if (!new_order_ || std::ranges::count(*new_order_, index) > 0) return;
    new_order_->push_back(index);
    ShowTurn(strip_->item(index), static_cast<int>(new_order_->size()));
    if (new_order_->size() < entries_.size()) return;
    RecommendList reordered;
    // Entries A, B, C touched as C, A, B make new_order_ 2, 0, 1 and the list C, A, B.
    for (const int old_index : *new_order_)
        reordered.push_back(entries_[old_index]);
    // new_order_ is still set during this call and after it, until Show resets it.
    reordered_(reordered);
}
