#include "AppDelegate.h"
#include "engine/base/Log.h"
#include "engine/platform/Jni.h"
#include "Shared/Services/Activity.h"

// Called once by the host, which owns the game from then on.
extern "C" engine::Application* CreateGame() {
    engine::Log::Write(engine::LogLevel::kDebug, "main", "CreateGame");
    return new AppDelegate;
}

// Where Java is the host. It calls this again for every library that is linked to ours and has none itself.
extern "C" JNIEXPORT jint JNICALL JNI_OnLoad(JavaVM* vm, void*) {
    engine::Jni::SetVm(vm);
    engine::Jni::KeepClass(Activity::kClass);
    if (!engine::Application::Current()) CreateGame();
    return engine::Jni::kVersion;
}
