#pragma once
#include <string>
#include <vector>

#include "engine/platform/Jni.h"

// The static methods of the app's activity. Each call looks its method up anew and logs, under the name of
// the operation that wants it, whether it is there; a missing one is skipped, and so is one that threw.
class Activity {
public:
    using Arguments = std::vector<engine::Jni::Argument>;

    static constexpr char kClass[] = "com/corvanel/game/GameActivity";

    static bool Has(const char* operation, const char* method, const char* signature);
    static bool Call(const char* operation, const char* method, const char* signature = "()V",
                     const Arguments& arguments = {});
    static bool Ask(const char* operation, const char* method, bool if_missing);
    static std::string AskForText(const char* operation, const char* method, const char* signature,
                                  const Arguments& arguments = {});  // "" when missing

    // The call alone, after Has.
    static void CallFound(const char* method, const char* signature, const Arguments& arguments = {});

    static void Log(const std::string& text);
    static void LogCall(const std::string& text);  // of one of the bridge's own operations
};

inline const char* YesNo(bool value) {
    return value ? "true" : "false";
}
