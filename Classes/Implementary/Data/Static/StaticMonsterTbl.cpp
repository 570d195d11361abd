#include "Implementary/Data/Static/StaticMonsterTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

StaticMonsterTbl* StaticMonsterTbl::SharedStaticMonsterTbl() {
    static StaticMonsterTbl table;
    return &table;
}

bool StaticMonsterTbl::Load(const std::string& path) {
    return LoadRows(path, "ClassID", static_monsters_,
                    {
                        Key("SubType", &StaticMonster::set_sub_type),
                        Key("Name", &StaticMonster::set_name),
                        Key("Trigger", &StaticMonster::set_trigger_rect),
                        Key("AniID", &StaticMonster::set_ani_ids),
                        Key("EventsParm", &StaticMonster::set_fsm_events),
                        Key("SoundID", &StaticMonster::set_sound_ids),
                    });
}
