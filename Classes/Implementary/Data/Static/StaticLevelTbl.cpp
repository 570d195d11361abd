#include "Implementary/Data/Static/StaticLevelTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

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
