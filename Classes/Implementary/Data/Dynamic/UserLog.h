#pragma once
#include "engine/base/Log.h"

// The line that UserInfo writes for an operation on a table row.
inline void LogUserCall(const char* operation, int id) {
    engine::Log::Write(engine::LogLevel::kDebug, "user",
                       engine::Format("----c++-----UserInfo::%s: id = %d ", operation, id));
}
