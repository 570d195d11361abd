/*
 * Holds 18 model parts in a fixed list; Initialize creates the parts that monster() looks up and
 * Reset walks through.
 */
#pragma once
#include "Implementary/Data/Dynamic/FixedList.h"
#include "Implementary/Data/Dynamic/MonsterInfo.h"

class MonsterList {
public:
    static MonsterList* GetMonsterList();  // a second, empty list

    bool Initialize();
    void Clear() { monsters_.Clear(); }
    void Reset();

    MonsterInfo* monster(EGameMonsterType type) const { return monsters_.Get(type); }

private:
    FixedList<MonsterInfo, 18> monsters_;
};
