#pragma once
#include <string>

// The time that a room mission rests after its reward.
class MissionCoolingDownInfo {
public:
    float cooling_down_time() const { return cooling_down_time_; }
    void set_cooling_down_time(float seconds) { cooling_down_time_ = seconds; }
    const std::string& start_time() const { return start_time_; }
    void set_start_time(std::string stamp) { start_time_ = std::move(stamp); }

    void Reset(float seconds);  // begins now
    void Tick(float dt);
    bool IsTimeOut() const { return cooling_down_time_ <= 0; }
    std::string GetCoolingDown() const;

    void Read(int seconds) { cooling_down_time_ = static_cast<float>(seconds); }
    void Save(std::string& text) const;  // appends

private:
    float cooling_down_time_ = 0;  // seconds left
    std::string start_time_;       // local time stamp
};
