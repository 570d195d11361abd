/*
 * Ties a role to its table row. Create returns the info even when Init finds no row for the id.
 */
#pragma once
#include "Implementary/Data/Dynamic/DynamicTypes.h"
#include "Implementary/Data/Dynamic/RowInfo.h"
#include "Implementary/Data/Static/StaticRoleTbl.h"

class RoleInfo : public RowInfo<StaticRole> {
public:
    static RoleInfo* Create(int id) { return CreateInfo<RoleInfo>(id); }
    bool Init(int id);

    const StaticRole* static_role() const { return row_or_null(); }
    EGameEconomyId GetRoleEconomyId() const;
};
