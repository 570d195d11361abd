/*
 * Holds the rows of the views and the table that owns them. Loading creates each row, gives it its
 * id and passes the file's values to the setters; afterwards the table hands rows out as const
 * pointers, by view id or by layout id.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

// The files of a view, as ids of the loadable-resource table.
class StaticView : public engine::Ref {
public:
    static StaticView* Create(int id = 0) { return CreateRow<StaticView>(id); }

    int id() const { return id_; }
    const std::string& name() const { return name_; }
    int view_edit_id() const { return view_edit_id_; }  // layout
    int view_bg_id() const { return view_bg_id_; }      // background picture, 0: none
    // Further files, in loading order.
    const std::vector<int>& load_res_ids() const { return load_res_ids_; }

    std::string GetViewEditPath() const;
    std::string GetViewBgResPath() const;

    // Not among the keys of Load: LoadRows calls it itself with the "ID" value.
    void set_id(int id) { id_ = id; }
    void set_name(std::string name) { name_ = std::move(name); }
    void set_view_edit_id(int id) { view_edit_id_ = id; }
    void set_view_bg_id(int id) { view_bg_id_ = id; }
    // The parameter type picks the ReadValue overload, so changing it changes the form the file
    // must have.
    void set_load_res_ids(std::vector<int> ids) { load_res_ids_ = std::move(ids); }

private:
    int id_ = 0;
    std::string name_;
    int view_edit_id_ = 0;
    int view_bg_id_ = 0;
    std::vector<int> load_res_ids_;
};

class StaticViewTbl : public StaticData {
public:
    static StaticViewTbl* SharedStaticViewTbl();

    bool Load(const std::string& path);
    void Clear() { static_views_.Clear(); }

    const StaticView* static_view(int id) const { return static_views_.Find(id); }
    const RowMap<StaticView>::ById& static_views() const { return static_views_.by_id(); }
    const StaticView* GetStaticViewFromeEditId(int view_edit_id) const;

private:
    RowMap<StaticView> static_views_;
};
