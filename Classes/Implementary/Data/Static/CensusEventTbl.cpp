#include "Implementary/Data/Static/CensusEventTbl.h"

#include "Implementary/Data/Static/TableLoader.h"

namespace {

// Block ids are the first rows of the blocks.
enum { kBlockGuest = 1, kBlockCourse = 8, kBlockTravel = 30 };
constexpr int kCourseRows = 4;  // for each course

}  // namespace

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

const CensusEvent* CensusEventTbl::GetNormalGuestLvCensusEvent(int block, int level) const {
    return block == kBlockGuest ? census_event(kBlockGuest + level - 1) : nullptr;
}

const CensusEvent* CensusEventTbl::GetCourseTypeLvCensusEvent(int block, ECourseGradeType type,
                                                              int level) const {
    return block == kBlockCourse ? census_event(kBlockCourse + type * kCourseRows + level - 1) : nullptr;
}

const CensusEvent* CensusEventTbl::GetTravelLvCensusEvent(int block, int level) const {
    return block == kBlockTravel ? census_event(kBlockTravel + level - 1) : nullptr;
}
