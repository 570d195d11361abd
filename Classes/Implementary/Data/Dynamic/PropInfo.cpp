/*
 * Binds a tool to its table row and reaches its further data from there.
 */
#include "Implementary/Data/Dynamic/PropInfo.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/ShopPrice.h"

bool PropInfo::Init(int id) {
    return GAME_CHECK(Bind(StaticPropTbl::SharedStaticPropTbl()->static_prop(id)), "static_prop_ is null !");
}

// The two kinds look up sub_type_id in different tables, so the kind is tested first; the id alone
// could find a row that belongs to another tool.
const StaticHandlerProp* PropInfo::static_handler_prop() const {
    if (row().sub_type() != kPropLively) return nullptr;
    return StaticPropTbl::SharedStaticPropTbl()->static_handler_prop(row().sub_type_id());
}

const StaticDressupProp* PropInfo::static_dressup_prop() const {
    if (row().sub_type() != kPropCell) return nullptr;
    return StaticPropTbl::SharedStaticPropTbl()->static_dressup_prop(row().sub_type_id());
}

EGameEconomyId PropInfo::GetPropEconomyId() const {
    return ShopItemEconomyId(row().shop_item_id());
}
