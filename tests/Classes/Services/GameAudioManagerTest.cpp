/*
 * Checks which table rows the audio manager plays and how, by recording the file names that reach
 * the engine. The fixture writes a small table, loads it and listens through an observer, so the
 * results don't depend on audible sound.
 */
#include "Shared/Services/GameAudioManager.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/audio/Audio.h"
#include "engine/base/Files.h"
#include "Implementary/Data/Static/AudioTbl.h"
#include "tests/support/HeadlessStage.h"

using engine::Files;

namespace {

constexpr EAudioId kMusic = 1, kClick = 2, kRain = 3, kNothing = 4;
// Loop 0 means that an effect repeats: row 3 counts as looping and row 2 doesn't. The file name
// null stands for silence.
constexpr char kRows[] = R"([{"ID":1,"Name":"","File":"home","PlayType":0,"Loop":0},
{"ID":2,"Name":"","File":"button","PlayType":1,"Loop":1},{"ID":3,"Name":"","File":"select","PlayType":1,"Loop":0},
{"ID":4,"Name":"","File":"null","PlayType":1,"Loop":0}])";

class GameAudioTest : public testing::Test {
protected:
    GameAudioTest() {
        Files::Get().Write(stage.folder() + "audio.json", kRows);
        EXPECT_TRUE(AudioTbl::SharedAudioTbl()->Load("audio.json"));
        engine::Audio::Get().SetObserver([this](const std::string& file, bool loops, uint32_t) {
            heard.push_back(file + (loops ? " loops" : ""));
        });
    }
    ~GameAudioTest() override {
        // The observer writes to this fixture, so it is taken off before the members it uses are
        // destroyed.
        engine::Audio::Get().SetObserver(nullptr);
        AudioTbl::SharedAudioTbl()->Clear();
        GameAudioManager::PrugeGameAudioManager();
        engine::Audio::Get().Close();
    }

    HeadlessStage stage;
    std::vector<std::string> heard;
    GameAudioManager& audio = *GameAudioManager::SharedGameAudioManager();
};

}  // namespace

TEST_F(GameAudioTest, OnlyRowsOfTheRightKindPlay) {
    audio.PlayMusic(kMusic);
    audio.PlayEffect(kClick);
    // Missing ids, the silent row and a music row must all pass without a sound.
    for (const EAudioId id : {-1, 9, kNothing, kMusic})
        audio.PlayEffect(id);
    audio.PlayMusic(kClick);
    EXPECT_THAT(heard, testing::ElementsAre("sound/android/home.ogg loops", "sound/android/button.ogg"));
    EXPECT_TRUE(audio.IsEffectLoop(kRain));
    EXPECT_FALSE(audio.IsEffectLoop(kClick) || audio.IsEffectLoop(kMusic));
}

TEST_F(GameAudioTest, SwitchedOffEffectsAreSilent) {
    audio.SetEffectOn(false);
    audio.PlayEffect(kClick);
    EXPECT_THAT(heard, testing::IsEmpty());
    audio.SetEffectOn(true);
    audio.PlayEffect(kClick);
    EXPECT_EQ(heard.size(), 1u);
}
