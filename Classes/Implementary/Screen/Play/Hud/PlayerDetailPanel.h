#pragma once
#include "Implementary/GameObject/GameControlObject.h"
#include "Implementary/Screen/Play/Hud/CrownPage.h"
#include "Implementary/Screen/Play/Hud/HudBoard.h"

// The player's card: her portrait, the school, what the courses have earned her, and their crowns.
class PlayerDetailPanel : public HudBoard {
public:
    struct Tab {
        engine::Widget* button;  // owned by the layout, as the others
        engine::Node *mark, *page;
    };

    PlayerDetailPanel(PlayerInfoView& hud, const engine::Node* root);

    void Reset();
    void BindTouches() override;
    void Enter();
    void Refresh();
    void Select(const Tab& tab);

    engine::Widget* icon() const { return icon_; }
    GameControlObject& school() { return school_; }
    CrownPage& crowns() { return crowns_; }
    const Tab& bonus_tab() const { return bonus_tab_; }
    const Tab& crowns_tab() const { return crowns_tab_; }

private:
    Tab FindTab(const char* button, const char* page);
    void GoToSchool();
    void RunTutorial();

    engine::Widget* icon_;  // owned by the layout
    Tab bonus_tab_, crowns_tab_;
    CrownPage crowns_;
    GameControlObject school_;
};
