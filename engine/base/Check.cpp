/*
 * Logs a failed check: first the message, if there is one, then the shortened source path with
 * function and line. The result is false in every case.
 */
#include "engine/base/Check.h"

#include <string_view>

#include "engine/base/Log.h"

namespace engine {
namespace {

// From the project's root, without the ending.
std::string_view SourcePath(std::string_view file) {
    // The last match of a root counts: /src/engine/base/Log.cpp becomes engine/base/Log. Without a
    // match the directories stay.
    for (const std::string_view root : {"/Classes/", "/engine/", "/tests/"}) {
        if (const size_t at = file.rfind(root); at != file.npos) {
            file.remove_prefix(at + 1);
            break;
        }
    }
    return file.substr(0, file.rfind('.'));
}

}  // namespace

bool CheckFailed(const char* message, const char* file, const char* function, int line) {
    if (message) Log::Write(LogLevel::kError, kAssertTag, Format("Assert failed: %s", message));
    const std::string path(SourcePath(file));
    Log::Write(LogLevel::kError, kAssertTag, Format("%s function:%s line:%d", path.c_str(), function, line));
    return false;
}

}  // namespace engine
