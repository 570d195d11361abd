#pragma once
#include <jni.h>

// What the app's activity calls; Java finds the functions by these names. The gift and the offer may be
// reported on any thread, the rest comes on the engine thread. Reports that arrive after the game's end are
// dropped.
extern "C" {
JNIEXPORT void JNICALL Java_com_corvanel_game_GameActivity_gameExitComplete(JNIEnv*, jclass);
JNIEXPORT void JNICALL Java_com_corvanel_game_GameActivity_handleGiftComplete(JNIEnv*, jclass);
JNIEXPORT void JNICALL Java_com_corvanel_game_GameActivity_handleOfferComplete(JNIEnv*, jclass, jint amount);
JNIEXPORT void JNICALL Java_com_corvanel_game_GameActivity_watchVideoComplete(JNIEnv*, jclass);
JNIEXPORT void JNICALL Java_com_corvanel_game_GameActivity_purchaseItemComplete(JNIEnv* environment, jclass,
                                                                                jint result, jstring product);
JNIEXPORT void JNICALL Java_com_corvanel_game_GameActivity_notificationEnterGame(JNIEnv*, jclass, jint id);
}
