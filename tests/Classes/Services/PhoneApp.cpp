#include <jni.h>

#include <string>
#include <thread>

#include "engine/platform/Application.h"
#include "Shared/Services/PlatformInterface.h"

// The native methods of PhoneApp.java. They do what a running game would do.
extern "C" {

// With one of its own, loading this library doesn't call the game's.
JNIEXPORT jint JNICALL JNI_OnLoad(JavaVM*, void*) {
    return JNI_VERSION_1_6;
}

JNIEXPORT jboolean JNICALL Java_com_corvanel_game_PhoneApp_hasGame(JNIEnv*, jclass) {
    return engine::Application::Current() != nullptr;
}

// On a thread that Java doesn't know. The outcome goes back to the activity as a text.
JNIEXPORT void JNICALL Java_com_corvanel_game_PhoneApp_buyPack(JNIEnv*, jclass) {
    std::thread([] {
        PlatformInterface* bridge = PlatformInterface::SharedPlatformInterface();
        bridge->PurchaseItem("pack", [bridge](int result, const std::string& product) {
            bridge->ShareTxt(product + " " + std::to_string(result));
        });
    }).join();
}
}
