/*
 * Describes a decoration whose picture and shop item vary with the shop grade, using two lists in
 * place of one row per grade. A row is found by id in the table, and the grade then picks the
 * entry.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

// A decoration to collect; it looks and costs otherwise at each shop grade.
class StaticDecorate : public engine::Ref {
public:
    static StaticDecorate* Create(int id = 0) { return CreateRow<StaticDecorate>(id); }

    int id() const { return id_; }
    const std::string& name() const { return name_; }

    // Both by shop grade - 1.
    ETextureId res_id(int index) const;
    // Grade 3 reads index 2. The same index must be used for both lists to get a picture and a
    // shop item that belong together.
    EShopItemId shop_item_id(int index) const;

    void set_id(int id) { id_ = id; }
    void set_name(std::string name) { name_ = std::move(name); }
    void set_res_ids(std::vector<int> ids) { res_ids_ = std::move(ids); }
    void set_shop_item_ids(std::vector<int> ids) { shop_item_ids_ = std::move(ids); }

private:
    int id_ = 0;
    std::string name_;
    std::vector<int> res_ids_;
    std::vector<int> shop_item_ids_;
};

class StaticDecorateTbl : public StaticData {
public:
    static StaticDecorateTbl* SharedStaticDecorateTbl();

    bool Load(const std::string& path);
    void Clear() { static_decorates_.Clear(); }

    const StaticDecorate* static_decorate(int id) const { return static_decorates_.Find(id); }
    const RowMap<StaticDecorate>::ById& static_decorates() const { return static_decorates_.by_id(); }

private:
    RowMap<StaticDecorate> static_decorates_;
};
