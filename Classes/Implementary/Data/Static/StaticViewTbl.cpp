/*
 * Resolves a view's layout and background ids to file paths through LoadResTbl, and fills the one
 * shared table of views from a file. Load must have run before the lookups can find a row.
 */
#include "Implementary/Data/Static/StaticViewTbl.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Static/LoadResTbl.h"
#include "Implementary/Data/Static/TableLoader.h"

std::string StaticView::GetViewEditPath() const {
    const LoadRes* layout = LoadResTbl::SharedLoadResTbl()->load_res(view_edit_id_);
    // Both a missing row and one of another type give "", so callers test for empty rather than
    // null.
    return GAME_CHECK(layout) && layout->type() == kLoadView ? layout->file() : "";
}

std::string StaticView::GetViewBgResPath() const {
    const LoadRes* background = LoadResTbl::SharedLoadResTbl()->load_res(view_bg_id_);
    return GAME_CHECK(background) && background->type() == kLoadTexture ? background->file() : "";
}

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

const StaticView* StaticViewTbl::GetStaticViewFromeEditId(int view_edit_id) const {
    for (const auto& [id, view] : static_views_.by_id()) {
        // A linear search; should two views share a layout, the first in the map's order wins.
        if (view->view_edit_id() == view_edit_id) return view;
    }
    return nullptr;
}
