/*
 * Looks up animations, sounds and required counts for a part of the dressed model, and loads the
 * table of parts. Animations and sounds come from lists indexed by their type, while the counts
 * are taken from event parameters.
 */
#include "Implementary/Data/Static/StaticMonsterTbl.h"

#include "engine/base/Check.h"
#include "Implementary/Data/Static/TableLoader.h"

namespace {

// Event ids under which the required counts are looked up.
enum { kEventHits = 107, kEventTriggers = 115 };

}  // namespace

EAniId StaticMonster::ani_id(EMonsterAniType type) const {
    // The type must be a known one and the row must list it, as a row may have fewer animations
    // than there are types.
    return GAME_CHECK(type < kMonsterAniCount && HasIndex(ani_ids_, type)) ? ani_ids_[type] : 0;
}

EAudioId StaticMonster::sound_id(EMonsterSoundType type) const {
    // A missing sound is -1 and not 0 as for animations, so test for the right one.
    return GAME_CHECK(type < kMonsterSoundCount && HasIndex(sound_ids_, type)) ? sound_ids_[type] : -1;
}

int StaticMonster::hit_num() const {
    // Asked of the inherited GetEventParm on each call; no field here stores the count.
    return GetEventParm(kEventHits, 1);
}

int StaticMonster::trigger_num() const {
    return GetEventParm(kEventTriggers, 1);
}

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
