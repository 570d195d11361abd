/*
 * Turns native calls from the Java activity into calls on the PlatformInterface. Each entry point
 * packs its arguments into a Report and either queues it for the engine thread or, if already
 * there, runs it before returning to Java. Both ways end in Deliver, so the bridge is used on the
 * engine thread alone.
 */
#include "Shared/Services/ActivityReports.h"

#include <functional>
#include <utility>

#include "engine/platform/Jni.h"
#include "engine/scene/Stage.h"
#include "Shared/Services/PlatformInterface.h"
#include "Shared/Services/Singleton.h"

namespace {

using Report = std::function<void(PlatformInterface&)>;

// The bridge is looked up when the report runs, not when it is queued, so one purged in between is
// noticed. Existing is asked because Shared would create a new bridge for a late report.
void Deliver(const Report& report) {
    if (PlatformInterface* bridge = Singleton<PlatformInterface>::Existing()) report(*bridge);
}

void Queue(Report report) {
    engine::Stage::Get().RunOnEngineThread([report = std::move(report)] { Deliver(report); });
}

// These come on the engine thread and are served before the call returns; a stray one waits for its turn.
void DeliverAtOnce(Report report) {
    if (engine::Stage::Get().IsEngineThread())
        Deliver(report);
    else
        Queue(std::move(report));
}

}  // namespace

void JNICALL Java_com_corvanel_game_GameActivity_gameExitComplete(JNIEnv*, jclass) {
    DeliverAtOnce([](PlatformInterface& bridge) { bridge.HandleGameExitComplete(); });
}

void JNICALL Java_com_corvanel_game_GameActivity_handleGiftComplete(JNIEnv*, jclass) {
    Queue([](PlatformInterface& bridge) { bridge.HandleGiftComplete(); });
}

void JNICALL Java_com_corvanel_game_GameActivity_handleOfferComplete(JNIEnv*, jclass, jint amount) {
    Queue([amount](PlatformInterface& bridge) { bridge.HandleOfferComplete(amount); });
}

void JNICALL Java_com_corvanel_game_GameActivity_watchVideoComplete(JNIEnv*, jclass) {
    DeliverAtOnce([](PlatformInterface& bridge) { bridge.HandleVideoCompleteFunc(); });
}

void JNICALL Java_com_corvanel_game_GameActivity_purchaseItemComplete(JNIEnv* environment, jclass,
                                                                      jint result, jstring product) {
    // A jstring is a local reference, valid only on this thread until the native call returns. Its
    // text is therefore taken out here, before the report may have to wait in the queue.
    DeliverAtOnce([result, id = engine::Jni::ToText(environment, product)](PlatformInterface& bridge) {
        bridge.PurchaseItemCallback(result, id);
    });
}

void JNICALL Java_com_corvanel_game_GameActivity_notificationEnterGame(JNIEnv*, jclass, jint id) {
    DeliverAtOnce([id](PlatformInterface& bridge) { bridge.NotificationEnterGame(id); });
}
