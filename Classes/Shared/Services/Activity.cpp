/*
 * Calls static methods of the Java activity, looking each one up and logging the result before
 * anything is invoked. The wrappers that return something all go through Has and turn a missing
 * method or an absent value into a plain fallback. Log and LogCall share one debug channel and
 * differ only in their prefix.
 */
#include "Shared/Services/Activity.h"

#include "engine/base/Log.h"

using engine::Jni;

namespace {

void Write(const std::string& text) {
    engine::Log::Write(engine::LogLevel::kDebug, "platform", text);
}

}  // namespace

bool Activity::Has(const char* operation, const char* method, const char* signature) {
    const bool found = Jni::Has(kClass, method, signature);
    Log(engine::Format("%s isHaved = %s", operation, YesNo(found)));
    return found;
}

bool Activity::Call(const char* operation, const char* method, const char* signature,
                    const Arguments& arguments) {
    return Has(operation, method, signature) && Jni::CallVoid(kClass, method, signature, arguments);
}

// The fallback covers two cases: the method is not there, or the call gave no value. With
// if_missing true, both answer true, just as a Java true would.
bool Activity::Ask(const char* operation, const char* method, bool if_missing) {
    if (!Has(operation, method, "()Z")) return if_missing;
    return Jni::CallBool(kClass, method, "()Z").value_or(if_missing);
}

std::string Activity::AskForText(const char* operation, const char* method, const char* signature,
                                 const Arguments& arguments) {
    if (!Has(operation, method, signature)) return "";
    return Jni::CallText(kClass, method, signature, arguments).value_or("");
}

void Activity::CallFound(const char* method, const char* signature, const Arguments& arguments) {
    Jni::CallVoid(kClass, method, signature, arguments);
}

void Activity::Log(const std::string& text) {
    Write("------ANDROID----" + text);
}

void Activity::LogCall(const std::string& text) {
    Write("----c++-----PlatformInterface::" + text);
}
