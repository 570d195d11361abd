/*
 * Checks that settings survive killed processes, full disks and damaged files. Most tests store a
 * day, cause one mishap and then read the day back through a new Settings object. Mishaps that
 * need a process to die or a limit on space run through RunInDeadProcess, whose lambda returns
 * whether all went as expected there. Time is frozen, so waits between attempts to write pass only
 * when a test advances the clock.
 */
#include "engine/base/Settings.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <string>

#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "tests/support/DeadProcess.h"
#include "tests/support/Mishaps.h"
#include "tests/support/TemporaryFolder.h"

using namespace engine;

namespace {

struct SettingsTest : testing::Test {
    SettingsTest() {
        Clock::Freeze(0);
        // Collects the text of all messages, so that tests can check what was told and how often.
        old_sink = Log::SetSink([this](LogLevel, auto, std::string_view text) { log += text; });
    }
    ~SettingsTest() override {
        // The sink refers to this object and must be replaced before the log text is destroyed.
        Log::SetSink(old_sink);
        Clock::Release();
    }

    void Store(int day) {
        // The object ends with the function, which closes the file; several tests rely on the copy
        // made at that point.
        Settings settings;
        ASSERT_TRUE(settings.Open(file));
        settings.SetInt("day", day);
        settings.SetText("name", "Zoé {1,2}");
        ASSERT_TRUE(settings.Flush());
    }
    int StoredDay() {
        Settings settings;
        EXPECT_TRUE(settings.Open(file));
        // A result of -1 means that the file opened but held no day.
        return settings.GetInt("day", -1);
    }

    TemporaryFolder folder;
    // Must stay below the folder, whose path it needs when it is initialised.
    const std::string file = folder.path() + "settings.db";
    std::string log;
    LogSink old_sink;
};

TEST_F(SettingsTest, ValuesComeBackAsTheyWereAndDefaultsOnlyForMissingOnes) {
    {
        Settings settings;
        ASSERT_TRUE(settings.Open(file));
        settings.SetBool("music", false);
        settings.SetFloat("time", 0.1f);
        // An empty text and a false are stored values and must not be taken for missing ones.
        settings.SetText("empty", "");
    }
    Settings settings;
    ASSERT_TRUE(settings.Open(file));
    EXPECT_FALSE(settings.GetBool("music", true));
    EXPECT_EQ(settings.GetFloat("time"), 0.1f);
    EXPECT_EQ(settings.GetText("empty", "default"), "");
    EXPECT_EQ(settings.GetText("missing", "default"), "default");
}

TEST_F(SettingsTest, AKilledProcessLeavesTheStateOfItsLastFlush) {
    Store(1);
    EXPECT_TRUE(RunInDeadProcess([this] {
        // Created with new and never deleted, as a destructor would store day 3 after all.
        Settings& settings = *new Settings;  // never closed
        settings.Open(file);
        settings.SetInt("day", 2);
        const bool flushed = settings.Flush();
        settings.SetInt("day", 3);
        return flushed;
    }));
    EXPECT_EQ(StoredDay(), 2);
}

TEST_F(SettingsTest, AFullDiskIsToldAndChangesNothing) {
    Store(1);
    EXPECT_TRUE(RunInDeadProcess([this] {
        Settings& settings = *new Settings;  // never closed
        settings.Open(file);
        // Leaves room for small changes but not for the text of a megabyte. The flush fails as a
        // whole, so day 2 is not stored either.
        FillDisk(std::filesystem::file_size(file) + 4096);
        settings.SetInt("day", 2);
        settings.SetText("long", std::string(1 << 20, 'x'));
        const bool told = !settings.Flush();
        log.clear();
        settings.Hold();
        return told && !settings.Release() && log.empty();  // a frame without changes doesn't ask again
    }));
    EXPECT_EQ(StoredDay(), 1);
}

TEST_F(SettingsTest, WhatWasRefusedIsLoggedOnceAndStoredWhenThereIsRoom) {
    Settings settings;
    ASSERT_TRUE(settings.Open(file));
    // Plays one frame: time passes, a value changes between Hold and Release, and the result says
    // whether everything is stored.
    const auto frame = [&](double seconds, int day) {
        Clock::Advance(seconds);
        settings.Hold();
        settings.SetInt("day", day);
        return settings.Release();
    };
    {
        const FullDisk full;
        for (int day = 1; day <= 3; ++day)
            EXPECT_FALSE(frame(2, day));
    }
    EXPECT_TRUE(log.starts_with(file + " cannot be written: ")) << log;
    // The last mention of the file is also the first, so three refused frames made one message.
    EXPECT_EQ(log.rfind(file), 0u) << log;
    // There is room again, but 0.1 seconds after the last attempt is too soon. The value waits,
    // and the frame 2 seconds later stores it.
    EXPECT_FALSE(frame(0.1, 4)) << "the disk is not asked in every frame";
    EXPECT_TRUE(frame(2, 4)) << "though nothing has changed";
    EXPECT_FALSE(settings.is_refused());

    {
        const FullDisk full;
        EXPECT_FALSE(frame(0.1, 5));
    }
    // Closing writes at once, without waiting for the next attempt to be due.
    settings.Close();
    EXPECT_EQ(StoredDay(), 5);
}

TEST_F(SettingsTest, TheJournalDoesNotUseUpTheLastRoom) {
    EXPECT_TRUE(RunInDeadProcess([this] {
        Settings& settings = *new Settings;  // never closed
        settings.Open(file);
        FillDisk(40'000);
        // Fifty flushes under a limit of 40,000 leave 800 bytes for each, so a journal that kept
        // growing by more would run out.
        for (int day = 1; day <= 50; ++day) {
            settings.SetInt("day", day);
            if (!settings.Flush()) return false;
        }
        return true;
    }));
    EXPECT_EQ(StoredDay(), 50);
}

TEST_F(SettingsTest, ANewGameStartsOnAFullDiskButNeverInPlaceOfAStoredOne) {
    Settings settings;
    {
        const FullDisk full;
        // No file exists yet, so opening succeeds and the values are kept in memory until there is
        // room.
        ASSERT_TRUE(settings.Open(file));
        EXPECT_TRUE(settings.is_refused());
        settings.SetInt("day", 1);
        EXPECT_FALSE(settings.Flush());
    }
    EXPECT_TRUE(log.starts_with(file + " cannot be written: ")) << log;
    EXPECT_TRUE(settings.Flush());

    log.clear();
    // The first object still has the file open, and a second one is turned away.
    EXPECT_FALSE(Settings().Open(file));  // it is locked
    EXPECT_TRUE(log.starts_with(file + " cannot be read: ")) << log;
    // Makes the stored game larger than the 40,000 allowed below, so that its copy cannot be
    // restored within that limit.
    settings.SetText("long", std::string(100'000, 'x'));
    settings.Close();

    // The file is emptied, and there is no room for its copy: none at all, or just enough for a new game.
    for (const rlim_t room : {0, 40'000}) {
        std::filesystem::resize_file(file, 0);
        EXPECT_TRUE(RunInDeadProcess([&] {
            log.clear();
            FillDisk(room);
            // Opening must fail here. Starting a new game in the emptied file would put it in
            // place of the stored one.
            return !settings.Open(file) && log.find("cannot be written") != log.npos;
        })) << room;
        // With room again, the copy is restored, which also readies the file for the next round.
        EXPECT_EQ(StoredDay(), 1);
    }
}

TEST_F(SettingsTest, AStartWithAFullDiskFindsTheLatestState) {
    Store(1);
    Store(2);
    EXPECT_TRUE(RunInDeadProcess([this] {
        FillDisk(0);
        Settings& settings = *new Settings;  // never closed
        // Reading must work although nothing at all can be written.
        return settings.Open(file) && settings.GetInt("day") == 2;
    }));
    EXPECT_EQ(StoredDay(), 2);
    // A full disk must not be mistaken for damage, which would set the file aside.
    EXPECT_FALSE(std::filesystem::exists(file + ".damaged"));
}

TEST_F(SettingsTest, ADamagedFileGivesWayToTheCopyOfTheLastEnd) {
    Store(1);
    Store(2);
    const auto size = std::filesystem::file_size(file);
    // The rows build on each other: reading the day restores the file from its copy, and the next
    // row damages that restored file.
    const struct {
        const char* damage;
        std::function<void()> cause;
    } cases[] = {
        {"overwritten",
         [&] { std::ofstream(file) << "not a database, but long enough to look like one ......"; }},
        {"cut", [&] { std::filesystem::resize_file(file, size / 2); }},
        {"emptied", [&] { std::filesystem::resize_file(file, 0); }},
        {"one byte left", [&] { std::filesystem::resize_file(file, 1); }},
        {"gone", [&] { std::filesystem::remove(file); }},
        {"scratched",
         [&] {
             // Opened for reading and writing, the file keeps its contents, so just the 200 bytes
             // from 4099 to 4298 change and its beginning still looks sound.
             std::fstream stream(file, std::ios::in | std::ios::out | std::ios::binary);
             stream.seekp(4096 + 3);
             stream << std::string(200, '\xff');
         }},
    };
    for (const auto& row : cases) {
        SCOPED_TRACE(row.damage);
        log.clear();
        row.cause();
        EXPECT_EQ(StoredDay(), 2);
        EXPECT_NE(log.find("damaged"), log.npos);
        EXPECT_TRUE(std::filesystem::exists(file + ".damaged"));
    }
}

}  // namespace
