#pragma once
#include "Implementary/Screen/Shared/DressPanel.h"

class GameEditor;

// What every editor has: the mannequin, the dress menu, the background and the way home. A second base of the
// three views, so that each offers these operations as its own.
class EditorDressing {
public:
    void EnterDressupSubMenu();
    void ExitDressupSubMenu(bool with_sound);
    // With n = 0 the list closes, else it shows the items of cell n - 1.
    void SelectClothMenu(int n) { dress_.SelectColumn(DressPanel::Column::kClothes, n); }
    void SelectAccMenu(int n) { dress_.SelectColumn(DressPanel::Column::kAccessories, n); }
    void SelectTheme(EClothThemeType theme);
    void HandleMenuBackBtn();
    void HandleBackBtn();
    engine::Widget* GetSubThemeBtn(EClothThemeType theme) const { return dress_.themes().button(theme); }
    // No slide of an editor locks anything.
    void LockUI() {}
    void UnlockUI() {}

    engine::ListView* scroll_dressup_submenu() const { return dress_.list(); }
    engine::Panel* menu_dressup_cell_template() const { return dress_.item_template(); }
    void EnterClothes() { show_scroll_dressup_submenu(); }
    void ExitClothes() { hide_scroll_dressup_submenu(); }
    void EnterTheme() { show_node_theme(); }
    void ExitTheme() { hide_node_theme(); }
    void show_scroll_dressup_submenu();
    void hide_scroll_dressup_submenu();
    void show_node_theme() { dress_.themes().SetVisible(true); }
    void hide_node_theme() { dress_.themes().SetVisible(false); }
    bool is_show_node_theme() const { return dress_.themes().visible(); }
    void show_node_dressup_menu() { dress_.menu().SetVisible(true); }
    void hide_node_dressup_menu() { dress_.menu().SetVisible(false); }
    void show_img_menu_acc();
    void hide_img_menu_acc();
    void show_img_menu_back();
    void hide_img_menu_back();

protected:
    using Step = std::function<void()>;

    explicit EditorDressing(ViewLogic& view) : view_(view) {}
    ~EditorDressing() = default;

    // With the view's InitView, RefreshData and Open. CloseDressingRoom goes with its Close.
    void InitDressing(engine::Node* root, Step background_touched);
    void RefreshDressing();
    void OpenDressing(Step to_accessories);
    void CloseDressingRoom();

    // Buttons of the root: one that springs back first, and one that acts at the press.
    void BindButton(const char* name, Step step);
    void BindSwitch(const char* name, Step step);
    void LightSwitch(const char* name, bool on);

    static GameEditor& mannequin();
    static void DeselectCell();
    void ShiftMannequin(float left);  // from its first place

private:
    ViewLogic& view_;
    engine::Node* root_ = nullptr;  // the view's layout
    DressPanel dress_;
    GameObject node_role_;
    engine::Weak<engine::Ref> listed_cell_;  // whose clothes the list shows
};
