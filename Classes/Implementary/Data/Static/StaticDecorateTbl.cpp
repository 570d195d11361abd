#include "Implementary/Data/Static/StaticDecorateTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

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
