/*
 * Tells whether a room is locked, what it costs and whether the player can pay. The room stores
 * neither lock nor price: its row names a shop item, which leads to both in the user's lists.
 */
#include "Implementary/Data/Dynamic/RoomInfo.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/ShopPrice.h"
#include "Implementary/Data/Dynamic/UserInfo.h"

bool RoomInfo::Init(int id) {
    return Bind(StaticRoomTbl::SharedStaticRoomTbl()->static_room(id));
}

bool RoomInfo::IsRoomLock() const {
    return UserInfo::SharedUserInfo()->GetShopItemList()->IsLock(row().shop_item_id());
}

bool RoomInfo::IsCanUnlock() const {
    // Without this check a missing price would read as 0 coin and 0 gem, which an empty wallet
    // covers.
    if (!IsRoomLock() || !GAME_CHECK(GetRoomEconomy())) return false;
    const WealthPackage wallet = UserInfo::SharedUserInfo()->GetEconomyList()->user_economy();
    const WealthPackage price = GetRoomConsume();
    return wallet.coin >= price.coin && wallet.gem >= price.gem;
}

bool RoomInfo::UnlockRoom() {
    const EGameEconomyId id = GetRoomEconomyId();
    WealthPackage taken;
    // A payment shows as a negative amount, so 50 coins paid read as -50. When both amounts stay 0
    // the result is false.
    return id && UserInfo::SharedUserInfo()->GetEconomyList()->EconomyConsume(id, taken) &&
           (taken.coin < 0 || taken.gem < 0);
}

EGameEconomyId RoomInfo::GetRoomEconomyId() const {
    return ShopItemEconomyId(row().shop_item_id());
}

WealthPackage RoomInfo::GetRoomConsume() const {
    const EconomyInfo* price = GetRoomEconomy();
    return price ? WealthPackage{price->GetConsume(kWealthCoin), price->GetConsume(kWealthGem)}
                 : WealthPackage{};
}

EconomyInfo* RoomInfo::GetRoomEconomy() const {
    return UserInfo::SharedUserInfo()->GetEconomyList()->GetEconomyInfo(GetRoomEconomyId());
}
