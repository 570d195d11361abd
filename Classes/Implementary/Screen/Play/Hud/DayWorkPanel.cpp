/*
 * Takes the box of a daily task from closed through ready to opened and paid. The base's Refresh
 * calls RefreshRow, which sets a box from its task's record; a touch then runs OpenBox, and the
 * end of the animation runs PayOut. What is due is read from UserInfo each time, so the boxes only
 * mirror that record and can be reset without losing a reward.
 */
#include "Implementary/Screen/Play/Hud/DayWorkPanel.h"

#include <algorithm>

#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/AnimationTools.h"
#include "Implementary/Screen/Play/Hud/HudWidgets.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Shared/Shortcuts.h"
#include "Shared/Services/Common.h"

using namespace engine;
using namespace hud;

namespace {

constexpr char kRowTemplate[] = "Image_daywork_template";
constexpr ChestKind kBox{"system_box", 201, 202, 203};
constexpr EAudioId kSoundReady = 14, kSoundOpening = 15;
constexpr int kCensusReward = 222, kFromDayWork = 0, kCensusTask = 224;

const DayWorkInfo* Task(EDayWorkType task) {
    return UserInfo::SharedUserInfo()->GetDayWorkList()->day_work_info(task);
}

// The one test behind the waiting sign, the unlocking and the payout: done, and the gift not yet
// taken. A missing record is not due.
bool IsDue(const DayWorkInfo* info) {
    return info && info->is_complete() && !info->is_get_gift();
}

}  // namespace

// The rows are clones and have no armatures: each gets one where the template has its own.
DayWorkPanel::DayWorkPanel(PlayerInfoView& hud, const Node* root)
    : RewardBoard(hud, root,
                  {"Panel_daywork", "Node_daywork", "ListView_daywork", kRowTemplate, kTasks, kTutorDayWork},
                  hud.img_player_work().widget_node()) {
    // The template's armature lends its position and name to the new ones, so a lookup by that
    // name works in a clone too. Without it the boxes are never initialized here.
    const auto* model = ViewLogic::GetChild2<Armature>(board().node(), kRowTemplate, "ani_reward");
    if (!model) return;
    for (EDayWorkType task = 0; task < kTasks; ++task) {
        Armature* box =
            Common::SharedAnimationTools()->AddAnimation(kBox.closed, row(task), model->position());
        if (box) box->SetName(model->name());
        boxes_[task].Init(box, kBox);
    }
}

// Static and based on the records alone, so it can be asked without a panel.
bool DayWorkPanel::IsRewardWaiting() {
    for (EDayWorkType task = 0; task < kTasks; ++task)
        if (IsDue(Task(task))) return true;
    return false;
}

void DayWorkPanel::Reset() {
    RewardBoard::Reset(UserInfo::SharedUserInfo()->GetPlayerInfo()->GetDayWorkTitleName());
    for (ChestArmature& box : boxes_)
        box.ShowClosed();  // one that was left opening pays nothing on the next screen, and is ready again
}

void DayWorkPanel::BindTouches() {
    RewardBoard::BindTouches();
    for (EDayWorkType task = 0; task < kTasks; ++task)
        boxes_[task].BindTouch([this, task] { OpenBox(task); });
}

void DayWorkPanel::RefreshRow(int index, Node* row) {
    const DayWorkInfo* info = Task(index);
    // A task without a record or a table row leaves its row as it was.
    if (!GAME_CHECK(info && info->has_row())) return;
    ShowGoal(row, info->static_day_work()->GetIconRes(), info->GetDescribe(), info->GetPercent(),
             info->GetProgressStr());
    ChestArmature& box = boxes_[index];
    // Completion is tested first, then the gift: an unfinished task shows a closed box, a finished
    // one with its gift taken an open box, and just the remaining case is ready. The sound is
    // asked for per ready row, so two due tasks ask for it twice in one refresh.
    if (!info->is_complete()) return box.ShowClosed();
    if (info->is_get_gift()) return box.ShowOpen();
    box.ShowReady();
    PlaySound(kSoundReady);
}

void DayWorkPanel::LockBoxes() {
    for (ChestArmature& box : boxes_)
        box.set_touchable(false);
}

void DayWorkPanel::UnlockBoxes() {
    // Touchability is worked out afresh from the records, so a box whose gift has been taken stays
    // locked.
    for (EDayWorkType task = 0; task < kTasks; ++task)
        boxes_[task].set_touchable(IsDue(Task(task)));
}

bool DayWorkPanel::IsBoxOpening() const {
    return std::ranges::any_of(boxes_, &ChestArmature::is_opening);
}

void DayWorkPanel::OpenBox(EDayWorkType task) {
    // The lock covers the other boxes too and comes before the animation, so that no second box
    // can be started while this one opens.
    LockBoxes();
    PlaySound(kSoundOpening);
    boxes_[task].PlayOpening([this, task] { PayOut(task); });
}

void DayWorkPanel::PayOut(EDayWorkType task) {
    if (!IsDue(Task(task))) return Refresh();  // a new day has begun since the board was opened
    // The economy manager gets a callback of the hud rather than of this panel.
    RuntimeInfo::SharedEconomyManager()->GetDayWorkGift(task,
                                                        Bind(&hud_, &PlayerInfoView::UnockDayWorkRewardBtns));
    hud_.RefreshPlayInfo();  // the board may have been closed while the box opened
    // Counted twice: once with the constant 0 for this board, once with the task's index, 0 to 4.
    UserInfo::SharedUserInfo()->CensusEventTimesParms(kCensusReward, kFromDayWork);
    UserInfo::SharedUserInfo()->CensusEventTimesParms(kCensusTask, task);
}
