/*
 * Answers questions about one campaign level from the lists of its row, and fills the table of
 * those rows. Load binds each column to a setter; later calls read the lists by grade and follow
 * the stored ids into the string, chapter, shop and story tables. Those lookups happen at the time
 * of the call, so the other tables have to be filled before the accessors are used, not before
 * Load. A grade without an entry in its list fails GAME_CHECK and yields 0.
 */
#include "Implementary/Data/Static/StaticLevelTbl.h"

#include <algorithm>

#include "engine/base/Check.h"
#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/StaticChapterTbl.h"
#include "Implementary/Data/Static/StaticShopTbl.h"
#include "Implementary/Data/Static/StoryTbl.h"
#include "Implementary/Data/Static/TableLoader.h"

namespace {

// 0 when the item gives no garment.
int ClothOfShopItem(EShopItemId id) {
    const StaticShopItem* item = StaticShopTbl::SharedStaticShopTbl()->static_shop_item(id);
    // The type is tested before obj_id is handed out, since the id of another kind of object would
    // otherwise pass for a garment id.
    return item && item->obj_type() == kObjectCloth ? item->obj_id() : 0;
}

}  // namespace

int StaticLevel::GetObjectiveScore(ELevelScoreType score) const {
    const int index = score - kScoreC;
    // With grades numbered in a row from C, kScoreA gives index 2, so a list of 100, 200, 300, 400
    // answers 300. The test against kScoreS is separate from HasIndex so that an overlong list
    // can't admit a score beyond S.
    return GAME_CHECK(score <= kScoreS && HasIndex(objective_score_, index)) ? objective_score_[index] : 0;
}

bool StaticLevel::is_recommend_cloth_id(int cloth_id) const {
    return std::find(recommend_cloth_ids_.begin(), recommend_cloth_ids_.end(), cloth_id) !=
           recommend_cloth_ids_.end();
}

EShopItemId StaticLevel::reward_item_id() const {
    return GAME_CHECK(HasIndex(reward_item_ids_, 0)) ? reward_item_ids_[0] : 0;
}

EShopItemId StaticLevel::s_reward_item_id() const {
    // A list with one entry serves grade A alone: here the check fails and the result is 0, which
    // s_reward_cloth_id then looks up as an item id.
    return GAME_CHECK(HasIndex(reward_item_ids_, 1)) ? reward_item_ids_[1] : 0;
}

int StaticLevel::reward_cloth_id() const {
    return ClothOfShopItem(reward_item_id());
}

int StaticLevel::s_reward_cloth_id() const {
    return ClothOfShopItem(s_reward_item_id());
}

EGameRandomId StaticLevel::reward_random_id() const {
    return GAME_CHECK(HasIndex(reward_random_ids_, 0)) ? reward_random_ids_[0] : 0;
}

EGameRandomId StaticLevel::s_reward_random_id() const {
    return GAME_CHECK(HasIndex(reward_random_ids_, 1)) ? reward_random_ids_[1] : 0;
}

const Story* StaticLevel::level_mission_story() const {
    const Story* story = StoryTbl::SharedStoryTbl()->story(story_id_);
    // The pointer is returned whether or not the check holds, so callers must be ready for null.
    GAME_CHECK(story);
    return story;
}

int StaticLevel::GetLevelIndexForChapter() const {
    const StaticChapter* chapter = StaticChapterTbl::SharedStaticChapterTbl()->static_chapter(chapter_id_);
    // The chapter is asked with the level's own id, not with level_id_. A missing chapter gives -1
    // too.
    return GAME_CHECK(chapter) ? chapter->level_index(id_) : -1;
}

std::string StaticLevel::GetName() const {
    return GameStringTbl::SharedGameStringTbl()->str(level_name_id_);
}

void StaticLevel::set_objective_score(ELevelScoreType score, int value) {
    const int index = score - kScoreC;
    // Replaces an existing entry and never grows the list, so on a level without scores the call
    // changes nothing.
    if (GAME_CHECK(score <= kScoreS && HasIndex(objective_score_, index))) objective_score_[index] = value;
}

StaticLevelTbl* StaticLevelTbl::SharedStaticLevelTbl() {
    static StaticLevelTbl table;
    return &table;
}

bool StaticLevelTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_levels_,
                    {
                        Key("Type", &StaticLevel::set_sub_type),
                        Key("Chapter", &StaticLevel::set_chapter_id),
                        Key("Level", &StaticLevel::set_level_id),
                        Key("LevelNameID", &StaticLevel::set_level_name_id),
                        Key("IconID", &StaticLevel::set_icon_id),
                        Key("Color", &StaticLevel::set_level_color),
                        Key("DisplayClothID", &StaticLevel::set_display_cloth_ids),
                        Key("RecommendClothID", &StaticLevel::set_recommend_cloth_ids),
                        Key("RewardItemID", &StaticLevel::set_reward_item_ids),
                        Key("RewardRandomID", &StaticLevel::set_reward_random_ids),
                        Key("PlayerCharacterID", &StaticLevel::set_player_character_id),
                        Key("MissionID", &StaticLevel::set_dress_mission_id),
                        Key("TipsID", &StaticLevel::set_tips_id),
                        Key("TouristNameID", &StaticLevel::set_tourist_name_id),
                        Key("TouristCharacterID", &StaticLevel::set_tourist_character_id),
                        Key("StoryID", &StaticLevel::set_story_id),
                        Key("Objective", &StaticLevel::set_objective_score),
                        Key("GetScoreParm", &StaticLevel::set_score_parm),
                    });
}

void StaticLevelTbl::CopyFrom(const StaticLevel* edited) {
    if (!GAME_CHECK(edited)) return;
    StaticLevel* row = static_levels_.Edit(edited->id());
    if (!row) return;
    // The setters take their lists by value, so the row gets copies and shares nothing with the
    // edited level. Fields not named here, such as the reward draws and the story, keep their
    // values.
    row->set_objective_score(edited->objective_score());
    row->set_score_parm(edited->score_parm());
    row->set_display_cloth_ids(edited->display_cloth_ids());
    row->set_recommend_cloth_ids(edited->recommend_cloth_ids());
    row->set_reward_item_ids(edited->reward_item_ids());
}
