#pragma once
#include <optional>

#include "Implementary/Screen/Editor/Level/LevelCards.h"

// What has been picked in the level editor's wardrobe and waits for OK: the garments to show, in a strip, or
// the two rewards.
class WardrobeChoice {
public:
    void Init(ViewLogic& view, const engine::Node* panel);  // the view owns the choice
    void Bind();

    const RecommendList& clothes() const { return clothes_; }
    void set_clothes(RecommendList clothes) { clothes_ = std::move(clothes); }
    void AddCloth(int cloth_id);
    void RefreshClothes();

    const RewardPair& rewards() const { return rewards_; }
    void set_rewards(const RewardPair& rewards) { rewards_ = rewards; }
    void MarkReward(std::optional<size_t> index);  // the one that the next pick replaces
    void PickReward(EShopItemId item);             // nothing without a mark
    void RefreshRewards();                         // a reward that is there loses its mark

    engine::ListView* strip() const { return strip_; }
    engine::Widget* strip_template() const { return model_; }
    engine::Node* drop_panel() const { return drop_panel_; }

private:
    engine::Widget* RewardPanel(size_t index) const;
    void SetReward(size_t index, EShopItemId item);
    void RemoveCloth(int cloth_id);

    ViewLogic* view_ = nullptr;
    // Owned by the layout.
    engine::ListView* strip_ = nullptr;
    engine::Widget* model_ = nullptr;
    engine::Node* drop_panel_ = nullptr;

    RecommendList clothes_;
    RewardPair rewards_{};
    std::optional<size_t> marked_;
};
