/*
 * Describes make-up items as rows of a shared table, loaded once through the setters and then read
 * as const. An item combines three groups of data: experience per level, style boosts as paired
 * lists, and the formation and resource ids used to show it. The numbered boost accessors are
 * shorthand for the indexed ones, so all of them share the same handling of a missing boost. A
 * player's current level isn't kept here; callers pass it in.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

// A make-up item. It grows by levels, and with each level its boosts of styles grow.
class StaticMakeover : public engine::Ref {
public:
    static StaticMakeover* Create(int id = 0) { return CreateRow<StaticMakeover>(id); }

    // The same number that static_makeover() takes, under another name than in the other tables.
    int cls_id() const { return id_; }
    EMakeoverSubType makeover_type() const { return makeover_type_; }
    EStringId name_id() const { return name_id_; }
    EMakeoverStarType star_type() const { return star_type_; }
    const std::vector<int>& level_exp() const { return level_exp_; }  // to leave level 1, 2 and so on
    int clip_num() const { return clip_num_; }
    int clip_num_max() const { return clip_num_max_; }
    int clip_exp() const { return clip_exp_; }
    EMakeoverSourceType source_type() const { return source_type_; }
    EShopItemId shop_item_id() const { return shop_item_id_; }
    const std::vector<int>& spine_formation_ids() const { return spine_formation_ids_; }
    // Of the first body; each further body has a block of its own behind.
    const std::vector<int>& res_ids() const { return res_ids_; }

    // The index runs through the stored list from 0; one outside it fails the check and gives 0.
    int spine_formation_id(int index) const;
    // Nothing is added for the body here, so the caller's index must already include the blocks in
    // front. With blocks of 3, entry 1 of the second body is index 4.
    ETextureId res_id(int index) const;

    std::string makeover_name() const;
    int exp_max(int level) const;  // 0 for the top level
    // Counts the styles, not the values; use it as the bound when walking through the boosts.
    int buff_num() const { return static_cast<int>(style_buffs_.size()); }
    // The index counts from 0 but the level is multiplied as given, so level 0 yields no boost.
    int buff_value(int index, int level) const;
    EClothStyleType GetStyleBuff(int index) const;  // 0 when there is none
    EClothStyleType style_buff1() const { return GetStyleBuff(0); }
    EClothStyleType style_buff2() const { return GetStyleBuff(1); }
    EClothStyleType style_buff3() const { return GetStyleBuff(2); }
    // Empty when the item has no boost at that position, so a label can be filled without asking
    // first.
    std::string GetStyleBuffStr(int index) const;
    std::string style_buff1_str() const { return GetStyleBuffStr(0); }
    std::string style_buff2_str() const { return GetStyleBuffStr(1); }
    std::string style_buff3_str() const { return GetStyleBuffStr(2); }

    ESpineFormationSubType formation_type() const { return formation_type(makeover_type_); }
    // Needs no item, for callers that know just the slot. A slot outside the known range gives
    // kFormationNone.
    static ESpineFormationSubType formation_type(EMakeoverSubType makeover_type);

    void set_id(int id) { id_ = id; }
    void set_makeover_type(EMakeoverSubType type) { makeover_type_ = type; }
    void set_name_id(EStringId id) { name_id_ = id; }
    void set_star_type(EMakeoverStarType type) { star_type_ = type; }
    void set_level_exp(std::vector<int> exp) { level_exp_ = std::move(exp); }
    void set_style_buffs(std::vector<int> buffs) { style_buffs_ = std::move(buffs); }
    void set_buff_values(std::vector<int> values) { buff_values_ = std::move(values); }
    void set_clip_num(int number) { clip_num_ = number; }
    void set_clip_num_max(int maximum) { clip_num_max_ = maximum; }
    void set_clip_exp(int exp) { clip_exp_ = exp; }
    void set_source_type(EMakeoverSourceType type) { source_type_ = type; }
    void set_shop_item_id(EShopItemId id) { shop_item_id_ = id; }
    void set_spine_formation_ids(std::vector<int> ids) { spine_formation_ids_ = std::move(ids); }
    void set_res_ids(std::vector<int> ids) { res_ids_ = std::move(ids); }

private:
    int id_ = 0;
    EMakeoverSubType makeover_type_ = 0;
    EStringId name_id_ = 0;
    EMakeoverStarType star_type_ = 0;
    // Entry 0 belongs to level 1, so an item with n entries has n + 1 levels, the top one without
    // a need of its own.
    std::vector<int> level_exp_;
    // Paired with buff_values_ by position. The setters fill the two separately and don't compare
    // lengths; buff_value tests both.
    std::vector<int> style_buffs_;
    std::vector<int> buff_values_;
    int clip_num_ = 0;
    int clip_num_max_ = 0;
    int clip_exp_ = 0;
    EMakeoverSourceType source_type_ = 0;
    EShopItemId shop_item_id_ = 0;
    // Kept exactly as loaded, without a check of its length against res_ids_.
    std::vector<int> spine_formation_ids_;
    std::vector<int> res_ids_;
};

// One shared instance holds the rows. They are handed out as const, and the table offers no way to
// edit a loaded item.
class StaticMakeoverTbl : public StaticData {
public:
    static StaticMakeoverTbl* SharedStaticMakeoverTbl();

    bool Load(const std::string& path);
    void Clear() { static_makeovers_.Clear(); }

    const StaticMakeover* static_makeover(int id) const { return static_makeovers_.Find(id); }
    // A view of the live container; a loop over it must end before Clear() is called.
    const RowMap<StaticMakeover>::ById& static_makeovers() const { return static_makeovers_.by_id(); }

private:
    RowMap<StaticMakeover> static_makeovers_;
};
