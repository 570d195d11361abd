/*
 * Keeps the campaign levels as rows found by id, each a plain record with a setter per column.
 * Rows are filled through the setters while the table loads, and afterwards the table hands them
 * out as const, so a later change goes through CopyFrom. The lists of a row are positional: grades
 * pick the entry, and a reward and its draw stand at the same position. Accessors that return more
 * than a stored field are defined in the source file, where they may consult other tables.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

// The declaration is enough here, as the header handles Story by pointer alone.
class Story;

// A level of the campaign.
class StaticLevel : public StaticEvent {
public:
    // Apart from what CreateRow does with the id, a new level has the defaults of its fields:
    // zeros, black and empty lists.
    static StaticLevel* Create(int id = 0) { return CreateRow<StaticLevel>(id); }

    int id() const { return id_; }
    // The enumeration types are used as plain integers, which is why their fields can start at 0
    // and be filled straight from a column.
    ELevelSubType sub_type() const { return sub_type_; }
    int chapter_id() const { return chapter_id_; }
    int level_id() const { return level_id_; }  // number within the chapter
    EStringId level_name_id() const { return level_name_id_; }
    ETextureId icon_id() const { return icon_id_; }
    engine::Color3 level_color() const { return level_color_; }
    // Shown as a suggestion.
    const std::vector<int>& display_cloth_ids() const { return display_cloth_ids_; }
    const std::vector<int>& recommend_cloth_ids() const { return recommend_cloth_ids_; }  // score higher
    const std::vector<int>& reward_item_ids() const { return reward_item_ids_; }  // for grade A, for grade S
    // The draw for each of them.
    const std::vector<int>& reward_random_ids() const { return reward_random_ids_; }
    int player_character_id() const { return player_character_id_; }
    int dress_mission_id() const { return dress_mission_id_; }
    EStringId tips_id() const { return tips_id_; }
    EStringId tourist_name_id() const { return tourist_name_id_; }
    int tourist_character_id() const { return tourist_character_id_; }
    int story_id() const { return story_id_; }
    const std::vector<int>& objective_score() const { return objective_score_; }  // for C, B, A and S
    int score_parm() const { return score_parm_; }                                // factor of every score

    // Gives 0 both for a score of 0 in the list and for a grade the list doesn't cover; look at
    // objective_score() to tell them apart.
    int GetObjectiveScore(ELevelScoreType score) const;
    int GetObjectiveScoreC() const { return GetObjectiveScore(kScoreC); }
    int GetObjectiveScoreB() const { return GetObjectiveScore(kScoreB); }
    int GetObjectiveScoreA() const { return GetObjectiveScore(kScoreA); }
    int GetObjectiveScoreS() const { return GetObjectiveScore(kScoreS); }
    // Searches the list from the front on each call; an empty list recommends nothing.
    bool is_recommend_cloth_id(int cloth_id) const;
    // The plain name means grade A, position 0; the s_ name means grade S, position 1. The garment
    // and draw accessors below follow the same rule.
    EShopItemId reward_item_id() const;
    EShopItemId s_reward_item_id() const;
    int reward_cloth_id() const;  // 0 when the reward is no garment
    int s_reward_cloth_id() const;
    EGameRandomId reward_random_id() const;
    EGameRandomId s_reward_random_id() const;
    const Story* level_mission_story() const;
    int GetLevelIndexForChapter() const;  // -1 when the chapter doesn't list it
    std::string GetName() const;
    // Changes a single grade in place; the overload further down replaces the whole list. Set the
    // list first, as this one needs the entry to exist.
    void set_objective_score(ELevelScoreType score, int value);

    void set_id(int id) { id_ = id; }
    void set_sub_type(ELevelSubType type) { sub_type_ = type; }
    void set_chapter_id(int id) { chapter_id_ = id; }
    void set_level_id(int id) { level_id_ = id; }
    void set_level_name_id(EStringId id) { level_name_id_ = id; }
    void set_icon_id(ETextureId id) { icon_id_ = id; }
    void set_level_color(engine::Color3 color) { level_color_ = color; }
    // List setters take their argument by value and move it in, so a temporary is stored without a
    // copy while a caller's own list stays intact.
    void set_display_cloth_ids(std::vector<int> ids) { display_cloth_ids_ = std::move(ids); }
    void set_recommend_cloth_ids(std::vector<int> ids) { recommend_cloth_ids_ = std::move(ids); }
    void set_reward_item_ids(std::vector<int> ids) { reward_item_ids_ = std::move(ids); }
    void set_reward_random_ids(std::vector<int> ids) { reward_random_ids_ = std::move(ids); }
    void set_player_character_id(int id) { player_character_id_ = id; }
    void set_dress_mission_id(int id) { dress_mission_id_ = id; }
    void set_tips_id(EStringId id) { tips_id_ = id; }
    void set_tourist_name_id(EStringId id) { tourist_name_id_ = id; }
    void set_tourist_character_id(int id) { tourist_character_id_ = id; }
    void set_story_id(int id) { story_id_ = id; }
    void set_objective_score(std::vector<int> score) { objective_score_ = std::move(score); }
    void set_score_parm(int factor) { score_parm_ = factor; }

private:
    // Key of the row in the table and the id that CopyFrom matches on. Changing it on a stored row
    // would make the two disagree.
    int id_ = 0;
    ELevelSubType sub_type_ = 0;
    int chapter_id_ = 0;
    int level_id_ = 0;
    EStringId level_name_id_ = 0;
    ETextureId icon_id_ = 0;
    engine::Color3 level_color_{0, 0, 0};
    std::vector<int> display_cloth_ids_;
    std::vector<int> recommend_cloth_ids_;
    // Must keep the order of reward_random_ids_, since both are read with the same position for a
    // grade.
    std::vector<int> reward_item_ids_;
    std::vector<int> reward_random_ids_;
    int player_character_id_ = 0;
    int dress_mission_id_ = 0;
    EStringId tips_id_ = 0;
    EStringId tourist_name_id_ = 0;
    int tourist_character_id_ = 0;
    int story_id_ = 0;
    std::vector<int> objective_score_;
    // Being a factor, the starting 0 would wipe out each product, so a level built by hand needs
    // set_score_parm.
    int score_parm_ = 0;
};

class StaticLevelTbl : public StaticData {
public:
    // The table is built on the first call and the same one is returned from then on; callers
    // don't own it.
    static StaticLevelTbl* SharedStaticLevelTbl();

    bool Load(const std::string& path);
    void Clear() { static_levels_.Clear(); }

    const StaticLevel* static_level(int id) const { return static_levels_.Find(id); }
    // Refers to the table's own container, not to a copy, so don't call Clear() while walking
    // through it.
    const RowMap<StaticLevel>::ById& static_levels() const { return static_levels_.by_id(); }
    // Takes over what the level editor changes, into the row of the same id, which keeps its identity.
    void CopyFrom(const StaticLevel* edited);

private:
    RowMap<StaticLevel> static_levels_;
};
