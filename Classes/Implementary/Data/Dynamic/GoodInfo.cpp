/*
 * Binds a room toy to its row in the static table and derives its economy id from the row's shop
 * item.
 */
#include "Implementary/Data/Dynamic/GoodInfo.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/ShopPrice.h"

bool GoodInfo::Init(int id) {
    return GAME_CHECK(Bind(StaticGoodTbl::SharedStaticGoodTbl()->static_good(id)), "static_good_ is null !");
}

EGameEconomyId GoodInfo::GetGoodEconomyId() const {
    return ShopItemEconomyId(row().shop_item_id());
}
