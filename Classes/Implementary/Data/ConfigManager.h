#pragma once

// Fills the tables from the files that "data/config.json" names.
class ConfigManager {
public:
    static ConfigManager* SharedConfigManager();

    // Both stop at the first table that doesn't load.
    bool LoadConfig();  // what is needed before any screen exists
    bool LoadGame();    // the rest
    void Clear();       // all but the configuration, the texts and the room missions
};
