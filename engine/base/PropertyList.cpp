/*
 * Turns the XML tree into nested values by recursion, then answers lookups with fallbacks in place
 * of errors. Lists fill items, dictionaries fill members, and anything else ends up as text that
 * is turned into a number only when asked for.
 */
#include "engine/base/PropertyList.h"

#include <pugixml.hpp>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Numbers.h"

namespace engine {
namespace {

constexpr int kDeepest = 20;  // a list that nests without end would overflow the stack

PropertyList Convert(const pugi::xml_node& node, int depth = 0) {
    const std::string kind = node.name();
    PropertyList value;
    // The root has depth 0; a value at depth 21 is left empty, without a log line.
    if (depth > kDeepest) return value;
    if (kind == "true") {
        value.text = "1";
    } else if (kind == "false") {
        value.text = "0";
    } else if (kind == "array") {
        for (const pugi::xml_node& child : node.children())
            value.items.push_back(Convert(child, depth + 1));
    } else if (kind == "dict") {
        // Keys and values alternate as siblings, so the value is the node right after its key. A
        // repeated key keeps the last value, and a key with nothing after it gets an empty one.
        for (pugi::xml_node key = node.child("key"); key; key = key.next_sibling("key"))
            value.members[key.text().get()] = Convert(key.next_sibling(), depth + 1);
    } else {
        value.text = node.text().get();
    }
    return value;
}

}  // namespace

PropertyList PropertyList::Read(const std::string& file) {
    const std::string text = Files::Get().ReadText(file);
    pugi::xml_document document;
    const pugi::xml_parse_result result = document.load_buffer(text.data(), text.size());
    // child of a null node is null again, so one test covers a missing plist and a missing dict.
    const pugi::xml_node root = document.child("plist").child("dict");
    if (root) return Convert(root);
    Log::Write(LogLevel::kError, "plist", file + ": " + (text.empty() ? "not found" : result.description()));
    return {};
}

const PropertyList& PropertyList::operator[](const std::string& key) const {
    // A lasting empty value, so that chains such as list["a"]["b"] work when "a" is missing.
    static const PropertyList& kNothing = *new PropertyList;
    const auto found = members.find(key);
    return found == members.end() ? kNothing : found->second;
}

float PropertyList::number(float fallback) const {
    // The fallback is for empty text only; text without a number gives 0.
    return text.empty() ? fallback : static_cast<float>(ReadNumber(text));
}

float PropertyList::item(size_t index, float fallback) const {
    return index < items.size() ? items[index].number(fallback) : fallback;
}

}  // namespace engine
