/*
 * Binds a role to its table row and finds its price through the row's shop item.
 */
#include "Implementary/Data/Dynamic/RoleInfo.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Dynamic/ShopPrice.h"

bool RoleInfo::Init(int id) {
    return GAME_CHECK(Bind(StaticRoleTbl::SharedStaticRoleTbl()->static_role(id)), "static_role_ is null !");
}

EGameEconomyId RoleInfo::GetRoleEconomyId() const {
    return ShopItemEconomyId(row().shop_item_id());
}
