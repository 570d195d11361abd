/*
 * Describes the chapters of the campaign and the table that keeps them by id. A chapter refers to
 * its levels, pictures, music and the chapter before it by id alone, so a caller looks these up
 * elsewhere, apart from the map backgrounds, which the chapter fetches itself.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

class StaticRes;

// A chapter of the campaign.
class StaticChapter : public engine::Ref {
public:
    static StaticChapter* Create(int id = 0) { return CreateRow<StaticChapter>(id); }

    int id() const { return id_; }
    EChapterSubType sub_type() const { return sub_type_; }
    EStringId chapter_name_id() const { return chapter_name_id_; }
    ETextureId icon_id() const { return icon_id_; }
    ETextureId bg_id() const { return bg_id_; }                         // behind the play screen
    EAudioId bgm_id() const { return bgm_id_; }                         // music of the level map
    const std::vector<int>& level_ids() const { return level_ids_; }    // in playing order
    int condition_chapter_id() const { return condition_chapter_id_; }  // must be passed first, 0: none
    int exp_reward() const { return exp_reward_; }
    int coin_reward() const { return coin_reward_; }
    int challenge_limit_num() const { return challenge_limit_num_; }  // tries a day for each level

    // Positions count from 0. A position outside the list gives 0, so test for that before using
    // the result as a level.
    int level_id(int index) const;
    int level_index(int level_id) const;  // -1 when it isn't listed
    // The number of reward entries, which need not equal the number of levels.
    int s_reward_size() const { return static_cast<int>(s_reward_nums_.size()); }
    int s_reward_num(int index) const;  // S grades that unlock the reward, 0: no reward
    const StaticRes* scene_far_bg_res() const;
    const StaticRes* scene_middle_bg_res() const;
    const StaticRes* scene_near_bg_res() const;

    void set_id(int id) { id_ = id; }
    void set_sub_type(EChapterSubType type) { sub_type_ = type; }
    void set_chapter_name_id(EStringId id) { chapter_name_id_ = id; }
    void set_icon_id(ETextureId id) { icon_id_ = id; }
    // Expects the ids in the order far, middle, near, as the three getters pick them by position.
    void set_scene_bg_ids(std::vector<int> ids) { scene_bg_ids_ = std::move(ids); }
    void set_bg_id(ETextureId id) { bg_id_ = id; }
    void set_bgm_id(EAudioId id) { bgm_id_ = id; }
    void set_level_ids(std::vector<int> ids) { level_ids_ = std::move(ids); }
    void set_condition_chapter_id(int id) { condition_chapter_id_ = id; }
    void set_s_reward_nums(std::vector<int> nums) { s_reward_nums_ = std::move(nums); }
    void set_exp_reward(int reward) { exp_reward_ = reward; }
    void set_coin_reward(int reward) { coin_reward_ = reward; }
    void set_challenge_limit_num(int number) { challenge_limit_num_ = number; }

private:
    int id_ = 0;
    EChapterSubType sub_type_ = 0;
    EStringId chapter_name_id_ = 0;
    ETextureId icon_id_ = 0;
    // Has no getter for the whole list; it is read through the three layer getters.
    std::vector<int> scene_bg_ids_;
    ETextureId bg_id_ = 0;
    EAudioId bgm_id_ = 0;
    // The order matters: a level's position here is what level_index reports, so putting a level
    // in the middle shifts the index of those after it.
    std::vector<int> level_ids_;
    int condition_chapter_id_ = 0;
    std::vector<int> s_reward_nums_;
    int exp_reward_ = 0;
    int coin_reward_ = 0;
    int challenge_limit_num_ = 0;
};

class StaticChapterTbl : public StaticData {
public:
    static StaticChapterTbl* SharedStaticChapterTbl();

    bool Load(const std::string& path);
    // Row pointers given out earlier must not be used after this unless the row was retained.
    void Clear() { static_chapters_.Clear(); }

    // Gives nullptr when no chapter has this id, which includes 0 as a condition chapter unless a
    // row with id 0 exists.
    const StaticChapter* static_chapter(int id) const { return static_chapters_.Find(id); }
    const RowMap<StaticChapter>::ById& static_chapters() const { return static_chapters_.by_id(); }

private:
    RowMap<StaticChapter> static_chapters_;
};
