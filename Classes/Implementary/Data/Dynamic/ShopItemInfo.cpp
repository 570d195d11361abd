/*
 * Keeps the lock state of one shop item, starting from what its table row says.
 */
#include "Implementary/Data/Dynamic/ShopItemInfo.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/UserInfo.h"

bool ShopItemInfo::Init(int id) {
    const bool found = GAME_CHECK(Bind(StaticShopTbl::SharedStaticShopTbl()->static_shop_item(id)),
                                  "static_shop_item_ is null !");
    // Has to follow Bind, because it reads the unlock type from the row.
    Reset();
    return found;
}

void ShopItemInfo::Reset() {
    is_unlock_ = has_row() && row().unlock_type() == kUnlockOwned;
}

// Neither pays nor records; ShopItemList does both around this call.
void ShopItemInfo::Unlock() {
    is_unlock_ = true;
    is_new_ = true;
}

EconomyInfo* ShopItemInfo::GetEconomyInfo() const {
    return UserInfo::SharedUserInfo()->GetEconomyList()->GetEconomyInfo(row().economy_id());
}
