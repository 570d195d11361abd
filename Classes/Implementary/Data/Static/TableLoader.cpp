/*
 * Turns a JSON array of row objects into typed rows. ReadRows parses the file, makes a row for
 * each id through add, and lets FillRow hand the values to the columns' setters, where ReadValue
 * checks each value's form. One bad row refuses the whole file, and since LoadRows adds to its map
 * only after success, the map then stays as it was. With is_edited_ set, bad rows are tolerated
 * and the parsed document stays open.
 */
#include "Implementary/Data/Static/TableLoader.h"

#include <rapidjson/document.h>

#include <algorithm>

#include "engine/base/Log.h"
#include "Shared/Services/Utils.h"

using rapidjson::Value;

namespace {

std::string_view Text(const Value& json) {
    return {json.GetString(), json.GetStringLength()};
}

// Files hold their keys in the order of the columns, so the guess is nearly always right.
const Value* Member(const Value& row, std::string_view key, size_t guess) {
    const auto members = row.GetObject();
    const auto has_key = [key](const auto& member) { return Text(member.name) == key; };
    // The bound comes first because a row may have fewer members than the table has columns; a
    // wrong guess only costs the search below.
    if (guess < members.MemberCount() && has_key(members.begin()[guess]))
        return &members.begin()[guess].value;
    const auto found = std::find_if(members.begin(), members.end(), has_key);
    return found == members.end() ? nullptr : &found->value;
}

// Lists, rectangles and colours are texts that begin with their bracket, or empty.
bool IsListText(const Value& json, char bracket) {
    return json.IsString() && (json.GetStringLength() == 0 || *json.GetString() == bracket);
}

// The first key that is missing or not in its form; "" when the row is complete.
std::string_view FillRow(engine::Ref& row, const Value& json, std::initializer_list<Column> columns) {
    size_t place = 1;  // the id stands in front
    std::string_view broken;
    for (const Column& column : columns) {
        const Value* value = Member(json, column.key, place++);
        // fill stands before broken.empty() so that later columns are still filled after a
        // failure; an edited table keeps such rows.
        if ((!value || !column.fill(row, *value)) && broken.empty()) broken = column.key;
    }
    return broken;
}

}  // namespace

bool ReadValue(const Value& json, int& value) {
    if (!json.IsInt()) return false;
    value = json.GetInt();
    return true;
}

bool ReadValue(const Value& json, float& value) {
    // A number written as 1.5 or 1.0 is refused.
    if (!json.IsInt()) return false;
    value = static_cast<float>(json.GetInt());
    return true;
}

bool ReadValue(const Value& json, bool& value) {
    if (!json.IsInt()) return false;
    value = Utils::toBoolFromInt(json.GetInt());
    return true;
}

bool ReadValue(const Value& json, std::string& value) {
    if (!json.IsString()) return false;
    value = Text(json);
    return true;
}

bool ReadValue(const Value& json, std::vector<int>& value) {
    if (!IsListText(json, '{')) return false;
    value = Utils::SplitStringToInt(Text(json), ",");
    return true;
}

bool ReadValue(const Value& json, IntLists& value) {
    if (!IsListText(json, '[')) return false;
    value = Utils::SplitString2dToInt(Text(json), ".");
    return true;
}

bool ReadValue(const Value& json, engine::Rect& value) {
    if (!IsListText(json, '{')) return false;
    value = Utils::toRect(json.GetString());
    return true;
}

bool ReadValue(const Value& json, engine::Color3& value) {
    if (!IsListText(json, '{')) return false;
    value = Utils::toColor3B(json.GetString());
    return true;
}

bool StaticData::ReadRows(const std::string& path, std::string_view id_key,
                          std::initializer_list<Column> columns,
                          const std::function<engine::Ref&(int id)>& add) {
    if (!CreateJson()) return false;
    const auto refuse = [&](const std::string& reason) {
        engine::Log::Write(engine::LogLevel::kError, "tables", path + ": " + reason);
        DestroyJson();
        return false;
    };
    if (!ParseJson(path)) return refuse("missing or broken");
    // A top level that is no array adds no rows and ends with the same call as an unedited table
    // read to its end.
    if (!json_->IsArray()) return DestroyJson();
    for (const Value& json : json_->GetArray()) {
        const Value* id = json.IsObject() ? Member(json, id_key, 0) : nullptr;
        const bool has_id = id && id->IsInt();
        if (!has_id && is_edited_) continue;
        // The reason is formatted from json before refuse destroys the document it lies in. The %s
        // needs keys that end in a zero byte, as string literals do.
        if (!has_id)
            return refuse(engine::Format("element %td has no \"%s\"", &json - json_->Begin(), id_key.data()));
        const std::string_view broken = FillRow(add(id->GetInt()), json, columns);
        if (!broken.empty() && !is_edited_)
            return refuse(
                engine::Format("row %d: \"%s\" is missing or not in its form", id->GetInt(), broken.data()));
    }
    return is_edited_ || DestroyJson();
}
