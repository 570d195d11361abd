/*
 * Plays short silent files through the shared Audio object and checks its answers, partly by
 * asking SDL_mixer directly. Audio::Get hands each test the same object, which outlives the stage,
 * so a test closes it at its end and takes back whatever refers to its own variables.
 */
#include <gtest/gtest.h>
#include <SDL.h>
#include <SDL_mixer.h>

#include "engine/audio/Audio.h"
#include "engine/base/Files.h"
#include "tests/support/HeadlessStage.h"

using namespace engine;

namespace {

// A tenth of a second of silence as a plain wave file.
void WriteSilence(const std::string& path) {
    // One channel of one byte per sample: 800 bytes last 800 / 8000 = 0.1 seconds, and the byte
    // rate equals the sample rate.
    constexpr uint32_t kRate = 8000, kBytes = kRate / 10;
    std::string wave = "RIFF";
    // Wave files store numbers with the lowest byte first.
    const auto number = [&](uint32_t value, int bytes) {
        for (; bytes > 0; --bytes, value >>= 8)
            wave += static_cast<char>(value);
    };
    number(36 + kBytes, 4);
    wave += "WAVEfmt ";
    number(16, 4);
    number(1, 2);
    number(1, 2);
    number(kRate, 4);
    number(kRate, 4);
    number(1, 2);
    number(8, 2);
    wave += "data";
    number(kBytes, 4);
    // Samples of 8 bits are unsigned, so silence is the middle value and not zero.
    wave.append(kBytes, '\x80');
    ASSERT_TRUE(Files::Get().Write(path, wave));
}

}  // namespace

TEST(Audio, PausedMusicIsNotPlayingUntilItIsResumed) {
    HeadlessStage stage;
    WriteSilence(stage.folder() + "calm.wav");
    Audio& audio = Audio::Get();
    // Resuming with no music loaded must not count as playing.
    audio.ResumeMusic();
    EXPECT_FALSE(audio.music_playing());
    audio.PlayMusic("calm.wav", true);
    EXPECT_TRUE(audio.music_playing());
    audio.PauseMusic();
    EXPECT_FALSE(audio.music_playing());
    audio.ResumeMusic();
    EXPECT_TRUE(audio.music_playing());
    audio.PlayMusic("missing.wav", true);  // replaces all the same
    EXPECT_FALSE(audio.music_playing());
    audio.Close();
}

TEST(Audio, EveryEffectHasAPlayIdOfItsOwn) {
    HeadlessStage stage;
    WriteSilence(stage.folder() + "click.wav");
    Audio& audio = Audio::Get();
    std::vector<std::string> heard;
    audio.SetObserver([&](const std::string& file, bool loops, uint32_t id) {
        // Notes just whether the id is zero, as the test fixes no exact ids.
        heard.push_back(file + (loops ? " loops " : " once ") + std::to_string(id != 0));
    });
    const uint32_t first = audio.PlayEffect("click.wav"), second = audio.PlayEffect("click.wav", true);
    EXPECT_NE(first, 0u);
    EXPECT_NE(second, 0u);
    EXPECT_NE(first, second);
    audio.StopEffect(first);
    // Stopping an id that has already ended must leave the looping effect alone, which is the one
    // channel still counted below.
    audio.StopEffect(first);
    EXPECT_EQ(Mix_Playing(-1), 1);
    // A volume of -1 asks without setting. The stop must leave the channel at full volume for its
    // next effect.
    EXPECT_EQ(Mix_Volume(0, -1), MIX_MAX_VOLUME);
    // Ids go on rising even when a channel has become free.
    EXPECT_GT(audio.PlayEffect("click.wav"), second);
    EXPECT_EQ(audio.PlayEffect("missing.wav"), 0u);
    EXPECT_EQ(heard, (std::vector<std::string>{"click.wav once 1", "click.wav loops 1", "click.wav once 1",
                                               "missing.wav once 0"}));
    // The observer writes to a local list, so it must go before the list does.
    audio.SetObserver(nullptr);
    audio.Close();
}

TEST(Audio, WhatLoopsPlaysOnAfterItsEnd) {
    HeadlessStage stage;
    WriteSilence(stage.folder() + "short.wav");
    Audio& audio = Audio::Get();
    audio.PlayMusic("short.wav", true);
    audio.PlayEffect("short.wav", true);
    // Twice the length of the file, so a sound played once would be over by now.
    SDL_Delay(200);  // the mixer knows no other clock than the real one
    EXPECT_TRUE(audio.music_playing());
    EXPECT_EQ(Mix_Playing(-1), 1);
    audio.Close();
}
