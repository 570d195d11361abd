#include "Implementary/Data/Static/SpacialManagementTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

SpacialManagementTbl* SpacialManagementTbl::SharedSpacialManagementTbl() {
    static SpacialManagementTbl table;
    return &table;
}

bool SpacialManagementTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_managements_,
                    {
                        Key("NameID", &SpacialManagement::set_name_id),
                        Key("DescribeID", &SpacialManagement::set_describe_id),
                        Key("IconID", &SpacialManagement::set_icon_id),
                        Key("MissionIds", &SpacialManagement::set_dress_mission_ids),
                        Key("TipsIds", &SpacialManagement::set_tips_ids),
                        Key("CharacterIds", &SpacialManagement::set_character_ids),
                        Key("StoryIds", &SpacialManagement::set_story_ids),
                        Key("MissionObjectives", &SpacialManagement::set_missions_objective),
                    });
}
