#pragma once
#include <vector>

#include "engine/base/Check.h"
#include "Implementary/GameObject/Prop/PropTargetInfo.h"

class GameProp;
class StaticProp;

// The targets of one prop, and what they answer to it. No toys exist: their entries never collide and need no
// work.
class PropTargets {
public:
    void Fill(const StaticProp& row);  // model parts first
    void Clear() { entries_.clear(); }
    void Reset();

    PropTargetInfo* Find(EGameObjectType type, int id);
    bool Add(EGameObjectType type, int id);  // false when it is there already
    bool Remove(EGameObjectType type, int id);
    const std::vector<PropTargetInfo>& entries() const { return entries_; }
    std::vector<int> monster_ids() const;

    // The first open one that the prop touches, which is then in collision.
    PropTargetInfo* Collide(GameProp& prop, engine::Caller caller = {});

    bool AllClear() const;
    bool AllComplete(GameProp& prop, engine::Caller caller = {}) const;
    // Of the parts that no prop triggers.
    int CountComplete(GameProp& prop, engine::Caller caller = {}) const;
    bool AllSlotsClear(engine::Caller caller = {}) const;
    void Count(GameProp& prop, PropTargetCountInfo& count) const;

private:
    std::vector<PropTargetInfo> entries_;
};
