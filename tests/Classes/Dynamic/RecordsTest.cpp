#include <gmock/gmock.h>

#include "engine/base/Random.h"
#include "Implementary/Data/Dynamic/GameRecordManager.h"
#include "Implementary/Data/Dynamic/RecordCodec.h"
#include "tests/support/SavedGame.h"

TEST(GameRecordManager, KeepsToTheTypeOfEachRecord) {
    SavedGame game;
    GameRecordManager& records = *Common::SharedRecord();
    records.SetRecord(kRecordCoins, "many");
    records.SetRecord(kRecordCoins, 1.5f);
    records.SetRecord(99, 5);
    EXPECT_EQ(records.GetRecord(kRecordCoins, 500), 500);
    EXPECT_EQ(records.GetRecord(kRecordCoins, "text"), "text");
    EXPECT_EQ(records.GetRecord(99, 7), 7);

    records.SetRecordForSubName(kRecordMission, "12", "{1}");
    EXPECT_EQ(records.GetRecordForSubName(kRecordMission, "12", "{}"), "{1}");
    EXPECT_EQ(records.GetRecordForSubName(kRecordMission, "1", "{}"), "{}");
    EXPECT_EQ(records.GetRecord(kRecordMission, "{}"), "{}");
    GameRecordManager::PurgeGameRecordManager();
    EXPECT_EQ(Common::SharedRecord()->GetRecordForSubName(kRecordMission, "12", "{}"), "{1}");
}

// Whatever the stored texts are: the game loads, and what it makes of them loads again as the same.
TEST(SaveState, LoadsFromOddTexts) {
    const char* pieces[] = {"{", "}", "[",           "]",       ",", ".", "-1", "0",
                            "1", "7", "99999999999", "2026165", "x", "",  " "};
    SavedGame game;
    game.ExpectFailedCheck("ReadDecorationInfo");  // tells a wrong number of decorations
    GameRecordManager& records = *Common::SharedRecord();
    for (int round = 0; round < 60; ++round) {
        SCOPED_TRACE(round);
        for (ERecordId id = 0; id <= kRecordVersionCode; ++id) {
            std::string text = records.GetRecord(id, "");
            if (round % 2) text = text.substr(0, engine::Random::Between(0, static_cast<int>(text.size())));
            for (int i = engine::Random::Between(0, 12); round % 2 == 0 && i > 0; --i)
                text.insert(engine::Random::Between(0, static_cast<int>(text.size())),
                            pieces[engine::Random::Between(0, std::size(pieces) - 1)]);
            records.SetRecord(id, text);
        }
        game.Restart();
        UserInfo& user = game.user();
        user.GetPlayerInfo()->SavePlayerInfo();
        user.GetDayWorkList()->SaveDayWordInfo();
        user.GetLevelList()->SaveLevelInfo();
        user.GetChapterList()->SaveChapterInfo();
        const std::string profile = game.record(kRecordPlayer), levels = game.record(kRecordLevels);
        game.Restart();
        user.GetPlayerInfo()->SavePlayerInfo();
        user.GetLevelList()->SaveLevelInfo();
        EXPECT_EQ(game.record(kRecordPlayer), profile);
        EXPECT_EQ(game.record(kRecordLevels), levels);
    }
}
