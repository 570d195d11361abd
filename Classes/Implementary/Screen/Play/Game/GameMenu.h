#pragma once
#include "engine/ui/ListView.h"
#include "engine/ui/Text.h"
#include "Implementary/Screen/Play/Game/DressingView.h"
#include "Implementary/Screen/Play/Game/Menu/BudgetTitle.h"
#include "Implementary/Screen/Play/Game/Menu/ClothDetail.h"
#include "Implementary/Screen/Play/Game/Menu/OkButton.h"
#include "Implementary/Screen/Play/Game/Menu/SideButtons.h"
#include "Implementary/Screen/Shared/DressPanel.h"
#include "Implementary/Screen/Shared/TipsBalloon.h"

// The dressing menu of the play screen, for the player herself, a customer or a level, and the buttons round
// it. It leads from the arrival through the story to the moment when the outfit is handed in.
class GameMenu : public DressingView {
public:
    using DressingView::DressingView;

    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;
    void Close() override;

    // The whole menu with its buttons. While it is away nothing opens the list or shows a button.
    void EnterUI(Callback done);
    void ExitUI(Callback done);
    void LockUI() { SetControlsEnabled(false); }
    void UnlockUI() { SetControlsEnabled(true); }

    // Columns, list and themes. With n = 0 the list closes, else that of slot n - 1 opens.
    void EnterSubMenu();
    void ExitSubMenu(bool with_sound);
    void SelectClothMenu(int n) { panel_.SelectColumn(DressPanel::Column::kClothes, n); }
    void SelectAccMenu(int n) { panel_.SelectColumn(DressPanel::Column::kAccessories, n); }
    void HandleMenuBackBtn();
    void SelectTheme(EClothThemeType theme) { panel_.SelectTheme(theme); }
    void EnterClothes() { show_scroll_submenu(); }
    void ExitClothes() { hide_scroll_submenu(); }
    void EnterTheme() { show_node_theme(); }
    void ExitTheme() { hide_node_theme(); }

    // What follows the order and the outfit.
    void RefreshMission();
    void RefreshObjective();
    void CheckResetBtn();
    void CheckOkBtn();
    void EnterMissionTips(Callback shown) { tips_.Enter(std::move(shown)); }
    void ExitMissionTips() { tips_.Exit(); }

    // The card of the item that is being held.
    void EnterSkinTips(EGamePropType cell);
    void ExitSkinTips() { hide_img_skin_tips(); }
    void UpdateSkinTipsPos() { detail_.FollowItem(); }
    void ScrollSubMenuListener(int event) { detail_.ScrollSubMenuListener(event); }

    void ClickOkBtnForPlayer();
    bool ClickOkBtnForMission();  // false, and the menu stays, while the order is incomplete
    void HandleBackBtn();         // asks, then leaves

    engine::ListView* scroll_submenu() const { return panel_.list(); }  // items are tagged with their index
    engine::Panel* menu_cell_template() const { return panel_.item_template(); }
    // What tutorials point at.
    engine::Widget* img_tips() const { return tips_.button(); }
    engine::Widget* text_tips() const { return tips_.text(); }
    engine::Widget* img_theme_select() const { return panel_.theme_toggle(); }
    engine::Widget* GetSubThemeBtn(EClothThemeType theme) const { return panel_.themes().button(theme); }
    GameObject& img_ok() { return img_ok_; }
    GameObject& img_back() { return buttons_.img_back; }

    void show_node_title() { node_title_.SetVisible(true); }
    void hide_node_title() { node_title_.SetVisible(false); }
    void show_img_tips() { SetShown(tips_.button(), true); }
    void hide_img_tips() { SetShown(tips_.button(), false); }
    void show_img_mission_tips_bg() { tips_.SetVisible(true); }
    void hide_img_mission_tips_bg() { tips_.SetVisible(false); }
    bool is_show_img_mission_tips_bg() const { return tips_.visible(); }
    void show_node_menu() { panel_.menu().SetVisible(true); }
    void hide_node_menu() { panel_.menu().SetVisible(false); }
    void show_img_menu_acc() { SetShown(panel_.to_accessories(), true); }
    void hide_img_menu_acc() { SetShown(panel_.to_accessories(), false); }
    void show_img_menu_back() { SetShown(panel_.to_clothes(), true); }
    void hide_img_menu_back() { SetShown(panel_.to_clothes(), false); }
    void show_scroll_submenu() { SetShown(panel_.list(), true); }
    void hide_scroll_submenu() { SetShown(panel_.list(), false); }
    void show_node_theme() { panel_.themes().SetVisible(true); }
    void hide_node_theme() { panel_.themes().SetVisible(false); }
    bool is_show_node_theme() const { return panel_.themes().visible(); }
    void show_img_skin_tips() { SetShown(detail_.img_skin_tips(), true); }
    void hide_img_skin_tips() { SetShown(detail_.img_skin_tips(), false); }
    void show_img_back() { buttons_.img_back.SetVisible(true); }
    void hide_img_back() { buttons_.img_back.SetVisible(false); }
    bool is_show_img_back() const { return IsShown(buttons_.img_back.node()); }
    void show_img_camera() { buttons_.img_camera.SetVisible(true); }
    void hide_img_camera() { buttons_.img_camera.SetVisible(false); }
    void show_img_reset() { buttons_.img_reset.SetVisible(true); }
    void hide_img_reset() { buttons_.img_reset.SetVisible(false); }
    void show_img_ok() { img_ok_.SetVisible(true); }
    void hide_img_ok() { img_ok_.SetVisible(false); }
    void show_text_ok_tips() { SetShown(img_ok_.text_ok_tips(), true); }
    void hide_text_ok_tips() { SetShown(img_ok_.text_ok_tips(), false); }
    void show_effect_ok() { SetShown(img_ok_.effect_ok(), true); }
    void hide_effect_ok() { SetShown(img_ok_.effect_ok(), false); }
    void show_img_shopping() { buttons_.img_shopping.SetVisible(true); }
    void hide_img_shopping() { buttons_.img_shopping.SetVisible(false); }

private:
    void game_replay_event(int event) override;
    void game_story_enter(BaseState* state) override;
    void game_start_enter(BaseState* state) override;
    void ArriveAlone();
    void ArriveWithGuest();
    void ArriveInLevel();
    void EndStory();
    void StartDressing();

    void HandleOkBtn();
    void HandleResetBtn();
    void HandleAccBtn();
    void HandleShoppingBtn();
    void GiveUp();

    Callback Unlocking(Callback then);  // the end of a slide
    void SetAway(bool away);
    void SetControlsEnabled(bool enabled);

    BudgetTitle node_title_;
    TipsBalloon tips_;
    DressPanel panel_;
    ClothDetail detail_;
    SideButtons buttons_;
    OkButton img_ok_;
    bool is_away_ = false;  // from the moment when it starts to slide out until it starts to slide in
};
