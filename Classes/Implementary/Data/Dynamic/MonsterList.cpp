#include "Implementary/Data/Dynamic/MonsterList.h"

MonsterList* MonsterList::GetMonsterList() {
    static MonsterList list;
    return &list;
}
bool MonsterList::Initialize() {
    return true;
}
void MonsterList::Reset() {}
