/*
 * Describes a toy by its touch area, animations, sounds and links to other tables, which are kept
 * as bare ids. Its events are stored in the base class: Load fills them from the column
 * "EventsParm", and the queries of StaticEvent read them. The table owns the rows and gives them
 * out by class id.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

// A toy of the shop room.
class StaticGood : public StaticEvent {
public:
    static StaticGood* Create(int id = 0) { return CreateRow<StaticGood>(id); }

    int cls_id() const { return id_; }
    const std::string& name() const { return name_; }
    const engine::Rect& trigger_rect() const { return trigger_rect_; }  // relative to its node
    // The raw list has no bounds check; ani_id() is the way to read a single entry.
    const std::vector<int>& ani_ids() const { return ani_ids_; }
    EGameRandomId random_id() const { return random_id_; }
    EShopItemId shop_item_id() const { return shop_item_id_; }
    int mission_id() const { return mission_id_; }

    EAniId ani_id(EGoodAniType type) const;
    EAudioId sound_id(EGoodSoundType type) const;

    void set_id(int id) { id_ = id; }
    void set_name(std::string name) { name_ = std::move(name); }
    void set_trigger_rect(const engine::Rect& rect) { trigger_rect_ = rect; }
    // The order of the list matters, since an entry's position is the animation type it is found
    // by. The same holds for the sounds.
    void set_ani_ids(std::vector<int> ids) { ani_ids_ = std::move(ids); }
    void set_sound_ids(std::vector<int> ids) { sound_ids_ = std::move(ids); }
    void set_random_id(EGameRandomId id) { random_id_ = id; }
    void set_shop_item_id(EShopItemId id) { shop_item_id_ = id; }
    void set_mission_id(int id) { mission_id_ = id; }

private:
    int id_ = 0;
    std::string name_;
    engine::Rect trigger_rect_;
    std::vector<int> ani_ids_;
    std::vector<int> sound_ids_;
    EGameRandomId random_id_ = 0;
    EShopItemId shop_item_id_ = 0;
    int mission_id_ = 0;
};

class StaticGoodTbl : public StaticData {
public:
    static StaticGoodTbl* SharedStaticGoodTbl();

    bool Load(const std::string& path);
    void Clear() { static_goods_.Clear(); }

    const StaticGood* static_good(int id) const { return static_goods_.Find(id); }
    const RowMap<StaticGood>::ById& static_goods() const { return static_goods_.by_id(); }

private:
    RowMap<StaticGood> static_goods_;
};
