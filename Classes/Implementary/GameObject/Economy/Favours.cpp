// What a video or stamps buy besides items: a shop full of customers, another try, a new name.
#include "engine/base/Log.h"
#include "Implementary/Data/Dynamic/User.h"
#include "Implementary/GameObject/Economy/EconomyManager.h"
#include "Implementary/GameObject/Economy/Till.h"
#include "Implementary/GameObject/InPlay.h"
#include "Implementary/GameObject/Role/RoleCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Msgbox/MsgBoxView.h"
#include "Implementary/Screen/Shared/Shortcuts.h"

using namespace till;

namespace {

// ChangePlayerNameForStamp both quotes this price and charges it, so the two cannot drift apart.
constexpr int kRenameStamps = 20;
constexpr float kFreeSummonPause = 0.1f;

}  // namespace

// Without a free summon left, done runs at once and no video is offered. Otherwise it runs after
// the guests come, after a summon that fails, or once the player has closed the message that there
// is no video.
void EconomyManager::SummonGuestsForFree(Callback done) {
    if (!User().GetDayWorkList()->CanSummonGuestFree()) return Run(done);
    const Callback finish = [done] {
        Run(done);
        UnlockScreen();
    };
    const Callback summon = [finish] {
        // A summon that returns false uses up nothing: finish only runs done and lifts the lock.
        if (!Guests().SummonGuests(nullptr)) return finish();
        User().GetDayWorkList()->UseSummonGuestForFree();
        Later(kFreeSummonPause, finish);
    };
    const Callback no_video = [done] { TellNoVideo(done); };
    // keep_lock leaves the unlocking to finish. Without it the screen would open as soon as summon
    // returns, while the 0.1 s pause is still running.
    OfferVideo({.watched = summon, .keep_lock = true, .failed = no_video, .unavailable = no_video});
}

void EconomyManager::SummonGuestsForBuy(Callback done) {
    DayWorkList* day = User().GetDayWorkList();
    // TakeStamps stands last because it charges: the tests before it cut the expression short, so
    // a day without summons left or a full shop costs no stamps.
    if (!day->CanSummonGuestBuy() || Guests().IsGuestNumMax() ||
        !TakeStamps(User().GetManagermentList()->GetNextSummonConsume()))
        return Run(done);
    engine::Log::Write(engine::LogLevel::kDebug, "economy",
                       "----c++-----EconomyManager::SummonGuestsForBuy--");
    // Locked before the call, since the callback holds the matching unlock and might run at once.
    LockScreen();
    Guests().SummonGuests([day, done] {
        day->UseSummonGuestForBuy();
        Run(done);
        UnlockScreen();
    });
}

void EconomyManager::GameReplayForFree(Callback done) {
    // A replay has no way back through done: without a watched video the player only gets the
    // message.
    const Callback no_video = [] { TellNoVideo(nullptr); };
    OfferVideo({.watched = std::move(done), .failed = no_video, .unavailable = no_video});
}

void EconomyManager::GameReplayForBuy(Callback done) {
    // When this is false, TakeStamps has already opened the store.
    if (TakeStamps(kReplayStamps)) return Run(done);
    if (MsgBoxView* box = Box()) box->DeclineReplay();  // its menu would lie over the store
}

void EconomyManager::ChangePlayerNameForStamp(Callback done) {
    // The balance is tested only after a yes. With 19 stamps the question still appears, and
    // agreeing opens the store instead of running done.
    const Callback pay = [done = std::move(done)] {
        if (TakeStamps(kRenameStamps)) Run(done);
    };
    AskToPay(kWealthGem, kRenameStamps, pay, nullptr);
}
