#pragma once
#include <memory>

#include "engine/ui/Widget.h"
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/GameObject/GameObject.h"
#include "Implementary/Screen/Shared/FrameChain.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

class AchievementPanel;
class ComplexionPanel;
class DayWorkPanel;
class NamePanel;
class PlayerDetailPanel;
class RightButtons;
class TrainingPanel;
class WealthCounter;

// The heads-up display: the player's icon and name, coins and stamps, the way back, and the player's panels.
class PlayerInfoView : public ViewLogic {
public:
    explicit PlayerInfoView(EViewId id);
    ~PlayerInfoView() override;

    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;
    void Close() override;

    void RefreshPlayInfo();  // the crown, the marks and the name
    // Only an animated counter has an end to tell of.
    void RefreshCoins(bool animated = false, Callback done = nullptr);
    void RefreshStamps(bool animated = false, Callback done = nullptr);
    void RefreshOnlineReward();  // counts down until it is due
    void SetPlayerIconMark(bool marked);
    void SetAchievementMark(bool marked);
    void SetDayworkMark(bool marked);
    void SetOnlineRewardMark(bool marked);

    // Leaves the running screen for the one above it, or the menu of a shop for the screen's first one.
    void HandleBtnBackLogic();

    void LockUI() { SetLocked(true); }  // all but the icon and the name plate
    void UnlockUI() { SetLocked(false); }
    bool QuitUI();  // closes every panel but the name's; true when one was open
    void ShowUI();
    void HideUI();
    void ShowSystemUI();  // the back button and the three on the right
    void HideSystemUI();
    void EnterToolsUI() { show_player_info(); }
    void ExitToolsUI() { hide_player_info(); }
    // done belongs to the slide of the time gift, and doesn't run when that has none to make.
    void EnterRightBtns(Callback done = nullptr);
    void ExitRightBtns(Callback done = nullptr);

    // The player's card
    void EnterPlayerDetail();
    void ExitPlayerDetail(Callback done);  // not when it is closed
    void RefreshPlayerDetail();
    void SelectPlayerDetailFunction();
    void SelectPlayerDetailDisplay();

    void EnterComplexion(Callback chosen);
    void ExitComplexion(Callback done);  // also when it is closed
    void SelectPlayerComplexion(EPlayerComplexionType tone);
    void RefreshPlayerComplexion();

    void EnterName(Callback renamed = nullptr,
                   Callback cancelled = nullptr);  // nothing before tutorial 8 is passed
    void ExitName(Callback done);
    bool CheckFieldPlayerName() const;

    void EnterTraining();
    void ExitTraining();
    void RefreshCourses();

    void EnterAchievement();
    void ExitAchievement();
    void RefreshAchievement();

    void EnterDayWork();
    void ExitDayWork();
    void RefreshDayWork();
    void LockDayWorkRewardBtns();
    void UnockDayWorkRewardBtns();
    bool IsDayWorkBoxOpening() const;

    // What tutorials point at, what panels grow out of, and what the back key asks.
    engine::Widget* img_player_icon() const { return nodes_.icon; }
    engine::Widget* img_player_name() const { return nodes_.name_plate; }
    engine::Widget* img_player_purchase() const { return nodes_.purchase; }
    engine::Widget* img_player_back() const { return nodes_.back; }
    GameObject& img_player_achievement();
    GameObject& img_player_work();
    GameObject& ani_player_detail_training();
    GameObject& node_training();
    engine::Widget* player_detail() const { return nodes_.detail; }
    engine::Widget* training() const { return nodes_.training; }
    engine::Widget* achievement() const { return nodes_.achievement; }
    engine::Widget* day_work() const { return nodes_.day_work; }
    engine::Widget* complexion() const { return nodes_.complexion; }

    void show_player_info() { SetShown(nodes_.group, true); }
    void hide_player_info() { SetShown(nodes_.group, false); }
    void show_img_player_icon() { SetShown(nodes_.icon, true); }
    void hide_img_player_icon() { SetShown(nodes_.icon, false); }
    void show_img_player_icon_add() { SetShown(nodes_.crown, true); }
    void hide_img_player_icon_add() { SetShown(nodes_.crown, false); }
    void show_img_player_coin_bg() { SetShown(nodes_.coins, true); }
    void hide_img_player_coin_bg() { SetShown(nodes_.coins, false); }
    void show_img_player_stamp_bg() { SetShown(nodes_.stamps, true); }
    void hide_img_player_stamp_bg() { SetShown(nodes_.stamps, false); }
    void show_img_player_purchase() { SetShown(nodes_.purchase, true); }
    void hide_img_player_purchase() { SetShown(nodes_.purchase, false); }
    void show_img_player_back() { SetShown(nodes_.back, true); }
    void hide_img_player_back() { SetShown(nodes_.back, false); }
    void show_img_player_achievement() { SetShown(nodes_.achievement_button, true); }
    void hide_img_player_achievement() { SetShown(nodes_.achievement_button, false); }
    bool is_show_img_player_achievement() const { return IsShown(nodes_.achievement_button); }
    void show_img_player_work() { SetShown(nodes_.work_button, true); }
    void hide_img_player_work() { SetShown(nodes_.work_button, false); }
    bool is_show_img_player_work() const { return IsShown(nodes_.work_button); }
    void show_img_time_gift() { SetShown(nodes_.gift_button, true); }
    void hide_img_time_gift() { SetShown(nodes_.gift_button, false); }
    bool is_show_img_time_gift() const { return IsShown(nodes_.gift_button); }
    void show_player_detail() { SetShown(nodes_.detail, true); }
    void hide_player_detail() { SetShown(nodes_.detail, false); }
    bool is_show_player_detail() const { return IsShown(nodes_.detail); }
    void show_img_player_detail_icon_add() { SetShown(nodes_.detail_crown, true); }
    void hide_img_player_detail_icon_add() { SetShown(nodes_.detail_crown, false); }
    void show_img_player_detail_function_select() { SetShown(nodes_.bonus_mark, true); }
    void hide_img_player_detail_function_select() { SetShown(nodes_.bonus_mark, false); }
    void show_img_player_detail_display_select() { SetShown(nodes_.crowns_mark, true); }
    void hide_img_player_detail_display_select() { SetShown(nodes_.crowns_mark, false); }
    void show_node_player_detail_function() { SetShown(nodes_.bonus_page, true); }
    void hide_node_player_detail_function() { SetShown(nodes_.bonus_page, false); }
    void show_node_player_detail_display() { SetShown(nodes_.crowns_page, true); }
    void hide_node_player_detail_display() { SetShown(nodes_.crowns_page, false); }
    void show_training() { SetShown(nodes_.training, true); }
    void hide_training() { SetShown(nodes_.training, false); }
    bool is_show_training() const { return IsShown(nodes_.training); }
    void show_achievement() { SetShown(nodes_.achievement, true); }
    void hide_achievement() { SetShown(nodes_.achievement, false); }
    bool is_show_achievement() const { return IsShown(nodes_.achievement); }
    void show_day_work() { SetShown(nodes_.day_work, true); }
    void hide_day_work() { SetShown(nodes_.day_work, false); }
    bool is_show_day_work() const { return IsShown(nodes_.day_work); }
    void show_complexion() { SetShown(nodes_.complexion, true); }
    void hide_complexion() { SetShown(nodes_.complexion, false); }
    bool is_show_complexion() const { return IsShown(nodes_.complexion); }
    void show_name() { SetShown(nodes_.name, true); }
    void hide_name() { SetShown(nodes_.name, false); }

private:
    void BorrowNodes();
    void SetLocked(bool locked);
    bool IsBoardShown() const;  // any panel but the name's
    void LieOnTop();

    // Owned by the layout. The first are the front's own; the rest belong to its subjects.
    struct Nodes {
        engine::Node *group, *crown;
        engine::Widget *icon, *name_plate, *purchase, *back;
        engine::Widget *coins, *stamps, *achievement_button, *work_button, *gift_button;
        engine::Widget *detail, *training, *achievement, *day_work, *complexion, *name;
        engine::Node *detail_crown, *bonus_mark, *crowns_mark, *bonus_page, *crowns_page;
    } nodes_{};
    bool is_locked_ = false;
    FrameChain on_top_;

    // From InitView on.
    std::unique_ptr<WealthCounter> coins_, stamps_;
    std::unique_ptr<RightButtons> right_buttons_;
    std::unique_ptr<PlayerDetailPanel> detail_;
    std::unique_ptr<ComplexionPanel> complexion_;
    std::unique_ptr<NamePanel> name_;
    std::unique_ptr<TrainingPanel> training_;
    std::unique_ptr<AchievementPanel> achievements_;
    std::unique_ptr<DayWorkPanel> day_work_;
};
