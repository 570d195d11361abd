/*
 * Describes the touchable parts of the dressed model and the shared table that finds them by id.
 * Part of a row's data lives in the base class: the event parameters are set by an inherited
 * setter, and the hit and trigger counts are read through the base too. The lists of animations
 * and sounds are positional, with the enumerated type as the index.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

// A part of the dressed model.
class StaticMonster : public StaticEvent {
public:
    static StaticMonster* Create(int id = 0) { return CreateRow<StaticMonster>(id); }

    int cls_id() const { return id_; }
    EMonsterSubType sub_type() const { return sub_type_; }
    const std::string& name() const { return name_; }
    const engine::Rect& trigger_rect() const { return trigger_rect_; }  // relative to its node
    // The raw list, without the check and fallback of ani_id().
    const std::vector<int>& ani_ids() const { return ani_ids_; }

    EAniId ani_id(EMonsterAniType type) const;
    EAudioId sound_id(EMonsterSoundType type) const;
    // Test for -1 before counting down, or a part that takes no hits would seem to have a number
    // left.
    int hit_num() const;      // hits it needs, -1 when it takes none
    int trigger_num() const;  // triggers it needs, likewise

    void set_id(int id) { id_ = id; }
    void set_sub_type(EMonsterSubType type) { sub_type_ = type; }
    void set_name(std::string name) { name_ = std::move(name); }
    void set_trigger_rect(const engine::Rect& rect) { trigger_rect_ = rect; }
    void set_ani_ids(std::vector<int> ids) { ani_ids_ = std::move(ids); }
    void set_sound_ids(std::vector<int> ids) { sound_ids_ = std::move(ids); }

private:
    int id_ = 0;
    EMonsterSubType sub_type_ = 0;
    std::string name_;
    engine::Rect trigger_rect_;
    // Indexed by EMonsterAniType, so the order of the AniID column has to match that enumeration.
    // sound_ids_ does the same with EMonsterSoundType.
    std::vector<int> ani_ids_;
    std::vector<int> sound_ids_;
};

class StaticMonsterTbl : public StaticData {
public:
    static StaticMonsterTbl* SharedStaticMonsterTbl();

    bool Load(const std::string& path);
    void Clear() { static_monsters_.Clear(); }

    const StaticMonster* static_monster(int id) const { return static_monsters_.Find(id); }
    const RowMap<StaticMonster>::ById& static_monsters() const { return static_monsters_.by_id(); }

private:
    RowMap<StaticMonster> static_monsters_;
};
