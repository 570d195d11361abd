/*
 * Loads decorations and gives the picture or shop item for one index of a row's lists.
 */
#include "Implementary/Data/Static/StaticDecorateTbl.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Static/TableLoader.h"

// The index counts from 0, so the first shop grade reads entry 0. An index outside the list fails
// the check and gives 0.
ETextureId StaticDecorate::res_id(int index) const {
    return GAME_CHECK(HasIndex(res_ids_, index)) ? res_ids_[index] : 0;
}

EShopItemId StaticDecorate::shop_item_id(int index) const {
    return GAME_CHECK(HasIndex(shop_item_ids_, index)) ? shop_item_ids_[index] : 0;
}

// The table is built on the first call and lives until the program ends; callers must not delete
// it.
StaticDecorateTbl* StaticDecorateTbl::SharedStaticDecorateTbl() {
    static StaticDecorateTbl table;
    return &table;
}

bool StaticDecorateTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_decorates_,
                    {
                        Key("Name", &StaticDecorate::set_name),
                        Key("ResIds", &StaticDecorate::set_res_ids),
                        Key("ShopItemIds", &StaticDecorate::set_shop_item_ids),
                    });
}
