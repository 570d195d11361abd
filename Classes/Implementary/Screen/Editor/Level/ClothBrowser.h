#pragma once
#include <functional>
#include <vector>

#include "engine/base/Geometry.h"
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Screen/Shared/ThemePanel.h"

namespace engine {
class ScrollView;
}

class ClothInfo;
class GameDressMission;

using ELevelWardrobeListType = int;
enum : ELevelWardrobeListType {
    kLevelListNone,
    kLevelListAll,
    kLevelListDrop,  // some level's reward
    kLevelListUndrop,
    kLevelListRecommend,
    kLevelListUnrecommend
};

// All clothes by slot, theme and list type: the grid of the level editor's wardrobe, with its filters. Cards
// are made when they come into sight.
class ClothBrowser {
public:
    using Pick = std::function<void(const ClothInfo& cloth)>;

    void Init(ViewLogic& view, const engine::Node* panel, Pick pick);  // the view owns the browser
    void Bind();
    // At the order's first slot. Unless a reward is picked, only the slots that it allows can be chosen.
    void Open(const GameDressMission& order, bool picks_reward);

    void SelectTheme(EClothThemeType theme);
    void SelectListType(ELevelWardrobeListType type);  // the grid waits for Refresh
    void SelectSlot(const engine::Node* button);
    void Refresh();

    ThemePanel& themes() { return themes_; }
    const ThemePanel& themes() const { return themes_; }
    engine::Node* slot_buttons() const { return slots_; }
    engine::Node* clothing_buttons() const { return clothing_; }
    engine::Node* accessory_buttons() const { return accessories_; }
    engine::Widget* card_template() const { return model_; }

private:
    engine::Widget* SlotButton(EClothSubType slot) const;
    void ShowThemes(bool shown);  // in place of the slots
    void ShowAccessories(bool shown);
    void AddCardsInSight();
    void AddCard(const ClothInfo& cloth, engine::Vec2 corner);

    ViewLogic* view_ = nullptr;
    Pick pick_;
    // Owned by the layout.
    const engine::Node* panel_ = nullptr;
    engine::Node *slots_ = nullptr, *clothing_ = nullptr, *accessories_ = nullptr;
    engine::ScrollView* grid_ = nullptr;
    engine::Widget* model_ = nullptr;
    ThemePanel themes_;

    ELevelWardrobeListType list_type_ = kLevelListNone;
    EClothSubType slot_ = kClothNone;
    EClothThemeType theme_ = kThemeAny;
    bool picks_reward_ = false;
    std::vector<ClothInfo*> clothes_;  // of the save state; the grid has cards for the first ones
};
