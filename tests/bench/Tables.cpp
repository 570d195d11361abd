#include <rapidjson/document.h>

#include <cstdio>
#include <functional>
#include <string>
#include <vector>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "Implementary/Data/ConfigManager.h"
#include "tests/bench/Bench.h"

namespace {

double MedianMilliseconds(const std::function<void()>& work) {
    return MedianMicroseconds(21, work) / 1000;
}

std::vector<std::string> TableTexts() {
    const engine::Files& files = engine::Files::Get();
    std::vector<std::string> texts{files.ReadText("data/config.json")};
    rapidjson::Document config;
    config.Parse(texts[0].c_str());
    for (const rapidjson::Value& row : config.GetArray())
        texts.push_back(files.ReadText(row["File"].GetString()));
    return texts;
}

}  // namespace

void MeasureTables() {
    engine::Files& files = engine::Files::Get();
    files.SetPackageRoot(SAMPLE_PACKAGE);
    files.AddSearchPath("data");
    files.AddSearchPath("language/en");
    engine::Log::SetSink([](engine::LogLevel, std::string_view, std::string_view) {});

    const std::vector<std::string> texts = TableTexts();
    size_t bytes = 0;
    for (const std::string& text : texts)
        bytes += text.size();
    const double parsing = MedianMilliseconds([&] {
        for (const std::string& text : texts)
            rapidjson::Document().Parse(text.data(), text.size());
    });
    ConfigManager& tables = *ConfigManager::SharedConfigManager();
    bool loaded = true;
    const double loading = MedianMilliseconds([&] {
        loaded = tables.LoadConfig() && tables.LoadGame() && loaded;
        tables.Clear();
    });
    std::printf("All tables, %zu KB:%s\n%8.2f ms to load and clear\n%8.2f ms to parse alone: %.1f times\n",
                bytes / 1024, loaded ? "" : " NOT LOADED", loading, parsing, loading / parsing);
    engine::Log::SetSink(nullptr);
    files.ClearSearchPaths();
}
