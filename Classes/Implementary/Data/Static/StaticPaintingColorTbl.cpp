/*
 * Loads the palette, binding each colour to the shop item that goes with it; the rows need no
 * further logic here.
 */
#include "Implementary/Data/Static/StaticPaintingColorTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

StaticPaintingColorTbl* StaticPaintingColorTbl::SharedStaticPaintingColorTbl() {
    // Built on first use, and shared by each later call.
    static StaticPaintingColorTbl table;
    return &table;
}

bool StaticPaintingColorTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_painting_colors_,
                    {
                        Key("Color", &StaticPaintingColor::set_color_3b),
                        Key("ShopItemID", &StaticPaintingColor::set_shop_item_id),
                    });
}
