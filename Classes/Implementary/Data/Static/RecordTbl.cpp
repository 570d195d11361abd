/*
 * Loads the storage name and type of each saved value into the shared table, which is created on
 * first use.
 */
#include "Implementary/Data/Static/RecordTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

RecordTbl* RecordTbl::SharedRecordTbl() {
    static RecordTbl table;
    return &table;
}

bool RecordTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", records_,
                    {
                        Key("Name", &Record::set_name),
                        Key("Type", &Record::set_type),
                    });
}
