/*
 * Maps each sign-in day to the shop item given for it. DaySignTbl keeps the DaySign rows by id and
 * offers them for reading, either one at a time or as the whole map.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

// The present of a sign-in day.
class DaySign : public engine::Ref {
public:
    static DaySign* Create(int id = 0) { return CreateRow<DaySign>(id); }

    int id() const { return id_; }
    const std::string& name() const { return name_; }
    // Only the id of the item is kept here; a row that never gets one has 0.
    EShopItemId shop_item_id() const { return shop_item_id_; }

    void set_id(int id) { id_ = id; }
    void set_name(std::string name) { name_ = std::move(name); }
    void set_shop_item_id(EShopItemId id) { shop_item_id_ = id; }

private:
    int id_ = 0;
    std::string name_;
    EShopItemId shop_item_id_ = 0;
};

class DaySignTbl : public StaticData {
public:
    static DaySignTbl* SharedDaysSignTbl();

    bool Load(const std::string& path);
    void Clear() { days_sign_.Clear(); }

    const DaySign* day_sign(int id) const { return days_sign_.Find(id); }
    const RowMap<DaySign>::ById& days_sign() const { return days_sign_.by_id(); }

private:
    RowMap<DaySign> days_sign_;
};
