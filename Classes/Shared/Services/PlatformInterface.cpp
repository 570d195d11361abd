/*
 * Gives access to the shared object and turns the activity's reports into calls of the callbacks
 * the game left here. A request such as ExitAD stores its callback before it calls the activity,
 * and the matching Handle method runs it later. Gift and offer reports also restart the wait for
 * full-screen ads.
 */
#include "Shared/Services/PlatformInterface.h"

#include <utility>

#include "engine/base/Log.h"
#include "Shared/Services/Activity.h"
#include "Shared/Services/Singleton.h"

PlatformInterface* PlatformInterface::SharedPlatformInterface() {
    return Singleton<PlatformInterface>::Shared();
}

void PlatformInterface::PurgePlatformInterface() {
    Singleton<PlatformInterface>::Purge();
}

PlatformInterface::PlatformInterface() {
    RegistNotification();
}

void PlatformInterface::HideDeviceSystemUI() {
    Activity::Call("HideDeviceSystemUI", "hideDeviceSystemUI");
}

void PlatformInterface::ExitAD(Callback callback) {
    exit_callback_ = std::move(callback);
    Activity::Call("ExitAD", "exitAD");
}

// Callbacks may ask for the next thing of their kind, which replaces them: a copy runs, and what is heard
// once is forgotten before it runs.

void PlatformInterface::HandleGameExitComplete() {
    // Kept after the call, so another report runs it again.
    if (const Callback callback = exit_callback_) callback();
}

void PlatformInterface::HandleGiftComplete() {
    const Callback callback = std::exchange(gift_callback_, nullptr);
    Activity::Log(engine::Format("HandleGiftComplete Have  = %s", YesNo(callback != nullptr)));
    if (callback) callback();
    ResetPopAdLimit();
    ResetVideoAdLimit();
}

void PlatformInterface::HandleOfferComplete(int amount) {
    const IntCallback callback = std::exchange(offer_callback_, nullptr);
    // Cleared before the callback runs: if that calls ShowOffer, the flag it sets must survive.
    is_offer_shown_ = false;
    Activity::Log(engine::Format("HandleOfferComplete Have  = %s", YesNo(callback != nullptr)));
    if (callback) callback(amount);
    ResetPopAdLimit();
    ResetVideoAdLimit();
}

void PlatformInterface::HandleVideoCompleteFunc() {
    video_.Report();
}

void PlatformInterface::NotificationEnterGame(int id) {
    // Stays registered, so later notifications reach it too.
    const IntCallback callback = notification_callback_;
    if (!callback) return;
    Activity::LogCall(engine::Format("NotificationEnterGame: id = %d, ", id));
    callback(id);
}
