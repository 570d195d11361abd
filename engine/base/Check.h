#pragma once

namespace engine {

// The tag of all failed checks.
inline constexpr char kAssertTag[] = "assert";

// Logs the place of a failed check, after its message when there is one. Always false.
bool CheckFailed(const char* message, const char* file, const char* function, int line);
inline bool CheckFailed(const char* file, const char* function, int line) {
    return CheckFailed(nullptr, file, function, line);
}

// Where a helper was called. As its last parameter, `Caller caller = {}`, it makes the helper's failed checks
// those of its caller.
struct Caller {
    const char* file = __builtin_FILE();
    const char* function = __builtin_FUNCTION();
    int line = __builtin_LINE();

    bool Check(bool condition) const { return condition || CheckFailed(file, function, line); }
};

}  // namespace engine

// Gives the condition as a bool and logs a false one; never throws. GAME_CHECK(condition, "message") says
// more.
#define GAME_CHECK(condition, ...)   \
    (static_cast<bool>(condition) || \
     ::engine::CheckFailed(__VA_ARGS__ __VA_OPT__(, ) __FILE__, __func__, __LINE__))
