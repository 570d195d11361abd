/*
 * Looks up the price id of a shop item in the shop table.
 */
#include "Implementary/Data/Dynamic/ShopPrice.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Static/StaticShopTbl.h"

EGameEconomyId ShopItemEconomyId(EShopItemId id) {
    const StaticShopItem* item = StaticShopTbl::SharedStaticShopTbl()->static_shop_item(id);
    return GAME_CHECK(item) ? item->economy_id() : 0;
}
