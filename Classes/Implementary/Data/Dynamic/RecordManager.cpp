/*
 * Passes typed reads and writes on to the engine's settings through one shared object. Each setter
 * asks for a flush right after its write, so callers have no save step of their own to remember.
 * Nothing is cached here, so each read goes to the settings.
 */
#include "Implementary/Data/Dynamic/RecordManager.h"

#include "engine/base/Settings.h"
#include "Shared/Services/Singleton.h"

using engine::Settings;

RecordManager* RecordManager::SharedRecordManager() {
    return Singleton<RecordManager>::Shared();
}

void RecordManager::PurgeRecordManager() {
    Singleton<RecordManager>::Purge();
}

// The value is set before the flush; the other way round the flush would miss it.
void RecordManager::SetBool(const std::string& key, bool value) {
    Settings::Get().SetBool(key, value);
    Settings::Get().Flush();
}

void RecordManager::SetInt(const std::string& key, int value) {
    Settings::Get().SetInt(key, value);
    Settings::Get().Flush();
}

void RecordManager::SetFloat(const std::string& key, float value) {
    Settings::Get().SetFloat(key, value);
    Settings::Get().Flush();
}

void RecordManager::SetString(const std::string& key, const std::string& value) {
    Settings::Get().SetText(key, value);
    Settings::Get().Flush();
}

// The key and the fallback go on unchanged, so the caller picks what an unset key means.
bool RecordManager::GetBool(const std::string& key, bool fallback) const {
    return Settings::Get().GetBool(key, fallback);
}

int RecordManager::GetInt(const std::string& key, int fallback) const {
    return Settings::Get().GetInt(key, fallback);
}

float RecordManager::GetFloat(const std::string& key, float fallback) const {
    return Settings::Get().GetFloat(key, fallback);
}

std::string RecordManager::GetString(const std::string& key, const std::string& fallback) const {
    return Settings::Get().GetText(key, fallback);
}
