/*
 * Counts the player's progress in one achievement and pays its steps in turn. The table row holds
 * the targets and rewards, and the current index picks the pair that the other methods work with.
 * Taking a reward moves the index on but keeps the count, so progress runs on through the steps.
 */
#include "Implementary/Data/Dynamic/AchievementInfo.h"

#include <algorithm>

#include "engine/base/Check.h"
#include "engine/base/Numbers.h"
#include "Implementary/Data/Dynamic/Progress.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Shared/Services/Utils.h"

namespace {

constexpr ETextureId kIconCoin = 92, kIconGem = 93;
constexpr ETextureId kIconMedals = 30;
constexpr int kEarnedCoins = 2;   // the achievement with large numbers
constexpr int kOwnedClothes = 8;  // counts from the clothes that are there at first

// Grades of the shop and of the courses begin at 1.
bool CountsGrades(int id) {
    return id >= 3 && id <= 7;
}

}  // namespace

// The start value is set before the row is bound and holds until a saved one replaces it. For
// clothes it depends on what the shop list holds at this moment.
bool AchievementInfo::Init(int id) {
    cur_progress_ = CountsGrades(id) ? 1 : 0;
    if (id == kOwnedClothes)
        cur_progress_ = UserInfo::SharedUserInfo()->GetShopItemList()->GetUnlockShopItemNum(kObjectCloth);
    return GAME_CHECK(Bind(StaticAchievementTbl::SharedStaticAchievementTbl()->static_achievement(id)),
                      "static_achievement_ is null !");
}

// A row without steps gives 0, so it is complete from the start.
int AchievementInfo::Target() const {
    return row().progress_size() ? row().progress(cur_index_) : 0;
}

// Counting ends once the last target is reached, though the last amount may overshoot: with a
// target of 50, 49 plus 5 stays at 54. The sum is made in double so that it can't overflow before
// it is clamped.
bool AchievementInfo::UpdateProgress(int amount) {
    const int steps = row().progress_size();
    if (steps && cur_progress_ < row().progress(steps - 1))
        cur_progress_ = engine::ClampToInt(static_cast<double>(cur_progress_) + amount);
    return IsCurComplete();
}

bool AchievementInfo::IsCurComplete() const {
    return has_row() && cur_progress_ >= Target();
}

// With three steps the index goes 0, 1, 2; the third call sets the flag and leaves the index at 2,
// and later calls give 0. Whether the step is complete is for the caller to ask.
int AchievementInfo::GetCurReward() {
    if (is_cur_get_reward_ || !has_row()) return 0;
    const int reward = GetRewardValue();
    is_cur_get_reward_ = cur_index_ >= row().progress_size() - 1;  // the next step starts open
    if (!is_cur_get_reward_) ++cur_index_;
    return reward;
}

// An amount for coins and gems, but the id of the item for a shop item.
int AchievementInfo::GetRewardValue() const {
    return has_row() ? row().reward(cur_index_) : 0;
}

std::string AchievementInfo::NumberText(int number) const {
    return row().cls_id() == kEarnedCoins ? Utils::toStringFromIntForDigits(number, 3)
                                          : Utils::toStringFromInt(number);
}

std::string AchievementInfo::GetDescribe() const {
    return GameStringTbl::SharedGameStringTbl()->sign_str(row().describe_id(), NumberText(Target()));
}

int AchievementInfo::GetPercent() const {
    return Percent(std::min(cur_progress_, Target()), Target());
}

std::string AchievementInfo::GetProgressStr() const {
    // A count of 54 for a target of 50 reads "50+ / 50".
    const int target = Target();
    return NumberText(std::min(cur_progress_, target)) + (cur_progress_ > target ? "+" : "") + " / " +
           NumberText(target);
}

// What is owned already is paid out in stamps.
ETextureId AchievementInfo::GetRewardIconId() const {
    if (row().reward_type() == kRewardCoin) return kIconCoin;
    if (row().reward_type() == kRewardGem) return kIconGem;
    if (row().reward_type() != kRewardShopItem) return 0;
    const ShopItemInfo* item = UserInfo::SharedUserInfo()->GetShopItemList()->shopitem_info(GetRewardValue());
    if (!item || !item->has_row()) return 0;
    return item->is_unlock() ? kIconGem : item->static_shop_item()->icon_tex_id();
}

const StaticRes* AchievementInfo::GetLevelIconRes() const {
    // The medal pictures need consecutive ids: step 0 shows 30, step 1 shows 31.
    return StaticResTbl::SharedStaticResTbl()->static_res(kIconMedals + cur_index_);
}
