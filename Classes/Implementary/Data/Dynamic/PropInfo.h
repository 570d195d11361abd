/*
 * Joins a tool's table row with two flags, locked and used up, which are kept in memory only and
 * not stored here.
 */
#pragma once
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Dynamic/RowInfo.h"
#include "Implementary/Data/Static/StaticPropTbl.h"

// A dress-up tool.
class PropInfo : public RowInfo<StaticProp> {
public:
    static PropInfo* Create(int id) { return CreateInfo<PropInfo>(id); }
    bool Init(int id);
    // Leaves the lock alone, so an unlocked tool stays unlocked.
    void Reset() { reset_used(); }

    const StaticProp* static_prop() const { return row_or_null(); }
    const StaticHandlerProp* static_handler_prop() const;  // null for a tool of the other kind
    const StaticDressupProp* static_dressup_prop() const;
    bool is_lock() const { return is_lock_; }
    void set_is_lock(bool lock) { is_lock_ = lock; }
    bool is_used_complete() const { return is_used_complete_; }
    void set_is_used_complete(bool complete) { is_used_complete_ = complete; }
    void use() { is_used_complete_ = true; }
    void reset_used() { is_used_complete_ = false; }
    EGameEconomyId GetPropEconomyId() const;

private:
    // Tools start locked, until PropList opens them one by one or all together.
    bool is_lock_ = true;
    bool is_used_complete_ = false;
};
