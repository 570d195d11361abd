#pragma once
#include "engine/ui/Widget.h"
#include "Implementary/GameObject/GameObject.h"
#include "Implementary/Screen/ViewLogic.h"

// The heads-up display with coins, stamps and the player's panels. So far it has its back button; of the rest
// there stands what others ask for.
class PlayerInfoView : public ViewLogic {
public:
    using ViewLogic::ViewLogic;
    void InitView(engine::Node* root) override;

    // Panels that open out of the display's buttons.
    engine::Widget* complexion() const { return complexion_; }
    bool is_show_complexion() const { return complexion_ && complexion_->visible(); }
    engine::Widget* player_detail() const { return player_detail_; }
    bool is_show_player_detail() const { return player_detail_ && player_detail_->visible(); }
    engine::Widget* achievement() const { return achievement_; }
    bool is_show_achievement() const { return achievement_ && achievement_->visible(); }
    engine::Widget* day_work() const { return day_work_; }
    bool is_show_day_work() const { return day_work_ && day_work_->visible(); }
    engine::Widget* training() const { return training_; }
    bool is_show_training() const { return training_ && training_->visible(); }
    void ExitComplexion(Callback done) {}
    void ExitPlayerDetail(Callback done) {}
    void ExitAchievement() {}
    void ExitDayWork() {}
    void ExitTraining() {}
    void EnterPlayerDetail() {}
    void EnterTraining() {}
    void EnterDayWork() {}
    void EnterAchievement() {}
    void EnterName() {}
    // The counters. Only an animated one has an end to tell of.
    void RefreshCoins(bool animated = false, Callback done = nullptr) { FinishCount(animated, done); }
    void RefreshStamps(bool animated = false, Callback done = nullptr) { FinishCount(animated, done); }

    // Leaves the running screen for the one above it.
    void HandleBtnBackLogic();

    void LockUI() { SetBackEnabled(false); }
    void UnlockUI() { SetBackEnabled(true); }
    bool QuitUI() { return false; }  // true when a panel was open
    void ShowUI() {}
    void HideUI() {}

    // What tutorials point at.
    engine::Widget* img_player_icon() const { return nullptr; }
    engine::Widget* img_player_back() const { return img_player_back_; }
    engine::Widget* img_player_name() const { return nullptr; }
    GameObject& img_player_achievement() { return img_player_achievement_; }
    GameObject& img_player_work() { return img_player_work_; }
    GameObject& ani_player_detail_training() { return ani_player_detail_training_; }
    GameObject& node_training() { return node_training_; }

private:
    void SetBackEnabled(bool enabled);
    static void FinishCount(bool animated, const Callback& done) {
        if (animated && done) done();
    }

    engine::Widget* img_player_back_ = nullptr;  // owned by the layout, as the panels
    engine::Widget *complexion_ = nullptr, *player_detail_ = nullptr, *achievement_ = nullptr,
                   *day_work_ = nullptr, *training_ = nullptr;
    GameObject img_player_achievement_, img_player_work_, ani_player_detail_training_, node_training_;
};
