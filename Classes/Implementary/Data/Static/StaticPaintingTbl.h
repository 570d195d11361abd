#pragma once
#include "Implementary/Data/Static/StaticData.h"

// A painting on sale.
class StaticPainting : public engine::Ref {
public:
    static StaticPainting* Create(int id = 0) { return CreateRow<StaticPainting>(id); }

    int id() const { return id_; }
    const std::string& name() const { return name_; }
    ETextureId native_tex_id() const { return native_tex_id_; }
    EShopItemId shop_item_id() const { return shop_item_id_; }

    int fragment_count() const { return static_cast<int>(fragment_tex_ids_.size()); }
    ETextureId fragment_tex_id(int index) const;

    void set_id(int id) { id_ = id; }
    void set_name(std::string name) { name_ = std::move(name); }
    void set_native_tex_id(ETextureId id) { native_tex_id_ = id; }
    void set_fragment_tex_ids(std::vector<int> ids) { fragment_tex_ids_ = std::move(ids); }
    void set_shop_item_id(EShopItemId id) { shop_item_id_ = id; }

private:
    int id_ = 0;
    std::string name_;
    ETextureId native_tex_id_ = 0;
    std::vector<int> fragment_tex_ids_;
    EShopItemId shop_item_id_ = 0;
};

class StaticPaintingTbl : public StaticData {
public:
    static StaticPaintingTbl* SharedStaticPaintingTbl();

    bool Load(const std::string& path);
    void Clear() { static_paintings_.Clear(); }

    const StaticPainting* static_painting(int id) const { return static_paintings_.Find(id); }
    const RowMap<StaticPainting>::ById& static_paintings() const { return static_paintings_.by_id(); }

private:
    RowMap<StaticPainting> static_paintings_;
};
