// Paying rows and items, and the queries. The other subjects stand in the files beside this one.
#include "Implementary/GameObject/Economy/EconomyManager.h"

#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/GameObject/Economy/Till.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/ShopView.h"

using namespace till;

namespace {

constexpr EGameEconomyId kSubstituteReward = 11;  // in place of an item that is owned already

// Pays the whole row, and shows the first of these currencies of which the caps let something in.
void PayRow(EGameEconomyId id, std::initializer_list<EWealthType> shown, const Callback& done, bool pop_ad) {
    EconomyList* economy = User().GetEconomyList();
    // Without a store view or a row for the id, nothing is paid and done does not run.
    if (!Store() || !GAME_CHECK(economy->GetEconomyInfo(id))) return;
    // The whole row enters the wallet here, also a currency that shown leaves out; that one gets
    // no panel.
    const WealthPackage added = economy->EconomyProduce(id);
    for (const EWealthType money : shown) {
        const int amount = money == kWealthCoin ? added.coin : added.gem;
        // With 0 coins let in and 5 stamps added, {coin, gem} skips the coins and shows 5 stamps.
        // If nothing got in, the loop ends and done runs at once.
        if (amount > 0) return ShowReward(money, amount, done, pop_ad);
    }
    Run(done);
}

template <class Info>
int EconomyIdOf(const Info* info, EGameEconomyId (Info::*economy_id)() const) {
    // Null info gives 0, which GetEconomyIdFromObj uses for an object without a row.
    return info ? (info->*economy_id)() : 0;
}

}  // namespace

void EconomyManager::ProduceEconomy(EGameEconomyId id, Callback done, bool pop_ad) {
    // Coins come first: a row that adds both currencies shows only its coins.
    PayRow(id, {kWealthCoin, kWealthGem}, done, pop_ad);
}

void EconomyManager::ProduceEconomyForSubstituteCoin(Callback done) {
    PayRow(kSubstituteReward, {kWealthCoin}, done, true);
}

void EconomyManager::ProduceEconomyForSubstituteGem(EGameEconomyId id, Callback done) {
    PayRow(id, {kWealthGem}, done, true);
}

void EconomyManager::ProduceEconomyForSubstituteGem(Callback done) {
    ProduceEconomyForSubstituteGem(kSubstituteReward, std::move(done));
}

bool EconomyManager::ProduceEconomyForShopItem(ShopItemInfo* item, Callback done) {
    if (!GAME_CHECK(item && item->has_row())) return false;
    Give(*item);
    RuntimeInfo::SharedRuntimeInfo()->TellNews();
    // The result is ShowItem's; the item has been given by then, whatever it says.
    return ShowItem(*item->static_shop_item(), std::move(done));
}

bool EconomyManager::ProduceEconomyForShopItem(EShopItemId id, Callback done) {
    return ProduceEconomyForShopItem(User().GetShopItemList()->shopitem_info(id), std::move(done));
}

bool EconomyManager::IsShopItemUnlock(EShopItemId id) const {
    return !User().GetShopItemList()->IsLock(id);
}

bool EconomyManager::IsCurRoomLock() const {
    return RuntimeInfo::SharedRuntimeInfo()->IsCurPlayRoomLock();
}

int EconomyManager::GetEconomyIdFromObj(EGameObjectType type, int id) const {
    switch (type) {
        // Rooms, props and goods count from 1 over lists that start at 0, so room 3 is entry 2;
        // paintings are looked up by the id itself. A type not listed here gives 0.
        case kObjectRoom:
            return EconomyIdOf(User().GetRoomList()->room(id - 1), &RoomInfo::GetRoomEconomyId);
        case kObjectProp:
            return EconomyIdOf(User().GetItemList()->item(id - 1), &PropInfo::GetPropEconomyId);
        case kObjectGood:
            return EconomyIdOf(User().GetGoodList()->good(id - 1), &GoodInfo::GetGoodEconomyId);
        case kObjectPainting:
            return EconomyIdOf(User().GetPaintingList()->painting_info(id),
                               &PaintingInfo::GetPaintingEconomyId);
    }
    return 0;
}

EconomyInfo* EconomyManager::GetEconomyForRoom(EGameRoomType room) const {
    const RoomInfo* info = User().GetRoomList()->room(room);
    // Null for a room that the list does not have, so callers must test it.
    return info ? info->GetRoomEconomy() : nullptr;
}
