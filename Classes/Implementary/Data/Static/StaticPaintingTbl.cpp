#include "Implementary/Data/Static/StaticPaintingTbl.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Static/TableLoader.h"

ETextureId StaticPainting::fragment_tex_id(int index) const {
    return GAME_CHECK(HasIndex(fragment_tex_ids_, index)) ? fragment_tex_ids_[index] : 0;
}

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
