#include "Implementary/Data/Static/StaticCourse02Tbl.h"

#include "Implementary/Data/Static/TableLoader.h"

StaticCourse02Tbl* StaticCourse02Tbl::SharedStaticCourse02Tbl() {
    static StaticCourse02Tbl table;
    return &table;
}

bool StaticCourse02Tbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_courses_,
                    {
                        Key("CharacterID", &StaticCourse02::set_character_ids),
                        Key("ClothID", &StaticCourse02::set_cloth_ids),
                    });
}
