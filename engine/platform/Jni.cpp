#include "engine/platform/Jni.h"

#include <atomic>

#include "engine/base/Log.h"

namespace engine {
namespace {

constexpr jint kLocalReferences = 16;  // a call frees all that it makes

// Atomic because Environment and the end of an attached thread read it on whatever thread they
// run.
std::atomic<JavaVM*> machine = nullptr;

std::map<std::string, Jni::StandIn>& StandIns() {
    static auto& methods = *new std::map<std::string, Jni::StandIn>;
    return methods;
}

// Global references, good on any thread. On Android, FindClass on a thread attached from native
// code sees just the system's classes, not the game's.
std::map<std::string, jclass>& KeptClasses() {
    static auto& classes = *new std::map<std::string, jclass>;
    return classes;
}

// Nothing when nobody stands in for the method.
std::optional<Jni::Argument> AskStandIn(const std::string& method,
                                        const std::vector<Jni::Argument>& arguments) {
    const auto found = StandIns().find(method);
    if (found == StandIns().end()) return {};
    return found->second(arguments);
}

// A thread that ends while it is attached brings the machine down.
struct Attachment {
    // Set only when Environment did the attaching, so threads that Java started are not detached
    // here.
    bool attached = false;
    ~Attachment() {
        JavaVM* vm = machine;
        if (attached && vm) vm->DetachCurrentThread();
    }
};

// Everything made inside goes with it: the engine thread never returns to Java, which would clear up.
class LocalFrame {
public:
    explicit LocalFrame(JNIEnv* environment) : environment_(environment) {
        // A failed push leaves an exception pending and no frame to pop. It is cleared, and the
        // null environment tells both the destructor and the callers.
        if (environment_ && environment_->PushLocalFrame(kLocalReferences) != 0) {
            environment_->ExceptionClear();
            environment_ = nullptr;
        }
    }
    ~LocalFrame() {
        // Nothing is carried out of the frame, so a result must be a plain value by now; CallText
        // makes its std::string inside the call for that reason.
        if (environment_) environment_->PopLocalFrame(nullptr);
    }
    LocalFrame(const LocalFrame&) = delete;

    JNIEnv* get() const { return environment_; }

private:
    JNIEnv* environment_;
};

struct Method {
    jclass owner = nullptr;
    jmethodID id = nullptr;
    explicit operator bool() const { return id != nullptr; }
};

// Unless the class was kept, the owner is a local reference, valid only within the caller's frame.
Method FindMethod(JNIEnv* environment, const std::string& class_name, const std::string& method,
                  const std::string& signature) {
    if (!environment) return {};
    Method found;
    const auto kept = KeptClasses().find(class_name);
    found.owner = kept != KeptClasses().end() ? kept->second : environment->FindClass(class_name.c_str());
    if (found.owner)
        found.id = environment->GetStaticMethodID(found.owner, method.c_str(), signature.c_str());
    // A failed search leaves an exception pending, and most JNI calls are forbidden until it is
    // cleared.
    if (!found) environment->ExceptionClear();
    return found;
}

// Logs and clears what the callee threw.
bool Threw(JNIEnv* environment, const std::string& method) {
    const jthrowable thrown = environment->ExceptionOccurred();
    if (!thrown) return false;
    // Cleared before toString is asked for, as Java can't be called with an exception pending. The
    // local reference keeps the thrown object alive.
    environment->ExceptionClear();
    const jmethodID to_text =
        environment->GetMethodID(environment->GetObjectClass(thrown), "toString", "()Ljava/lang/String;");
    jobject text = environment->CallObjectMethod(thrown, to_text);
    // toString may throw as well; the log line then ends without a text.
    if (environment->ExceptionCheck()) {
        environment->ExceptionClear();
        text = nullptr;
    }
    const std::string what = Jni::ToText(environment, static_cast<jstring>(text));
    Log::Write(LogLevel::kError, "java", method + " threw " + what);
    return true;
}

// Finds the method and hands it to the call; nothing when it is missing or threw.
template <class Call>
auto CallStatic(const std::string& class_name, const std::string& method, const std::string& signature,
                const std::vector<Jni::Argument>& arguments, Call call)
    -> std::optional<decltype(call(nullptr, Method{}, nullptr))> {
    const LocalFrame frame(Jni::Environment());
    JNIEnv* environment = frame.get();
    const Method found = FindMethod(environment, class_name, method, signature);
    if (!found) return {};
    std::vector<jvalue> values;
    for (const Jni::Argument& argument : arguments) {
        // Copies the number or flag; for a text, the next lines put a new Java string in its
        // place, which the frame frees.
        values.push_back(argument.value);
        if (argument.kind == Jni::Argument::kText)
            values.back().l = Jni::FromText(environment, argument.text);
    }
    if (Threw(environment, method)) return {};
    auto result = call(environment, found, values.data());
    if (Threw(environment, method)) return {};
    return result;
}

// One code point from the front of the text; a broken byte gives the replacement character.
char32_t TakeCodePoint(std::string_view& text) {
    // The smallest code that needs each length, by length. It turns down overlong forms: C0 80
    // decodes to 0, below the 0x80 for two bytes. The text must not be empty.
    constexpr char32_t kReplacement = 0xFFFD, kSmallest[] = {0, 0, 0x80, 0x800, 0x10000};
    const auto byte = [&](size_t i) { return static_cast<unsigned char>(text[i]); };
    const unsigned char first = byte(0);
    // The leading bits tell the length; 0 marks a byte that can't begin a character, such as 0x80.
    const size_t length = first < 0x80       ? 1
                          : first >> 5 == 6  ? 2
                          : first >> 4 == 14 ? 3
                          : first >> 3 == 30 ? 4
                                             : 0;
    // The mask keeps the payload of the first byte. E2 82 AC has length 3: E2 & 0x0F is 2, the
    // next byte makes it 0x82, and the last 0x20AC.
    char32_t code = length == 1 ? first : first & (0x7F >> length);
    bool sound = length > 0 && length <= text.size();
    for (size_t i = 1; sound && i < length; ++i) {
        sound = byte(i) >> 6 == 2;
        code = code << 6 | (byte(i) & 0x3F);
    }
    sound = sound && code >= kSmallest[length] && code <= 0x10FFFF && (code < 0xD800 || code > 0xDFFF);
    // A broken sequence costs one byte, so what follows is still read: E2 41 gives the replacement
    // and then A.
    text.remove_prefix(sound ? length : 1);
    return sound ? code : kReplacement;
}

}  // namespace

void Jni::SetVm(JavaVM* vm) {
    machine = vm;
}

// Has to run on a thread that can find the class, such as one that came from Java. Without a
// machine, or for a class already kept, nothing happens.
void Jni::KeepClass(const std::string& class_name) {
    const LocalFrame frame(Environment());
    JNIEnv* environment = frame.get();
    if (!environment || KeptClasses().contains(class_name)) return;
    const jclass found = environment->FindClass(class_name.c_str());
    if (!found) return environment->ExceptionClear();
    // The local reference dies with the frame, so a global one is stored.
    KeptClasses()[class_name] = static_cast<jclass>(environment->NewGlobalRef(found));
}

// Replaces the whole set; an empty map sends calls to Java again.
void Jni::SetStandIns(std::map<std::string, StandIn> methods) {
    StandIns() = std::move(methods);
}

JNIEnv* Jni::Environment() {
    JavaVM* vm = machine;
    if (!vm) return nullptr;
    void* environment = nullptr;
    if (vm->GetEnv(&environment, kVersion) == JNI_EDETACHED) {
        // Made at the thread's first attaching and destroyed at its end, which detaches it. Later
        // calls find the thread attached and skip this.
        static thread_local Attachment attachment;
        attachment.attached = vm->AttachCurrentThread(&environment, nullptr) == JNI_OK;
        if (!attachment.attached) return nullptr;
    }
    return static_cast<JNIEnv*>(environment);
}

bool Jni::Has(const std::string& class_name, const std::string& method, const std::string& signature) {
    if (StandIns().contains(method)) return true;
    const LocalFrame frame(Environment());
    return static_cast<bool>(FindMethod(frame.get(), class_name, method, signature));
}

bool Jni::CallVoid(const std::string& class_name, const std::string& method, const std::string& signature,
                   const std::vector<Argument>& arguments) {
    if (AskStandIn(method, arguments)) return true;
    return CallStatic(class_name, method, signature, arguments,
                      [](JNIEnv* environment, const Method& found, const jvalue* values) {
                          environment->CallStaticVoidMethodA(found.owner, found.id, values);
                          // An optional can't hold void, so this value stands for success.
                          return true;
                      })
        .has_value();
}

// Nothing means that the call failed, which callers can tell from a plain false.
std::optional<bool> Jni::CallBool(const std::string& class_name, const std::string& method,
                                  const std::string& signature, const std::vector<Argument>& arguments) {
    if (const auto answer = AskStandIn(method, arguments)) return answer->value.z == JNI_TRUE;
    return CallStatic(class_name, method, signature, arguments,
                      [](JNIEnv* environment, const Method& found, const jvalue* values) {
                          return environment->CallStaticBooleanMethodA(found.owner, found.id, values) ==
                                 JNI_TRUE;
                      });
}

std::optional<std::string> Jni::CallText(const std::string& class_name, const std::string& method,
                                         const std::string& signature,
                                         const std::vector<Argument>& arguments) {
    if (const auto answer = AskStandIn(method, arguments)) return answer->text;
    return CallStatic(class_name, method, signature, arguments,
                      [](JNIEnv* environment, const Method& found, const jvalue* values) -> std::string {
                          const jobject text =
                              environment->CallStaticObjectMethodA(found.owner, found.id, values);
                          // ToText must not run with an exception pending. The empty text is
                          // thrown away, as CallStatic then sees the exception and gives nothing.
                          if (environment->ExceptionCheck()) return "";
                          return ToText(environment, static_cast<jstring>(text));
                      });
}

// Has Java encode the string, because JNI's own UTF functions give a modified form, with emoji as
// two surrogates of three bytes each. A null string or a failure gives an empty text.
std::string Jni::ToText(JNIEnv* environment, jstring text) {
    if (!environment || !text) return "";
    const LocalFrame frame(environment);
    if (!frame.get()) return "";
    const jclass owner = environment->FindClass("java/lang/String");
    const jmethodID get_bytes = environment->GetMethodID(owner, "getBytes", "(Ljava/lang/String;)[B");
    const auto bytes = static_cast<jbyteArray>(
        environment->CallObjectMethod(text, get_bytes, environment->NewStringUTF("utf-8")));
    if (environment->ExceptionCheck() || !bytes) {
        environment->ExceptionClear();
        return "";
    }
    std::string utf8(static_cast<size_t>(environment->GetArrayLength(bytes)), '\0');
    environment->GetByteArrayRegion(bytes, 0, static_cast<jsize>(utf8.size()),
                                    reinterpret_cast<jbyte*>(utf8.data()));
    return utf8;
}

// Goes through UTF-16, which NewString takes as it is. The result is a local reference, freed with
// the frame of the caller.
jstring Jni::FromText(JNIEnv* environment, const std::string& utf8) {
    // NewStringUTF takes a form of its own and aborts on emoji.
    std::u16string text;
    for (std::string_view rest = utf8; !rest.empty();) {
        const char32_t code = TakeCodePoint(rest);
        if (code < 0x10000) {
            text += static_cast<char16_t>(code);
        } else {
            // 0xD7C0 is 0xD800 less 0x40, which takes off the 0x10000 that UTF-16 leaves out.
            // 0x1F600 gives 0xD7C0 + 0x7D = 0xD83D, then 0xDC00 + 0x200 = 0xDE00.
            text += static_cast<char16_t>(0xD7C0 + (code >> 10));
            text += static_cast<char16_t>(0xDC00 + (code & 0x3FF));
        }
    }
    return environment->NewString(reinterpret_cast<const jchar*>(text.data()),
                                  static_cast<jsize>(text.size()));
}

}  // namespace engine
