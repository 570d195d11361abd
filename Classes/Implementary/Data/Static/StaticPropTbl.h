#pragma once
#include "Implementary/Data/Static/StaticData.h"

// A tool of dressing. The ids 1 to 12 are the menu cells of the clothing slots, 13 to 18 those of make-up.
class StaticProp : public StaticEvent {
public:
    static StaticProp* Create(int id = 0) { return CreateRow<StaticProp>(id); }

    int cls_id() const { return id_; }
    EPropSubType sub_type() const { return sub_type_; }
    int sub_type_id() const { return sub_type_id_; }      // its row among the handler or dress-up props
    const IntLists& targets() const { return targets_; }  // each {EGameObjectType, ids...}
    EShopItemId shop_item_id() const { return shop_item_id_; }

    EAudioId sound_id(EItemSoundType type) const;
    void GetTargets(EGameObjectType type, std::vector<int>& ids) const;  // appends
    bool exist_target(EGameObjectType type, int id) const;

    void set_id(int id) { id_ = id; }
    void set_sub_type(EPropSubType type) { sub_type_ = type; }
    void set_sub_type_id(int id) { sub_type_id_ = id; }
    void set_targets(IntLists targets) { targets_ = std::move(targets); }
    void set_sound_ids(std::vector<int> ids) { sound_ids_ = std::move(ids); }
    void set_shop_item_id(EShopItemId id) { shop_item_id_ = id; }

private:
    int id_ = 0;
    EPropSubType sub_type_ = 0;
    int sub_type_id_ = 0;
    IntLists targets_;
    std::vector<int> sound_ids_;
    EShopItemId shop_item_id_ = 0;
};

// How a prop is dragged. Areas are relative to its node, the move range is in the world.
class StaticHandlerProp : public StaticEvent {
public:
    static StaticHandlerProp* Create(int id = 0) { return CreateRow<StaticHandlerProp>(id); }

    int id() const { return id_; }
    const engine::Rect& trigger_range() const { return trigger_range_; }
    const engine::Rect& display_rect() const { return display_rect_; }
    const engine::Rect& move_range() const { return move_range_; }

    EAniId ani_id(EItemAniType type) const;
    EShopItemId skin_item_id(int index) const;

    void set_id(int id) { id_ = id; }
    void set_trigger_range(const engine::Rect& range) { trigger_range_ = range; }
    void set_display_rect(const engine::Rect& rect) { display_rect_ = rect; }
    void set_move_range(const engine::Rect& range);  // a side that ends at 0 reaches to the end of the screen
    void set_ani_ids(std::vector<int> ids) { ani_ids_ = std::move(ids); }
    void set_skin_item_ids(std::vector<int> ids) { skin_item_ids_ = std::move(ids); }

private:
    int id_ = 0;
    engine::Rect trigger_range_;
    engine::Rect display_rect_;
    engine::Rect move_range_;
    std::vector<int> ani_ids_;
    std::vector<int> skin_item_ids_;
};

// The slot that a menu cell dresses.
class StaticDressupProp : public StaticEvent {
public:
    static StaticDressupProp* Create(int id = 0) { return CreateRow<StaticDressupProp>(id); }

    int id() const { return id_; }
    EClothSubType cloth_type() const { return cloth_type_; }  // kClothNone for make-up
    EMakeoverSubType makeover_type() const { return makeover_type_; }

    EShopItemId skin_item_id(int index) const;  // of the slot's garments, by cloth id

    void set_id(int id) { id_ = id; }
    void set_cloth_type(EClothSubType type) { cloth_type_ = type; }
    void set_makeover_type(EMakeoverSubType type) { makeover_type_ = type; }

private:
    int id_ = 0;
    EClothSubType cloth_type_ = 0;
    EMakeoverSubType makeover_type_ = 0;
};

class StaticPropTbl : public StaticData {
public:
    static StaticPropTbl* SharedStaticPropTbl();

    // A broken file leaves its kind of rows out; the others load.
    bool Load(const std::string& prop_path, const std::string& handler_path, const std::string& dressup_path);
    void Clear();

    const StaticProp* static_prop(int id) const { return static_props_.Find(id); }
    const RowMap<StaticProp>::ById& static_props() const { return static_props_.by_id(); }
    const StaticHandlerProp* static_handler_prop(int id) const { return static_handler_props_.Find(id); }
    const RowMap<StaticHandlerProp>::ById& static_handler_props() const {
        return static_handler_props_.by_id();
    }
    const StaticDressupProp* static_dressup_prop(int id) const { return static_dressup_props_.Find(id); }
    const RowMap<StaticDressupProp>::ById& static_dressup_props() const {
        return static_dressup_props_.by_id();
    }

private:
    RowMap<StaticProp> static_props_;
    RowMap<StaticHandlerProp> static_handler_props_;
    RowMap<StaticDressupProp> static_dressup_props_;
};
