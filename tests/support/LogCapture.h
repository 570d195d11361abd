/*
 * Takes the log's sink over for its lifetime and puts the former one back at the end, so captures
 * that overlap must end in reverse order.
 */
#pragma once
#include <string>
#include <string_view>

#include "engine/base/Check.h"
#include "engine/base/Log.h"

// Keeps what is logged while it lives.
class LogCapture {
public:
    LogCapture() {
        // The sink holds this object's address, so the object has to stay where it is.
        before_ = engine::Log::SetSink([this](engine::LogLevel, std::string_view tag, std::string_view text) {
            if (tag == engine::kAssertTag) ++failed_checks_;
            text_.append(text) += '\n';
        });
    }
    ~LogCapture() { engine::Log::SetSink(before_); }
    LogCapture(const LogCapture&) = delete;

    const std::string& text() const { return text_; }
    int failed_checks() const { return failed_checks_; }

private:
    engine::LogSink before_;
    std::string text_;
    int failed_checks_ = 0;
};
