/*
 * Keeps the picked garments and the two rewards, and redraws their cards after a change. The
 * setters in the header only store, so RefreshClothes or RefreshRewards has to follow them,
 * whereas AddCloth, RemoveCloth and SetReward redraw by themselves. Bind needs the view and the
 * panel that Init has stored. marked_ is the index of the reward that PickReward replaces.
 */
#include "Implementary/Screen/Editor/Level/WardrobeChoice.h"

#include <algorithm>

#include "engine/ui/ListView.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

using namespace engine;

void WardrobeChoice::Init(ViewLogic& view, const Node* panel) {
    view_ = &view;
    strip_ = ViewLogic::GetChild<ListView>(panel, "ListView_recommend");
    model_ = ViewLogic::GetChild<Panel>(panel, "Panel_template_recommend");
    drop_panel_ = ViewLogic::GetChild<Panel>(panel, "Panel_drop");
}

void WardrobeChoice::Bind() {
    for (size_t index = 0; index < rewards_.size(); ++index) {
        Widget* panel = RewardPanel(index);
        BindCardButton(*view_, panel, [this, index] { MarkReward(index); });
        // Reward 0 is none. SetReward marks the panel as well, so the next pick fills the gap.
        BindCardButton(*view_, ViewLogic::GetChild<Widget>(panel, "Image_remove"),
                       [this, index] { SetReward(index, 0); });
    }
}

void WardrobeChoice::AddCloth(int cloth_id) {
    clothes_.emplace_back(cloth_id, false);
    RefreshClothes();
}

void WardrobeChoice::RemoveCloth(int cloth_id) {
    // Only the first entry with this id goes; a second one of the same garment would stay.
    const auto first = std::ranges::find(clothes_, cloth_id, &LevelRecommendInfo::cloth_id);
    if (first != clothes_.end()) clothes_.erase(first);
    RefreshClothes();
}

void WardrobeChoice::RefreshClothes() {
    FillStrip(*view_, strip_, model_, clothes_, [this](int index, Widget* card, const ClothInfo&) {
        BindCardButton(*view_, card);
        BindCardButton(*view_, ViewLogic::GetChild<Widget>(card, "Image_change"), [this, index, card] {
            // The entry is looked up at the touch, and set_clothes may have shortened the list
            // since the strip was filled.
            if (index >= std::ssize(clothes_)) return;
            bool& recommended = clothes_[index].is_recommend;
            recommended = !recommended;
            ShowRecommendSign(card, recommended);
        });
        BindCardButton(*view_, ViewLogic::GetChild<Widget>(card, "Image_remve"),
                       [this, id = clothes_[index].cloth_id] { RemoveCloth(id); });
    });
}

void WardrobeChoice::MarkReward(std::optional<size_t> marked) {
    marked_ = marked;
    for (size_t index = 0; index < rewards_.size(); ++index)
        SetShown(ViewLogic::GetChild<Node>(RewardPanel(index), "Image_select"), marked == index);
}

void WardrobeChoice::PickReward(EShopItemId item) {
    if (marked_) SetReward(*marked_, item);
}

void WardrobeChoice::SetReward(size_t index, EShopItemId item) {
    rewards_[index] = item;
    RefreshRewards();
    // Has to come last: for a filled panel RefreshRewards resets marked_ and ShowRewardCard hides
    // Image_select.
    MarkReward(index);
}

void WardrobeChoice::RefreshRewards() {
    SetShown(drop_panel_, true);
    for (size_t index = 0; index < rewards_.size(); ++index)
        ShowRewardCard(RewardPanel(index), rewards_[index]);
    // With rewards {0, 12}, a mark on index 0 stays and a mark on index 1 goes.
    if (marked_ && rewards_[*marked_] != 0) marked_.reset();
}

Widget* WardrobeChoice::RewardPanel(size_t index) const {
    return ViewLogic::GetChild<Panel>(drop_panel_, kRewardPanels[index]);
}
