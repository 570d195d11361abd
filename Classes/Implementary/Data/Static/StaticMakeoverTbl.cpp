#include "Implementary/Data/Static/StaticMakeoverTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

StaticMakeoverTbl* StaticMakeoverTbl::SharedStaticMakeoverTbl() {
    static StaticMakeoverTbl table;
    return &table;
}

bool StaticMakeoverTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_makeovers_,
                    {
                        Key("Type", &StaticMakeover::set_makeover_type),
                        Key("NameID", &StaticMakeover::set_name_id),
                        Key("Star", &StaticMakeover::set_star_type),
                        Key("LevelExp", &StaticMakeover::set_level_exp),
                        Key("StyleBuff", &StaticMakeover::set_style_buffs),
                        Key("BuffValue", &StaticMakeover::set_buff_values),
                        Key("ClipNum", &StaticMakeover::set_clip_num),
                        Key("ClipNumMax", &StaticMakeover::set_clip_num_max),
                        Key("ClipExp", &StaticMakeover::set_clip_exp),
                        Key("Source", &StaticMakeover::set_source_type),
                        Key("ShopItemID", &StaticMakeover::set_shop_item_id),
                        Key("SpineFormationIds", &StaticMakeover::set_spine_formation_ids),
                        Key("ResIds", &StaticMakeover::set_res_ids),
                    });
}
