#include "Implementary/Data/Static/StaticPaintingTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

StaticPaintingTbl* StaticPaintingTbl::SharedStaticPaintingTbl() {
    static StaticPaintingTbl table;
    return &table;
}

bool StaticPaintingTbl::Load(const std::string& path) {
    return LoadRows(path, "ClassID", static_paintings_,
                    {
                        Key("Name", &StaticPainting::set_name),
                        Key("NativeTexID", &StaticPainting::set_native_tex_id),
                        Key("FragmentTexID", &StaticPainting::set_fragment_tex_ids),
                        Key("ShopItemID", &StaticPainting::set_shop_item_id),
                    });
}
