#include "Implementary/Data/Static/AniTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

AniTbl* AniTbl::SharedAniTbl() {
    static AniTbl table;
    return &table;
}

bool AniTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", anis_,
                    {
                        Key("Name", &Ani::set_name),
                        Key("Type", &Ani::set_type),
                        Key("AniFilePath", &Ani::set_ani_file_path),
                        Key("AniFileName", &Ani::set_ani_file_name),
                        Key("AniName", &Ani::set_ani_name),
                    });
}
