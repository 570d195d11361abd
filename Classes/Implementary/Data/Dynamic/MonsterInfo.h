#pragma once
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Dynamic/RowInfo.h"
#include "Implementary/Data/Static/StaticMonsterTbl.h"

// A part of the dressed model, with what it has taken in this play.
class MonsterInfo : public RowInfo<StaticMonster> {
public:
    static MonsterInfo* Create(int id) { return CreateInfo<MonsterInfo>(id); }
    bool Init(int id);
    void Reset();

    const StaticMonster* static_monster() const { return row_or_null(); }
    void set_current_hit_num(int number) { current_hit_num_ = number; }
    void set_current_trigger_num(int number) { current_trigger_num_ = number; }
    int current_game_res_id() const { return current_game_res_id_; }
    void set_current_game_res_id(int id) { current_game_res_id_ = id; }

    void HitOnce();
    bool IsHitDone() const { return current_hit_num_ == 0; }
    void TriggerOnce();
    bool IsTriggerDone() const;
    int current_reverse_trigger_num() const;  // triggers still needed

private:
    int current_hit_num_ = 0;      // hits left
    int current_trigger_num_ = 0;  // triggers so far
    int current_game_res_id_ = -1;
};
