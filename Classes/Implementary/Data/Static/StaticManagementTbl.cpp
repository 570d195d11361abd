#include "Implementary/Data/Static/StaticManagementTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

StaticManagementTbl* StaticManagementTbl::SharedStaticManagementTbl() {
    static StaticManagementTbl table;
    return &table;
}

bool StaticManagementTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_managements_,
                    {
                        Key("NameID", &StaticManagement::set_name_id),
                        Key("DescribeID", &StaticManagement::set_describe_id),
                        Key("IconID", &StaticManagement::set_icon_id),
                        Key("MissionIds", &StaticManagement::set_dress_mission_ids),
                        Key("LevelObjectives", &StaticManagement::set_level_objectives),
                        Key("TipsIds", &StaticManagement::set_tips_ids),
                        Key("CharacterIds", &StaticManagement::set_character_ids),
                        Key("StoryIds", &StaticManagement::set_story_ids),
                        Key("MissionObjectives", &StaticManagement::set_mission_objectives),
                        Key("MissionRandomIds", &StaticManagement::set_mission_random_ids),
                        Key("RandomID", &StaticManagement::set_random_id),
                    });
}
