#include "Implementary/Data/Static/CensusEventTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

CensusEventTbl* CensusEventTbl::SharedCensusEventTbl() {
    static CensusEventTbl table;
    return &table;
}

bool CensusEventTbl::Load(const std::string& path) {
    return LoadRows(path, "ID", census_events_,
                    {
                        Key("Name", &CensusEvent::set_name),
                        Key("Type", &CensusEvent::set_sub_type),
                        Key("Key", &CensusEvent::set_key),
                        Key("Value", &CensusEvent::set_value),
                        Key("Value2", &CensusEvent::set_value2),
                        Key("Value3", &CensusEvent::set_value3),
                        Key("Value4", &CensusEvent::set_value4),
                    });
}
