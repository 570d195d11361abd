#pragma once
#include "Implementary/Screen/ScreenManager.h"

inline ScreenManager& Screens() {
    return *ScreenManager::SharedSceneManager();
}

// Null before the first one and after the last.
inline GameScreen* RunningScreen() {
    return Screens().current_scene();
}

// From one screen to the next, in seconds.
inline float FadeTime() {
    return Screens().scene_translate_duration();
}
