/*
 * Guides the player with forced tips, a pointing hand, toasts and a question about rating the
 * game. A forced tip lays a veil over the screen with a hole at the target; a touch that starts
 * inside the target locks the catcher and runs the step's callback half a second later. Whoever
 * started the tip ends it with EndForceTips, which also gives the stencil back. Toasts are passed
 * to a queue that shows them in turn. InitView must come before everything else, as it finds the
 * widgets; RefreshData then brings the view to its hidden state.
 */
#include "Implementary/Screen/Play/TutorView.h"

#include <algorithm>

#include "engine/ui/Text.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/GameAudioManager.h"
#include "Shared/Tools/ShaderCollection.h"

using namespace engine;

namespace {

constexpr EAudioId kSoundTipTouched = 17;
// The hand lies over the frame and the frame over the tip.
constexpr int kHandZ = 20000, kFrameZ = 18000, kTipZ = 10000;
constexpr float kHoleFactor = 1.4f;  // of the target's size
constexpr float kForceTipDelay = 1.0f, kStepDelay = 0.5f, kHandTipTime = 1.5f;
constexpr float kToastTime = 5.0f;
constexpr float kTipMargin = 50;

constexpr ETextureId kPictureDayWork = 56, kPictureAchievement = 57;
constexpr int kCensusRate = 209;
enum RateAnswer { kRated, kClosed };

// How the hand lies for each direction; a scale of 0 is left as it is.
constexpr struct {
    // The direction is the index. Direction 1 has no rotation and the scale -1, 1, which mirrors
    // the hand; 0, 3 and 7 set a rotation and keep the scale the hand has.
    float rotation;
    Vec2 scale;
} kHands[] = {
    {-45, {}}, {0, {-1, 1}}, {0, {1, 1}}, {135, {}}, {-90, {-1, 1}}, {90, {1, 1}}, {-135, {1, 1}}, {45, {}},
};

// A missing widget is passed over quietly, a missing picture goes through GAME_CHECK; the widget
// then keeps what it showed.
void LoadPicture(const Node* parent, const char* name, const StaticRes* picture) {
    ImageBox* image = ViewLogic::GetChild<ImageBox>(parent, name);
    if (image && GAME_CHECK(picture))
        image->Load(picture->res_file(), static_cast<PictureKind>(picture->res_type()));
}

}  // namespace

// --- Forced tips

void TutorView::StartForceTips(const Rect& target, ETipsHandType hand, ETipsDirection direction,
                               EStringId tip, Callback callback) {
    if (!img_stencil_) return;
    img_stencil_->SetPosition(target.center());
    // The scale has to go on the node that is used as the stencil; without a shader node that is
    // the image itself.
    Node* shape = Common::SharedShaderCollection()->GetRealShaderNode(img_stencil_);
    if (!shape) shape = img_stencil_;
    const Size size = img_stencil_->content_size();
    // A target 200 wide and an image 100 wide give 200 / 100 * 1.4 = 2.8, so the hole is wider
    // than the target. The sizes are divisors, hence the check for zero.
    if (size.width > 0 && size.height > 0)
        shape->SetScale(target.width / size.width * kHoleFactor, target.height / size.height * kHoleFactor);
    // The frame takes the same scale before the hand tips place it, since its offset there is
    // worked out from the scale.
    if (img_frame_) img_frame_->SetScale(shape->scale_x(), shape->scale_y());
    StartForceTips(shape, target, hand, direction, tip, std::move(callback));
}

void TutorView::StartForceTips(Node* stencil, const Rect& target, ETipsHandType hand,
                               ETipsDirection direction, EStringId tip, Callback callback) {
    // Built at the first forced tip and kept for later ones.
    if (!veil_) MakeVeil();
    // A veil exists only if panel_tips_ does, so the code below may use the panel without asking.
    if (!veil_ || !stencil) return;
    target_ = target;
    // Saved before the stencil is moved into the panel's space; EndForceTips puts it back there.
    stencil_home_ = stencil->position();
    veil_->SetStencil(stencil);
    stencil->SetPosition(panel_tips_->ToLocal(target.center()));
    ShowForceTips();
    StartHandTips(target.center(), hand, direction, true);

    step_callback_ = std::move(callback);
    // Locked for the first second, so that a touch meant for the screen before doesn't pass the
    // step unseen.
    catcher_.Lock();
    RunLater(this, kForceTipDelay, [this] { catcher_.UnLock(); });

    // A tip of 0 means no text: the bubble is hidden and the rest skipped.
    SetShown(img_tips_bg_, tip != 0);
    if (tip == 0) return;
    SetText(text_tips_, "");  // stays so when the string is missing
    SetText(text_tips_, tip);
    PlaceTip(target);
}

// Puts the touch catcher inside a clipping node. Inverted clipping draws it everywhere but in the
// stencil's shape, which makes the hole. If the panel or the catcher is missing, veil_ stays null
// and StartForceTips gives up.
void TutorView::MakeVeil() {
    Node* catcher = catcher_.node();
    if (!panel_tips_ || !catcher) return;
    const Size size = catcher->content_size();
    const Vec2 middle{size.width / 2, size.height / 2};
    veil_ = ClippingNode::Create();
    veil_->SetContentSize(size);
    veil_->SetAnchor({0.5f, 0.5f});
    veil_->SetPosition(middle);
    veil_->SetInverted(true);
    veil_->SetAlphaThreshold(0.5f);
    catcher_.SetVisible(true);
    catcher_.SetParent(veil_);
    // The catcher's position now counts from the veil, which has its size, so the middle makes the
    // two cover each other.
    catcher_.GoPos(middle);
    panel_tips_->AddChild(veil_);
}

// Below a high target and above a low one.
void TutorView::PlaceTip(const Rect& target) {
    if (!img_tips_bg_) return;
    const float center = panel_tips_->ToLocal(target.center()).y;
    // The part of the bubble over its anchor: 200 high with the anchor at 0.5 gives 100. It is
    // taken off the screen's height with the margin, so the top stays in view.
    const float above = img_tips_bg_->content_size().height * (1 - img_tips_bg_->anchor().y);
    const float highest = design_size().height - above - kTipMargin;
    const bool high = target.center().y > design_size().height / 2;
    // For a target 100 high, a high one centred at 900 gives 900 - 50 - 300 = 550, a low one at
    // 200 gives 200 + 50 + 200 = 450. The limits 400 and 1000 hold the tip away from the edges,
    // and the highest place is applied last.
    const float y = high ? std::max(center - target.height / 2 - 300, 400.0f)
                         : std::min(center + target.height / 2 + 200, 1000.0f);
    img_tips_bg_->SetPositionY(std::min(y, highest));
}

void TutorView::OnCatcherTouched() {
    const Widget* catcher = catcher_.widget_node();
    // Counts where the touch began, and only while the veil shows.
    if (!IsShown(veil_) || !target_.Contains(catcher->touch_start())) return;
    // Locked at once, so that one step can't be taken twice during the delay.
    catcher_.Lock();
    if (particle_click_) particle_click_->Restart();
    Common::SharedAudio()->PlayEffect(kSoundTipTouched);
    // Works on a copy: the step may start the next forced tip, which overwrites step_callback_
    // while this one is still running.
    RunLater(this, kStepDelay, [step = step_callback_] {
        if (step) step();
    });
}

void TutorView::EndForceTips() {
    HideForceTips();
    EndHandTips();
    // Without a stencil there is nothing to give back, so a second call merely hides again.
    if (!veil_ || !veil_->stencil()) return;
    // Back to its old position first, as the veil lets go of it in the next line and the caller
    // may use the node again.
    veil_->stencil()->SetPosition(stencil_home_);
    veil_->SetStencil(nullptr);
}

void TutorView::ShowForceTips() {
    SetShown(veil_, true);
}

// Hides and locks, but leaves the stencil in the veil; EndForceTips takes it out.
void TutorView::HideForceTips() {
    SetShown(veil_, false);
    catcher_.Lock();
}

// --- The hand

void TutorView::StartHandTips(Vec2 point, ETipsHandType, ETipsDirection direction, bool with_frame) {
    show_tips();
    show_ani_hand();
    if (!ani_hand_) return;
    // The point comes in screen space, the position counts from the hand's parent.
    ani_hand_->SetPosition(ani_hand_->parent()->ToLocal(point));
    if (with_frame && img_frame_) {
        show_img_frame();
        const Size size = img_frame_->content_size();
        // Starts from the hand's position, so both must have the same parent, and moves right and
        // up by half the scaled size: 100 wide at the scale 2.8 gives 140.
        img_frame_->SetPosition(ani_hand_->position() + Vec2{size.width * 0.5f * img_frame_->scale_x(),
                                                             size.height * 0.5f * img_frame_->scale_y()});
    }
    TurnHand(direction);
}

// A direction outside the table leaves the hand as it lies. The caller has made sure that there is
// a hand.
void TutorView::TurnHand(ETipsDirection direction) {
    if (direction < 0 || direction >= static_cast<int>(std::size(kHands))) return;
    const auto& [rotation, scale] = kHands[direction];
    ani_hand_->SetRotation(rotation);
    if (scale != Vec2{}) ani_hand_->SetScale(scale.x, scale.y);
}

void TutorView::EndHandTips() {
    hide_ani_hand();
    hide_img_frame();
    hide_tips();
}

void TutorView::AutoHandTips(Vec2 point, ETipsHandType hand, ETipsDirection direction) {
    // A hand that shows already is left alone, and no second timer is started for it.
    if (is_show_ani_hand()) return;
    StartHandTips(point, hand, direction, false);
    RunLater(this, kHandTipTime, [this] { EndHandTips(); });
}

void TutorView::StartHandTipsForMove(Vec2 from, Vec2 to) {
    show_tips();
    show_ani_hand();
    if (ani_hand_) MoveHandTips(ani_hand_->parent()->ToLocal(from), ani_hand_->parent()->ToLocal(to));
}

void TutorView::MoveHandTips(Vec2 from, Vec2) {
    if (ani_hand_) ani_hand_->SetPosition(from);
}

// --- Toasts

void TutorView::EnterSystemTips(Callback prepare, Callback done) {
    toasts_.Enter(std::move(prepare), std::move(done));
}

void TutorView::ExitSystemTips(Callback done) {
    toasts_.Exit(std::move(done));
}

void TutorView::EnterDayWorkTips(int number) {
    // Runs when the card is free, not now, so the text is that of the moment it is shown. Numbers
    // count from one, the list from zero: number 1 is index 0.
    const auto fill = [this, number] {
        const DayWorkInfo* work = UserInfo::SharedUserInfo()->GetDayWorkList()->day_work_info(number - 1);
        if (!GAME_CHECK(work && work->static_day_work())) return;
        FillSystemTips(271, kPictureDayWork, work->static_day_work()->GetIconRes(), nullptr,
                       work->GetDescribe());
    };
    // The five seconds start when the card is in its place. If another message waits, the queue's
    // own three seconds end it sooner.
    EnterSystemTips(fill, [this] { toasts_.ExitAfter(kToastTime); });
}

void TutorView::EnterAchievementTips(int number) {
    const auto fill = [this, number] {
        const AchievementInfo* achievement =
            UserInfo::SharedUserInfo()->GetAchievementList()->achievement_info(number - 1);
        if (!GAME_CHECK(achievement && achievement->static_achievement())) return;
        FillSystemTips(272, kPictureAchievement, achievement->static_achievement()->GetIconRes(),
                       achievement->GetLevelIconRes(), achievement->GetDescribe());
    };
    EnterSystemTips(fill, [this] { toasts_.ExitAfter(kToastTime); });
}

void TutorView::FillSystemTips(EStringId title, ETextureId picture, const StaticRes* icon,
                               const StaticRes* level, const std::string& text) {
    const Node* toast = toasts_.card();
    SetText(GetChild2<Text>(toast, "Image_title", "Text_title"), title);
    LoadPicture(toast, "Image_system", StaticResTbl::SharedStaticResTbl()->static_res(picture));
    LoadPicture(toast, "Image_icon", icon);
    // The card is shared: a day's work has no level picture and must hide the one an achievement
    // has left.
    SetShown(GetChild<Node>(toast, "Image_level"), level != nullptr);
    if (level) LoadPicture(toast, "Image_level", level);
    SetText(GetChild<Text>(toast, "Text_detail"), text);
}

// --- The question about the game

void TutorView::EnterRate(Callback done) {
    // A touch on the button counts as rated, one on the panel around the board as closed; both
    // lead to AnswerRate with the same callback.
    AddTouchListenerNormal(
        img_rate_, [this, done] { AnswerRate(kRated, done); }, true, kSoundButton, 0);
    AddTouchListenerNormal(
        rate_.panel(), [this, done] { AnswerRate(kClosed, done); }, true, kNoSound, 0);
    rate_.Enter(rate_.home());
}

void TutorView::AnswerRate(int answer, const Callback& done) {
    // Both are disabled before anything else, so the question takes one answer, also during the
    // half second before the board leaves.
    SetEnabled(img_rate_, false);
    SetEnabled(rate_.panel(), false);
    if (answer == kRated) {
        UserInfo::SharedUserInfo()->RateGame();
        RunLater(this, 0.5f, [this, done] { ExitRate(done); });
    } else {
        ExitRate(done);
    }
    // Counted for both answers: 0 for rated, 1 for closed.
    UserInfo::SharedUserInfo()->CensusEventTimesParms(kCensusRate, answer);
}

void TutorView::ExitRate(Callback done) {
    rate_.Exit(rate_.home(), std::move(done));
}

// --- Life of the view

void TutorView::InitView(Node* root) {
    // Stops here without a root; otherwise missing widgets stay null, which the methods above
    // check for.
    if (!GAME_CHECK(root, "TutorView: ui::Layout* null !")) return;
    panel_tips_ = GetChild<Panel>(root, "Panel_tips");
    catcher_.InitObj(GetChild<Panel>(panel_tips_, "Panel_clipping_target"), true);
    catcher_.SetVisible(false);
    if (Widget* catcher = catcher_.widget_node())
        catcher->SetTouchListener([this](Widget&, TouchPhase phase) {
            if (phase == TouchPhase::kBegan) OnCatcherTouched();
        });
    ani_hand_ = GetChild<Node>(panel_tips_, "ani_hand");
    if (ani_hand_) ani_hand_->SetZ(kHandZ);
    img_frame_ = GetChild<ImageBox>(panel_tips_, "Image_frame");
    if (img_frame_) img_frame_->SetZ(kFrameZ);
    particle_click_ = GetChild<ParticleSystem>(img_frame_, "Particle_click");
    img_stencil_ = GetChild<ImageBox>(root, "Image_stencil");
    // Taken out of the layout because it serves as the veil's shape and isn't to be seen as a
    // picture.
    if (img_stencil_) img_stencil_->RemoveFromParent();
    img_tips_bg_ = GetChild<ImageBox>(panel_tips_, "Image_tips_bg");
    if (img_tips_bg_) img_tips_bg_->SetZ(kTipZ);
    text_tips_ = GetChild<Text>(img_tips_bg_, "Text_tips");

    toasts_.Init(GetChild<ImageBox>(root, "Image_system_tips"));
    Panel* panel_rate = GetChild<Panel>(root, "Panel_rate");
    ImageBox* board = GetChild<ImageBox>(panel_rate, "Image_bg");
    img_rate_ = GetChild<ImageBox>(board, "Image_rate");
    text_rate_ = GetChild<Text>(board, "Text_rate");
    // The panel around the board goes to the pop-up too, and EnterRate puts the closing touch on
    // it.
    rate_.Init(panel_rate, board, {img_rate_});
}

// Clears what an earlier use may have left, down to the waiting toasts, which are dropped with
// their callbacks, and then sets the texts of the rating board.
void TutorView::RefreshData() {
    hide_tips();
    hide_ani_hand();
    hide_img_frame();
    hide_img_tips_bg();
    HideForceTips();
    if (particle_click_) particle_click_->StopEmission();
    toasts_.Reset();
    hide_rate();
    SetText(text_rate_, 26);
    SetTextWith9SpirteParent(GetChild<Text>(img_rate_, "Text_words"),
                             GameStringTbl::SharedGameStringTbl()->str(276), {1.45f, 1.6f}, {0.48f, 0.54f});
}
