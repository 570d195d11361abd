#include "Implementary/Data/Static/RoleCharacterTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

RoleCharacterTbl* RoleCharacterTbl::SharedRoleCharacterTbl() {
    static RoleCharacterTbl table;
    return &table;
}

bool RoleCharacterTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_roles_character_,
                    {
                        Key("Name", &RoleCharacter::set_name),
                        Key("RoleID", &RoleCharacter::set_role_id),
                        Key("ClothTypeIds", &RoleCharacter::set_cloth_ids),
                        Key("MakeoverTypeIds", &RoleCharacter::set_makeover_ids),
                    });
}
