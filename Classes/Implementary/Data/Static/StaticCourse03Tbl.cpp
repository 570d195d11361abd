#include "Implementary/Data/Static/StaticCourse03Tbl.h"

#include "Implementary/Data/Static/TableLoader.h"

StaticCourse03Tbl* StaticCourse03Tbl::SharedStaticCourse03Tbl() {
    static StaticCourse03Tbl table;
    return &table;
}

bool StaticCourse03Tbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_courses_,
                    {
                        Key("DescribeID", &StaticCourse03::set_describe_ids),
                        Key("CharacterID", &StaticCourse03::set_character_ids),
                        Key("RightIndex", &StaticCourse03::set_right_indexes),
                    });
}
