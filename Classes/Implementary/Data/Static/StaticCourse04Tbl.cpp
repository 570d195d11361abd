/*
 * Loads the colouring pages and resolves their ids to a designer's name and a picture when asked,
 * not at load time. The string and resource tables can therefore be filled later than this one,
 * but before these getters run.
 */
#include "Implementary/Data/Static/StaticCourse04Tbl.h"

#include "Implementary/Data/Static/GameStringTbl.h"
#include "Implementary/Data/Static/StaticResTbl.h"
#include "Implementary/Data/Static/TableLoader.h"

std::string StaticCourse04::designer_name() const {
    return GameStringTbl::SharedGameStringTbl()->str(designer_name_id_);
}

// The result of the look-up is passed on without a check of its own.
const StaticRes* StaticCourse04::graphics_res() const {
    return StaticResTbl::SharedStaticResTbl()->static_res(graphics_id_);
}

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
