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

// Level ids count from 1 and the list from 0: level 5 is entry 4. Null unless the level has both
// its row and its chapter.
const LevelInfo* PayingLevel(int id) {
    const LevelInfo* level = User().GetLevelList()->level(id - 1);
    return GAME_CHECK(level && level->has_row() && level->GetChapterInfo()) ? level : nullptr;
}

// One garment a call: the plain reward first, the S reward at a later pass. The level editor may have taken
// either away.
const StaticShopItem* GiveLevelReward(const LevelInfo& level) {
    // If the plain reward is open but its item is gone, the S reward is tried in the same call.
    const bool plain = level.CheckReward() && level.GetRewardShopItem();
    if (!plain && !level.CheckSReward()) return nullptr;
    const ShopItemInfo* item = plain ? level.GetRewardShopItem() : level.GetSRewardShopItem();
    if (!item) return nullptr;
    LevelList* levels = User().GetLevelList();
    const ELevelType type = level.static_level()->id() - 1;
    plain ? levels->GetReward(type) : levels->GetSReward(type);
    // GetReward or GetSReward has been called by now, so a garment that is already unlocked counts
    // as claimed, though nothing is given or shown.
    if (item->is_unlock()) return nullptr;
    Give(*item);
    return item->static_shop_item();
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
    // Tests whether a payment is booked, not its size: a full wallet books 0 coins, and that must
    // not be booked a second time. Without a prepayment the booking happens here; without a guest
    // on a mission done does not run.
    if (!prepaid_.coins && !BookGuestPay()) return;
    prepaid_.coins.reset();
    RuntimeInfo::SharedRuntimeInfo()->TellNews();
    ShowReward(kWealthCoin, prepaid_.pay, std::move(done));
}

void EconomyManager::ProduceEconomyForResult(int stars, Callback done) {
    // Stamps booked by PrepayCurGuest are only shown now; the exchange clears the mark so that the
    // next result is credited anew. The panel shows stars, not the booked amount, so both calls
    // need the same number.
    if (!std::exchange(prepaid_.stamps, std::nullopt)) Credit(kWealthGem, stars);
    ShowReward(kWealthGem, stars, std::move(done));
}

void EconomyManager::PrepayCurGuest(int stamps) {
    // BookGuestPay replaces all of prepaid_, so the stamps are entered after it. If it fails, no
    // stamps are booked here and ProduceEconomyForResult credits them itself.
    if (BookGuestPay()) prepaid_.stamps = Credit(kWealthGem, stamps);
}

bool EconomyManager::BookGuestPay() {
    const GameGuest* guest = RuntimeInfo::SharedRoleCollection()->management_collection()->current_guest();
    if (!GAME_CHECK(guest && guest->current_mission())) return false;
    const int pay = guest->current_mission()->cur_mission_objective();
    // coins is what the caps let in, pay the full price: with a pay of 100 and room for 30, the
    // wallet gains 30, while turnover, achievement and panel get 100.
    prepaid_ = {.coins = Credit(kWealthCoin, pay), .stamps = {}, .pay = pay};
    User().GetDayWorkList()->AddDayTurnover(pay);
    RuntimeInfo::SharedRuntimeInfo()->CountAchievement(kAchievementEarnings, pay);
    return true;
}

// A new name may have been paid with stamps that she has not seen yet.
WealthPackage EconomyManager::ShownWallet() const {
    // With 500 coins, 120 of them booked from a guest and 200 from a level, it shows 180. Booked
    // stamps may be spent already: a balance of 1 with 3 booked would give -2, so it stops at 0.
    return {Balance(kWealthCoin) - prepaid_.coins.value_or(0) - (level_pay_ ? level_pay_->coins : 0),
            std::max(Balance(kWealthGem) - prepaid_.stamps.value_or(0), 0)};
}

void EconomyManager::ProduceEconomyForCurLevel(int level_id, int times, Callback done) {
    if (!level_pay_) PrepayCurLevel(level_id, times);
    // Taken out before it is shown, so the next call books anew. When PrepayCurLevel has booked
    // the level, this call's level_id and times are ignored.
    const std::optional<LevelPay> booked = std::exchange(level_pay_, std::nullopt);
    ShopView* store = booked ? Store() : nullptr;
    if (!store) return;
    // Runs after the coins have been shown. With a garment, done is passed on to ShowItem; without
    // one it runs here.
    const Callback go_on = [garment = booked->garment, done = std::move(done)] {
        AnimateCounter(kWealthCoin, nullptr);
        RuntimeInfo::SharedRuntimeInfo()->TellNews();
        garment ? void(ShowItem(*garment, done)) : Run(done);
    };
    store->EnterCoinRewad(booked->pay, go_on, true);
}

void EconomyManager::PrepayCurLevel(int level_id, int times) {
    const LevelInfo* level = PayingLevel(level_id);
    if (!level) return;
    // A level coin of 40 with times 2 pays 80; the garment does not depend on times.
    const int pay = level->GetLevelCoin() * times;
    level_pay_ = {Credit(kWealthCoin, pay), pay, GiveLevelReward(*level)};
}

void EconomyManager::ProduceEconomyForChapterSReward(int reward, Callback done) {
    // Rewards 0, 1 and 2 pay rows 8, 9 and 10; any other number falls to row 8. EconomyProduce has
    // paid the row, so only the panel follows.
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
    // value is an amount for coins and stamps, but a shop item id for kRewardShopItem.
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
    // A mission that the list does not have pays nothing and does not run done.
    if (info && GAME_CHECK(info->has_row()))
        ProduceEconomy(info->static_mission()->economy_id(), std::move(done), true);
}
