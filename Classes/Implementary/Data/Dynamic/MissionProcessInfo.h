#pragma once
#include <string>

#include "Implementary/Data/Static/StaticTypes.h"

// The progress counter of a room mission.
class MissionProcessInfo {
public:
    void Reset(EMissionProcessId process_id, int target);
    bool IsFulfil() const { return done_count_ >= need_count_; }
    bool Process();  // one step; true when the target is reached
    std::string GetProcessInfo() const;

    EMissionProcessId process_id() const { return process_id_; }
    int need_count() const { return need_count_; }
    int done_count() const { return done_count_; }

    void Read(int count) { done_count_ = count; }
    void Save(std::string& text) const;  // appends

private:
    EMissionProcessId process_id_ = 0;
    int need_count_ = 0;
    int done_count_ = 0;
};
