/*
 * Sends each line to the installed sink or, when there is none, to standard error if its level is
 * high enough. Sink and lowest level are shared by the whole process.
 */
#include "engine/base/Log.h"

#include <cstdarg>
#include <cstdio>
#include <utility>

namespace engine {
namespace {

LogLevel lowest_shown = LogLevel::kDebug;

LogSink& Sink() {
    static auto& sink = *new LogSink;
    return sink;
}

}  // namespace

void Log::Write(LogLevel level, std::string_view tag, std::string_view text) {
    // Called through a copy, so a sink may replace itself while it runs.
    if (const LogSink sink = Sink()) return sink(level, tag, text);
    if (level < lowest_shown) return;
    // Indexed by the level, so the letters must keep the order of LogLevel.
    constexpr char kLetters[] = {'D', 'I', 'W', 'E'};
    const bool ends = text.ends_with('\n');
    std::fprintf(stderr, "%c/%.*s: %.*s%s", kLetters[static_cast<int>(level)], static_cast<int>(tag.size()),
                 tag.data(), static_cast<int>(text.size()), text.data(), ends ? "" : "\n");
}

LogSink Log::SetSink(LogSink sink) {
    return std::exchange(Sink(), std::move(sink));
}

void Log::SetLowestShown(LogLevel level) {
    lowest_shown = level;
}

std::string Format(const char* format, ...) {
    va_list arguments;
    va_start(arguments, format);
    va_list again;
    // The measuring pass uses up the first argument list; the writing pass needs its own.
    va_copy(again, arguments);
    std::string text(std::vsnprintf(nullptr, 0, format, arguments), '\0');
    va_end(arguments);
    // The extra byte is for the closing zero, which lands on the string's own terminator.
    std::vsnprintf(text.data(), text.size() + 1, format, again);
    va_end(again);
    return text;
}

}  // namespace engine
