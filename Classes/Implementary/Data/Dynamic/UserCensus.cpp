#include "engine/base/Check.h"
#include "engine/base/Log.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Dynamic/UserLog.h"
#include "Implementary/Data/Static/CensusEventTbl.h"
#include "Shared/Services/Common.h"
#include "Shared/Services/PlatformInterface.h"

// UserInfo's analytics events. The table says what an event is called and which operation may send it.

namespace {

constexpr int kLevelOfGuest = 1;  // other kinds are told apart by the table

// Level events, by kind: null when it isn't one.
const CensusEvent* LevelEvent(int kind, int level) {
    const CensusEventTbl& table = *CensusEventTbl::SharedCensusEventTbl();
    const CensusEvent* event = kind == kLevelOfGuest ? table.GetNormalGuestLvCensusEvent(kind, level)
                                                     : table.GetTravelLvCensusEvent(kind, level);
    return event && event->sub_type() == kCensusLevel ? event : nullptr;
}

const CensusEvent* LevelEvent(int kind, ECourseGradeType type, int level) {
    const CensusEvent* event =
        CensusEventTbl::SharedCensusEventTbl()->GetCourseTypeLvCensusEvent(kind, type, level);
    return event && event->sub_type() == kCensusLevel ? event : nullptr;
}

// By its own id, whatever its sub type.
const CensusEvent* LevelEvent(int event_id) {
    const CensusEvent* event = CensusEventTbl::SharedCensusEventTbl()->census_event(event_id);
    GAME_CHECK(event);
    return event;
}

template <class... Ids>
void SendLevel(const char* operation, void (PlatformInterface::*send)(const std::string& name), int first_id,
               Ids... ids) {
    LogUserCall(operation, first_id);
    if (const CensusEvent* event = LevelEvent(first_id, ids...))
        (Common::SharedPlatform()->*send)(event->name());
}

// Null, too, for an event that another operation sends.
const CensusEvent* EventOfKind(int event_id, ECensusEventSubType type) {
    const CensusEvent* event = CensusEventTbl::SharedCensusEventTbl()->census_event(event_id);
    return GAME_CHECK(event) && event->sub_type() == type ? event : nullptr;
}

// "null" is not sent.
std::string Value(const CensusEvent& event, int index) {
    const std::string values[] = {event.value(), event.value2(), event.value3(), event.value4()};
    return index >= 0 && index < 4 ? values[index] : "null";
}

}  // namespace

void UserInfo::CensusLevelStart(int kind, int level) {
    SendLevel("CensusLevelStart", &PlatformInterface::CensusLevelStart, kind, level);
}

void UserInfo::CensusLevelStart(int kind, ECourseGradeType type, int level) {
    SendLevel("CensusLevelStart", &PlatformInterface::CensusLevelStart, kind, type, level);
}

void UserInfo::CensusLevelStart(int event_id) {
    SendLevel("CensusLevelStart", &PlatformInterface::CensusLevelStart, event_id);
}

void UserInfo::CensusLevelFinish(int kind, int level) {
    SendLevel("CensusLevelFinish", &PlatformInterface::CensusLevelFinish, kind, level);
}

void UserInfo::CensusLevelFinish(int kind, ECourseGradeType type, int level) {
    SendLevel("CensusLevelFinish", &PlatformInterface::CensusLevelFinish, kind, type, level);
}

void UserInfo::CensusLevelFinish(int event_id) {
    SendLevel("CensusLevelFinish", &PlatformInterface::CensusLevelFinish, event_id);
}

void UserInfo::CensusLevelFaild(int kind, int level) {
    SendLevel("CensusLevelFaild", &PlatformInterface::CensusLevelFaild, kind, level);
}

void UserInfo::CensusLevelFaild(int kind, ECourseGradeType type, int level) {
    SendLevel("CensusLevelFaild", &PlatformInterface::CensusLevelFaild, kind, type, level);
}

void UserInfo::CensusLevelFaild(int event_id) {
    SendLevel("CensusLevelFaild", &PlatformInterface::CensusLevelFaild, event_id);
}

void UserInfo::CensusEventTimes(int event_id) {
    LogUserCall("CensusEventTimes", event_id);
    if (const CensusEvent* event = EventOfKind(event_id, kCensusCounted))
        Common::SharedPlatform()->CensusEventTimes(event->name());
}

void UserInfo::CensusEventTimesParms(int event_id, int value_index) {
    LogUserCall("CensusEventTimesParms", event_id);
    const CensusEvent* event = EventOfKind(event_id, kCensusCountedParameter);
    if (!event || Value(*event, value_index) == "null") return;
    Common::SharedPlatform()->CensusEventTimes(event->name(), event->key(), Value(*event, value_index));
}

void UserInfo::CensusEventTimesDu(int event_id, int value_index, int number) {
    LogUserCall("CensusEventTimesDu", event_id);
    const CensusEvent* event = EventOfKind(event_id, kCensusValued);
    if (!event || Value(*event, value_index) == "null") return;
    Common::SharedPlatform()->CensusEventValue(event->name(), event->key(), Value(*event, value_index),
                                               number);
}
