#pragma once
#include <string>

#include "engine/base/Ref.h"

// Typed access to the stored settings. Every change is on disk at once, those of one frame together.
class RecordManager : public engine::Ref {
public:
    static RecordManager* SharedRecordManager();
    static void PurgeRecordManager();

    void SetBool(const std::string& key, bool value);
    void SetInt(const std::string& key, int value);
    void SetFloat(const std::string& key, float value);
    void SetString(const std::string& key, const std::string& value);

    bool GetBool(const std::string& key, bool fallback) const;
    int GetInt(const std::string& key, int fallback) const;
    float GetFloat(const std::string& key, float fallback) const;
    std::string GetString(const std::string& key, const std::string& fallback) const;
};
