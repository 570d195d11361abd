#pragma once
#include <array>

#include "engine/ui/ImageBox.h"
#include "engine/ui/ScrollView.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

// The town map: a street to scroll, with houses that lead to the parts of the game.
class GameSelectView : public ViewLogic {
public:
    using ViewLogic::ViewLogic;

    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;

    // The buttons of the heads-up display.
    void LockUI();
    void UnlockUI();

    void RefreshTessarayTips();  // how many customers wait in the shop
    bool CheckSystemTutor();     // true when a tutorial has taken over

    void show_img_tessaray_tips() { SetShown(img_tessaray_tips_, true); }
    void hide_img_tessaray_tips() { SetShown(img_tessaray_tips_, false); }
    void show_img_gift_tips() { SetShown(img_gift_tips_, true); }
    void hide_img_gift_tips() { SetShown(img_gift_tips_, false); }
    engine::ImageBox* img_game_level() const { return buildings_[kLevel]; }
    engine::ImageBox* img_game_shopping() const { return buildings_[kShopping]; }

private:
    enum Building { kTessaray, kLevel, kShopping, kWish, kMakeover, kCompetition, kWorkshop, kBuildingCount };
    struct BuildingRow;
    static const std::array<BuildingRow, kBuildingCount> kBuildings;

    void InitMap(engine::Node* root);
    void InitBuilding(Building building, engine::Node* content);
    void Bind(Building building);
    void Tint(Building building, engine::Color3 color);
    void Visit(Building building);
    void ShowComingSoon();
    void ScrollToTutor();
    void MoveLayers();

    // Owned by the layout.
    engine::ScrollView* scroll_select_ = nullptr;
    engine::Node *node_far_ = nullptr, *node_middle_ = nullptr, *node_near_ = nullptr;
    std::array<engine::ImageBox*, kBuildingCount> buildings_{};
    engine::ImageBox* img_tessaray_tips_ = nullptr;
    engine::Text* text_tessaray_tips_ = nullptr;
    engine::ImageBox* img_gift_tips_ = nullptr;
};
