/*
 * Reads parsed JSON leniently: a missing key silently gives the fallback, while a value of the
 * wrong kind gives it with a complaint. Every lookup goes through Member, which notes the key, and
 * CheckKeys compares these notes with what the object holds, so it belongs after the last read.
 * Readers point into the parsed document and do not own it; the document has to outlive them.
 */
#include "engine/base/JsonObject.h"

#include <rapidjson/error/en.h>

#include "engine/base/Check.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Numbers.h"

namespace engine {
namespace {

// Never destroyed, since readers keep a pointer to it.
const rapidjson::Value& EmptyObject() {
    static const auto& empty = *new rapidjson::Value(rapidjson::kObjectType);
    return empty;
}

// A file that nests without end would overflow the stack of whoever walks it.
bool NestsTooDeep(std::string_view text) {
    constexpr int kDeepest = 200;
    int depth = 0;
    bool in_string = false;
    for (size_t i = 0; i < text.size(); ++i) {
        const char c = text[i];
        // An opening quote sets the flag and the character is skipped below; a closing one clears
        // it, and being no bracket it changes nothing.
        if (c == '"') in_string = !in_string;
        // Steps over the escaped character, so that the quote in "a\"[" does not end the string
        // and its bracket is not counted.
        if (in_string && c == '\\') ++i;
        if (in_string) continue;
        if (c == '[' || c == '{') ++depth;
        if (c == ']' || c == '}') --depth;
        // 200 open brackets pass, the 201st is refused.
        if (depth > kDeepest) return true;
    }
    return false;
}

}  // namespace

JsonObject::JsonObject(const rapidjson::Value& value, std::string place)
    : value_(&value), place_(std::move(place)) {
    // Anything but an object is replaced by the empty one after a single complaint, because
    // FindMember needs an object. All later reads then give their fallbacks.
    if (value.IsObject()) return;
    Complain("an object is expected");
    value_ = &EmptyObject();
}

const rapidjson::Value* JsonObject::Member(const char* key) const {
    // Noted before the search, so a key counts as asked for whether or not it is there. The notes
    // belong to this reader alone; another one over the same value starts without them.
    read_.insert(key);
    const auto found = value_->FindMember(key);
    return found == value_->MemberEnd() ? nullptr : &found->value;
}

float JsonObject::Number(const char* key, float fallback) const {
    const rapidjson::Value* value = Member(key);
    if (!value) return fallback;
    if (value->IsNumber()) return value->GetFloat();
    Complain(std::string(key) + " is no number");
    return fallback;
}

int JsonObject::Int(const char* key, int fallback) const {
    const rapidjson::Value* value = Member(key);
    if (!value) return fallback;
    // Fractions are accepted and cut, and large values stop at the limits: 2.9 gives 2, 1e12 the
    // greatest int.
    if (value->IsNumber()) return ClampToInt(value->GetDouble());
    Complain(std::string(key) + " is no number");
    return fallback;
}

bool JsonObject::Bool(const char* key, bool fallback) const {
    const rapidjson::Value* value = Member(key);
    if (!value) return fallback;
    if (value->IsBool()) return value->GetBool();
    Complain(std::string(key) + " is neither true nor false");
    return fallback;
}

std::string JsonObject::Text(const char* key, const std::string& fallback) const {
    const rapidjson::Value* value = Member(key);
    if (!value) return fallback;
    // The length is passed along so that a zero character inside the text does not end it.
    if (value->IsString()) return {value->GetString(), value->GetStringLength()};
    Complain(std::string(key) + " is no text");
    return fallback;
}

std::vector<float> JsonObject::Numbers(const char* key) const {
    std::vector<float> numbers;
    const rapidjson::Value* value = Member(key);
    if (!value) return numbers;
    if (value->IsNumber()) return {value->GetFloat()};
    if (value->IsArray()) {
        for (const rapidjson::Value& item : value->GetArray())
            if (item.IsNumber()) numbers.push_back(item.GetFloat());
        // The sizes agree only when each item was a number. [1, "a", 3] yields two of three, so
        // the whole list is refused; an empty list passes without complaint.
        if (numbers.size() == value->Size()) return numbers;
    }
    Complain(std::string(key) + " is no list of numbers");
    return {};
}

JsonObject JsonObject::Object(const char* key) const {
    const rapidjson::Value* value = Member(key);
    // A missing key gives an empty reader without complaint; a value of another kind is reported
    // by the constructor, under the longer place. Keys inside are noted by the new reader, so it
    // needs a CheckKeys call of its own.
    return {value ? *value : EmptyObject(), place_ + ": " + key};
}

void JsonObject::EachItem(const char* key,
                          const std::function<void(const rapidjson::Value&, size_t)>& visit) const {
    const rapidjson::Value* value = Member(key);
    if (!value) return;
    // A wrong kind is reported and nothing is visited, so callers need no test beforehand.
    if (!value->IsArray()) return Complain(std::string(key) + " is no list");
    for (rapidjson::SizeType i = 0; i < value->Size(); ++i)
        visit((*value)[i], i);
}

void JsonObject::EachMember(
    const char* key, const std::function<void(const std::string&, const rapidjson::Value&)>& visit) const {
    const rapidjson::Value* value = Member(key);
    if (!value) return;
    if (!value->IsObject()) return Complain(std::string(key) + " is no object");
    for (const auto& member : value->GetObject())
        visit(member.name.GetString(), member.value);
}

void JsonObject::Complain(const std::string& what) const {
    // The joined text is a temporary that lives to the end of this statement, long enough for the
    // check to log it.
    GAME_CHECK(false, (place_ + ": " + what).c_str());
}

void JsonObject::CheckKeys() const {
    for (const auto& member : value_->GetObject())
        if (!read_.contains(member.name.GetString()))
            Complain(std::string("unknown key \"") + member.name.GetString() + '"');
}

bool ReadJson(const std::string& file, rapidjson::Document& document) {
    const std::string text = Files::Get().ReadText(file);
    // Has to come before Parse, which by default calls itself for each level of nesting.
    if (NestsTooDeep(text)) {
        Log::Write(LogLevel::kError, "json", file + ": nests too deep");
        return false;
    }
    // Parse copies strings into the document, so nothing points into the text once this function
    // returns.
    document.Parse(text.data(), text.size());
    if (!document.HasParseError()) return true;
    // ReadText gives "" for a missing file, so a file with nothing in it is reported as not found
    // too.
    Log::Write(LogLevel::kError, "json",
               text.empty() ? file + ": not found"
                            : Format("%s: %s at byte %zu", file.c_str(),
                                     rapidjson::GetParseError_En(document.GetParseError()),
                                     document.GetErrorOffset()));
    return false;
}

}  // namespace engine
