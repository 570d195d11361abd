#pragma once
#include <rapidjson/document.h>

#include <functional>
#include <set>
#include <string>
#include <vector>

namespace engine {

// Reads one object of a content file key by key. CheckKeys complains of keys that nobody asked for, so that
// misspellings show.
class JsonObject {
public:
    // The place tells where the object stands, for log lines: "layout/view_05.json: Node_logo".
    JsonObject(const rapidjson::Value& value, std::string place);

    bool Has(const char* key) const { return Member(key) != nullptr; }
    const rapidjson::Value* Member(const char* key) const;  // null when missing
    float Number(const char* key, float fallback = 0) const;
    int Int(const char* key, int fallback = 0) const;
    bool Bool(const char* key, bool fallback = false) const;
    std::string Text(const char* key, const std::string& fallback = "") const;
    std::vector<float> Numbers(const char* key) const;  // a single number is a list of one
    JsonObject Object(const char* key) const;           // empty when missing
    void EachItem(const char* key,
                  const std::function<void(const rapidjson::Value&, size_t index)>& visit) const;
    void EachMember(const char* key,
                    const std::function<void(const std::string& name, const rapidjson::Value&)>& visit) const;

    const std::string& place() const { return place_; }
    void Complain(const std::string& what) const;  // a failed check that names the place
    void CheckKeys() const;

private:
    const rapidjson::Value* value_;
    std::string place_;
    mutable std::set<std::string> read_;
};

// Parses a file found through the search list; false, with a log line, when it is missing or broken.
bool ReadJson(const std::string& file, rapidjson::Document& document);

}  // namespace engine
