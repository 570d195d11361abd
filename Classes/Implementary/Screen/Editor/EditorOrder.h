#pragma once
#include "engine/base/Weak.h"
#include "Implementary/Screen/Shared/TipsBalloon.h"

namespace engine {
class LoadingBar;
}

class ClothInfo;
class GameDressMission;

// The dress order that the level and the customer editor try out on the mannequin, with its bar and its tips.
// A base of these two views.
class EditorOrder {
public:
    void DressUpCloth(const ClothInfo* cloth);
    void DressDownCloth(const ClothInfo* cloth);

    void EnterTips() { tips_.Enter(); }
    void ExitTips() { tips_.Exit(); }
    void show_node_title() { SetShown(title_, true); }
    void show_img_mission_tips_bg() { tips_.SetVisible(true); }
    void hide_img_mission_tips_bg() { tips_.SetVisible(false); }
    bool is_show_img_mission_tips_bg() const { return tips_.visible(); }

protected:
    ~EditorOrder() = default;

    void InitOrder(const engine::Node* root);
    void BindTips(ViewLogic& view) { tips_.Bind(view); }
    // In place of the one before. It becomes the current one, with nothing worn.
    void StartOrder(int dress_mission_id, int mode, int objective, EStringId tips);
    void DropOrder();
    void ResetOrder();
    void ShowProgress();

    GameDressMission* order() const;   // null before the first row is chosen
    int DefaultAccessoryMenu() const;  // for SelectAccMenu
    engine::Text* heading() const;
    engine::Node* budget_bar() const { return budget_bar_; }

private:
    // Owned by the layout.
    engine::Node *title_ = nullptr, *budget_bar_ = nullptr;
    engine::LoadingBar* bar_ = nullptr;
    engine::Text* progress_ = nullptr;
    TipsBalloon tips_;
    engine::Weak<engine::Ref> order_;  // the collection keeps it
};
