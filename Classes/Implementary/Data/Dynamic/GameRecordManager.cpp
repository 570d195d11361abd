/*
 * Reads and writes save values by numeric id. A call looks up the row of the id in the record
 * table, compares the row's type with that of the overload, and hands the row's name to the record
 * store as the key. Writes pass one more gate, the lock, while reads ignore it.
 */
#include "Implementary/Data/Dynamic/GameRecordManager.h"

#include "Implementary/Data/Dynamic/RecordManager.h"
#include "Implementary/Data/Static/RecordTbl.h"
#include "Shared/Services/Singleton.h"

namespace {

RecordManager& Store() {
    return *RecordManager::SharedRecordManager();
}

}  // namespace

GameRecordManager* GameRecordManager::SharedGameRecordManager() {
    return Singleton<GameRecordManager>::Shared();
}

void GameRecordManager::PurgeGameRecordManager() {
    Singleton<GameRecordManager>::Purge();
    RecordManager::PurgeRecordManager();
}

const std::string* GameRecordManager::Key(ERecordId id, ERecordType type) const {
    // Record ids start at 0 but the table is asked from 1: kRecordCoins, id 2, is looked up as 3.
    const Record* row = RecordTbl::SharedRecordTbl()->record(id + 1);
    return row && row->type() == type ? &row->name() : nullptr;
}

const std::string* GameRecordManager::WritableKey(ERecordId id, ERecordType type) const {
    // The lock lets just these two ids through, and they still have to pass the type test in Key.
    // For another id a locked write ends here without any sign to the caller.
    const bool is_sound_switch = id == kRecordMusicOn || id == kRecordEffectOn;
    return is_locked_ && !is_sound_switch ? nullptr : Key(id, type);
}

void GameRecordManager::SetRecord(ERecordId id, bool value) {
    if (const std::string* key = WritableKey(id, kRecordBool)) Store().SetBool(*key, value);
}

void GameRecordManager::SetRecord(ERecordId id, int value) {
    if (const std::string* key = WritableKey(id, kRecordInt)) Store().SetInt(*key, value);
}

void GameRecordManager::SetRecord(ERecordId id, float value) {
    if (const std::string* key = WritableKey(id, kRecordFloat)) Store().SetFloat(*key, value);
}

void GameRecordManager::SetRecord(ERecordId id, const std::string& value) {
    // Text goes through the sub name path, so the lock and the type are tested in one place for
    // both forms.
    SetRecordForSubName(id, "", value);
}

bool GameRecordManager::GetRecord(ERecordId id, bool fallback) const {
    const std::string* key = Key(id, kRecordBool);
    return key ? Store().GetBool(*key, fallback) : fallback;
}

int GameRecordManager::GetRecord(ERecordId id, int fallback) const {
    const std::string* key = Key(id, kRecordInt);
    return key ? Store().GetInt(*key, fallback) : fallback;
}

float GameRecordManager::GetRecord(ERecordId id, float fallback) const {
    const std::string* key = Key(id, kRecordFloat);
    return key ? Store().GetFloat(*key, fallback) : fallback;
}

std::string GameRecordManager::GetRecord(ERecordId id, const std::string& fallback) const {
    return GetRecordForSubName(id, "", fallback);
}

void GameRecordManager::SetRecordForSubName(ERecordId id, const std::string& sub_name,
                                            const std::string& value) {
    // The sub name is joined to the key without a separator. The lock and the type are judged by
    // the id alone, so they are the same for all sub names of a record.
    if (const std::string* key = WritableKey(id, kRecordString)) Store().SetString(*key + sub_name, value);
}

std::string GameRecordManager::GetRecordForSubName(ERecordId id, const std::string& sub_name,
                                                   const std::string& fallback) const {
    const std::string* key = Key(id, kRecordString);
    return key ? Store().GetString(*key + sub_name, fallback) : fallback;
}
