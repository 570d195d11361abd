/*
 * Describes garments and the table that keeps them by id. A garment carries its scores, theme, two
 * weighted styles and source, along with two lists that say which skeleton slots it changes and
 * with which pictures. Rows are filled through the setters at load time and handed out as const
 * pointers, singly by id or gathered by type.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

// A garment or accessory.
class StaticCloth : public StaticEvent {
public:
    static StaticCloth* Create(int id = 0) { return CreateRow<StaticCloth>(id); }

    int id() const { return id_; }
    const std::string& name() const { return name_; }
    EClothSubType cloth_type() const { return cloth_type_; }
    int cloth_base_score() const { return cloth_base_score_; }
    int recommend_score() const { return recommend_score_; }
    EClothStarType star_type() const { return star_type_; }
    EClothThemeType theme_type() const { return theme_type_; }
    EClothStyleType style1() const { return style1_; }
    EClothStyleType style2() const { return style2_; }
    int style1_weight() const { return style1_weight_; }  // percent
    int style2_weight() const { return style2_weight_; }
    EClothSourceType source_type() const { return source_type_; }
    EShopItemId shop_item_id() const { return shop_item_id_; }
    // The slots that it covers.
    const std::vector<int>& spine_formation_ids() const { return spine_formation_ids_; }
    const std::vector<int>& res_ids() const { return res_ids_; }  // the picture for each of these slots

    // Use the same index here and in res_id to get a slot and its picture. Outside its list,
    // either one fails a check and gives 0.
    int spine_formation_id(int index) const;
    ETextureId res_id(int index) const;

    int tag(int index) const;  // 0 when there is none
    // Empty when the tag is 0 or the index is past the end.
    std::string tag_str(int index) const;
    std::string GetTagsStr() const;
    std::string GetPartStr() const;
    std::string GetThemeStr() const;
    std::string GetStyleStr() const;  // the style with the greater weight
    // Puts the part first and the theme in brackets behind it; the next one does the same with the
    // main style.
    std::string GetThemePartStr() const;
    std::string GetStylePartStr() const;

    // Uses the garment's own type. The static form serves callers that know a type but have no
    // garment at hand.
    ESpineFormationSubType formation_type() const { return formation_type(cloth_type_); }
    static ESpineFormationSubType formation_type(EClothSubType cloth_type);

    void set_id(int id) { id_ = id; }
    void set_name(std::string name) { name_ = std::move(name); }
    void set_cloth_type(EClothSubType type) { cloth_type_ = type; }
    void set_tags(std::vector<int> tags) { tags_ = std::move(tags); }
    void set_cloth_base_score(int score) { cloth_base_score_ = score; }
    void set_recommend_score(int score) { recommend_score_ = score; }
    void set_star_type(EClothStarType type) { star_type_ = type; }
    void set_theme_type(EClothThemeType type) { theme_type_ = type; }
    void set_style1(EClothStyleType style1) { style1_ = style1; }
    void set_style2(EClothStyleType style2) { style2_ = style2; }
    // Nothing here makes the two weights add up to 100; they are merely compared with each other
    // to find the main style.
    void set_style1_weight(int weight) { style1_weight_ = weight; }
    void set_style2_weight(int weight) { style2_weight_ = weight; }
    void set_source_type(EClothSourceType type) { source_type_ = type; }
    void set_shop_item_id(EShopItemId id) { shop_item_id_ = id; }
    void set_spine_formation_ids(std::vector<int> ids) { spine_formation_ids_ = std::move(ids); }
    void set_res_ids(std::vector<int> ids) { res_ids_ = std::move(ids); }

private:
    int id_ = 0;
    std::string name_;
    EClothSubType cloth_type_ = 0;
    // Tag numbers and not string ids: the text is found by adding the number to a base id. 0
    // stands for no tag.
    std::vector<int> tags_;
    int cloth_base_score_ = 0;
    int recommend_score_ = 0;
    EClothStarType star_type_ = 0;
    EClothThemeType theme_type_ = 0;
    EClothStyleType style1_ = 0;
    EClothStyleType style2_ = 0;
    int style1_weight_ = 0;
    int style2_weight_ = 0;
    EClothSourceType source_type_ = 0;
    EShopItemId shop_item_id_ = 0;
    // Runs in step with res_ids_: entry i there is the picture for the slot at entry i here. With
    // slots {4, 9} and pictures {70, 71}, slot 9 gets picture 71.
    std::vector<int> spine_formation_ids_;
    std::vector<int> res_ids_;
};

class StaticClothTbl : public StaticData {
public:
    static StaticClothTbl* SharedStaticClothTbl();

    bool Load(const std::string& path);
    // Ends the table's hold on its garments, so pointers from the lookups and gathered lists are
    // no longer good unless the rows were retained.
    void Clear() { static_clothes_.Clear(); }

    // Gives nullptr for an id without a garment, such as 0 for an empty slot when the table has no
    // row 0.
    const StaticCloth* static_cloth(int id) const { return static_clothes_.Find(id); }
    const RowMap<StaticCloth>::ById& static_clothes() const { return static_clothes_.by_id(); }
    // Both append to the list.
    void GetTypeCloth(EClothSubType type, std::vector<const StaticCloth*>& clothes) const;
    void GetTypeClothForSource(EClothSubType type, EClothSourceType source,
                               std::vector<const StaticCloth*>& clothes) const;

private:
    RowMap<StaticCloth> static_clothes_;
};
