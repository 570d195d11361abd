#include "Implementary/Data/Static/StaticCourse04Tbl.h"

#include "Implementary/Data/Static/TableLoader.h"

StaticCourse04Tbl* StaticCourse04Tbl::SharedStaticCourse04Tbl() {
    static StaticCourse04Tbl table;
    return &table;
}

bool StaticCourse04Tbl::Load(const std::string& path) {
    return LoadRows(path, "ID", static_courses_,
                    {
                        Key("Name", &StaticCourse04::set_name),
                        Key("DesignerNameID", &StaticCourse04::set_designer_name_id),
                        Key("GraphicsID", &StaticCourse04::set_graphics_id),
                        Key("ComingTime", &StaticCourse04::set_comming_time),
                        Key("Check", &StaticCourse04::set_check),
                    });
}
