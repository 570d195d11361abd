/*
 * Measures what it costs to write back a small change when the save is as full as it gets. It
 * loads the tables, opens the settings in a temporary folder, finishes the game and then times an
 * attempt of a level and a changed weight. For comparison it writes a plain file with as many
 * bytes as all the records hold and syncs it.
 */
#include <fcntl.h>
#include <unistd.h>

#include <cstdio>
#include <string>

#include "engine/base/Files.h"
#include "engine/base/Settings.h"
#include "Implementary/Data/ConfigManager.h"
#include "Implementary/Data/Dynamic/UserInfo.h"
#include "Implementary/Data/Static/RecordTbl.h"
#include "tests/bench/Bench.h"
#include "tests/support/TemporaryFolder.h"

using engine::Settings;

namespace {

// Everything owned, every level passed, every weight changed.
void FinishGame(UserInfo& user) {
    for (EShopItemId id = 1; id <= 556; ++id)
        user.GetShopItemList()->ForceUnlock(id, true);
    for (ELevelType level = 0; level < 70; ++level)
        user.GetLevelList()->PassLevel(level, kScoreS, 1);
    for (EGameRandomId id = 1; id <= 514; ++id)
        user.GetRandomList()->random_info(id)->Use();
}

// Adds the length of each record's name to that of its stored text, so the figure is the content
// alone, without what the database needs around it.
size_t StoredBytes() {
    size_t bytes = 0;
    for (const auto& [id, row] : RecordTbl::SharedRecordTbl()->records())
        bytes += row->name().size() + Settings::Get().GetText(row->name()).size();
    return bytes;
}

void WriteAndSync(const std::string& path, const std::string& bytes) {
    // The file is emptied on each run, so every run writes its full length again. The fsync makes
    // the time include the way to the disk.
    const int file = open(path.c_str(), O_WRONLY | O_CREAT | O_TRUNC, 0600);
    if (write(file, bytes.data(), bytes.size()) < 0 || fsync(file) != 0) Fail("NOT WRITTEN");
    close(file);
}

}  // namespace

void MeasureSaves() {
    const TemporaryFolder folder;
    engine::Files& files = engine::Files::Get();
    // The root and the search paths must be set before LoadConfig, which reads the tables through
    // them.
    files.SetPackageRoot(SAMPLE_PACKAGE);
    files.AddSearchPath("data");
    files.AddSearchPath("language/en");
    Settings::Get().Open(folder.path() + "settings.db");
    UserInfo& user = *UserInfo::SharedUserInfo();
    // The order counts: the user is initialised only after the tables have loaded, and not at all
    // if they fail.
    if (!ConfigManager::SharedConfigManager()->LoadConfig() || !user.Initialize()) return Fail("NOT LOADED");
    FinishGame(user);

    const std::string bytes(StoredBytes(), 'x');
    const double level = MedianMicroseconds(301, [&] {
        LevelInfo* info = user.GetLevelList()->level(0);
        // Raised on each run, so that there is a new value to save every time.
        info->set_cur_day_num(info->cur_day_num() + 1);
        user.GetLevelList()->SaveLevelInfo();
    });
    const double weight = MedianMicroseconds(301, [&] { user.GetRandomList()->random_info(7)->Use(); });
    const double file = MedianMicroseconds(31, [&] { WriteAndSync(folder.path() + "plain", bytes); });
    std::puts("Changes of a finished game, with their write-back:");
    std::printf("%38s  %8.1f us\n", "an attempt of a level", level);
    std::printf("%38s  %8.1f us\n", "a weight of a draw", weight);
    std::printf("%38s  %8.1f us\n",
                (std::to_string(bytes.size()) + " bytes written to a file and synced").c_str(), file);

    // The user is cleared while the settings are still open. The folder was declared first and so
    // outlives the database file in it.
    user.Clear();
    Settings::Get().Close();
    ConfigManager::SharedConfigManager()->Clear();
}
