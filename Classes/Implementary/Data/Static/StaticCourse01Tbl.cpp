#include "Implementary/Data/Static/StaticCourse01Tbl.h"

#include "Implementary/Data/Static/TableLoader.h"

StaticCourse01Tbl* StaticCourse01Tbl::SharedStaticCourse01Tbl() {
    static StaticCourse01Tbl table;
    return &table;
}

bool StaticCourse01Tbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_courses_,
                    {
                        Key("DescribeID", &StaticCourse01::set_describe_ids),
                        Key("KeyWordID", &StaticCourse01::set_key_word_ids),
                        Key("ClothesID", &StaticCourse01::set_cloth_ids),
                        Key("RightClothIndex", &StaticCourse01::set_right_indexes),
                    });
}
