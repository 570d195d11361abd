/*
 * Keeps the roles by type. Initialize has to create them before role() has anything to return.
 */
#pragma once
#include "Implementary/Data/Dynamic/FixedList.h"
#include "Implementary/Data/Dynamic/RoleInfo.h"

class RoleList {
public:
    static RoleList* GetRoleList();  // a second, empty list

    bool Initialize();
    void Clear() { roles_.Clear(); }
    void Check();

    RoleInfo* role(EGameRoleType type) const { return roles_.Get(type); }

private:
    FixedList<RoleInfo, 6> roles_;
};
