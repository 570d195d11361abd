#pragma once
#include "Implementary/Data/Static/StaticData.h"

class StaticRoom : public engine::Ref {
public:
    static StaticRoom* Create(int id = 0) { return CreateRow<StaticRoom>(id); }

    int cls_id() const { return id_; }
    const std::string& name() const { return name_; }
    EShopItemId shop_item_id() const { return shop_item_id_; }
    EStringId tips_str_id() const { return tips_str_id_; }

    EGameRoomType room_type() const { return id_ - 1; }

    void set_id(int id) { id_ = id; }
    void set_name(std::string name) { name_ = std::move(name); }
    void set_shop_item_id(EShopItemId id) { shop_item_id_ = id; }
    void set_tips_str_id(EStringId id) { tips_str_id_ = id; }

private:
    int id_ = 0;
    std::string name_;
    EShopItemId shop_item_id_ = 0;
    EStringId tips_str_id_ = 0;
};

class StaticRoomTbl : public StaticData {
public:
    static StaticRoomTbl* SharedStaticRoomTbl();

    bool Load(const std::string& path);
    void Clear() { static_rooms_.Clear(); }

    const StaticRoom* static_room(int id) const { return static_rooms_.Find(id); }
    const RowMap<StaticRoom>::ById& static_rooms() const { return static_rooms_.by_id(); }

private:
    RowMap<StaticRoom> static_rooms_;
};
