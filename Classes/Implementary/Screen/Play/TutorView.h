#pragma once
#include "engine/scene/ClippingNode.h"
#include "engine/scene/ParticleSystem.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/Panel.h"
#include "Implementary/GameObject/GameObject.h"
#include "Implementary/Screen/Play/ToastQueue.h"
#include "Implementary/Screen/Shared/PopUp.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

class StaticRes;

// What lies above everything else: forced tips, a pointing hand, toasts and the question whether the player
// likes the game.
class TutorView : public ViewLogic {
public:
    using ViewLogic::ViewLogic;

    // A veil with a hole round the target, a rectangle in world space. From a second later on, the first
    // touch that begins inside it runs the callback; all others are taken and lost. Tip 0 is no text.
    void StartForceTips(const engine::Rect& target, ETipsHandType hand, ETipsDirection direction,
                        EStringId tip, Callback callback);
    void StartForceTips(engine::Node* stencil, const engine::Rect& target, ETipsHandType hand,
                        ETipsDirection direction, EStringId tip, Callback callback);
    void EndForceTips();
    void ShowForceTips();
    void HideForceTips();

    // The hand alone. Points are in world space; every type of hand looks the same.
    void StartHandTips(engine::Vec2 point, ETipsHandType hand, ETipsDirection direction, bool with_frame);
    void EndHandTips();
    void AutoHandTips(engine::Vec2 point, ETipsHandType hand, ETipsDirection direction);
    void StartHandTipsForMove(engine::Vec2 from, engine::Vec2 to);
    void MoveHandTips(engine::Vec2 from, engine::Vec2 to);  // in the hand's parent

    // A card that slides in from above. They wait their turn. Numbers count from 1.
    void EnterSystemTips(Callback prepare, Callback done);
    void ExitSystemTips(Callback done);
    void EnterDayWorkTips(int number);
    void EnterAchievementTips(int number);

    void EnterRate(Callback done);
    void ExitRate(Callback done);

    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Dispose() override { img_stencil_ = nullptr; }

    void show_tips() { SetShown(panel_tips_, true); }
    void hide_tips() { SetShown(panel_tips_, false); }
    void show_ani_hand() { SetShown(ani_hand_, true); }
    void hide_ani_hand() { SetShown(ani_hand_, false); }
    bool is_show_ani_hand() const { return IsShown(ani_hand_); }
    void show_img_frame() { SetShown(img_frame_, true); }
    void hide_img_frame() { SetShown(img_frame_, false); }
    void show_img_tips_bg() { SetShown(img_tips_bg_, true); }
    void hide_img_tips_bg() { SetShown(img_tips_bg_, false); }
    void show_img_system_tips() { SetShown(toasts_.card(), true); }
    void hide_img_system_tips() { SetShown(toasts_.card(), false); }
    bool is_show_img_system_tips() const { return IsShown(toasts_.card()); }
    void show_rate() { rate_.SetVisible(true); }
    void hide_rate() { rate_.SetVisible(false); }

private:
    void MakeVeil();
    void PlaceTip(const engine::Rect& target);
    void OnCatcherTouched();
    void TurnHand(ETipsDirection direction);
    void FillSystemTips(EStringId title, ETextureId picture, const StaticRes* icon, const StaticRes* level,
                        const std::string& text);
    void AnswerRate(int answer, const Callback& done);

    // Owned by the layout.
    engine::Panel* panel_tips_ = nullptr;
    GameObject catcher_;  // what the veil draws, and what takes the touches
    engine::Node* ani_hand_ = nullptr;
    engine::ImageBox* img_frame_ = nullptr;
    engine::Retained<engine::ImageBox> img_stencil_;  // the shape of the hole
    engine::ImageBox* img_tips_bg_ = nullptr;
    engine::Text* text_tips_ = nullptr;
    ToastQueue toasts_;
    engine::ParticleSystem* particle_click_ = nullptr;
    PopUp rate_;
    engine::ImageBox* img_rate_ = nullptr;
    engine::Text* text_rate_ = nullptr;

    engine::ClippingNode* veil_ = nullptr;  // made by the first forced tip
    engine::Rect target_;
    engine::Vec2 stencil_home_;
    Callback step_callback_;
};
