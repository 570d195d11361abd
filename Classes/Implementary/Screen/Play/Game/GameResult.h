/*
 * Joins three parts into one result view: verdict_ for a customer, score_ for the digits and bar
 * of a level, and detail_ for the panel with the share button. EnterResult begins the first,
 * EnterScoreProgress the other two, so the caller decides which ending is played. RefreshData
 * hides the parts beforehand. The show and hide methods switch single nodes and neither start nor
 * end a sequence.
 */
#pragma once
#include "engine/ui/Widget.h"
#include "Implementary/Screen/Play/Game/Result/GuestVerdict.h"
#include "Implementary/Screen/Play/Game/Result/PartScores.h"
#include "Implementary/Screen/Play/Game/Result/ScoreCount.h"
#include "Implementary/Screen/Shared/FrameChain.h"
#include "Implementary/Screen/Shared/GuestCard.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Implementary/Screen/ViewLogic.h"

// How a dressing has ended: a customer's stars and words, or the count of a level's score.
class GameResult : public ViewLogic {
public:
    using ViewLogic::ViewLogic;

    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;
    void Close() override;

    // The customer who is being served.
    void EnterResult();
    // What has to wait for the verdict to leave, such as the next screen or the replay event,
    // belongs in gone and not after the call.
    void ExitResult(Callback gone) { verdict_.Exit(std::move(gone)); }
    void RefreshResultBtn() { verdict_.OfferButtons(); }
    // Also runs without a touch, for a result with no stars, and then TakeAnswer has not been
    // asked.
    void HandleReplayBtn();

    // The level that is being played.
    void EnterScoreProgress();
    void EffectScoreProgress();  // one frame of the count, which asks for the next one
    void ExitScoreProgress(Callback gone) { score_.Exit(std::move(gone)); }
    void EnterScoreDetail() { detail_.Enter(); }
    void ExitScoreDetail() { detail_.Exit(); }

    // EnterScoreProgress takes visible digits as a sign that a count has begun and returns at
    // once, so showing them by hand beforehand keeps the count from starting.
    void show_node_score() { SetShown(score_.digits_panel().node(), true); }
    void hide_node_score() { SetShown(score_.digits_panel().node(), false); }
    bool is_show_node_score() { return IsShown(score_.digits_panel().node()); }
    void show_node_progress() { SetShown(score_.bar_panel().node(), true); }
    void hide_node_progress() { SetShown(score_.bar_panel().node(), false); }
    void show_effect_progress_light() { SetShown(score_.effect_progress_light(), true); }
    void hide_effect_progress_light() { SetShown(score_.effect_progress_light(), false); }
    void show_img_progress_s() { SetShown(score_.img_progress(kScoreS), true); }
    void hide_img_progress_s() { SetShown(score_.img_progress(kScoreS), false); }
    bool is_show_img_progress_s() { return IsShown(score_.img_progress(kScoreS)); }
    void show_img_progress_a() { SetShown(score_.img_progress(kScoreA), true); }
    void hide_img_progress_a() { SetShown(score_.img_progress(kScoreA), false); }
    bool is_show_img_progress_a() { return IsShown(score_.img_progress(kScoreA)); }
    void show_img_progress_b() { SetShown(score_.img_progress(kScoreB), true); }
    void hide_img_progress_b() { SetShown(score_.img_progress(kScoreB), false); }
    bool is_show_img_progress_b() { return IsShown(score_.img_progress(kScoreB)); }
    void show_img_progress_c() { SetShown(score_.img_progress(kScoreC), true); }
    void hide_img_progress_c() { SetShown(score_.img_progress(kScoreC), false); }
    bool is_show_img_progress_c() { return IsShown(score_.img_progress(kScoreC)); }
    void show_detail() { SetShown(detail_.node(), true); }
    void hide_detail() { SetShown(detail_.node(), false); }
    bool is_show_detail() { return IsShown(detail_.node()); }
    void show_img_shared() { SetShown(detail_.share_button(), true); }
    void hide_img_shared() { SetShown(detail_.share_button(), false); }
    bool is_show_img_shared() { return IsShown(detail_.share_button()); }
    void show_node_result() { SetShown(verdict_.node(), true); }
    void hide_node_result() { SetShown(verdict_.node(), false); }
    void show_text_result_words() { SetShown(verdict_.text_result_words().node(), true); }
    void hide_text_result_words() { SetShown(verdict_.text_result_words().node(), false); }
    // Shows the button only: a touch on it still has to pass TakeAnswer before a handler runs.
    void show_btn_result_ok() { SetShown(verdict_.btn_result_ok().node(), true); }
    void hide_btn_result_ok() { SetShown(verdict_.btn_result_ok().node(), false); }
    void show_btn_result_replay() { SetShown(verdict_.btn_result_replay().node(), true); }
    void hide_btn_result_replay() { SetShown(verdict_.btn_result_replay().node(), false); }
    void show_btn_result_leave() { SetShown(verdict_.btn_result_leave().node(), true); }
    void hide_btn_result_leave() { SetShown(verdict_.btn_result_leave().node(), false); }

private:
    void HandleOkBtn();
    void HandleLeaveBtn();
    // Takes a ReplayAnswer as a plain int, because that enum is local to the source file.
    void Replay(int census_answer);
    // is_passed decides only on the light and the share button; the rest of the ending is the same
    // for a failed level.
    void EndCount(bool is_passed);
    void HandleShareBtn();

    GuestVerdict verdict_;
    ScoreCount score_;
    PartScores detail_;
    // Asks for one frame at a time: EffectScoreProgress has to call Next again or the count stops.
    FrameChain count_;
    GuestCard guest_;  // as she was served: her stars may raise her level
};
