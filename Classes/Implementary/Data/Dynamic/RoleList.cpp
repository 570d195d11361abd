#include "Implementary/Data/Dynamic/RoleList.h"

RoleList* RoleList::GetRoleList() {
    static RoleList list;
    return &list;
}
bool RoleList::Initialize() {
    return true;
}
void RoleList::Check() {}
