/*
 * Checks how Files finds, writes and removes files, using temporary folders and objects of its
 * own. The failing write runs through RunInDeadProcess, which keeps the limit on disk space away
 * from the other tests.
 */
#include "engine/base/Files.h"

#include <gtest/gtest.h>

#include <filesystem>

#include "engine/base/Log.h"
#include "tests/support/DeadProcess.h"
#include "tests/support/TemporaryFolder.h"

using namespace engine;

namespace {

TEST(Files, TheFirstFolderWinsAndAMissIsNotRemembered) {
    const TemporaryFolder folder;
    Files files;
    files.SetPackageRoot(folder.path());
    for (const std::string name : {"ui", "data", "language/en"}) {
        std::filesystem::create_directories(folder.path() + name);
        files.AddSearchPath(name);
    }
    EXPECT_EQ(files.FullPath("text.json"), "");

    // Goes from the last place searched to the first, so each new file must hide the one found
    // before it. The package root comes before all search paths.
    for (const std::string place : {"language/en/", "data/", "ui/", ""}) {
        ASSERT_TRUE(files.Write(folder.path() + place + "text.json", place));
        EXPECT_EQ(files.ReadText("text.json"), place);
    }
    EXPECT_EQ(files.FullPath(folder.path() + "ui/text.json"), folder.path() + "ui/text.json");
    EXPECT_EQ(files.FullPath("ui"), "") << "a folder is no file";
}

TEST(Files, AFailedWriteSaysSoAndKeepsTheOldFile) {
    const LogSink old_sink = Log::SetSink([](auto...) {});
    const TemporaryFolder folder;
    const Files files;
    const std::string file = folder.path() + "picture.png";
    ASSERT_TRUE(files.Write(file, "old"));
    EXPECT_TRUE(RunInDeadProcess([&] {
        FillDisk(1000);
        // The limit is far below 5000 bytes. As the old text is still there afterwards, a write
        // must not empty the old file before the new one is complete.
        return !files.Write(file, std::string(5000, 'x'));
    }));
    EXPECT_EQ(files.ReadText(file), "old");

    // Write does not create missing folders.
    EXPECT_FALSE(files.Write(folder.path() + "missing/picture.png", "new"));
    EXPECT_TRUE(files.Remove(file));
    EXPECT_TRUE(files.Remove(file)) << "a missing file is no error";
    Log::SetSink(old_sink);
}

}  // namespace
