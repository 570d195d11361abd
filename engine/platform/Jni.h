#pragma once
#include <jni.h>

#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

namespace engine {

// Static calls into Java. Without a virtual machine every look-up answers "missing".
class Jni {
public:
    static constexpr jint kVersion = JNI_VERSION_1_6;

    static void SetVm(JavaVM* vm);
    // While Java loads the library: a thread that Java didn't start can't find the app's classes by name.
    static void KeepClass(const std::string& class_name);
    static JNIEnv* Environment();  // of this thread, attached when it must be; null without a machine

    struct Argument {
        enum Kind { kText, kInt, kFloat, kBool } kind;
        std::string text;
        jvalue value{};

        Argument(const char* t) : kind(kText), text(t) {}
        Argument(const std::string& t) : kind(kText), text(t) {}
        Argument(int i) : kind(kInt) { value.i = i; }
        Argument(float f) : kind(kFloat) { value.f = f; }
        Argument(bool b) : kind(kBool) { value.z = b; }
    };

    // Functions that answer in place of Java, by the method's name, whatever its class and signature.
    using StandIn = std::function<Argument(const std::vector<Argument>& arguments)>;
    static void SetStandIns(std::map<std::string, StandIn> methods);

    // Looked up anew at every call. A missing method or class clears the pending Java error.
    static bool Has(const std::string& class_name, const std::string& method, const std::string& signature);
    // No result, false or nothing when the method is missing or threw; exceptions are logged and cleared.
    static bool CallVoid(const std::string& class_name, const std::string& method,
                         const std::string& signature, const std::vector<Argument>& arguments = {});
    static std::optional<bool> CallBool(const std::string& class_name, const std::string& method,
                                        const std::string& signature,
                                        const std::vector<Argument>& arguments = {});
    static std::optional<std::string> CallText(const std::string& class_name, const std::string& method,
                                               const std::string& signature,
                                               const std::vector<Argument>& arguments = {});

    static std::string ToText(JNIEnv* environment, jstring text);           // null or empty gives ""
    static jstring FromText(JNIEnv* environment, const std::string& utf8);  // broken bytes are replaced
};

}  // namespace engine
