/*
 * Keeps the clock, the score display and the pause panel of a running course. RegistLeftTime
 * starts the clock, and UpdateLeftTime then takes off each frame's time and asks for its own next
 * step until nothing is left. While the pause flag is set a step asks for no other, so Resume has
 * to start the chain again. Opening a panel notes whether music was on, and every later switch of
 * the music depends on that note.
 */
#include "Implementary/Screen/Play/Course/CoursePause.h"

#include <utility>

#include "engine/scene/ParticleSystem.h"
#include "engine/scene/Stage.h"
#include "engine/ui/Button.h"
#include "engine/ui/ImageBox.h"
#include "engine/ui/Panel.h"
#include "Implementary/Data/Dynamic/CourseGradeInfo.h"
#include "Implementary/Screen/Play/Course/Course.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/GameAudioManager.h"
#include "Shared/Services/Utils.h"

using namespace engine;

namespace {

constexpr EStringId kTextScore = 164, kTextPause = 165;
constexpr float kScorePeakScale = 1.2f, kScorePulseTime = 0.5f;
constexpr float kTimeScale = 0.8f, kTimeJumpTime = 0.5f;  // a penalty shows at the top of the jump

}  // namespace

void CoursePause::InitView(Node* root) {
    if (!GAME_CHECK(root)) return;
    btn_pause_ = GetChild<Button>(root, "Button_pause");
    text_score_ = GetChild<Text>(root, "Text_score");
    text_score_ui_ = GetChild<Text>(root, "Text_score_ui");
    img_time_bg_ = GetChild<ImageBox>(root, "Image_time_bg");
    text_time_ = GetChild<Text>(img_time_bg_, "Text_time");
    effect_score_ = GetChild<ParticleSystem>(text_score_, "Particle_effect");
    dialog_.Init(GetChild<Panel>(root, "Panel_pause_bg"), "Text_pause", "Button_resume");
    SetText(text_score_ui_, kTextScore);
}

void CoursePause::RefreshData() {
    SetText(As<Text>(dialog_.head()), kTextPause);
    hide_pause_bg();
    if (CourseGradeInfo* grade = CurrentGrade()) grade->ResetScore();
    RefreshScore(false);
}

void CoursePause::Open() {
    AddTouchListenerNormal(
        btn_pause_, [this] { HandlePauseBtn(); }, false, kSoundButton, 0);
    dialog_.Bind(
        *this, [this] { HandleResume(); }, [this] { HandleExit(); });
}

void CoursePause::RegistLeftTime(float seconds, Callback time_out) {
    CancelLeftTime();
    left_time_ = seconds;
    left_time_callback_ = std::move(time_out);
    // Takes the first step at once: the first frame's time is already off when the display
    // appears, and 0 seconds or less run the callback from within this call.
    UpdateLeftTime();
}

void CoursePause::CancelLeftTime() {
    if (text_time_) text_time_->StopAllActions();
    StopLeftTime();
}

// With the time at 0 and no callback, a step still to come ends the countdown silently.
void CoursePause::StopLeftTime() {
    left_time_ = 0;
    left_time_callback_ = nullptr;
}

void CoursePause::UpdateLeftTime() {
    if (IsTimeOut()) {
        // Taken out before CancelLeftTime clears it, and called after that, so that it may
        // register a new countdown without having it wiped.
        const Callback time_out = std::exchange(left_time_callback_, nullptr);
        CancelLeftTime();
        if (time_out) time_out();
    } else if (!is_time_paused_) {
        left_time_ -= Stage::Get().delta();
        countdown_.Next(text_time_, [this] { UpdateLeftTime(); });
    }
    ShowTime();
}

void CoursePause::ReduceTime(float seconds) {
    // May fall below 0, as 3 less 5 gives -2. The callback is left to the next step, or to Resume
    // while paused.
    left_time_ -= seconds;
    Common::SharedActionCollection()->JeteNode3Scale(text_time_, kTimeScale, 1, kTimeJumpTime, false, 0,
                                                     false);
    RunLater(this, kTimeJumpTime, [this] { ShowTime(); });
}

void CoursePause::Pause(bool with_music) {
    SetTimePaused(true);
    if (with_music) SwitchMusic(false);
}

void CoursePause::Resume(bool with_music) {
    if (is_show_pause_bg()) return;
    SetTimePaused(false);
    UpdateLeftTime();
    if (with_music) SwitchMusic(true);
}

void CoursePause::RefreshScore(bool with_effect) {
    const CourseGradeInfo* grade = CurrentGrade();
    if (!grade || !text_score_) return;
    text_score_->SetText(Utils::toStringFromInt(grade->cur_course_score()));
    if (!with_effect) return;
    if (effect_score_) {
        // Half the width is taken after the new text is set, since the width changes with the
        // digits.
        effect_score_->SetPositionX(text_score_->content_size().width / 2);
        effect_score_->Restart();
    }
    Common::SharedActionCollection()->PulseNode(text_score_, kScorePeakScale, 1, kScorePulseTime, false, true,
                                                nullptr);
}

bool CoursePause::CanHandlePauseBtn() const {
    return btn_pause_ && btn_pause_->enabled() && !is_show_pause_bg();
}

void CoursePause::HandlePauseBtn() {
    // The finger may have lain on the button since before an answer, or before the time ran out.
    if (!CanHandlePauseBtn() || IsTimeOut()) return;
    // Read before Pause(true) turns the music off, or Resume would never bring it back.
    was_music_on_ = Common::SharedAudio()->IsMusicOn();
    EnterPause({});
    Pause(true);
    if (Course* course = CurrentCourse()) course->Pause();
}

void CoursePause::EnterPause(Callback callback) {
    dialog_.Enter(std::move(callback));
    // The dialog pops up only its buttons, so the head is done here.
    Common::SharedActionCollection()->NodeCuteAppear(dialog_.head(), {}, 0, true, false);
    PlaySound(kSoundPanelOpen);
}

void CoursePause::ExitPause(Callback callback) {
    dialog_.Exit(this, std::move(callback));
}

void CoursePause::Pass() {
    was_music_on_ = Common::SharedAudio()->IsMusicOn();
    SwitchMusic(false);
}

void CoursePause::Back() {
    SwitchMusic(true);
}

// A run that a penalty ended has left the countdown standing and the pause button locked.
void CoursePause::Replay() {
    SwitchMusic(true);
    // RegistLeftTime starts the new countdown; with the flag still set it would show the time but
    // never move on.
    SetTimePaused(false);
    UnlockBtnPause();
}

void CoursePause::HandleResume() {
    ExitPause([this] {
        Resume(true);
        if (Course* course = CurrentCourse()) course->Resume();
    });
}

void CoursePause::HandleExit() {
    SwitchMusic(true);
    LeaveCourse(CourseEnd::kGivenUp);
    dialog_.DropAd();
}

void CoursePause::SetTimePaused(bool paused) {
    is_time_paused_ = paused;
    if (text_time_) text_time_->SetTextColor(paused ? Color3::kGrey : Color3::kWhite);
}

void CoursePause::ShowTime() {
    // The cast cuts the fraction: 12.9 seconds show as 12.
    SetText(text_time_, Utils::toStringForTime000Int(static_cast<int>(left_time_)));
}

// The player's own switch stays as it is saved.
void CoursePause::SwitchMusic(bool on) const {
    // If music was off when the last panel opened, both directions do nothing, so a silent game
    // stays silent.
    if (was_music_on_) Common::SharedAudio()->SetMusicOn(on, false);
}

void CoursePause::SetUiShown(bool shown) {
    // The list's type is spelled out because the pointers differ in type and no common one could
    // be deduced.
    for (Node* node : std::initializer_list<Node*>{btn_pause_, text_score_, text_score_ui_, img_time_bg_})
        SetShown(node, shown);
}
