/*
 * Declares a view with two exclusive states, menu and handle, each with an Enter and Exit pair
 * that shows or hides its own nodes. RefreshData starts in the menu, and a tap on the make-over
 * button leads to the handle. The widgets found in InitView are used by all later calls, so it has
 * to run first.
 */
#pragma once
#include "Implementary/GameObject/GameObject.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

// The player's make-over: a menu with her beauty value, and the handle where make-up is tried on. OK saves
// what she wears.
class GameMakeoverView : public ViewLogic {
public:
    using ViewLogic::ViewLogic;

    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;
    void Close() override;

    void EnterMenu();
    void ExitMenu();
    // Shows the player's node, which ExitMenu has hidden; call it after ExitMenu, not before.
    void EnterMakeoverHandle();
    void ExitMakeoverHandle();
    void EnterBuffMenu();
    void ExitBuffMenu() { hide_img_buff_menu(); }
    void RefreshBuffMenu() {}

    // Both follow whether the worn make-up differs from the saved one.
    void CheckResetBtn();
    void CheckOkBtn();

    void LockUI();
    void UnlockUI();

    void show_layout_menu() { SetShown(layout_menu_, true); }
    void hide_layout_menu() { SetShown(layout_menu_, false); }
    void show_node_makeover_menu() { node_makeover_menu_.SetVisible(true); }
    void hide_node_makeover_menu() { node_makeover_menu_.SetVisible(false); }
    bool is_show_node_makeover_menu() const { return IsShown(node_makeover_menu_.node()); }
    void show_img_reset() { img_reset_.SetVisible(true); }
    void hide_img_reset() { img_reset_.SetVisible(false); }
    void show_img_ok() { img_ok_.SetVisible(true); }
    void hide_img_ok() { img_ok_.SetVisible(false); }
    void show_img_buff_menu() { SetShown(img_buff_menu_, true); }
    void hide_img_buff_menu() { SetShown(img_buff_menu_, false); }
    // The menu and the handle both use this node, so the last call decides whether she is seen.
    void show_node_role() { node_role_.SetVisible(true); }
    void hide_node_role() { node_role_.SetVisible(false); }

    engine::ListView* scroll_makeover_submenu() const { return scroll_makeover_submenu_; }
    engine::Widget* menu_makeover_cell_template() const { return menu_makeover_cell_template_; }

private:
    // False when no player could be held; the caller then skips the lock and the buttons.
    bool ShowPlayer();
    void CheckBtns();
    void OnMakeover();
    void OnReset();
    void OnOk();

    // Owned by the layout.
    engine::Node* layout_menu_ = nullptr;
    GameObject node_makeover_menu_;
    engine::ListView* scroll_makeover_submenu_ = nullptr;
    engine::Widget* menu_makeover_cell_template_ = nullptr;
    // Wrapped as objects, not plain nodes, because the code also needs their initial position, as
    // CheckResetBtn does.
    GameObject img_reset_, img_ok_;
    engine::Node* img_buff_menu_ = nullptr;
    GameObject node_role_;
};
