#pragma once
#include "Implementary/Data/Static/StaticData.h"

class StaticRes;

// Something the player can own or unlock.
class StaticShopItem : public engine::Ref {
public:
    static StaticShopItem* Create(int id = 0) { return CreateRow<StaticShopItem>(id); }

    int id() const { return id_; }
    EGameObjectType obj_type() const { return obj_type_; }
    int obj_id() const { return obj_id_; }  // row in the table of its kind
    int obj_index() const { return obj_index_; }
    EShopItemUnlockType unlock_type() const { return unlock_type_; }
    EShopItemLimitType limit_type() const { return limit_type_; }
    EGameEconomyId economy_id() const { return economy_id_; }
    ETextureId icon_tex_id() const { return icon_tex_id_; }  // 0: none

    const StaticRes* icon_static_res() const;

    void set_id(int id) { id_ = id; }
    void set_obj_type(EGameObjectType type) { obj_type_ = type; }
    void set_obj_id(int id) { obj_id_ = id; }
    void set_obj_index(int index) { obj_index_ = index; }
    void set_unlock_type(EShopItemUnlockType type) { unlock_type_ = type; }
    void set_limit_type(EShopItemLimitType type) { limit_type_ = type; }
    void set_economy_id(EGameEconomyId id) { economy_id_ = id; }
    void set_icon_tex_id(ETextureId id) { icon_tex_id_ = id; }

private:
    int id_ = 0;
    EGameObjectType obj_type_ = 0;
    int obj_id_ = 0;
    int obj_index_ = 0;
    EShopItemUnlockType unlock_type_ = 0;
    EShopItemLimitType limit_type_ = 0;
    EGameEconomyId economy_id_ = 0;
    ETextureId icon_tex_id_ = 0;
};

class StaticShopTbl : public StaticData {
public:
    static StaticShopTbl* SharedStaticShopTbl();

    bool Load(const std::string& path);
    void Clear() { static_shop_tbl_.Clear(); }

    const StaticShopItem* static_shop_item(int id) const { return static_shop_tbl_.Find(id); }
    const RowMap<StaticShopItem>::ById& static_shop_tbl() const { return static_shop_tbl_.by_id(); }
    bool IsToolsItem(EShopItemId id) const;
    bool IsBuildingItem(EShopItemId id) const;
    bool IsDrawingItem(EShopItemId) const { return false; }  // no drawings are on sale

private:
    RowMap<StaticShopItem> static_shop_tbl_;
};
