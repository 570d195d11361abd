#pragma once

class ActionCollection;
class AnimationTools;
class FitResolution;
class GameAudioManager;
class GameRecordManager;
class PlatformInterface;
class ShaderCollection;
class SpineCache;
class SpineTools;

// The way to the process-wide services. Each exists from its first use on.
class Common {
public:
    Common() = delete;

    static void AppStart();  // needs the record table
    static void AppEnd();

    static GameAudioManager* SharedAudio();
    static PlatformInterface* SharedPlatform();
    static GameRecordManager* SharedRecord();
    static FitResolution* SharedFitResolution();
    static ActionCollection* SharedActionCollection();
    static ShaderCollection* SharedShaderCollection();
    static AnimationTools* SharedAnimationTools();
    static SpineTools* SharedSpineTools();
    static SpineCache* SharedSpineCache();
};
