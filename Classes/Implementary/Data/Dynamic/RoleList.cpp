/*
 * Fills the list of roles and checks that it has been created.
 */
#include "Implementary/Data/Dynamic/RoleList.h"

RoleList* RoleList::GetRoleList() {
    static RoleList list;
    return &list;
}

bool RoleList::Initialize() {
    roles_.Create();
    return true;
}

void RoleList::Check() {
    GAME_CHECK(roles_.is_created());
}
