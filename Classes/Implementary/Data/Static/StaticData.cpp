/*
 * Manages the JSON document behind a table and answers queries on the event lists of a row. A
 * document is created, parsed, perhaps saved and then destroyed, and each step returns false if
 * the one it needs has not happened. The event queries either scan all events with an id or go
 * through First, which settles on the earliest one.
 */
#include "Implementary/Data/Static/StaticData.h"

#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <algorithm>

#include "engine/base/Check.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"

using engine::Format;
using engine::Log;
using engine::LogLevel;

// Defined here because the header only forward-declares the JSON document, and the unique_ptr to
// it needs the full type to delete it.
StaticData::StaticData() = default;
StaticData::~StaticData() = default;

bool StaticData::CreateJson() {
    // A document that is already held is never replaced, so its content survives a second call.
    if (json_) return false;
    json_ = std::make_unique<rapidjson::Document>();
    return true;
}

bool StaticData::ParseJson(const std::string& path) {
    if (!json_) return false;
    // The text must live in a member: parsing in situ rewrites this buffer and leaves the
    // document's strings pointing into it.
    text_ = engine::Files::Get().ReadText(path);
    // Any depth, without recursion; fractions are written as they were.
    json_->ParseInsitu<rapidjson::kParseIterativeFlag | rapidjson::kParseFullPrecisionFlag>(text_.data());
    if (!json_->HasParseError()) return true;
    Log::Write(LogLevel::kError, "tables", Format("GetParseError %d\n", json_->GetParseError()));
    json_ = std::make_unique<rapidjson::Document>();  // what it held points into the text that is gone
    return false;
}

bool StaticData::DestroyJson() {
    if (!json_) return false;
    json_.reset();
    std::string().swap(text_);  // assigning would keep the memory
    return true;
}

bool StaticData::SaveJson(const std::string& path) {
    // A document is null when it is new or after a failed parse. Refusing it keeps a failed load
    // from overwriting a file with "null".
    if (!json_ || json_->IsNull()) return false;
    rapidjson::StringBuffer buffer;
    rapidjson::Writer<rapidjson::StringBuffer> writer(buffer);
    json_->Accept(writer);
    const std::string_view text(buffer.GetString(), buffer.GetSize());
    Log::Write(LogLevel::kDebug, "tables", text);
    return engine::Files::Get().Write(path, text);
}

// The pointer leads into fsm_events_, so it is good only until the events are set again.
const std::vector<int>* StaticEvent::First(int event_id, engine::Caller caller) const {
    for (const std::vector<int>& event : fsm_events_) {
        if (caller.Check(!event.empty()) && event.front() == event_id) return &event;
    }
    return nullptr;
}

bool StaticEvent::ExistEventId(int event_id) const {
    return First(event_id) != nullptr;
}

// Looks at every event with the id, not just the first. With {5, 1} and {5, 2}, value 2 at index 1
// is found.
bool StaticEvent::ExistEventParm(int event_id, EGameProcessParmIndex index, int value) const {
    const std::vector<int> parms = GetEventsParm(event_id, index);
    return std::find(parms.begin(), parms.end(), value) != parms.end();
}

IntLists StaticEvent::GetEvents(int event_id) const {
    IntLists events;
    for (const std::vector<int>& event : fsm_events_) {
        if (GAME_CHECK(!event.empty()) && event.front() == event_id) events.push_back(event);
    }
    return events;
}

std::vector<int> StaticEvent::GetEventsParm(int event_id, EGameProcessParmIndex index) const {
    std::vector<int> parms;
    for (const std::vector<int>& event : GetEvents(event_id)) {
        // Events that are too short are left out, so position n here need not be the nth event of
        // GetEvents.
        if (GAME_CHECK(HasIndex(event, index))) parms.push_back(event[index]);
    }
    return parms;
}

int StaticEvent::GetEventParmsSize(int event_id) const {
    const std::vector<int>* event = First(event_id);
    return event ? static_cast<int>(event->size()) : 0;
}

// Index 0 is the event id itself and parameters start at 1: in {7, 20, 30}, index 2 gives 30.
int StaticEvent::GetEventParm(int event_id, EGameProcessParmIndex index) const {
    const std::vector<int>* event = First(event_id);
    return event && GAME_CHECK(HasIndex(*event, index)) ? (*event)[index] : -1;
}

std::vector<int> StaticEvent::GetEventsParms(int event_id) const {
    const std::vector<int>* event = First(event_id);
    if (!event) return {};
    // An event with nothing but its id fails the check but is still returned.
    GAME_CHECK(event->size() > 1);
    return *event;
}

void StaticEvent::GetEventsParmsFromStart(int event_id, EGameProcessParmIndex start,
                                          std::vector<int>& parms) const {
    const std::vector<int>* event = First(event_id);
    if (!event || !GAME_CHECK(HasIndex(*event, start))) return;
    // Appends and leaves what the caller already had in place: from {7, 20, 30}, start 1 adds 20
    // and 30.
    parms.insert(parms.end(), event->begin() + start, event->end());
}

engine::Vec2 StaticEvent::GetEventParmForVec2(int event_id) const {
    const std::vector<int>* event = First(event_id);
    // Two parameters after the id are needed: {7, 20, 30} gives (20, 30).
    if (!event || !GAME_CHECK(event->size() > 2)) return {};
    return {static_cast<float>((*event)[1]), static_cast<float>((*event)[2])};
}
