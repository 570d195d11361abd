/*
 * Times how long the game's tables take to load through ConfigManager, beside the bare cost of
 * reading the same files and parsing them as JSON. Reading fills the texts that parsing then uses,
 * so it has to run first.
 */
#include <rapidjson/document.h>

#include <cstdio>
#include <functional>
#include <string>
#include <vector>

#include "engine/base/Files.h"
#include "Implementary/Data/ConfigManager.h"
#include "tests/bench/Bench.h"

namespace {

double MedianMilliseconds(const std::function<void()>& work) {
    return MedianMicroseconds(101, work) / 1000;
}

// The list of tables is a table itself: it comes first, and each of its rows names one more file.
std::vector<std::string> TableFiles() {
    std::vector<std::string> names{"data/config.json"};
    rapidjson::Document config;
    config.Parse(engine::Files::Get().ReadText(names[0]).c_str());
    for (const rapidjson::Value& row : config.GetArray())
        names.push_back(row["File"].GetString());
    return names;
}

}  // namespace

void MeasureTables() {
    engine::Files& files = engine::Files::Get();
    files.SetPackageRoot(SAMPLE_PACKAGE);
    files.AddSearchPath("data");
    files.AddSearchPath("language/en");

    const std::vector<std::string> names = TableFiles();
    std::vector<std::string> texts(names.size());
    const double reading = MedianMilliseconds([&] {
        for (size_t i = 0; i < names.size(); ++i)
            texts[i] = files.ReadText(names[i]);
    });
    const double parsing = MedianMilliseconds([&] {
        for (const std::string& text : texts)
            rapidjson::Document().Parse(text.data(), text.size());
    });
    ConfigManager& tables = *ConfigManager::SharedConfigManager();
    bool loaded = true;
    const double loading = MedianMilliseconds([&] {
        // Since loaded stands last, one failed run is remembered while later runs still load.
        loaded = tables.LoadConfig() && tables.LoadGame() && loaded;
        // Part of the time, as each run has to begin with empty tables.
        tables.Clear();
    });
    if (!loaded) return Fail("NOT LOADED");
    std::printf("All tables:\n%8.2f ms to load and clear\n", loading);
    // If loading takes 30 ms, reading 10 and parsing 5, this prints 2.0 times.
    std::printf("%8.2f ms to read the files alone, %.2f ms to parse them alone: %.1f times both\n", reading,
                parsing, loading / (reading + parsing));
}
