/*
 * Keeps the analytics events of a static table in memory, one CensusEvent per id. CensusEventTbl
 * holds the rows in a RowMap and hands them out as const pointers or a const map, so readers can't
 * change them through it, while the setters of CensusEvent serve the code that fills a row.
 * Clear() empties that map, so lookups need a new Load() afterwards.
 */
#pragma once
#include "Implementary/Data/Static/StaticData.h"

// An analytics event. A value "null" is not sent.
class CensusEvent : public engine::Ref {
public:
    static CensusEvent* Create(int id = 0) { return CreateRow<CensusEvent>(id); }

    int id() const { return id_; }
    const std::string& name() const { return name_; }
    ECensusEventSubType sub_type() const { return sub_type_; }
    const std::string& key() const { return key_; }
    const std::string& value() const { return value_; }
    const std::string& value2() const { return value2_; }
    const std::string& value3() const { return value3_; }
    const std::string& value4() const { return value4_; }

    void set_id(int id) { id_ = id; }
    void set_name(std::string name) { name_ = std::move(name); }
    // The sub type is stored as given, with no range check; a row that never gets one keeps 0.
    void set_sub_type(ECensusEventSubType type) { sub_type_ = type; }
    void set_key(std::string key) { key_ = std::move(key); }
    void set_value(std::string value) { value_ = std::move(value); }
    void set_value2(std::string value2) { value2_ = std::move(value2); }
    void set_value3(std::string value3) { value3_ = std::move(value3); }
    void set_value4(std::string value4) { value4_ = std::move(value4); }

private:
    int id_ = 0;
    std::string name_;
    ECensusEventSubType sub_type_ = 0;
    std::string key_;
    std::string value_;
    std::string value2_;
    std::string value3_;
    std::string value4_;
};

class CensusEventTbl : public StaticData {
public:
    static CensusEventTbl* SharedCensusEventTbl();

    bool Load(const std::string& path);
    void Clear() { census_events_.Clear(); }

    // Takes the row's own id, unlike the lookups below, which pick a row by block and level.
    const CensusEvent* census_event(int id) const { return census_events_.Find(id); }
    const RowMap<CensusEvent>::ById& census_events() const { return census_events_.by_id(); }
    // Level events stand in three blocks; another block id than the given one finds nothing.
    const CensusEvent* GetNormalGuestLvCensusEvent(int block, int level) const;
    // Needs the course type as well, since each course counts its own levels.
    const CensusEvent* GetCourseTypeLvCensusEvent(int block, ECourseGradeType type, int level) const;
    const CensusEvent* GetTravelLvCensusEvent(int block, int level) const;

private:
    RowMap<CensusEvent> census_events_;
};
