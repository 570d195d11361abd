/*
 * Holds the targets of one prop as entries of type and row id, each with a collision and a clear
 * flag, and answers the prop's questions about them. Fill builds the list; Collide then picks the
 * entry to work on and marks it. The clear flag is only read and reset here, so whoever finishes
 * the work must set it through Find. Parts are looked up by id at each question, and one that
 * isn't found doesn't stand in the way of a positive answer.
 */
#include "Implementary/GameObject/Prop/PropTargets.h"

#include <algorithm>

#include "Implementary/Data/Static/StaticPropTbl.h"
#include "Implementary/GameObject/Monster/GameLivelyMonster.h"
#include "Implementary/GameObject/Monster/GameSpineSlotMonster.h"
#include "Implementary/GameObject/Prop/GameProp.h"
#include "Implementary/GameObject/RowLookup.h"

// Old entries go together with their flags, so a refill also forgets the progress made on them.
void PropTargets::Fill(const StaticProp& row) {
    entries_.clear();
    for (const EGameObjectType type : {kObjectMonster, kObjectGood}) {
        std::vector<int> ids;
        row.GetTargets(type, ids);
        for (const int id : ids)
            entries_.emplace_back(type, id);
    }
}

void PropTargets::Reset() {
    for (PropTargetInfo& entry : entries_)
        entry.Reset();
}

// The result points into the vector: Fill, Add or Remove may leave it dangling, so it shouldn't be
// kept across them.
PropTargetInfo* PropTargets::Find(EGameObjectType type, int id) {
    for (PropTargetInfo& entry : entries_)
        if (entry.type() == type && entry.id() == id) return &entry;
    return nullptr;
}

bool PropTargets::Add(EGameObjectType type, int id) {
    if (Find(type, id)) return false;
    entries_.emplace_back(type, id);
    return true;
}

bool PropTargets::Remove(EGameObjectType type, int id) {
    const PropTargetInfo* entry = Find(type, id);
    if (!entry) return false;
    // Find returns an address within this same vector, so the difference from data() is the index:
    // 2 for the third entry.
    entries_.erase(entries_.begin() + (entry - entries_.data()));
    return true;
}

std::vector<int> PropTargets::monster_ids() const {
    std::vector<int> ids;
    for (const PropTargetInfo& entry : entries_)
        if (entry.type() == kObjectMonster) ids.push_back(entry.id());
    return ids;
}

// An entry already in collision is skipped, so a prop resting on a part gets it once and not at
// each call, until the flag is taken back. When several parts overlap, the first in the list wins.
PropTargetInfo* PropTargets::Collide(GameProp& prop, engine::Caller caller) {
    for (PropTargetInfo& entry : entries_) {
        if (entry.type() != kObjectMonster || entry.is_clear() || entry.is_collision()) continue;
        GameMonster* part = MonsterOfRow(entry.id(), caller);
        if (!part || !part->IsMonsterCanCollision(&prop)) continue;
        if (!prop.GetObjAreaInWorld().Intersects(part->GetObjAreaInWorld())) continue;
        entry.set_is_collision(true);
        return &entry;
    }
    return nullptr;
}

// True for an empty list, so a prop without targets counts as done.
bool PropTargets::AllClear() const {
    return std::ranges::all_of(entries_, &PropTargetInfo::is_clear);
}

bool PropTargets::AllComplete(GameProp& prop, engine::Caller caller) const {
    for (const int id : monster_ids()) {
        GameMonster* part = MonsterOfRow(id, caller);
        if (part && !part->IsMonsterStateComplete(&prop)) return false;
    }
    return true;
}

// Parts with kEventTriggeredByProp are left out even if complete, which is why this can be lower
// than the number of monster ids although AllComplete is true.
int PropTargets::CountComplete(GameProp& prop, engine::Caller caller) const {
    int count = 0;
    for (const int id : monster_ids()) {
        GameMonster* part = MonsterOfRow(id, caller);
        if (!part || part->ExistFsmEvent(GameMonster::kEventTriggeredByProp)) continue;
        if (part->IsMonsterStateComplete(&prop)) ++count;
    }
    return count;
}

bool PropTargets::AllSlotsClear(engine::Caller caller) const {
    for (const PropTargetInfo& entry : entries_) {
        if (entry.type() != kObjectMonster || entry.is_clear()) continue;
        const auto* part = MonsterOfRow<GameSpineSlotMonster>(entry.id(), caller);
        // Only an awake slot part with an open entry holds the answer back; parts of another class
        // give a null cast and are passed over.
        if (part && !part->is_sleeping()) return false;
    }
    return true;
}

// Adds to the numbers it is given and doesn't reset them, so the caller starts from a fresh
// PropTargetCountInfo. Two plain parts, one of them clear, add 1 to cleared and 2 to total.
void PropTargets::Count(GameProp& prop, PropTargetCountInfo& count) const {
    for (const PropTargetInfo& entry : entries_) {
        if (entry.type() != kObjectMonster) continue;
        GameMonster* part = GameMonster::cast_lively_monster(MonsterOfRow(entry.id()));
        if (!part) continue;
        if (!part->ExistFsmEvent(GameMonster::kEventTriggeredByProp)) {
            count.cleared += entry.is_clear();
            ++count.total;
        } else if (!part->IsPropCanTriggerMonster(&prop)) {
            // Added to both numbers, so such a part counts as finished or not at all and can't
            // hold the total back; the flag tells of the waiting instead. A part that this prop
            // can trigger itself adds nothing.
            const bool counts = part->IsMonsterCanTips(&prop);
            count.cleared += counts;
            count.total += counts;
            count.waits_for_other_prop = true;
        }
    }
}
