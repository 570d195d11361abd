/*
 * Fills the game's records from a JSON file of the package, so that play can start from a prepared
 * state. The file is one object whose keys are record ids. Its strings may hold placeholders,
 * which turn into times counted from the moment of loading before they reach the
 * GameRecordManager.
 */
#include "autoplay/ReadyMadeSave.h"

#include <rapidjson/document.h>

#include <ctime>

#include "engine/base/Clock.h"
#include "engine/base/JsonObject.h"
#include "engine/base/Log.h"
#include "Implementary/Data/Dynamic/GameRecordManager.h"

using namespace engine;

namespace {

// 13 digits: year, day of the year, hour, minute, second.
std::string Stamp(int seconds_ago) {
    std::tm time = Clock::LocalTime();
    time.tm_sec -= seconds_ago;
    // Carries negative seconds over into minutes, hours and days, and works out tm_yday anew; that
    // day counts from 0.
    std::mktime(&time);
    return Format("%04d%03d%02d%02d%02d", time.tm_year + 1900, time.tm_yday, time.tm_hour, time.tm_min,
                  time.tm_sec);
}

// "{today}", "{now}" and "{now-30}" stand for times.
std::string FillTimes(std::string text) {
    constexpr std::string_view kToday = "{today}", kNow = "{now";
    for (size_t at; (at = text.find(kToday)) != text.npos;)
        text.replace(at, kToday.size(), Stamp(0).substr(0, 7));
    for (size_t at; (at = text.find(kNow)) != text.npos;) {
        const size_t end = text.find('}', at);
        // The offset with its sign: "{now-30}" leaves "-30", which is negated to 30 seconds ago,
        // and "{now}" leaves nothing.
        const std::string ago = text.substr(at + kNow.size(), end - at - kNow.size());
        text.replace(at, end + 1 - at, Stamp(ago.empty() ? 0 : -std::stoi(ago)));
    }
    return text;
}

}  // namespace

bool UseReadyMadeSave(const std::string& name) {
    rapidjson::Document save;
    // A save that cannot be read leaves the records untouched.
    if (!ReadJson("saves/" + name + ".json", save)) return false;
    GameRecordManager* records = GameRecordManager::SharedGameRecordManager();
    for (const auto& [key, value] : save.GetObject()) {
        const ERecordId id = std::stoi(key.GetString());
        if (value.IsBool())
            records->SetRecord(id, value.GetBool());
        else if (value.IsInt())
            records->SetRecord(id, value.GetInt());
        else
            records->SetRecord(id, FillTimes(value.GetString()));
    }
    return true;
}
