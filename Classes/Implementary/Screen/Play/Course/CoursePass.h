#pragma once
#include "engine/ui/Widget.h"
#include "Implementary/Screen/Play/Course/CourseDialog.h"
#include "Implementary/Screen/Play/GameView.h"
#include "Implementary/Screen/Shared/FrameChain.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"

class CourseGradeInfo;

// The end of a run: shows its score, books it into the course's grade and counts the grade's bar up.
class CoursePass : public GameView {
public:
    using GameView::GameView;
    void InitView(engine::Node* root) override;
    void RefreshData() override;
    void Open() override;
    void Close() override;

    void EnterPass();  // books the run at once, and counts it up when the buttons have popped up
    void ExitPass(Callback callback);
    void ShowNotSaved(bool shown);  // a note on the board: the disk has refused the coloured page

    void HandleNativeAd() { dialog_.HandleNativeAd(); }
    void RefreshLayoutForAd() { dialog_.RefreshLayoutForAd(); }
    void RefreshLayoutForNative() { dialog_.RefreshLayoutForNative(); }

    void show_bg() { SetShown(dialog_.sheet(), true); }
    void hide_bg() { SetShown(dialog_.sheet(), false); }
    bool is_show_bg() const { return IsShown(dialog_.sheet()); }
    void show_node_detail() { SetShown(dialog_.head(), true); }
    void hide_node_detail() { SetShown(dialog_.head(), false); }
    void show_btn_back() { SetShown(dialog_.exit_button(), true); }
    void hide_btn_back() { SetShown(dialog_.exit_button(), false); }
    void show_btn_replay() { SetShown(dialog_.go_on_button(), true); }
    void hide_btn_replay() { SetShown(dialog_.go_on_button(), false); }

private:
    void RefreshResult();
    void RefreshLevel();
    void CountResult();  // books it
    void CountUp();
    void UpdateResult();
    void StopCounting();
    void HandleReplay();
    void HandleExit();

    CourseDialog dialog_;
    CourseGradeInfo* grade_ = nullptr;  // of the save state; the course whose run has ended
    FrameChain count_up_;
    int display_level_ = 1, display_exp_ = 0;  // as far as the bar has come
    int count_add_exp_ = 0;                    // sets its speed
};
