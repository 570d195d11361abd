/*
 * Shows a message box with an OK, a yes and no, or an unlock button, optionally with an ad inside,
 * and runs a separate replay menu. The requests end in Show, which stores the callbacks, resets
 * the layout and pops the parts in. A press goes through AnswerWith and HideMsg to
 * HideMsgComplete, which runs the callback for that answer. Each showing and each hiding raises
 * stage_, and steps queued with RunLaterInBox lapse once it has moved on, so that one box can
 * replace another halfway.
 */
#include "Implementary/Screen/Msgbox/MsgBoxView.h"

#include <utility>

#include "engine/action/Actions.h"
#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/Screen/Shared/AdPanel.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/GameAudioManager.h"
#include "Shared/Services/PlatformInterface.h"

using namespace engine;

namespace {

constexpr float kButtonsLockTime = 1.0f;  // after a request
constexpr float kButtonsDelay = 0.2f;
constexpr Color3 kTextColor{222, 125, 145};

GameStringTbl& Strings() {
    return *GameStringTbl::SharedGameStringTbl();
}

}  // namespace

// --- Requests

void MsgBoxView::ShowMsgWithOk(const std::string& text, Callback on_ok, bool native_ad, bool pop_ad) {
    // The OK callback takes the place of the yes callback and there is none for no, so leaving
    // such a box through the close button runs nothing.
    Show(text, Buttons::kOk, std::move(on_ok), nullptr, native_ad, pop_ad);
}

void MsgBoxView::ShowMsgWithOk(EStringId id, Callback on_ok, bool native_ad, bool pop_ad) {
    ShowMsgWithOk(Strings().str_without_sign(id), std::move(on_ok), native_ad, pop_ad);
}

void MsgBoxView::ShowMsgWithOk(EStringId id, int number, Callback on_ok, bool native_ad, bool pop_ad) {
    ShowMsgWithOk(Strings().sign_str(id, number), std::move(on_ok), native_ad, pop_ad);
}

void MsgBoxView::ShowMsgWithYN(const std::string& text, Callback on_yes, Callback on_no, bool native_ad,
                               bool pop_ad) {
    Show(text, Buttons::kYesNo, std::move(on_yes), std::move(on_no), native_ad, pop_ad);
}

void MsgBoxView::ShowMsgWithYN(EStringId id, Callback on_yes, Callback on_no, bool native_ad, bool pop_ad) {
    ShowMsgWithYN(Strings().str_without_sign(id), std::move(on_yes), std::move(on_no), native_ad, pop_ad);
}

void MsgBoxView::ShowMsgWithYN(EStringId id, int number, Callback on_yes, Callback on_no, bool native_ad,
                               bool pop_ad) {
    ShowMsgWithYN(Strings().sign_str(id, number), std::move(on_yes), std::move(on_no), native_ad, pop_ad);
}

void MsgBoxView::ShowRateMsg(Callback on_rate) {
    ShowUnlockMsg(15, btn_unlock_rate_, std::move(on_rate));
}

void MsgBoxView::ShowVideoMsg(Callback on_video) {
    ShowUnlockMsg(13, btn_unlock_video_, std::move(on_video));
}

void MsgBoxView::ShowVideoMsgForHandle(Callback on_video) {
    ShowUnlockMsg(20, btn_unlock_video_, std::move(on_video));
}

// Picks the visible buttons itself and clears default_btns_, so that ShowDefalutUI leaves that
// choice alone. This has to happen before the request, because Show sets the flag again for the
// next box. The unlock button answers yes, which is why its callback can travel as the OK
// callback.
void MsgBoxView::ShowUnlockMsg(EStringId id, GameObject& button, Callback on_unlock) {
    default_btns_ = false;
    for (GameObject* other : buttons())
        other->SetVisible(other == &button || other == &btn_close_);
    show_text_msg();
    SetShown(rate_sign_, &button == &btn_unlock_rate_);
    ShowMsgWithOk(Strings().str(id), std::move(on_unlock), false, false);
}

void MsgBoxView::Show(const std::string& text, Buttons kind, Callback on_yes, Callback on_no, bool native_ad,
                      bool pop_ad) {
    // From here on the delayed steps of an earlier box no longer run. Its callbacks are
    // overwritten below without being called.
    ++stage_;
    yes_callback_ = std::move(on_yes);
    no_callback_ = std::move(on_no);
    SetText(text_msg_.text_node(), text);  // first, since an ad makes room for it
    ShowDefalutUI(native_ad, pop_ad);
    // Must follow ShowDefalutUI, which by default makes OK, yes and no all visible; here the ones
    // that do not belong to this kind are taken away.
    if (kind == Buttons::kOk) {
        hide_btn_yes();
        hide_btn_no();
    } else {
        hide_btn_ok();
    }
    // Tests the member, not the parameter: an ad may have been asked for and not obtained, and
    // then the box keeps its background.
    if (native_ad_) hide_img_bg();

    PopIn(board_, 0);
    // The text is hidden at once and fades in after 0.2 seconds, unless the box has been answered
    // or replaced by then.
    if (is_show_text_msg()) {
        hide_text_msg();
        RunLaterInBox(kButtonsDelay, [this] {
            Common::SharedActionCollection()->FadeInNode(text_msg_.node(), true, 0.6f, nullptr, true);
        });
    }
    // Only buttons left visible by the steps above are animated. Beside an ad the close button is
    // there from the start, without popping in.
    for (GameObject* button : buttons()) {
        const bool stays = native_ad_ && button == &btn_close_;
        if (IsShown(button->node()) && !stays) PopIn(*button, kButtonsDelay);
    }
    // ShowDefalutUI has locked the buttons, and they stay so for the first second. If the box is
    // hidden or replaced earlier, this unlocking lapses and cannot free the buttons of a box that
    // is closing.
    RunLaterInBox(kButtonsLockTime, [this] { UnlockockBtns(); });
    default_btns_ = true;
    Common::SharedAudio()->PlayEffect(kSoundPanelOpen);
}

void MsgBoxView::ShowDefalutUI(bool native_ad, bool pop_ad) {
    show_msg_bg();
    hide_bg();
    show_img_bg();
    if (default_btns_) {
        for (GameObject* button : buttons())
            button->SetVisible(button == &btn_ok_ || button == &btn_yes_ || button == &btn_no_);
        show_text_msg();
        hide_rate_sign();
    }
    // An animation of the previous box may have left the board or a button at some other scale,
    // and popping in should start from the normal one.
    board_.GoInitialScale();
    for (GameObject* button : buttons()) {
        button->StopAll();  // with it the answer to the box that this one replaces
        button->GoInitialScale();
    }
    // The layout without an ad comes first; HandleNativeAd changes it only when an ad is really
    // there.
    RefreshLayoutForNative();
    LockBtns();

    PlatformInterface* platform = Common::SharedPlatform();
    if (pop_ad) platform->ShowPopADBegin(false, nullptr);
    // Remembers whether the previous box had an ad and clears the flag, which HandleNativeAd may
    // set again. The platform's ad is then hidden only if the old box had one and the new one has
    // none; when both have one it stays up.
    const bool had_ad = std::exchange(native_ad_, false);
    if (native_ad) HandleNativeAd();
    if (had_ad && !native_ad_) platform->HideNativeAd();  // of the box that this one replaces
    // Uses plain RunLater on purpose: the end call has to follow its begin call even when the box
    // is answered or replaced within the 0.8 seconds.
    if (pop_ad) RunLater(this, 0.8f, [platform] { platform->ShowPopADEnd(false); });
}

void MsgBoxView::PopIn(GameObject& object, float delay) {
    Common::SharedActionCollection()->NodeCuteAppear(object.node(), nullptr, delay, true, false);
}

// --- Answers

void MsgBoxView::AnswerWith(Answer answer) {
    // Stored before the hiding starts, because HideMsgComplete reads it only after the closing
    // animation.
    answer_ = answer;
    HideMsg();
}

void MsgBoxView::HandleYesBtn() {
    AnswerWith(kYes);
}

void MsgBoxView::HideMsg() {
    // Stops what Show still has queued, so that the text does not fade in and the buttons do not
    // unlock while the box is closing.
    ++stage_;
    Common::SharedAudio()->PlayEffect(kSoundPanelClose);
    LockBtns();
    ActionCollection* actions = Common::SharedActionCollection();
    for (GameObject* button : buttons()) {
        if (!IsShown(button->node())) continue;
        if (button != &btn_unlock_rate_ && button != &btn_unlock_video_) button->GoInitialScale();
        actions->NodeCuteDisAppear(button->node(), nullptr, 0, true, false);
    }
    if (is_show_text_msg())
        actions->FadeOutNode(text_msg_.node(), 0.4f, Call([this] { hide_text_msg(); }), true);

    // Without an ad the end of the board's animation leads to HideMsgComplete. With one the board
    // stays still and a timer of half a second does it instead; that timer takes the stage raised
    // above, so a new box in the meantime cancels it.
    if (!native_ad_) {
        actions->NodeCuteDisAppear(
            board_.node(), [this] { HideMsgComplete(); }, 0.1f, true, false);
        return;
    }
    RunLaterInBox(0.5f, [this] {
        hide_bg();
        HideMsgComplete();
    });
}

void MsgBoxView::HideMsgComplete() {
    // Hidden before the callback runs, since afterwards this could hide a box that the callback
    // has just opened.
    hide_msg_bg();
    // Out of the view before it runs: it may open the next box.
    const Callback callback = std::move(answer_ == kYes ? yes_callback_ : no_callback_);
    // Both are cleared, also the one that was not chosen, so that nothing it captured is kept
    // until the next request.
    yes_callback_ = no_callback_ = nullptr;
    // Tells whether the callback opened another box: if the stage is 2 here, Show makes it 3, and
    // the cleanup below is skipped so that it does not take away the new box's ad or unlock its
    // buttons early.
    const int stage = stage_;
    if (callback) callback();
    if (stage != stage_) return;  // the ad and the buttons are the next box's
    native_ad_ = false;
    Common::SharedPlatform()->HideNativeAd();
    UnlockockBtns();
}

// --- Ad inside the box

void MsgBoxView::HandleNativeAd() {
    OfferNativeAdOn(panel_ad_) ? RefreshLayoutForAd() : RefreshLayoutForNative();
}

void MsgBoxView::RefreshLayoutForAd() {
    Text* text = text_msg_.text_node();
    // Leaves native_ad_ false, so the box goes on as one without an ad.
    if (!text || !panel_ad_) return;
    text->SetAnchor({0.5f, 0.4f});
    text->SetAlign(AlignX::kCenter, AlignY::kBottom);
    text->SetTextColor(Color3::kWhite);
    PlaceAboveAd(text, panel_ad_);
    // OK, yes and no are all moved, whichever is visible. The close and unlock buttons keep their
    // places.
    for (const GameObject* button : {&btn_ok_, &btn_yes_, &btn_no_})
        PlaceBelowAd(button->node(), panel_ad_);
    // Set only once everything is in place; Show and HideMsg choose their way of opening and
    // closing by it.
    native_ad_ = true;
}

// Undoes RefreshLayoutForAd: anchor, alignment, colour and the positions of the text and the three
// buttons. What one of the two changes, the other has to change as well, or a box after an ad
// would keep traces of it.
void MsgBoxView::RefreshLayoutForNative() {
    if (Text* text = text_msg_.text_node()) {
        text->SetAnchor({0.5f, 0.5f});
        text->SetAlign(AlignX::kCenter, AlignY::kCenter);
        text->SetTextColor(kTextColor);
    }
    for (GameObject* object : {&text_msg_, &btn_ok_, &btn_yes_, &btn_no_})
        object->GoInitialPos();
}

// --- Replay menu

void MsgBoxView::EnterReplay(EStringId id, Callback on_free, Callback on_buy, Callback on_close) {
    SetText(replay_.dialog().node(), "Text_msg", id);
    // The player is offered one way only: the free replay when a video can be shown, otherwise the
    // paid one. Both buttons get their listeners either way.
    const bool free = Common::SharedPlatform()->can_video_ad_show();
    SetShown(img_replay_free_, free);
    SetShown(img_replay_buy_, !free);
    AddTouchListenerNormal(img_replay_free_, std::move(on_free), true, kSoundButton, 0);
    AddTouchListenerNormal(img_replay_buy_, std::move(on_buy), true, kSoundButton, 0);
    replay_declined_ = std::move(on_close);
    AddTouchListenerNormal(
        replay_.panel(), [this] { DeclineReplay(); }, true, -1, 0);
    replay_.Enter(replay_.home());
}

void MsgBoxView::ExitReplay(Callback on_done) {
    replay_.Exit(replay_.home(), std::move(on_done));
}

// Does nothing unless the menu is open. The callback is copied first because it may call
// EnterReplay, which overwrites replay_declined_ while the callback is still running. Closing the
// menu is left to the callback, through ExitReplay.
void MsgBoxView::DeclineReplay() {
    const Callback declined = replay_declined_;  // it may offer again
    if (declined && replay_.is_open()) declined();
}

// --- Life of the view

void MsgBoxView::InitView(Node* root) {
    if (!GAME_CHECK(root, "KXMessageBoxScreen: ui::Layout* null !")) return;
    backdrop_ = GetChild<Panel>(root, "Panel_bg");
    Panel* board = GetChild<Panel>(backdrop_, "Panel_board");
    board_.InitObj(board, true);
    img_bg_ = GetChild<ImageBox>(board, "Image_bg");
    panel_ad_ = GetChild<Panel>(board, "Panel_ad");
    SetShown(panel_ad_, UserInfo::SharedUserInfo()->is_debug());  // so that its place can be seen
    btn_ok_.InitObj(GetChild<ImageBox>(board, "Image_ok"), true);
    btn_yes_.InitObj(GetChild<ImageBox>(board, "Image_yes"), true);
    btn_no_.InitObj(GetChild<ImageBox>(board, "Image_no"), true);
    btn_close_.InitObj(GetChild<ImageBox>(board, "Image_close"), true);
    btn_unlock_rate_.InitObj(GetChild<ImageBox>(board, "Image_unlock_rate"), true);
    btn_unlock_video_.InitObj(GetChild<ImageBox>(board, "Image_unlock_video"), true);
    text_msg_.InitObj(GetChild<Text>(board, "Text_content"), true);
    rate_sign_ = GetChild<Node>(board, "Node_rate");

    // The replay menu hangs on the root and not on the message box's panel, so it can be shown and
    // hidden independently of the box.
    Panel* replay = GetChild<Panel>(root, "Panel_replay");
    ImageBox* menu = GetChild<ImageBox>(replay, "Image_replay_menu");
    img_replay_free_ = GetChild<ImageBox>(menu, "Image_replay_free");
    img_replay_buy_ = GetChild<ImageBox>(menu, "Image_replay_buy");
    replay_.Init(replay, menu, {img_replay_free_, img_replay_buy_});
}

void MsgBoxView::RefreshData() {
    const struct {
        const GameObject& button;
        EStringId text;
    } words[] = {
        {btn_ok_, 279}, {btn_yes_, 277}, {btn_no_, 278}, {btn_unlock_video_, 275}, {btn_unlock_rate_, 276}};
    for (const auto& [button, text] : words)
        SetText(button.node(), "Text_words", text);
    hide_msg_bg();

    SetText(GetChild2<Text>(replay_.dialog().node(), "Image_title", "Text_title"), 171);
    const Vec2 factor{1.6f, 1.5f}, place{0.5f, 0.54f};
    SetTextWith9SpirteParent(GetChild<Text>(img_replay_free_, "Text_name"), Strings().str(268), factor,
                             place);
    // The label takes its number from kReplayStamps, so it follows a change of that constant.
    SetTextWith9SpirteParent(GetChild<Text>(img_replay_buy_, "Text_name"),
                             Strings().sign_str(269, EconomyManager::kReplayStamps), factor, place);
    hide_replay();
}

// A box may be popping up already: the phone answers when it likes.
void MsgBoxView::Open() {
    // A visible box is still under the lock set by ShowDefalutUI, and its own timer will lift it.
    if (!is_show_msg_bg()) UnlockockBtns();
    for (GameObject* button : buttons()) {
        Node* node = button->node();
        if (!node) continue;
        // The current scale may belong to a pop-in under way. It is saved, replaced by the normal
        // one for the binding, and put back so that the animation does not jump.
        const Vec2 scale{node->scale_x(), node->scale_y()};
        button->GoInitialScale();  // the binding takes it for the size at rest
        // No and close count as no; OK, yes and the two unlock buttons count as yes.
        const Answer answer = button == &btn_no_ || button == &btn_close_ ? kNo : kYes;
        AddTouchListener(
            button->widget_node(), [this, answer] { AnswerWith(answer); }, true, kSoundButton);
        node->SetScale(scale.x, scale.y);
    }
}

// Visibility, locking, animation and listeners all run over this list. A button added here gets
// all of them, is hidden by default, and answers yes unless Open says otherwise.
std::array<GameObject*, 6> MsgBoxView::buttons() {
    return {&btn_ok_, &btn_yes_, &btn_no_, &btn_close_, &btn_unlock_rate_, &btn_unlock_video_};
}

void MsgBoxView::SetBtnsEnabled(bool enabled) {
    for (GameObject* button : buttons())
        SetEnabled(button->widget_node(), enabled);
}

// The stage is noted when the step is queued and compared when it is due: a step queued at stage 5
// does nothing if HideMsg has made it 6.
void MsgBoxView::RunLaterInBox(float seconds, Callback step) {
    RunLater(this, seconds, [this, stage = stage_, step = std::move(step)] {
        if (stage == stage_) step();
    });
}
