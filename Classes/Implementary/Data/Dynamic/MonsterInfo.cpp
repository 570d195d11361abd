/*
 * Keeps the hits and triggers of a model part during a play. Hits count down to 0 and triggers
 * count up to the row's number.
 */
#include "Implementary/Data/Dynamic/MonsterInfo.h"

#include "engine/base/Check.h"

namespace {

constexpr int kEventHits = 107, kEventTriggers = 115;

}  // namespace

bool MonsterInfo::Init(int id) {
    const bool found = GAME_CHECK(Bind(StaticMonsterTbl::SharedStaticMonsterTbl()->static_monster(id)),
                                  "static_monster_ is null !");
    Reset();
    return found;
}

void MonsterInfo::Reset() {
    // Each counter starts anew only if the row has its event. A fresh part without the hit event
    // stays at 0 and so counts as done.
    if (row().ExistEventId(kEventTriggers)) current_trigger_num_ = 0;
    if (row().ExistEventId(kEventHits)) current_hit_num_ = row().hit_num();
}

void MonsterInfo::HitOnce() {
    if (current_hit_num_ > 0) --current_hit_num_;
}

void MonsterInfo::TriggerOnce() {
    // Stops at the row's number, which IsTriggerDone compares for equality.
    if (current_trigger_num_ < row().trigger_num()) ++current_trigger_num_;
}

bool MonsterInfo::IsTriggerDone() const {
    return current_trigger_num_ == row().trigger_num();
}

int MonsterInfo::current_reverse_trigger_num() const {
    return row().trigger_num() - current_trigger_num_;
}
