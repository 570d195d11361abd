#pragma once
#include "engine/ui/Text.h"
#include "Implementary/Screen/Play/Course/CourseDialog.h"
#include "Implementary/Screen/Play/GameView.h"
#include "Implementary/Screen/Shared/FrameChain.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"

// The display of the timed courses: the countdown, the running score, and the pause button with its panel.
class CoursePause : public GameView {
public:
    using GameView::GameView;
    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;

    // The countdown, in seconds. The callback runs once, when it is over.
    void RegistLeftTime(float seconds, Callback time_out);
    void CancelLeftTime();
    void StopLeftTime();
    void UpdateLeftTime();
    void ReduceTime(float seconds);  // the next step of the countdown notices when nothing is left
    bool IsTimeOut() const { return left_time_ <= 0; }
    float left_time() const { return left_time_; }
    void Pause(bool with_music);
    void Resume(bool with_music);  // not while the pause panel shows

    void RefreshScore(bool with_effect);

    bool CanHandlePauseBtn() const;
    void HandlePauseBtn();
    void LockBtnPause() { SetEnabled(btn_pause_, false); }
    void UnlockBtnPause() { SetEnabled(btn_pause_, true); }
    void EnterPause(Callback callback);
    void ExitPause(Callback callback);

    // For the pass panel, which is silent: it opens, it leaves the course, it starts a new run.
    void Pass();
    void Back();
    void Replay();

    void HandleNativeAd() { dialog_.HandleNativeAd(); }
    void RefreshLayoutForAd() { dialog_.RefreshLayoutForAd(); }
    void RefreshLayoutForNative() { dialog_.RefreshLayoutForNative(); }

    void ShowUI() { SetUiShown(true); }
    void HideUI() { SetUiShown(false); }
    void show_btn_pause() { SetShown(btn_pause_, true); }
    void hide_btn_pause() { SetShown(btn_pause_, false); }
    void show_text_score() { SetShown(text_score_, true); }
    void hide_text_score() { SetShown(text_score_, false); }
    void show_img_time_bg() { SetShown(img_time_bg_, true); }
    void hide_img_time_bg() { SetShown(img_time_bg_, false); }
    void show_pause_bg() { SetShown(dialog_.sheet(), true); }
    void hide_pause_bg() { SetShown(dialog_.sheet(), false); }
    bool is_show_pause_bg() const { return IsShown(dialog_.sheet()); }

private:
    void HandleResume();
    void HandleExit();
    void SetTimePaused(bool paused);
    void ShowTime();
    void SwitchMusic(bool on) const;
    void SetUiShown(bool shown);

    engine::Widget* btn_pause_ = nullptr;  // owned by the layout, as the next five are
    engine::Text* text_score_ = nullptr;
    engine::Text* text_score_ui_ = nullptr;
    engine::Node* img_time_bg_ = nullptr;
    engine::Text* text_time_ = nullptr;
    engine::ParticleSystem* effect_score_ = nullptr;
    CourseDialog dialog_;
    FrameChain countdown_;
    float left_time_ = 0;
    Callback left_time_callback_;
    bool is_time_paused_ = false;
    bool was_music_on_ = false;  // when a panel last opened
};
