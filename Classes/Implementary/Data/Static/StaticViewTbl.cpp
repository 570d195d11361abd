#include "Implementary/Data/Static/StaticViewTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

StaticViewTbl* StaticViewTbl::SharedStaticViewTbl() {
    static StaticViewTbl table;
    return &table;
}

bool StaticViewTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_views_,
                    {
                        Key("Name", &StaticView::set_name),
                        Key("Edit", &StaticView::set_view_edit_id),
                        Key("Bg", &StaticView::set_view_bg_id),
                        Key("Load", &StaticView::set_load_res_ids),
                    });
}
