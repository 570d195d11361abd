#pragma once
#include <functional>
#include <type_traits>

#include "Implementary/Data/Static/StaticData.h"

// One key of a table file and the setter that takes its value.
struct Column {
    const char* key;
    std::function<bool(engine::Ref& row, const rapidjson::Value& json)> fill;  // false: not in the key's form
};

// The form of a value follows from the setter's type.
bool ReadValue(const rapidjson::Value& json, int& value);
bool ReadValue(const rapidjson::Value& json, float& value);  // written as an integer
bool ReadValue(const rapidjson::Value& json, bool& value);   // written as an integer, 0 is true
bool ReadValue(const rapidjson::Value& json, std::string& value);
bool ReadValue(const rapidjson::Value& json, std::vector<int>& value);
bool ReadValue(const rapidjson::Value& json, IntLists& value);
bool ReadValue(const rapidjson::Value& json, engine::Rect& value);
bool ReadValue(const rapidjson::Value& json, engine::Color3& value);

template <class Row, class Value>
Column Key(const char* key, void (Row::*set)(Value)) {
    return {key, [set](engine::Ref& row, const rapidjson::Value& json) {
                std::decay_t<Value> value{};
                if (!ReadValue(json, value)) return false;
                (static_cast<Row&>(row).*set)(std::move(value));
                return true;
            }};
}

template <class Row>
bool StaticData::LoadRows(const std::string& path, const char* id_key, RowMap<Row>& rows,
                          std::initializer_list<Column> columns) {
    const auto make = []() -> engine::Retained<engine::Ref> { return engine::Make<Row>(); };
    LoadedRows loaded;
    if (!ReadRows(path, id_key, columns, make, loaded)) return false;
    for (const auto& [id, row] : loaded) {
        Row* typed = static_cast<Row*>(row.get());
        typed->set_id(id);
        rows.Add(id, typed);
    }
    return true;
}
