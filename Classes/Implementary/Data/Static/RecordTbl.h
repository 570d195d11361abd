#pragma once
#include "Implementary/Data/Static/StaticData.h"

// Where and how a value of the save state is stored. Record v stands in row v + 1.
class Record : public engine::Ref {
public:
    static Record* Create(int id = 0) { return CreateRow<Record>(id); }

    int id() const { return id_; }
    const std::string& name() const { return name_; }  // key in the stored settings
    ERecordType type() const { return type_; }

    void set_id(int id) { id_ = id; }
    void set_name(std::string name) { name_ = std::move(name); }
    void set_type(ERecordType type) { type_ = type; }

private:
    int id_ = 0;
    std::string name_;
    ERecordType type_ = 0;
};

class RecordTbl : public StaticData {
public:
    static RecordTbl* SharedRecordTbl();

    bool Load(const std::string& path);
    void Clear() { records_.Clear(); }

    const Record* record(int id) const { return records_.Find(id); }
    const RowMap<Record>::ById& records() const { return records_.by_id(); }

private:
    RowMap<Record> records_;
};
