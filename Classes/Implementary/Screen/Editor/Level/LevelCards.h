#pragma once
#include <array>
#include <functional>
#include <string>
#include <vector>

#include "Implementary/Data/Static/StaticTypes.h"

namespace engine {
class ListView;
class Node;
class Widget;
}  // namespace engine

class ClothInfo;
class StaticLevel;
class ViewLogic;

// A garment that a level shows.
struct LevelRecommendInfo {
    LevelRecommendInfo(int id, bool recommended) : cloth_id(id), is_recommend(recommended) {}

    int cloth_id;
    bool is_recommend;
};
using RecommendList = std::vector<LevelRecommendInfo>;
RecommendList RecommendListOf(const StaticLevel& level);

using RewardPair = std::array<EShopItemId, 2>;  // for grade A, for grade S; 0 is none
constexpr const char* kRewardPanels[] = {"Panel_reward_a", "Panel_reward_s"};

// The cards of the level editor. They go by the game's tables, which have every edit at once.

void BindCardButton(ViewLogic& view, engine::Widget* button, std::function<void()> step = nullptr);

// A card for each entry, with what both strips show; `finish` does the rest.
using CardFinisher = std::function<void(int index, engine::Widget* card, const ClothInfo& cloth)>;
void FillStrip(ViewLogic& view, engine::ListView* strip, engine::Widget* model, const RecommendList& entries,
               const CardFinisher& finish);
void ShowRecommendSign(const engine::Node* card, bool recommended);
void ShowClothIds(const engine::Node* card, const ClothInfo& cloth);

// A garment that is some level's reward already can't be picked as another's.
void ShowWardrobeCard(const engine::Node* card, const ClothInfo& cloth, bool picks_reward);
// No reward changes the icon alone. The panel of an item that is neither garment nor make-up is hidden.
void ShowRewardCard(engine::Node* panel, EShopItemId item);
