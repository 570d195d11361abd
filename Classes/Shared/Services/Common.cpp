/*
 * Creates, hands out and purges the game's shared services in one place. Each accessor forwards to
 * the service's own shared function, so nothing is stored here and the first request may be what
 * creates the service. AppStart makes those first requests in a fixed order, and AppEnd purges the
 * same services in that order.
 */
#include "Shared/Services/Common.h"

#include "Implementary/Data/Dynamic/GameRecordManager.h"
#include "Implementary/Screen/AnimationTools.h"
#include "Implementary/Screen/SpineTools.h"
#include "Shared/Services/ActionCollection.h"
#include "Shared/Services/FitResolution.h"
#include "Shared/Services/GameAudioManager.h"
#include "Shared/Services/PlatformInterface.h"
#include "Shared/Tools/ShaderCollection.h"
#include "Shared/Tools/SpineCache.h"

// The returned pointers are dropped, as only the creation matters. Records come before audio
// because a new audio service reads its music and effect switches from them, and may start the
// current screen's music while doing so.
void Common::AppStart() {
    SharedRecord();
    SharedAudio();
    SharedPlatform();
    SharedActionCollection();
    SharedFitResolution();
    SharedAnimationTools();
    SharedShaderCollection();
    SharedSpineTools();
    SharedSpineCache();
}

void Common::AppEnd() {
    GameRecordManager::PurgeGameRecordManager();
    // This also purges the AudioManager that does the actual playing, which is why that one has no
    // line of its own here.
    GameAudioManager::PrugeGameAudioManager();
    PlatformInterface::PurgePlatformInterface();
    ActionCollection::PurgeActionCollection();
    FitResolution::PurgeFitResolution();
    AnimationTools::PurgeAnimationTools();
    ShaderCollection::PurgeShaderCollection();
    SpineTools::PurgeSpineTools();
    SpineCache::PurgeSpineCache();
}

GameAudioManager* Common::SharedAudio() {
    return GameAudioManager::SharedGameAudioManager();
}

PlatformInterface* Common::SharedPlatform() {
    return PlatformInterface::SharedPlatformInterface();
}

GameRecordManager* Common::SharedRecord() {
    return GameRecordManager::SharedGameRecordManager();
}

FitResolution* Common::SharedFitResolution() {
    return FitResolution::SharedFitResolution();
}

ActionCollection* Common::SharedActionCollection() {
    return ActionCollection::SharedActionCollection();
}

ShaderCollection* Common::SharedShaderCollection() {
    return ShaderCollection::SharedShaderCollection();
}

AnimationTools* Common::SharedAnimationTools() {
    return AnimationTools::SharedAnimationTools();
}

SpineTools* Common::SharedSpineTools() {
    return SpineTools::SharedSpineTools();
}

SpineCache* Common::SharedSpineCache() {
    return SpineCache::SharedSpineCache();
}
