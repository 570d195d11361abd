#include "Implementary/Data/Static/StaticClothTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

StaticClothTbl* StaticClothTbl::SharedStaticClothTbl() {
    static StaticClothTbl table;
    return &table;
}

bool StaticClothTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_clothes_,
                    {
                        Key("Name", &StaticCloth::set_name),
                        Key("Type", &StaticCloth::set_cloth_type),
                        Key("Tag", &StaticCloth::set_tags),
                        Key("ClothBaseScore", &StaticCloth::set_cloth_base_score),
                        Key("RecommendScore", &StaticCloth::set_recommend_score),
                        Key("Star", &StaticCloth::set_star_type),
                        Key("Theme", &StaticCloth::set_theme_type),
                        Key("Style1", &StaticCloth::set_style1),
                        Key("Style2", &StaticCloth::set_style2),
                        Key("Weight1", &StaticCloth::set_style1_weight),
                        Key("Weight2", &StaticCloth::set_style2_weight),
                        Key("Source", &StaticCloth::set_source_type),
                        Key("ShopItemID", &StaticCloth::set_shop_item_id),
                        Key("SpineFormationIds", &StaticCloth::set_spine_formation_ids),
                        Key("ResIds", &StaticCloth::set_res_ids),
                    });
}
