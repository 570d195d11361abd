#pragma once
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Dynamic/RowInfo.h"
#include "Implementary/Data/Static/StaticShopTbl.h"

class EconomyInfo;

// Whether the player owns a shop item.
class ShopItemInfo : public RowInfo<StaticShopItem> {
public:
    static ShopItemInfo* Create(EShopItemId id) { return CreateInfo<ShopItemInfo>(id); }
    bool Init(int id);
    void Reset();  // as on the first day

    void Unlock();
    void Use() { is_new_ = false; }

    const StaticShopItem* static_shop_item() const { return row_or_null(); }
    bool is_unlock() const { return is_unlock_; }
    void set_is_unlock(bool unlock) { is_unlock_ = unlock; }
    bool is_new() const { return is_new_; }  // unlocked in this run
    void set_is_new(bool is_new) { is_new_ = is_new; }
    EconomyInfo* GetEconomyInfo() const;  // its price, null without one

private:
    bool is_unlock_ = false;
    bool is_new_ = false;
};
