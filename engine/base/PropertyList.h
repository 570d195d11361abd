#pragma once
#include <map>
#include <string>
#include <vector>

namespace engine {

// One value of an XML property list.
struct PropertyList {
    std::string text;  // of a string or number; "1" for true
    std::vector<PropertyList> items;
    std::map<std::string, PropertyList> members;

    // The root dictionary of a file found through the search list; empty, with a log line, when it is broken.
    static PropertyList Read(const std::string& file);

    // An empty value for a missing key.
    const PropertyList& operator[](const std::string& key) const;
    bool Has(const std::string& key) const { return members.contains(key); }
    float number(float fallback = 0) const;
    float item(size_t index, float fallback = 0) const;
};

}  // namespace engine
