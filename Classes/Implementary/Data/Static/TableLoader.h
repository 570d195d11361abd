#pragma once
#include <functional>
#include <string_view>
#include <type_traits>

#include "Implementary/Data/Static/StaticData.h"

// One key of a table file and the setter that takes its value.
struct Column {
    std::string_view key;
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
Column Key(std::string_view key, void (Row::*set)(Value)) {
    return {key, [set](engine::Ref& row, const rapidjson::Value& json) {
                std::decay_t<Value> value{};
                if (!ReadValue(json, value)) return false;
                (static_cast<Row&>(row).*set)(std::move(value));
                return true;
            }};
}

template <class Row>
bool StaticData::LoadRows(const std::string& path, std::string_view id_key, RowMap<Row>& rows,
                          std::initializer_list<Column> columns) {
    std::vector<std::pair<int, engine::Retained<Row>>> loaded;
    const auto add = [&loaded](int id) -> engine::Ref& {
        Row& row = *loaded.emplace_back(id, engine::Make<Row>()).second;
        row.set_id(id);
        return row;
    };
    if (!ReadRows(path, id_key, columns, add)) return false;
    for (auto& [id, row] : loaded)
        rows.Add(id, std::move(row));
    return true;
}
