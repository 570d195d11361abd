#pragma once
#include <map>
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <variant>

struct sqlite3;

namespace engine {

// The game's stored values. Changes reach the disk together at Flush: after it a killed process or a full
// disk leaves the state from before or after it, never a mixture.
class Settings {
public:
    static Settings& Get();

    Settings() = default;
    Settings(const Settings&) = delete;
    ~Settings();

    // A damaged file is set aside and the last copy takes its place. A new store that finds no room opens all
    // the same, and its file is made when there is some.
    bool Open(const std::string& path);
    void Close();
    // Of what is stored, for the day when the file is damaged. Open and Close keep one too.
    void KeepCopy();

    // The default comes back only when nothing is stored under the key.
    bool GetBool(const std::string& key, bool fallback = false) const;
    int GetInt(const std::string& key, int fallback = 0) const;
    float GetFloat(const std::string& key, float fallback = 0) const;
    std::string GetText(const std::string& key, const std::string& fallback = "") const;

    void SetBool(const std::string& key, bool value) { Set(key, int64_t{value}); }
    void SetInt(const std::string& key, int value) { Set(key, int64_t{value}); }
    void SetFloat(const std::string& key, float value) { Set(key, double{value}); }
    void SetText(const std::string& key, std::string value) { Set(key, std::move(value)); }

    // False when the disk refused; the changes stay due and go with the next one.
    bool Flush();
    // From Hold on Flush waits for Release: what changes between them is stored together or not at all.
    void Hold() { is_held_ = true; }
    bool Release();

    // From a refusal until all that is due is stored.
    bool is_refused() const { return refused_at_.has_value(); }
    // For every frame: after a refusal the disk is asked again, but only now and then.
    bool Retry();

private:
    using Value = std::variant<int64_t, double, std::string>;

    const Value* Find(const std::string& key) const;
    void Set(const std::string& key, Value value);
    bool OpenFile();
    bool MakeTable();
    bool Load();
    bool IsBlank();
    void LogFailure();
    bool WriteDue();
    bool Run(const char* sql);

    std::string path_;
    sqlite3* database_ = nullptr;
    std::map<std::string, Value> values_;
    std::set<std::string> due_;         // changed since the last Flush
    std::optional<double> refused_at_;  // the last time, by Clock::Seconds
    bool is_held_ = false;
    bool is_unmade_ = false;     // the file has no table yet
    bool holds_values_ = false;  // the file does, and it is sound
};

}  // namespace engine
