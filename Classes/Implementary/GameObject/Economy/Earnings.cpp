// What the player earns by playing: from customers, levels, the day's turnover, tasks and achievements.
#include <algorithm>
#include <utility>

#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/Economy/Till.h"
#include "Implementary/GameObject/Mission/GameDressMission.h"
#include "Implementary/GameObject/Mission/GameMission.h"
#include "Implementary/GameObject/Mission/MissionCollection.h"
#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/ShopView.h"

using namespace till;

namespace {

constexpr EGameEconomyId kFirstSReward = 8, kSecondSReward = 9, kThirdSReward = 10;

const GameDressMission* PayingOrder() {
    const GameGuest* guest = RuntimeInfo::SharedRoleCollection()->management_collection()->current_guest();
    return GAME_CHECK(guest && guest->current_mission()) ? guest->current_mission() : nullptr;
}

// True when it completes the achievement.
bool BookGuestPay(int pay) {
    Credit(kWealthCoin, pay);
    User().GetDayWorkList()->AddDayTurnover(pay);
    return RuntimeInfo::SharedRuntimeInfo()->CountAchievement(kAchievementEarnings, pay);
}

const LevelInfo* PayingLevel(int id) {
    const LevelInfo* level = User().GetLevelList()->level(id - 1);
    return GAME_CHECK(level && level->has_row() && level->GetChapterInfo()) ? level : nullptr;
}

// One garment a call: the plain reward first, the S reward at a later pass. The level editor may have taken
// either away.
void GiveLevelReward(EconomyManager& economy, const LevelInfo& level, const Callback& done) {
    const bool plain = level.CheckReward() && level.GetRewardShopItem();
    if (!plain && !level.CheckSReward()) return Run(done);
    ShopItemInfo* item = plain ? level.GetRewardShopItem() : level.GetSRewardShopItem();
    if (!item) return Run(done);
    LevelList* levels = User().GetLevelList();
    const ELevelType type = level.static_level()->id() - 1;
    plain ? levels->GetReward(type) : levels->GetSReward(type);
    if (item->is_unlock()) return Run(done);
    economy.ProduceEconomyForShopItem(item, done);
}

void GiveAchievementItem(EconomyManager& economy, EShopItemId id, const Callback& done) {
    ShopItemInfo* item = User().GetShopItemList()->shopitem_info(id);
    if (!GAME_CHECK(item && item->has_row())) return;
    if (item->is_unlock())
        economy.ProduceEconomyForSubstituteGem(item->static_shop_item()->economy_id(), done);
    else
        economy.ProduceEconomyForShopItem(item, done);
}

}  // namespace

void EconomyManager::ProduceEconomyForCurGuest(Callback done) {
    const GameDressMission* order = PayingOrder();
    if (!order) return;
    const int pay = order->cur_mission_objective();
    const bool is_booked = std::exchange(prepaid_.coins, std::nullopt).has_value();
    if (is_booked ? prepaid_.completes_achievement : BookGuestPay(pay))
        RuntimeInfo::SharedRuntimeInfo()->TellAchievement(kAchievementEarnings);
    ShowReward(kWealthCoin, pay, std::move(done));
}

void EconomyManager::ProduceEconomyForResult(int stars, Callback done) {
    if (!std::exchange(prepaid_.stamps, std::nullopt)) Credit(kWealthGem, stars);
    ShowReward(kWealthGem, stars, std::move(done));
}

void EconomyManager::PrepayCurGuest(int stamps) {
    const GameDressMission* order = PayingOrder();
    if (!order) return;
    const WealthPackage before = User().GetEconomyList()->user_economy();
    const bool completes = BookGuestPay(order->cur_mission_objective());
    Credit(kWealthGem, stamps);
    prepaid_ = {Balance(kWealthCoin) - before.coin, Balance(kWealthGem) - before.gem, completes};
}

// A new name may have been paid with stamps that she has not seen yet.
WealthPackage EconomyManager::ShownWallet() const {
    return {Balance(kWealthCoin) - prepaid_.coins.value_or(0),
            std::max(Balance(kWealthGem) - prepaid_.stamps.value_or(0), 0)};
}

void EconomyManager::ProduceEconomyForCurLevel(int level_id, int times, Callback done) {
    ShowLevelReward(level_id, CreditLevel(level_id, times), std::move(done));
}

int EconomyManager::CreditLevel(int level_id, int times) {
    const LevelInfo* level = PayingLevel(level_id);
    const int coins = level ? level->GetLevelCoin() * times : 0;
    Credit(kWealthCoin, coins);
    return coins;
}

void EconomyManager::ShowLevelReward(int level_id, int coins, Callback done) {
    const LevelInfo* level = PayingLevel(level_id);
    if (!level) return;
    const Callback go_on = [this, level, done = std::move(done)] {
        AnimateCounter(kWealthCoin, nullptr);
        GiveLevelReward(*this, *level, done);
    };
    if (ShopView* store = Store()) store->EnterCoinRewad(coins, go_on, true);
}

void EconomyManager::ProduceEconomyForChapterSReward(int reward, Callback done) {
    const EGameEconomyId row = reward == 1 ? kSecondSReward : reward == 2 ? kThirdSReward : kFirstSReward;
    ShowReward(kWealthGem, User().GetEconomyList()->EconomyProduce(row).gem, std::move(done));
}

void EconomyManager::ProduceEconomyForTurnoverReward(EDayTurnoverType tier, Callback done) {
    DayWorkList* day = User().GetDayWorkList();
    if (!day->GetTurnoverReward(tier)) return;
    const EconomyInfo* reward = day->GetDayTurnoverRewardEconomyInfo(tier);
    if (GAME_CHECK(reward)) Reward(kWealthGem, reward->GetProduce(kWealthGem), std::move(done));
}

void EconomyManager::GetDayWorkGift(EDayWorkType task, Callback done) {
    const DayWorkInfo* work = User().GetDayWorkList()->day_work_info(task);
    if (!GAME_CHECK(work && work->has_row())) return;
    if (work->is_get_gift()) return Run(done);
    User().GetDayWorkList()->GetDayWorkGift(task);
    const int coins = work->static_day_work()->reward_coin();
    coins > 0 ? Reward(kWealthCoin, coins, std::move(done)) : Run(done);
}

void EconomyManager::GetAchievementReward(EAchievementType achievement, Callback done) {
    const AchievementInfo* info = User().GetAchievementList()->achievement_info(achievement);
    if (!info || !info->IsCurComplete()) return;  // a second touch would take the next step's reward
    const int value = User().GetAchievementList()->GetAchievementReward(achievement);
    if (value == 0) return;
    switch (info->static_achievement()->reward_type()) {
        case kRewardCoin:
            return Reward(kWealthCoin, value, std::move(done));
        case kRewardGem:
            return Reward(kWealthGem, value, std::move(done));
        case kRewardShopItem:
            return GiveAchievementItem(*this, value, done);
    }
}

void EconomyManager::ProduceEconomyForCurRoom(Callback done) {
    ProduceEconomyForRoom(User().GetRoomList()->GetPassRoom(), std::move(done));
}

void EconomyManager::ProduceEconomyForRoom(EGameRoomType room, Callback done) {
    RoomInfo* info = User().GetRoomList()->room(room);
    if (!info) return;
    ProduceEconomy(info->GetRoomEconomyId(), std::move(done), true);
    info->set_is_pass(false);
}

void EconomyManager::ProduceEconomyForCurMission(Callback done) {
    const GameMission* task = RuntimeInfo::SharedMissionCollection()->current_game_mission();
    if (GAME_CHECK(task)) ProduceEconomyForMission(task->mission_type(), std::move(done));
}

void EconomyManager::ProduceEconomyForMission(EGameMissionType task, Callback done) {
    const MissionInfo* info = User().GetMissionList()->mission(task);
    if (info && GAME_CHECK(info->has_row()))
        ProduceEconomy(info->static_mission()->economy_id(), std::move(done), true);
}
