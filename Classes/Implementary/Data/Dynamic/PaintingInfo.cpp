/*
 * Ties a painting to its static row and finds its economy id through the shop item named there.
 */
#include "Implementary/Data/Dynamic/PaintingInfo.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/ShopPrice.h"

bool PaintingInfo::Init(int id) {
    return GAME_CHECK(Bind(StaticPaintingTbl::SharedStaticPaintingTbl()->static_painting(id)),
                      "static_painting_ is null !");
}

EGameEconomyId PaintingInfo::GetPaintingEconomyId() const {
    return ShopItemEconomyId(row().shop_item_id());
}
