/*
 * Fills the rows of the achievement board and hands out the rewards. RefreshRow draws a row from
 * the player's record, taking the row's index as the achievement's type, and calls OfferReward
 * when a reward can be claimed. A touch claims it, and the HUD's refresh is passed along as the
 * callback.
 */
#include "Implementary/Screen/Play/Hud/AchievementPanel.h"

#include "engine/ui/ImageBox.h"
#include "Implementary/Data/Dynamic/Tutorials.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/Hud/HudWidgets.h"
#include "Implementary/Screen/Play/PlayerInfoView.h"
#include "Implementary/Screen/Shared/ItemWidgets.h"
#include "Implementary/Screen/Shared/Sounds.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/Common.h"

using namespace engine;
using namespace hud;

namespace {

constexpr int kAchievements = 9;
constexpr Size kRewardSize{100, 100};
constexpr float kRockAngle = 2, kRockTime = 0.1f;
constexpr int kCensusReward = 222, kFromAchievement = 1;

const AchievementInfo* Achievement(EAchievementType type) {
    return UserInfo::SharedUserInfo()->GetAchievementList()->achievement_info(type);
}

// Complete but not yet claimed. A missing record counts as not due.
bool IsDue(const AchievementInfo* info) {
    return info && info->IsCurComplete() && !info->is_cur_get_reward();
}

void Rest(Widget* reward) {
    // Rocking may be stopped in mid-swing, so the angle is set back to 0 as well.
    reward->StopAllActions();
    reward->SetRotation(0);
    reward->SetEnabled(false);
}

}  // namespace

AchievementPanel::AchievementPanel(PlayerInfoView& hud, const Node* root)
    : RewardBoard(hud, root,
                  {"Panel_achievement", "Node_achievement", "ListView_achievement",
                   "Image_achievement_template", kAchievements, kTutorAchievement},
                  hud.img_player_achievement().widget_node()) {}

// Needs no panel, so it can be asked before one exists; it stops at the first reward that is due.
bool AchievementPanel::IsRewardWaiting() {
    for (EAchievementType type = 0; type < kAchievements; ++type)
        if (IsDue(Achievement(type))) return true;
    return false;
}

void AchievementPanel::Reset() {
    RewardBoard::Reset(UserInfo::SharedUserInfo()->GetPlayerInfo()->GetAchievementTitleName());
}

void AchievementPanel::RefreshRow(int index, Node* row) {
    const AchievementInfo* info = Achievement(index);
    auto* reward = ViewLogic::GetChild<ImageBox>(row, "Image_reward");
    if (!GAME_CHECK(info && info->has_row()) || !reward) return;
    ShowGoal(row, info->static_achievement()->GetIconRes(), info->GetDescribe(), info->GetPercent(),
             info->GetProgressStr());
    SetPicture(ViewLogic::GetChild<ImageBox>(row, "Image_level"), info->GetLevelIconRes());
    SetShown(ViewLogic::GetChild<Node>(row, "Image_get"), info->IsCurComplete() && info->is_cur_get_reward());

    // The row may still rock from an earlier refresh, so it is put to rest before its state is
    // read.
    Rest(reward);
    // A reward has three looks: at rest while the step is incomplete, rocking when it is due, and
    // hidden once claimed, when Image_get shows instead.
    const ETextureId icon = info->is_cur_get_reward() ? 0 : info->GetRewardIconId();
    reward->SetVisible(icon != 0);
    if (icon == 0) return;
    SetPicture(reward, icon);
    // Without this the picture's own size would stand against the fixed one set next.
    reward->SetOwnSize(false);
    reward->SetContentSize(kRewardSize);
    if (IsDue(info)) OfferReward(reward, index);
}

void AchievementPanel::OfferReward(Widget* reward, EAchievementType type) {
    Common::SharedActionCollection()->RockNode(reward, kRockAngle, true, kRockTime, true);
    reward->SetEnabled(true);
    const auto claim = [this, reward, type] {
        // Resting disables the picture first, so a second touch can't claim the same reward again.
        Rest(reward);
        RuntimeInfo::SharedEconomyManager()->GetAchievementReward(
            type, Bind(&hud_, &PlayerInfoView::RefreshAchievement));
        UserInfo::SharedUserInfo()->CensusEventTimesParms(kCensusReward, kFromAchievement);
    };
    hud_.AddTouchListenerNormal(reward, claim, true, kSoundButton, 0);
}
