#pragma once
#include <string>

using ERecordId = int;
enum : ERecordId {
    kRecordMusicOn,
    kRecordEffectOn,
    kRecordCoins,
    kRecordGems,
    kRecordShopItems,
    kRecordPaintings,
    kRecordMission,  // one key per mission
    kRecordTutorStep,
    kRecordPhotoFrames,
    kRecordRandoms,
    kRecordRated,
    kRecordAdsRemoved,
    kRecordGuestTime,
    kRecordManagement,
    kRecordGuests,
    kRecordPlayer,
    kRecordDayWork,
    kRecordAchievements,
    kRecordDecorations,
    kRecordGiftTime,
    kRecordCourseGrades,
    kRecordPurchaseSum,
    kRecordChapters,
    kRecordLevels,
    kRecordOnlineRewardTime,
    kRecordPlayerName,
    kRecordColorfy,
    kRecordColorfyTime,
    kRecordMakeovers,
    kRecordCoursesPlayed,
    kRecordVersionCode
};

// The save state's records by id. The record table gives the key and the type of each: without a row, or with
// another type, a read gives the fallback and a write is dropped.
class GameRecordManager {
public:
    static GameRecordManager* SharedGameRecordManager();
    static void PurgeGameRecordManager();

    void SetRecord(ERecordId id, bool value);
    void SetRecord(ERecordId id, int value);
    void SetRecord(ERecordId id, float value);
    void SetRecord(ERecordId id, const std::string& value);
    void SetRecord(ERecordId id, const char* value) { SetRecord(id, std::string(value)); }

    bool GetRecord(ERecordId id, bool fallback) const;
    int GetRecord(ERecordId id, int fallback) const;
    float GetRecord(ERecordId id, float fallback) const;
    std::string GetRecord(ERecordId id, const std::string& fallback) const;
    std::string GetRecord(ERecordId id, const char* fallback) const {
        return GetRecord(id, std::string(fallback));
    }

    // Texts that belong to one record, each under a name of its own.
    void SetRecordForSubName(ERecordId id, const std::string& sub_name, const std::string& value);
    std::string GetRecordForSubName(ERecordId id, const std::string& sub_name,
                                    const std::string& fallback) const;

    // While the save state isn't loaded, its empty lists must not replace what is stored: only the sound
    // switches are written.
    void set_is_locked(bool locked) { is_locked_ = locked; }

private:
    const std::string* Key(ERecordId id, int type) const;  // null when nothing may be read
    const std::string* WritableKey(ERecordId id, int type) const;

    bool is_locked_ = false;
};
