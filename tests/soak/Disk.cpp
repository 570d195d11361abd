#include "tests/soak/Disk.h"

#include <gtest/gtest.h>

#include <filesystem>

#include "engine/base/Files.h"
#include "engine/base/Settings.h"
#include "tests/support/LaunchedGame.h"

using namespace engine;

Disk ReadDisk(const std::string& folder) {
    Disk disk;
    for (const auto& file : std::filesystem::directory_iterator(folder))
        if (file.is_regular_file())
            disk[file.path().filename()] = Files::Get().ReadText(file.path().string());
    return disk;
}

void StartFrom(LaunchedGame& game, const Disk& disk) {
    Settings::Get().Close();
    for (const auto& [name, bytes] : ReadDisk(game.folder()))
        Files::Get().Remove(game.folder() + name);
    for (const auto& [name, bytes] : disk)
        Files::Get().Write(game.folder() + name, bytes);
    EXPECT_TRUE(Settings::Get().Open(game.folder() + "settings.db"));
    game.Restart();
}
