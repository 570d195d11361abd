#pragma once
#include <functional>
#include <string>
#include <string_view>

namespace engine {

enum class LogLevel { kDebug, kInfo, kWarning, kError };

using LogSink = std::function<void(LogLevel level, std::string_view tag, std::string_view text)>;

class Log {
public:
    static void Write(LogLevel level, std::string_view tag, std::string_view text);
    // Gives the sink that was there; an empty one is standard error.
    static LogSink SetSink(LogSink sink);
    static void SetLowestShown(LogLevel level);  // on standard error; a sink hears everything
};

// printf into a string.
[[gnu::format(printf, 1, 2)]] std::string Format(const char* format, ...);

}  // namespace engine
