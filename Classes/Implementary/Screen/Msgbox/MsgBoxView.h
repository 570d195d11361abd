#pragma once
#include <array>
#include <functional>
#include <string>

#include "engine/ui/ImageBox.h"
#include "engine/ui/Panel.h"
#include "Implementary/GameObject/GameObject.h"
#include "Implementary/Screen/Shared/PopUp.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

// The message box of the whole game, and the menu that offers another try of a level.
//
// One callback of a box runs, once, when the box has closed: the first for OK, Yes, rate and video, the
// second for No and close. It may open the next box. A request replaces the box that shows, whose callbacks
// then never run. Empty callbacks are fine.
class MsgBoxView : public ViewLogic {
public:
    using ViewLogic::ViewLogic;

    // A text by its id loses its "#", or gets the number in its place. The two flags ask for an ad inside the
    // box and for one that pops up while the box opens.
    void ShowMsgWithOk(const std::string& text, Callback on_ok, bool native_ad, bool pop_ad);
    void ShowMsgWithOk(EStringId id, Callback on_ok, bool native_ad, bool pop_ad);
    void ShowMsgWithOk(EStringId id, int number, Callback on_ok, bool native_ad, bool pop_ad);
    void ShowMsgWithYN(const std::string& text, Callback on_yes, Callback on_no, bool native_ad, bool pop_ad);
    void ShowMsgWithYN(EStringId id, Callback on_yes, Callback on_no, bool native_ad, bool pop_ad);
    void ShowMsgWithYN(EStringId id, int number, Callback on_yes, Callback on_no, bool native_ad,
                       bool pop_ad);
    // Unlock something by rating the game or by watching a video.
    void ShowRateMsg(Callback on_rate);
    void ShowVideoMsg(Callback on_video);
    void ShowVideoMsgForHandle(Callback on_video);

    void HandleYesBtn();  // as if the player had pressed Yes
    void HideMsg();       // with the answer that is recorded

    // Another try, free for a video or paid. The callbacks run at once on touch, and the menu stays until
    // ExitReplay.
    void EnterReplay(EStringId id, Callback on_free, Callback on_buy, Callback on_close);
    void ExitReplay(Callback on_done);
    void DeclineReplay();  // as if the player had touched beside the menu
    bool IsReplayOffered() const { return replay_.is_open(); }

    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;

    // Steps of the requests.
    void ShowDefalutUI(bool native_ad, bool pop_ad);
    void HideMsgComplete();
    void LockBtns() { SetBtnsEnabled(false); }
    void UnlockockBtns() { SetBtnsEnabled(true); }
    void HandleNativeAd();
    void RefreshLayoutForNative();  // no ad: everything in its own place
    void RefreshLayoutForAd();      // text above the ad, buttons below it

    void show_msg_bg() { SetShown(backdrop_, true); }
    void hide_msg_bg() { SetShown(backdrop_, false); }
    bool is_show_msg_bg() const { return IsShown(backdrop_); }
    void hide_bg() { board_.SetVisible(false); }
    void show_img_bg() { SetShown(img_bg_, true); }
    void hide_img_bg() { SetShown(img_bg_, false); }
    void show_btn_ok() { btn_ok_.SetVisible(true); }
    void hide_btn_ok() { btn_ok_.SetVisible(false); }
    bool is_show_btn_ok() const { return IsShown(btn_ok_.node()); }
    void show_btn_yes() { btn_yes_.SetVisible(true); }
    void hide_btn_yes() { btn_yes_.SetVisible(false); }
    bool is_show_btn_yes() const { return IsShown(btn_yes_.node()); }
    void show_btn_no() { btn_no_.SetVisible(true); }
    void hide_btn_no() { btn_no_.SetVisible(false); }
    bool is_show_btn_no() const { return IsShown(btn_no_.node()); }
    void show_btn_close() { btn_close_.SetVisible(true); }
    void hide_btn_close() { btn_close_.SetVisible(false); }
    bool is_show_btn_close() const { return IsShown(btn_close_.node()); }
    void show_btn_unlock_rate() { btn_unlock_rate_.SetVisible(true); }
    void hide_btn_unlock_rate() { btn_unlock_rate_.SetVisible(false); }
    bool is_show_btn_unlock_rate() const { return IsShown(btn_unlock_rate_.node()); }
    void show_btn_unlock_video() { btn_unlock_video_.SetVisible(true); }
    void hide_btn_unlock_video() { btn_unlock_video_.SetVisible(false); }
    bool is_show_btn_unlock_video() const { return IsShown(btn_unlock_video_.node()); }
    void show_text_msg() { text_msg_.SetVisible(true); }
    void hide_text_msg() { text_msg_.SetVisible(false); }
    bool is_show_text_msg() const { return IsShown(text_msg_.node()); }
    void show_rate_sign() { SetShown(rate_sign_, true); }
    void hide_rate_sign() { SetShown(rate_sign_, false); }
    void show_replay() { replay_.SetVisible(true); }
    void hide_replay() { replay_.SetVisible(false); }
    void show_img_replay_free() { SetShown(img_replay_free_, true); }
    void hide_img_replay_free() { SetShown(img_replay_free_, false); }
    void show_img_replay_buy() { SetShown(img_replay_buy_, true); }
    void hide_img_replay_buy() { SetShown(img_replay_buy_, false); }
    const GameObject& btn_yes() const { return btn_yes_; }

private:
    enum Answer { kYes, kNo };
    enum class Buttons { kOk, kYesNo };

    std::array<GameObject*, 6> buttons();
    void Show(const std::string& text, Buttons buttons, Callback on_yes, Callback on_no, bool native_ad,
              bool pop_ad);
    void ShowUnlockMsg(EStringId id, GameObject& button, Callback on_unlock);
    void PopIn(GameObject& object, float delay);
    void AnswerWith(Answer answer);
    void SetBtnsEnabled(bool enabled);
    void RunLaterInBox(float seconds, Callback step);

    // Widgets are owned by the layout.
    bool default_btns_ = true;  // the next show resets the buttons; the unlock boxes bring their own
    bool native_ad_ = false;    // an ad lies inside the box
    engine::Panel* backdrop_ = nullptr;
    GameObject board_;
    engine::ImageBox* img_bg_ = nullptr;
    engine::Panel* panel_ad_ = nullptr;
    GameObject btn_ok_, btn_yes_, btn_no_, btn_close_, btn_unlock_rate_, btn_unlock_video_;
    GameObject text_msg_;
    engine::Node* rate_sign_ = nullptr;
    PopUp replay_;
    engine::ImageBox *img_replay_free_ = nullptr, *img_replay_buy_ = nullptr;
    Callback replay_declined_;
    Answer answer_ = kYes;
    Callback yes_callback_, no_callback_;
    int stage_ = 0;  // counts openings and closings: later steps of an earlier one are void
};
