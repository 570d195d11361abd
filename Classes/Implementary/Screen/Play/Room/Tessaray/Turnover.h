#pragma once
#include <array>

#include "Implementary/Screen/Play/Room/Tessaray/RoomSubject.h"
#include "Implementary/Screen/Shared/ChestArmature.h"
#include "Implementary/Screen/Shared/PopUp.h"

// The coins that customers have paid today: a bar that slides out of its button, and a menu with a chest for
// each of the four tiers.
class Turnover : public RoomSubject {
public:
    Turnover(GameTessaray& room, engine::Node* root);
    void Reset();
    void Bind();
    void ShowButtonIfTaught();

    void EnterTips(Callback done);
    void ExitTips() { tips_.Exit(); }
    void RefreshTips();

    void EnterMenu(Callback done);
    void ExitMenu() { menu_.Exit(); }
    void RefreshMenu();
    void OpenChest(EDayTurnoverType tier, Callback opened, Callback paid);
    bool IsChestOpening() const;

    engine::Widget* button() const { return button_; }
    engine::Node* glow() const { return glow_; }
    engine::Widget* reward() const { return reward_; }
    PopUp& tips() { return tips_; }
    PopUp& menu() { return menu_; }
    engine::Node* first_chest() const { return chests_[0].node(); }

private:
    engine::Node* PlaceOf(EDayTurnoverType tier);
    void RefreshChest(EDayTurnoverType tier);

    engine::Widget* button_;
    engine::Node* glow_;
    engine::Widget* reward_ = nullptr;  // on the bar; it opens the menu
    PopUp tips_, menu_;
    std::array<ChestArmature, kDayTurnoverTiers> chests_;
};
