#pragma once
#include "engine/ui/Widget.h"
#include "Implementary/GameObject/GameObject.h"
#include "Implementary/Screen/Play/GameView.h"

// The shop room. Its view is still to come.
class GameTessaray : public GameView {
public:
    using GameView::GameView;

    // Menus that open out of the room's buttons.
    engine::Widget* menu_turnover() const { return menu_turnover_; }
    bool is_show_menu_turnover() const { return menu_turnover_ && menu_turnover_->visible(); }
    engine::Widget* menu_tessaray_info() const { return menu_tessaray_info_; }
    bool is_show_menu_tessaray_info() const { return menu_tessaray_info_ && menu_tessaray_info_->visible(); }
    engine::Widget* menu_tessaray_level() const { return menu_tessaray_level_; }
    bool is_show_menu_tessaray_level() const {
        return menu_tessaray_level_ && menu_tessaray_level_->visible();
    }
    void ExitTurnoverMenu() {}
    void ExitTessarayInfoMenu() {}
    void ExitTessarayLevelMenu() {}

    bool IsLockUI() const { return false; }  // the room's own touches
    void UnlockUI() {}
    bool QuitUI() { return false; }  // true when a menu was open
    void ShowUI() {}
    void HideUI() {}
    void RefreshLayout() {}

    // What tutorials point at, and what they do in place of the touched control.
    engine::Widget* img_decoration() const { return nullptr; }
    engine::Widget* img_tessaray_info() const { return nullptr; }
    engine::Widget* img_turnover() const { return nullptr; }
    engine::Widget* img_turnover_reward() const { return nullptr; }
    engine::Widget* img_menu_tessaray_info_icon() const { return nullptr; }
    GameObject& img_guest_tips() { return img_guest_tips_; }
    GameObject& img_menu_turnover() { return img_menu_turnover_; }
    engine::Node* GetFirstDecoration() const { return nullptr; }
    engine::Node* GetFirstTurnoverReward() const { return nullptr; }

private:
    engine::Widget *menu_turnover_ = nullptr, *menu_tessaray_info_ = nullptr,
                   *menu_tessaray_level_ = nullptr;  // owned by the layout
    GameObject img_guest_tips_, img_menu_turnover_;
};
