/*
 * Runs a board with a list of rows that derived classes fill. The constructor clones the rows from
 * a template, and Refresh goes through them, calls RefreshRow for each one found and then scrolls
 * to the top. Enter and Exit wrap the pop-up's own with the ad calls, the hud's refresh and the
 * state of the button that opens the board.
 */
#include "Implementary/Screen/Play/Hud/RewardBoard.h"

#include "engine/ui/ImageBox.h"
#include "engine/ui/ListView.h"
#include "Implementary/Screen/Play/Hud/HudWidgets.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Shared/FillCells.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/Labels.h"
#include "Implementary/Screen/Shared/RunLater.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Implementary/Screen/Shared/ViewWidgets.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"

using namespace engine;
using namespace hud;

namespace {

constexpr float kScrollTime = 0.2f;

}  // namespace

// Refresh must not be called from here, since RefreshRow is still pure virtual while the base is
// being built.
RewardBoard::RewardBoard(PlayerInfoView& hud, const Node* root, const Kind& kind, Widget* button)
    : HudBoard(hud, root, kind.panel, kind.board, button),
      kind_(kind),
      button_(button),
      list_(ViewLogic::GetChild<ListView>(board().node(), kind.list)) {
    if (list_) list_->SetScrollBarColor(kScrollBarColor);
    // Tags start at 1, so row 0 is tagged 1 and no row has the tag 0.
    FillList(list_, ViewLogic::GetChild<Widget>(board().node(), kind.row_template), kind.rows,
             [](int index, Widget* row) { row->SetTag(index + 1); });
}

void RewardBoard::Reset(const std::string& title) {
    SetLabel(board().node(), "Text_title", title);
    pop_up_.SetVisible(false);
}

void RewardBoard::Enter() {
    Refresh();
    // The ad's begin call goes out before the animation and its end call after it, both only once
    // the board's tutorial is passed.
    if (IsTutorPassed(kind_.tutor)) Common::SharedPlatform()->ShowPopADBegin(false, nullptr);
    pop_up_.Enter([this] {
        if (IsTutorPassed(kind_.tutor)) Common::SharedPlatform()->ShowPopADEnd(false);
    });
}

void RewardBoard::Exit(Callback done) {
    // This work waits for the end of the closing. The button is enabled before done runs, so a
    // callback that disables it again has the last word.
    pop_up_.Exit([this, done = std::move(done)] {
        hud_.RefreshPlayInfo();
        SetEnabled(button_, true);
        if (done) done();
    });
}

void RewardBoard::Refresh() {
    if (!list_) return;
    for (int index = 0; index < kind_.rows; ++index)
        if (Node* shown = row(index)) RefreshRow(index, shown);
    // The task is tied to the list and holds just that pointer, so it does not reach back into the
    // board.
    RunLater(list_, 0, [list = list_] { list->ScrollToTop(kScrollTime); });
}

void RewardBoard::ShowGoal(const Node* row, const StaticRes* icon, const std::string& detail, int percent,
                           const std::string& progress) {
    SetPicture(ViewLogic::GetChild<ImageBox>(row, "Image_icon"), icon);
    SetLabel(row, "Text_detail", detail);
    ShowProgress(ViewLogic::GetChild<Node>(row, "Image_progress_bg"), "LoadingBar_progress", percent,
                 progress);
}

Node* RewardBoard::row(int index) const {
    Node* item = list_ ? list_->item(index) : nullptr;
    // A missing row fails the check but still comes back as null, which Refresh skips.
    GAME_CHECK(item);
    return item;
}
