/*
 * Creates the parts of the model and resets all their counters together for a new play.
 */
#include "Implementary/Data/Dynamic/MonsterList.h"

MonsterList* MonsterList::GetMonsterList() {
    static MonsterList list;
    return &list;
}

bool MonsterList::Initialize() {
    monsters_.Create();
    return true;
}

void MonsterList::Reset() {
    for (const auto& monster : monsters_)
        monster->Reset();
}
