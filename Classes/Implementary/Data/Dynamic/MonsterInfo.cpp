#include "Implementary/Data/Dynamic/MonsterInfo.h"

bool MonsterInfo::Init(int id) {
    return {};
}
void MonsterInfo::Reset() {}
void MonsterInfo::HitOnce() {}
void MonsterInfo::TriggerOnce() {}
bool MonsterInfo::IsTriggerDone() const {
    return {};
}
int MonsterInfo::current_reverse_trigger_num() const {
    return {};
}
