#include "Implementary/Data/Dynamic/RoleInfo.h"

bool RoleInfo::Init(int id) {
    return {};
}
EGameEconomyId RoleInfo::GetRoleEconomyId() const {
    return {};
}
